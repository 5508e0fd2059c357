using Desktop;
using SDL;
using static SDL.SDL3;

namespace Tests;

/// <summary>The real window without a screen: SDL's dummy driver opens one that nobody sees.</summary>
static unsafe class HiddenWindow
{
    /// <summary>One unit of the scene is one pixel. A larger one would be made smaller, for this screen has 1024 × 768.</summary>
    public static GameWindow Open()
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        return GameWindow.Open("test", 800, 450)!;
    }

    static ulong now = 1;

    /// <summary>At a place of the scene, counted from its middle.</summary>
    /// <param name="after">Milliseconds since the last one.</param>
    public static void Click(float x, float y, uint after = 100)
    {
        now += after * SDL_NS_PER_MS;
        SDL_Event press = default, release = default;
        press.button = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, timestamp = now, button = 1, x = 400 + x, y = 225 - y };
        release.button = press.button with { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP };
        SDL_PushEvent(&press);
        SDL_PushEvent(&release);
    }
}

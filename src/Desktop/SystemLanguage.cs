using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

static unsafe class SystemLanguage
{
    /// <summary>What the player has told his system that he reads: two letters, such as "en".</summary>
    public static string Read()
    {
        int count;
        var preferred = SDL_GetPreferredLocales(&count);
        if (preferred is null) return "en";
        string language = count > 0 ? Marshal.PtrToStringUTF8((nint)preferred[0]->language) ?? "en" : "en";
        SDL_free(preferred);
        return language;
    }
}

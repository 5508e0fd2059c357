using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Every page and window of the menu, drawn as a player meets it. No text may be cut.</summary>
public sealed class MenuPictureTests : IDisposable
{
    readonly TestStage stage = new();
    readonly MainMenuScr menu;

    public MenuPictureTests()
    {
        menu = new MainMenuScr(stage.Stage);
        menu.Until(() => menu.Tasks.Count == 0);
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("main")]
    [InlineData("new-game", "mmn button new game")]
    [InlineData("regions", "mmn button new game", "ngm map cp edit", "uui country 14")]
    [InlineData("notes", "mmn button new game", "ngm ttl button 2")]
    [InlineData("organization", "mmn button new game", "ngm ttl button 2", "uui organization 1")]
    [InlineData("war", "mmn button new game", "ngm map rp scenario official 5", "ngm ttl button 2", "uui war 0")]
    [InlineData("balance", "mmn button new game", "ngm ttl button 3", "ngm bal lp difficulty 1")]
    [InlineData("player", "mmn button new game", "ngm map cp play", "uui country 14")]
    [InlineData("country", "mmn button new game", "ngm map cp edit", "uui country 14", "ngm reg rp edit country")]
    [InlineData("flags", "mmn button new game", "ngm map cp edit", "uui country 14", "ngm reg rp edit country", "act m1 button change flag")]
    [InlineData("color", "mmn button new game", "ngm map cp edit", "ngm reg rp edit country", "act m1 button change color", "act m8 button saved color", "act m8 button saved color")]
    [InlineData("ideology", "mmn button new game", "ngm map cp edit", "ngm reg rp edit country", "act m1 button change ideology")]
    [InlineData("picker", "mmn button new game", "ngm ttl button 2", "uui organization 1", "ngm ctr rp add country to m")]
    [InlineData("own-countries", "mmn button modifications")]
    [InlineData("saves", "mmn button load game")]
    [InlineData("settings", "mmn button settings")]
    [InlineData("manual", "mmn button manual")]
    [InlineData("faq", "mmn button faq")]
    [InlineData("quit", "mmn button quit")]
    public void EveryPageHasRoomForItsWords(string name, params string[] presses)
    {
        foreach (string press in presses) menu.Press(press);
        menu.Frames(12);
        stage.Picture(menu, "menu-" + name);
        Assert.Empty(menu.Scene.CutTexts.Select(cut => cut.Text));
    }
}

/*
 * Walks one menu through its pages and windows in every language that has menu texts, takes
 * pictures in English and gathers each text that doesn't fit its place. The table of pages is one
 * continuous walk: an entry starts where the one before it ended. Press drives the menu and waits
 * for its tasks, so a page has settled before it is looked at. A walk must end on the first
 * screen, because the next language is set from there.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Every page and window of the menu, drawn as a player meets it.</summary>
public sealed class MenuPictureTests : IDisposable
{
    readonly TestStage stage = new();
    readonly MainMenuScr menu;

    /// <summary>
    /// The stage is made by its field initializer, which runs before this body, so the menu can be
    /// taken from it.
    /// </summary>
    public MenuPictureTests() => menu = stage.Menu();
    public void Dispose() => stage.Dispose();

    // What is pressed after "New game" or on the first screen, and the way back.
    static readonly (string Name, string[] Presses, string[] Back)[] pages =
    [
        ("main", [], []),
        ("new-game", ["mmn button new game"], []),
        ("regions", ["ngm map cp edit", "uui country"], []),
        ("country", ["ngm reg rp edit country"], []),
        ("ideology", ["act m1 button change ideology"], ["act m5 button cancel"]),
        ("governance", ["act m1 button change governance"], ["act m5 button cancel"]),
        ("color", ["act m1 button change color"], []),
        ("saved-color", ["act m8 button saved color", "act m8 button saved color"], ["act m8 button color remove", "act m8 button cancel"]),
        ("flags", ["act m1 button change flag"], ["act m4 button b", "act m1 button cancel"]),
        ("notes", ["ngm ttl button 2"], []),
        ("organization", ["uui organization 1"], []),
        ("picker", ["ngm ctr rp add country to m", "act m2 country"], ["act m2 button b"]),
        ("war", ["uui war 0"], []),
        ("balance", ["ngm ttl button 3", "ngm bal lp difficulty 1"], []),
        ("player", ["ngm ttl button 4", "uui country"], ["uui country", "ngm ttl button 0", "ngm ttl close"]),
        ("own-countries", ["mmn button modifications"], ["mod button accept"]),
        ("saves", ["mmn button load game"], ["dat open/close"]),
        ("settings", ["mmn button settings"], ["set open/close"]),
        ("manual", ["mmn button manual"], ["mnu open/close"]),
        ("questions", ["mmn button faq"], ["eve button a"]),
        ("quit", ["mmn button quit"], ["eve button b"]),
    ];

    /// <summary>The pictures are in English; languages differ by a third in length.</summary>
    [Fact]
    public void EveryLanguageHasRoomOnEveryPage()
    {
        // Gathered over the whole walk and compared only at the end, so one run names every
        // language and page that lacks room.
        var cut = new List<string>();
        foreach (var language in Language.All.Where(language => language.OfMenu.Length > 0))
        {
            Press("mmn button settings", $"set button language {language.Button}", "set open/close");
            foreach (var (name, presses, back) in pages)
            {
                Press(presses);
                if (language.Code == "EN") stage.Picture(menu, "menu-" + name);
                cut.AddRange(stage.CutTexts(menu).Select(text => $"{language.Code} {name}: {text}"));
                // An empty way back leaves the page open on purpose: "country" stays for
                // "ideology", which is opened from its card.
                Press(back);
            }
        }
        Assert.Equal("", string.Join("\n", cut));
    }

    /// <summary>There is room for several lines below the flag.</summary>
    [Fact]
    public void TheLongestNameOfAFlagIsShownWhole()
    {
        foreach (var language in Language.All.Where(language => language.OfMenu.Length > 0))
        {
            Press("mmn button settings", $"set button language {language.Button}", "set open/close");
            // Read after the language was set, since the longest name may be another flag's in
            // each language.
            string[] names = menu.Texts.UUI_Flag_Desc;
            menu.Panel<FlagPicker>().Pick(Array.IndexOf(names, names.MaxBy(name => name.Length)), FlagPicker.OfCountries, "", _ => { });
            if (language.Code == "EN") stage.Picture(menu, "menu-flag-of-a-long-name");
            Assert.Empty(stage.CutTexts(menu));
            Press("act m4 button b");
        }
    }

    void Press(params string[] presses)
    {
        foreach (string press in presses)
        {
            menu.Press(press);
            // The frame comes before the wait, so that tasks begun in it are waited for too.
            menu.Frame();
            menu.Until(() => menu.Tasks.Count == 0);
        }
    }
}

/*
 * Checks that the country panel acts on the state of the world, and that breaking off a slide or
 * typing in an unusual way leaves a clean result. The constructor begins a game with germany and
 * opens the panel by a click, so each test starts with the panel open, where the slide may still
 * be running; tests that need it at rest let 12 frames pass first. Several change the world
 * directly and then call Refresh, as a page takes up such a change only when it is told to.
 * Results are read from the world, from the pages or from the settings.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The country panel decides by what is, never by what stands on the screen; and nothing that interrupts it leaves it half way.</summary>
public sealed class CountryStateTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public CountryStateTests()
    {
        game = Games.New(stage, scenario: 0, players: germany);
        game.Click("mui open country");
    }

    public void Dispose() => stage.Dispose();

    CountryPanel Panel => game.Panel<CountryPanel>();

    /// <summary>Another tab, or the end of the panel, in the middle of a slide.</summary>
    [Fact]
    public void AnInterruptedSlideEndsInItsPlace()
    {
        // Three frames after the opening click the card is still on its way, which the next
        // assertion makes sure of. Otherwise there would be nothing to interrupt.
        game.Frames(3);
        // How far the card's holder stands beside its place; 0 is at rest.
        float Aside() => Panel.OwnCard.Main.Parent!.X;
        Assert.NotEqual(0, Aside());
        game.Click("mtb", 4);
        game.Frames(2);
        game.Keyboard.Press(Key.Escape);
        // No frame passes between Escape and this, so closing itself has to put the card back. A
        // remainder would be there again at the next opening.
        Assert.Equal((0, false), (Aside(), Panel.IsOpen));
        game.Click("mui open country");
        game.Frames(12);
        Assert.Equal((0, true), (Aside(), game.Find("gvm title button").ShownInTree));
    }

    /// <summary>In a language that has one word for both.</summary>
    [Fact]
    public void ResearchIsCancelledWhateverTheButtonSays()
    {
        int step = Enumerable.Range(0, TechnologiesPage.Steps).First(i => game.World.Technology(germany, (TechnologyLine)(i / 3), i % 3) == '-'
            && !game.World.Country_Do_Check_IfTechnology_IsBlocked(germany, (TechnologyLine)(i / 3), i % 3) && game.World.Rules.B_Price_Technologies_Turn[i / 3][i % 3] > 0);
        game.World.Gold(germany) = 1_000_000;
        // Without captions the button reads the same for beginning and cancelling, so a decision
        // by its text would go wrong here.
        Array.Fill(game.Texts.CRN_P_GVM_M3_Buttons_Ss, "");
        game.Click("gvm title button", 2);
        game.Click("gvm m3 technology button", step);
        game.Click("gvm m3 technology research button");
        Assert.Equal('*', game.World.Technology(germany, (TechnologyLine)(step / 3), step % 3));
        // The same button again: since the world now says '*', it must cancel.
        game.Click("gvm m3 technology research button");
        Assert.Equal('-', game.World.Technology(germany, (TechnologyLine)(step / 3), step % 3));
    }

    [Fact]
    public void WhoLooksOnCanNotReformHisFallenCountry()
    {
        string[] reforms = [.. from what in (string[])["name", "flag", "color", "ideology", "governance", "capital"] select "gvm m1 change " + what];
        // They must be on before the fall, or being off after it would prove nothing.
        Assert.All(reforms, reform => Assert.False(game.Find(reform).Off));
        game.World.Country_Do_Capitulate(false, germany, poland);
        Panel.Refresh();
        Assert.All(reforms, reform => Assert.True(game.Find(reform).Off));
    }

    [Fact]
    public void WhoLooksOnReadsTheNewsWithoutAVoice()
    {
        string[] votes = ["nwm vote up", "nwm vote down", "nwm vote none"];
        game.World.News_Do_Add(NewsKind.War, luxembourg, poland, Actor.Country, Actor.Country);
        game.Click("mtb", 1);
        game.Frames(12);
        game.Click("nwl news button");
        Assert.All(votes, vote => Assert.True(game.Find(vote) is { ShownInTree: true, Off: false }));
        game.World.Country_Do_Capitulate(false, germany, poland);
        Panel.Refresh();
        // The votes stay in sight but are off; hiding them would fail as well.
        Assert.All(votes, vote => Assert.True(game.Find(vote) is { ShownInTree: true, Off: true }));
        stage.Picture(game, "news-of-the-fallen");
    }

    /// <summary>Only the player's hand on a slider changes a law.</summary>
    [Fact]
    public void ReadingTheLawsChangesNone()
    {
        game.World.SetTaxes(germany, 3);
        game.World.SetDraft(germany, 2);
        var country = game.World.Ctrs_Classes[germany];
        // No turn has the number -7, so it serves as a mark. Whatever changes a law writes its
        // turn here, and the mark would be gone.
        country.Ctr_TurnOf_Taxes_Change = country.Ctr_TurnOf_Draft_Change = -7;
        // Nor does who leaves a slider where it was.
        game.World.SetTaxes(germany, 3);
        game.World.SetDraft(germany, 2);
        // Opens the page with the sliders, which are set to the laws as it is shown. That must not
        // count as the player's hand.
        game.Click("gvm title button", 3);
        game.Frames(12);
        // The laws are kept as digits in text, hence '3' and '2' and not numbers.
        Assert.Equal((-7, -7, '3', '2'), (country.Ctr_TurnOf_Taxes_Change, country.Ctr_TurnOf_Draft_Change, game.World.Ctrs_Is_Law_Taxes[germany], game.World.Ctrs_Is_Law_Recruits[germany]));
    }

    /// <summary>From the talks their own tab leads back to the list, as the arrow does; only the talks have one.</summary>
    [Fact]
    public void TheTabOfTheTalksIsNeverEmpty()
    {
        foreach (string leaves in (string[])["mtb 3", "ttl back"])
        {
            Panel.GoTo(luxembourg);
            game.Frames(12);
            Assert.Same(game.Panel<NegotiationsPage>(), Panel.Shown);
            Assert.True(game.Find("ttl back").Shown);
            game.Press(leaves);
            game.Frames(12);
            Assert.Same(game.Panel<CountryListPage>(), Panel.Shown);
            Assert.False(game.Find("ttl back").Shown);
        }
        // Pressed while the list is already shown, the tab must keep the list.
        game.Click("mtb", 3);
        game.Frames(12);
        Assert.True(game.Find("dil country", luxembourg).ShownInTree);
    }

    /// <summary>A war for a friend, and then one on everybody: that one has no reason.</summary>
    [Fact]
    public void AWarOnAGroupHasNoReasonOfAnother()
    {
        var offer = Offer.Declaration(Issue.War);
        (offer.WarReason, offer.WarFor) = (WarReason.Help, 7);
        // Luxembourg is at war from here on, so the group of those at peace doesn't hold it and
        // its own reason must outlast the second declaration.
        game.World.SendOffer(germany, luxembourg, offer);
        game.Click("gvm title button", 5);
        game.Click("gvm m6 countries", (int)CountryGroup.AtPeace);
        game.Click("gvm m6 offer war");
        // Confirms the question that the declaration on a group brings up.
        game.Click("eve button a");
        var we = game.World.Ctrs_Classes[germany];
        int[] enemies = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => we.Octrs_Has_War[c])];
        Assert.Equal((WarReason.Help, 7), (we.Octrs_MyWarReason_ID[luxembourg], we.Octrs_MyWarReason_Int_0[luxembourg]));
        // Shows that the second war did break out; with luxembourg as the lone enemy the check
        // below would have nothing to look at and pass.
        Assert.True(enemies.Length > 10);
        Assert.All(enemies.Where(enemy => enemy != luxembourg), enemy => Assert.Equal((WarReason.None, -1), (we.Octrs_MyWarReason_ID[enemy], we.Octrs_MyWarReason_Int_0[enemy])));
    }

    /// <summary>What can't be read as a colour leaves the one that was there; a damaged place of a saved text is 0.</summary>
    [Theory]
    [InlineData("#4080c0", "#4080C0")]
    [InlineData("zzzzzz", "zzzzzz")]
    public void ColoursAreTypedInDigits(string typed, string shown)
    {
        game.Click("gvm m1 change color");
        var field = Hand.All(game.Scene).OfType<TextField>().Single(field => field.SendsOnEnter == "act m8 button if");
        // Does what a player does with a field: text, focus, Enter. The focus is needed, as the
        // key goes to the focused field.
        void Type(string text)
        {
            (field.Text, game.Scene.Focused) = (text, field);
            game.Keyboard.Press(Key.Enter);
        }
        // Sets a known colour first, so that there is one to be left when the second text can't be
        // read.
        Type("#4080c0");
        Type(typed);
        Assert.Equal(shown, field.Text);
        game.Click("act m8 button accept");
        // The same colour in both cases: "zzzzzz" stays in the field as typed, but the colour
        // accepted is still the one from before.
        Assert.Equal(Color.Hex(0x4080C0), game.World.Ctrs_Colors[germany]);
        Assert.Equal(0, NumberText.Int_Do_Get_Subject_From_RefString_neone(3, 1, "012x+7"));
    }

    [Fact]
    public void AColourAFlagAndANameAreTypedAtOnce()
    {
        game.Click("gvm m1 change color");
        game.Scene.ArrangeAll();
        var (x, y) = Hand.All(game.Scene).OfType<TextField>().Single(field => field.SendsOnEnter == "act m8 button if").Middle;
        // The press gives the field the focus, and what is typed then must replace the old text
        // and not be added to it, or it would be no colour.
        game.Pointer.Press(x, y);
        game.Pointer.Release(x, y);
        game.Keyboard.Type("#4080c0");
        // The first Enter reads the colour and leaves the picker open, the second accepts it.
        game.Keyboard.Press(Key.Enter);
        Assert.True(game.Panel<ColorPicker>().IsOpen);
        game.Keyboard.Press(Key.Enter);
        Assert.Equal(Color.Hex(0x4080C0), game.World.Ctrs_Colors[germany]);

        game.Click("gvm m1 change flag");
        // Typed without a press on the field, so the search must have the focus as soon as the
        // picker opens.
        game.Keyboard.Type("pol");
        Choice[] found = [.. Hand.All(game.Scene).OfType<Choice>().Where(flag => flag.Sends == "act m4 button flag" && flag.Shown)];
        Assert.Contains(found, flag => flag.Picture == $"flag/{game.World.Ctrs_ID_Of_Flag[poland]}");
        Assert.True(found.Length < 20);
        foreach (bool isOpen in new[] { true, false })
        {
            game.Keyboard.Press(Key.Enter);
            Assert.Equal(isOpen, game.Panel<FlagPicker>().IsOpen);
        }

        // Looks like markup, yet is a name. Seen reads the stored name as markup and joins the
        // words, so a tag that was kept as a tag would be missing from the result.
        const string name = "<color=#FF0000>ria < <b>B";
        game.Click("gvm m1 change name");
        game.Keyboard.Type(name);
        game.Keyboard.Press(Key.Enter);
        static string Seen(GamePlayScr game) => string.Concat(Markup.Read(game.World.Country_Do_Return_Name(germany)).Select(word => word.Text));
        Assert.Equal(name, Seen(game));
        Assert.Contains(Hand.All(game.Scene).OfType<Label>(), label => label.ShownInTree && label.Text.Contains(game.World.Country_Do_Return_Name(germany), StringComparison.Ordinal));
        // Whoever opens a file may find there what nobody has typed here.
        var record = game.World.Store();
        // Puts the raw name into the record, past the field that would have made it harmless, so
        // loading has to treat it in the same way.
        record.Ctrs_String_Variables[germany][CountryText.Name] = name;
        SavedGames.Write(stage.Folders, 1, record);
        Assert.Equal(name, Seen(GamePlayScr.Saved(stage.Stage, 1)));
    }

    [Fact]
    public void ATypedColourCountsWithoutEnter()
    {
        game.Click("gvm m1 change color");
        var field = Hand.All(game.Scene).OfType<TextField>().Single(field => field.SendsOnEnter == "act m8 button if");
        // The text is set without Enter; the press on a place for colours has to read the field
        // first.
        field.Text = "red";
        game.Click("act m8 button saved color", 0);
        Assert.Equal("RGBA(0.898, 0.224, 0.208, 1.000)", stage.Stage.Settings.Text("act m8 saved color 0"));
        // Picks the place that now holds red, so that the overwriting below has a target.
        game.Click("act m8 button saved color", 0);
        field.Text = "blue";
        game.Click("act m8 button color overwrite");
        Assert.Equal("RGBA(0.118, 0.533, 0.898, 1.000)", stage.Stage.Settings.Text("act m8 saved color 0"));
        field.Text = "green";
        game.Click("act m8 button accept");
        // The names give the picker's own shades: green is 43A047 and not pure green.
        Assert.Equal(Color.Hex(0x43A047), game.World.Ctrs_Colors[germany]);
    }

    /// <summary>White is kept, and the next free place is as white as that one was.</summary>
    [Fact]
    public void TheNextPlaceForAColourShowsItsPlus()
    {
        game.Click("gvm m1 change color");
        // Both places are taken before the press, and the looks of the first are noted while it is
        // still free, as the press changes them.
        var (first, next) = ((Choice)game.Find("act m8 button saved color", 0), (Choice)game.Find("act m8 button saved color", 1));
        var free = (first.Picture, first.Color, first.IconColor);
        game.Click("act m8 button saved color", 0);
        Assert.Equal(free, (next.Picture, next.Color, next.IconColor));
    }
}

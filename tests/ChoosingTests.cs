/*
 * Opens the windows in which a player picks a country, a flag, a colour and the like, and checks
 * what they hand back and what they leave behind. The constructor starts a game on its own stage
 * for each test, and Dispose gives the stage back. Two tests open a chooser directly through Pick.
 * The third walks the textual paths in callers: it goes to the asking window, presses the last
 * step, and then Escape. Its measure is the saved form of the game before and after, so the paths
 * can share one game as long as each round closes its windows.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The windows that ask the player for something.</summary>
public sealed class ChoosingTests : IDisposable
{
    /// <summary>
    /// The country that the player leads. The vassal Saxony is cut out of its land, and several
    /// paths in callers press that name.
    /// </summary>
    const int own = germany;
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public ChoosingTests() => game = Games.New(stage, scenario: 0, players: own);
    public void Dispose() => stage.Dispose();

    [Fact]
    public void OneOfTheOfferedCountriesIsFoundAndTaken()
    {
        var world = game.World;
        var chooser = game.Panel<CountryChooser>();
        // Asked anew at each call, because the search changes which rows are shown. Rows that
        // exist but aren't shown don't count.
        Choice[] Rows() => [.. Hand.All(chooser.Main).OfType<Choice>().Where(row => row.Shown)];
        int taken = -1, dead = Array.IndexOf(world.Ctrs_isAlive, false);
        // Twelve numbers from 2 to 13 and one dead country. The predicate accepts all thirteen, so
        // the twelve rows expected below show that the chooser itself leaves out the dead one.
        int[] offered = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, dead];
        chooser.Pick("Choose country", offered.Contains, country => taken = country);
        game.Frames(12);
        stage.Picture(game, "country-chooser");
        Assert.Equal(12, Rows().Length);

        string name = world.Country_Do_Return_Name(9);
        game.Keyboard.Type(name);
        game.Frames(2);
        stage.Picture(game, "country-chooser-found");
        Assert.Equal(name, Rows()[0].Words!.Text);
        game.Click("act m12 country");
        // One click on a row is enough: it has called back with 9 and closed the window, without a
        // second press to confirm.
        Assert.Equal((9, false), (taken, chooser.IsOpen));

        chooser.Pick("Choose country", _ => false, country => taken = country);
        game.Frames(12);
        stage.Picture(game, "country-chooser-empty");
        Assert.Empty(Rows());
        game.Click("act m12 button cancel");
        // The 9 is still the one from the first choice. Had the cancel button called back, another
        // number would stand here.
        Assert.Equal((9, false), (taken, chooser.IsOpen));
    }

    [Fact]
    public void WhereNothingIsOfferedNoPictureIsShown()
    {
        var list = game.Panel<ChoiceList>();
        list.Pick("Free a country", "", [], [], highest: 1, _ => { }, _ => _ => default, _ => []);
        // An image without a picture name may exist while it is hidden; what must not happen is
        // that it is shown.
        Assert.DoesNotContain(Hand.All(list.Main).OfType<Image>(), image => image.ShownInTree && image.Picture == "");
    }

    /// <summary>Where each window is asked for: what is pressed, the last press opens it.</summary>
    static readonly string[] callers =
    [
        .. from what in (string[])["name", "flag", "color", "ideology", "governance", "capital"] select "mui open country, gvm title button 0, gvm m1 change " + what,
        "mui open country, gvm title button 3, gvm m4 disband recruits",
        "mui open country, gvm title button 6, gvm m7 create vassal",
        "mui open country, gvm title button 6, gvm m7 vassal: Saxony",
        .. from what in (string[])["flag", "color", "ideology", "governance"] select "mui open country, gvm title button 6, gvm m7 vassal: Saxony, act m7 button change " + what,
        .. from goal in Enumerable.Range(0, 5) select $"mui open country, gvm title button 7, gvm m8 button add goal {goal}",
        "mui open organizations, orl create organization",
        .. from what in (string[])["flag", "type"] select "mui open organizations, orl create organization, act m11 button change " + what,
        "mui open organizations, orl organization 0, orm m1 add offer button, orm m1 title button 1, orm offer invite",
        .. from what in (string[])["Send gold", "Request provision", "Exchange regions", "You declare war..."]
            select "mui open diplomacy, dil country: Poland, mpm negotiations, dio add an offer, dio offer button: " + what,
        "mui open diplomacy, dil country: Russia, mpm negotiations, dio add an offer, dio offer button: Alliance, dio ultimatum offer",
        .. from what in (string[])["sea", "country border color", "region border color"] select "mui open pau, pau lp button edit " + what,
    ];

    /// <summary>One Escape leads back to where it was asked for, and nothing has changed.</summary>
    [Fact]
    public void WhatIsLeftChangesNothing()
    {
        var world = game.World;
        // In ascending order of region number. The first three become Saxony and the last one is
        // pressed in the added path, so it needs at least four to keep these apart.
        int[] land = [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == own)];
        world.CreateVassal(own, new("Saxony", 14, Color.White, 1, 1), land[..3].ToHashSet());
        world.SetTechnology(own, TechnologyLine.Propaganda, 0, '+');

        // Faults are gathered and asserted at the end, so that one run names all windows that
        // misbehave and not just the first.
        var wrong = new List<string>();
        // This path needs a region number that is known only once the game exists, so it can't
        // stand in the static list.
        foreach (string caller in callers.Append($"LandRegion {land[^1]}, chp switch to statistics, chp mtb propaganda"))
        {
            // Cuts off the last press. Of "mui open country, gvm title button 3, gvm m4 disband
            // recruits" the first two steps lead to the asking window, and the third opens what is
            // tested.
            int last = caller.LastIndexOf(", ", StringComparison.Ordinal);
            // Clears the country chosen for diplomacy, so that no path depends on what an earlier
            // one has left selected.
            world.Scene_Diplomacy_SelectedCountry_B_ID_Currenting = -1;
            game.Do(caller[..last]);
            // Taken after the way there and before the last press, so that changes made on the way
            // aren't blamed on the window.
            var (asker, before) = (game.Windows.Topmost, game.AsSaved());
            game.Do(caller[(last + 2)..]);
            string name = caller[(last + 2)..];
            if (game.Windows.Topmost == asker) wrong.Add($"{name}: opens nothing");
            // The name becomes part of a file path, so the dots and the colon are taken out.
            stage.Picture(game, "choosing/" + name.Replace("...", "").Replace(": ", " "));
            wrong.AddRange(game.Scene.CutTexts.Select(text => $"{name}: cuts {text}"));
            game.Keyboard.Press(Key.Escape);
            game.Frames(2);
            if (game.Windows.Topmost != asker) wrong.Add($"{name}: leads to {game.Windows.Topmost}");
            if (game.AsSaved() != before) wrong.Add($"{name}: has changed something");
            while (game.Windows.Topmost is { } open) open.Close();
        }
        Assert.Empty(wrong);
        Games.CheckCounters(game);
    }
}

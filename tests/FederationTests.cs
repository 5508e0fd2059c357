/*
 * Plays the game screen through presses and checks the world after each stage: a goal that renames
 * Spain, a vassal founded on five of its regions, and propaganda paid for in gold. The stages
 * share one game, so each needs the state that the earlier ones left. Do sends a series of presses
 * and takes a picture; PickOwn presses regions on the map.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What a player does in peace: Spain unites Iberia, lets a part of it go, and wins its people with words.</summary>
public sealed class FederationTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public FederationTests() => game = Games.New(stage, scenario: 0, players: spain);
    public void Dispose() => stage.Dispose();

    int pictures;

    /// <summary>
    /// The number grows with each call, so the pictures sort in the order of play.
    /// </summary>
    void Do(string presses)
    {
        game.Do(presses);
        stage.Picture(game, $"federation/{++pictures:00}");
    }

    /// <summary>
    /// Goes by the controller, not the owner, and notes the region in the set so that the next call
    /// presses another.
    /// </summary>
    int PickOwn(HashSet<int> picked)
    {
        int region = game.PressRegion(r => r >= 0 && game.World.LandReg_Controller_ID[r] == spain && !picked.Contains(r));
        picked.Add(region);
        return region;
    }

    [Fact]
    public void SpainUnitesIberiaAndLetsAVassalGo()
    {
        var world = game.World;
        Do("mui open country, gvm title button 7, gvm m8 button add goal 0, act m9 button governance or ideology: Iberian Federation");
        Do("act m9 button accept");
        Do($"gvm m8 button edit goal: {game.Texts[EndOfGoalWord.Complete]}");
        Do("act m1 button accept");
        Assert.Equal("Iberian Federation", world.Country_Do_Return_Name(spain));

        Do("gvm title button 6, gvm m7 create vassal");
        game.Keyboard.Type("Catalonia");
        HashSet<int> given = [];
        while (given.Count < 5) PickOwn(given);
        Do("act m7 button change flag, act m4 button title 3");
        Do("act m4 button flag 300, act m4 button a, act m7 button change color");
        ((Slider)game.Find("act m8 button slider color")).Value = 120;
        game.MUI_P_TapOn_Buttons("act m8 button slider color");
        Do("act m8 button accept");
        Do("act m7 button accept");
        // Takes the lowest-numbered vassal of Spain, so Catalonia must be the first.
        int vassal = Array.IndexOf(world.Ctrs_Is_VassalOf, spain);
        Assert.Equal(("Catalonia", 5), (world.Country_Do_Return_Name(vassal), world.Ctrs_Regions_DeJure[vassal]));

        Do("gvm title button 2, gvm m3 technology button 24");
        Do("gvm m3 technology research button");
        game.Keyboard.Press(Key.Escape);
        // Gives the research at most twelve turns; each notice is closed before the next turn.
        for (int turn = 0; turn < 12 && !world.Knows(spain, TechnologyLine.Propaganda); turn++)
        {
            Do("mui open trn p, eve button a");
            game.Until(() => game.Panel<TurnNotice>().IsOpen);
            Do("act open/close");
        }
        Do($"LandRegion {world.CapitalOf(spain)}, chp switch to statistics");
        Do("chp mtb propaganda");
        // The capital was pressed above, so three more regions make four.
        HashSet<int> told = [world.CapitalOf(spain)];
        while (told.Count < 4) PickOwn(told);
        float gold = world.Gold(spain);
        Do("act m0 button kind 1");
        Do("act m0 button accept");
        Assert.Equal(gold - 1000, world.Gold(spain));
        Games.CheckCounters(game);
    }
}

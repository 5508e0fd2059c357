/*
 * Builds one fixed, repeatable game for the pictures of the screens, and a way to press through
 * it. Game takes the world from Play, sends it through Store and GamePlayScr.Saved as a saved game
 * would go, and returns the running screen, on which Do then works. Play settles ties and land
 * first and calls the Set methods after that: region 239 has to be Polish before it gets its army,
 * and the letters come last because that step empties the box.
 */
using Engine;
using Game;

namespace Tests;

/// <summary>
/// One game for all pictures of the screens: Poland in turn 14, with three vassals and nine allies, at war with Belarus and Russia.
/// Its land is that of the first scenario; this only tells what has happened since.
/// </summary>
public static class Sample
{
    /// <summary>
    /// Turns the Tie column of relations into the issue to declare; a word that is missing here
    /// throws in Play.
    /// </summary>
    static readonly Dictionary<string, Issue> ties = new()
    {
        ["vassals"] = Issue.Vassalage,
        ["allies"] = Issue.Alliance,
        ["partners"] = Issue.Trade,
        ["enemies"] = Issue.War,
    };

    /// <summary>
    /// Country declares and each of With accepts. The names must match Country_Do_Return_Name
    /// exactly, and the rows are worked off from top to bottom.
    /// </summary>
    static readonly (string Country, string Tie, string With)[] relations =
    [
        ("Poland", "vassals", "Lithuania, Latvia, Estonia"),
        ("Poland", "allies", "Germany, Czech Republic, Slovakia, United Kingdom, France, Italy, Norway, Denmark, Netherlands"),
        ("Poland", "partners", "Ukraine, Sweden, Austria, Hungary, Germany, Czech Republic, France, Norway, Finland"),
        ("Poland", "enemies", "Belarus, Russia"),
        ("Ukraine", "allies", "United Kingdom, Lithuania"),
        ("Ukraine", "partners", "Poland, Germany, Romania, Moldova, Turkey, Slovakia, France"),
        ("Ukraine", "enemies", "Russia, Belarus"),
    ];

    /// <summary>Regions with an army of ours and its divisions. Those that end in a point have moved already.</summary>
    const string armies = "522:4 80:7 81:6 88:5 90:3. 82:8 92:7 86:4. 239:5.";

    /// <summary>By line of technologies: known, in research, or neither.</summary>
    static readonly (TechnologyLine Line, string Steps)[] technologies =
    [
        (TechnologyLine.Morale, "+--"), (TechnologyLine.Tactic, "+--"), (TechnologyLine.Propaganda, "++-"), (TechnologyLine.Decolonization, "+--"),
        (TechnologyLine.TroopsOfClass1, "++-"), (TechnologyLine.TroopsOfClass2, "+--"),
    ];

    public static GamePlayScr Game(TestStage stage)
    {
        // He has found that panel before.
        stage.Stage.Settings.Set("Game_ArcadePanel_HasBeenOpened", 2);
        var game = GamePlayScr.Saved(stage.Stage, Play().Store(), slot: 1, new Dice(1));
        game.MUI_P_TapOn_Buttons("act open/close");
        return game;
    }

    static World Play()
    {
        var world = Games.Alone(Games.Record(map: 0, scenario: 0, seed: 1, poland), new Dice(1), isNew: true);
        world.Scene_Turn_ID = 14;
        // First throws when no country bears the name, so a misspelt one in relations stops the
        // build at once.
        int Of(string name) => Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => world.Country_Do_Return_Name(c) == name);
        void Agree(int a, int b, Issue issue) => world.Country_DiplomaticOffer_Do_Receive(b, a, Offer.Declaration(issue), PlayersAnswer.Accepted);

        // Ends the alliances and trades that the scenario gave Poland and Ukraine, so that those
        // in relations replace them. It has to run before the next loop, or it would end what that
        // one has just agreed.
        foreach (int country in relations.Select(relation => Of(relation.Country)).Distinct())
            for (int other = 0; other < World.Scene_NumberOf_Countries; other++)
            {
                if (world.Ctrs_Classes[country].Octrs_Has_Alliance[other]) Agree(country, other, Issue.EndAlliance);
                if (world.Ctrs_Classes[country].Octrs_Has_Trade[other]) Agree(country, other, Issue.EndTrade);
            }
        foreach (var (country, tie, with) in relations)
            foreach (string other in with.Split(", ")) Agree(Of(country), Of(other), ties[tie]);

        foreach (int r in (int[])[238, 239]) world.Region_Do_Occupy(r, poland);
        int ukraine = Of("Ukraine"), russia = Of("Russia");
        foreach (int r in (int[])[274, 275, 277, 278])
        {
            world.Region_Do_Change_Owner(false, r, ukraine, russia);
            world.Region_Do_Occupy(r, russia);
        }

        SetArmies(world);
        SetPeople(world);
        SetState(world);
        SetLetters(world, Of);
        return world;
    }

    /// <summary>What is pressed, one after the other. "LandArmy 82" is a press on the map.</summary>
    public static void Do(this GamePlayScr game, string presses)
    {
        // The name of a button may hold spaces, but not a comma with a space, which parts two
        // presses. An empty text gives no press and leaves the main screen.
        foreach (string press in presses.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            if (press.StartsWith("Land", StringComparison.Ordinal)) game.Selection.Region_Or_Army_Do_ClickOn(press.Split(' ')[0], int.Parse(press.Split(' ')[1]));
            else game.Press(press);
            // Lets the screen run on, so that the next press meets what this one has opened.
            game.Frames(12);
        }
    }

    static void SetArmies(World world)
    {
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            if (world.IsArmyOf(r, poland)) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        foreach (string army in armies.Split(' '))
        {
            string[] parts = army.TrimEnd('.').Split(':');
            int r = int.Parse(parts[0]), divisions = int.Parse(parts[1]);
            // The loop above disbands Polish armies only; one of another country may still stand
            // here.
            if (world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            world.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            // Slot 0 is left to Hire, so the count starts at 1. With 8 divisions, slots 1 to 3 get
            // kind 1, slots 4 to 6 kind 3 and slot 7 kind 5; with 3 divisions, slot 1 gets kind 3
            // and slot 2 kind 5.
            for (int slot = 1; slot < divisions; slot++) world.Troop_Do_Add_neone(poland, Ground.Land, r, slot, slot < divisions / 2 ? 1 : slot < divisions - 1 ? 3 : 5);
            world.LandReg_Classes[r].Army.MovePoints = army.EndsWith('.') ? 0 : 2;
        }
    }

    static void SetPeople(World world)
    {
        // One number for each region of the loop below, in its order: 80 to 92, then 522, 529, 238
        // and 239, 17 in all. A further region needs a further number, or the index runs past the
        // end.
        int[] stability = [78, 54, 62, 71, 88, 90, 92, 99, 96, 88, 94, 85, 97, 91, 92, 24, 31];
        int next = 0;
        foreach (int r in (int[])[.. Enumerable.Range(80, 13), 522, 529, 238, 239])
        {
            (world.LandReg_Stability[r], world.LandReg_WarSupport[r]) = (stability[next++], 71);
            new[] { "g0", "p0", world.CapitalOf(poland) == r ? "r1" : "--" }.CopyTo(world.LandReg_Classes[r].Buildings_Types, 0);
            new[] { .06f, .52f, .28f, .09f, .05f }.CopyTo(world._Data.LandReg_Ideology_Procentage[r], 0);
        }
        world.Recount();
    }

    static void SetState(World world)
    {
        world.TakeCourse(poland, 1, 1);
        world.TakeCourse(12, 2, 2);
        (world.Gold(poland), world.Provision(poland), world.Recruits(poland), world.Ctrs_Reputation[poland]) = (99_999, 3915, 2640, 12);
        foreach (var (line, steps) in technologies)
            for (int step = 0; step < 3; step++) world.SetTechnology(poland, line, step, steps[step]);
        world.StartResearch(poland, TechnologyLine.TroopsOfClass1, 2);
        // The gold is set a second time: the 99,999 above is there for StartResearch, and whatever
        // that takes doesn't show in the final sum.
        world.Gold(poland) = 12_480;
        world.SetTaxes(poland, 1);
        world.SetDraft(poland, 1);
        foreach (var (country, feeling) in new[] { (0, 58), (1, 53), (7, 44), (8, 12), (9, 35), (11, -62), (12, 71), (13, -70), (17, 8), (23, 61), (24, 74), (25, 88) })
            world.Ctrs_Classes[poland].Octrs_Relations[country] = world.Ctrs_Classes[country].Octrs_Relations[poland] = feeling;
        world.Ctrs_Classes[poland].Ctr_TiredOf_taxes = 24;
    }

    static void SetLetters(World world, Func<string, int> of)
    {
        // Earlier steps, such as the offers accepted in Play, may have left letters. Clearing the
        // slots first leaves the four offers and the notice below.
        for (int slot = 0; slot < 64; slot++) world.DropEvent(poland, slot);
        foreach (var (country, issue) in new[] { ("Ukraine", Issue.Alliance), ("Germany", Issue.Pass), ("Belarus", Issue.Peace), ("Sweden", Issue.Pact) })
        {
            var offer = new Offer();
            offer.Add(issue);
            world.Country_DiplomaticOffer_Do_Receive(poland, of(country), offer);
        }
        world.Country_Do_Add_Event_FromSelf(Notice.TechnologyKnown, poland, Mood.Good);
    }
}

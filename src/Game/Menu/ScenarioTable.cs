using Engine;

namespace Game;

/// <summary>What lies on the table of a new game: the chosen scenario with the player's changes, whom he will lead, and what he has made before.</summary>
sealed class ScenarioTable
{
    readonly Stage stage;
    readonly LanguageMenuScr texts;
    ChosenScenario chosen;

    public ScenarioTable(Stage stage, LanguageMenuScr texts)
    {
        (this.stage, this.texts) = (stage, texts);
        (Countries, Scenarios) = (new OwnCountries(stage.Folders), new OwnScenarios(stage.Folders));
        chosen = stage.Unsaved as ChosenScenario ?? new(new(OfficialScenarios.Blank(World.RegionsOf(0).Land), 0, null, Countries), IsOfficial: true, Number: -1);
    }

    public OwnCountries Countries { get; }
    public OwnScenarios Scenarios { get; }
    public EditedScenario Edited => chosen.Edited;

    // What it was taken from.
    public int Scene_Selected_Map_ID_Currenting => Edited.Map;
    public int Scene_Selected_Scenario_ID_Currenting => chosen.Number;
    public bool IsOfficial => chosen.IsOfficial;

    /// <summary>Whoever changes it says so: then nothing is thrown away without a question.</summary>
    public bool NGM_P_Scenario_HasBeenChanged { get => stage.Unsaved is not null; set => stage.Unsaved = value ? chosen : null; }

    /// <summary>The one whose card stands under the map, and for whom a press on the map is done.</summary>
    public int Scene_Country_ID_Currenting { get; set; }
    public bool[] Ctrs_Is_Player => chosen.IsPlayer;
    public int NGM_P_ID_Of_Selected_Difficulty { get => chosen.Difficulty; set => chosen.Difficulty = value; }

    public (int Flag, string Name) Face(int c) => (Edited.FlagOf(c), Edited.Names[c]);

    public void Choose(int map, bool official, int scenario)
    {
        Array.Clear(Ctrs_Is_Player);
        Read(map, official, scenario);
    }

    void Read(int map, bool official, int scenario)
    {
        NGM_P_Scenario_HasBeenChanged = false;
        var data = official ? Official(map, scenario) : Scenarios[map, scenario]!.Copy();
        chosen = chosen with { Edited = new(data, map, official ? OfficialNames(map, scenario) : null, Countries), Given = data.Copy(), IsOfficial = official, Number = scenario };
        RememberTime();
        // The last one may live in another scenario only.
        if (!Edited.IsIn(Scene_Country_ID_Currenting)) Scene_Country_ID_Currenting = 0;
    }

    void RememberTime() => chosen.Time = IsOfficial ? 0 : Scenarios.TimeOf(Edited.Map, chosen.Number);

    /// <summary>Another window has saved the player's own scenario since this one was taken from it.</summary>
    public bool IsSavedElsewhere => Scenarios.HasChanged(Edited.Map, chosen.Number, chosen.Time);

    /// <summary>It has just been written where it was taken from.</summary>
    public void Saved()
    {
        RememberTime();
        NGM_P_Scenario_HasBeenChanged = false;
    }

    /// <summary>With all its names in the player's language.</summary>
    Data_Scenario Official(int map, int k)
    {
        var scenario = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(scenario, map, k);
        scenario.Scn_String_Variables = [texts.Map_Scenarios_Official_Names[map][k], ""];
        Name(scenario.Org_String_Variables, texts.MAP_Scenarios_Official_Organizations_Names[map][k]);
        Name(scenario.War_String_Variables, texts.MAP_Scenarios_Official_Wars_Names[map][k]);
        return scenario;

        // In wars the name stands in the same place.
        static void Name(string[][] rows, string[] names)
        {
            for (int i = 0; i < rows.Length; i++)
                if (rows[i][ScenarioOrganizationText.Status][0] == '+') rows[i][ScenarioOrganizationText.Name] = names[i];
        }
    }

    string[] OfficialNames(int map, int scenario) => texts.MAP_Scenarios_Official_Countries_Names[map][scenario];

    /// <summary>What the language calls it in an official scenario; "" for any other.</summary>
    public string OfficialName(int c) => IsOfficial && c < OwnCountries.First ? OfficialNames(Edited.Map, chosen.Number)[c] : "";

    /// <summary>Names that the player has changed stay.</summary>
    public void LanguageChanged()
    {
        if (chosen.Number < 0 || !IsOfficial) return;
        Edited.Translate(OfficialNames(Edited.Map, chosen.Number));
        var (data, old, now) = (Edited.Data, chosen.Given, Official(Edited.Map, chosen.Number));
        Follow([data.Scn_String_Variables], [old.Scn_String_Variables], [now.Scn_String_Variables], ScenarioText.Name);
        Follow(data.Org_String_Variables, old.Org_String_Variables, now.Org_String_Variables, ScenarioOrganizationText.Name);
        Follow(data.War_String_Variables, old.War_String_Variables, now.War_String_Variables, ScenarioWarText.Name);
        chosen.Given = now;

        static void Follow(string[][] rows, string[][] old, string[][] now, int name)
        {
            for (int i = 0; i < rows.Length; i++)
                if (rows[i][name] == old[i][name]) rows[i][name] = now[i][name];
        }
    }

    /// <summary>What the player has made since the last visit joins the scenario. An official one that nobody has touched yet takes all as they are now.</summary>
    public void TakeOwnCountries()
    {
        bool isUntouched = IsOfficial && !NGM_P_Scenario_HasBeenChanged;
        for (int c = OwnCountries.First; c < World.Scene_NumberOf_Countries; c++)
            if (Countries.IsUsed(c) && (isUntouched || !Edited.IsIn(c))) Edited.Take(c, Countries);
    }
}

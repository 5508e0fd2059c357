using Engine;

namespace Game;

/// <summary>What lies on the table of a new game: the chosen scenario with the player's changes, whom he will lead, and what he has made before.</summary>
sealed class ScenarioTable
{
    readonly LanguageMenuScr texts;

    public ScenarioTable(Folders folders, LanguageMenuScr texts)
    {
        this.texts = texts;
        (Countries, Scenarios) = (new OwnCountries(folders), new OwnScenarios(folders));
        Edited = new EditedScenario(OfficialScenarios.Blank(World.RegionsOf(0).Land), 0, null, Countries);
    }

    public OwnCountries Countries { get; }
    public OwnScenarios Scenarios { get; }
    public EditedScenario Edited { get; private set; }

    // What it was taken from. -1: nothing has been read yet.
    public int Scene_Selected_Map_ID_Currenting { get; private set; } = -1;
    public int Scene_Selected_Scenario_ID_Currenting { get; private set; } = -1;
    public bool IsOfficial { get; private set; } = true;

    /// <summary>Whoever changes it says so: then nothing is thrown away without a question.</summary>
    public bool NGM_P_Scenario_HasBeenChanged { get; set; }

    /// <summary>The one whose card stands under the map, and for whom a press on the map is done.</summary>
    public int Scene_Country_ID_Currenting { get; set; }
    public bool[] Ctrs_Is_Player { get; } = new bool[World.Scene_NumberOf_Countries];

    public (int Flag, string Name) Face(int c) => (Edited.FlagOf(c), Edited.Names[c]);

    public void Choose(int map, bool official, int scenario)
    {
        (Scene_Selected_Map_ID_Currenting, IsOfficial, Scene_Selected_Scenario_ID_Currenting) = (map, official, scenario);
        Array.Clear(Ctrs_Is_Player);
        Read();
    }

    void Read()
    {
        var (map, scenario) = (Scene_Selected_Map_ID_Currenting, Scene_Selected_Scenario_ID_Currenting);
        NGM_P_Scenario_HasBeenChanged = false;
        Edited = new EditedScenario(IsOfficial ? Official(map, scenario) : Scenarios[map, scenario]!.Copy(), map, IsOfficial ? OfficialNames : null, Countries);
        // The last one may live in another scenario only.
        if (!Edited.IsIn(Scene_Country_ID_Currenting)) Scene_Country_ID_Currenting = 0;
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

    string[] OfficialNames => texts.MAP_Scenarios_Official_Countries_Names[Scene_Selected_Map_ID_Currenting][Scene_Selected_Scenario_ID_Currenting];

    /// <summary>What the language calls it in an official scenario; "" for any other.</summary>
    public string OfficialName(int c) => IsOfficial && c < OwnCountries.First ? OfficialNames[c] : "";

    /// <summary>Names that the player has changed stay, and whom he will lead.</summary>
    public void LanguageChanged()
    {
        if (Scene_Selected_Map_ID_Currenting < 0 || !IsOfficial) return;
        if (NGM_P_Scenario_HasBeenChanged) Edited.Translate(OfficialNames);
        else Read();
    }

    /// <summary>What the player has made since the last visit joins the scenario. An official one that nobody has touched yet takes all as they are now.</summary>
    public void TakeOwnCountries()
    {
        bool isUntouched = IsOfficial && !NGM_P_Scenario_HasBeenChanged;
        for (int c = OwnCountries.First; c < World.Scene_NumberOf_Countries; c++)
            if (Countries.IsUsed(c) && (isUntouched || !Edited.IsIn(c))) Edited.Take(c, Countries);
    }
}

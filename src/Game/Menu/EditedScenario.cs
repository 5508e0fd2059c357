using Engine;

namespace Game;

/// <summary>
/// The scenario on the editor's table: a copy, so that no change reaches the one it was taken from until it is saved.
/// It counts what every country has.
/// </summary>
public sealed class EditedScenario
{
    const int countries = World.Scene_NumberOf_Countries, NoCountry = World.NoCountry, NotPlayable = World.NotPlayable;

    /// <param name="names">What the countries of an official scenario are called; those of a player's own scenario bring their names along.</param>
    public EditedScenario(Data_Scenario scenario, int map, string[]? names, OwnCountries own)
    {
        (Data, Map) = (scenario, map);
        for (int c = 0; c < countries; c++)
        {
            string[] texts = scenario.Ctr_String_Variables[c];
            if (IsIn(c)) Names[c] = names is null || c >= OwnCountries.First || HasOwnName(c) ? texts[ScenarioCountryText.Name] : names[c];
            else if (own.IsUsed(c)) Take(c, own);
            Colors[c] = Color_Return_Of_String(scenario.Ctr_String_Variables[c][ScenarioCountryText.Color]);
        }
        Recount();
    }

    public Data_Scenario Data { get; }
    public int Map { get; }
    public int Age { get => Data.Scn_Int_Variables[ScenarioInt.Age]; set => Data.Scn_Int_Variables[ScenarioInt.Age] = value; }
    public int Land => World.RegionsOf(Map).Land;

    /// <summary>What it is called, in every list; the colour it was given; and the one that maps show.</summary>
    public string[] Names { get; } = [.. Enumerable.Repeat("", countries)];
    public Color[] Colors { get; } = new Color[countries];

    /// <summary>Made when it is first drawn: the first picture of the menu doesn't wait for the facts of a map.</summary>
    public DrawnColors Drawn => field ??= new(MapFacts.Of(Map).LandReg_Neighbors, OwnerOf, Colors, c => (false, ChoiceOfColor(c)));

    // By country: land it owns, foreign land it occupies, own land that others occupy, armies, living vassals.
    public int[] Ctrs_NumberOf_Regions { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Regions_I_Occupied { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Regions_They_Occupied { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Armies { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Vassals { get; } = new int[countries];

    public bool IsIn(int c) => Data.Ctr_String_Variables[c][ScenarioCountryText.Status][0] == '+';
    bool HasOwnName(int c) => Data.Ctr_String_Variables[c][ScenarioCountryText.Status][1] == '+';
    public bool Lives(int c) => c >= 0 && (Ctrs_NumberOf_Regions[c] > 0 || Ctrs_NumberOf_Armies[c] > 0 || Ctrs_NumberOf_Regions_I_Occupied[c] > 0);

    public int OwnerOf(int r) => Data.LandReg_Int_Variables[r][ScenarioLandInt.Owner];
    public int ArmyOwnerOf(int r) => Data.LandReg_Int_Variables[r][ScenarioLandInt.ArmyOwner];
    public int OccupantOf(int r) => Data.LandReg_Int_Variables[r][ScenarioLandInt.Occupant];
    public bool HasArmy(int r) => Data.LandReg_String_Variables[r][ScenarioLandText.Army].StartsWith('+');
    public ref int CapitalOf(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.Capital];
    public ref int FlagOf(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.Flag];
    public ref int SuzerainOf(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.Suzerain];
    public ref int GovernanceOf(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.Governance];
    ref int ChoiceOfColor(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.ChoiceOfColor];
    public ref int IdeologyOf(int c) => ref Data.Ctr_Int_Variables[c][ScenarioCountryInt.Ideology];

    /// <summary>A country that the player has made joins every scenario, without land.</summary>
    public void Take(int c, OwnCountries own)
    {
        var (name, flag, color, ideology, governance) = own[c];
        Data.Ctr_Int_Variables[c] = ScenarioCountryInt.Row(capital: -1, flag, suzerain: NoCountry, governance, ideology);
        Data.Ctr_String_Variables[c] = [ScenarioCountryText.WithOwnName, name, String_Return_Of_Color(color), ""];
        (Names[c], Colors[c]) = (name, color);
    }

    /// <param name="official">The name that it has without one of its own; it changes with the language.</param>
    public void Rename(int c, string name, string official)
    {
        Names[c] = name;
        SetName(Data, c, name == official ? ScenarioCountryText.WithOfficialName : ScenarioCountryText.WithOwnName, name);
    }

    /// <summary>Official names in another language. A country with a name of its own keeps that.</summary>
    public void Translate(string[] names)
    {
        for (int c = 0; c < OwnCountries.First; c++)
            if (IsIn(c) && !HasOwnName(c)) Names[c] = names[c];
    }

    /// <summary>As the file keeps it: with three decimals. Neighbours give way at once.</summary>
    public void Recolor(int c, Color color)
    {
        if (color == Colors[c]) return;
        ChoiceOfColor(c) = 1 + Enumerable.Range(0, countries).Max(other => ChoiceOfColor(other));
        Data.Ctr_String_Variables[c][ScenarioCountryText.Color] = String_Return_Of_Color(color);
        Colors[c] = Color_Return_Of_String(Data.Ctr_String_Variables[c][ScenarioCountryText.Color]);
        Drawn.Choose();
    }

    /// <summary>A copy for a file of its own: every country brings the name along that it has now.</summary>
    public Data_Scenario Named(string name)
    {
        var copy = Data.Copy();
        (copy.Scn_Int_Variables[ScenarioInt.Version], copy.Scn_String_Variables[ScenarioText.Name]) = (World.DataVersion, name);
        for (int c = 0; c < countries; c++)
            if (IsIn(c)) SetName(copy, c, ScenarioCountryText.WithOwnName, Names[c]);
        return copy;
    }

    static void SetName(Data_Scenario scenario, int c, string status, string name) =>
        (scenario.Ctr_String_Variables[c][ScenarioCountryText.Status], scenario.Ctr_String_Variables[c][ScenarioCountryText.Name]) = (status, name);

    /// <summary>After every change: a map is small, and what is counted anew can't go wrong.</summary>
    void Recount()
    {
        foreach (int[] counter in new[] { Ctrs_NumberOf_Regions, Ctrs_NumberOf_Regions_I_Occupied, Ctrs_NumberOf_Regions_They_Occupied, Ctrs_NumberOf_Armies, Ctrs_NumberOf_Vassals })
            Array.Clear(counter);
        for (int r = 0; r < Land; r++)
        {
            int owner = OwnerOf(r), occupant = OccupantOf(r);
            if (owner >= 0) Ctrs_NumberOf_Regions[owner]++;
            if (owner >= 0 && occupant >= 0)
            {
                Ctrs_NumberOf_Regions_I_Occupied[occupant]++;
                Ctrs_NumberOf_Regions_They_Occupied[owner]++;
            }
            if (owner != NotPlayable && HasArmy(r)) Ctrs_NumberOf_Armies[ArmyOwnerOf(r)]++;
        }
        for (int c = 0; c < countries; c++)
            if (Lives(c) && SuzerainOf(c) >= 0) Ctrs_NumberOf_Vassals[SuzerainOf(c)]++;
    }

    /// <summary>What a press on a region does. False: nothing, because it makes no sense there.</summary>
    public bool Apply(RegionTool tool, int r, int country)
    {
        int owner = OwnerOf(r);
        bool done = tool switch
        {
            RegionTool.Assign => owner != country && GiveTo(r, country),
            RegionTool.MoveCapital => MoveCapital(r),
            RegionTool.Army => owner != NotPlayable && ToggleArmy(r, country),
            RegionTool.NoCountry => owner != NoCountry && GiveTo(r, NoCountry),
            RegionTool.NotPlayable => owner != NotPlayable && GiveTo(r, NotPlayable),
            _ => owner >= 0 && Occupy(r, country),
        };
        Recount();
        DropTheDead();
        return done;
    }

    /// <summary>Ends an occupation. An army stays, except where nobody can be.</summary>
    bool GiveTo(int r, int country)
    {
        int owner = OwnerOf(r);
        (Data.LandReg_Int_Variables[r][ScenarioLandInt.Owner], Data.LandReg_Int_Variables[r][ScenarioLandInt.Occupant]) = (country, NoCountry);
        if (country == NotPlayable) Data.LandReg_String_Variables[r][ScenarioLandText.Army] = "-";
        if (owner >= 0 && CapitalOf(owner) == r) CapitalOf(owner) = Enumerable.Range(0, Land).FirstOrDefault(other => OwnerOf(other) == owner, NoCountry);
        if (country >= 0 && Ctrs_NumberOf_Regions[country] == 0) CapitalOf(country) = r;
        return true;
    }

    bool MoveCapital(int r)
    {
        int owner = OwnerOf(r);
        if (owner < 0 || CapitalOf(owner) == r) return false;
        CapitalOf(owner) = r;
        return true;
    }

    bool ToggleArmy(int r, int country)
    {
        bool hadArmy = HasArmy(r);
        Data.LandReg_String_Variables[r][ScenarioLandText.Army] = hadArmy ? "-" : "+";
        if (!hadArmy) Data.LandReg_Int_Variables[r][ScenarioLandInt.ArmyOwner] = country;
        return true;
    }

    bool Occupy(int r, int country)
    {
        Data.LandReg_Int_Variables[r][ScenarioLandInt.Occupant] = OccupantOf(r) >= 0 || OwnerOf(r) == country ? NoCountry : country;
        return true;
    }

    /// <summary>Who has nothing left leaves its organizations and wars, is nobody's vassal, and its own vassals are free.</summary>
    void DropTheDead()
    {
        foreach (string[] organization in Data.Org_String_Variables)
            if (organization[ScenarioOrganizationText.Status][0] == '+') organization[ScenarioOrganizationText.Members] = Living(organization[ScenarioOrganizationText.Members]);
        foreach (string[] war in Data.War_String_Variables)
            if (war[ScenarioWarText.Status][0] == '+')
                (war[ScenarioWarText.SideA], war[ScenarioWarText.SideB]) = (Living(war[ScenarioWarText.SideA]), Living(war[ScenarioWarText.SideB]));
        for (int c = 0; c < countries; c++)
            if (SuzerainOf(c) >= 0 && !(Lives(c) && Lives(SuzerainOf(c)))) SuzerainOf(c) = NoCountry;
        Recount();
    }

    string Living(string mask) => string.Create(mask.Length, mask, (kept, all) =>
    {
        for (int c = 0; c < kept.Length; c++) kept[c] = all[c] == '+' && Lives(c) ? '+' : '-';
    });

    /// <summary>A vassal has no vassals.</summary>
    public bool CanHaveVassals(int c) => SuzerainOf(c) < 0;
    public bool CanBeVassal(int c, int suzerain) => Lives(c) && c != suzerain && Ctrs_NumberOf_Vassals[c] == 0;

    public void SetVassals(int suzerain, bool[] isVassal)
    {
        for (int c = 0; c < countries; c++)
            if (isVassal[c]) SuzerainOf(c) = suzerain;
            else if (SuzerainOf(c) == suzerain) SuzerainOf(c) = NoCountry;
        Recount();
    }

    /// <summary>Between the members of an organization. The four pacts and war exclude each other.</summary>
    /// <param name="pact">One of ScenarioOrganizationStatus.</param>
    public void TogglePact(int organization, int pact)
    {
        const int first = ScenarioOrganizationStatus.Alliance, last = ScenarioOrganizationStatus.Pass, war = ScenarioOrganizationStatus.War;
        ref string status = ref Data.Org_String_Variables[organization][ScenarioOrganizationText.Status];
        char[] flags = status.ToCharArray();
        bool isOn = flags[pact] != '+';
        flags[pact] = isOn ? '+' : '-';
        if (isOn && pact <= last) flags[war] = '-';
        if (isOn && pact == war) flags.AsSpan(first, last - first + 1).Fill('-');
        status = new string(flags);
    }

    /// <summary>Who joins one side of a war leaves the other.</summary>
    public void JoinWar(int war, int side, int c)
    {
        string[] texts = Data.War_String_Variables[war];
        foreach (int one in (int[])[ScenarioWarText.SideA, ScenarioWarText.SideB]) texts[one] = World.SetChar(texts[one], c, one == side ? '+' : '-');
    }
}

/// <summary>What a press on the editor's map does to the region, in the order of the buttons.</summary>
public enum RegionTool { Assign, MoveCapital, Army, NoCountry, NotPlayable, Occupy }

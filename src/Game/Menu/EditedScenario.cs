using Engine;

namespace Game;

/// <summary>
/// The scenario on the editor's table: a copy, so that no change reaches the one it was taken from until it is saved.
/// It counts what every country has, and keeps step with each change.
/// </summary>
public sealed class EditedScenario
{
    public const int NoCountry = -1, NotPlayable = -2;
    const int countries = GamePlayScr.Scene_NumberOf_Countries;

    /// <param name="names">What the countries of an official scenario are called; those of a player's own scenario bring their names along.</param>
    public EditedScenario(Data_Scenario scenario, int map, string[]? names, OwnCountries own)
    {
        (Data, Map) = (scenario, map);
        for (int c = 0; c < countries; c++)
        {
            bool hasOwnName = names is null || c >= OwnCountries.First || scenario.Ctr_String_Variables[c][0][1] == '+';
            if (IsIn(c)) Names[c] = hasOwnName ? scenario.Ctr_String_Variables[c][1] : names![c];
            else if (own.IsUsed(c)) Take(c, own);
            Colors[c] = Color_Return_Of_String(scenario.Ctr_String_Variables[c][2]);
        }
        Recount();
    }

    public Data_Scenario Data { get; }
    public int Map { get; }
    public int Age { get => Data.Scn_Int_Variables[0]; set => Data.Scn_Int_Variables[0] = value; }
    public int Land => GamePlayScr.RegionsOf(Map).Land;

    /// <summary>What it is called, and what its colour is, in every list and on the map.</summary>
    public string[] Names { get; } = [.. Enumerable.Repeat("", countries)];
    public Color[] Colors { get; } = new Color[countries];

    // By country: land it owns, foreign land it occupies, own land that others occupy, armies, living vassals.
    public int[] Ctrs_NumberOf_Regions { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Regions_I_Occupied { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Regions_They_Occupied { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Armies { get; } = new int[countries];
    public int[] Ctrs_NumberOf_Vassals { get; } = new int[countries];

    public bool IsIn(int c) => Data.Ctr_String_Variables[c][0][0] == '+';
    public bool Lives(int c) => c >= 0 && (Ctrs_NumberOf_Regions[c] > 0 || Ctrs_NumberOf_Armies[c] > 0 || Ctrs_NumberOf_Regions_I_Occupied[c] > 0);

    public int OwnerOf(int r) => Data.LandReg_Int_Variables[r][0];
    public int ArmyOwnerOf(int r) => Data.LandReg_Int_Variables[r][1];
    public int OccupantOf(int r) => Data.LandReg_Int_Variables[r][2];
    public bool HasArmy(int r) => Data.LandReg_String_Variables[r][0].StartsWith('+');
    public ref int CapitalOf(int c) => ref Data.Ctr_Int_Variables[c][0];
    public ref int FlagOf(int c) => ref Data.Ctr_Int_Variables[c][1];
    public ref int SuzerainOf(int c) => ref Data.Ctr_Int_Variables[c][2];
    public ref int GovernanceOf(int c) => ref Data.Ctr_Int_Variables[c][3];
    public ref int IdeologyOf(int c) => ref Data.Ctr_Int_Variables[c][4];

    /// <summary>A country that the player has made joins every scenario, without land.</summary>
    public void Take(int c, OwnCountries own)
    {
        var (flag, governance, ideology, name, color) = own[c];
        Data.Ctr_Int_Variables[c] = [NoCountry, flag, NoCountry, governance, ideology, 0, 0, 0];
        Data.Ctr_String_Variables[c] = ["++----", name, color, ""];
        Names[c] = name;
        Colors[c] = Color_Return_Of_String(color);
    }

    /// <param name="official">The name that it has without one of its own; it changes with the language.</param>
    public void Rename(int c, string name, string official)
    {
        Names[c] = name;
        (Data.Ctr_String_Variables[c][0], Data.Ctr_String_Variables[c][1]) = (name == official ? "+-----" : "++----", name);
    }

    /// <summary>As the file keeps it: with three decimals.</summary>
    public void Recolor(int c, Color color)
    {
        Data.Ctr_String_Variables[c][2] = String_Return_Of_Color(color);
        Colors[c] = Color_Return_Of_String(Data.Ctr_String_Variables[c][2]);
    }

    /// <summary>A copy for a file of its own: every country brings the name along that it has now.</summary>
    public Data_Scenario Named(string name)
    {
        var copy = Data.Copy();
        (copy.Scn_Int_Variables[1], copy.Scn_String_Variables[0]) = (GamePlayScr.DataVersion, name);
        for (int c = 0; c < countries; c++)
            if (IsIn(c)) (copy.Ctr_String_Variables[c][0], copy.Ctr_String_Variables[c][1]) = ("++----", Names[c]);
        return copy;
    }

    void Recount()
    {
        for (int r = 0; r < Land; r++)
        {
            int owner = OwnerOf(r), occupant = OccupantOf(r);
            if (owner >= 0) Ctrs_NumberOf_Regions[owner]++;
            if (owner >= 0 && occupant >= 0) (Ctrs_NumberOf_Regions_I_Occupied[occupant], Ctrs_NumberOf_Regions_They_Occupied[owner]) =
                (Ctrs_NumberOf_Regions_I_Occupied[occupant] + 1, Ctrs_NumberOf_Regions_They_Occupied[owner] + 1);
            if (owner != NotPlayable && HasArmy(r)) Ctrs_NumberOf_Armies[ArmyOwnerOf(r)]++;
        }
        for (int c = 0; c < countries; c++)
            if (Lives(c) && SuzerainOf(c) >= 0) Ctrs_NumberOf_Vassals[SuzerainOf(c)]++;
    }

    /// <summary>What a press on a region does. False: nothing, because it makes no sense there.</summary>
    public bool Apply(RegionTool tool, int r, int country)
    {
        int owner = OwnerOf(r), army = HasArmy(r) ? ArmyOwnerOf(r) : NoCountry;
        bool done = tool switch
        {
            RegionTool.Assign => Assign(r, country),
            RegionTool.MoveCapital => MoveCapital(r),
            RegionTool.Army => ToggleArmy(r, country),
            RegionTool.NoCountry => owner != NoCountry && GiveTo(r, NoCountry),
            RegionTool.NotPlayable => owner != NotPlayable && RemoveArmy(r) && GiveTo(r, NotPlayable),
            _ => Occupy(r, country),
        };
        DropDeadMembers();
        if (done) foreach (int loser in new[] { owner, army }) Release(loser);
        return done;
    }

    bool Assign(int r, int country)
    {
        if (OwnerOf(r) == country) return false;
        GiveTo(r, country);
        if (++Ctrs_NumberOf_Regions[country] == 1) CapitalOf(country) = r;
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
        if (OwnerOf(r) == NotPlayable) return false;
        if (HasArmy(r)) return RemoveArmy(r);
        Ctrs_NumberOf_Armies[country]++;
        (Data.LandReg_String_Variables[r][0], Data.LandReg_Int_Variables[r][1]) = ("+", country);
        return true;
    }

    bool RemoveArmy(int r)
    {
        if (HasArmy(r)) Ctrs_NumberOf_Armies[ArmyOwnerOf(r)]--;
        Data.LandReg_String_Variables[r][0] = "-";
        return true;
    }

    /// <summary>Ends what its owner had of it: the land, an occupation, a capital.</summary>
    bool GiveTo(int r, int country)
    {
        int owner = OwnerOf(r);
        EndOccupation(r);
        Data.LandReg_Int_Variables[r][0] = country;
        if (owner < 0) return true;
        Ctrs_NumberOf_Regions[owner]--;
        if (CapitalOf(owner) == r) CapitalOf(owner) = Enumerable.Range(0, Land).FirstOrDefault(other => OwnerOf(other) == owner, NoCountry);
        return true;
    }

    bool Occupy(int r, int country)
    {
        int owner = OwnerOf(r);
        if (owner < 0) return false;
        if (OccupantOf(r) >= 0) EndOccupation(r);
        else if (owner != country)
        {
            Data.LandReg_Int_Variables[r][2] = country;
            Ctrs_NumberOf_Regions_I_Occupied[country]++;
            Ctrs_NumberOf_Regions_They_Occupied[owner]++;
        }
        return true;
    }

    void EndOccupation(int r)
    {
        int owner = OwnerOf(r), occupant = OccupantOf(r);
        if (occupant < 0) return;
        Data.LandReg_Int_Variables[r][2] = NoCountry;
        if (owner < 0) return;
        Ctrs_NumberOf_Regions_I_Occupied[occupant]--;
        Ctrs_NumberOf_Regions_They_Occupied[owner]--;
    }

    /// <summary>Who has nothing left leaves its organizations and wars.</summary>
    void DropDeadMembers()
    {
        foreach (string[] organization in Data.Org_String_Variables)
            if (organization[0][0] == '+') organization[2] = Living(organization[2]);
        foreach (string[] war in Data.War_String_Variables)
            if (war[0][0] == '+') (war[2], war[3]) = (Living(war[2]), Living(war[3]));
    }

    string Living(string mask) => string.Create(mask.Length, mask, (kept, all) =>
    {
        for (int c = 0; c < kept.Length; c++) kept[c] = all[c] == '+' && Lives(c) ? '+' : '-';
    });

    /// <summary>Who has nothing left is nobody's vassal, and its own vassals are free.</summary>
    void Release(int c)
    {
        if (c < 0 || Lives(c)) return;
        SetSuzerain(c, NoCountry);
        for (int vassal = 0; vassal < countries; vassal++)
            if (SuzerainOf(vassal) == c) SetSuzerain(vassal, NoCountry);
        Ctrs_NumberOf_Vassals[c] = 0;
    }

    public void SetSuzerain(int c, int suzerain)
    {
        if (SuzerainOf(c) >= 0) Ctrs_NumberOf_Vassals[SuzerainOf(c)] = Math.Max(0, Ctrs_NumberOf_Vassals[SuzerainOf(c)] - 1);
        SuzerainOf(c) = suzerain;
        if (suzerain >= 0) Ctrs_NumberOf_Vassals[suzerain]++;
    }
}

/// <summary>What a press on the editor's map does to the region, in the order of the buttons.</summary>
public enum RegionTool { Assign, MoveCapital, Army, NoCountry, NotPlayable, Occupy }

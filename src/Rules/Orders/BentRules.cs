namespace Rules;

// What the arcade mode lets the player do: bend rules, and act beyond all of them while it offers that.
partial class World
{
    bool ActsBeyondRules => ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];

    /// <summary>It counts at once, and can be taken back.</summary>
    /// <param name="rule">One of RuleSwitch.</param>
    public Outcome Bend(int rule, bool isBent)
    {
        ARC_P_Functions_Marks_Bools[rule] = isBent;
        return rule == RuleSwitch.Watching ? Watch(isBent) : Refusal.None;
    }

    /// <summary>The computer leads all countries, or no longer that of the player.</summary>
    public Outcome Watch(bool watches)
    {
        Scene_GameMode_ID = watches ? GameMode.Watching : GameMode.Playing;
        if (!watches) ForgetEnd();
        return Refusal.None;
    }

    public Outcome ChooseAge(int age) => Do(age != ARC_P_ID_Of_Age, () => ChangeAge(age));

    /// <summary>A player leads the country from now on, or the computer.</summary>
    public Outcome ChangeWhoLeads(int c)
    {
        Ctrs_isPlayer[c] = !Ctrs_isPlayer[c];
        if (Ctrs_isAlive[c]) Scene_NumberOf_Players_Alive += Ctrs_isPlayer[c] ? 1 : -1;
        ForgetEnd();
        return Refusal.None;
    }

    /// <summary>It is this country's turn now.</summary>
    public Outcome PlayAs(int country) => Do(ActsBeyondRules, () => Scene_Country_Currenting_ID = Scene_Diplomacy_SelectedCountry_A_ID_Currenting = country);

    public Outcome ConquerAtOnce(int country, int r) => Do(ActsBeyondRules && IsForeign(country, r), () =>
    {
        Revive(country);
        Region_Do_Change_Owner(false, r, country, LandReg_Owner_Currenting[r]);
    });

    public Outcome OccupyAtOnce(int country, int r) => Do(ActsBeyondRules && IsForeign(country, r) && LandReg_Occupant_Current[r] != country, () =>
    {
        Revive(country);
        Region_Do_Occupy(r, country);
    });

    public Outcome FreeAtOnce(int r) => Do(ActsBeyondRules && LandReg_Occupant_Current[r] >= 0, () => Region_Do_DeOccupy(r));

    bool IsForeign(int country, int r) => LandReg_Owner_Currenting[r] is >= 0 and var owner && owner != country;

    /// <summary>Who gets land is there again, and counts among the living.</summary>
    void Revive(int c)
    {
        if (Ctrs_isAlive[c]) return;
        Ctrs_isAlive[c] = true;
        Scene_NumberOf_Countries_Alive++;
        if (Ctrs_isPlayer[c]) Scene_NumberOf_Players_Alive++;
    }

    public Outcome HealAtOnce(Site army, IEnumerable<int> slots) => ChangeDivisions(army, slots, (army, slot) => army.Divisions_Bars[slot] = 100);

    public Outcome ChangeRank(Site army, IEnumerable<int> slots, bool up) =>
        ChangeDivisions(army, slots, (army, slot) => army.Divisions_Rangs[slot] = Math.Clamp(army.Divisions_Rangs[slot] + (up ? 1 : -1), 0, highestRank));

    /// <summary>By a fifth: up to 100, and down to 20.</summary>
    public Outcome ChangeMorale(Site army, IEnumerable<int> slots, bool up) =>
        ChangeDivisions(army, slots, (army, slot) => army.Divisions_Morales[slot] = NextMorale(army.Divisions_Morales[slot], up));

    internal static float NextMorale(float morale, bool up)
    {
        int step = (int)(morale / 20) * 20;
        if (up) return morale >= 100 ? morale : step + 20;
        return morale <= 20 ? morale : Math.Max(20, step - 20);
    }

    Outcome ChangeDivisions(Site army, IEnumerable<int> slots, Action<Army, int> change) => Do(ActsBeyondRules && HasArmy(army), () =>
    {
        foreach (int slot in slots) change(ArmyIn(army), slot);
    });
}

namespace Game;

// What the arcade mode lets the player do beyond all rules.
partial class World
{
    public void ConquerAtOnce(int r, int country)
    {
        Revive(country);
        Region_Do_Change_Owner(false, r, country, LandReg_Owner_Currenting[r]);
    }

    public void OccupyAtOnce(int r, int country)
    {
        Revive(country);
        Region_Do_Occupy(r, country);
    }

    /// <summary>Who gets land is there again, and counts among the living.</summary>
    void Revive(int c)
    {
        if (Ctrs_isAlive[c]) return;
        Ctrs_isAlive[c] = true;
        Scene_NumberOf_Countries_Alive++;
        if (Ctrs_isPlayer[c]) Scene_NumberOf_Players_Alive++;
        CountUseOfTemplates();
    }

    /// <summary>A player leads the country from now on, or the computer.</summary>
    public void ChangeWhoLeads(int c)
    {
        Ctrs_isPlayer[c] = !Ctrs_isPlayer[c];
        if (Ctrs_isAlive[c]) Scene_NumberOf_Players_Alive += Ctrs_isPlayer[c] ? 1 : -1;
        ForgetEnd();
    }

    public static int NextRank(int rank, bool up) => Math.Clamp(rank + (up ? 1 : -1), 0, highestRank);

    /// <summary>The next step of twenty; it ends at 100 and at 20.</summary>
    public static float NextMorale(float morale, bool up)
    {
        int step = (int)(morale / 20) * 20;
        return up ? morale >= 100 ? morale : step + 20 : morale <= 20 ? morale : Math.Max(20, step - 20);
    }
}

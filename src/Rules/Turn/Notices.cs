namespace Rules;

// What a player's own people tell him: when his turn begins, and when he hires. Nobody is told the same thing turn after turn.
partial class World
{
    /// <summary>When each country was last told. It isn't saved: a game that has been loaded begins with the turn of the load.</summary>
    readonly int[] MUI_P_EVE_Shown_LastTurn_TooManyDivisions = new int[Scene_NumberOf_Countries], MUI_P_EVE_Shown_LastTurn_TooManyRecruits = new int[Scene_NumberOf_Countries],
        MUI_P_EVE_Shown_LastTurn_TooLongInWar = new int[Scene_NumberOf_Countries], MUI_P_EVE_Shown_LastTurn_TooHighTaxes = new int[Scene_NumberOf_Countries];

    void ForgetNotices()
    {
        foreach (int[] shown in (int[][])[MUI_P_EVE_Shown_LastTurn_TooManyDivisions, MUI_P_EVE_Shown_LastTurn_TooManyRecruits,
            MUI_P_EVE_Shown_LastTurn_TooLongInWar, MUI_P_EVE_Shown_LastTurn_TooHighTaxes]) Array.Fill(shown, Scene_Turn_ID);
    }

    /// <summary>At the beginning of a player's turn.</summary>
    public void RaiseNotices(int c)
    {
        var country = Ctrs_Classes[c];
        if (TRN_P_TechnologyResearched) Country_Do_Add_Event_FromSelf(Notice.TechnologyKnown, c, Mood.Good);
        TRN_P_TechnologyResearched = false;

        float recruits = Recruits(c);
        int regions = Ctrs_Regions_Under_Control[c];
        Tell(MUI_P_EVE_Shown_LastTurn_TooManyRecruits, Notice.ManyRecruits, Mood.Bad, recruits >= 40000 || recruits >= 30000 && regions < 100 || recruits >= 12000 && regions < 50
            || recruits >= 5500 && regions < 25 || recruits >= 3500 && regions < 12);

        int turns = Ctrs_TurnsIn_WarPeace[c], tired = country.Ctr_TiredOf_War;
        Tell(MUI_P_EVE_Shown_LastTurn_TooLongInWar, Notice.LongWar, Mood.Mixed,
            Ctrs_Enemies[c] >= 1 && (turns is 5 or 15 || turns == 2 && tired > 21 || turns == 10 && tired > 32 || turns == 20 && tired > 43));

        (turns, tired) = (Game_Do_ShowHowManyTurnsAgo(country.Ctr_TurnOf_Taxes_Change), country.Ctr_TiredOf_taxes);
        Tell(MUI_P_EVE_Shown_LastTurn_TooHighTaxes, Notice.HighTaxes, Mood.Mixed,
            TaxesOf(c) > 1 && (tired > 78 || turns == 5 || turns == 2 && tired > 32 || turns == 10 && tired > 39 || turns == 20 && tired > 54));

        void Tell(int[] shown, Notice notice, Mood mood, bool isDue)
        {
            if (!isDue || Game_Do_ShowHowManyTurnsAgo(shown[c]) < 2) return;
            shown[c] = Scene_Turn_ID;
            Country_Do_Add_Event_FromSelf(notice, c, mood);
        }
    }

    /// <summary>Those who are called up come from somewhere. Their mood counts where the region is controlled: it may be occupied by an ally.</summary>
    internal void BurdenPeople(int r, int country)
    {
        bool belongsToNation = Map.Lregs_LocationBelong_Nations_IDs[r] >= 0;
        int controller = LandReg_Controller_ID[r];
        Region_Do_TakeAway_WarSuppprt_Range(r, controller, belongsToNation ? 2 : 1, belongsToNation ? 4 : 3);
        if (belongsToNation) Region_Do_TakeAway_Stability_Range(r, controller, 1, 4);
        int ago = Game_Do_ShowHowManyTurnsAgo(MUI_P_EVE_Shown_LastTurn_TooManyDivisions[country]);
        if (!Ctrs_isPlayer[country] || Scene_GameMode_ID != GameMode.Playing || !(LandReg_WarSupport[r] <= 60 && ago >= 2 || LandReg_WarSupport[r] <= 40 && ago >= 1)) return;
        MUI_P_EVE_Shown_LastTurn_TooManyDivisions[country] = Scene_Turn_ID;
        Country_Do_Add_Event_FromSelf(Notice.ManyDivisions, country, Mood.Bad);
    }
}

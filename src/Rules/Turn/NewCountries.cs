/*
 * Turns a nation of the map into a living country, in the first dead slot of the country tables.
 * Country_Do_Rebel_Or_Separate resets the slot, has Found fill in name, stocks, flag and colour,
 * then has TakeLand move the regions, and looks up the identity last. Whom the nation rises
 * against decides both which land it gets and with whom it is at war.
 */
namespace Rules;

public enum Independence { Rising, Liberation, Separation }

// A nation becomes a country of its own: by a rising, a liberation, or in peace.
partial class World
{
    /// <summary>In place of a country.</summary>
    public const int Nobody = -1, Everybody = -2;

    /// <param name="actor">Who liberates it or lets it go.</param>
    /// <param name="_WhoTo">Whom alone it rises against. Against nobody it takes all its land without war, against everybody with war on all who held some.</param>
    /// <param name="_WhoHelped">On whom it depends.</param>
    public void Country_Do_Rebel_Or_Separate(Independence type, int actor, int _Reb_ID, int _WhoTo, int _WhoHelped)
    {
        int i = Array.IndexOf(Ctrs_isAlive, false);
        // With no dead slot left nothing is founded, and the caller isn't told.
        if (i < 0) return;
        Country_Do_Annul(i, false);
        Ctrs_Is_DependsOn[i] = _WhoHelped;
        int armies = dice.From(1, 4);
        Found(i, _Reb_ID, _WhoTo);
        TakeLand(i, _Reb_ID, _WhoTo, _WhoHelped, armies);

        if (type == Independence.Rising && _WhoTo >= 0)
        {
            Ctrs_Classes[i].Ctr_Is_RebellionedAgainst = _WhoTo;
            // The land just taken may have been its last, so it may no longer live.
            if (Ctrs_isAlive[_WhoTo]) Countty_Do_Send_RebellionWar(i, _WhoTo);
        }
        if (type == Independence.Liberation) News_Do_Add(NewsKind.Liberation, actor, i, Actor.Country, Actor.Country);
        if (type == Independence.Separation) News_Do_Add(NewsKind.Separation, i, actor, Actor.Country, Actor.Country);
        // Needs the flag and the name that Found has set.
        Country_Do_Determine_Identity(i);
    }

    void Found(int i, int nation, int against)
    {
        var template = Map.RebCtrs_Classes[nation];
        (Ctrs_isAlive[i], Ctrs_isPlayer[i]) = (true, false);
        Scene_NumberOf_Countries_Alive++;
        Ctrs_Classes[i].Ctr_TurnOf_Country_Created = Scene_Turn_ID;
        Ctrs_Classes[i].Ctr_Is_RebellionerID = nation;
        if (against >= 0)
            (Ctrs_Classes[against].Ctr_TurnOf_Rebellion_AginstMe, Ctrs_Classes[against].Ctr_IDOf_Of_LastRebellioner_AginstMe) = (Scene_Turn_ID, nation);

        Country_do_change_name(i, RebCtrs_Names_Ss[nation]);
        (Ctrs_ID_Of_SubGovernance[i], Ctrs_ID_Of_SubIdeology[i]) = (template.Ctr_ID_of_governance, template.Ctr_ID_of_ideology);
        (Gold(i), Provision(i), Recruits(i)) = (8500, 2720, 3000);
        Ctrs_ID_Of_Flag[i] = template.Ctr_ID_of_flag;
        Ctrs_Colors[i] = Color_Return_Of_String(template.Ctr_ID_of_color);
        Country_Do_Make_Color_Unique(i);
    }

    void TakeLand(int i, int nation, int against, int patron, int armies)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            int owner = LandReg_Owner_Currenting[r], controller = LandReg_Controller_ID[r];
            if (Map.Lregs_LocationBelong_Nations_IDs[r] != nation || owner == NotPlayable || owner == i) continue;
            // Against a single country, its land that somebody else occupies is left alone.
            if (against >= 0 && (owner != against || LandReg_Occupant_Current[r] >= 0)) continue;
            Region_Do_Change_Owner(false, r, i, owner);
            // War goes to whoever controlled the region, not to its owner: if 3 owns it and 7
            // occupies it, 7 becomes the enemy. The controller was read before the change of
            // owner, which puts the new country in its place.
            if (against == Everybody && controller >= 0 && controller != patron && controller != i && Ctrs_isAlive[controller] && !Ctrs_Classes[i].Octrs_Has_War[controller])
                Countty_Do_Send_RebellionWar(i, controller);
            if (LandReg_Classes[r].Army.isAlive) Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            // Only regions really taken use up an army: with 3 armies and 5 such regions, the
            // first 3 by index get one.
            if (armies-- > 0) Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        }
    }
}

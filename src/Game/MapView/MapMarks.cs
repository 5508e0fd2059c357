/*
 * Rebuilds the map's groups and marks from the world whenever the version of the region colours
 * has changed. BeforeDrawing compares that version with the last one shown, copies the owners into
 * the groups, and lets AddCapitals, AddArmies and AddTowns fill one list as the Map_Show switches
 * allow. Order in that list is rank, so both the calls and the loops inside them put the viewer's
 * things first where they can.
 */
using Engine;

namespace Game;

// What stands on the map: capitals, armies and towns, as the rules have them.
partial class GamePlayScr
{
    /// <summary>
    /// The keys are the words that Countries_Do_Check_DiplomacyStatus_Between returns. A word
    /// missing here would throw in RelationColor, so a new relation needs an entry.
    /// </summary>
    static readonly Dictionary<string, Color> relationColors = new()
    {
        ["self"] = Color.Hex(0x5CB270),
        ["ally"] = Color.Hex(0x5CB270),
        ["owner"] = Color.Hex(0xE8C15A),
        ["vassal"] = Color.Hex(0xB98BD6),
        ["trade"] = Color.Hex(0x4FA3D9),
        ["enemy"] = Color.Hex(0xDB5146),
        ["neutral"] = Color.Hex(0x5C6671),
        ["null"] = Color.Hex(0x5C6671),
    };

    int shownWorld = -1;

    /// <summary>The map follows the world: once a picture, however much has changed.</summary>
    public override void BeforeDrawing()
    {
        // The version is the only trigger: a change to armies or switches is seen once the version
        // changes too.
        if (shownWorld == Lregs_CurrentColors_Version) return;
        shownWorld = Lregs_CurrentColors_Version;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) MAP_Regions.Groups[r] = LandReg_Owner_Currenting[r];
        // The most important first: what finds no room is left out.
        var marks = new List<MapMark>();
        int viewer = Scene_Country_Currenting_ID;
        if (Map_Show_Capitals) AddCapitals(marks, viewer);
        if (Map_Show_Armies) AddArmies(marks, viewer);
        if (Map_Show_Cities) AddTowns(marks);
        MAP_Regions.Standing = marks;
    }

    void AddCapitals(List<MapMark> marks, int viewer)
    {
        // With five countries and viewer 3 the order is 3, 0, 1, 2, 4: numbers up to the viewer's
        // move back by one, later ones stay.
        for (int i = 0; i < Scene_NumberOf_Countries; i++)
        {
            // The viewer's own one comes first.
            int c = i == 0 ? viewer : i <= viewer ? i - 1 : i;
            // Dead countries and those with a negative capital get no mark.
            if (!Ctrs_isAlive[c] || CapitalOf(c) is not (>= 0 and var region)) continue;
            var place = Places.Land[region];
            marks.Add(new MapMark(MarkKind.Capital, place.TownX, place.TownY) { Id = region, Flag = FlagPicture(Ctrs_ID_Of_Flag[c]), Color = RelationColor(viewer, c), IsOwn = c == viewer });
        }
    }

    void AddArmies(List<MapMark> marks, int viewer)
    {
        // Two passes, the viewer's armies on land and sea, then everyone else's. The test reads
        // (owner == viewer) == own, so in the second pass a foreign army gives false == false and
        // is taken.
        foreach (bool own in new[] { true, false })
        {
            for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
                if (LandArmy_isAlive[r] && LandArmy_Owner_Currenting[r] == viewer == own) Add(r, Places.Land[r], LandArmy_Owner_Currenting[r], LandReg_Classes[r], LandArmy_MovePoints[r], false);
            for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
                if (SeaArmy_isAlive[s] && SeaArmy_Owner_Currenting[s] == viewer == own) Add(s, Places.Sea[s], SeaArmy_Owner_Currenting[s], SeaReg_Classes[s], SeaArmy_MovePoints[s], true);
        }

        void Add(int region, MapPlace place, int c, Region troops, int movePoints, bool isAtSea)
        {
            // An army in its own country's shown capital moves to the town's point and gets a
            // Lower of 17. The sea is ruled out first, because a sea region may bear the capital's
            // number.
            bool isInCapital = !isAtSea && CapitalOf(c) == region && Map_Show_Capitals;
            marks.Add(new MapMark(MarkKind.Army, isInCapital ? place.TownX : place.X, isInCapital ? place.TownY : place.Y)
            {
                Id = region,
                IsAtSea = isAtSea,
                Flag = FlagPicture(Ctrs_ID_Of_Flag[c]),
                Icon = G_Ico_Map_General_ico_Selected,
                Color = RelationColor(viewer, c),
                IsFresh = c == viewer && movePoints > 0,
                Lower = isInCapital ? 17 : 0,
            });
        }
    }

    void AddTowns(List<MapMark> marks)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (LandReg_Owner_Currenting[r] != -2)
                marks.Add(new MapMark(LandReg_Occupant_Current[r] >= 0 ? MarkKind.Banner : MarkKind.Town, Places.Land[r].TownX, Places.Land[r].TownY));
    }

    /// <summary>
    /// The relation is asked from the viewer's side, so viewer comes first.
    /// </summary>
    Color RelationColor(int viewer, int c) => relationColors[Countries_Do_Check_DiplomacyStatus_Between(viewer, c)];
}

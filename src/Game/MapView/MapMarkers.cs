/*
 * Gathers the marks that stand on the map: possible moves, capitals, icons of the open page,
 * armies and towns. Marks() makes a new list, passes it through the Add methods in turn and
 * returns it, so no mark lives on from one call to the next. The world tells what exists, Places
 * tells where it stands, and the panels and switches of Game decide what is wanted now. The two
 * arrays of move icons, indexed by region, yield the move marks and also decide which armies show
 * although armies are switched off.
 */
using Engine;

namespace Game;

// What stands on the map. Where and how large it is seen is the map's own business.
partial class MapView
{
    /// <summary>
    /// Made on first use and then kept, so the world's map ID must be set before anything asks for
    /// a place.
    /// </summary>
    internal MapPlaces Places => field ??= new(Stage.Art.Root, World.Game_MapForSet_ID);

    /// <summary>
    /// Land and sea regions are numbered separately, so a number means nothing without its ground.
    /// Every ground but Sea is looked up as land.
    /// </summary>
    internal MapPlace PlaceOf(Site site) => (site.Ground == Ground.Sea ? Places.Sea : Places.Land)[site.Region];

    /// <summary>What a press on a region does while a move is being chosen: "G_Move_Walk" and so on. "": nothing.</summary>
    public readonly string[] LRegs_RegMvp_Ico = World.Fill(World.RegionsOf(map).Land, () => ""), SRegs_RegMvp_Ico = World.Fill(World.RegionsOf(map).Sea, () => "");

    /// <summary>What the other country is to this one. The own one looks like an ally.</summary>
    public Color ColorOfRelation(int country, int other) => World.Countries_Do_Check_DiplomacyStatus_Between(country, other) switch
    {
        Relation.Self or Relation.Ally => Col_DiplomacyStatus_Ally,
        Relation.Owner => Col_DiplomacyStatus_Owner,
        Relation.Vassal => Col_DiplomacyStatus_Vassal,
        Relation.Trade => Col_DiplomacyStatus_Trade,
        Relation.Enemy => Col_DiplomacyStatus_Enemy,
        _ => Col_DiplomacyStatus_Neutral,
    };

    /// <summary>
    /// The list is filled in a fixed order: moves, capitals, page icons, land armies, sea armies,
    /// towns. While the panel of map modes is held open it comes back empty.
    /// </summary>
    List<MapMark> Marks()
    {
        var marks = new List<MapMark>(256);
        if (Game.Windows.Holds(Game.Panel<MapModes>())) return marks;
        int viewer = Viewer;
        if (Game.Selection.CH_P_MoveMode_IsOn) AddMoves(marks);
        if (Game.Pause.Map_Show_Capitals) AddCapitals(marks, viewer);
        // Without a page, or with one that has no IconsOf, no icons are added. The page also goes
        // to AddArmies, which fills in strengths only for the army page.
        var page = Game.RegionPanel.PageOnMap;
        if (page?.IconsOf is { } iconsOf) AddTitles(marks, viewer, iconsOf);
        AddArmies(marks, viewer, Ground.Land, page);
        AddArmies(marks, viewer, Ground.Sea, page);
        if (Game.Pause.Map_Show_Cities) AddTowns(marks);
        return marks;
    }

    /// <summary>The player's own, and his enemies. Who only watches has the eyes of each country in turn: to him all are alike, or marks would change their size with every turn.</summary>
    bool Matters(int viewer, int country) => World.Scene_GameMode_ID != GameMode.Watching && (country == viewer || World.Ctrs_Classes[viewer].Octrs_Has_War[country]);

    /// <summary>
    /// The kind must match as well as the number: land region 5 and sea region 5 are different
    /// places.
    /// </summary>
    bool IsInPanel(int region, Ground kind) => Game.Windows.Holds(Game.RegionPanel) && Game.Selection.Shown == region && Game.Selection.ShownKind == kind;

    void AddMoves(List<MapMark> marks)
    {
        Add(SRegs_RegMvp_Ico, Places.Sea, isAtSea: true);
        Add(LRegs_RegMvp_Ico, Places.Land, isAtSea: false);

        void Add(string[] icons, MapPlace[] places, bool isAtSea)
        {
            // An icon's index is its region's number, and "" adds no mark.
            for (int r = 0; r < icons.Length; r++)
                if (icons[r] != "") marks.Add(new MapMark(MarkKind.Move, places[r].X, places[r].Y) { Id = r, IsAtSea = isAtSea, Icon = icons[r], Color = ColorOfMove(icons[r]) });
        }
    }

    /// <summary>
    /// Guards compare in turn, and a move that none of them names, walking included, gets the plain
    /// move colour.
    /// </summary>
    public static Color ColorOfMove(string move) => move switch
    {
        _ when move == G_Move_Attack || move == G_Move_Strike || move == G_Move_Deoccupy => Col_LandRegion_Attack,
        _ when move == G_Move_Talk => Col_LandRegion_Talk,
        _ when move == G_Move_Swap => Col_LandRegion_Swap,
        _ when move == G_Move_Colonise => Col_LandRegion_Colonise,
        _ => Col_LandRegion_Move,
    };

    /// <summary>
    /// A negative owner ends the test before CapitalOf is asked. Occupation plays no part: an
    /// occupied capital is still its owner's capital.
    /// </summary>
    bool IsCapital(int r) => World.LandReg_Owner_Currenting[r] is >= 0 and var owner && World.CapitalOf(owner) == r;

    void AddCapitals(List<MapMark> marks, int viewer)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            if (!IsCapital(r)) continue;
            // IsCapital has passed, so the owner is not negative here and can index the flags.
            int owner = World.LandReg_Owner_Currenting[r];
            marks.Add(new MapMark(MarkKind.Capital, Places.Land[r].TownX, Places.Land[r].TownY)
            {
                Id = r,
                Flag = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[owner]),
                Color = ColorOfRelation(viewer, owner),
                IsOwn = owner == viewer && Matters(viewer, owner),
                Matters = Matters(viewer, owner),
            });
            // The sign shares the capital's point and number and is added right after it. AddTowns
            // leaves shown capitals out, so this is where an occupied one gets its sign.
            if (World.LandReg_Occupant_Current[r] >= 0) marks.Add(new MapMark(MarkKind.Sign, Places.Land[r].TownX, Places.Land[r].TownY) { Id = r, Icon = G_MapElemet_Occupied });
        }
    }

    void AddTitles(List<MapMark> marks, int viewer, Func<int, string[]> iconsOf)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            // What counts is who controls the land, not who owns it.
            if (World.LandReg_Controller_ID[r] != viewer) continue;
            string[] icons = iconsOf(r);
            // All() is true for an empty array, so a region without any slots counts as vacant,
            // just like one whose slots are all empty.
            marks.Add(new MapMark(MarkKind.Icons, Places.Land[r].X, Places.Land[r].Y)
            {
                Id = r,
                IsChosen = IsInPanel(r, Ground.Land),
                Matters = true,
                Icons = icons,
                IsVacant = icons.All(icon => icon is G_Ico_UpgradeMini_None or G_Ico_BuildingMini_None),
            });
        }
    }

    /// <summary>
    /// One picture for each slot, in the order of the slots: '-' and '\0' give the empty picture,
    /// another letter its small one. So a '-' followed by a used slot gives two icons, the first of
    /// them empty.
    /// </summary>
    internal string[] UpgradesOf(int r) =>
        [.. from letter in World.LandReg_Classes[r].Upgrades_Types
            select letter is '-' or '\0' ? G_Ico_UpgradeMini_None : Game.CataloguePanel.PicturesOfUpgrade(letter).Mini];

    /// <summary>
    /// A code for which BuildingOf gives a negative number becomes the empty picture, so the icons
    /// keep the positions of the slots.
    /// </summary>
    internal string[] BuildingsOf(int r) =>
        [.. from code in World.LandReg_Classes[r].Buildings_Types
            select World.BuildingOf(code) is >= 0 and var building ? CataloguePanel.CH_P_M_BuildBuildings_Mini_ICOs[building] : G_Ico_BuildingMini_None];

    void AddArmies(List<MapMark> marks, int viewer, Ground kind, RegionPage? page)
    {
        bool isAtSea = kind == Ground.Sea;
        // The three arrays must belong to the same ground, as one number r indexes them all.
        var (regions, places, moves) = isAtSea ? (World.SeaReg_Classes, Places.Sea, SRegs_RegMvp_Ico) : (World.LandReg_Classes, Places.Land, LRegs_RegMvp_Ico);
        for (int r = 0; r < regions.Length; r++)
        {
            // && binds before ||: a dead army is skipped in any case, a living one only if armies
            // are hidden and no move leads to its region.
            var army = regions[r].Army;
            // A target shows whom it would hit, also to who hides armies.
            if (!army.isAlive || !Game.Pause.Map_Show_Armies && moves[r] == "") continue;
            int owner = army.Owner_Currenting;
            bool own = owner == viewer;
            // Strength stays -1 unless the army is the viewer's and the army page is open.
            // HasMarched needs a remembered step of the same country that ended on this very site,
            // so region and ground must both match.
            marks.Add(new MapMark(MarkKind.Army, places[r].X, places[r].Y)
            {
                Id = r,
                IsAtSea = isAtSea,
                Icon = isAtSea ? Game.CataloguePanel.G_Ico_Map_Admiral_ico_Selected : Game.CataloguePanel.G_Ico_Map_General_ico_Selected,
                Flag = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[owner]),
                Color = ColorOfRelation(viewer, owner),
                Matters = Matters(viewer, owner),
                IsFresh = own && !World.ComputersPlay && army.MovePoints >= 1,
                IsChosen = IsInPanel(r, kind),
                HasMarched = lastSteps.Exists(step => step.Country == owner && step.To == new Site(r, kind)),
                Strength = own && page == Game.RegionPanel.Army ? World.Army_Do_Check_HowMany_Divisions_Has_in_Float_neone(r, kind) : -1,
            });
        }
    }

    /// <summary>A dot, dark in the land of nobody; over occupied land a tattered banner.</summary>
    void AddTowns(List<MapMark> marks)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = World.LandReg_Owner_Currenting[r];
            bool isOccupied = World.LandReg_Occupant_Current[r] >= 0;
            // Capitals drop out only while AddCapitals shows them; otherwise they go on and get
            // the star below.
            if (owner == World.NotPlayable || Game.Pause.Map_Show_Capitals && IsCapital(r)) continue;
            // The first match wins: occupation hides everything else, then a negative owner gives
            // ruins, and only owned, unoccupied land is asked whether it is a capital.
            var (kind, icon) = isOccupied ? (MarkKind.Sign, G_MapElemet_Occupied) : owner < 0 ? (MarkKind.Town, G_MapElemet_Ruined)
                : IsCapital(r) ? (MarkKind.Star, G_MapElemet_Major) : (MarkKind.Town, G_MapElemet_Minor);
            marks.Add(new MapMark(kind, Places.Land[r].TownX, Places.Land[r].TownY) { Id = r, Icon = icon });
        }
    }
}

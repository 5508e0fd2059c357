using Engine;

namespace Game;

// What stands on the map. Of two marks that want the same place the earlier one gets it: what the open region holds, capitals, own armies, other armies, towns.
partial class MapView
{
    internal MapPlaces Places => field ??= new(Stage.Art.Root, World.Game_MapForSet_ID);

    internal MapPlace PlaceOf(Site site) => (site.Ground == Ground.Sea ? Places.Sea : Places.Land)[site.Region];

    /// <summary>What a press on a region does while a move is being chosen: "G_Move_Walk" and so on. "": nothing.</summary>
    public readonly string[] LRegs_RegMvp_Ico = World.Fill(World.Maps[map].Land, () => ""), SRegs_RegMvp_Ico = World.Fill(World.Maps[map].Sea, () => "");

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

    List<MapMark> Marks()
    {
        var marks = new List<MapMark>(256);
        if (Game.Windows.Holds(Game.Panel<MapModes>())) return marks;
        int viewer = Viewer;
        AddMoves(marks);
        var page = Game.RegionPanel.PageOnMap;
        int open = Game.Selection.ShownKind == Ground.Land ? Game.Selection.Shown : -1;
        if (page?.IconsOf is not null && open >= 0) AddTitle(marks, open, viewer, page.IconsOf);
        if (Game.Pause.Map_Show_Capitals) AddCapitals(marks, viewer);
        if (page?.IconsOf is not null) AddTitles(marks, viewer, open, page.IconsOf);
        if (Game.Pause.Map_Show_Armies)
        {
            AddArmies(marks, viewer, own: true, page);
            AddArmies(marks, viewer, own: false, page);
        }
        if (Game.Pause.Map_Show_Cities) AddTowns(marks);
        // The army that is to move comes before the places to which it can go.
        int moving = !Game.Selection.CH_P_MoveMode_IsOn ? -1 : marks.FindIndex(mark => mark.Kind == MarkKind.Army
            && (mark.Id, mark.IsAtSea) == (Game.Selection.CH_P_MoveMode_IsFromRegion_ID, Game.Selection.CH_P_MoveMode_IsFromRegion_Type_LandOrSea == Ground.Sea));
        if (moving >= 0)
        {
            marks.Insert(0, marks[moving]);
            marks.RemoveAt(moving + 1);
        }
        return marks;
    }

    void AddMoves(List<MapMark> marks)
    {
        if (!Game.Selection.CH_P_MoveMode_IsOn) return;
        // At sea there is only the mark to press, on land the region as well.
        Add(SRegs_RegMvp_Ico, Places.Sea, isAtSea: true);
        Add(LRegs_RegMvp_Ico, Places.Land, isAtSea: false);

        void Add(string[] icons, MapPlace[] places, bool isAtSea)
        {
            for (int r = 0; r < icons.Length; r++)
                if (icons[r] != "") marks.Add(new MapMark(MarkKind.Move, places[r].X, places[r].Y) { Id = r, IsAtSea = isAtSea, Icon = icons[r], Color = ColorOfMove(icons[r]) });
        }
    }

    public static Color ColorOfMove(string move) => move switch
    {
        _ when move == G_Move_Attack || move == G_Move_Strike || move == G_Move_Deoccupy => Col_LandRegion_Attack,
        _ when move == G_Move_Talk => Col_LandRegion_Talk,
        _ when move == G_Move_Swap => Col_LandRegion_Swap,
        _ when move == G_Move_Colonise => Col_LandRegion_Colonise,
        _ => Col_LandRegion_Move,
    };

    bool IsCapital(int r) => World.LandReg_Owner_Currenting[r] is >= 0 and var owner && World.CapitalOf(owner) == r;

    void AddCapitals(List<MapMark> marks, int viewer)
    {
        // The own one first: it is never left out.
        foreach (int r in Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(IsCapital).OrderBy(r => World.LandReg_Owner_Currenting[r] != viewer))
        {
            int owner = World.LandReg_Owner_Currenting[r];
            marks.Add(new MapMark(MarkKind.Capital, Places.Land[r].TownX, Places.Land[r].TownY)
            {
                Id = r,
                CanBePressed = true,
                Flag = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[owner]),
                Color = ColorOfRelation(viewer, owner),
                IsOwn = owner == viewer,
            });
        }
        // The flag covers the banner of who has taken the town: it stands beside it.
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
            if (IsCapital(r) && World.LandReg_Occupant_Current[r] >= 0)
                marks.Add(new MapMark(MarkKind.Sign, Places.Land[r].TownX, Places.Land[r].TownY) { Icon = G_MapElemet_Occupied, Lower = BelowFlag(World.LandReg_Owner_Currenting[r] == viewer) });
    }

    void AddTitles(List<MapMark> marks, int viewer, int open, Func<int, string[]> iconsOf)
    {
        int capital = World.CapitalOf(viewer);
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
            if (r != capital && r != open) AddTitle(marks, r, viewer, iconsOf);
        // The last one: it has several places around its flag.
        if (capital >= 0 && capital != open) AddTitle(marks, capital, viewer, iconsOf);
    }

    void AddTitle(List<MapMark> marks, int r, int viewer, Func<int, string[]> iconsOf)
    {
        if (World.LandReg_Controller_ID[r] != viewer) return;
        var (x, y, lower) = PlaceOfPlate(r, Ground.Land, viewer);
        marks.Add(new MapMark(MarkKind.Icons, x, y) { Id = r, CanBePressed = true, Lower = lower, Icons = iconsOf(r) });
    }

    /// <summary>In a capital it stands below the flag.</summary>
    (float X, float Y, float Lower) PlaceOfPlate(int r, Ground kind, int viewer)
    {
        var place = PlaceOf(new(r, kind));
        bool isBelow = kind == Ground.Land && Game.Pause.Map_Show_Capitals && IsCapital(r);
        return isBelow ? (place.TownX, place.TownY, BelowFlag(World.LandReg_Owner_Currenting[r] == viewer)) : (place.X, place.Y, 0);
    }

    /// <summary>Units from the middle of a capital's flag to what stands below it. The own flag is larger.</summary>
    internal static float BelowFlag(bool isOwn) => isOwn ? 18.5f : 16.5f;

    internal string[] UpgradesOf(int r) => [.. World.LandReg_Classes[r].Upgrades_Types.Select(letter => letter is '-' or '\0' ? G_Ico_UpgradeMini_None : Game.CataloguePanel.PicturesOfUpgrade(letter).Mini)];

    internal string[] BuildingsOf(int r) => [.. World.LandReg_Classes[r].Buildings_Types.Select(type =>
        type is "" or "--" ? G_Ico_BuildingMini_None : CataloguePanel.buildingMiniatures["gpr".IndexOf(type[0])])];

    void AddArmies(List<MapMark> marks, int viewer, bool own, RegionPage? page)
    {
        Add(World.LandArmy_isAlive, World.LandArmy_Owner_Currenting, World.LandArmy_MovePoints, Places.Land, Ground.Land, Game.CataloguePanel.G_Ico_Map_General_ico_Selected);
        Add(World.SeaArmy_isAlive, World.SeaArmy_Owner_Currenting, World.SeaArmy_MovePoints, Places.Sea, Ground.Sea, Game.CataloguePanel.G_Ico_Map_Admiral_ico_Selected);

        void Add(bool[] isAlive, int[] owners, int[] movePoints, MapPlace[] places, Ground kind, string icon)
        {
            for (int r = 0; r < isAlive.Length; r++)
            {
                if (!isAlive[r] || owners[r] == viewer != own) continue;
                // The plate with the region's icons takes its place.
                if (own && kind == Ground.Land && page?.IconsOf is not null && World.LandReg_Controller_ID[r] == viewer) continue;
                var (x, y, lower) = PlaceOfPlate(r, kind, viewer);
                marks.Add(new MapMark(MarkKind.Army, x, y)
                {
                    Id = r,
                    IsAtSea = kind == Ground.Sea,
                    Icon = icon,
                    Flag = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[owners[r]]),
                    Color = ColorOfRelation(viewer, owners[r]),
                    Lower = lower,
                    // Plates of a region and marks of a move take the places of armies.
                    IsOwn = own && (kind == Ground.Sea ? SRegs_RegMvp_Ico : LRegs_RegMvp_Ico)[r] == "" && page?.IconsOf is null,
                    IsFresh = own && !World.ComputersPlay && movePoints[r] >= 1,
                    IsChosen = World.ComputersPlay ? lastSteps.Exists(step => step.Country == owners[r] && step.To == places[r])
                        : Game.RegionPanel.CH_P_Main.Shown && Game.Selection.Scene_Region_Selected_A_ID_Currenting == r && Game.Selection.Scene_Region_Selected_A_LandOrSea_Currenting == kind,
                    Strength = own && page == Game.RegionPanel.Army ? World.Army_Do_Check_HowMany_Divisions_Has_in_Float_neone(r, kind) : -1,
                });
            }
        }
    }

    /// <summary>A dot; over occupied land a tattered banner, in the land of nobody ruins.</summary>
    void AddTowns(List<MapMark> marks)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = World.LandReg_Owner_Currenting[r];
            bool isOccupied = World.LandReg_Occupant_Current[r] >= 0;
            if (owner == World.NotPlayable || Game.Pause.Map_Show_Capitals && IsCapital(r)) continue;
            string icon = isOccupied ? G_MapElemet_Occupied : owner < 0 ? G_MapElemet_Ruined : IsCapital(r) ? G_MapElemet_Major : "";
            marks.Add(new MapMark(icon == "" ? MarkKind.Town : MarkKind.Sign, Places.Land[r].TownX, Places.Land[r].TownY) { Icon = icon });
        }
    }
}

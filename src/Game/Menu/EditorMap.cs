using Engine;

namespace Game;

// The map of the scenario. There is one: each page that shows it takes it into its own frame.
partial class MainMenuScr
{
    // Where one first looks, by map: middle in texels, and how much of its height is seen.
    static readonly (float X, float Y, float Seen)[] firstViews = [(1690, 1350, .28f), (1900, 1500, .6f), (2080, 1750, .5f)];

    RegionMap? map;
    MapPlace[] places = [];

    /// <summary>Reads a map beside the running menu; nothing can be pressed until it is there.</summary>
    IEnumerator<Wait> ReadMap(int number)
    {
        MUI_P_MainPanel_Wait.Shown = !MUI_P_MainPanel_MenuButtons.Shown;
        try
        {
            var reading = Task.Run(() => (Stage.Art.Map($"map{number}"), new MapPlaces(Art.Folder(), number).Land));
            while (!reading.IsCompleted) yield return Wait.Frame;
            (var atlas, places) = reading.Result;
            // Nothing may hold the old one: it is as large as the rest of the menu together.
            map?.MoveTo(new Node());
            var (x, y, seen) = firstViews[number];
            map = new RegionMap(atlas, "ngm reg rp region") { IsPrinted = true, CenterX = x, CenterY = y, Seen = seen }.Inside(1, 1, 1, 1);
        }
        finally
        {
            MUI_P_MainPanel_Wait.Shown = false;
        }
    }

    /// <summary>Each page has a frame for it, and most a place for the card of the current country.</summary>
    void ShowMapIn(Node frame, Node? placeOfCard, bool marks)
    {
        map?.MoveTo(frame);
        if (placeOfCard is not null) card.MoveTo(placeOfCard);
        ShowMarks(marks);
        ShowCard();
    }

    void PaintMap()
    {
        if (map is null) return;
        for (int r = 0; r < Edited.Land; r++) PaintRegion(map, r);
    }

    void PaintRegion(RegionMap map, int r)
    {
        int owner = Edited.OwnerOf(r), occupant = Edited.OccupantOf(r);
        map.Show(r, owner >= 0 ? Edited.Colors[owner] with { A = .7f } : default, owner >= 0 && occupant >= 0 ? Edited.Colors[occupant] with { A = .7f } : default, owner);
    }

    /// <summary>Flags of capitals and armies. The first page shows none.</summary>
    void ShowMarks(bool shown)
    {
        if (map is null) return;
        var marks = new List<MapMark>();
        if (shown)
        {
            var ring = Color.Hex(0xD5D2C8);
            bool IsOwn(int c) => NGM_P_PLA_Main.Shown ? Ctrs_Is_Player[c] : c == Scene_Country_ID_Currenting;
            foreach (int c in Enumerable.Range(0, UUI_Country_OUTs.Length).OrderBy(c => !IsOwn(c)).ThenByDescending(c => Edited.Ctrs_NumberOf_Regions[c]))
                if (Edited.Ctrs_NumberOf_Regions[c] > 0 && Edited.CapitalOf(c) is >= 0 and var capital)
                    marks.Add(new MapMark(MarkKind.Capital, places[capital].TownX, places[capital].TownY)
                    {
                        Flag = Flag(Edited.FlagOf(c)),
                        Color = IsOwn(c) ? Color.Hex(0xF2CF8A) : ring,
                        IsOwn = IsOwn(c),
                    });
            string icon = G_Ico_Map_Generals_ico_AllAges[Edited.Age];
            for (int r = 0; r < Edited.Land; r++)
                if (Edited.HasArmy(r) && Edited.OwnerOf(r) != EditedScenario.NotPlayable)
                    marks.Add(new MapMark(MarkKind.Army, places[r].X, places[r].Y) { Flag = Flag(Edited.FlagOf(Edited.ArmyOwnerOf(r))), Icon = icon, Color = Color.Hex(0x1D242C) });
        }
        map.Standing = marks;
    }
}

using Engine;

namespace Game;

// The map of the scenario. There is one: each page that shows it takes it into its own frame.
sealed class EditorMap(MainMenuScr menu) : MenuPanel(menu)
{
    // Where one first looks, by map: middle in texels, and how much of its height is seen.
    static readonly (float X, float Y, float Seen)[] firstViews = [(1690, 1350, .28f), (1900, 1500, .6f), (2080, 1750, .5f)];

    /// <summary>How much the slider of the zoom covers.</summary>
    const float zoom = 26;

    FrameTask? reading;

    /// <summary>Null while it is being read.</summary>
    RegionMap? map;

    /// <summary>The map, or what is seen in its place until it has been read: the one before it, or the menu's.</summary>
    Node? picture;
    Node? frame;
    Slider? closeUp;
    MapPlace[] places = [];
    Func<int, bool> press = _ => false;
    Func<MapMark, bool> isMeant = _ => false;
    Func<int, bool>? isOwn;

    EditedScenario Edited => Table.Edited;

    /// <summary>Shows the map of the scenario on the table as soon as it has been read.</summary>
    public void Read()
    {
        Tasks.Stop(reading);
        map = null;
        reading = Tasks.Start(new FrameTask(Read(Edited.Map)));
    }

    IEnumerator<Wait> Read(int number)
    {
        var (x, y, seen) = firstViews[number];
        var reading = Task.Run(() =>
        {
            var read = new RegionMap(Stage.Art.Map($"map{number}"), "ngm reg rp region") { CenterX = x, CenterY = y, Seen = seen, Covered = (0, zoom, 0, 0) };
            read.ReadAhead();
            return (read, new MapPlaces(Stage.Art.Root, number).Land);
        });
        while (!reading.IsCompleted) yield return Wait.Frame;
        (map, places) = reading.Result;
        Replace(map.Inside(1, 1, 1, 1));
        Paint();
        ShowMarks();
        if (closeUp is not null) Follow(closeUp);
    }

    /// <summary>It is as large as the rest of the menu together, and soon read again.</summary>
    public void Forget()
    {
        Tasks.Stop(reading);
        map = null;
        Replace(PictureOfMenu());
    }

    static Image PictureOfMenu() => new Image(MainMenuScr.Pictures[0]).Inside(1, 1, 1, 1);

    void Replace(Node next)
    {
        if (picture is RegionMap) Stage.TidySoon();
        picture?.MoveTo(new Node());
        picture = next;
        frame?.Add(picture);
    }

    /// <param name="own">Whose flags are marked. Null: there are no marks at all.</param>
    /// <param name="pressed">What a press on a region does. False: nothing.</param>
    /// <param name="marks">With which marks a press means the region to which they belong: they cover others, too.</param>
    public void ShowIn(Node frame, Func<int, bool>? own, Func<int, bool> pressed, Func<MapMark, bool>? marks = null)
    {
        (this.frame, isOwn, press, isMeant) = (frame, own, pressed, marks ?? (_ => false));
        (picture ??= PictureOfMenu()).MoveTo(frame);
        ShowMarks();
    }

    /// <summary>Sent by the map, which is read only after the menu stands.</summary>
    [Button("ngm reg rp region", OnlyCode = true)]
    void RegionPressed(ButtonRun run)
    {
        int? pressed = map?.PressedMark is { } mark && isMeant(mark) ? mark.Id : map?.PressedRegion;
        run.HasSounded = pressed is not (>= 0 and var r) || !press(r);
    }

    /// <summary>The slider shows how near the map is, and sets it.</summary>
    public void Follow(Slider slider)
    {
        closeUp = slider;
        if (map is not null) map.CloseUp = slider;
    }

    public void ZoomTo(Slider slider)
    {
        if (map is not null) map.Step = (int)slider.Value;
    }

    public void Paint()
    {
        if (map is null) return;
        for (int r = 0; r < Edited.Land; r++) Paint(map, r);
    }

    /// <summary>After one region has changed.</summary>
    public void Paint(int r)
    {
        if (map is null) return;
        Paint(map, r);
        ShowMarks();
    }

    void Paint(RegionMap map, int r)
    {
        int owner = Edited.OwnerOf(r), occupant = Edited.OccupantOf(r);
        map.Show(r, owner >= 0 ? Edited.Drawn[owner] with { A = .7f } : default, owner >= 0 && occupant >= 0 ? Edited.Drawn[occupant] with { A = .7f } : default, owner);
    }

    /// <summary>Flags of capitals and armies.</summary>
    public void ShowMarks()
    {
        if (map is null) return;
        var marks = new List<MapMark>();
        if (isOwn is not null)
        {
            AddCapitals(marks, isOwn);
            AddArmies(marks, isOwn);
        }
        map.Standing = marks;
    }

    static Color ColorOf(bool isOwn) => Color.Hex(isOwn ? 0xF2CF8Au : 0xD5D2C8);

    bool HasCapital(int c) => c >= 0 && Edited.Ctrs_NumberOf_Regions[c] > 0 && Edited.CapitalOf(c) >= 0;

    void AddCapitals(List<MapMark> marks, Func<int, bool> isOwn)
    {
        int[] countries = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(HasCapital)];
        // Several would cover each other.
        bool isAlone = countries.Count(isOwn) == 1;
        foreach (int c in countries)
        {
            var place = places[Edited.CapitalOf(c)];
            marks.Add(new MapMark(MarkKind.Capital, place.TownX, place.TownY)
            {
                Id = Edited.CapitalOf(c),
                Flag = SharedScr.FlagPicture(Edited.FlagOf(c)),
                Color = ColorOf(isOwn(c)),
                IsOwn = isOwn(c),
                IsChosen = isAlone && isOwn(c),
                Matters = isOwn(c),
            });
        }
    }

    void AddArmies(List<MapMark> marks, Func<int, bool> isOwn)
    {
        string icon = G_Ico_Map_Generals_ico_AllAges[Edited.Age];
        for (int r = 0; r < Edited.Land; r++)
        {
            if (!Edited.HasArmy(r) || Edited.OwnerOf(r) == World.NotPlayable) continue;
            bool own = isOwn(Edited.ArmyOwnerOf(r));
            marks.Add(new MapMark(MarkKind.Army, places[r].X, places[r].Y)
            {
                Id = r,
                Flag = SharedScr.FlagPicture(Edited.FlagOf(Edited.ArmyOwnerOf(r))),
                Icon = icon,
                Color = ColorOf(own),
                Matters = own,
            });
        }
    }
}

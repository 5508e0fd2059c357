using System.Runtime.InteropServices;
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>
/// Nothing that matters is left off the map: every living army, every place that can be attacked or entered, every capital of ours and of enemies.
/// It looks as a player does, and knows nothing of how marks are placed. Something has its mark if the picture changes there as soon as it is taken out of the world.
/// </summary>
public sealed class MarksCheckTests : IDisposable
{
    // How much of the map's height is seen: all of it, half of it, as a game opens, and close up.
    static readonly float[] views = [1, .5f, .28f, .14f];

    // In units around the place of a mark; and what the main screen leaves free, from the middle of the map.
    const int around = 34, freeAcross = 300, freeUp = 165, freeDown = 130;

    // Less can't be seen, nor hit: a dot of three pixels at 1280 x 720.
    const int fewest = 7;
    const float unit = 1.6f;

    readonly TestStage stage = new();
    readonly Painter painter;
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque));
    readonly int[] before = new int[1280 * 720];
    readonly List<string> missing = [];
    readonly SortedDictionary<string, int> counts = [];

    public MarksCheckTests() => painter = new Painter(stage.Stage.Art, stage.Stage.Letters);

    public void Dispose()
    {
        surface.Dispose();
        stage.Dispose();
    }

    /// <param name="step">From each height one looks only at every third army, from the next one at others, and not close up.</param>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 3, 50)]
    [InlineData(2, 2, 150)]
    public void EveryArmyTargetAndCapitalIsSeen(int map, int scenario, int turn, int step = 3)
    {
        var game = Play(map, scenario, turn);
        var places = new MapPlaces(Art.Folder(), map);
        for (int i = 0; i < (step == 1 ? views.Length : 3); i++)
        {
            Armies(game, places, views[i], r => (r + i) % step == 0);
            Capitals(game, places, views[i]);
            if (i < 3) Presses(game, places, views[i], 8 * step);
        }
        // The signs are largest where a player sends his armies.
        Targets(game, places, views[2], 12 / step);
        Assert.True(missing.Count == 0, $"{string.Join('\n', counts.Select(count => $"{count.Value,5} {count.Key}"))}\n{string.Join('\n', missing.Take(12))}");
    }

    [Theory(Explicit = true)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 5, 50)]
    [InlineData(0, 0, 150)]
    [InlineData(1, 0, 1)]
    [InlineData(1, 3, 50)]
    [InlineData(1, 3, 150)]
    [InlineData(2, 2, 1)]
    [InlineData(2, 0, 50)]
    [InlineData(2, 2, 150)]
    public void SoIsReallyEveryOne(int map, int scenario, int turn) => EveryArmyTargetAndCapitalIsSeen(map, scenario, turn, step: 1);

    /// <summary>Where he has it before his eyes, however near he is.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 3, 50)]
    [InlineData(2, 0, 50)]
    [InlineData(0, 0, 1, 5)]
    [InlineData(1, 3, 50, 5)]
    [InlineData(2, 0, 50, 5)]
    public void TheArmyThatOneOpensOrSendsNeverShrinks(int map, int scenario, int turn, ulong seed = 1)
    {
        var game = Play(map, scenario, turn, seed);
        var (world, regions) = (game.World, (RegionMap)game.Find("map press"));
        foreach (int r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.IsArmyOf(r, world.Scene_Country_Currenting_ID)))
        {
            world.LandReg_Classes[r].Army.MovePoints = 2;
            game.Follow();
            float[] before = Widths();
            game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", r);
            game.Frames(3);
            Compare("opened");
            game.MUI_P_TapOn_Buttons("chp mtb move walk button");
            game.Frames(3);
            Compare("sent");
            game.MUI_P_TapOn_Buttons("chp mtb move cancel button");
            game.Frames(3);
            game.RegionPanel.Close();
            game.Frames(3);

            float[] Widths() => Array.ConvertAll(views, seen =>
            {
                regions.Seen = seen;
                game.BeforeDrawing();
                return regions.BoxOf(regions.Standing.Single(mark => mark is { Kind: MarkKind.Army, IsAtSea: false } && mark.Id == r)).Width;
            });
            void Compare(string what)
            {
                foreach (var (view, width) in Widths().Index()) Count($"armies that shrink when they are {what}", width < before[view], $"army in {r}", views[view]);
            }
        }
        Assert.True(counts.Count == 2 && missing.Count == 0, string.Join('\n', missing));
    }

    /// <summary>Who watches the others' armies would see the whole map twitch.</summary>
    [Theory]
    [InlineData(0, 5, 50)]
    [InlineData(1, 3, 50)]
    public void WhereAnArmyMarchesNobodysMarkChangesItsSize(int map, int scenario, int turn)
    {
        var game = Play(map, scenario, turn);
        var (world, regions) = (game.World, (RegionMap)game.Find("map press"));
        game.Agree(game.MainScreen.EndOfTurn);
        game.Until(() => world.ComputersPlay);
        var before = Boxes();
        foreach (int r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Classes[r].Army.isAlive))
        {
            game.MapView.ShowStep(new(world.LandReg_Classes[r].Army.Owner_Currenting, new(r, Ground.Land), new(r, Ground.Land), IsPart: false));
            Assert.Equal(before, Boxes());
        }

        // The clock goes on, the others don't.
        Box[] Boxes()
        {
            game.BeginFrame(1);
            game.BeforeDrawing();
            return [.. regions.Standing.Select(regions.BoxOf)];
        }
    }

    /// <summary>The computer's countries play; then somebody takes the chair of the one with the most armies of its own and of enemies.</summary>
    GamePlayScr Play(int map, int scenario, int turn, ulong seed = 1)
    {
        var world = Games.Alone(Games.Record(map, scenario, seed), new Dice(seed), isNew: true);
        for (int t = 1; t < turn; t++) world.PlayTurn();
        int[] armies = [.. Enumerable.Range(0, 160)
            .Select(c => Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Count(r => world.IsArmyOf(r, c)))];
        int player = Enumerable.Range(0, 160).Where(c => world.Ctrs_isAlive[c] && world.CapitalOf(c) >= 0)
            .MaxBy(c => 10 * Math.Min(armies[c] * 3, Enumerable.Range(0, 160).Sum(o => world.Ctrs_Classes[c].Octrs_Has_War[o] ? armies[o] : 0)) + armies[c]);
        (world.Scene_GameMode_ID, world.Scene_Country_Currenting_ID, world.Ctrs_isPlayer[player]) = (0, player, true);
        var game = GamePlayScr.Saved(stage.Stage, world.Store(), slot: 1, new Dice(1));
        game.MUI_P_TapOn_Buttons("act open/close");
        game.Scene.Animates = false;
        return game;
    }

    void Armies(GamePlayScr game, MapPlaces places, float seen, Func<int, bool> isMeant)
    {
        var world = game.World;
        foreach (bool isAtSea in new[] { false, true })
        {
            var regions = isAtSea ? world.SeaReg_Classes : world.LandReg_Classes;
            ForEach(game, seen, [.. Enumerable.Range(0, regions.Length).Where(r => regions[r].Army.isAlive && isMeant(r))], r => (isAtSea ? places.Sea : places.Land)[r], (r, place) =>
            {
                var army = regions[r].Army;
                army.isAlive = false;
                int count = Changed(game, place, around).Count, owner = army.Owner_Currenting;
                army.isAlive = true;
                string name = $"army in {(isAtSea ? "sea " : "")}{r} of {world.Country_Do_Return_Name(owner)}";
                Count($"{(IsOursOrEnemy(world, owner) ? "armies of ours and of enemies" : "other armies")} without a mark", count < fewest, name, seen);
                // In a capital it hangs at the flag.
                if (count < fewest || isAtSea || IsCapital(world, r)) return;
                Count("armies that stand on a neighbour's land", StandsElsewhere(game, r, Painted(game, army, place)), name, seen);
            });
        }
    }

    /// <summary>A press in the middle of what is seen opens that army, whatever stands beside it.</summary>
    void Presses(GamePlayScr game, MapPlaces places, float seen, int step)
    {
        var (world, map) = (game.World, (RegionMap)game.Find("map press"));
        int[] armies = [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Classes[r].Army.isAlive)];
        ForEach(game, seen, [.. armies.Where((_, i) => i % step == 0)], r => places.Land[r], (r, place) =>
        {
            var changed = Painted(game, world.LandReg_Classes[r].Army, place);
            if (changed.Count == 0) return;
            double middleX = changed.Average(pixel => pixel.X), middleY = changed.Average(pixel => pixel.Y);
            var (x, y) = changed.MinBy(pixel => Math.Pow(pixel.X - middleX, 2) + Math.Pow(pixel.Y - middleY, 2));
            var view = (map.CenterX, map.CenterY);
            game.Selection.Scene_Region_Selected_A_ID_Currenting = -1;
            game.Follow();
            game.BeforeDrawing();
            game.Click((x + .5f) / unit - 400, 225 - (y + .5f) / unit);
            Count("pressed armies that opened another region", game.Selection.Scene_Region_Selected_A_ID_Currenting != r, $"army in {r}", seen);
            game.RegionPanel.Close();
            game.Frames(3);
            (map.CenterX, map.CenterY) = view;
            Remember(game);
        });
    }

    /// <summary>The middle of an army's mark: as somebody else's it has other colours, in the same place.</summary>
    List<(int X, int Y)> Painted(GamePlayScr game, Army army, MapPlace place)
    {
        int owner = army.Owner_Currenting;
        army.Owner_Currenting = SomebodyElse(game.World, owner);
        var changed = Changed(game, place, around);
        army.Owner_Currenting = owner;
        return changed;
    }

    /// <summary>Who is as important to us, with other colours.</summary>
    static int SomebodyElse(World world, int owner)
    {
        Relation StatusOf(int c) => world.Countries_Do_Check_DiplomacyStatus_Between(world.Scene_Country_Currenting_ID, c);
        return Enumerable.Range(0, 160).Where(c => world.Ctrs_isAlive[c] && c != owner && c != world.Scene_Country_Currenting_ID && IsOursOrEnemy(world, c) == IsOursOrEnemy(world, owner))
            .OrderBy(c => StatusOf(c) == StatusOf(owner)).FirstOrDefault(owner);
    }

    /// <summary>Another flag would be seen at its town.</summary>
    void Capitals(GamePlayScr game, MapPlaces places, float seen)
    {
        var world = game.World;
        int[] countries = [.. Enumerable.Range(0, 160)
            .Where(c => world.Ctrs_isAlive[c] && IsOursOrEnemy(world, c) && IsCapital(world, world.CapitalOf(c))
            && world.LandReg_Owner_Currenting[world.CapitalOf(c)] == c)];
        ForEach(game, seen, [.. countries], c => places.Land[world.CapitalOf(c)], (c, place) =>
        {
            int flag = world.Ctrs_ID_Of_Flag[c], count = 0;
            // One of three surely has other colours. Those of armies stand farther away.
            foreach (int other in new[] { 1, 14, 29 })
            {
                world.Ctrs_ID_Of_Flag[c] = other;
                count = Math.Max(count, Changed(game, place with { X = place.TownX, Y = place.TownY }, 6).Count);
            }
            world.Ctrs_ID_Of_Flag[c] = flag;
            Count("capitals of ours and of enemies without a flag", count < 3, world.Country_Do_Return_Name(c), seen);
        });
    }

    static readonly Dictionary<string, string> alike = new()
    {
        [Icons.G_Move_Attack] = Icons.G_Move_Deoccupy,
        [Icons.G_Move_Deoccupy] = Icons.G_Move_Attack,
        [Icons.G_Move_Walk] = Icons.G_Move_Rail,
        [Icons.G_Move_Swim] = Icons.G_Move_Rail,
    };

    /// <summary>Another sign for the same deed colours the land alike: only the disc on it changes.</summary>
    void Targets(GamePlayScr game, MapPlaces places, float seen, int count)
    {
        var (world, view) = (game.World, game.MapView);
        int me = world.Scene_Country_Currenting_ID;
        foreach (int from in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.IsArmyOf(r, me)).Take(count))
        {
            world.LandReg_Classes[from].Army.MovePoints = 2;
            game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", from);
            game.Frames(3);
            game.MUI_P_TapOn_Buttons("chp mtb move walk button");
            game.Frames(3);
            foreach (var (signs, all) in new[] { (view.LRegs_RegMvp_Ico, places.Land), (view.SRegs_RegMvp_Ico, places.Sea) })
                ForEach(game, seen, [.. Enumerable.Range(0, signs.Length).Where(r => alike.ContainsKey(signs[r]))], r => all[r], (r, place) =>
                {
                    string sign = signs[r];
                    signs[r] = alike[sign];
                    int changed = Changed(game, place, around).Count;
                    signs[r] = sign;
                    Count("places to go to or to attack without their sign", changed < fewest, $"{sign} in {r} from {from}", seen);
                });
            game.MUI_P_TapOn_Buttons("chp mtb move cancel button");
            game.Frames(3);
            game.RegionPanel.Close();
            game.Frames(3);
        }
    }

    void Count(string what, bool isWrong, string which, float seen)
    {
        counts[what] = counts.GetValueOrDefault(what) + (isWrong ? 1 : 0);
        if (isWrong) missing.Add($"{what}: {which}, seen {seen}");
    }

    static bool IsOursOrEnemy(World world, int country) => country == world.Scene_Country_Currenting_ID || world.Ctrs_Classes[world.Scene_Country_Currenting_ID].Octrs_Has_War[country];

    static bool IsCapital(World world, int r) => r >= 0 && world.LandReg_Owner_Currenting[r] is >= 0 and var owner && world.CapitalOf(owner) == r;

    /// <summary>Looks at each of them: at as many at once as stand where no control covers the map.</summary>
    void ForEach(GamePlayScr game, float seen, List<int> ids, Func<int, MapPlace> placeOf, Action<int, MapPlace> look)
    {
        var map = (RegionMap)game.Find("map press");
        while (ids.Count > 0)
        {
            (map.Seen, map.CenterX, map.CenterY) = (seen, placeOf(ids[0]).X, placeOf(ids[0]).Y);
            Remember(game);
            int count = ids.Count;
            ids.RemoveAll(id =>
            {
                var place = placeOf(id);
                var (x, y) = map.PointOf(place.X, place.Y);
                if (MathF.Abs(x) > freeAcross || y > freeUp || y < -freeDown) return false;
                look(id, place);
                return true;
            });
            // A corner that can't be brought into the middle.
            if (ids.Count == count) ids.RemoveAt(0);
        }
    }

    void Remember(GamePlayScr game)
    {
        Draw(game, SKRectI.Create(1280, 720));
        Pixels.CopyTo(before);
    }

    ReadOnlySpan<int> Pixels => MemoryMarshal.Cast<byte, int>(surface.PeekPixels().GetPixelSpan());

    /// <summary>All else would take most of the time.</summary>
    void Draw(GamePlayScr game, SKRectI part)
    {
        game.Follow();
        game.BeforeDrawing();
        surface.Canvas.Save();
        surface.Canvas.ClipRect(part);
        painter.Draw(game.Scene, surface.Canvas, new SKSizeI(1280, 720));
        while (painter.GoesOn)
        {
            // The map is painted beside this thread, and so are those of other tests.
            Thread.Sleep(1);
            painter.Draw(game.Scene, surface.Canvas, new SKSizeI(1280, 720));
        }
        surface.Canvas.Restore();
    }

    /// <summary>The pixels around the middle of a region and its town that are clearly others than before.</summary>
    List<(int X, int Y)> Changed(GamePlayScr game, MapPlace place, float reach)
    {
        var map = (RegionMap)game.Find("map press");
        var (x, y) = map.PointOf(place.X, place.Y);
        var (townX, townY) = place.TownX + place.TownY > 0 ? map.PointOf(place.TownX, place.TownY) : (x, y);
        var part = new SKRectI(Math.Max(0, (int)((400 + Math.Min(x, townX) - reach) * unit)), Math.Max(0, (int)((225 - Math.Max(y, townY) - reach) * unit)),
            Math.Min(1280, (int)((400 + Math.Max(x, townX) + reach) * unit) + 1), Math.Min(720, (int)((225 - Math.Min(y, townY) + reach) * unit) + 1));
        Draw(game, part);
        var changed = new List<(int, int)>();
        var after = Pixels;
        for (int row = part.Top; row < part.Bottom; row++)
            for (int column = part.Left; column < part.Right; column++)
                if (Difference(before[row * 1280 + column], after[row * 1280 + column]) > 60) changed.Add((column, row));
        return changed;
    }

    static int Difference(int a, int b) => Math.Abs((a & 255) - (b & 255)) + Math.Abs((a >> 8 & 255) - (b >> 8 & 255)) + Math.Abs((a >> 16 & 255) - (b >> 16 & 255));

    /// <summary>More of it lies on another region than on its own. Water belongs to nobody.</summary>
    static bool StandsElsewhere(GamePlayScr game, int region, List<(int X, int Y)> changed)
    {
        var map = (RegionMap)game.Find("map press");
        var shares = changed.CountBy(pixel =>
        {
            var (x, y) = map.PlaceAt((pixel.X + .5f) / unit - 400, 225 - (pixel.Y + .5f) / unit);
            return map.Atlas.RegionAt(x, y);
        }).ToDictionary();
        int own = shares.GetValueOrDefault(region);
        return shares.Any(share => share.Key >= 0 && share.Key != region && share.Value > own);
    }
}

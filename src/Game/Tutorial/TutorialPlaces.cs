using Engine;

namespace Game;

// The words and arrows of a lesson stand where they hide least.
partial class TutorialScr
{
    /// <summary>How much is lost with a place: a window's ground, what is read or pressed there, its title.</summary>
    const int ground = 1, used = 2, titled = 20;

    readonly List<(Box Box, int Worth)> taken = [];

    /// <summary>All that is in sight below a node, seen from the middle of the scene.</summary>
    void Take(Node node, float x, float y)
    {
        if (!node.Shown || node == tutorialLayer) return;
        (x, y) = (x + node.X, y + node.Y);
        if (node is Control and not (Cover or RegionMap) or ScrollList or Strip)
        {
            taken.Add((new(x, y, node.Width, node.Height), used));
            return;
        }
        if (node is Label { Text: not "", Width: > 0 } label)
        {
            float width = Math.Min(label.Width, Stage.Letters.Width(label.Text, label.Style)), free = (label.Width - width) / 2;
            taken.Add((new(x + (label.Align == Align.Left ? -free : label.Align == Align.Right ? free : 0), y, width, label.Height), used));
        }
        if (node is Window) taken.Add((new(x, y, node.Width, node.Height), ground));
        if (node is Window { Words: { } title } window)
        {
            // It begins behind an icon.
            float width = 28 + Stage.Letters.Width(title.Text, TextStyle.Header);
            taken.Add((new(x + (width - window.Width) / 2, y + (window.Height - window.HeaderHeight) / 2, width, window.HeaderHeight), titled));
        }
        foreach (var child in node.Children) Take(child, x, y);
    }

    /// <summary>
    /// A sentence hides nothing that is meant, and keeps to the side of its step, for it may speak of a button below. It stays where the last one stood, unless it hides something there
    /// and needn't elsewhere; if it must move, then to where the next one can stay.
    /// </summary>
    void PlaceWords(List<Box> holes)
    {
        float width = !sentence.Shown ? 94 : holes.Where(LeavesOnlyItsSide).Select(RoomBeside).Append(widest).Min();
        (besideWords.Shown, belowWords.Shown) = (PAN_Butt.Shown && width == widest, PAN_Butt.Shown && width < widest);
        PAN_Main.Size(width, Scene.Height);
        progress.Size((width - 22) * StepID / steps.Length, 2);
        Scene.ArrangeAll();
        if (sentence.Shown)
        {
            List<Box> next = StepID == steps.Length ? [] : [.. steps[StepID].Marks.Select(mark => BoxOf(NodesOf(steps[StepID], mark))).OfType<Box>()];
            stands = places.MinBy(place =>
            {
                var box = BoxAt(place);
                float lost = taken.Sum(other => other.Worth * Overlap(other.Box, box));
                bool stays = place == stood && !Step.IsBright;
                return (Hidden(holes, box), place.Up != (Step.IsBelow ? -1 : 1), lost > 0 && !stays, Hidden(next, box), lost, !stays);
            });
        }
        var best = BoxAt(sentence.Shown ? stands : corner);
        PAN_Main.At(best.X, 0);
        PAN_Words.Inside(left: 0, right: 0, top: Scene.Height / 2 - best.Y - best.Height / 2);
        Scene.ArrangeAll();
        taken.Add((best, used));
    }

    static float RoomBeside(Box hole) => 386 + Math.Abs(hole.X) - hole.Width / 2;

    /// <summary>Nearly as high as the screen, or a long row where the words of the step belong.</summary>
    bool LeavesOnlyItsSide(Box hole) => hole.Height > 300 || hole.Width > widest && (hole.Y < 0) == Step.IsBelow && RoomBeside(hole) > 200;

    /// <param name="Side">-1 left, 0 in the middle, 1 right.</param>
    /// <param name="Margin">From the upper or lower border of the screen.</param>
    readonly record struct Place(int Side, float Margin, int Up);

    // Between the bars of the main screen, or close to the border.
    static readonly Place[] places = [.. from up in new[] { 1, -1 } from side in new[] { 0, -1, 1 } from margin in new[] { up > 0 ? 40f : 59, 6 } select new Place(side, margin, up)];
    static readonly Place corner = new(1, 6, -1);

    /// <summary>Where the sentence stands, and where that of the step before stood.</summary>
    Place stands, stood;

    Box BoxAt(Place place) =>
        new(place.Side * (Scene.Width / 2 - 6 - PAN_Main.Width / 2), place.Up * (Scene.Height / 2 - place.Margin - PAN_Words.Height / 2), PAN_Main.Width, PAN_Words.Height);

    static float Hidden(List<Box> boxes, Box behind) => boxes.Sum(box => Overlap(box, behind));

    static float Overlap(Box a, Box b) => !a.Touches(b) ? 0 :
        (Math.Min(a.X + a.Width / 2, b.X + b.Width / 2) - Math.Max(a.X - a.Width / 2, b.X - b.Width / 2))
        * (Math.Min(a.Y + a.Height / 2, b.Y + b.Height / 2) - Math.Max(a.Y - a.Height / 2, b.Y - b.Height / 2));

    /// <summary>Above or below what it points at. Where nothing is free there, the frame is enough.</summary>
    bool FindsPlace(Image arrow, Box hole)
    {
        ReadOnlySpan<float> alongTheFrame = [0, .35f, -.35f];
        ReadOnlySpan<int> sides = hole.Y > 60 ? [-1, 1] : [1, -1];
        foreach (float along in alongTheFrame)
            foreach (int up in sides)
            {
                var box = new Box(hole.X + along * hole.Width, hole.Y + up * (hole.Height / 2 + 13), arrow.Width, arrow.Height);
                if (Math.Abs(box.Y) > Scene.Height / 2 - 8 || taken.Exists(other => other.Worth > ground && other.Box.Touches(box))) continue;
                arrow.Picture = up < 0 ? "ph:arrow-fat-up-fill" : "ph:arrow-fat-down-fill";
                arrow.At(box.X, box.Y);
                return true;
            }
        return false;
    }
}

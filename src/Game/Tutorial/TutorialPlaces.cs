using Engine;

namespace Game;

// The words and arrows of a lesson stand where they hide least.
partial class TutorialScr
{
    /// <summary>How much is lost with a place: a window's ground, what is read or pressed there, its title, what the step means.</summary>
    const int ground = 1, used = 2, titled = 20, meant = 1000;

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

    /// <summary>Above or below; what is nearly as high as the screen leaves room only beside it. Without a sentence the number of the step stands in a corner.</summary>
    void PlaceWords(List<Box> holes)
    {
        float width = !sentence.Shown ? 94 : holes.Where(hole => hole.Height > 300).Select(hole => 386 + Math.Abs(hole.X) - hole.Width / 2).Append(widest).Min();
        PAN_Main.Size(width, 450);
        progress.Size((width - 22) * StepID / steps.Length, 2);
        Scene.ArrangeAll();
        var (best, least) = (default(Box), float.MaxValue);
        foreach (var (side, margin, up) in !sentence.Shown ? corner : Step.IsBelow ? belowFirst : aboveFirst)
        {
            var box = new Box(side * (394 - width / 2), up * (225 - margin - PAN_Words.Height / 2), width, PAN_Words.Height);
            float lost = taken.Sum(other => other.Worth * Overlap(other.Box, box));
            if (lost < least) (best, least) = (box, lost);
        }
        PAN_Main.At(best.X, 0);
        PAN_Words.Inside(left: 0, right: 0, top: 225 - best.Y - best.Height / 2);
        Scene.ArrangeAll();
        taken.Add((best, used));
    }

    // Between the bars of the main screen, or close to the border; in the middle, or at one side.
    static readonly (int Side, float Margin, int Up)[] above = [(0, 40, 1), (0, 6, 1), (-1, 40, 1), (1, 40, 1), (-1, 6, 1), (1, 6, 1)],
        below = [(0, 59, -1), (0, 6, -1), (-1, 59, -1), (1, 59, -1), (-1, 6, -1), (1, 6, -1)], aboveFirst = [.. above, .. below], belowFirst = [.. below, .. above], corner = [(1, 6, -1)];

    static float Overlap(Box a, Box b) => !a.Touches(b) ? 0 :
        (Math.Min(a.X + a.Width / 2, b.X + b.Width / 2) - Math.Max(a.X - a.Width / 2, b.X - b.Width / 2)) * (Math.Min(a.Y + a.Height / 2, b.Y + b.Height / 2) - Math.Max(a.Y - a.Height / 2, b.Y - b.Height / 2));

    /// <summary>Above or below what it points at. Where nothing is free there, the frame is enough.</summary>
    bool FindsPlace(Image arrow, Box hole)
    {
        ReadOnlySpan<float> alongTheFrame = [0, .35f, -.35f];
        ReadOnlySpan<int> sides = hole.Y > 60 ? [-1, 1] : [1, -1];
        foreach (float along in alongTheFrame)
            foreach (int up in sides)
            {
                var box = new Box(hole.X + along * hole.Width, hole.Y + up * (hole.Height / 2 + 13), arrow.Width, arrow.Height);
                if (Math.Abs(box.Y) > 217 || taken.Exists(other => other.Worth > ground && other.Box.Touches(box))) continue;
                arrow.Picture = up < 0 ? "ph:arrow-fat-up-fill" : "ph:arrow-fat-down-fill";
                arrow.At(box.X, box.Y);
                return true;
            }
        return false;
    }
}

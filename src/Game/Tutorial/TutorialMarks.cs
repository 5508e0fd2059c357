using System.Reflection;
using Engine;

namespace Game;

// Where the light of a step falls.
partial class TutorialScr
{
    /// <summary>The marked controls of this step.</summary>
    protected List<Node> Marked { get; } = [];

    /// <summary>Panels slide and lists move: the light goes with what it shows.</summary>
    void FollowMarks()
    {
        Scene.ArrangeAll();
        Marked.Clear();
        var holes = new List<Box>();
        bool isOnMap = Step.Deed is "land" or "army" or "sea";
        if (isOnMap && PlaceOnMap(Step) is { } place) holes.Add(place);
        if (!isOnMap)
            foreach (var mark in Step.Marks)
                if (BoxOf(mark) is { } box) holes.Add(box);
        Light.Holes = holes;
        Light.Color = new(.03f, .04f, .055f, isOnMap ? .3f : .55f);
        mapPlace.Shown = isOnMap && holes.Count > 0;
        if (mapPlace.Shown) mapPlace.Size(holes[0].Width, holes[0].Height).At(holes[0].X, holes[0].Y);
        taken.Clear();
        Take(Scene, 0, 0);
        taken.AddRange(holes.Select(hole => (hole, meant)));
        PlaceWords(holes);
        for (int i = 0; i < arrows.Length; i++) arrows[i].Shown = Step.Deed != "read" && i < holes.Count && FindsPlace(arrows[i], holes[i]);
    }

    Box? BoxOf(TutorialMark mark)
    {
        float left = float.MaxValue, right = float.MinValue, bottom = float.MaxValue, top = float.MinValue;
        foreach (string name in mark.Names)
        {
            foreach (var node in Named(name, mark.Which).Where(node => node.ShownInTree && (Step.Deed == "read" || node is Control { Off: false })))
            {
                Reveal(node);
                Marked.Add(node);
                var (x, y) = node.Middle;
                (left, right) = (Math.Min(left, x - node.Width / 2), Math.Max(right, x + node.Width / 2));
                (bottom, top) = (Math.Min(bottom, y - node.Height / 2), Math.Max(top, y + node.Height / 2));
                if (Step.Deed == "press") break;
            }
        }
        return left > right ? null : new((left + right) / 2, (bottom + top) / 2, right - left + 2 * Spotlight.Around, top - bottom + 2 * Spotlight.Around);
    }

    /// <summary>A row of a long list comes into its frame.</summary>
    void Reveal(Node node)
    {
        if (node.Parent?.Parent is not ScrollList list || node is not Control control) return;
        list.Reveal(control);
        Scene.ArrangeAll();
    }

    readonly Dictionary<string, Node[][]> named = [];

    /// <summary>By the name of their field, or by what they send. Several panels may have one of the same name; the player sees only one of these.</summary>
    IEnumerable<Node> Named(string name, int which)
    {
        if (named.Count == 0)
            foreach (var same in Owner.Panels.SelectMany(ControlFields.Holders).SelectMany(holder => ControlFields.Own(holder).GroupBy(field => NameOf(field.Field))).GroupBy(fields => fields.Key))
                named[same.Key] = [.. same.Select(fields => fields.Select(field => field.Control).ToArray())];
        if (!named.TryGetValue(name, out var groups)) named[name] = groups = [[.. Below(Scene).Where(node => node is Control control and not Cover && control.Sends == name)]];
        return which < 0 ? groups.SelectMany(nodes => nodes) : groups.SelectMany(nodes => nodes.Skip(which).Take(1));

        // "<Name>k__BackingField" belongs to a property.
        static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        static IEnumerable<Node> Below(Node node) => node.Children.SelectMany(child => Below(child).Prepend(child));
    }
}

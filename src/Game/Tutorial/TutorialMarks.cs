using System.Reflection;
using Engine;

namespace Game;

// Where the light of a step falls.
partial class TutorialScr
{
    /// <summary>The marked controls of this step.</summary>
    protected List<Node> Marked { get; } = [];

    /// <summary>What the step asks for can be done now.</summary>
    bool IsThere => mapPlace.Shown || Marked.Exists(node => node is Control { Off: false });

    /// <summary>Panels slide and lists move: the light goes with what it shows.</summary>
    void FollowMarks()
    {
        Scene.ArrangeAll();
        Marked.Clear();
        List<Box> holes = [], aims = [];
        bool isOnMap = Step.Deed is "land" or "army" or "sea";
        if (isOnMap && PlaceOnMap(Step) is { } place) holes.Add(place);
        if (!isOnMap)
            foreach (var mark in Step.Marks)
            {
                var nodes = NodesOf(Step, mark);
                nodes.ForEach(Reveal);
                Marked.AddRange(nodes);
                if (BoxOf(nodes) is not { } box) continue;
                holes.Add(box);
                if (nodes[^1] is Control) aims.Add(box);
            }
        Light.Holes = holes;
        Light.Color = Step.IsBright ? default : new(.03f, .04f, .055f, isOnMap ? .3f : .55f);
        mapPlace.Shown = isOnMap && holes.Count > 0;
        if (mapPlace.Shown) mapPlace.Size(holes[0].Width, holes[0].Height).At(holes[0].X, holes[0].Y);
        taken.Clear();
        Take(Scene, 0, 0);
        taken.AddRange(holes.Select(hole => (hole, used)));
        PlaceWords(holes);
        if (isOnMap)
        {
            aims = holes;
            taken.AddRange(StandingOnMap.Select(box => (box, used)));
        }
        for (int i = 0; i < arrows.Length; i++) arrows[i].Shown = Step.Deed != "read" && i < aims.Count && FindsPlace(arrows[i], aims[i]);
    }

    /// <summary>Those in sight. Of several that do the same, one is enough to press: one that can't be yet will be soon.</summary>
    List<Node> NodesOf(TutorialStep step, TutorialMark mark) =>
    [
        .. from name in mark.Names
           let shown = Named(name, mark.Which).Where(node => node.ShownInTree)
           from node in step.Deed == "press" ? shown.OrderBy(node => node is Control { Off: true }).Take(1) : shown
           select node
    ];

    /// <summary>Names in this step of which nothing is in sight. There are none, unless a control has changed its name.</summary>
    public IEnumerable<string> Unlit => from mark in Step.Deed is "land" or "army" or "sea" || Step.IsBright ? [] : Step.Marks
                                        from name in mark.Names
                                        where !Named(name, mark.Which).Any(node => node.ShownInTree)
                                        select name;

    static Box? BoxOf(List<Node> nodes) =>
        nodes.Count == 0 ? null : nodes.Select(node => new Box(node.Middle.X, node.Middle.Y, node.Width, node.Height).Around(Spotlight.Around, Spotlight.Around))
            .Aggregate((one, other) => one.And(other));

    string[] SignsOfMarked() => [.. from mark in Step.Marks from name in mark.Names select Named(name, mark.Which).First(node => node.ShownInTree) switch
    {
        Image image => image.Picture,
        Button button => button.Picture,
        _ => "",
    }];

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

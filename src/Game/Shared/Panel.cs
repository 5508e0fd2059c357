using Engine;

namespace Game;

/// <summary>
/// A part of the screen: its controls, one tree that places them, and the handlers of what they send. The menu and a running game have panels;
/// this is what both kinds have at hand. Usual behaviour: while it is open everything else makes room, a press beside it closes it,
/// and what made room comes back.
/// </summary>
public abstract class Panel(SharedScr scene) : IHolder
{
    internal SharedScr Owner => scene;
    internal Stage Stage => scene.Stage;
    internal Scene Scene => scene.Scene;
    internal FrameTasks Tasks => scene.Tasks;
    internal virtual SharedWords Texts => scene.Texts;
    internal FrameTask Run(string button) => scene.Run(button);
    internal void MUI_P_TapOn_Buttons(string button) => scene.MUI_P_TapOn_Buttons(button);

    /// <summary>Tells the player why something isn't done.</summary>
    protected void Say(string what) => scene.Say(what);
    protected void Ask(Question question) => scene.Ask(question);
    protected Answer Yes(Action deed) => scene.Answers.Yes(deed);
    protected Answer Yes(Func<IEnumerator<Wait>?> deed) => scene.Answers.Yes(deed);
    protected Answer No => scene.Answers.No;
    protected Answer Cancel => scene.Answers.Cancel;
    protected Answer Accept => scene.Answers.Accept;

    /// <summary>What opens and closes. A page of another panel has none of its own.</summary>
    public virtual Node Main => nothing;

    static readonly Node nothing = new() { Shown = false };

    /// <summary>From back to front, all that it puts into the scene.</summary>
    public virtual IEnumerable<Node> Layers => Main == nothing ? [] : [Main];

    /// <summary>While another panel is open.</summary>
    public virtual bool MakesRoom => true;

    /// <summary>Whether this has to make room while the panel is open.</summary>
    public virtual bool TakesRoomOf(Node layer) => true;

    /// <summary>Lies over the map, below the panel, and takes what is pressed beside it. Null: the map can still be pressed.</summary>
    public virtual Color? Shade => scene.Shade;

    /// <summary>Whether each of its buttons is heard, unless that plays a sound of its own.</summary>
    public virtual bool Clicks => true;

    public bool IsOpen => Main.Shown;
    public void Open() => scene.Windows.Open(this);
    public void Close() => scene.Windows.Close(this);

    /// <summary>Before it is shown.</summary>
    public virtual void Opening() { }

    /// <summary>After it has closed.</summary>
    public virtual void Closed() { }

    /// <summary>Escape, or a press beside the open panel.</summary>
    public virtual void Leave() => Close();

    /// <summary>Places the controls.</summary>
    public virtual void Layout() { }

    /// <summary>Before each picture: what shows the state of the rules may follow them here.</summary>
    public virtual void BeforeDrawing() { }

    /// <summary>Words that were put together have to be written again.</summary>
    public virtual void LanguageChanged() { }
}

/// <summary>How dark the screen is behind an open panel.</summary>
public static class Shades
{
    /// <summary>What is chosen shows on the map, so that stays bright.</summary>
    public static readonly Color Map = new(.03f, .04f, .055f, .24f);
    public static readonly Color Window = Map with { A = .66f };
}

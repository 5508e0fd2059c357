using Engine;

namespace Game;

/// <summary>Which panels are open. Each takes the place of what was shown, and gives it back in the same order.</summary>
/// <param name="changed">One has opened or closed.</param>
public sealed class OpenWindows(Func<Panel[]> panels, Action changed)
{
    sealed record Opened(Panel Panel, List<Node> Replaced);

    readonly List<Opened> open = [];

    /// <summary>Lies behind the open panel.</summary>
    public Cover Behind { get; } = new("mui bg") { Key = Key.Escape, Shown = false };

    public Panel? Topmost => open.LastOrDefault(one => one.Panel.IsOpen)?.Panel;

    /// <summary>Open, even if another panel has taken its place for now.</summary>
    public bool Holds(Panel panel) => open.Exists(one => one.Panel == panel);

    public void Open(Panel panel)
    {
        if (panel.IsOpen) return;
        changed();
        panel.Opening();
        open.RemoveAll(one => one.Panel == panel);
        var replaced = panels().Where(other => other != panel && other.MakesRoom).SelectMany(other => other.Layers).Where(layer => layer.Shown && panel.TakesRoomOf(layer)).ToList();
        foreach (var layer in replaced) layer.Shown = false;
        open.Add(new(panel, replaced));
        foreach (var layer in panel.Layers) layer.Shown = true;
        Darken();
    }

    public void Close(Panel panel)
    {
        foreach (var layer in panel.Layers) layer.Shown = false;
        int place = open.FindIndex(one => one.Panel == panel);
        if (place < 0) return;
        changed();
        var replaced = open[place].Replaced;
        open.RemoveAt(place);
        // What lies under another panel comes back when that closes.
        if (open.Skip(place).FirstOrDefault() is { } above)
        {
            above.Replaced.RemoveAll(panel.Layers.Contains);
            above.Replaced.AddRange(replaced);
        }
        else
            foreach (var layer in replaced) layer.Shown = true;
        Darken();
        panel.Closed();
    }

    public void CloseAll()
    {
        while (Topmost is { } panel) panel.Close();
    }

    /// <summary>After an open panel has changed its mind about it.</summary>
    public void Darken()
    {
        Behind.Shown = Topmost?.Shade is not null;
        if (Topmost?.Shade is { } shade) Behind.Color = shade;
    }
}

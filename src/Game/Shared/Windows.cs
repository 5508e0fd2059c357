using Engine;

namespace Game;

// Small windows that take the place of what is open, one after the other, and give it back in the same order.
partial class SharedScr<TWords>
{
    readonly Stack<Node[]> replaced = [];

    protected void OpenInstead(Node window)
    {
        Node[] open = [.. PanelsBehind("")];
        foreach (var panel in open) panel.Shown = false;
        replaced.Push(open);
        window.Shown = true;
    }

    protected void CloseAgain(Node window)
    {
        window.Shown = false;
        if (!replaced.TryPop(out var open)) return;
        foreach (var panel in open) panel.Shown = true;
    }
}

namespace Game;

// The map that panels show, coloured for what is chosen there.
partial class MapView
{
    /// <param name="action">"uui map set as default", "uui map add region" and so on.</param>
    internal void ColorSmallMap(string action, int a, int b) { }
}

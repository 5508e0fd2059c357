namespace Game;

// The map that panels show, coloured for what is chosen there.
partial class GamePlayScr
{
    /// <param name="action">"uui map set as default", "uui map add region" and so on.</param>
    void ColorSmallMap(string action, int a, int b) { }
}

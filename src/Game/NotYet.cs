using Engine;

namespace Game;

// Members that are called already and whose own file is still to be written. Who writes the real one deletes its line here.
partial class GamePlayScr
{
    // Panels.
    internal static string FlagPicture(int flag) => $"flag/{flag}";
}

using Engine;

namespace Game;

// Members that are called already and whose own file is still to be written. Who writes the real one deletes its line here.
partial class GamePlayScr
{
    // Panels.
    internal static string FlagPicture(int flag) => $"flag/{flag}";

    // Controls that the age of the game fills already. Whose panel is built takes its own away from here.
    [NotBuiltYet]
    public readonly Image[] CRN_P_GVM_M3_Tree_ICOs = Blanks(42);

    static Image[] Blanks(int count) => Placing.Many(count, _ => new Image());
}

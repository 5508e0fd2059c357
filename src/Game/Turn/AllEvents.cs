using Engine;

namespace Game;

partial class GamePlayScr
{
    /// <param name="_action">"events accept all" or "events reject all".</param>
    public IEnumerator<Wait> Country_Do_Action_IE(string _action) { yield break; }
}

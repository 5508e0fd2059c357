using Engine;

namespace Game;

/// <summary>A part of the screen: its controls, and the handlers of what they send. It asks the world and gives it orders.</summary>
public abstract class Panel(GamePlayScr game) : IHolder
{
    internal GamePlayScr Game => game;
    internal World World => game.World;
    internal LanguageScr Texts => game.Texts;
    internal Stage Stage => game.Stage;
    internal Scene Scene => game.Scene;
    internal FrameTasks Tasks => game.Tasks;
    internal FrameTask Run(string button) => game.Run(button);
    internal void MUI_P_TapOn_Buttons(string button) => game.MUI_P_TapOn_Buttons(button);

    /// <summary>Places the controls.</summary>
    public virtual void Layout() { }
}

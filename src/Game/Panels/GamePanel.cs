namespace Game;

/// <summary>A panel of a running game. It asks the world, gives it orders, and listens to what it tells.</summary>
public abstract class GamePanel(GamePlayScr game) : Panel(game)
{
    internal readonly GamePlayScr Game = game;
    internal World World => Game.World;
    internal override LanguageScr Texts => Game.Texts;
}

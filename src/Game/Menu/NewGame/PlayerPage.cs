/*
 * Lets the player mark the countries to lead and starts the game with them or as a spectator. A
 * press on a row or on the map ends in TogglePlayer, which changes the flag on the table, then
 * redraws the marks and both lists. ListPlayers also decides which start button can be used, and
 * Start turns the edited scenario into a running game.
 */
using Engine;

namespace Game;

// The last page: whom the player leads, and the way into the game.
sealed partial class PlayerPage(MainMenuScr menu) : NewGamePage(menu)
{
    /// <summary>
    /// The table's own array, not a copy: what is toggled here is still set when another page has
    /// been open.
    /// </summary>
    bool[] Ctrs_Is_Player => Table.Ctrs_Is_Player;

    public override void Show()
    {
        NewGame.Map.ShowIn(mapFrame, own: c => Ctrs_Is_Player[c], TogglePlayerAt, marks: _ => true);
        ListPlayers();
    }

    void ListPlayers()
    {
        NewGame.Rows.Fetch(NGM_P_PLA_LP_Content, c => Table.Edited.Lives(c) && !Ctrs_Is_Player[c], TogglePlayer);
        search.Clear();
        NewGame.Rows.Fetch(NGM_P_PLA_RP_Content, c => Table.Edited.Lives(c) && Ctrs_Is_Player[c], TogglePlayer, RowEnd.Remove);
        int[] living = [.. Enumerable.Range(0, Ctrs_Is_Player.Length).Where(Table.Edited.Lives)];
        // Only living countries count. With a living player just Play is on, with none just Watch,
        // and with nobody alive both are off.
        bool hasPlayer = living.Any(c => Ctrs_Is_Player[c]);
        NGM_P_PLA_CP_Button_Player_IMG.Off = !hasPlayer;
        NGM_P_PLA_CP_Button_Spectator_IMG.Off = hasPlayer || living.Length == 0;
    }

    void TogglePlayer(int c)
    {
        Ctrs_Is_Player[c] = !Ctrs_Is_Player[c];
        NewGame.Map.ShowMarks();
        ListPlayers();
    }

    bool TogglePlayerAt(int r)
    {
        int owner = Table.Edited.OwnerOf(r);
        // False tells the map that the press did nothing, as the region's owner isn't alive in
        // this scenario.
        if (!Table.Edited.Lives(owner)) return false;
        TogglePlayer(owner);
        return true;
    }

    [Button("ngm pla cp start")]
    void StartAsPlayer() => Start(isSpectator: false);

    [Button("ngm pla cp spectator")]
    void StartAsSpectator() => Start(isSpectator: true);

    /// <summary>The record is checked and brought to life like that of a saved game, but nothing is written: the disk may be full.</summary>
    void Start(bool isSpectator)
    {
        var edited = Table.Edited;
        string[] colors = [.. edited.Colors.Select(String_Return_Of_Color)];
        // Data, flags, names and colours are copied, so the game doesn't share these arrays with
        // the editor.
        var game = new NewGame(edited.Data.Copy(), edited.Map, edited.Age, Table.NGM_P_ID_Of_Selected_Difficulty,
            [.. Ctrs_Is_Player], isSpectator, [.. edited.Names], colors);
        bool isTutorial = Menu.Panel<MenuTutorial>().IsRunning;
        Menu.GoTo(MapView.Pictures, () =>
        {
            var record = game.Build(new Dice(Stage.Seed()));
            SavedGames.Check(record);
            return GamePlayScr.Saved(Stage, record, SavedGames.NewGame, new Dice(Stage.Seed()), isTutorial);
        }, edited.Map);
    }
}

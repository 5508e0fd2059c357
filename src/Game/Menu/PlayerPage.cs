/*
 * Lets the player choose which living countries he leads, or none as a spectator, and starts the
 * game. Ctrs_Is_Player holds the choice; TogglePlayer changes it from a row or from the map, then
 * draws the marks and both lists again. Start packs the edited scenario into a NewGame, writes it
 * as a saved game and enters the game by that file.
 */
using Engine;

namespace Game;

// The last page: whom the player leads, and the way into the game.
partial class MainMenuScr
{
    readonly bool[] Ctrs_Is_Player = new bool[World.Scene_NumberOf_Countries];

    void ShowPlayerPage()
    {
        ShowMapIn(playerMapFrame, null, marks: true);
        ListPlayers();
    }

    void ListPlayers()
    {
        playerSearch.Clear();
        // Living countries that aren't chosen stand on the left, the chosen ones on the right with
        // a way to remove them.
        Fetch(NGM_P_PLA_LP_Content, c => Edited.Lives(c) && !Ctrs_Is_Player[c]);
        Search(playerSearch, NGM_P_PLA_LP_Content);
        Fetch(NGM_P_PLA_RP_Content, c => Edited.Lives(c) && Ctrs_Is_Player[c], RowEnd.Remove);
        // A mark may stay on a country that no longer lives, so only living ones are counted for
        // the buttons.
        int[] living = [.. Enumerable.Range(0, Ctrs_Is_Player.Length).Where(Edited.Lives)];
        bool hasPlayer = living.Any(c => Ctrs_Is_Player[c]);
        NGM_P_PLA_CP_Button_Player_IMG.Off = !hasPlayer;
        // The two ways to start exclude each other, and with nobody alive both are off.
        NGM_P_PLA_CP_Button_Spectator_IMG.Off = hasPlayer || living.Length == 0;
    }

    void TogglePlayer(int c)
    {
        Ctrs_Is_Player[c] = !Ctrs_Is_Player[c];
        ShowMarks(true);
        ListPlayers();
    }

    [Button("ngm pla lp search find")]
    void FindPlayer(ButtonRun run)
    {
        run.HasSounded = true;
        Search(playerSearch, NGM_P_PLA_LP_Content);
    }

    [Button("ngm pla lp search cancel")]
    void FindNoPlayer()
    {
        playerSearch.Clear();
        Search(playerSearch, NGM_P_PLA_LP_Content);
    }

    [Button("ngm pla cp start")]
    void StartAsPlayer() => Start(isSpectator: false);

    [Button("ngm pla cp spectator")]
    void StartAsSpectator() => Start(isSpectator: true);

    /// <summary>The game goes through its file, as every loaded one does. If that can't be written, the menu stays as it is.</summary>
    void Start(bool isSpectator)
    {
        string[] colors = [.. Edited.Colors.Select(String_Return_Of_Color)];
        // Data, marks and names are copied, so that the new game doesn't share them with the menu.
        var game = new NewGame(Edited.Data.Copy(), Edited.Map, Edited.Age, NGM_P_ID_Of_Selected_Difficulty, [.. Ctrs_Is_Player], isSpectator, [.. Edited.Names], colors);
        Stage.Settings.Set("IsTutorial", "-");
        GoTo(MapView.Pictures, () =>
        {
            // Written before Saved is called with the same name.
            SavedGames.Write(Stage.Folders, SavedGames.NewGame, game.Build(new Dice(Stage.Seed())));
            return GamePlayScr.Saved(Stage, SavedGames.NewGame);
        }, Edited.Map);
    }
}

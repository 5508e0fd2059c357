/*
 * Plays from the main menu onwards by presses, typing and frames, either on a small picture in
 * memory or in a hidden SDL window. Press waits through Until for a control that can be reached,
 * Click delivers the press, and Frame runs one round of the program: next scene, input, tasks,
 * drawing. Start makes a new stage and menu over the same folders, as a new start of the program
 * would, so saved games outlive it. The test of missiles and planes also changes the world
 * directly, to set up its battles and to switch between war and peace.
 */
using System.Runtime.InteropServices;
using Desktop;
using Engine;
using Game;
using SDL;
using Xunit;
using static SDL.SDL3;

namespace Tests;

/// <summary>An evening with the game: a new player starts it, fights, ends three turns, saves, and goes on the next day.</summary>
[Collection("SDL")]
public sealed unsafe class PlayedTests : IDisposable
{
    /// <summary>
    /// Owns the folders, pictures and letters, and stays the same when stage and scene are
    /// replaced. That is why the second evening finds the game saved on the first.
    /// </summary>
    readonly TestStage home = new();
    readonly Painter painter;
    Stage stage;
    SceneController scene;
    /// <summary>
    /// Null when the test plays without a window. Type, Click and Frame ask this to choose between
    /// calling the scene and going through SDL.
    /// </summary>
    GameWindow? window;

    public PlayedTests()
    {
        painter = new Painter(home.Stage.Art, home.Stage.Letters);
        (stage, scene) = Start();
    }

    public void Dispose()
    {
        window?.Dispose();
        home.Dispose();
    }

    (Stage, SceneController) Start()
    {
        // The seed is fixed at 7, so that a new game doesn't begin with a different chance in each
        // run.
        var stage = new Stage(home.Folders, new Log(home.Folders), home.Stage.Art, home, home) { Seed = () => 7 };
        return (stage, new MainMenuScr(stage));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThreeTurnsOfWar(bool inWindow)
    {
        if (inWindow) window = HiddenWindow.Open();

        Press("mmn button new game");
        Press("ngm map cp play");
        Type("Ukraine");
        Press("uui country", "Ukraine");
        Press("ngm pla cp start");
        Press("act open/close");

        var game = (GamePlayScr)scene;
        int ours = game.World.Scene_Country_Currenting_ID, battles = 0;
        for (int turn = 0; turn < 3; turn++)
        {
            // The limit grows with the turn: one battle by the end of turn 0, three by the end of
            // turn 2. A turn without an enemy in reach can be made up for later, so the number of
            // battles isn't fixed, and the test asks just for more than none.
            for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land && battles <= turn; r++)
                if (game.World.IsArmyOf(r, ours) && game.World.LandReg_Classes[r].Army.MovePoints > 0 && Attack(r)) battles++;
            Press("mui open trn p");
            Press("eve button a");
            Press("trn p button skip");
            Press("act open/close");
            // The game begins at turn 1, so after the first round, where turn is 0, it has to be
            // at 2.
            Assert.Equal(turn + 2, game.World.Scene_Turn_ID);
        }
        Assert.True(battles > 0);

        Press("mui open pau");
        Press("pau main button data save");
        Press("dat button slot", which: 2);
        Press("dat open/close");
        Press("pau main button quit");
        Press("eve button a");
        Assert.True(stage.IsOver);

        // The first save is read before the restart. The loaded game is then saved to another slot
        // without a move, so whatever loading loses or changes shows up as a difference between
        // slots 2 and 3.
        var before = SavedGames.Read(home.Folders, 2);
        (stage, scene) = Start();
        Press("mmn button load game");
        Press("dat button slot", which: 2);
        Press("eve button a");
        Press("act open/close");
        ((GamePlayScr)scene).SaveInSlot(3);
        var after = SavedGames.Read(home.Folders, 3);
        Assert.Equal(before.Game_Int_Variables[..7], after.Game_Int_Variables[..7]);
        Assert.Equal(before.LandReg_Int_Variables, after.LandReg_Int_Variables);
        Assert.Equal(before.LandReg_String_Variables, after.LandReg_String_Variables);
        Assert.Equal(before.Ctrs_Float_Variables, after.Ctrs_Float_Variables);
        Assert.Equal(before.Ctrs_Events_String_Variables, after.Ctrs_Events_String_Variables);
    }

    /// <summary>A battle is lost before a bunker. A missile and a plane are bought, the next turn they open the way, and the same battle is won.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MissilesAndPlanesOpenTheWay(bool inWindow)
    {
        if (inWindow) window = HiddenWindow.Open();
        Press("mmn button new game");
        Press("ngm map cp play");
        Type("Poland");
        Press("uui country", "Poland");
        Press("ngm pla cp start");
        Press("act open/close");

        var game = (GamePlayScr)scene;
        var world = game.World;
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        // The first pair of neighbours on land where the one belongs to Poland and the other to
        // Belarus. Both strikes and both battles go from the first to the second.
        var (from, to) = (from r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
                          where world.LandReg_Owner_Currenting[r] == poland
                          from other in world.Map.LandReg_Neighbors[r].in_land
                          where world.LandReg_Owner_Currenting[other] == belarus
                          select (r, other)).First();
        world.Upgrades_Do_Remove_All(from);
        Fortify();
        Raise(from, divisions: 6);
        Raise(to, divisions: 5);
        Frame();

        Assert.True(Attack(from));
        Assert.Equal(BattleResult.Defeat, game.BattlePanel.Battle?.BattleResult);
        // OpenRegion finds the region by the mark of its army, so the beaten army has to stand
        // again before anything is bought.
        Raise(from, divisions: 10);
        Frame();

        OpenRegion();
        Buy("upgrades", "chp open/close add upgrades", "chp add upgrade button", which: 5);
        Buy("upgrades", "chp open/close add upgrades", "chp add upgrade button", which: 6);
        Buy("missiles", "chp open/close add missiles", "chp add missile button", which: 0);
        Buy("planes", "chp open/close add planes", "chp add plane button", which: 0);
        Press("chp open/close");
        Assert.Equal(("a0------", "a0------"), (world.LandReg_Missiles[from], world.LandReg_Planes[from]));
        // Nobody disturbs the night.
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.Peace);
        foreach (string press in (string[])["mui open trn p", "eve button a", "trn p button skip", "act open/close"]) Press(press);

        // War again, with the same six divisions against five behind the same upgrade as in the
        // lost battle. The two strikes are then what turns defeat into victory.
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        Fortify();
        Raise(from, divisions: 6);
        Raise(to, divisions: 5);
        Frame();
        Aim("missile", "upgrade");
        // The only upgrade stands on the left.
        var slider = (Slider)scene.Find("stk button slider");
        Click(slider.Middle.X - slider.Width / 2, slider.Middle.Y);
        Press("stk button a");
        Assert.Equal("---", new string(world.LandReg_Classes[to].Upgrades_Types));
        Aim("plane", "army");
        Press("stk button strike type", "Tactical");
        Press("stk button a");
        // Raise gave five divisions a bar of 100 each, 500 together, so less than that means the
        // plane has hit.
        Assert.True(world.LandReg_Classes[to].Army.Divisions_Bars[..5].Sum() < 500);

        Assert.True(Attack(from));
        Assert.Equal(BattleResult.Victory, game.BattlePanel.Battle?.BattleResult);
        // The winner has moved in: the army that stands in the attacked region is now Polish.
        Assert.Equal(poland, world.LandReg_Classes[to].Army.Owner_Currenting);

        // Leaves exactly one upgrade, in the first place. The missile therefore has a single
        // target, and "---" after the strike means that it is gone.
        void Fortify()
        {
            world.Upgrades_Do_Remove_All(to);
            world.Upgrade_Do_Add('u', to, 0);
        }

        // Fills the ten slots of the army afresh and hires one first if none is alive. With 6
        // divisions, slots 0 to 5 get type 0 and slots 6 to 9 get -1, which is empty. Bars, morale
        // and rank are set in all ten, so nothing is left over from an earlier battle.
        void Raise(int r, int divisions)
        {
            if (!world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            world.LandReg_Classes[r].Army.MovePoints = 1;
            var army = world.LandReg_Classes[r];
            for (int slot = 0; slot < 10; slot++)
                (army.Army.Divisions_Types[slot], army.Army.Divisions_Bars[slot], army.Army.Divisions_Morales[slot], army.Army.Divisions_Rangs[slot]) = (slot < divisions ? 0 : -1, 100, 60, 0);
            game.Follow();
        }

        void OpenRegion()
        {
            Press(Mark(mark => mark.Kind == MarkKind.Army && mark.Id == from && !mark.IsAtSea)!);
            Press("chp switch to region");
        }

        // The button of the catalogue works both ways: the first press opens it, the second closes
        // it, so that the next page can be reached.
        void Buy(string page, string catalogue, string thing, int which)
        {
            Press($"chp switch to {page}");
            Press(catalogue);
            Press(thing, which: which);
            Press(catalogue);
        }

        // Builds the names of the buttons from the weapon: "missile" and "upgrade" press "chp
        // switch to missiles", "chp missile button" and "chp missile strike on upgrade". The last
        // press is on the mark over the target, and the strike panel stays open for the caller to
        // finish.
        void Aim(string weapon, string what)
        {
            OpenRegion();
            Press($"chp switch to {weapon}s");
            Press($"chp {weapon} button");
            Press($"chp {weapon} strike on {what}");
            Press(Mark(mark => mark.Kind == MarkKind.Move && mark.Id == to && !mark.IsAtSea)!);
        }
    }

    /// <summary>Sends the army of the region against a neighbour, if one is an enemy.</summary>
    bool Attack(int from)
    {
        // No army mark in sight counts as no attack, and nothing has been pressed yet.
        if (Mark(mark => mark.Kind == MarkKind.Army && mark.Id == from && !mark.IsAtSea) is not { } army) return false;
        Press(army);
        Press("chp mtb move walk button");
        if (Mark(mark => mark.Kind == MarkKind.Move && mark.Icon == Icons.G_Move_Attack) is not { } enemy)
        {
            // Without an enemy next to it, both the choice of a way and the panel are closed
            // again. The next region would otherwise be tried with this army still selected.
            Press("chp mtb move cancel button");
            Press("chp open/close");
            return false;
        }
        Press(enemy);
        Press("atk button a");
        // Won or lost, the first answer leads on.
        Press("atk button a");
        // True means that a battle was fought, not that it was won. Callers who care read the
        // result from the battle panel.
        return true;
    }

    /// <summary>Into the field that can be seen, with Enter at the end.</summary>
    void Type(string text)
    {
        TextField? field = null;
        Until(() => (field = Hand.All(scene.Scene).OfType<TextField>().FirstOrDefault(field => field.ShownInTree)) is not null, "A field");
        Click(field!.Middle.X, field.Middle.Y);
        if (window is null)
        {
            scene.Keyboard.Type(text);
            scene.Keyboard.Press(Key.Enter);
            return;
        }
        // The SDL event carries a pointer to the text, not the text. The bytes have to live until
        // Frame has handled both events and are freed after it.
        nint bytes = Marshal.StringToCoTaskMemUTF8(text);
        SDL_Event typed = default, enter = default;
        typed.text = new SDL_TextInputEvent { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)bytes };
        enter.key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_RETURN };
        SDL_PushEvent(&typed);
        SDL_PushEvent(&enter);
        Frame();
        Marshal.FreeCoTaskMem(bytes);
    }

    RegionMap Map => Hand.All(scene.Scene).OfType<RegionMap>().First(map => map.ShownInTree);
    /// <summary>
    /// The first mark that suits and can be seen, or null. A mark outside the visible part of the
    /// map is passed over, because a click couldn't reach it.
    /// </summary>
    MapMark? Mark(Func<MapMark, bool> suits) => Map.Standing.FirstOrDefault(mark => suits(mark) && Map.Sees(mark));

    /// <summary>
    /// BoxOf counts from the middle of the map, so the middle is added to get a point on the
    /// screen.
    /// </summary>
    void Press(MapMark mark) => Click(Map.Middle.X + Map.BoxOf(mark).X, Map.Middle.Y + Map.BoxOf(mark).Y);

    /// <summary>As soon as it can be reached.</summary>
    void Press(string sends, string says = "", int which = 0)
    {
        Control? control = null;
        Until(() =>
        {
            // A control without words passes whatever is asked for in says, since null is not
            // false. The number in which counts among the controls left after all these
            // conditions: 2 is the third that is shown and suits.
            control = Hand.All(scene.Scene).OfType<Control>().Where(other => other.Sends == sends && other.ShownInTree && other.Words?.Text.Contains(says) != false).ElementAtOrDefault(which);
            // What lies on top at that point must be the control itself. A window still lying over
            // it, or a button that is off, makes the test wait instead of pressing something else.
            return control is { Off: false } && Reach.At(scene.Scene, control.Middle.X, control.Middle.Y) == control;
        }, sends);
        Click(control!.Middle.X, control.Middle.Y);
    }

    /// <summary>
    /// Runs one frame before it asks for the first time, so the answer belongs to the state after
    /// the last action. From the fifth frame on it sleeps a millisecond each time, and after some
    /// 20,000 frames it throws with the name of what was waited for.
    /// </summary>
    void Until(Func<bool> isDone, string what)
    {
        for (int i = 0; i == 0 || !isDone(); i++)
        {
            if (i > 20_000) throw new TimeoutException($"{what} can't be reached.");
            Frame();
            // Some of it is read beside the game.
            if (i > 3) Thread.Sleep(1);
        }
    }

    void Click(float x, float y)
    {
        if (window is null) scene.Click(x, y);
        else
        {
            scene.BeginFrame(.5);
            HiddenWindow.Click(x, y);
        }
        // Three frames let the scene take in the click before the next step looks at it.
        for (int i = 0; i < 3; i++) Frame();
    }

    /// <summary>As the program runs it. Without a window the picture is small.</summary>
    void Frame()
    {
        // A press may have led to another scene, so the field is replaced at the start of each
        // frame. Input comes before the tasks and the drawing, which lets a picture show what was
        // just pressed.
        scene = stage.Next(scene);
        scene.BeginFrame(1 / 60.0);
        window?.HandleInput(scene);
        scene.RunTasks();
        scene.BeforeDrawing();
        if (window is not null) window.Draw(painter, scene.Scene);
        else painter.Draw(scene.Scene, small.Canvas, new SkiaSharp.SKSizeI(640, 360));
    }

    readonly SkiaSharp.SKSurface small = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(640, 360));
}

/*
 * Walks scripted tours of presses through the menu and the game, each tour twice, and demands that
 * doubled presses show and save the same as single ones. A tour is plain text: Begin picks the
 * opening scene from its first press, Presses cuts it up, Do carries out one step, and Settle lets
 * the scene come to rest before the next. Walk collects what is seen on the way, while Scenes
 * hands out the live scene itself. Order matters within a tour, since each step works on the state
 * that the earlier ones left. A separate check, run on request, compares the tours with the
 * scenes' button handlers.
 */
using System.Reflection;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>
/// Presses each button once, in the order in which a player meets it. Nothing may hide it, and nothing may fail; what it does is told by the tests of its panel.
/// "./test Tour" also names the buttons that no tour presses yet.
/// </summary>
public sealed class TourTests : IDisposable
{
    /// <summary>
    /// Serves NoButtonIsLeftOut alone. Walk is static and makes a stage of its own for each run,
    /// and Scenes and Begin are given theirs by the caller.
    /// </summary>
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>A press, something that happens, or words that are typed: "type Pol".</summary>
    static readonly Dictionary<string, string> tours = new()
    {
        ["menu: a scenario"] = """
            mmn button new game, ngm map lp map 1, ngm map lp map 0, ngm map rp scenario official 1, ngm map cp save as, ngm map rp scenario unofficial
            ngm map cp rename, type X, ngm map cp save, ngm map cp delete, eve button a, ngm map rp scenario official 0, ngm map cp edit
            ngm reg lp click function 1, uui country, ngm reg lp search find, type pol, ngm reg lp search cancel, ngm reg rp region, ngm reg rp closeup
            ngm reg rp edit country, act m1 button change vassals, act m2 country, act m2 button b, act m1 button change ideology, act m5 button governance or ideology 1, act m5 button accept
            act m1 button change governance, act m5 button cancel, act m1 button change color, act m8 button cancel, act m1 button change flag, act m4 button b, act m1 button accept
            ngm ttl button 2, ngm ctr lp add organization, uui organization 8, ngm ctr rp rename organization, type X, ngm ctr rp type 0, ngm ctr rp type 1, ngm ctr rp type 2
            ngm ctr rp change flag of organization, act m4 button b, ngm ctr rp add country to m, act m2 country, act m2 button a
            ngm ctr rp pact alliance, ngm ctr rp pact trade, ngm ctr rp pact pact, ngm ctr rp pact pass, ngm ctr rp pact hidden, ngm ctr rp pact war, ngm ctr rp delete organization
            ngm ctr lp add war, uui war 1, ngm ctr rp rename war, type X, ngm ctr rp add country to a, act m2 button search find,
                type pol, act m2 button search cancel, act m2 button b, ngm ctr rp add country to b, act m2 button b, ngm ctr rp delete war
            ngm ttl button 3, ngm bal lp difficulty 1, ngm bal lp age 1, ngm ttl button 4, ngm pla lp search find, type pol, ngm pla lp search cancel,
                ngm pla cp spectator, ngm ttl close, mmn button new game, ngm ttl button 0, ngm map cp play, uui country, ngm pla cp start
            """,
        ["menu: around it"] = """
            mmn button modifications, mod button create country, type X, act m1 button accept, mod country, act m1 button cancel, mod button accept, mmn button load game, dat open/close
            mmn button settings, set button language 2, set button sfx, set button confirmations, set button other,
                set open/close, mmn button manual, mnu button 1, mnu open/close, mmn button faq, eve button a
            mmn button social telegram, eve button b, mmn button social discord, eve button b, mmn button social youtube,
                eve button b, mmn button social vk, eve button b, mmn button social quiz app, eve button b
            mmn button update available, mmn button tutorial, eve button b, mmn button quit, eve button b
            """,
        ["a region"] = """
            (the capital), chp open/close add upgrades, chp add upgrade button 0, chp open/close add upgrades, uui upgrade, eve button a, chp upgrade building title button, eve button a
            chp switch to buildings, uui building, uui building 0, chp mtb heal, eve button b, chp upgrade building title button, eve button a
            chp open/close build buildings, chp switch to budildings of provision, chp switch to budildings of recruits,
                chp switch to budildings of gold, chp build building button 0, mui wrn, chp open/close build buildings
            chp switch to statistics, chp mtb propaganda, act m0 button kind 1, act m0 button slider, act m0 button accept, chp mtb propaganda, act m0 button cancel
            chp switch to region, chp switch to upgrades, chp mtb decolonise, eve button b, chp open/close, (the capital), chp mtb country
            """,
        ["missiles"] = """
            (a region at the border), chp open/close add upgrades, chp add upgrade button 3, chp add upgrade button 5, chp open/close add upgrades, chp switch to garrison
            chp switch to missiles, chp open/close add missiles, chp switch to missiles of type 2, chp switch to missiles of type 1
            chp add missile button 2, chp add missile button 2, chp add missile button 2, chp open/close add missiles, (missiles and planes are ready)
            chp missile button, chp missile strike on building, chp mtb move cancel button, chp missile strike on upgrade, chp mtb move cancel button
            chp missile strike on army, (an enemy on the map), stk button strike type 1, stk button slider, stk button b, (an enemy on the map), stk button a, (missiles and planes are ready)
            (a region at the border), chp switch to missiles, chp missile button, chp rebase missile button, chp mtb move cancel button, chp delete missile button, eve button a
            """,
        ["planes"] = """
            (a region at the border), chp open/close add upgrades, chp add upgrade button 6, chp open/close add upgrades
            chp switch to planes, chp open/close add planes, chp switch to planes of type 2, chp switch to planes of type 1,
                chp add plane button 0, chp open/close add planes, (missiles and planes are ready)
            chp plane button, chp plane strike on building, chp mtb move cancel button, chp plane strike on upgrade, chp mtb move cancel button, chp plane strike on army, chp mtb move cancel button
            chp rebase plane button, chp mtb move cancel button, chp delete plane button, eve button a
            """,
        ["an army"] = """
            (a region at the border), chp open/close add upgrades, chp add upgrade button 4, chp add upgrade button 6, chp open/close add upgrades, chp switch to army
            chp open/close hire troops, chp switch to troops of type 2, chp switch to troops of type 3,
                chp switch to troops of type 1, chp hire troop button 0, eve button a, chp open/close hire troops
            uui troop, chp mtb heal, eve button b, chp mtb disband, eve button b, uui troop 0
            chp mtb move rail button, chp mtb move cancel button, chp mtb move parachute button, chp mtb move cancel button
            chp mtb move walk button, (an enemy on the map), atk button b, (an enemy on the map), atk button a, (a while), atk button b 1
            """,
        ["a battle for occupied land"] = """
            (an enemy has occupied the land of another), (a region with an army), chp mtb move walk button, (an enemy on the map), atk button a, (a while), atk button c
            """,
        ["a battle for land to conquer"] = """
            (an enemy has occupied the land of another), (a region with an army), chp mtb move walk button, (an enemy on the map), atk button a, (a while), atk button d
            """,
        ["free land"] = """
            (free land nearby), (a region with an army), chp mtb move walk button, (the free land), eve button c,
                (the free land), eve button b, (the army there), chp mtb colonise, eve button a, eve button a
            """,
        ["country panel: the own country"] = """
            mui open country, gvm m1 change name, type X, act m2 1, gvm m1 change name, act m2 2
            gvm m1 change flag, act m4 button title 2, act m4 button flag 241, act m4 button search find, type pol, act m4 button search cancel, act m4 button a
            gvm m1 change color, act m8 button slider color, act m8 button slider darkness, act m8 button accept
            gvm m1 change color, act m8 button saved color, act m8 button saved color 0, act m8 button color overwrite, act m8 button saved color 0, act m8 button color apply
            act m8 button saved color 0, act m8 button color cancel, act m8 button saved color 0, act m8 button color remove, act m8 button cancel
            gvm m1 change ideology, act m9 button governance or ideology: Liberalism, act m9 button accept, gvm m1 change governance, act m9 button cancel
            gvm m1 change capital, uui region, act m10 button accept, gvm m1 change capital, act m10 button cancel
            """,
        ["country panel: its government"] = """
            mui open country, gvm title button 2, gvm m3 technology button 10, gvm m3 technology research button
            gvm title button 3, gvm m4 change taxes, gvm m4 change recruits, gvm m4 button control, gvm m4 disband recruits,
                act m5 button if, type 100, act m5 button a, gvm m4 disband recruits, act m5 button b
            gvm title button 4, gvm m5 button inputfield, type 5000, gvm m5 button buildings, gvm m5 button build, eve button a, gvm m5 button heal, eve button a, gvm m5 button destroy, eve button a
            gvm m5 button subjects 1, gvm m5 button upgrades, gvm m5 button add, eve button a, gvm m5 button remove, eve button a, mui wrn
            gvm title button 5, gvm m6 countries 2, gvm m6 offer alliance terminate, eve button a, gvm m6 countries 0,
                gvm m6 offer trade terminate, eve button a, gvm m6 offer trade, gvm m6 offer alliance
            gvm m6 countries 3, gvm m6 offer peace, gvm m6 countries 0, gvm m6 offer war, eve button a
            """,
        ["country panel: vassals and goals"] = """
            mui open country, gvm title button 6, gvm m7 vassal, act m7 button cancel, gvm m7 create vassal, act m7 button cancel
            gvm m7 vassal, act m7 button change flag, act m4 button b, act m7 button change color, act m8 button cancel,
                act m7 button change ideology, act m9 button cancel, act m7 button change governance, act m9 button cancel, act m7 button accept
            gvm title button 7, gvm m8 button add goal 0, act m9 button cancel, gvm m8 button add goal 1, act m9 button cancel, gvm m8 button add goal 2, act m9 button cancel
            gvm m8 button add goal 3, act m9 button cancel, gvm m8 button add goal 4, act m9 button governance or ideology, act m9 button accept, gvm m8 button edit goal, eve button a
            """,
        ["country panel: the world"] = """
            mui open map, mpb mapmode button 1
            """,
        ["country panel: other countries"] = """
            mui open diplomacy, dil filter order by armies, dil filter order by regions, dil filter order by relation,
                dil filter search find, type pol, dil filter search cancel, uui region, map small closeup
            dil country: Lithuania, mtb 4, mpb mapmode button 1, ctl ctr circle button owner b, ctl ctr negotiations close b
            uui country circle b, ctl ctr negotiations close b, ctl ctr circle button organization b, ctl ctr negotiations start b, mtb 4, ctl ctr go to country b, ttl back
            mpm negotiations, dio add an offer, dio close, dio add an offer, dio offer button, dio selected offer button, dio add an offer, dio filter button 3, dio offer button 6, dio send offer
            dio add an offer, dio offer button 6, dio require offer, dio add an offer, dio offer button 6,
                dio ultimatum offer, act m9 button governance or ideology: War, act m9 button accept, dio m1 ultimatum
            """,
        ["country panel: a suzerain"] = """
            (Germany is suzerain), mui open country, uui country circle a, ctl ctr negotiations close a, ctl ctr circle button organization a, ctl ctr negotiations close a
            ctl ctr circle button owner a, ctl ctr negotiations start a
            """,
        ["country panel: organizations and news"] = """
            mui open organizations, orl organization 2, orm m1 add offer button, orm offer disband, orm vote up, orm vote down, eve button b
            orm m1 add offer button, orm offer leave, orm m1 add offer button, orm m1 cancel offer button 1, orl organization 3, orm m1 add offer button, orm offer join
            orl organization 1, orm m1 add offer button, orm m1 title button 1, orm offer invite, act m12 button cancel, orm offer expel, act m12 button cancel, orm m1 title button 2
            orm offer peace, act m12 button cancel, orm offer peace break, act m12 button cancel, orm offer alliance, act m12 button cancel, orm offer alliance break, act m12 button cancel
            orm offer trade, act m12 button cancel, orm offer trade break, act m12 button cancel, orm offer pass, act m12 button cancel,
                orm offer pass break, act m12 filter search find, type pol, act m12 filter search cancel, act m12 country
            orl create organization, type X, act m11 button change flag, act m4 button a, act m11 button change type,
                act m9 button cancel, act m11 button accept, orl create organization, act m11 button cancel, orm member
            """,
        ["country panel: news"] = """
            mui open news, nwl title button 1, nwl news button, nwm vote up, nwm vote down, nwm vote none, nwm country, ttl back
            """,
        ["the pause menu"] = """
            mui open pau, pau main button data save, dat button slot 3, (a while), dat button delete, eve button a, dat open/close, pau main button data load, dat open/close
            pau main button settings, set button other 1, set open/close, pau main button manual, mnu button 2, mnu open/close
            pau lp button land 1, pau lp button sea 1, pau lp button sea custom, pau lp button edit sea, act m8 button accept
            pau lp button country border visible, pau lp button country border visible, pau lp button country border color 2,
                pau lp button country border color custom, pau lp button edit country border color, act m8 button accept
            pau lp button region border visible, pau lp button region border visible, pau lp button region border color 1,
                pau lp button region border color custom, pau lp button edit region border color, act m8 button accept
            pau lp button region transparency 1, pau rp button interface color 2, pau rp button uiposition 1, pau rp button game 0, pau rp button map 0
            pau main button menu, eve button b, pau main button quit, eve button b, pau main button screenshot, photo end
            mui open pau, pau main button view, uui mode 1, vie search find, type a, vie search cancel, uui item, uui all,
                map press, vie button photo, photo end, vie button quit, mui open pau, pau open/close, map closeup
            """,
        ["additional abilities"] = """
            arc open/close, arc button functions 1, arc open/close 1, arc addi mui button player, arc addi mui button player, (a region with an army), arc addi chp button 4, chp open/close
            arc open/close, arc button age 1, eve button a
            """,
        ["a turn"] = """
            mui open event, eve button a, mui eve accept all, eve button b, mui eve reject all, eve button b, mui eve remove all, eve button a
            mui open trn p, eve button a, trn p button boost, trn p button normal, trn p button skip, (the others have played), act open/close
            (victory), (a while), act m6 button a, (victory), (a while), act m6 button b, mui open trn p 1, eve button a,
                trn p button stop, (the others have played), act open/close, (victory), (a while), act m6 button c
            """,
        ["an evening"] = """
            mui open event, eve button a, (a region with an army), chp open/close hire troops, chp hire troop button 0, eve button b, chp hire troop button 0, chp open/close hire troops
            chp switch to region, chp switch to buildings, chp open/close build buildings, chp build building button 0, chp open/close build buildings
            chp switch to army, chp mtb move walk button, (an enemy on the map), atk button a, (a while), atk button b 1
            mui open country, gvm title button 2, gvm m3 technology button 10, gvm m3 technology research button, gvm title button 3, gvm m4 button control
            mtb 3, dil country: Ukraine, mpm negotiations, dio add an offer, dio offer button: Exchange regions, (own land), act m10 button accept, dio send offer, mtb 2
            orl create organization, type X, act m11 button accept, orm m1 add offer button, orm m1 title button 1,
                orm offer invite, act m12 country, orm m1 add offer button, orm m1 title button 0, orm offer disband, orm vote up
            mui bg 1, mui open trn p, eve button a, trn p button skip, (the others have played), act open/close
            (the capital), chp switch to statistics, chp mtb propaganda, act m0 button kind 1, act m0 button accept, chp open/close
            mui open trn p, eve button a, trn p button skip, (the others have played), act open/close
            """,
    };

    /// <summary>What no press brings about at once.</summary>
    static readonly Dictionary<string, Action<GamePlayScr>> happens = new()
    {
        ["(a region with an army)"] = game => game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", border),
        ["(a region at the border)"] = game => game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", border),
        ["(the capital)"] = game => game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", game.World.CapitalOf(poland)),
        ["(an enemy on the map)"] = game =>
        {
            // The index in the array of marks is the number of the region, so the first region
            // marked for an attack or a strike is taken. The marks depend on what is being
            // ordered: in the tours this event follows a press such as "chp mtb move walk button"
            // or "chp missile strike on army". Without any such mark FindIndex gives -1.
            int enemy = Array.FindIndex(game.MapView.LRegs_RegMvp_Ico, mark => mark is Icons.G_Move_Attack or Icons.G_Move_Strike);
            // The target is clicked as a region even though an army may stand there; "LandArmy" is
            // the other kind of click, used where the army itself is to be selected.
            game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", enemy);
        },
        ["(missiles and planes are ready)"] = game => game.World.LandReg_Missiles_MovePoints[border] = game.World.LandReg_Planes_MovePoints[border] = 1,
        ["(missiles stand at the border)"] = game =>
        {
            // Changes the world directly, where the tour "missiles" goes through the buttons of
            // the region panel. The move points are set to 1 in the same step, so whoever starts
            // from here needs no "(missiles and planes are ready)" afterwards.
            game.World.Upgrade_Do_Add('m', border, 0);
            (game.World.LandReg_Missiles[border], game.World.LandReg_Missiles_MovePoints[border]) = ("b0------", 1);
            // The click comes last, so that the region is selected when its upgrade and its
            // missiles are already in the world.
            game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", border);
        },
        ["(own land)"] = game => game.PressRegion(r => r >= 0 && game.World.LandReg_Owner_Currenting[r] == poland),
        ["(Germany is suzerain)"] = game => game.World.Country_DiplomaticOffer_Do_Receive(germany, poland, Offer.Declaration(Issue.BecomeVassal), PlayersAnswer.Accepted),
        ["(an enemy has occupied the land of another)"] = game =>
        {
            // Written straight into the world, without the panel in which a player changes his
            // ideology.
            game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)IdeologyType.Socialism;
            // Each neighbor of the border held by one of the two goes to the other: what russia
            // controls is occupied by belarus, and the reverse. Land that anybody else controls
            // stays as it is. Afterwards the enemy next door stands on land taken from a third
            // country, which the two battle tours need for their last buttons, "atk button c" and
            // "atk button d".
            foreach (int r in game.World.Map.LandReg_Neighbors[border].in_land)
                if (game.World.LandReg_Controller_ID[r] is russia or belarus) game.World.Region_Do_Occupy(r, game.World.LandReg_Controller_ID[r] == russia ? belarus : russia);
        },
        ["(free land nearby)"] = game =>
        {
            // The technology is given before the land is emptied, and both come before the army is
            // selected: "(the free land)" later looks for a region with the mark for colonising.
            game.World.SetTechnology(poland, TechnologyLine.Colonization, 0, '+');
            // The region must be Poland's own, lie beside the border and hold no living army, so
            // that the army at the border can walk in. First throws if there is no such neighbor,
            // which stops the tour here rather than at a later press.
            int left = game.World.Map.LandReg_Neighbors[border].in_land.First(r => game.World.LandReg_Owner_Currenting[r] == poland && !game.World.LandReg_Classes[r].Army.isAlive);
            // Ruin takes the land from its owner. "(the army there)" relies on that: after the
            // march it finds the region again as the neighbor whose owner is -1.
            game.World.Region_Do_Action(RegionAction.Ruin, left, Ground.Land, poland);
        },
        ["(the free land)"] = game => game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", Array.IndexOf(game.MapView.LRegs_RegMvp_Ico, Icons.G_Move_Colonise)),
        ["(the army there)"] = game => game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", game.World.Map.LandReg_Neighbors[border].in_land.First(r => game.World.LandReg_Owner_Currenting[r] == -1)),
        ["(victory)"] = game => game.Tell("winner", poland),
        ["(the others have played)"] = game => game.Until(() => game.Panel<TurnNotice>().IsOpen),
        ["(a while)"] = game => game.Frames(100),
    };

    /// <summary>
    /// Index of the land region around which many events are built. In the sample game an army must
    /// stand here, and the neighbors must include land of Poland without an army as well as land
    /// controlled by russia or belarus. With another number, or another map in the sample game,
    /// those events would find nothing to work on.
    /// </summary>
    const int border = 522;

    /// <summary>
    /// One row for each key, so that each tour runs and fails as a test of its own under its own
    /// name. The row holds just the name; Walk looks up the text. MemberData needs this to be
    /// public and static.
    /// </summary>
    public static IEnumerable<TheoryDataRow<string>> Tours => tours.Keys.Select(tour => new TheoryDataRow<string>(tour));

    /// <summary>A nervous hand doubles each press, and sees and saves the same as a calm one.</summary>
    [Theory, MemberData(nameof(Tours))]
    public void EachButtonCanBePressed(string tour) => Assert.Equal(Walk(tour, isNervous: false), Walk(tour, isNervous: true));

    /// <summary>What is shown after each press, and at last what would be saved.</summary>
    static List<string> Walk(string tour, bool isNervous)
    {
        // A new stage for each walk: the calm and the nervous run of one test must not share
        // anything, or the second would start from what the first has left behind.
        using var stage = new TestStage();
        // Begin wants the text of the tour, not its name, because it reads the first press.
        var scene = Begin(stage, tours[tour]);
        // Each entry starts with the press that led to it, so when the two lists differ, the first
        // differing entry names the press to look at. Steps that are passed over leave no entry at
        // all; if one run still waited for the computers where the other didn't, the lists would
        // differ in length and the test would fail.
        List<string> seen = [];
        // All presses go to the scene that Begin has made, even after a press that starts a game:
        // "menu: a scenario" ends with "ngm pla cp start" and is still looked at through the menu.
        foreach (string press in Presses(tours[tour]))
        {
            // Carried out in any case; the condition below decides only whether the result is
            // written down.
            Do(scene, press, isNervous);
            // How far the others have come is a matter of time.
            if (!press.StartsWith("trn p button", StringComparison.Ordinal) && scene is not GamePlayScr { World.ComputersPlay: true }) seen.Add($"{press}\n{scene.Seen()}");
        }
        // The saved game is compared last and may show a difference that no picture has shown. For
        // a tour of the menu it is empty in both runs and decides nothing.
        return [.. seen, Saved(scene)];
    }

    /// <summary>
    /// Yields the same living scene after each press, not a copy, so the caller has to look at it
    /// before he asks for the next one. Nothing happens until the sequence is read, and the
    /// caller's stage must last until then. Here tour is the name, whereas Begin takes the text.
    /// </summary>
    internal static IEnumerable<SharedScr> Scenes(TestStage stage, string tour)
    {
        // The opening scene itself isn't handed out: the first one yielded has already had its
        // first press.
        var scene = Begin(stage, tours[tour]);
        foreach (string press in Presses(tours[tour]))
        {
            // A calm hand, so no press is doubled here except those listed in bought.
            Do(scene, press, isNervous: false);
            yield return scene;
        }
    }

    /// <summary>
    /// A scene that isn't a game has nothing to save and gives an empty text instead of failing, so
    /// callers need not ask which kind they hold.
    /// </summary>
    internal static string Saved(SharedScr scene) => (scene as GamePlayScr)?.AsSaved() ?? "";

    /// <summary>The menu, or the game of the pictures.</summary>
    internal static SharedScr Begin(TestStage stage, string tour)
    {
        // These go to the menu and not to a game. Among the tours, "menu: around it" is the one
        // that presses the buttons of the five services.
        var pages = new Addresses
        {
            Versions = "http://127.0.0.1:9/",
            Telegram = "https://a.example/",
            Discord = "https://b.example/",
            YouTube = "https://c.example/",
            VK = "https://d.example/",
            QuizApp = "https://e.example/"
        };
        // The first press decides: "mmn button new game" opens the menu, while "mui open country"
        // or "(the capital)" opens the sample game. A new tour of the menu therefore has to begin
        // with a button whose name starts with mmn, whatever the tour itself is called.
        SharedScr scene = Presses(tour).First().StartsWith("mmn", StringComparison.Ordinal) ? new MainMenuScr(stage.Stage, pages) : Sample.Game(stage);
        // The first press needs a scene at rest just as the later ones do, so the scene settles
        // before it is handed over.
        Settle(scene);
        return scene;
    }

    /// <summary>What a second press brings once more. A calm hand that wants two of them presses twice, too.</summary>
    static readonly string[] bought = ["chp build building button", "chp add missile button", "chp add plane button", "chp hire troop button"];

    /// <param name="press">One word of a tour.</param>
    /// <param name="isNervous">The press is doubled.</param>
    internal static void Do(SceneController scene, string press, bool isNervous = false, float right = 0, float up = 0)
    {
        // The first letters tell the three kinds apart. A bracket means an event, looked up by its
        // full text including the brackets, and it needs a running game: in the menu the cast
        // fails. "type pol" sends "pol", as "type " is five letters long. Anything else is the
        // name of a button, which must be within reach at this moment; otherwise the test fails
        // and lists those that are.
        if (press[0] == '(') happens[press]((GamePlayScr)scene);
        else if (press.StartsWith("type ", StringComparison.Ordinal)) scene.Keyboard.Type(press[5..]);
        else if (scene.CanPress(press))
        {
            // The point is kept because the second tap of a nervous hand aims at the place and not
            // at the button. Tours leave right and up at 0; they are passed on to Press for
            // callers that want another spot.
            var (x, y) = scene.Press(press, right, up);
            // Eight frames lie between the two taps, so the first one may already have opened or
            // closed something by the time the second arrives.
            scene.Frames(8);
            // Prepares the scene as for a picture, so that the second tap meets what a player
            // would see by then.
            scene.BeforeDrawing();
            // Hits whatever now lies at that point. If a window has just opened there with a
            // button under the finger, this tap reaches it, and the walk then differs from the
            // calm one.
            if (isNervous) scene.Tap(x, y);
        }
        else Assert.Fail($"{press} can't be pressed, but these:\n{string.Join('\n', Reach.All(scene.Scene).Select(control => control.Sends).Distinct())}");
        // For these four buttons a second tap rightly has an effect: a nervous "chp hire troop
        // button 0" hires twice. The calm hand therefore presses once more, so that both runs end
        // alike. It asks first, since the button may be gone after the first press, for instance
        // when a question has opened. Events and typed words match none of the names and pass by.
        if (!isNervous && bought.Any(press.StartsWith) && scene.CanPress(press)) scene.Press(press);
        // Follows each kind of step, so the next one may rely on a scene at rest.
        Settle(scene);
    }

    /// <summary>
    /// Commas and line ends both separate, and spaces around a press are cut off, so a long line
    /// may go on in the next, indented as one likes. "mui open country, gvm title button 2," gives
    /// two presses, since empty pieces are dropped. For the same reason a name in a tour can't
    /// contain a comma.
    /// </summary>
    internal static IEnumerable<string> Presses(string tour) => tour.Split([',', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>
    /// Waits until nothing is loading any more. The menu is recognised by its type; every other
    /// scene must be a SharedScr, as the cast demands.
    /// </summary>
    static void Settle(SceneController scene)
    {
        // The frames come before the waiting: right after a press the work may not have begun, and
        // a condition asked at once could be met too early.
        scene.Frames(12);
        // The menu reads its maps beside the first picture, and the next scene is made beside this one.
        if (scene is MainMenuScr) scene.Until(() => scene.Tasks.Count == 0);
        else scene.Until(() => !((SharedScr)scene).Panel<LoadingScreen>().IsOpen);
        // Once more after the waiting, so that what is read from the scene next belongs to its
        // latest state.
        scene.BeforeDrawing();
    }

    /// <summary>What lies behind a window, what only Enter sends, and what needs a lesson, a goal reached or an exchange of land: their own tests press these.</summary>
    static readonly string[] elsewhere = ["mui bg", "act m8 button if", "act m2 button search end", "act m4 button search end", "tutorial continue", "tutorial map", "tutorial leave",
        "act m1 button apply", "act m10 button switch regions", "act m10 button switch occupations", "act m10 button switch deoccupations"];

    /// <summary>Only asked for by name: a new panel can land before its tour.</summary>
    [Fact(Explicit = true)]
    public void NoButtonIsLeftOut()
    {
        // The presses of all tours in one list; events and typed words are among them but match no
        // handler's name.
        string[] presses = [.. tours.Values.SelectMany(Presses)];
        var names =
            from scene in new SceneController[] { new MainMenuScr(stage.Stage), GamePlayScr.Open(stage.Stage, map: 0, new Dice(1)) }
            from handler in scene.Handlers.Methods
            where !handler.Value.GetCustomAttribute<ButtonAttribute>()!.OnlyCode
            select handler.Key;
        // A handler counts as pressed if a tour has its exact name, its name with a choice after a
        // colon, or its name with a whole number. "set button other 1" thus covers "set button
        // other", and "act m9 button governance or ideology: War" covers the name before the
        // colon. "eve button a" doesn't cover a handler called "eve button", since a is no number.
        // Names that both scenes know are counted once, and those in elsewhere must match exactly
        // to be left out.
        string[] left = [.. names.Distinct().Except(elsewhere).Where(name => !presses.Any(press => press == name || press.StartsWith(name + ": ", StringComparison.Ordinal)
            || press.StartsWith(name + " ", StringComparison.Ordinal) && int.TryParse(press[(name.Length + 1)..], out _)))];
        // All missing names are told at once, one on each line, so that a tour can be written from
        // the message.
        if (left.Length > 0) Assert.Fail(string.Join('\n', left));
    }
}

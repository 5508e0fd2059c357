/*
 * Opens and closes the region panel and leads the player's presses to its pages. What is looked at
 * comes from Game.Selection, so a region or army has to be selected before the panel opens. The
 * button methods pass a page to Show, mostly by way of TurnTo; Show sets Page and CH_P_Owner_ID,
 * places the actions through ShowActions and calls Refresh, which fills the page and calls
 * ShowHalves for the round buttons.
 */
using Engine;

namespace Game;

// The panel of a region and of the army in it: opening, closing, and the way from page to page.
public sealed partial class RegionPanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>Whose land it is, or whose army.</summary>
    public int CH_P_Owner_ID;

    /// <summary>
    /// Asked anew on each use, so it follows the selection and any change of rule over the land.
    /// </summary>
    internal bool ControlsShown => World.Governs(Own, Game.Selection.ShownSite);

    [Button("chp open/close")]
    void RegionOpenClose()
    {
        if (IsOpen) Close();
        else OpenRegionPanel();
    }

    [Button("chp click on region", OnlyCode = true)]
    void RegionClicked(ButtonRun run)
    {
        OpenRegionPanel();
        // PageOfNextRegion is kept by Show: after Buildings or Statistics the next region opens
        // there, after a garrison or weapons it opens with the upgrades.
        TurnTo(PageOfNextRegion, run);
    }

    [Button("chp click on army", OnlyCode = true)]
    void ArmyClicked()
    {
        OpenRegionPanel();
        // Goes to Show directly, without the sound of switching. The army page leaves
        // PageOfNextRegion alone, so the next region still opens as before.
        Show(Army);
    }

    public override Node Main => CH_P_Main;
    public override IEnumerable<Node> Layers => [MUI_P_MainPanel_BelowGradient, CH_P_Main];

    /// <summary>The main bar stays, and the map can be pressed.</summary>
    public override bool TakesRoomOf(Node layer) => layer == Game.MainScreen.MUI_P_MainPanel_Buttons;
    public override Color? Shade => Game.CataloguePanel.Behind;
    public override void Leave()
    {
        Game.CataloguePanel.CloseCatalogues();
        CH_P_Do_Off_All_Hints();
    }

    void OpenRegionPanel()
    {
        Game.CataloguePanel.CloseCatalogues();
        Open();
        // The labels of the hints have no words of their own until this has run.
        NameSigns();
        Game.MapView.BringIntoSight(Game.MapView.PlaceOf(Game.Selection.ShownSite));
    }

    /// <summary>
    /// Unlike Leave, this also lets the map come back from where OpenRegionPanel brought it.
    /// </summary>
    public override void Closed()
    {
        Game.CataloguePanel.CloseCatalogues();
        Game.MapView.ComeBack();
    }

    /// <summary>
    /// ShowHalves hides this button when the owner's number is negative, so a press on it carries a
    /// real country.
    /// </summary>
    [Button("chp mtb country")] void GoToCountry() => Game.Panel<CountryPanel>().GoTo(CH_P_Owner_ID);
    [Button("chp mtb propaganda")] void OpenPropaganda() => Game.Panel<PropagandaWindow>().OpenFor(Game.Selection.Shown);
    [Button("chp switch to region")] void SwitchToRegion(ButtonRun run) => TurnTo(PageOfNextRegion, run);
    [Button("chp switch to upgrades")] void SwitchToUpgrades(ButtonRun run) => TurnTo(Upgrades, run);
    [Button("chp switch to buildings")] void SwitchToBuildings(ButtonRun run) => TurnTo(Buildings, run);
    [Button("chp switch to statistics")] void SwitchToStatistics(ButtonRun run) => TurnTo(Statistics, run);
    [Button("chp switch to garrison")] void SwitchToGarrison(ButtonRun run) => TurnTo(Garrison, run);
    [Button("chp switch to missiles")] void SwitchToMissiles(ButtonRun run) => TurnTo(Missiles, run);
    [Button("chp switch to planes")] void SwitchToPlanes(ButtonRun run) => TurnTo(Planes, run);

    void TurnTo(RegionPage page, ButtonRun run)
    {
        Stage.Speaker.Play(AUD_UI_Switched_Light);
        // The sound is played here and the run is told so, then the page changes.
        run.HasSounded = true;
        Show(page);
    }

    /// <summary>The round buttons on the left: whose it is, the region, and the army in it or the price of a new one.</summary>
    void ShowHalves()
    {
        // Needs Page and CH_P_Owner_ID as Show has set them. Owner and occupant are looked up for
        // land alone and are -1 elsewhere, which the tests below take as nobody.
        bool isArmy = Page == Army, isLand = Game.Selection.ShownKind == Ground.Land, hasArmy = World.HasArmy(Game.Selection.ShownSite);
        int owner = isLand ? World.LandReg_Owner_Currenting[Game.Selection.Shown] : -1, occupant = isLand ? World.LandReg_Occupant_Current[Game.Selection.Shown] : -1;
        CH_P_MTB_Button_Country_Flag.Shown = CH_P_Owner_ID >= 0;
        if (CH_P_Owner_ID >= 0)
        {
            (CH_P_MTB_Button_Country_Flag.Picture, CH_P_MTB_Button_Country_Flag.Ring) =
                (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[CH_P_Owner_ID]), Game.MapView.ColorOfRelation(Own, CH_P_Owner_ID));
            CH_P_MTB_Button_Country_Flag.Hint(World.Country_Do_Return_Name(CH_P_Owner_ID));
        }
        CH_P_MTB_Button_Occupant_Flag.Shown = occupant >= 0 && !isArmy;
        if (occupant >= 0)
            (CH_P_MTB_Button_Occupant_Flag.Picture, CH_P_MTB_Button_Occupant_Flag.Color) =
                (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[occupant]), Game.MapView.ColorOfRelation(Own, occupant));

        CH_P_MTB_Button_Region_IMG.Shown = owner >= 0;
        CH_P_MTB_Button_Region_IMG.Chosen = !isArmy;
        CH_P_MTB_Button_Colonise_IMG.Shown = isLand && World.CanColonise(Own, Game.Selection.Shown);
        // Reads what the lines above have just set, so it must stay below them. With neither
        // button in sight, the army moves up from place 2 to place 1 and leaves no gap.
        bool isAlone = !CH_P_MTB_Button_Region_IMG.Shown && !CH_P_MTB_Button_Colonise_IMG.Shown;

        CH_P_MTB_Button_Army_IMG.Shown = hasArmy || World.CanHireArmy(Own, Game.Selection.ShownSite);
        CH_P_MTB_Button_Army_IMG.Chosen = isArmy;
        CH_P_MTB_Button_Army_IMG.Picture = isLand ? Game.CataloguePanel.G_Ico_Map_General_ico_Selected : Game.CataloguePanel.G_Ico_Map_Admiral_ico_Selected;
        PlaceCircle(isAlone ? 1 : 2, CH_P_MTB_Button_Army_IMG);
        CH_P_MTB_Button_Army_Troops_TXT.Text = hasArmy ? $"{World.Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(Game.Selection.Shown, Game.Selection.ShownKind)}" : "";
        // The button also stands where an army could be hired; then it wears the plus and the
        // price in place of the number of divisions.
        CH_P_MTB_Button_Army_Price_GOB.Shown = CH_P_MTB_Button_Army_Plus.Shown = CH_P_MTB_Button_Army_IMG.Shown && !hasArmy;
        (CH_P_MTB_Button_Army_Price_1_TXT.Text, CH_P_MTB_Button_Army_Price_2_TXT.Text) = TextsOf(World.PriceOfDivision(Own, 0));
        Game.Panel<Additions>().Offer(isArmy);
    }

    /// <summary>Of a division. Only socialists pay no gold for it.</summary>
    internal static (string Gold, string Recruits) TextsOf(Cost price) => (price.Gold == 0 ? "☭" : $"{price.Gold}", $"{price.Recruits}");

    /// <summary>From the right; what is null can't be done here.</summary>
    void ShowActions(params Button?[] actions)
    {
        // Everything is hidden first, as the page before may have had other actions.
        foreach (var action in ActionsOfPanel) action.Shown = false;
        int place = lastPlace;
        foreach (var action in actions)
        {
            // What is missing takes up no place. With leaving and healing both possible they stand
            // at 8 and 7; with leaving null, healing stands at 8.
            if (action is null) continue;
            action.Shown = true;
            PlaceCircle(place--, action);
        }
    }

    /// <summary>The title shines up when it begins to say something else.</summary>
    internal void Retitle(string title)
    {
        // Holds until the next Refresh, which writes the title of the page again.
        CH_P_Title_Text.Text = title;
        Game.MainScreen.Flash(Color.White, CH_P_Title_Text);
    }
}

namespace Game;

partial class GamePlayScr
{
    /// <summary>From back to front. A new panel is a line here.</summary>
    protected override Panel[] MakePanels() =>
    [
        new MapView(this, Stage, World.Game_MapForSet_ID),
        new MainScreen(this),
        new EventsBar(this),
        new RegionPanel(this),
        new ArmyPage(this),
        new RegionPages(this),
        new RegionWeapons(this),
        new CataloguePanel(this),
        new Selection(this),
        new Pause(this),
        new MapModes(this),
        new PhotoMode(this),
        new BattlePanel(this),
        new StrikePanel(this),
        new Arcade(this),
        new Additions(this),
        new TurnPanel(this),
        new SmallMap(this),
        new CountryPanel(this),
        new IdentityPage(this),
        new EconomicsPage(this),
        new TechnologiesPage(this),
        new LawsPage(this),
        new NameWindow(this),
        new AmountWindow(this),
        new ChoiceList(this),
        new RegionPicker(this),
        new TurnNotice(this),
        new EndNotice(this),
        new Inspection(this),
        new SettingsPanel(this),
        new Manual(this),
        new SavedSlots(this, new SlotWords(Empty: 5, Load: (24, 30), Overwrite: (23, 29), Delete: (22, 28)), SaveInSlot),
        new FlagPicker(this),
        new ColorPicker(this),
        new QuestionDialog(this),
        new EventLetters(this),
        new FrameCounter(this),
        new LoadingScreen(this),
        new WarningStrip(this),
    ];
}

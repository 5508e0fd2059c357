/*
 * Spends the player's gold on buildings or upgrades across his regions, or has them destroyed or
 * removed. The player sets a sum, picks one of two subjects and ticks kinds of it; the subject
 * decides which ticks and action buttons are shown. Building, restoring and adding go through
 * Invest, which needs funds and lowers them by what was paid. Destroying and removing go straight
 * to AskFor, which has every action confirmed before it runs and refreshes the frame afterwards.
 * Sum and ticks are read when the player confirms, not when the button is pressed.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Gold for all regions at once: how much, on buildings or upgrades, on which kinds of them, and what to do.</summary>
public sealed class InvestmentPage(GamePlayScr game) : GovernmentPage(game)
{
    static readonly string[] subjectIcons = ["gi:factory", "gi:brick-wall"];
    static readonly string[] buildingIcons = [G_Ico_Gold, G_Ico_Food, G_Ico_Recruits, "gi:factory"],
        upgradeIcons = [G_Ico_Upgrade_Barrack, G_Ico_Upgrade_Port, G_Ico_Upgrade_Garrison, "gi:brick-wall"];

    readonly TextField CRN_P_GVM_M5_Funds_IF = new("gvm m5 button inputfield") { OnlyDigits = true, Style = TextStyle.Value, Icon = G_Ico_Gold, Longest = 9 };
    readonly Choice[] CRN_P_GVM_M5_Funds_Subjects_OUTs = Many(2, i => new Choice("gvm m5 button subjects", subjectIcons[i], Look.Stack));
    /// <summary>
    /// Only the first kind starts ticked, so an action has something to work on from the beginning.
    /// The index of a choice is also its place among the letters that Chosen picks from.
    /// </summary>
    readonly Choice[] CRN_P_GVM_M5_Subjects_Buildings_OUTs = Many(4, i => new Choice("gvm m5 button buildings", buildingIcons[i], Look.Tick) { Chosen = i == 0 }),
        CRN_P_GVM_M5_Subjects_Upgrades_OUTs = Many(4, i => new Choice("gvm m5 button upgrades", upgradeIcons[i], Look.Tick) { Chosen = i == 0 });

    /// <summary>For buildings, and for upgrades.</summary>
    readonly Node[] CRN_P_GVM_M5_Funds_Subjects_GOBs = Many(2, _ => new Node());

    /// <summary>Each player at the same screen has his own.</summary>
    readonly int[] CRN_P_GVM_M5_Funds_INT = new int[World.Scene_NumberOf_Countries];
    /// <summary>
    /// A reference into the array, not a copy: assigning to Funds writes the entry of the country
    /// that Own names at that moment.
    /// </summary>
    ref int Funds => ref CRN_P_GVM_M5_Funds_INT[Own];

    public override int Section => 4;

    public override void Layout()
    {
        const float half = (Inner - 12) / 2, kindsHeight = 153;
        Main.Holds(new Column(gap: 3)
        {
            Texts[InvestmentWord.Investment].As(TextStyle.Caption),
            new Node().On(Surface.Well).Size(0, 54).Holds(Texts[InvestmentWord.Funds].As(TextStyle.Row).Inside(left: 10, right: 4, top: 6), CRN_P_GVM_M5_Funds_IF.Inside(left: 7, right: 7, top: 22)),
            new Node().Size(0, 4),
            Texts[InvestmentWord.Purpose].As(TextStyle.Caption),
            new Row { CRN_P_GVM_M5_Funds_Subjects_OUTs.Say([Texts[InvestmentWord.InBuildings], Texts[InvestmentWord.InUpgrades]]) }.Size(0, 59),
        }.Size(half).Inside(left: 0, top: 2, bottom: 0));
        // Both subjects fill the same space, one over the other, so just one of them may be shown
        // at a time.
        Main.Holds(CRN_P_GVM_M5_Funds_Subjects_GOBs.Select(subject => subject.Inside(0, 0, 0, 0)));
        // The kinds are named by counting on from the heading: Buildings + 1 names the first and
        // Buildings + 4 the fourth. The order in InvestmentWord must therefore match that of the
        // icons.
        Subject(0, InvestmentWord.Buildings, CRN_P_GVM_M5_Subjects_Buildings_OUTs, new Row
        {
            new Button("gvm m5 button heal", G_Ico_Heal) { IconColor = Col_Event_Positive }.Says(Texts[InvestmentWord.Restore]),
            new Button("gvm m5 button destroy", "ph:trash-fill").Says(Texts[InvestmentWord.Destroy]),
        }, new Button("gvm m5 button build", "gi:flat-hammer", Look.Main).Says(Texts[InvestmentWord.Build]));
        Subject(1, InvestmentWord.Upgrades, CRN_P_GVM_M5_Subjects_Upgrades_OUTs, new Row { new Button("gvm m5 button remove", "ph:trash-fill").Says(Texts[InvestmentWord.Remove]) },
            new Button("gvm m5 button add", "ph:plus-bold", Look.Main).Says(Texts[InvestmentWord.Add]));
        Main.Holds(Texts[InvestmentWord.Actions].As(TextStyle.Caption).Inside(left: 0, right: 0, top: kindsHeight + 14));
        // The choice has to be made first, because ShowSubject reads it to decide which half is
        // seen.
        Choose(CRN_P_GVM_M5_Funds_Subjects_OUTs, 0);
        ShowSubject();

        // The names of its kinds follow its own.
        void Subject(int subject, InvestmentWord name, Choice[] kinds, Row others, Button main) => CRN_P_GVM_M5_Funds_Subjects_GOBs[subject].Holds(
            new Column { Texts[name].As(TextStyle.Caption), kinds.Select((kind, i) => kind.Says(Texts[name + 1 + i]).Size(0, 32.2f)) }.Size(half, kindsHeight).Inside(right: 0, top: 2),
            new Column { main.Size(0, 37), others.Size(0, 36) }.Inside(left: 0, right: 0, bottom: 5));
    }

    void ShowSubject()
    {
        for (int i = 0; i < 2; i++) CRN_P_GVM_M5_Funds_Subjects_GOBs[i].Shown = CRN_P_GVM_M5_Funds_Subjects_OUTs[i].Chosen;
    }

    /// <summary>
    /// Gold may have been spent elsewhere since, so the sum is cut down again to what is left.
    /// </summary>
    public override void Refresh() => SetFunds(Funds);

    /// <summary>Never more than there is.</summary>
    void SetFunds(int gold)
    {
        // Fractions of gold are dropped: with 120.7 in the treasury, 500 becomes 120. The inner
        // Max keeps the upper bound from falling below 0 when the country is in debt, as Clamp
        // throws if its bounds are crossed.
        Funds = Math.Clamp(gold, 0, Math.Max(0, (int)World.Gold(Own)));
        // The field is written only where it differs from the number, so "007" turns into "7"
        // while a plain "7" is left alone.
        if (CRN_P_GVM_M5_Funds_IF.Text != $"{Funds}") CRN_P_GVM_M5_Funds_IF.Text = $"{Funds}";
    }

    [Button("gvm m5 button inputfield")]
    void FundsTyped(ButtonRun run)
    {
        run.HasSounded = true;
        // No limit is set on reading, as SetFunds cuts the amount to the gold at hand.
        SetFunds(AmountIn(CRN_P_GVM_M5_Funds_IF, int.MaxValue));
    }

    [Button("gvm m5 button subjects")]
    void SubjectPressed()
    {
        Choose(CRN_P_GVM_M5_Funds_Subjects_OUTs, TakePressed(CRN_P_GVM_M5_Funds_Subjects_OUTs));
        ShowSubject();
    }

    [Button("gvm m5 button buildings")] void BuildingsPressed() => Switch(CRN_P_GVM_M5_Subjects_Buildings_OUTs);
    [Button("gvm m5 button upgrades")] void UpgradesPressed() => Switch(CRN_P_GVM_M5_Subjects_Upgrades_OUTs);

    static void Switch(Choice[] kinds)
    {
        // The ticks are independent of each other: several kinds may be chosen, or none. A
        // negative index means that none was pressed.
        if (TakePressed(kinds) is >= 0 and var kind) kinds[kind].Chosen = !kinds[kind].Chosen;
    }

    string Buildings => Chosen(CRN_P_GVM_M5_Subjects_Buildings_OUTs, World.BuildingKinds, all: World.BuildingKinds);
    /// <summary>
    /// Here the fourth tick doesn't stand for the letters themselves but for the codes that the
    /// rules list.
    /// </summary>
    string Upgrades => Chosen(CRN_P_GVM_M5_Subjects_Upgrades_OUTs, World.UpgradeKinds, all: World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes);

    /// <summary>
    /// Keeps the letters whose choice is ticked: with "ABC" and the first and third ticked it gives
    /// "AC". The fourth choice overrules the others and gives all; with nothing ticked the result
    /// is empty. There may be no more letters than choices.
    /// </summary>
    static string Chosen(Choice[] kinds, string letters, string all) => kinds[3].Chosen ? all : string.Concat(letters.Where((_, kind) => kinds[kind].Chosen));

    [Button("gvm m5 button heal")] void Restore() => Invest(Heading.RepairBuildings, Phrase.RepairBuildings, funds => World.RestoreBuildings(Own, funds, Buildings), AUD_Building_Built);
    [Button("gvm m5 button build")] void Build() => Invest(Heading.BuildBuildings, Phrase.BuildBuildings, funds => World.BuildBuildings(Own, funds, Buildings), AUD_Building_Built);
    [Button("gvm m5 button add")] void Add() => Invest(Heading.AddUpgrades, Phrase.AddUpgrades, funds => World.AddUpgrades(Own, funds, Upgrades), AUD_Upgrade_Added);
    [Button("gvm m5 button destroy")] void Destroy() => AskFor(Heading.DestroyBuildings, Phrase.DestroyBuildings, () => World.DestroyBuildings(Own, Buildings), AUD_Building_Destroyed);
    [Button("gvm m5 button remove")] void Remove() => AskFor(Heading.RemoveUpgrades, Phrase.RemoveUpgrades, () => World.RemoveUpgrades(Own, Upgrades), AUD_Upgrade_Removed);

    void Invest(Heading heading, Phrase phrase, Func<int, Outcome> act, string sound)
    {
        // Without a whole piece of gold set aside the player is warned and not even asked.
        if (Funds < 1) Say(Warning.NoFunds);
        else AskFor(heading, phrase, () =>
        {
            // What was paid is measured on the treasury itself: if it goes from 250 to 190, funds
            // of 100 fall to 40. The gold must be read before the action, or the difference would
            // be lost.
            float before = World.Gold(Own);
            var outcome = act(Funds);
            // Nothing has been paid where nothing costs.
            Funds -= (int)(before - World.Gold(Own));
            // The price is told only if Tell answers true for the outcome.
            if (Game.MainScreen.Tell(outcome)) Say($"{Texts[Warning.Spent]}{outcome.Price.Gold:0.#}");
        }, sound);
    }

    void AskFor(Heading heading, Phrase phrase, Action act, string sound) => Ask(Sure(heading, phrase, () =>
    {
        act();
        Frame.Refresh();
    }, sound));
}

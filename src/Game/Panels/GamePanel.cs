using Engine;

namespace Game;

/// <summary>A panel of a running game. It asks the world, gives it orders, and listens to what it tells.</summary>
public abstract class GamePanel(GamePlayScr game) : Panel(game)
{
    internal readonly GamePlayScr Game = game;
    internal World World => Game.World;
    internal override LanguageScr Texts => Game.Texts;

    /// <summary>The country that the player leads now.</summary>
    internal int Own => World.Scene_Country_Currenting_ID;

    /// <summary>A press that was meant for what stood there before decides nothing.</summary>
    internal void WakeLater(Button[] choices, float seconds)
    {
        foreach (var choice in choices) choice.Off = true;
        Tasks.Start(new FrameTask(Wake()));

        IEnumerator<Wait> Wake()
        {
            yield return new Wait(seconds);
            foreach (var choice in choices) choice.Off = false;
        }
    }

    protected void Say(Warning warning) => Say(Texts[warning]);

    internal Question About(Heading heading, string text, params Answer[] answers) => new(Texts[heading], text, answers);
    internal Question About(Heading heading, Phrase phrase, params Answer[] answers) => About(heading, Texts[phrase], answers);
    internal Question With(string picture, Heading heading, Phrase phrase, params Answer[] answers) => About(heading, phrase, answers) with { Picture = picture };

    /// <summary>Yes or no.</summary>
    internal Question Sure(Heading heading, string text, Action deed, string sound = "") => About(heading, text, Yes(deed) with { Sound = sound }, No);
    internal Question Sure(Heading heading, Phrase phrase, Action deed, string sound = "") => Sure(heading, Texts[phrase], deed, sound);

    /// <summary>Nobody gives up his country by a press that was meant for something else: gold and Enter keep it.</summary>
    /// <param name="order">What the deed does to the world.</param>
    /// <param name="reach">To how many regions it reaches at most.</param>
    internal void DoUnlessItIsTheEnd(Action<World> order, int reach, Action deed)
    {
        if ((World.EndBy(order, reach, Own) ?? World.EndByOffersAnd(order, reach, Own)) is not { } left) deed();
        else Ask(new Question(World.Country_Do_Return_Name(Own), Texts[Phrase.TheEnd + (int)left], No, Yes(deed)) { Picture = IssueRule.Of(Issue.Capitulate).Picture });
    }

    /// <summary>Leads from a question to where its matter is settled.</summary>
    internal Answer GoToTechnologies => new(G_Ico_Technologies, Texts.Other_GoToTechnologies_S, () =>
    {
        Game.Panel<CountryPanel>().Show<TechnologiesPage>();
        return null;
    });

    // What stands above them.
    internal (string Icon, string Words) TitleOfEvent => (G_Ico_Event, Texts[TitleWord.Event]);
    internal (string Icon, string Words) TitleOfInformation => (G_Ico_Information, Texts[TitleWord.Information]);
    internal (string Icon, string Words) TitleOfLetter(int country) =>
        (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]), Texts[TitleWord.Letter] + World.Country_Do_Return_Name(country));

    /// <summary>For what the settings let the player do without a question.</summary>
    /// <param name="confirmation">0 end of turn, 1 new army, 2 army disbanded, 3 divisions disbanded, 4 upgrade raised, 5 upgrade removed, 6 building destroyed.</param>
    internal void AskOrDo(Question question, int confirmation)
    {
        if (Asks(confirmation)) Ask(question);
        else Game.Panel<QuestionDialog>().Do(question);
    }

    internal bool Asks(int confirmation) => !World.Game_Is_Tutorial && Game.IsOn($"SET_P_Confirmations_{confirmation}");
}

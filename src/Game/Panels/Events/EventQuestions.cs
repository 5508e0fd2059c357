/*
 * Turns an issue word into a question with its heading, text and answers. Ask and AskOrDo first
 * store the word and its number in the EVE_P_Issue fields, then QuestionAbout builds the question
 * from these and from what is selected in the game. The answers carry deeds that read the same
 * fields and selection when they run, so both must still fit the question at that time. AskOrDo
 * skips the asking where the settings allow it and passes the same question on to be done.
 */
using Engine;

namespace Game;

// Every matter of the dialog: its heading, what it says, and the answers.
public sealed partial class Questions(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// Builds the question anew at each call, so prices, wording and answers follow the present
    /// selection. Texts are chosen by the same conditions that the deeds use: with a whole army
    /// meant, "chp mtb heal" takes heading 27 and phrase 33, otherwise 28 and 34. Change condition
    /// and deed together, or the player agrees to something other than what happens. An unknown
    /// word gives null.
    /// </summary>
    internal Question? QuestionAbout(string issue) => issue switch
    {
        "mui turn complete" => Sure(8, Phrase(13), Game.EventLetters.EndTurn),
        "mui open event" => Game.EventLetters.QuestionOfEvent(),
        "eve accept all" => Sure(49, Phrase(56), () => Game.EventLetters.AnswerAllEvents("events accept all")),
        "eve reject all" => Sure(49, Phrase(57), () => Game.EventLetters.AnswerAllEvents("events reject all")),
        "eve remove all" => Sure(49, Phrase(58), Game.EventLetters.RemoveAllEvents),


        "chp hire army" => Sure(9, $"{Phrase(14)}\n\n{Phrase(IsSocialist ? 18 : 16)}", HirePlayersArmy),
        "chp mtb heal" => Sure(IsWholeArmy ? 27 : 28, $"{Phrase(IsWholeArmy ? 33 : 34)}{Amount}\n\n{Phrase(18)}", HealDivisions, AUD_Troop_Hired),
        "chp mtb heal buildings" => Sure(42, $"{Phrase(AreAllBuildings ? 59 : 60)}{Amount}\n\n{Phrase(17)}", HealBuildings, AUD_Troop_Hired),
        "chp mtb disband" => Sure(IsWholeArmy ? 10 : 11, $"{Phrase(IsWholeArmy ? 19 : 20)}\n\n{Phrase(21)}{Amount}", Disband, AUD_Troop_Disbanded),
        "chp upgrade upgrade" => Sure(12, DescriptionOfUpgrade, RaiseUpgrade, AUD_Upgrade_Upgraded) with { Picture = PictureOfUpgrade },
        "chp destroy upgrade" => Sure(13, Phrase(22), DestroyUpgrade, AUD_Upgrade_Removed),
        "chp destroy building" => Sure(14, Phrase(23), DestroyBuilding, AUD_Building_Destroyed),
        "chp destroy missile" => Sure(25, Phrase(31), () => Decommission(World.LandReg_Missiles, "chp refresh missiles"), AUD_Upgrade_Removed),
        "chp destroy plane" => Sure(26, Phrase(32), () => Decommission(World.LandReg_Planes, "chp refresh planes"), AUD_Upgrade_Removed),


        "chp no technology" => With(G_Ico_Technologies, 48, Phrase(54), Accept),
        "chp no barrack" => With(G_Ico_Upgrade_Barrack, 29, $"{Phrase(35)}{Texts.ColoredWords_Ss[8]}{MissingBarrack.Price}", Accept, AddBarrack),

        "colonise" => With(G_Ico_Colonise, 2, Phrase(6),
            new Answer(G_Ico_Colonise, Texts.Other_ColoniseRegion_S, ColoniseAndMove) { Sound = AUD_Army_Moved_Walk },
            new Answer(G_Ico_Move, Texts.Other_MoveToRegion_S, MoveWithoutColonising) { Sound = AUD_Army_Moved_Walk },
            Cancel),
        "chp colonise" => With(G_Ico_Colonise, 2, Phrase(7),
            new Answer(G_Ico_Colonise, Texts.Other_ColoniseRegion_S, Colonise) { Sound = AUD_Army_Moved_Walk },
            Cancel),
        "decolonise" => With(G_Ico_Ruin, 4, Phrase(9), new Answer(G_Ico_Ruin, Texts.Other_LeaveRegion_S, LeaveRegion), Cancel),

        "talk to region" => About(0, $"{Phrase(World.LandReg_Occupant_Current[Game.Selection.Scene_Region_Selected_B_ID_Currenting] < 0 ? 3 : 47)}\n\n{Phrase(4)}", AskForPassage, Cancel),
        "talk to army" => About(0, $"{Phrase(48)}\n\n{Phrase(4)}", AskForPassage, Cancel),
        _ => null,
    };

    /// <summary>Yes or no.</summary>
    Question Sure(int heading, string text, Func<IEnumerator<Wait>?> deed, string sound = "") => About(heading, text, Yes(deed, sound), No);

    /// <summary>
    /// The heading is an index into the subtitles, and the answers keep the order in which they are
    /// passed.
    /// </summary>
    Question About(int heading, string text, params Answer[] answers) => new(Texts.EVE_P_SubTitles_Ss[heading], text, answers);

    /// <summary>
    /// Builds on About and sets the picture on a copy of its question.
    /// </summary>
    internal Question With(string picture, int heading, string text, params Answer[] answers) => About(heading, text, answers) with { Picture = picture };

    internal string Phrase(int number) => Texts.Phrases_Ss[number];

    /// <summary>The price or refund that who has asked has found out.</summary>
    string Amount => $": ({String_Do_Return_Number_With_Spaces(EVE_P_Issue_ID)})";

    /// <summary>What it is about: an issue word, the number of the thing, where it has one, and "event", "confirmation", "offer" or "information".</summary>
    public string EVE_P_Issue_Type = "";
    /// <summary>
    /// Its meaning depends on the issue word. For healing it is the price, which Amount shows and
    /// the deed charges; for upgrades, buildings and weapons it is the slot or place; for "chp no
    /// barrack" it is the index of the troops whose barrack level is looked up.
    /// </summary>
    public int EVE_P_Issue_ID;
    /// <summary>
    /// Decides the title in TitleOf. AskOrDo leaves it as it was, since it sets the word and number
    /// alone.
    /// </summary>
    public string EVE_P_Issue_If_Is_Event_Confirmation_Offer_Information = "confirmation";

    /// <summary>
    /// The fields must be set before QuestionAbout runs, because texts such as Amount and
    /// DescriptionOfUpgrade read the number while the question is being built.
    /// </summary>
    public void Ask(string issue, int id = -1, string kind = "confirmation")
    {
        (EVE_P_Issue_Type, EVE_P_Issue_ID, EVE_P_Issue_If_Is_Event_Confirmation_Offer_Information) = (issue, id, kind);
        // For a word without a question nothing is asked, though the fields above have already
        // changed.
        if (QuestionAbout(issue) is { } question) Ask(question with { Title = TitleOf(kind) });
    }

    (string Icon, string Words) TitleOf(string kind) => kind switch
    {
        "event" => (G_Ico_Event, Texts.EVE_P_Titles_Ss[0]),
        "offer" when EVE_P_Issue_SenderOfOffer_Type == 'o' => (GamePlayScr.FlagPicture(World.Org_Classes[EVE_P_Issue_SenderOfOffer_ID].Org_ID_Of_Flag), Texts.EVE_P_Titles_Ss[2] + World.Org_Classes[EVE_P_Issue_SenderOfOffer_ID].Org_Name),
        "offer" => (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[EVE_P_Issue_SenderOfOffer_ID]), Texts.EVE_P_Titles_Ss[2] + World.Country_Do_Return_Name(EVE_P_Issue_SenderOfOffer_ID)),
        "information" => (G_Ico_Information, Texts.EVE_P_Titles_Ss[3]),
        _ => Game.TitleOfQuestions,
    };

    /// <summary>Who has sent the offer, or holds the land where passage is needed.</summary>
    public int EVE_P_Issue_SenderOfOffer_ID;
    /// <summary>
    /// With 'o' the sender's number is an index into the organizations; TitleOf takes it for a
    /// country with other letters. Number and letter therefore have to be set together.
    /// </summary>
    public char EVE_P_Issue_SenderOfOffer_Type = 'c';
    public int EVE_P_Issue_Ultimatum_ID;

    /// <summary>For what the settings let the player do without a question.</summary>
    /// <param name="confirmation">0 end of turn, 1 new army, 2 army disbanded, 3 divisions disbanded, 4 upgrade raised, 5 upgrade removed, 6 building destroyed.</param>
    public void AskOrDo(string issue, int id, int confirmation)
    {
        // With the confirmation switched on, this is a plain Ask of the kind "confirmation".
        if (Asks(confirmation)) Ask(issue, id);
        else
        {
            (EVE_P_Issue_Type, EVE_P_Issue_ID) = (issue, id);
            // Builds the question even though it isn't asked, because the deed hangs on its
            // answers. The word must be one that QuestionAbout knows, as null isn't handled here.
            Game.Panel<QuestionDialog>().Do(QuestionAbout(issue)!);
        }
    }

    /// <summary>
    /// The number becomes part of the setting's name: 3 looks up "SET_P_Confirmations_3".
    /// </summary>
    public bool Asks(int confirmation) => Game.IsOn($"SET_P_Confirmations_{confirmation}");
}

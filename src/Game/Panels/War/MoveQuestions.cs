using Engine;

namespace Game;

// What an army is asked on its way: land that nobody owns, and land or a fleet of somebody who lets nobody pass.
partial class Selection
{
    public Question SettleOrMove => With(G_Ico_Colonise, Heading.Settling, Phrase.SettleOnArrival,
        new Answer(G_Ico_Colonise, Texts.Other_ColoniseRegion_S, ColoniseAndMove) { Sound = AUD_Army_Moved_Walk },
        new Answer(G_Ico_Move, Texts.Other_MoveToRegion_S, MoveWithoutColonising) { Sound = AUD_Army_Moved_Walk },
        Cancel) with
    { Title = TitleOfEvent };

    IEnumerator<Wait>? ColoniseAndMove()
    {
        Send(Arrival.Colonise);
        Game.RegionPanel.TellColonised();
        return null;
    }

    IEnumerator<Wait>? MoveWithoutColonising()
    {
        Send(Arrival.Move);
        return null;
    }

    /// <param name="owner">Who lets nobody pass.</param>
    public Question NoPassage(int owner, Ground kind)
    {
        var phrase = kind == Ground.Sea ? Phrase.ForeignFleet : World.LandReg_Occupant_Current[Scene_Region_Selected_B_ID_Currenting] < 0 ? Phrase.ForeignLand : Phrase.OccupiedLand;
        return About(Heading.NoPassage, $"{Texts[phrase]}\n\n{Texts[Phrase.AskOrNegotiate]}", new Answer(G_Ico_Pass, Texts.Other_RequestArmypassPact_S, () => RequestPassage(owner)),
            new Answer(G_Ico_Relations, Texts.Other_StartNegotiations_S, () => Negotiate(owner)) { IsOff = CH_P_MoveMode_IsForCountry_ID != Own }, Cancel) with
        { Title = TitleOfLetter(owner) };
    }

    IEnumerator<Wait>? Negotiate(int owner)
    {
        EndMove(isCancelled: false);
        Game.Panel<CountryPanel>().GoTo(owner);
        return null;
    }

    /// <summary>The dialog tells at once what they say to it, and the player goes on showing the way.</summary>
    IEnumerator<Wait>? RequestPassage(int owner)
    {
        var offer = new Offer();
        offer.Add(Issue.Pass);
        var answer = World.SendOffer(CH_P_MoveMode_IsForCountry_ID, owner, offer).Answers[0];
        BeginMove(Shown, ShownKind);
        var told = answer.IsSent ? About(Heading.PassageRequested, Phrase.Sent, Accept)
            : answer.IsRefused ? About(Heading.PassageRefused, Phrase.Rejected, Accept)
            : About(Heading.PassageGranted, $"{Texts[Phrase.Accepted]}\n\n{Texts[Phrase.MayPass]}", Accept);
        Ask(told with { Title = TitleOfLetter(owner) });
        return null;
    }
}

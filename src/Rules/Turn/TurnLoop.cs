namespace Rules;

/// <summary>What has just happened while the others play. Who looks on takes his time after each; a test doesn't.</summary>
public enum TurnStep
{
    TurnBegins,

    /// <summary>A country led by the computer.</summary>
    CountryBegins,
    CountryActs,
    CountryEnds,

    /// <summary>The last step: it is a player's turn, or nobody is left who could have one.</summary>
    PlayerBegins,
    NobodyIsLeft,
}

// From the end of a player's turn (EndTurnOf in Events.cs) to the next player's turn: every country in its order.
partial class World
{
    /// <summary>The country in turn, and the player whose end of turn has started the others.</summary>
    public int TRN_P_WhoIs_Next, TRN_P_WhoIs_Initsiator;

    /// <summary>Who only watches wants to stop at the next country.</summary>
    public bool TRN_P_Turn_Stopped;

    /// <summary>The computer's countries are playing, before the player's eyes or without any.</summary>
    public bool ComputersPlay { get; private set; }

    /// <param name="last">The country that played last; -1 begins with a new turn.</param>
    /// <param name="hasPlayers">False: the computer leads all countries, without end.</param>
    public IEnumerable<TurnStep> LetCountriesPlay(int last, bool hasPlayers = true)
    {
        ComputersPlay = true;
        try
        {
            for (int countries = 1; ; countries++)
            {
                int c = last = (last + 1) % Scene_NumberOf_Countries;
                if (c == 0)
                {
                    BeginTurn();
                    yield return TurnStep.TurnBegins;
                }
                TRN_P_WhoIs_Next = Scene_Country_Currenting_ID = Scene_Diplomacy_SelectedCountry_A_ID_Currenting = c;
                TRN_P_TechnologyResearched = false;
                if (Ctrs_isAlive[c]) StartTurnOf(c);
                if (hasPlayers && WhoStops(c, isFullRound: countries >= Scene_NumberOf_Countries) is { } end)
                {
                    yield return end;
                    yield break;
                }
                if (Ctrs_isAlive[c] && !Game_Is_Tutorial)
                    foreach (var step in Others.Play(c)) yield return step;
                yield return TurnStep.CountryEnds;
            }
        }
        finally
        {
            ComputersPlay = false;
            // The last thing that happened may have been a rising against the player.
            Regions_Do_Refresh_Neighbors_To_Countries();
        }
    }

    /// <summary>A whole turn at once, for games that nobody watches.</summary>
    internal void PlayTurn()
    {
        foreach (var step in LetCountriesPlay(-1, hasPlayers: false))
            if (step == TurnStep.CountryEnds && Scene_Country_Currenting_ID == Scene_NumberOf_Countries - 1) return;
    }

    void BeginTurn()
    {
        Scene_Turn_ID++;
        Game_LastWar++;
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c]) Ctrs_TurnsIn_WarPeace[c]++;
        foreach (var news in News_Classes)
            if (news.Turn + turnsOfNews == Scene_Turn_ID) news.Kind = NewsKind.None;
        DecideOffersWithAllVotes();
    }

    /// <returns>The last step, if play ends at this country.</returns>
    TurnStep? WhoStops(int c, bool isFullRound)
    {
        bool alive = Ctrs_isAlive[c], goesOn = Scene_Game_Params[GameStatus.EndIsTold] == '+', nobodyLives = Scene_NumberOf_Countries_Alive <= 0, noPlayers = Scene_NumberOf_Players_Alive <= 0;
        if (Scene_GameMode_ID == GameMode.Watching) return TRN_P_Turn_Stopped && alive ? TurnStep.PlayerBegins : nobodyLives ? TurnStep.NobodyIsLeft : null;
        if (alive && (Ctrs_isPlayer[c] || c == TRN_P_WhoIs_Initsiator)) return TurnStep.PlayerBegins;
        if (alive && goesOn && noPlayers && Ctrs_Regions_Under_Control[TRN_P_WhoIs_Initsiator] <= 0) return TurnStep.PlayerBegins;
        if (!goesOn && (noPlayers && Ctrs_isPlayer[c] || nobodyLives && c == TRN_P_WhoIs_Initsiator)) return TurnStep.NobodyIsLeft;
        return isFullRound && (noPlayers || nobodyLives) ? TurnStep.NobodyIsLeft : null;
    }
}

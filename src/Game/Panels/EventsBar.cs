namespace Game;

// The events of the country in turn, as a row of buttons.
partial class GamePlayScr
{
    void RefreshEventsBar(int country) => Ctrs_Events[country] = _Data.Ctrs_Events_String_Variables[country].Count(slot => slot[0].StartsWith('+'));
}

namespace Game;

// The player shows where an army, a missile or a plane shall go.
partial class GamePlayScr
{
    public bool CH_P_MoveMode_IsOn;

    /// <summary>"walk", "rail", "parachute", "strike of missile", "strike of plane", "rebase of missile" or "rebase of plane".</summary>
    public string CH_P_MoveMode_Type = "";

    /// <summary>Where it starts, and who moves.</summary>
    public int CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsForCountry_ID;
    public string CH_P_MoveMode_IsFromRegion_Type_LandOrSea = "land";

    void BeginMove(int region, string kind) { }
    void EndMove(bool isCancelled) { }
}

namespace Game;

/// <summary>
/// The pages of the game in the world, and the document that tells which version is current:
/// { "CurrentVersionOnStore_Free": "51", "AlsoActualVersionOnStore_Free": "50" }. What has no address isn't shown.
/// </summary>
public sealed record Addresses
{
    public static readonly Addresses Published = new();

    public string Versions { get; init; } = "";
    public string GooglePlay { get; init; } = "";
    public string RuStore { get; init; } = "";

    public string Telegram { get; init; } = "";
    public string Discord { get; init; } = "";
    public string DiscordInRussian { get => field == "" ? Discord : field; init; } = "";
    public string YouTube { get; init; } = "";
    public string VK { get; init; } = "";
    public string QuizApp { get; init; } = "";
}

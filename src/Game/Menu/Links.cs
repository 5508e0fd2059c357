/*
 * Offers a row of buttons that lead to outside addresses. Each button's name leads to the handler
 * with the same name, and the handlers go through AskFor, which opens the address only after a
 * Yes.
 */
using Engine;

namespace Game;

// The ways out into the world. What has no address isn't shown.
sealed class Links(MainMenuScr menu) : MenuPanel(menu)
{
    readonly Addresses addresses = menu.Addresses;

    public Row Row() => new()
    {
        Link("telegram", "ph:telegram-logo-fill", addresses.Telegram),
        Link("discord", "ph:discord-logo-fill", addresses.Discord),
        Link("youtube", "ph:youtube-logo-fill", addresses.YouTube),
        Link("vk", "ph:users-three-fill", addresses.VK),
        Link("quiz app", "ph:question-fill", addresses.QuizApp),
    };

    /// <summary>
    /// An empty address hides the button; any other also serves as its hint.
    /// </summary>
    static Button Link(string place, string icon, string address) =>
        new Button("mmn button social " + place, icon) { Shown = address != "", IconColor = Color.Hex(0xC6CBD2) }.Hint(address).Size(27, 25);

    [Button("mmn button social telegram")] void OpenTelegram() => AskFor(addresses.Telegram);
    /// <summary>
    /// The language is read at the press, so a change of language counts without building the row
    /// again.
    /// </summary>
    [Button("mmn button social discord")] void OpenDiscord() => AskFor(Texts.Code == "RU" ? addresses.DiscordInRussian : addresses.Discord);
    [Button("mmn button social youtube")] void OpenYouTube() => AskFor(addresses.YouTube);
    [Button("mmn button social vk")] void OpenVK() => AskFor(addresses.VK);
    [Button("mmn button social quiz app")] void OpenQuizApp() => AskFor(addresses.QuizApp);

    void AskFor(string address) => Ask(About(Matter.Link, $"<color=cyan>{address}</color>",
        Yes(() => { Stage.OpenAddress(address); }), No));
}

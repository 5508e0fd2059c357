using Engine;

namespace Game;

// The ways out into the world, and whether there is a newer version of the game there.
partial class MainMenuScr
{
    enum Version { Unknown, Connecting, Failed, Actual, New }

    readonly Addresses addresses;
    readonly Row links = new();
    readonly Button MMN_P_UpdateAvaliable_BUT = new("mmn button update available") { Left = true };
    readonly Label MMN_P_UpdateAvaliable_TXT = new(TextStyle.Row);
    Version MMN_P_UpdateAvaliable_STA;

    Button Link(string place, string icon, string address) => new("mmn button social " + place, icon) { Shown = address != "", IconColor = Color.Hex(0xC6CBD2) };

    void LinksLayout()
    {
        links.Holds(
            Link("telegram", "ph:telegram-logo-fill", addresses.Telegram).Size(27, 25),
            Link("discord", "ph:discord-logo-fill", addresses.Discord).Size(27, 25),
            Link("youtube", "ph:youtube-logo-fill", addresses.YouTube).Size(27, 25),
            Link("vk", "ph:users-three-fill", addresses.VK).Size(27, 25),
            Link("quiz app", "ph:question-fill", addresses.QuizApp).Size(27, 25));
        MUI_P_MainPanel_MenuButtons.Holds(
            links.Size(190, 25).At(-261, -192.5f, Edge.Left | Edge.Bottom),
            MMN_P_UpdateAvaliable_BUT.Says(MMN_P_UpdateAvaliable_TXT).Size(146, 26).At(305, -184, Edge.Right | Edge.Bottom));
        MMN_P_UpdateAvaliable_BUT.Shown = addresses.Versions != "";
    }

    [Button("mmn button social telegram")] void OpenTelegram() => AskForLink(addresses.Telegram);
    [Button("mmn button social discord")] void OpenDiscord() => AskForLink(Panel<SettingsPanel>().SET_P_Str_Of_Language == "RU" ? addresses.DiscordInRussian : addresses.Discord);
    [Button("mmn button social youtube")] void OpenYouTube() => AskForLink(addresses.YouTube);
    [Button("mmn button social vk")] void OpenVK() => AskForLink(addresses.VK);
    [Button("mmn button social quiz app")] void OpenQuizApp() => AskForLink(addresses.QuizApp);

    void AskForLink(string address) => Ask(new(Texts.EVE_P_SubTitles_Ss[5], $"{Texts.Phrases_Ss[5]}<color=cyan>{address}</color>",
        Opens(G_Ico_Accept, Texts.CommodWords_Ss[0], address), Answers.No));

    Answer Opens(string icon, string words, string address) => new(icon, words, () =>
    {
        Stage.OpenAddress(address);
        return null;
    });

    Question AboutNewVersion => new(Texts.EVE_P_SubTitles_Ss[6], Texts.Phrases_Ss[11],
    [
        .. new[] { Opens(G_Ico_GooglePlay, "Google Play", addresses.GooglePlay) }.Where(_ => addresses.GooglePlay != ""),
        .. new[] { Opens(G_Ico_RuStore, "RuStore", addresses.RuStore) }.Where(_ => addresses.RuStore != ""),
        Answers.Cancel,
    ]);

    /// <summary>Another press ends the search for a newer version; the strip then offers to try again.</summary>
    [Button("mmn button update available")]
    IEnumerator<Wait> CheckVersion(ButtonRun run)
    {
        if (MMN_P_UpdateAvaliable_STA == Version.Actual) Ask(Information(new(Texts.EVE_P_SubTitles_Ss[6], Texts.Phrases_Ss[6] + Texts.T_MMN_P_Version_Note_T.Text, Answers.Accept)));
        if (MMN_P_UpdateAvaliable_STA == Version.New) Ask(Information(AboutNewVersion));
        if (MMN_P_UpdateAvaliable_STA is Version.Actual or Version.New) yield break;
        run.HasSounded = true;
        ShowVersion(Version.Connecting);
        try
        {
            yield return new Wait(Seconds: .5f);
            var answer = Web.Get(addresses.Versions, Stage.Log);
            while (!answer.HasEnded) yield return Wait.Frame;
            ShowVersion(VersionIn(answer.Text));
        }
        finally
        {
            if (MMN_P_UpdateAvaliable_STA == Version.Connecting) ShowVersion(Version.Failed);
        }
    }

    /// <summary>This one is current if one of the two published numbers is its own. Without any number nobody knows.</summary>
    static Version VersionIn(string? document)
    {
        try
        {
            using var read = System.Text.Json.JsonDocument.Parse(document ?? "");
            string[] published = [.. new[] { "CurrentVersionOnStore_Free", "AlsoActualVersionOnStore_Free" }
                .Select(name => read.RootElement.TryGetProperty(name, out var value) ? value.ToString() : "").Where(number => number != "")];
            return published.Length == 0 ? Version.Failed : published.Contains(World.DataVersion.ToString()) ? Version.Actual : Version.New;
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or InvalidOperationException)
        {
            return Version.Failed;
        }
    }

    void ShowVersion(Version version)
    {
        MMN_P_UpdateAvaliable_STA = version;
        (MMN_P_UpdateAvaliable_BUT.Color, MMN_P_UpdateAvaliable_BUT.Picture, MMN_P_UpdateAvaliable_TXT.Text) = version switch
        {
            Version.Connecting => (Color.Hex(0x5C4A24), G_Ico_Connecting, Texts.T_Other_Connection_Procces_S),
            Version.Actual => (Color.Hex(0x27472F), G_Ico_Accept, Texts.T_Other_ActualUpdate_S),
            Version.New => (Color.Hex(0x27465E), G_Ico_Information, Texts.T_Other_NewUpdate_S),
            _ => (Color.Hex(0x5A2C29), G_Ico_Reload, Texts.T_Other_Connection_Failed_S),
        };
        MMN_P_UpdateAvaliable_BUT.Off = version == Version.Connecting;
    }
}

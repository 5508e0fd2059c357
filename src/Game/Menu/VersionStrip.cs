/*
 * Shows on a menu strip whether the running game matches a published version, and asks the web
 * when the strip is pressed. One state field drives it: CheckVersion moves it to Connecting,
 * VersionIn turns the downloaded document into a result, and ShowVersion stores each state and
 * redraws the strip from it. Once the state is Actual or New, a press opens a question instead of
 * asking the web again.
 */
using Engine;

namespace Game;

// Whether there is a newer version of the game in the world. Who has no address to ask has no strip.
sealed class VersionStrip(MainMenuScr menu) : MenuPanel(menu)
{
    enum Version { Unknown, Connecting, Failed, Actual, New }

    readonly Addresses addresses = menu.Addresses;
    readonly Button MMN_P_UpdateAvaliable_BUT = new("mmn button update available");
    readonly Image icon = new();
    readonly Label MMN_P_UpdateAvaliable_TXT = new(TextStyle.Note) { Wraps = true, InTheMiddle = true };
    /// <summary>
    /// Written only by ShowVersion, so that the state and the look of the strip stay together. It
    /// starts as Unknown, the enum's first value.
    /// </summary>
    Version MMN_P_UpdateAvaliable_STA;

    public Button Strip()
    {
        MMN_P_UpdateAvaliable_BUT.Shown = addresses.Versions != "";
        // A failure is told in two lines.
        return MMN_P_UpdateAvaliable_BUT.Holds(icon.Size(14, 14).Inside(left: 9), MMN_P_UpdateAvaliable_TXT.Inside(left: 30, right: 4, top: 1, bottom: 1));
    }

    /// <summary>
    /// Shows the same state again, which fetches the text anew from Texts and leaves the result of
    /// the last check as it was.
    /// </summary>
    public override void LanguageChanged() => ShowVersion(MMN_P_UpdateAvaliable_STA);

    Answer Opens(string icon, string words, string address) => new(icon, words, () =>
    {
        Stage.OpenAddress(address);
        return null;
    });

    Question AboutNewVersion => About(Matter.NewVersion,
    [
        .. new[] { Opens(G_Ico_GooglePlay, "Google Play", addresses.GooglePlay) }.Where(_ => addresses.GooglePlay != ""),
        .. new[] { Opens(G_Ico_RuStore, "RuStore", addresses.RuStore) }.Where(_ => addresses.RuStore != ""),
        Cancel,
    ]);

    /// <summary>Another press ends the search for a newer version; the strip then offers to try again.</summary>
    [Button("mmn button update available")]
    IEnumerator<Wait> CheckVersion(ButtonRun run)
    {
        if (MMN_P_UpdateAvaliable_STA == Version.Actual) Ask(Information(About(Matter.Version, Texts.T_MMN_P_Version_Note_T.Text, Accept)));
        if (MMN_P_UpdateAvaliable_STA == Version.New) Ask(Information(AboutNewVersion));
        // Both are final answers. Only Unknown and Failed go on to a new request.
        if (MMN_P_UpdateAvaliable_STA is Version.Actual or Version.New) yield break;
        run.HasSounded = true;
        ShowVersion(Version.Connecting);
        try
        {
            // The request starts after this pause, so a run that is ended within the first half
            // second sends nothing.
            yield return new Wait(Seconds: .5f);
            var answer = Web.Get(addresses.Versions, Stage.Log);
            while (!answer.HasEnded) yield return Wait.Frame;
            ShowVersion(VersionIn(answer.Text));
        }
        finally
        {
            // Reached also when the run is disposed while waiting or an exception passes through.
            // A state that is still Connecting then means that no answer was shown, and it must
            // not stay, since ShowVersion keeps the button Off for it.
            if (MMN_P_UpdateAvaliable_STA == Version.Connecting) ShowVersion(Version.Failed);
        }
    }

    /// <summary>This one is current if one of the two published numbers is its own. Without any number nobody knows.</summary>
    static Version VersionIn(string? document)
    {
        try
        {
            // A missing answer becomes empty text, which is not valid JSON, so it ends in the
            // catch below as Failed. A root that is no object makes TryGetProperty throw
            // InvalidOperationException, with the same result.
            using var read = System.Text.Json.JsonDocument.Parse(document ?? "");
            string[] published = [.. new[] { "CurrentVersionOnStore_Free", "AlsoActualVersionOnStore_Free" }
                .Select(name => read.RootElement.TryGetProperty(name, out var value) ? value.ToString() : "").Where(number => number != "")];
            // Numbers are compared as text and for equality only, not by order. With 41 and 42
            // published, 42 is Actual, while 40 and 43 are both New.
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
        (MMN_P_UpdateAvaliable_BUT.Color, icon.Picture, MMN_P_UpdateAvaliable_TXT.Text) = version switch
        {
            Version.Connecting => (Color.Hex(0x5C4A24), G_Ico_Connecting, Texts.T_Other_Connection_Procces_S),
            Version.Actual => (Color.Hex(0x27472F), G_Ico_Accept, Texts.T_Other_ActualUpdate_S),
            Version.New => (Color.Hex(0x27465E), G_Ico_Information, Texts.T_Other_NewUpdate_S),
            _ => (Color.Hex(0x5A2C29), G_Ico_Reload, Texts.T_Other_Connection_Failed_S),
        };
        MMN_P_UpdateAvaliable_BUT.Off = version == Version.Connecting;
    }
}

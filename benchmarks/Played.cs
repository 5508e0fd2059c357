using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using Game;
using Rules;
using SDL;
using Tests;
using static SDL.SDL3;

/// <summary>The program as ./play has built it, in a window that nobody sees (SDL's dummy driver), pressed from here.</summary>
sealed class Played : IDisposable
{
    /// <summary>Null before the first ./play.</summary>
    public static string? Program { get; } = Find(Path.Combine(Path.GetDirectoryName(Art.Folder())!, "build", "publish", "Desktop"));

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("campaign-atlas-");
    readonly Process process;

    /// <param name="savesFrames">Each picture that the window would show lies in its folder.</param>
    public Played(bool savesFrames = false)
    {
        var info = new ProcessStartInfo(Program!) { WorkingDirectory = folder.FullName, RedirectStandardInput = true };
        foreach (string hint in (string[])["SDL_VIDEO_DRIVER=dummy", "SDL_AUDIO_DRIVER=dummy", $"SDL_VIDEO_DUMMY_SAVE_FRAMES={(savesFrames ? 1 : 0)}",
            $"CAMPAIGN_ATLAS_DATA={folder.FullName}", savesFrames ? "" : $"DOTNET_STARTUP_HOOKS={typeof(Played).Assembly.Location}"])
            if (hint != "") info.Environment[hint.Split('=')[0]] = hint.Split('=')[1];
        process = Process.Start(info)!;
    }

    public void WaitForPicture()
    {
        while (!process.HasExited && Directory.GetFiles(folder.FullName, "*.bmp").Length == 0) Thread.Sleep(1);
    }

    public void Press((float X, float Y) place) =>
        process.StandardInput.WriteLine(FormattableString.Invariant($"{.5f + place.X / 800} {.5f - place.Y / 450}"));

    /// <summary>Presses what stands at the same place in a scene of our own, and waits until the program rests.</summary>
    public void Click(SceneController like, string sends, int which = 0)
    {
        like.Until(() => like.Tasks.Count == 0);
        like.Click(sends, which);
        Press(like.Find(sends, which).Middle);
        Rest();
    }

    /// <summary>Until it has done next to nothing for a second.</summary>
    public void Rest()
    {
        for (int quiet = 0; quiet < 10;)
        {
            var before = process.TotalProcessorTime;
            Thread.Sleep(100);
            process.Refresh();
            quiet = (process.TotalProcessorTime - before).TotalMilliseconds < 20 ? quiet + 1 : 0;
        }
    }

    /// <summary>Of the game that it has saved by itself.</summary>
    public int Turn
    {
        get
        {
            using var folders = new Folders(folder.FullName);
            return SavedGames.Read(folders, SavedGames.Autosave).Game_Int_Variables[GameInt.Turn];
        }
    }

    /// <summary>In MB.</summary>
    public double Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64 / 1e6;
        }
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
        folder.Delete(recursive: true);
    }

    static string? Find(string build) => !Directory.Exists(build) ? null
        : Directory.EnumerateFiles(build, "CampaignAtlas*", SearchOption.AllDirectories).FirstOrDefault(file => Path.GetExtension(file) is "" or ".exe");
}

/// <summary>.NET runs this within the program before its first line: each line that comes in is a touch at that part of the window.</summary>
static unsafe class StartupHook
{
    public static void Initialize() => new Thread(Listen) { IsBackground = true }.Start();

    static void Listen()
    {
        while (Console.ReadLine() is { } line)
        {
            for (; !isLarge; Thread.Sleep(50)) SDL_RunOnMainThread(&Enlarge, 0, true);
            float[] place = [.. line.Split(' ').Select(float.Parse)];
            Push(SDL_EventType.SDL_EVENT_FINGER_DOWN, place);
            Thread.Sleep(50);
            Push(SDL_EventType.SDL_EVENT_FINGER_UP, place);
        }
    }

    static volatile bool isLarge;

    /// <summary>The screen that nobody sees is smaller than a player's, and so is the window at first.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Enlarge(nint nothing)
    {
        using var windows = SDL_GetWindows();
        isLarge = windows is { Count: > 0 } && SDL_SetWindowSize(windows[0], 1920, 1080);
    }

    static void Push(SDL_EventType type, float[] place)
    {
        SDL_Event touch = default;
        touch.tfinger = new SDL_TouchFingerEvent { type = type, fingerID = (SDL_FingerID)1, x = place[0], y = place[1] };
        SDL_PushEvent(&touch);
    }
}

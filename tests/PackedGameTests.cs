/*
 * Runs the pack script for the platform of this machine, unpacks its zip into a temporary folder
 * and starts the program from there. The working directory is "/", so a relative path into the
 * project would find nothing. The game counts as started once settings.txt stands in its data
 * folder; after that it has to keep running, and end with code 0 when it gets TERM.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Runtime.InteropServices;
using Engine;
using Xunit;

namespace Tests;

/// <summary>What a player gets, unpacked and started where nothing else of the game is. Packing takes a minute, so only "./test Packed" does it.</summary>
public sealed class PackedGameTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("campaign-atlas-");
    public void Dispose() => folder.Delete(recursive: true);

    [Fact(Explicit = true)]
    public void ThePackedGameStartsFromAnotherFolder()
    {
        string project = Path.GetDirectoryName(Art.Folder())!, system = RuntimeInformation.RuntimeIdentifier;
        using (var packing = Process.Start(Path.Combine(project, "tools/pack.sh"), system))
        {
            packing.WaitForExit();
            Assert.Equal(0, packing.ExitCode);
        }
        ZipFile.ExtractToDirectory(Path.Combine(project, $"build/campaign-atlas-{system}.zip"), folder.FullName);
        // One thing to press.
        string unpacked = Path.Combine(folder.FullName, "Campaign Atlas");
        Assert.Equal(["Campaign Atlas", "game"], Directory.EnumerateFileSystemEntries(unpacked).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        string program = Path.Combine(unpacked, "Campaign Atlas"), data = Path.Combine(folder.FullName, "data");
        // SDL's dummy drivers let the game run on a machine without a screen or sound.
        var start = new ProcessStartInfo(program) { WorkingDirectory = "/", Environment = { ["CAMPAIGN_ATLAS_DATA"] = data, ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" } };
        using var game = Process.Start(start)!;
        // The menu has chosen its language.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(data, "settings.txt")) || game.HasExited, 60_000));
        // The wait above also ends when the game has exited, so a crash at the start fails here
        // and not after a full minute.
        Assert.False(game.WaitForExit(1000));
        Process.Start("kill", $"-TERM {game.Id}").WaitForExit();
        Assert.True(game.WaitForExit(10_000));
        Assert.Equal(0, game.ExitCode);
    }
}

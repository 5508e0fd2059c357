using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Desktop;

/// <summary>The player logs out, turns the machine off, or closes the console from which he started the game.</summary>
sealed class EndOfSession : IDisposable
{
    readonly PosixSignalRegistration[] signals;
    readonly ManualResetEventSlim gameIsOver = new();
    volatile bool hasCome;

    public EndOfSession()
    {
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, end => hasCome = end.Cancel = true))];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding += WaitForGame;
    }

    public bool HasCome => hasCome;

    /// <summary>Windows ends the program as soon as it has been told.</summary>
    void WaitForGame(object sender, SessionEndingEventArgs end)
    {
        hasCome = true;
        gameIsOver.Wait(TimeSpan.FromSeconds(4));
    }

    public void Dispose()
    {
        gameIsOver.Set();
        foreach (var signal in signals) signal.Dispose();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding -= WaitForGame;
    }
}

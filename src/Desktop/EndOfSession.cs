using System.Runtime.InteropServices;
using Microsoft.Win32;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The player logs out, turns the machine off, or closes the console from which he started the game.</summary>
sealed class EndOfSession : IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate int ScreenLost(nint display);

    [DllImport("libX11.so.6")]
    static extern nint XSetIOErrorHandler(ScreenLost? handler);

    // Kept here, for nobody else keeps it from being collected.
    readonly ScreenLost? screenLost;
    readonly PosixSignalRegistration[] signals;
    readonly ManualResetEventSlim gameIsOver = new();
    volatile bool hasCome;

    /// <param name="endNow">Ends the game before it returns: a program of X doesn't outlive its screen.</param>
    public EndOfSession(Action endNow)
    {
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, end => hasCome = end.Cancel = true))];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding += WaitForGame;
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        screenLost = _ =>
        {
            endNow();
            return 0;
        };
        XSetIOErrorHandler(screenLost);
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
        if (screenLost is not null) XSetIOErrorHandler(null);
        foreach (var signal in signals) signal.Dispose();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding -= WaitForGame;
    }
}

using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// What pictures and sounds have freed goes back to the system. The allocator of Linux would keep it, in a heap for each thread,
/// and the game would grow from round to round.
/// </summary>
static partial class FreedMemory
{
    const int trimFrom = -1, mapFrom = -3, heaps = -8;

    /// <summary>Before the first thread of our own.</summary>
    public static void GoesBack()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library) || !NativeLibrary.TryGetExport(library, "mallopt", out _)) return;
        SetOption(heaps, 1);
        SetOption(mapFrom, 1 << 17);
        SetOption(trimFrom, 1 << 17);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// What pictures and sounds have freed goes back to the system. The allocator of Linux would keep it, in a heap for each thread,
/// and the game would grow from round to round.
/// </summary>
static partial class FreedMemory
{
    const int mapFrom = -3, heaps = -8;

    /// <summary>Other systems, and other libraries of Linux, see to it themselves.</summary>
    static readonly bool isKept = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out _);

    /// <summary>Large pieces go back as soon as they are free. Before the first thread of our own.</summary>
    public static void GoesBack()
    {
        if (!isKept) return;
        SetOption(heaps, 1);
        SetOption(mapFrom, 1 << 17);
    }

    /// <summary>Small ones too, which lie between others that are still in use.</summary>
    public static void Return()
    {
        if (isKept) Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint left);
}

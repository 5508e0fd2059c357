using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// A file that has taken another one's place is safe from a power cut only when its folder is on the disk too.
/// .NET opens no folder, so the C library does. Windows has no need of it.
/// </summary>
static class FolderOnDisk
{
    const int toRead = 0;

    [DllImport("libc", EntryPoint = "open", SetLastError = true)]
    static extern int Open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int how);

    public static void Flush(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        // A folder that can't be read has been written all the same: then it gets there a few seconds later.
        using var handle = new SafeFileHandle(Open(folder, toRead), ownsHandle: true);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }
}

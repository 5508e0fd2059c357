using System.Buffers.Binary;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Packed music (.wav), unpacked a second at a time, without end. All of it together would take 20 MB.</summary>
public sealed unsafe class PackedMusic
{
    const int seconds = 1;
    readonly FileStream file;

    // A whole file of its own: the head, and as many blocks as fit.
    readonly byte[] part;
    readonly int head;

    public PackedMusic(string path)
    {
        file = File.OpenRead(path);
        byte[] start = new byte[Math.Min(256, file.Length)];
        file.ReadExactly(start);
        head = start.AsSpan().IndexOf("data"u8) + 8;
        if (head < 44) throw new InvalidDataException($"{path} is no music.");
        Format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_S16,
            channels = BinaryPrimitives.ReadUInt16LittleEndian(start.AsSpan(22)),
            freq = BinaryPrimitives.ReadInt32LittleEndian(start.AsSpan(24)),
        };
        int bytesASecond = BinaryPrimitives.ReadInt32LittleEndian(start.AsSpan(28)), block = BinaryPrimitives.ReadUInt16LittleEndian(start.AsSpan(32));
        part = new byte[head + Math.Max(1, seconds * bytesASecond / block) * block];
        start.AsSpan(0, head).CopyTo(part);
        file.Position = head;
    }

    public SDL_AudioSpec Format { get; }

    /// <summary>The samples belong to the caller, who frees them with SDL_free. Null: they can't be read.</summary>
    public byte* Next(out int length)
    {
        length = 0;
        int read;
        try
        {
            if (file.Position >= file.Length) file.Position = head;
            read = file.ReadAtLeast(part.AsSpan(head), part.Length - head, throwOnEndOfStream: false);
        }
        catch (IOException)
        {
            // The sound system asks from a thread of its own, where an exception would end the game.
            return null;
        }

        BinaryPrimitives.WriteInt32LittleEndian(part.AsSpan(4), head + read - 8);
        BinaryPrimitives.WriteInt32LittleEndian(part.AsSpan(head - 4), read);
        SDL_AudioSpec format;
        byte* samples;
        uint count;
        fixed (byte* bytes = part)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)bytes, (nuint)(head + read)), true, &format, &samples, &count)) samples = null;
        length = (int)count;
        return samples;
    }
}

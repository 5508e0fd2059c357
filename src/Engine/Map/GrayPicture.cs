using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A number from 0 to 255 for each place, kept as a grey picture.</summary>
sealed record GrayPicture(byte[] Pixels, int Width)
{
    public int Height => Pixels.Length / Width;

    public static GrayPicture Read(string folder, string file)
    {
        using var codec = SKCodec.Create(Path.Combine(folder, file)) ?? throw new FileNotFoundException($"The map picture {file} is missing.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Gray8, SKAlphaType.Opaque);
        if (codec.GetPixels(info, out byte[] pixels) != SKCodecResult.Success) throw new InvalidDataException($"The map picture {file} is damaged.");
        return new GrayPicture(pixels, info.Width);
    }

    public void Write(string folder, string file)
    {
        var pinned = GCHandle.Alloc(Pixels, GCHandleType.Pinned);
        try
        {
            using var picture = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Gray8, SKAlphaType.Opaque), pinned.AddrOfPinnedObject(), Width);
            using var stream = File.Create(Path.Combine(folder, file));
            // Read three times as fast as with any other filter.
            picture.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 9));
        }
        finally
        {
            pinned.Free();
        }
    }
}

/*
 * Reads and writes grey pictures of one byte a pixel, for tables of numbers as well as images.
 * Write takes the height from the length of the array, and Read gives back a bitmap that the
 * caller must dispose.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Files with a number from 0 to 255 for each place: grey pictures.</summary>
static class GrayPicture
{
    public static SKBitmap Read(string folder, string file)
    {
        using var codec = SKCodec.Create(Path.Combine(folder, file)) ?? throw new FileNotFoundException($"The map picture {file} is missing.");
        var picture = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Gray8, SKAlphaType.Opaque);
        // Anything but full success counts as damage, even a picture that is only partly decoded.
        if (codec.GetPixels(picture.Info, picture.GetPixels()) == SKCodecResult.Success) return picture;
        picture.Dispose();
        throw new InvalidDataException($"The map picture {file} is damaged.");
    }

    public static void Write(string folder, string file, byte[] pixels, int width)
    {
        // The pixmap only holds the address of the array, so the array must not move until Encode
        // is done.
        var pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using var picture = new SKPixmap(new SKImageInfo(width, pixels.Length / width, SKColorType.Gray8, SKAlphaType.Opaque), pinned.AddrOfPinnedObject(), width);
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

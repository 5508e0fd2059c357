using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using Game;
using SkiaSharp;

namespace MapMaker;

/// <summary>Writes what the game reads.</summary>
static class MapFiles
{
    public static void WriteRegions(string file, RegionCutter land, Frame frame) => WritePicture(file, frame, SKColorType.Rgba8888, 4, (i, texel) =>
    {
        if (land.Region[i] is >= 0 and var region) (texel[0], texel[1], texel[3]) = ((byte)(region >> 8), (byte)region, 255);
    });

    public static void WriteKinds(string file, RegionCutter land, SeaCutter seas, Frame frame) =>
        WritePicture(file, frame, SKColorType.Gray8, 1, (i, texel) => texel[0] = (byte)(85 * (land.Region[i] >= 0 ? 3 : seas.IsSea[i] ? 0 : land.Lake[i] ? 2 : 1)));

    delegate void SetTexel(int i, Span<byte> texel);

    static void WritePicture(string file, Frame frame, SKColorType type, int bytes, SetTexel set)
    {
        using var picture = new SKBitmap(new SKImageInfo(Frame.Width, frame.Height, type, type == SKColorType.Gray8 ? SKAlphaType.Opaque : SKAlphaType.Unpremul));
        picture.Erase(SKColors.Transparent);
        var pixels = MemoryMarshal.CreateSpan(ref MemoryMarshal.GetReference(picture.GetPixelSpan()), picture.ByteCount);
        for (int i = 0; i < Frame.Width * frame.Height; i++) set(i, pixels.Slice(i * bytes, bytes));
        using var stream = File.Create(file);
        using var map = picture.PeekPixels();
        map.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 9));
    }

    public static void WritePlaces(string file, Places places) => File.WriteAllLines(file,
    [
        "# What stands where, in pixels of the map: the region (s for one of the sea), its most inland point and the free space around it, its town.",
        .. places.Land.Select((place, region) => $"{region}\t{place.X} {place.Y} {place.Free}\t{place.TownX} {place.TownY}"),
        .. places.Sea.Select((place, region) => $"s{region}\t{place.X} {place.Y} {place.Free}"),
    ]);

    public static void WriteNeighbours(string file, SeaCutter seas, Data_System_Region[] land)
    {
        var lines = new List<string>
        {
            "# Which regions border on each other. Land lists only the land with higher numbers; a coast stands with its sea.",
            "# land\tregion\tland",
            "# sea\tregion\tland\tsea",
        };
        for (int region = 0; region < land.Length; region++)
        {
            int[] others = [.. land[region].in_land.Where(other => other > region)];
            if (others.Length > 0) lines.Add($"land\t{region}\t{Numbers(others)}");
        }
        for (int sea = 0; sea < seas.Regions; sea++) lines.Add($"sea\t{sea}\t{Numbers(seas.Neighbours[sea].Land)}\t{Numbers(seas.Neighbours[sea].Sea)}");
        File.WriteAllLines(file, lines);
    }

    /// <summary>"1 4-7 9", or "-" for none.</summary>
    static string Numbers(IEnumerable<int> numbers)
    {
        var runs = new List<(int From, int To)>();
        foreach (int number in numbers)
            if (runs.Count > 0 && runs[^1].To == number - 1) runs[^1] = (runs[^1].From, number);
            else runs.Add((number, number));
        return runs.Count == 0 ? "-" : string.Join(' ', runs.SelectMany(run => run.To - run.From < 2
            ? Enumerable.Range(run.From, run.To - run.From + 1).Select(number => number.ToString(CultureInfo.InvariantCulture)) : [$"{run.From}-{run.To}"]));
    }
}

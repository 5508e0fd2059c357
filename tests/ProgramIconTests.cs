/*
 * Draws the badge of the game at several sizes as PNG and packs the pictures into an .ico and an
 * .icns. Both are written straight into the Packing folder of the sources, over the files that are
 * there. An .ico has a table of places before its pictures, while an .icns is one block that holds
 * others. Nothing is asserted.
 */
using System.Buffers.Binary;
using Desktop;
using Engine;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>Windows and macOS want the compass of the game as a file of their own. "./test ProgramIcon" draws both anew.</summary>
public sealed class ProgramIconTests : IDisposable
{
    static readonly string folder = Path.Combine(Path.GetDirectoryName(Art.Folder())!, "src", "Desktop", "Packing");
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Fact(Explicit = true)]
    public void ForWindows()
    {
        int[] sides = [16, 24, 32, 48, 64, 256];
        byte[][] pictures = [.. sides.Select(Png)];
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, "CampaignAtlas.ico")));
        // The head is three 16-bit numbers: 0, then 1 for an icon, then how many pictures follow.
        foreach (int head in (int[])[0, 1, sides.Length]) file.Write((ushort)head);
        // The pictures begin behind the head of 6 bytes and 16 bytes for each entry: 6 + 16 * 6 =
        // 102. Each following place is moved on by the length of the picture before it, so table
        // and pictures must keep the same order.
        int place = 6 + 16 * sides.Length;
        foreach (var (side, picture) in sides.Zip(pictures))
        {
            // 256 is written as 0. One plane, 32 bits a point.
            file.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(place);
            place += picture.Length;
        }
        foreach (byte[] picture in pictures) file.Write(picture);
    }

    [Fact(Explicit = true)]
    public void ForMacOS()
    {
        (string Kind, int Side)[] kinds = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];
        byte[] all = [.. kinds.SelectMany(kind => Block(kind.Kind, Png(kind.Side)))];
        File.WriteAllBytes(Path.Combine(folder, "CampaignAtlas.icns"), Block("icns", all));
    }

    /// <summary>Four letters, the length with this head, and what it holds.</summary>
    static byte[] Block(string kind, byte[] holds)
    {
        byte[] length = new byte[4];
        // The length counts the four letters and itself: 100 bytes inside give 108, with the
        // highest byte first.
        BinaryPrimitives.WriteInt32BigEndian(length, 8 + holds.Length);
        return [.. kind.Select(letter => (byte)letter), .. length, .. holds];
    }

    byte[] Png(int side)
    {
        using var badge = Badge.Draw(stage.Stage, side);
        using var data = badge.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}

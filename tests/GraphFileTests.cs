/*
 * Writes small objects with GraphFile into memory and reads them back, to pin down both the format
 * and what the reader refuses. Written supplies real files, which the tests then read whole, cut
 * short or altered. ReadMade instead puts a file together byte by byte, so that a test can give it
 * lists which refer to each other, nest deeply or claim great lengths. Small and Lists are the
 * shapes that are read, and Newer.Small stands for a later form of the first.
 */
using System.Formats.Nrbf;
using Engine;
using Xunit;

namespace Tests;

public class GraphFileTests
{
    sealed class Small
    {
        /// <summary>
        /// A letter outside ASCII takes two bytes in UTF-8; the repeated, the missing and the empty
        /// text must also stay distinct after reading.
        /// </summary>
        public string?[] Words = ["ä", null, "ä", ""];
        public int[] Numbers = [1, -2];
        public float[][] Floats = [[1.5f], []];
        public string[][][] Deep = [[["x", "ä"], []], []];
        public int[][][] DeepNumbers = [[[7]]];
    }

    static byte[] Written(object record)
    {
        var stream = new MemoryStream();
        GraphFile.Write(stream, record);
        // ToArray copies from the beginning whatever the position is, so nothing has to be
        // rewound.
        return stream.ToArray();
    }

    [Fact]
    public void WhatIsWrittenIsReadAgain()
    {
        var read = GraphFile.Read<Small>(new MemoryStream(Written(new Small())));
        // The arrays are new objects after reading, so their contents are compared; strict also
        // refuses members that one side lacks.
        Assert.Equivalent(new Small(), read, strict: true);
    }

    [Fact]
    public void AnyReaderOfTheFormatReadsIt()
    {
        var record = (ClassRecord)NrbfDecoder.Decode(new MemoryStream(Written(new Small())));
        // The name stands there without namespace or outer class, which lets Newer.Small be read
        // as Small further down.
        Assert.Equal("Small", record.TypeName.FullName);
        Assert.Equal(["ä", null, "ä", ""], ((SZArrayRecord<string>)record.GetArrayRecord("Words")!).GetArray());
        // The decoder opens a jagged array one level at a time: its elements come as records, and
        // each of these is asked again with the type of its own level.
        var deep = (SerializationRecord[])(object)record.GetArrayRecord("Deep")!.GetArray(typeof(string[][][]));
        var rows = (SerializationRecord[])(object)((ArrayRecord)deep[0]).GetArray(typeof(string[][]));
        Assert.Equal(["x", "ä"], ((SZArrayRecord<string>)rows[0]).GetArray());
    }

    [Fact]
    public void ADamagedFileIsRefusedAndNothingElseHappens()
    {
        byte[] good = Written(new Small());
        // Without the sum at its end, which only this game writes, a file is whole.
        for (int cut = 0; cut < good.Length; cut++)
            if (cut != good.Length - 4) Assert.ThrowsAny<InvalidDataException>(() => GraphFile.Read<Small>(new MemoryStream(good[..cut])));
        // XOR with 0x55 changes any byte, 0x00 to 0x55 for example. Bytes inside a number or text
        // are among them, where the altered file could still be parsed.
        for (int place = 0; place < good.Length; place++)
        {
            byte[] altered = [.. good];
            altered[place] ^= 0x55;
            Assert.Throws<InvalidDataException>(() => GraphFile.Read<Small>(new MemoryStream(altered)));
        }
    }

    /// <summary>Each of them would become three when it is written again.</summary>
    [Fact]
    public void BytesThatAreNoLettersAreRefused()
    {
        // The last four bytes are the sum. Without them the changed letter has to be noticed by
        // the reading of the text itself.
        byte[] file = Written(new Small { Words = ["ab"] })[..^4];
        int place = file.AsSpan().IndexOf("ab"u8);
        // This read must succeed, or the refusal below could come from the missing sum.
        GraphFile.Read<Small>(new MemoryStream(file));
        // 0xFF occurs nowhere in valid UTF-8.
        file[place] = 0xFF;
        Assert.Throws<InvalidDataException>(() => GraphFile.Read<Small>(new MemoryStream(file)));
    }

    sealed class Lists
    {
        public string[][][] All = [];
    }

    /// <summary>The beginning of a file, and then one part of it over and over.</summary>
    static void ReadMade(int times, Action<BinaryWriter, int> part)
    {
        var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        // The type of a value decides its form: a byte is one byte, an int four, and a string gets
        // its length in front. Hence the casts to byte in the call below.
        void Write(params object[] parts)
        {
            foreach (object value in parts)
                if (value is byte one) file.Write(one);
                else if (value is int number) file.Write(number);
                else file.Write((string)value);
        }
        // The class and its library take the ids 1 and 2, so the parts count on from 3. The first
        // part becomes the value of All.
        Write((byte)0, 1, -1, 1, 0, (byte)12, 2, "Campaign Atlas", (byte)5, 1, nameof(Lists), 1, nameof(Lists.All), (byte)3, "System.String[][][]", 2);
        for (int i = 0; i < times; i++) part(file, i + 3);
        stream.Position = 0;
        // The writer is disposed after this, for disposing it closes the stream too.
        GraphFile.Read<Lists>(stream);
    }

    static class Newer
    {
        /// <summary>
        /// Added comes first, so the reader must get past an unknown nested list before it finds a
        /// field it knows.
        /// </summary>
        public sealed class Small
        {
            public int[][] Added = [[1]];
            public string?[] Words = ["x"];
            public int[] Numbers = [3];
            public float[][] Floats = [];
            public string[][][] Deep = [];
            public int[][][] DeepNumbers = [];
        }
    }

    [Fact]
    public void AFileOfANewerVersionMayHoldMore()
    {
        var read = GraphFile.Read<Small>(new MemoryStream(Written(new Newer.Small())));
        Assert.Equal(("x", 3), (read.Words[0], read.Numbers[0]));
        // The other way round a field of the class is missing in the file, and that is refused.
        Assert.Throws<InvalidDataException>(() => GraphFile.Read<Newer.Small>(new MemoryStream(Written(new Small()))));
    }

    /// <summary>Each place would get the list's whole length when it is written again.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void AListThatIsNamedAgainIsRefused(bool isNamedFirst, bool isNamedAgain)
    {
        void Read() => ReadMade(1, (file, id) =>
        {
            // A list of two lists of texts; the first stands in its place or is named there.
            file.Write([(byte)7, (byte)id, 0, 0, 0, 1, 1, 0, 0, 0, 2, 0, 0, 0, 3]);
            file.Write("System.String[][]");
            // The inner list is empty and has the id 99; named is a reference to that id, and 10
            // is a null.
            byte[] list = [7, 99, 0, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 6], named = [9, 99, 0, 0, 0];
            file.Write(isNamedFirst ? named : list);
            file.Write(isNamedAgain ? named : [10]);
            // A list that was named before it stood anywhere follows after the outer one. The case
            // (true, false) therefore writes reference, null, list.
            if (isNamedFirst) file.Write(list);
            file.Write((byte)11);
        });
        // One reference to a later list is fine, which shows that the second use is what gets
        // refused.
        if (isNamedAgain) Assert.Throws<InvalidDataException>(Read);
        else Read();
    }

    [Fact]
    public void AFileThatWasMadeToFillTheMemoryIsRefused()
    {
        byte[] listOfTexts = [1, 1, 0, 0, 0], absent = [14];
        // The lists nest 100,000 deep. A reader that called itself for each level could exhaust
        // the stack, which ends the whole process instead of throwing.
        Assert.Throws<InvalidDataException>(() => ReadMade(100_000, (file, id) =>
        {
            // A list in the first place of the list before it.
            file.Write((byte)7);
            file.Write(id);
            file.Write(listOfTexts);
            file.Write(1);
            file.Write((byte)6);
        }));
        long before = GC.GetAllocatedBytesForCurrentThread();
        // Each part takes 20 bytes but claims 60,000 places: 100 KB of file for 300 million
        // places, or 2.4 GB at eight bytes each.
        Assert.Throws<InvalidDataException>(() => ReadMade(5_000, (file, id) =>
        {
            // Empty places take no room in a file.
            file.Write((byte)7);
            file.Write(id);
            file.Write(listOfTexts);
            file.Write(60_000);
            file.Write((byte)6);
            file.Write(absent);
            file.Write(60_000);
        }));
        // The building of the file counts too. One full list needs about 480 KB, so the reader
        // must give up after some forty at the latest.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20_000_000);
    }
}

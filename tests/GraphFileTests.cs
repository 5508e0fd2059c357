using System.Formats.Nrbf;
using Engine;
using Xunit;

namespace Tests;

public class GraphFileTests
{
    sealed class Small
    {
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
        return stream.ToArray();
    }

    [Fact]
    public void WhatIsWrittenIsReadAgain()
    {
        var read = GraphFile.Read<Small>(new MemoryStream(Written(new Small())));
        Assert.Equivalent(new Small(), read, strict: true);
    }

    [Fact]
    public void AnyReaderOfTheFormatReadsIt()
    {
        var record = (ClassRecord)NrbfDecoder.Decode(new MemoryStream(Written(new Small())));
        Assert.Equal("Small", record.TypeName.FullName);
        Assert.Equal(["ä", null, "ä", ""], ((SZArrayRecord<string>)record.GetArrayRecord("Words")!).GetArray());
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
        for (int place = 0; place < good.Length; place++)
        {
            byte[] altered = [.. good];
            altered[place] ^= 0x55;
            Assert.Throws<InvalidDataException>(() => GraphFile.Read<Small>(new MemoryStream(altered)));
        }
    }
}

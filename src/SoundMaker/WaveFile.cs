/*
 * Writes a tape either plain, both channels mixed into one of 16 bits, or packed in stereo. Both
 * ways go through Open and Format before the samples, and the sizes are worked out beforehand
 * because they stand in front of the data. Packed keeps a Packer for each channel, which carries
 * its state from sample to sample, so Begin and then Eight must be called in the order of time.
 */
namespace SoundMaker;

/// <summary>Writes .wav files: effects as they are, music in four bits a sample (IMA ADPCM), a quarter of the size.</summary>
static class WaveFile
{
    /// <summary>Samples of one block. Music is as long as a whole number of them, or the loop would have a gap.</summary>
    public const int Block = 2041;
    /// <summary>
    /// For each channel a head of 4 bytes, which holds the first sample, and 2040 samples of half a
    /// byte: 2 * (4 + 1020) = 2048.
    /// </summary>
    const int BlockBytes = 2048;

    /// <summary>
    /// Indexed by the low three bits of a code: small changes shorten the step by one place, big
    /// ones lengthen it by up to eight.
    /// </summary>
    static readonly int[] next = [-1, -1, -1, -1, 2, 4, 6, 8];

    public static void Plain(string path, Tape tape)
    {
        using var file = Open(path, tape.Length * 2);
        Format(file, tag: 1, channels: 1, tape.Rate, tape.Rate * 2, align: 2, bits: 16);
        file.Write("data"u8);
        file.Write(tape.Length * 2);
        for (int i = 0; i < tape.Length; i++) file.Write(Sample((tape.Left[i] + tape.Right[i]) / 2));
    }

    public static void Packed(string path, Tape tape)
    {
        // Samples after the last whole block are left out.
        int blocks = tape.Length / Block;
        // The 16 bytes are what this header has beyond the plain one: 4 in the format and 12 for
        // "fact".
        using var file = Open(path, blocks * BlockBytes + 16);
        Format(file, tag: 17, channels: 2, tape.Rate, (int)((long)tape.Rate * BlockBytes / Block), BlockBytes, bits: 4, Block);
        file.Write("fact"u8);
        file.Write(4);
        file.Write(blocks * Block);
        file.Write("data"u8);
        file.Write(blocks * BlockBytes);
        Packer left = new(tape.Left), right = new(tape.Right);
        for (int start = 0; start < blocks * Block; start += Block)
        {
            file.Write(left.Begin(start));
            file.Write(right.Begin(start));
            // The channels take turns, four bytes each, 255 times in a block.
            for (int i = start + 1; i < start + Block; i += 8)
            {
                file.Write(left.Eight(i));
                file.Write(right.Eight(i));
            }
        }
    }

    static BinaryWriter Open(string path, int data)
    {
        var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // The size leaves out the first 8 bytes of the file. 36 is "WAVE", 4, the plain format
        // with its head, 24, and the head of the data, 8.
        file.Write(data + 36);
        file.Write("WAVE"u8);
        return file;
    }

    static void Format(BinaryWriter file, short tag, short channels, int rate, int bytesASecond, short align, short bits, short block = 0)
    {
        file.Write("fmt "u8);
        file.Write(block > 0 ? 20 : 16);
        file.Write(tag);
        file.Write(channels);
        file.Write(rate);
        file.Write(bytesASecond);
        file.Write(align);
        file.Write(bits);
        if (block == 0) return;
        file.Write((short)2);
        file.Write(block);
    }

    static short Sample(float value) => (short)Math.Clamp(MathF.Round(value * 32767), -32768, 32767);

    /// <summary>The step sizes of the format.</summary>
    static readonly int[] steps =
    [
        7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143, 157, 173, 190,
        209, 230, 253, 279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499,
        2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350,
        22385, 24623, 27086, 29794, 32767,
    ];

    /// <summary>Packs one channel: each sample is the last one plus some eighths of a step that grows and shrinks with the sound.</summary>
    sealed class Packer(float[] samples)
    {
        /// <summary>
        /// The value that a player will have reached, and a place in steps.
        /// </summary>
        int last, step;

        public int Begin(int start)
        {
            last = Sample(samples[start]);
            // The mask keeps the sign of a negative sample out of the upper half, where the step
            // goes: -1 at step 5 gives 0x0005FFFF.
            return last & 0xFFFF | step << 16;
        }

        public uint Eight(int from)
        {
            uint packed = 0;
            // The earliest sample lies in the lowest four bits.
            for (int i = 0; i < 8; i++) packed |= (uint)One(Sample(samples[from + i])) << 4 * i;
            return packed;
        }

        int One(int sample)
        {
            // From 0 to 10 at size 7: 7 fits, leaving 3, then the halved size 3 fits. The code is
            // 4 + 2 = 6 and the step moves up six places. An eighth of the size is taken in any
            // case, here 0.
            int size = steps[step], missing = sample - last, code = missing < 0 ? 8 : 0, taken = size >> 3;
            missing = Math.Abs(missing);
            for (int bit = 4; bit > 0; bit >>= 1, size >>= 1)
            {
                if (missing < size) continue;
                code |= bit;
                missing -= size;
                taken += size;
            }
            // Goes on from the rounded value, not the true sample, so the next code makes up for
            // the error instead of adding to it.
            last = Math.Clamp(last + (code >= 8 ? -taken : taken), -32768, 32767);
            step = Math.Clamp(step + next[code & 7], 0, 88);
            return code;
        }
    }
}

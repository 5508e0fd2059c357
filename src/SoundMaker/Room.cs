namespace SoundMaker;

/// <summary>The echo of a room with wooden walls: eight paths of different length that feed each other and lose their brightness on the way.</summary>
static class Room
{
    static readonly int[] paths = [1031, 1327, 1523, 1801, 2053, 2311, 2591, 2857];

    /// <param name="dies">Seconds until the echo has gone to a thousandth.</param>
    /// <param name="size">1: a hall.</param>
    public static void Fill(Tape tape, double dies, double size, double loud)
    {
        double scale = size * tape.Rate / 32000;
        var lines = paths.Select(path => new float[Math.Max(8, (int)(path * scale))]).ToArray();
        double[] kept = [.. lines.Select(line => Math.Pow(.001, line.Length / (dies * tape.Rate)))], soft = new double[8], heard = new double[8];
        double damping = 1 - Math.Exp(-Math.Tau * 2600 / tape.Rate);
        // The first round of a loop only fills the room, as it will be when the end meets the beginning.
        for (int round = tape.Loops ? 0 : 1; round < 2; round++)
        {
            var (left, right) = round == 0 ? ((float[])tape.Left.Clone(), (float[])tape.Right.Clone()) : (tape.Left, tape.Right);
            for (int i = 0; i < tape.Length; i++)
            {
                double sum = 0;
                for (int k = 0; k < 8; k++)
                {
                    soft[k] += damping * (lines[k][Spot(i, round, k)] - soft[k]);
                    heard[k] = soft[k] * kept[k];
                    sum += heard[k];
                }
                for (int k = 0; k < 8; k++) lines[k][Spot(i, round, k)] = (float)(heard[k] - sum / 4 + (k % 2 == 0 ? left[i] : right[i]) * .35);
                left[i] += (float)(loud * (heard[0] + heard[2] + heard[5] - heard[7]));
                right[i] += (float)(loud * (heard[1] + heard[3] + heard[4] - heard[6]));
            }
        }

        int Spot(int i, int round, int line) => (int)(((long)round * tape.Length + i) % lines[line].Length);
    }
}

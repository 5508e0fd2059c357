namespace SoundMaker;

/// <summary>How loud ears find a sound: what they hardly hear counts less.</summary>
static class Loudness
{
    /// <summary>In decibels: of the loudest tenth of a second of an effect, of the whole music.</summary>
    public static double Of(Tape tape)
    {
        var (left, right) = (Weigh(tape.Left, tape.Rate), Weigh(tape.Right, tape.Rate));
        int window = tape.Loops ? tape.Length : Math.Min(tape.Length, tape.Rate / 10);
        double sum = 0, most = 0;
        for (int i = 0; i < tape.Length; i++)
        {
            sum += left[i] * left[i] + right[i] * right[i];
            if (i >= window) sum -= left[i - window] * left[i - window] + right[i - window] * right[i - window];
            most = Math.Max(most, sum);
        }
        return 10 * Math.Log10(most / window + 1e-12);
    }

    /// <summary>So loud as asked, but never so that a peak is cut.</summary>
    public static void Set(Tape tape, double decibels)
    {
        tape.Scale(Math.Pow(10, (decibels - Of(tape)) / 20));
        double peak = Math.Max(tape.Left.Max(Math.Abs), tape.Right.Max(Math.Abs));
        if (peak > .8) tape.Scale(.8 / peak);
    }

    // Below 100 Hz ears are weak; from 1500 Hz on they are keen.
    static double[] Weigh(float[] samples, int rate)
    {
        var weighed = new double[samples.Length];
        double low = 1 - Math.Exp(-Math.Tau * 100 / rate), high = 1 - Math.Exp(-Math.Tau * 1500 / rate), below = 0, dull = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            below += low * (samples[i] - below);
            double heard = samples[i] - below;
            dull += high * (heard - dull);
            weighed[i] = heard + .58 * (heard - dull);
        }
        return weighed;
    }
}

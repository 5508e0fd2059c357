using Engine;

namespace SoundMaker;

/// <summary>Everything that can be struck, blown, bowed or trodden on. Times in seconds, pitches in hertz.</summary>
sealed class Instruments(Tape tape, Dice dice)
{
    const int TableSize = 4096;
    readonly float[] dark = Table(12, 2.1), warm = Table(20, 1.45), horn = Table(14, 1.25);

    double Chance() => dice.Between(0, 1);

    /// <summary>One mode of a struck body: a sine that dies away to a thousandth in its time.</summary>
    public void Ring(double at, double pitch, double dies, double loud, double side = 0, double falls = 0)
    {
        int start = (int)(at * tape.Rate), length = (int)(dies * 1.2 * tape.Rate);
        double phase = 0, level = loud, fade = Math.Pow(.001, 1 / (dies * tape.Rate)), rise = tape.Rate * .0012;
        for (int i = 0; i < length; i++, level *= fade)
        {
            phase += Math.Tau * pitch * (1 + falls * Math.Exp(-i / (.03 * tape.Rate))) / tape.Rate;
            tape.Add(start + i, Math.Sin(phase) * level * Math.Min(1, i / rise) * Math.Min(1, (length - i) / rise), side);
        }
    }

    /// <summary>A body of several modes: (part of the pitch, time, loudness).</summary>
    public void Strike(double at, double pitch, double loud, double side, params (double Pitch, double Dies, double Loud)[] modes)
    {
        foreach (var mode in modes) Ring(at, pitch * mode.Pitch, mode.Dies, loud * mode.Loud, side);
    }

    public void Wood(double at, double pitch, double loud, double side = 0)
    {
        Strike(at, pitch, loud, side, (1, .09, 1), (2.42, .05, .45), (4.1, .025, .16));
        Noise(at, .012, 300, 2600, loud * .5, side);
    }

    public void Metal(double at, double pitch, double loud, double side = 0) =>
        Strike(at, pitch, loud, side, (1, .5, .5), (1.51, .35, .4), (2.27, .22, .3), (3.11, .12, .16));

    /// <summary>A slack field drum under a cloth.</summary>
    public void Drum(double at, double pitch, double loud, double side = 0)
    {
        Ring(at, pitch, .22, loud, side, falls: .35);
        Ring(at, pitch * 1.59, .12, loud * .4, side, falls: .2);
        Noise(at, .07, 500, 2800, loud * .4, side);
    }

    public void Kettledrum(double at, double pitch, double loud) =>
        Strike(at, pitch, loud, .1, (1, 2.4, 1), (1.5, 1.7, .5), (1.98, 1.2, .3), (2.44, .8, .15));

    /// <summary>Gravel, cloth, breath: noise between two pitches that swells in a part of its time and dies away.</summary>
    public void Noise(double at, double lasts, double low, double high, double loud, double side = 0, double rises = .04)
    {
        int start = (int)(at * tape.Rate), length = (int)(lasts * 1.5 * tape.Rate), rise = Math.Max(1, (int)(lasts * rises * tape.Rate));
        double a = 1 - Math.Exp(-Math.Tau * high / tape.Rate), b = 1 - Math.Exp(-Math.Tau * low / tape.Rate), one = 0, two = 0, below = 0;
        for (int i = 0; i < length; i++)
        {
            one += a * (Chance() * 2 - 1 - one);
            two += a * (one - two);
            below += b * (two - below);
            double level = Math.Min(1, i / (double)rise) * Math.Exp(-4.6 * Math.Max(0, i - rise) / (lasts * tape.Rate)) * Math.Min(1, (length - i) / 60d);
            tape.Add(start + i, (two - below) * level * loud * 3, side);
        }
    }

    /// <summary>A felt piano: higher partials are a little sharp and die sooner.</summary>
    public void Piano(double at, double pitch, double loud, double side = 0)
    {
        for (int n = 1; n <= 9 && pitch * n < 5000; n++)
        {
            double sharp = n * Math.Sqrt(1 + .0004 * n * n), dies = 7.5 * Math.Pow(220 / pitch, .45) / Math.Pow(n, .9);
            Ring(at, pitch * sharp, dies, loud * Math.Pow(n, -1.75) * (1 + .15 * Math.Sin(n * 2.1)), side);
        }
        Noise(at, .03, 90, 500, loud * .25, side);
    }

    /// <summary>Several strings on one note. None is quite in tune, and together they are wide and soft.</summary>
    public void Strings(double at, double lasts, double pitch, double loud, double side, double rises = .8, double ends = 1.1)
    {
        for (int player = 0; player < 4; player++)
            Hold(at, lasts, pitch * (1 + (player - 1.5) * .0017), loud / 2, side + (player - 1.5) * .28, dark, warm, rises, ends, sway: .0016);
    }

    public void Cello(double at, double lasts, double pitch, double loud) =>
        Hold(at, lasts, pitch, loud, -.15, dark, warm, rises: .22, ends: .5, sway: .0042);

    public void Horn(double at, double lasts, double pitch, double loud, double side = .2) =>
        Hold(at, lasts, pitch, loud, side, dark, horn, rises: .14, ends: .35, sway: .0016);

    // The louder, the brighter: the sound goes from the soft table to the bright one as it swells.
    void Hold(double at, double lasts, double pitch, double loud, double side, float[] soft, float[] bright, double rises, double ends, double sway)
    {
        int start = (int)(at * tape.Rate), length = (int)((lasts + ends) * tape.Rate);
        double place = Chance(), turn = Chance() * Math.Tau, speed = 4.4 + Chance() * .8;
        for (int i = 0; i < length; i++)
        {
            double time = i / (double)tape.Rate, level = Smooth(time / rises) * Smooth((lasts + ends - time) / ends);
            double swell = level * (.75 + .25 * Math.Sin(Math.PI * Math.Min(1, time / lasts)));
            double bend = 1 + sway * Smooth((time - .35) / .8) * Math.Sin(turn + Math.Tau * speed * time);
            place += pitch * bend / tape.Rate;
            place -= Math.Floor(place);
            double body = Look(soft, place) * (1 - .55 * swell) + Look(bright, place) * .55 * swell;
            tape.Add(start + i, body * swell * loud, Math.Clamp(side, -1, 1));
        }
    }

    static double Smooth(double part) => part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - 2 * part);

    static double Look(float[] table, double place)
    {
        double spot = place * TableSize;
        int i = (int)spot;
        return table[i] + (table[i + 1] - table[i]) * (spot - i);
    }

    /// <summary>One turn of a tone with so many overtones, each weaker by its number to a power.</summary>
    static float[] Table(int overtones, double power)
    {
        var table = new float[TableSize + 1];
        for (int i = 0; i <= TableSize; i++)
            for (int n = 1; n <= overtones; n++) table[i] += (float)(Math.Sin(Math.Tau * n * i / TableSize + n * n * .7) / Math.Pow(n, power));
        return table;
    }
}

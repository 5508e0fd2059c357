/*
 * Plays the bars of score.txt onto one looping tape. Make first fits the beat to a whole number of
 * file blocks, then goes through the bars: strings and cello on the bass note, Chord for harmony
 * and piano, Melody for the solo line. All of them share one band and one dice, so an added note
 * also shifts the chance in those after it. The echo comes last, when the tails that wrap round to
 * the beginning are in place.
 */
using System.Globalization;
using Engine;

namespace SoundMaker;

/// <summary>Plays score.txt: three minutes and a half that begin again without a seam.</summary>
static class Music
{
    const int Rate = 24000, Beats = 4;
    /// <summary>
    /// Seconds, as wished for. Make bends it a little, and notes must be placed by its local beat.
    /// </summary>
    const double Beat = 1.06;

    public static Tape Make()
    {
        var score = DataFile.Beside(typeof(Music), "score.txt");
        var bars = score.Lines.Select(line => line.Cells).ToArray();
        double wanted = bars.Length * Beats * Beat;
        // Ten bars want 1017600 samples, or 498.6 blocks, and get 499 blocks, 1018459 samples. The
        // half sample keeps Tape, which cuts off fractions, from ending up one short and losing a
        // block.
        var tape = new Tape(Rate, (Math.Round(wanted * Rate / WaveFile.Block) * WaveFile.Block + .5) / Rate, loops: true);
        double beat = tape.Length / (double)Rate / (bars.Length * Beats);
        var dice = new Dice(7);
        var band = new Instruments(tape, dice);

        for (int bar = 0; bar < bars.Length; bar++)
        {
            string[] cells = bars[bar], chords = cells[2].Split(" / ");
            double start = bar * Beats * beat, loud = Math.Pow(int.Parse(cells[0], CultureInfo.InvariantCulture) / 6d, .8);
            band.Strings(start, Beats * beat, Pitch(cells[1]) * 2, loud * .15, -.25);
            band.Cello(start, Beats * beat - .3, Pitch(cells[1]), loud * .19);
            if (bar % 8 == 0 && bar > 0) band.Kettledrum(start, Pitch(cells[1]), loud * .3);
            // Chords start two beats apart, which suits one or two in a bar.
            for (int i = 0; i < chords.Length; i++) Chord(chords[i].Split(' '), start + i * 2 * beat, Beats / chords.Length, loud, cells[5]);
            if (cells[3] != "-") Melody(cells[3], cells[4].Split(' '), start, loud);
        }
        Room.Fill(tape, dies: 2.8, size: 1, loud: .3);
        return tape;

        void Chord(string[] notes, double start, int beats, double loud, string piano)
        {
            for (int i = 0; i < notes.Length; i++) band.Strings(start, beats * beat, Pitch(notes[i]), loud * .11, i * .35 - .2);
            // The octave on top makes a chord of three notes four long. The piano reaches up to
            // index 3, so a chord needs at least three.
            double[] over = [.. notes.Select(Pitch), Pitch(notes[0]) * 2];
            double step = piano switch { "bars" => 4, "halves" => 2, "quarters" => 1, "eighths" => .5, _ => 0 };
            if (step == 0) return;
            // Later strokes in the chord start one note higher and so end on the octave.
            if (step >= 2) // Broken from below, like an arm that reaches over the table.
                for (double at = 0; at < beats; at += step)
                    for (int i = 0; i < 3; i++) band.Piano(start + at * beat + i * .09 + Late(), over[i + (at > 0 ? 1 : 0)], loud * .15, .3);
            else
                for (int i = 0; i * step < beats; i++) band.Piano(start + i * step * beat + Late(), over[wave[i % wave.Length]], loud * (i % 4 == 0 ? .17 : .11), .3);
        }

        void Melody(string player, string[] notes, double start, double loud)
        {
            foreach (string note in notes)
            {
                string[] parts = note.Split(':');
                double lasts = int.Parse(parts[1], CultureInfo.InvariantCulture) * beat, at = start + Late();
                // A rest is silent. Strings start early because they swell slowly; a place before
                // 0 wraps to the end of the loop.
                if (parts[0] == ".") { }
                else if (player == "cello") band.Cello(at, lasts - .12, Pitch(parts[0]), loud * .25);
                else if (player == "horn") band.Horn(at, lasts - .12, Pitch(parts[0]), loud * .2);
                else if (player == "strings") band.Strings(at - .08, lasts, Pitch(parts[0]), loud * .21, 0, rises: .3, ends: .45);
                else band.Piano(at, Pitch(parts[0]), loud * .36, .1);
                // Rests count too, but Late doesn't, so lateness never adds up.
                start += lasts;
            }
        }

        // No hand is a clock.
        double Late() => dice.Between(0, .018f);
    }

    static readonly int[] wave = [0, 1, 2, 3, 2, 1, 2, 1];

    /// <summary>"C#4", "Bb3": A4 is 440 Hz.</summary>
    static double Pitch(string note)
    {
        // The place in the text is the number of semitones above C. "Bb3" gives 11 - 1 = 10, one
        // above A, and an octave down: 233 Hz.
        int tone = "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : note[1] == 'b' ? -1 : 0);
        return 440 * Math.Pow(2, (tone - 9) / 12d + note[^1] - '4');
    }
}

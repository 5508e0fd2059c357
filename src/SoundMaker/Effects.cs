/*
 * Pairs the name and length of each short sound with a recipe that plays it, and renders one at a
 * time. Nothing sounds until Make lays a tape, hands the recipe its instruments, adds the echo and
 * fades the end. The main program takes the table in order, levels each tape by ear and names the
 * file after the entry. So the loudness in a recipe only sets the balance within that sound, not
 * against the others.
 */
using Engine;

namespace SoundMaker;

/// <summary>The short sounds: wood, leather, felt and a little brass, as on a table with an atlas and pewter soldiers. Nothing above is sharp.</summary>
static class Effects
{
    /// <summary>
    /// Times count from the start of the tape, and what is played past Seconds is dropped. The last
    /// two fifths of that time fade, so a late stroke needs a longer tape.
    /// </summary>
    public static readonly (string Name, double Seconds, Action<Instruments> Play)[] All =
    [
        ("AUD_UI_Clicked_Standard", .14, on => on.Wood(.002, 430, 1)),
        ("AUD_UI_Clicked_Heavy", .24, on =>
        {
            on.Wood(.002, 205, 1);
            on.Ring(.002, 96, .16, .7, falls: .3);
        }),
        ("AUD_UI_Switched_Light", .2, on =>
        {
            on.Wood(.002, 470, .7);
            on.Wood(.062, 625, 1);
        }),
        ("AUD_UI_Switched_Heavy", .34, on =>
        {
            // The noise swells for .06 s and is already dying when the wood strikes at .09.
            on.Noise(.002, .1, 250, 1500, .35, rises: .6);
            on.Wood(.09, 235, 1);
            on.Ring(.09, 104, .2, .8, falls: .3);
        }),
        ("AUD_Troop_Selected", .34, on =>
        {
            on.Drum(.002, 165, .6);
            on.Drum(.095, 196, 1);
        }),
        ("AUD_Troop_Unselected", .34, on =>
        {
            on.Drum(.002, 196, .8);
            on.Drum(.095, 147, .8);
        }),
        ("AUD_Troop_Switched", .3, on =>
        {
            on.Noise(.002, .09, 500, 2600, .4, rises: .5);
            on.Drum(.075, 180, .8);
        }),
        ("AUD_Troop_Hired", 1.1, on =>
        {
            foreach (var (at, loud) in new[] { (.002, .5), (.075, .6), (.15, 1d) }) on.Drum(at, 175, loud);
            on.Horn(.15, .2, 220, .19, 0);
            // With its release of .35 s this note would last until 1.13 s; the tape ends at 1.1,
            // where the fade has already brought it to nothing.
            on.Horn(.36, .42, 293.7, .22, 0);
        }),
        ("AUD_Troop_Disbanded", 1.1, on =>
        {
            on.Drum(.002, 160, .9);
            on.Horn(.03, .2, 293.7, .2, 0);
            on.Horn(.26, .45, 220, .2, 0);
            on.Drum(.3, 130, .5);
        }),
        ("AUD_Army_Moved_Walk", 1.25, on =>
        {
            for (int step = 0; step < 4; step++)
            {
                double at = .002 + step * .27, loud = 1 - step * .17;
                on.Ring(at, step % 2 == 0 ? 92 : 84, .13, loud * .9, falls: .5);
                on.Noise(at, .06, 200, 1300, loud * .55);
                on.Noise(at + .055, .09, 500, 2400, loud * .3, rises: .3);
            }
        }),
        ("AUD_Building_Built", 1.1, on =>
        {
            on.Wood(.002, 330, .8);
            on.Wood(.19, 345, .9);
            on.Wood(.38, 262, 1);
            on.Ring(.38, 110, .3, .8, falls: .3);
            on.Piano(.4, 220, .17);
            on.Piano(.4, 329.6, .12);
        }),
        ("AUD_Building_Destroyed", 1.7, on =>
        {
            on.Ring(.002, 62, .7, 1, falls: .9);
            on.Noise(.002, .9, 70, 900, .8, rises: .03);
            // The gaps grow from .061 s to .215 s while the strokes get weaker, from .42 to .14.
            // The remainder by 3 breaks up the falling pitch: 300, 323, 346, then 249.
            for (int stone = 0; stone < 9; stone++) on.Wood(.12 + stone * stone * .011 + stone * .05, 300 - stone * 17 + stone % 3 * 40, .42 - stone * .035);
        }),
        ("AUD_Upgrade_Added", .9, on =>
        {
            on.Metal(.002, 620, .45);
            on.Wood(.002, 250, .7);
            on.Metal(.17, 700, .5);
            on.Wood(.17, 262, .8);
        }),
        ("AUD_Upgrade_Removed", .75, on =>
        {
            on.Noise(.002, .16, 220, 1500, .6, rises: .7);
            on.Wood(.15, 240, .8);
            on.Wood(.29, 180, .9);
            on.Ring(.29, 88, .25, .7, falls: .4);
        }),
        ("AUD_Upgrade_Upgraded", 1.5, on =>
        {
            on.Metal(.002, 620, .4);
            on.Wood(.002, 250, .8);
            on.Piano(.12, 293.7, .36);
            on.Piano(.25, 349.2, .36);
            on.Piano(.38, 440, .44);
        }),
    ];

    public static Tape Make(double seconds, Action<Instruments> play)
    {
        var tape = new Tape(44100, seconds);
        // New dice for each sound, so a change to one recipe leaves the noise in the others alone.
        play(new Instruments(tape, new Dice(1)));
        Room.Fill(tape, dies: .28, size: .35, loud: .22);
        // What still sounds towards the end fades, or it would click.
        int end = tape.Length * 2 / 5;
        for (int i = 0; i < end; i++)
        {
            // Counted back from the last sample, which becomes 0. Halfway through the fade the
            // gain is a quarter. The echo is on the tape by now, so it fades too.
            float part = i / (float)end;
            tape.Left[^(i + 1)] *= part * part;
            tape.Right[^(i + 1)] *= part * part;
        }
        return tape;
    }
}

/*
 * Measures the sound files themselves and then the code that plays them. Read decodes a whole WAV
 * through SDL into 16-bit samples, from which the tests take peak, loudness and the fit of the
 * music's end to its beginning. The same decoding serves as the yardstick for PackedMusic, which
 * hands out the music block by block. Play runs a Speaker against an emptied log and returns what
 * was logged, so an empty string means that nothing was reported.
 */
using Desktop;
using Engine;
using Game;
using SDL;
using Xunit;
using static Game.Sounds;
using static SDL.SDL3;

namespace Tests;

/// <summary>SDL is started by one test at a time.</summary>
[Collection("SDL")]
public sealed unsafe class SoundTests : IDisposable
{
    static readonly string folder = Path.Combine(Art.Folder(), "sounds");
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The name of each public field, not its value, becomes the file name and is compared with
    /// AUD_Music_Track_1, so name and value must be spelled alike.
    /// </summary>
    public static TheoryData<string> Names => [.. typeof(Sounds).GetFields().Select(sound => sound.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void EverySoundHasAFileThatIsNeitherCutNorSilent(string name)
    {
        var (samples, seconds) = Read(name);
        // Widened to int first, because Math.Abs throws on a short of -32768.
        int peak = samples.Max(sample => Math.Abs((int)sample));
        Assert.InRange(peak, 2000, 28000);
        Assert.InRange(seconds, .1, name == AUD_Music_Track_1 ? 300 : 2);
        // The loudest tenth of a second: about the same in all, so that none startles.
        int window = (int)(samples.Length / seconds / 10);
        // A window counts the samples of all channels: stereo at 44,100 a second gives 8,820.
        Assert.InRange(samples.Chunk(window).Select(Loud).Max(), 1000, 5500);
        // Neither end is a step that would click.
        Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, peak / 8);
    }

    [Fact]
    public void TheMusicGoesOnWhereItEnds()
    {
        var (samples, seconds) = Read(AUD_Music_Track_1);
        Assert.True(seconds > 180);
        // Left and right take turns. The step over the seam is no larger than those around it.
        int[] around = [.. Enumerable.Range(2, 2000).SelectMany(i => new[] { Math.Abs(samples[i] - samples[i - 2]), Math.Abs(samples[^i] - samples[^(i + 2)]) })];
        // In stereo ^2 is the last left sample, so it is compared with the first left one and not
        // with the right.
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, around.Max());
        Assert.InRange(Loud(samples[..100_000]) / Loud(samples[^100_000..]), .5, 2);
    }

    [Fact]
    public void UnpackedBitByBitTheMusicIsTheSameAndBeginsAgain()
    {
        var (whole, _) = Read(AUD_Music_Track_1);
        var music = new PackedMusic(Path.Combine(folder, AUD_Music_Track_1 + ".wav"));
        var parts = new List<short>();
        // Reading 10,000 samples past the end forces the stream to start over.
        while (parts.Count < whole.Length + 10_000)
        {
            byte* samples = music.Next(out int length);
            Assert.True(samples is not null, SDL_GetError());
            // The length is in bytes, two to a sample. The samples are copied before the block is
            // freed, which is up to the caller.
            parts.AddRange(new Span<short>(samples, length / 2));
            SDL_free(samples);
        }
        Assert.True(whole.AsSpan().SequenceEqual(parts.ToArray().AsSpan(0, whole.Length)));
        Assert.Equal(whole[..10_000], parts[whole.Length..][..10_000]);
    }

    [Fact]
    public void AllSoundsTogetherAreSmall() => Assert.InRange(new DirectoryInfo(folder).EnumerateFiles().Sum(file => file.Length), 0, 10_000_000);

    [Fact]
    public void WithoutASoundCardTheGameIsSilentAndWithOneItPlaysEffectsOverMusic()
    {
        // Set before Play, because SDL chooses its driver when audio starts. No driver is called
        // "none", so opening fails; "dummy" works without a device.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "none"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        Assert.Contains("No sound", Play(AUD_Building_Built));
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        Assert.Equal("", Play(AUD_Building_Built));
        Assert.Contains("no such sound", Play("no such sound"));
    }

    string Play(string sound)
    {
        stage.Folders.Delete("log.txt");
        var speaker = new Speaker(folder, stage.Stage.Log);
        speaker.PlayMusic(AUD_Music_Track_1);
        speaker.Open();
        // IsReady has to come true even when no device could be opened.
        Assert.True(SpinWait.SpinUntil(() => speaker.IsReady, 20_000));
        speaker.Play(sound);
        speaker.Play(sound);
        speaker.StopMusic();
        return stage.Folders.Has("log.txt") ? File.ReadAllText(stage.Folders.Path("log.txt")) : "";
    }

    /// <summary>
    /// Root of the mean square: 3 and 4 give the root of 12.5, about 3.5.
    /// </summary>
    static double Loud(short[] samples) => Math.Sqrt(samples.Average(sample => (double)sample * sample));

    static (short[] Samples, double Seconds) Read(string name)
    {
        SDL_AudioSpec format;
        byte* bytes;
        uint length;
        Assert.True(SDL_LoadWAV(Path.Combine(folder, name + ".wav"), &format, &bytes, &length), SDL_GetError());
        short[] samples = new Span<short>(bytes, (int)length / 2).ToArray();
        SDL_free(bytes);
        // 88,200 samples in 2 channels at 44,100 a second last 1 second.
        return (samples, samples.Length / (double)format.channels / format.freq);
    }
}

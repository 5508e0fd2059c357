using Engine;
using SoundMaker;

// Makes assets/sounds anew, and a picture of all of them for the eyes: dotnet run --project src/SoundMaker -c Release
string assets = Art.Folder(), sounds = Path.Combine(assets, "sounds"), pictures = Path.Combine(Path.GetDirectoryName(assets) ?? "", "build", "pictures");
const double Loud = -21;

Directory.CreateDirectory(pictures);
var sheet = new Sheet(Effects.All.Length + 1, new Art(assets).Face("IBMPlexSansCondensed-Medium"));
foreach (var (name, seconds, play) in Effects.All)
{
    var tape = Effects.Make(seconds, play);
    Loudness.Set(tape, Loud);
    WaveFile.Plain(Path.Combine(sounds, name + ".wav"), tape);
    sheet.Add(name, tape);
}
var music = Music.Make();
Loudness.Set(music, Loud);
WaveFile.Packed(Path.Combine(sounds, "AUD_Music_Track_1.wav"), music);
sheet.Add("AUD_Music_Track_1", music);
sheet.Save(Path.Combine(pictures, "sounds.png"));

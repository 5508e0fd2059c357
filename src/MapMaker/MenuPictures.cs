/*
 * Renders pictures of each map with the game's own scene and painter, coloured by the owners in
 * its first scenario. Draw makes one view as an image, and Save scales it, tints or darkens it and
 * stores it as WebP beside the map. Write makes the menu's pictures this way, while
 * WriteForTheEyes stores its views as PNG in a folder of its own. The tables of views are indexed
 * by map number, so a further map needs an entry in each.
 */
using Engine;
using Game;
using Rules;
using SkiaSharp;

namespace MapMaker;

/// <summary>What the menu shows of a map before that is read: a small picture to choose it by, and the map that is painted while a game loads.</summary>
sealed class MenuPictures(string assets)
{
    // Middle in texels, and how much of the map's height is seen.
    static readonly (float X, float Y, float Seen)[] small = [(1690, 1480, .42f), (1900, 1500, .6f), (2050, 1700, .52f)], whole = [(2048, 1480, .67f), (2048, 1600, .64f), (2048, 1900, .55f)];

    /// <summary>What is hardest to draw on each map: a strait, an archipelago, the smallest regions.</summary>
    static readonly (float X, float Y, float Seen)[][] hardest =
    [
        [(2200, 1850, .08f), (2110, 2000, .1f), (1315, 1410, .05f)],
        [(2180, 2190, .1f), (2560, 2130, .16f), (3640, 2420, .2f)],
        [(2620, 3850, .07f), (2500, 1830, .1f), (2750, 1960, .05f)],
    ];

    /// <summary>
    /// In the order of the views in WriteForTheEyes: the whole map first, then the three of
    /// hardest. A further close-up needs a name here.
    /// </summary>
    static readonly string[] names = ["whole", "strait", "islands", "smallest"];

    /// <summary>As brown as an old sheet.</summary>
    static readonly float[] sepia = [.21f, .34f, .08f, 0, .02f, .18f, .30f, .07f, 0, .015f, .14f, .23f, .06f, 0, .01f, 0, 0, 0, 1, 0];
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly Art art = new(assets);

    public void Write(int map)
    {
        // Drawn at twice the size that is saved, so that scaling down smooths fine borders.
        using var seen = Draw(map, small[map], 960, 528);
        // In pixels of the saved picture, not of the drawn one: clear down to row 130, then darker
        // until nearly black at the bottom, row 264.
        using var shade = SKShader.CreateLinearGradient(new(0, 130), new(0, 264), [new SKColor(8, 11, 15, 0), new SKColor(8, 11, 15, 230)], SKShaderTileMode.Clamp);
        using var dark = new SKPaint { Shader = shade };
        Save(map, "small", seen, 480, 264, null, dark);

        // Drawn once and saved twice, so the plain and the brown picture match texel for texel.
        using var all = Draw(map, whole[map], 1280, 720);
        using var brown = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix(sepia) };
        Save(map, "loading", all, 1280, 720, null, null);
        Save(map, "unpainted", all, 1280, 720, brown, null);
    }

    /// <summary>The whole map and close-ups, for the eyes of who works on maps.</summary>
    public void WriteForTheEyes(int map, string folder)
    {
        Directory.CreateDirectory(folder);
        // Keeps the shape of the map when its full width is shown 1800 pixels wide.
        int height = 1800 * art.Map($"map{map}").Height / Frame.Width;
        (float, float, float)[] views = [(Frame.Width / 2, art.Map($"map{map}").Height / 2, 1), .. hardest[map]];
        for (int i = 0; i < views.Length; i++)
        {
            using var seen = i == 0 ? Draw(map, views[i], 1800, height) : Draw(map, views[i], 1280, 720);
            using var data = seen.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(Path.Combine(folder, $"map{map}-{names[i]}.png"), data.ToArray());
        }
    }

    /// <summary>With the countries of its first scenario.</summary>
    SKImage Draw(int map, (float X, float Y, float Seen) view, int width, int height)
    {
        int land = World.RegionsOf(map).Land;
        var scenario = OfficialScenarios.Blank(land);
        OfficialScenarios.Fill(scenario, map, 0);
        var regions = new RegionMap(art.Map($"map{map}"), "") { CenterX = view.X, CenterY = view.Y, Seen = view.Seen };
        // The third text of each country holds its colour.
        Color[] own = [.. scenario.Ctr_String_Variables.Select(texts => ColorText.Color_Return_Of_String(texts[2]))];
        var colors = new DrawnColors(MapFacts.Of(map).LandReg_Neighbors, r => scenario.LandReg_Int_Variables[r][0], own, rankOf: _ => default);
        for (int r = 0; r < land; r++)
        {
            // The owner also groups the regions. Without one it is negative and must not be used
            // as an index, so such a region keeps the colour it has.
            int owner = regions.Groups[r] = scenario.LandReg_Int_Variables[r][0];
            if (owner >= 0) regions.Colors[r] = colors[owner] with { A = .7f };
        }
        var scene = new Scene();
        // The scene is laid out 800 units wide whatever the picture's size; the height follows its
        // shape, so 960 by 528 gives 440.
        scene.Add(regions.Size(800, 800f * height / width).At(0, 0));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        new Painter(art, new Letters(art)).Draw(scene, surface.Canvas, new SKSizeI(width, height));
        // The image outlives the surface, which is disposed of here; the caller has to dispose of
        // the image.
        return surface.Snapshot();
    }

    /// <summary>
    /// The tint recolours the picture while it is scaled, and over is laid on top afterwards; null
    /// leaves either out. The folder of the map must exist already.
    /// </summary>
    void Save(int map, string name, SKImage picture, int width, int height, SKPaint? tint, SKPaint? over)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var box = new SKRect(0, 0, width, height);
        surface.Canvas.DrawImage(picture, box, smooth, tint);
        if (over is not null) surface.Canvas.DrawRect(box, over);
        using var file = File.Create(Path.Combine(assets, "maps", $"map{map}", name + ".webp"));
        surface.PeekPixels().Encode(file, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 84));
    }
}

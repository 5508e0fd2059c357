using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The colour of each pixel of a map. The land is a relief under thin colours that grow strong along the borders of a group;
/// lengths are told in pixels of a picture 720 high and grow with it.
/// </summary>
sealed class MapInk
{
    readonly Atlas atlas;
    readonly CountryField field;
    readonly LandPicture land;
    readonly int width, height, selected;
    readonly int[] groups;
    readonly bool isMuted;
    readonly float scale, unit, depth;
    readonly Vector4[] colors = new Vector4[2048], marks = new Vector4[1024];
    readonly Vector4 sea, seaShelf;
    readonly Vector4? groupBorder, regionBorder;

    static readonly Vector4 ink = new(20, 22, 24, 0), bare = new(150, 146, 132, .35f), glow = new(118, 158, 166, 0), waterLine = new(205, 228, 226, 0),
        chosenLine = new(255, 226, 150, 0), chosen = new(255, 236, 180, 0), coastLine = new(16, 22, 28, 0),
        table = new(24, 26, 29, 0), brass = new(122, 96, 52, 0);

    public MapInk(RegionMap map, CountryField field, MapSheet sheet, int selected)
    {
        (atlas, this.field, scale, unit, isMuted, this.selected) = (map.Atlas, field, sheet.Scale, sheet.Unit, sheet.IsMuted, selected);
        (width, height, groups) = (atlas.Width, atlas.Height, (int[])map.Groups.Clone());
        land = atlas.Landscape(map.Landscape);
        depth = 1 / unit;
        for (int i = 0; i < colors.Length; i++) colors[i] = Vector(map.Colors[i]);
        for (int i = 0; i < marks.Length; i++) marks[i] = Vector(map.Marks[i]);
        var tint = Vector(map.SeaColor);
        (sea, seaShelf) = (tint * .56f, tint * 1.12f);
        groupBorder = map.GroupBorder is { } strong ? Vector(strong) : null;
        regionBorder = map.RegionBorder is { } thin ? Vector(thin) : null;
    }

    static Vector4 Vector(Color color) => new(color.R * 255, color.G * 255, color.B * 255, color.A);

    /// <summary>Some pixels of a row; x and y count from the corner of the whole map at this scale.</summary>
    public void Paint(Span<int> row, int x, int y)
    {
        float v = Across((y + .5f) / scale, height), below = Math.Max(-y - .5f, y + .5f - height * scale);
        int from = (int)Across((x + .5f) / scale, width) - 1, to = (int)Across((x + row.Length) / scale, width) + 2;
        var relief = land.Row(v, from, to, stackalloc float[land.RowLength]);
        var strength = field.Row(v, from, to, stackalloc float[field.RowLength]);
        var last = new Columns();
        for (int i = 0; i < row.Length; i++)
        {
            float u = Across((x + i + .5f) / scale, width), beside = Math.Max(below, Math.Max(-x - i - .5f, x + i + .5f - width * scale)) * depth;
            var color = beside > 0 ? Table(beside) : Texel(u, v, relief.At(u), strength.At(u), x + i + y, ref last);
            // A grain too fine to see keeps wide gradients from showing steps.
            uint hash = (uint)((x + i) * 374761393 + y * 668265263);
            hash = (hash ^ hash >> 13) * 1274126177;
            color = Vector4.Clamp(color + new Vector4((hash >> 16 & 255) / 85f - 1.5f), Vector4.Zero, new Vector4(255));
            row[i] = 255 << 24 | (int)color.X << 16 | (int)color.Y << 8 | (int)color.Z;
        }
    }

    // The two outermost places count as sea, whatever lies there, and the next two are mixed with them. From the middle of the fifth its border goes straight on.
    static float Across(float place, int length) => Math.Clamp(place, 4.5f, length - 4.5f);

    /// <summary>Beside the map lies the table, in the map's shadow; a line of brass frames it.</summary>
    static Vector4 Table(float beside) => beside < 1.5f ? brass : table * (1 - .6f * MathF.Exp(-beside / 12));

    static Vector4 Mix(Vector4 from, Vector4 to, float part) => from + (to - from) * part;

    static float Light(Vector4 color) => color.X * .3f + color.Y * .59f + color.Z * .11f;

    /// <summary>0 below a, 1 above b, smooth between.</summary>
    static float Step(float a, float b, float x)
    {
        x = Math.Clamp((x - a) / (b - a), 0, 1);
        return x * x * (3 - 2 * x);
    }

    Vector4 Texel(float u, float v, Vector4 relief, float toGroupBorder, float diagonal, ref Columns last)
    {
        int x = (int)u, y = (int)v;
        var (own, beyond) = atlas.LabelsAt(x, y);
        float near = atlas.DistanceAt(x, y), border = near * scale;
        ushort here = own;
        if (near < 3 && scale > .8f) own = Majority(u, v);
        // The lines in the water follow the coast farther out; they only show steps when one comes near. Land shines far from its border only while it is chosen.
        float exact = own == Atlas.Sea && scale > 1 ? 60 : own >= Atlas.Sea || own == selected ? 9 : 3;
        if (near <= 3 || border <= exact * unit)
        {
            border = MathF.Abs(ToBorder(u, v, own, ref last)) * scale;
            if (here != own) beyond = here;
            else if (beyond == own) beyond = atlas.LabelsAt((int)(u - .5f), (int)(v - .5f)).Across;
        }
        border *= depth;

        float light = Light(relief);

        Vector4 color;
        if (own < Atlas.Sea && groups[own] != -2)
        {
            color = Region(own, relief, light, toGroupBorder * scale * depth, diagonal * depth, border);
            if (beyond >= Atlas.Sea) color = Mix(color, ink, (1 - Step(.4f, 1.5f, border)) * .75f);
            else if (groups[beyond] != groups[own])
            {
                if (groupBorder is { } strong) color = Mix(color, strong, (1 - Step(.75f, 1.75f, border)) * .86f);
            }
            else if (regionBorder is { } thin) color = Mix(color, thin, (1 - Step(.25f, 1.15f, border)) * Math.Clamp(scale * 1.25f * depth, .25f, .62f) * .62f);
        }
        else if (own is Atlas.Bare or < Atlas.Sea)
        {
            float grey = light * .46f;
            color = new Vector4(grey * .94f + 8, grey * .96f + 9, grey * .94f + 12, 0) * (1 - (1 - Step(.3f, 1.3f, border)) * .45f);
        }
        else color = Water(own, relief, border);
        if (selected >= 0 && (own == selected || beyond == selected)) color = Mix(color, chosenLine, 1 - Step(1.1f, 2.2f, border));
        return color;
    }

    /// <summary>Distances from a border in three columns of a map, each of three texels around a row of points. Points side by side share most of them.</summary>
    readonly record struct Columns(int Middle, ushort Own, float Before, float Here, float After);

    /// <summary>Of the nine texels around the point the nearer weigh more, so that corners become round. Beyond the border it counts downwards.</summary>
    float ToBorder(float u, float v, ushort own, ref Columns last)
    {
        int x = (int)u;
        if (last.Middle != x || last.Own != own)
        {
            bool isNext = last.Middle == x - 1 && last.Own == own;
            last = new(x, own, isNext ? last.Here : Column(x - 1, v, own), isNext ? last.After : Column(x, v, own), Column(x + 1, v, own));
        }
        return Among(last.Before, last.Here, last.After, u - x - .5f);
    }

    float Column(int x, float v, ushort own)
    {
        int y = (int)v;
        return Among(Signed(x, y - 1, own), Signed(x, y, own), Signed(x, y + 1, own), v - y - .5f);
    }

    /// <param name="place">Seen from the middle one of the three.</param>
    static float Among(float before, float here, float after, float place) =>
        .5f * (.5f - place) * (.5f - place) * before + (.75f - place * place) * here + .5f * (.5f + place) * (.5f + place) * after;

    float Signed(int x, int y, ushort own) => atlas.LabelAt(x, y) == own ? atlas.DistanceAt(x, y) : -atlas.DistanceAt(x, y);

    Vector4 Region(ushort region, Vector4 relief, float light, float toGroupBorder, float diagonal, float border)
    {
        var color = colors[region].W > 0 ? colors[region] : bare;
        float strength = MathF.Exp(-toGroupBorder / 9), opacity = color.W / .75f * (groups[region] < 0 ? .47f : .66f + .26f * strength);
        if (colors[region + 1024].W > 0)
        {
            float stripe = diagonal % 11;
            color = Mix(color, colors[region + 1024], Step(2.6f, 3.6f, stripe) * (1 - Step(10, 11, stripe)));
            opacity = .86f;
        }
        if (marks[region].W > 0)
        {
            color = Mix(color, marks[region], marks[region].W);
            opacity = .88f;
        }
        if (region == selected) opacity = .88f;
        var ground = relief * .62f + new Vector4(light * .3f);
        ground = Mix(ground, color * (MathF.Min(.42f + .58f * light / 142, 1.28f) * (1 - .16f * strength)), Math.Min(opacity, .95f));
        if (region == selected) return Mix(ground, chosen, .16f + .35f * MathF.Exp(-border / 7));
        return isMuted && marks[region].W == 0 ? Mix(ground, new Vector4(Light(ground) * .72f), .7f) : ground;
    }

    static readonly (float At, float Strength)[] lines = [(5, .20f), (11, .13f), (19, .075f)];

    /// <summary>The sea shines along the coast, where three water lines follow it.</summary>
    Vector4 Water(ushort kind, Vector4 relief, float coast)
    {
        var color = Mix(sea, seaShelf, Math.Clamp((relief.Z - 105) / 70, 0, 1));
        if (kind == Atlas.Sea && coast < 60)
        {
            color = Mix(color, glow, MathF.Exp(-coast / 13) * .42f);
            float line = 0;
            foreach (var (at, strength) in lines) line = MathF.Max(line, strength * (1 - Step(.3f, 1.2f, MathF.Abs(coast - at))));
            color = Mix(color, waterLine, line);
        }
        return Mix(color, coastLine, (1 - Step(.3f, 1.4f, coast)) * .72f);
    }

    /// <summary>What outweighs the rest among the texels around: coasts stay round when one comes near.</summary>
    ushort Majority(float u, float v)
    {
        int x = (int)u, y = (int)v;
        ushort own = atlas.LabelAt(x, y);
        Span<ushort> found = stackalloc ushort[25];
        Span<float> weights = stackalloc float[25], across = stackalloc float[5];
        int count = 0, best = 0;
        for (int a = -2; a <= 2; a++) across[a + 2] = Weight(x + a + .5f - u);
        for (int b = -2; b <= 2; b++)
        {
            float down = Weight(y + b + .5f - v);
            for (int a = -2; a <= 2; a++)
            {
                ushort here = atlas.LabelAt(x + a, y + b);
                int k = 0;
                while (k < count && found[k] != here) k++;
                if (k == count) (found[count], weights[count++]) = (here, 0);
                weights[k] += across[a + 2] * down;
                if (weights[k] > weights[best]) best = k;
            }
        }
        return count == 0 ? own : found[best];

        static float Weight(float distance) => MathF.Exp(-distance * distance / 2.2f);
    }
}

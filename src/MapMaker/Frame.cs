namespace MapMaker;

/// <summary>The part of the earth that a map shows, and how it is laid out flat.</summary>
sealed class Frame
{
    public const int Width = 4096;

    readonly double west, top, scale;
    readonly bool isPlain;

    public int Map { get; }
    public int Height { get; }
    public double East { get; }

    public static Frame Of(int map) => map switch
    {
        0 => new Frame(map, -25.5, 73, 11, 71.8),
        1 => new Frame(map, 12, 192, -48.5, 77.5),
        // The smallest regions lie near the equator: degrees of equal height leave them the most room.
        _ => new Frame(map, -171, -11, -56.6, 83.8, isPlain: true),
    };

    Frame(int map, double west, double east, double south, double north, bool isPlain = false)
    {
        (Map, this.west, East, this.isPlain) = (map, west, east, isPlain);
        scale = Width / Radians(east - west);
        top = Rise(north);
        Height = (int)Math.Round((top - Rise(south)) * scale);
    }

    static double Radians(double degrees) => degrees * Math.PI / 180;

    // Miller's cylinder, or a plain one.
    double Rise(double latitude) => isPlain ? 1.12 * Radians(latitude) : 1.25 * Math.Log(Math.Tan(Math.PI / 4 + .4 * Radians(Math.Clamp(latitude, -88, 88))));

    public double X(double longitude) => Radians(longitude - west) * scale;
    public double Y(double latitude) => (top - Rise(latitude)) * scale;
    public double Longitude(double x) => west + x / scale * 180 / Math.PI;

    public double Latitude(double y)
    {
        double rise = top - y / scale;
        return (isPlain ? rise / 1.12 : (Math.Atan(Math.Exp(rise / 1.25)) - Math.PI / 4) / .4) * 180 / Math.PI;
    }

    /// <summary>How many times wider than high the map draws what is round on earth.</summary>
    public double Stretch(double y)
    {
        double latitude = Latitude(y), narrow = Math.Cos(latitude * Math.PI / 180);
        return Radians(1) / narrow / (Rise(latitude + .5) - Rise(latitude - .5));
    }

    /// <summary>Metres that a texel is wide at the equator.</summary>
    public double TexelSize => 6371000 / scale;
}

using Engine;

namespace Game;

/// <summary>Where a region's things stand, in texels of the map. Flag, army, bar and move mark stand around the first point, its town at the second.</summary>
/// <param name="Free">So far around the first point all is this region.</param>
public readonly record struct MapPlace(float X, float Y, float Free, float TownX, float TownY);

/// <summary>The places of all regions of a map: places.txt beside its pictures.</summary>
public sealed class MapPlaces
{
    public MapPlace[] Land { get; }
    public MapPlace[] Sea { get; }

    /// <param name="assets">The folder that holds all assets.</param>
    public MapPlaces(string assets, int map)
    {
        string path = Path.Combine(assets, "maps", $"map{map}", "places.txt");
        var file = new DataFile(path);
        var (land, sea) = World.RegionsOf(map);
        (Land, Sea) = (new MapPlace[land], new MapPlace[sea]);
        foreach (var line in file.Lines)
        {
            bool isSea = file.Text(line, 0).StartsWith('s');
            int region = file.Number(line, file.Text(line, 0).TrimStart('s'));
            int[] inland = file.Numbers(line, 1), town = isSea ? inland : file.Numbers(line, 2);
            var places = isSea ? Sea : Land;
            if (region >= places.Length || inland.Length != 3 || town.Length < 2) file.Wrong(line, "expected a region of this map, 'x y free', 'x y' of its town");
            else places[region] = new MapPlace(inland[0], inland[1], inland[2], town[0], town[1]);
        }
        file.Check();
    }
}

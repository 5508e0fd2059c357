/*
 * Runs the whole making of the maps, one after the other. Within a map the order counts: land is
 * cut before the seas, both before the files and landscapes, and the menu's pictures come last, as
 * they are drawn from the assets.
 */
using System.Diagnostics;
using Engine;
using MapMaker;

// Makes all three maps anew from the data beside this file: dotnet run --project src/MapMaker -c Release
// With "-- pictures" only the pictures that the menu shows of them.
string assets = Art.Folder(), root = Path.GetDirectoryName(assets) ?? "";
var pictures = new MenuPictures(assets);
if (args is ["pictures"])
{
    for (int map = 0; map < 3; map++) pictures.Write(map);
    return;
}
// Read once for all maps, since neither depends on a frame.
var heights = new Heights();
var ground = new Ground();
for (int map = 0; map < 3; map++)
{
    var watch = Stopwatch.StartNew();
    string folder = Path.Combine(assets, "maps", $"map{map}");
    var frame = Frame.Of(map);
    var land = new RegionCutter(frame, folder);
    var seas = new SeaCutter(frame, land, folder);
    int regions = Rules.World.RegionsOf(map).Land;
    MapFiles.WriteRegions(folder, land, seas);
    // The atlas is read back from the folder, so WriteRegions must have run before.
    MapFiles.WritePlaces(Path.Combine(folder, "places.txt"), new Places(new Atlas(folder), frame, land, seas, regions));
    // Goes among the sources of the rules, not into the assets.
    MapFiles.WriteNeighbours(Path.Combine(root, "src", "Rules", "WorldDef", $"neighbours-map{map}.txt"), seas, LandNeighbours.Find(land.Region, regions, LandNeighbours.Crossings(folder)));
    var landscape = new Landscape(frame, new Relief(frame, heights, land.Land), land, seas.IsSea);
    landscape.WriteNatural(Path.Combine(folder, "landscape-1.jpg"), ground);
    landscape.WritePaper(Path.Combine(folder, "landscape-2.jpg"), ground);
    Samples.Write(folder, map);
    pictures.Write(map);
    pictures.WriteForTheEyes(map, Path.Combine(root, "build", "pictures"));
    Console.WriteLine($"map {map}: {watch.Elapsed.TotalSeconds:0} s");
}

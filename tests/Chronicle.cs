/*
 * Keeps a diary of a game by comparing the world with what was remembered at the last call. Note
 * is to be called as the turns go by, with the same world: it writes a line for each difference
 * and then remembers the new state. Write puts the lines into a text file and ends them with a
 * checksum of the whole saved world, by which two runs can be compared.
 */
using System.Security.Cryptography;
using Engine;
using Game;

namespace Tests;

/// <summary>What happened in a game that nobody watched: wars and peaces, countries that came and went, and from time to time who is greatest.</summary>
public sealed class Chronicle
{
    readonly List<string> lines = [];
    readonly bool[] lived = new bool[World.Scene_NumberOf_Countries];
    readonly string[] names = new string[World.Scene_NumberOf_Countries];
    /// <summary>
    /// Wars under way, with the larger country number first in the key. The value is the turn in
    /// which Note first saw the war.
    /// </summary>
    readonly Dictionary<(int, int), int> wars = [];

    public void Note(World world)
    {
        bool begins = lines.Count == 0;
        if (begins) lines.Add($"map {world.Game_MapForSet_ID}, age {world.ARC_P_ID_Of_Age}");
        for (int c = 0; c < lived.Length; c++)
        {
            bool lives = world.Ctrs_isAlive[c];
            // A dead country keeps its last known name, for the line that tells of its end.
            string name = lives ? world.Country_Do_Return_Name(c) : names[c];
            // Within one turn another country may have taken the place of a dead one.
            bool isNew = lives && world.Ctrs_Classes[c].Ctr_TurnOf_Country_Created == world.Scene_Turn_ID;
            // The first call has nothing to compare with. Without this empty branch each living
            // country would be told of as newly born.
            if (begins) { }
            else if (isNew && lived[c]) Tell(world, $"{names[c]} is no more, and {name} is born");
            else if (lives != lived[c]) Tell(world, lives ? $"{name} is born" : $"{name} is no more");
            else if (lives && name != names[c]) Tell(world, $"{names[c]} is now {name}");
            (lived[c], names[c]) = (lives, name);
        }
        for (int a = 0; a < lived.Length; a++)
            for (int b = 0; b < a; b++)
            {
                bool atWar = lived[a] && lived[b] && world.Ctrs_Classes[a].Octrs_Has_War[b];
                if (atWar == wars.ContainsKey((a, b))) continue;
                // A war that ends because one side is gone leaves the list without a line about
                // peace.
                if (atWar) Tell(world, $"war between {names[a]} and {names[b]}");
                else if (lived[a] && lived[b]) Tell(world, $"peace between {names[a]} and {names[b]} after {world.Scene_Turn_ID - wars[(a, b)]} turns");
                if (atWar) wars[(a, b)] = world.Scene_Turn_ID;
                else wars.Remove((a, b));
            }
        // The summary comes with the first call and in turns that 25 divides.
        if (world.Scene_Turn_ID % 25 != 0 && !begins) return;
        var greatest = Enumerable.Range(0, lived.Length).Where(c => lived[c]).OrderByDescending(c => world.Ctrs_Regions_Under_Control[c]).Take(6);
        Tell(world, $"{world.Scene_NumberOf_Countries_Alive} countries, {wars.Count} wars. Greatest: {string.Join(", ", greatest.Select(c => $"{names[c]} {world.Ctrs_Regions_Under_Control[c]}"))}");
        // A war seen since turn 30 is 20 turns old in turn 50 and is left out; in turn 75 it is 45
        // turns old and is listed. The oldest come first.
        var old = wars.Where(war => world.Scene_Turn_ID - war.Value >= 25).OrderBy(war => war.Value).Select(war => $"{names[war.Key.Item1]} and {names[war.Key.Item2]} since {war.Value}");
        if (old.Any()) Tell(world, $"still at war: {string.Join(", ", old)}");
    }

    void Tell(World world, string what) => lines.Add($"{world.Scene_Turn_ID,4}  {what}");

    /// <summary>Ends with a sum over all that the game holds.</summary>
    public void Write(string name, World world) => Write(name, [.. lines, $"checksum {Sum(world)}"]);

    public static void Write(string name, IEnumerable<string> lines)
    {
        string folder = Path.Combine(Path.GetDirectoryName(Art.Folder())!, "build", "chronicles");
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, name + ".txt"), lines);
    }

    /// <summary>Over all that the game holds: whoever changes no rule finds the same.</summary>
    public static string Sum(World world)
    {
        using var saved = new MemoryStream();
        GraphFile.Write(saved, world.Store());
        // The first 16 of 64 hexadecimal digits, enough to compare two runs by eye.
        return Convert.ToHexStringLower(SHA256.HashData(saved.ToArray()))[..16];
    }
}

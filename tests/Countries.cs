// Tests call them by their names alone.
global using static Tests.Countries;

namespace Tests;

/// <summary>Countries of the first map as its scenarios 0 and 1 number them: today's world, in which nearly all tests play.</summary>
public static class Countries
{
    public const int germany = 1, austria = 2, netherlands = 4, luxembourg = 5, spain = 8, russia = 11, ukraine = 12, belarus = 13, poland = 14, slovakia = 16, lithuania = 25;
}

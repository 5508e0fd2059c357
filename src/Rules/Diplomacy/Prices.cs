using Engine;

namespace Rules;

/// <summary>For what a country led by the computer wants to be paid before it agrees.</summary>
enum Price
{
    Alliance, AllianceDespiteOneWar, AllianceDespiteTwoWars, Trade, Pact, PassageOfPartner, Passage, WarBesideAlly, WarForBigger, ThirdWar,
    RegionForAlly, RegionOfTheirs, Occupation, Leaving, AnyRegion, AnyRegionForAlly,
}

/// <summary>The numbers are in prices.txt. Texts tell them too.</summary>
static class Prices
{
    static readonly (int Gold, int Provision)[] prices = Read(DataFile.Beside(typeof(Prices), "prices.txt"));

    public static (int Gold, int Provision) Of(Price what) => prices[(int)what];

    static (int, int)[] Read(DataFile file)
    {
        var read = new (int, int)[Enum.GetValues<Price>().Length];
        foreach (var line in file.Lines) read[file.Place(line, line.Cells[0], Enum.GetNames<Price>())] = (file.Number(line, 1), line.Cells.Length > 2 ? file.Number(line, 2) : 0);
        file.Check();
        return read;
    }
}

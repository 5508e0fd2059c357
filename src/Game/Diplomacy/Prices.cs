using Engine;

namespace Game;

// What a country led by the computer wants to be paid before it agrees. The numbers are in prices.txt.
partial class World
{
    enum Price
    {
        Alliance, AllianceDespiteOneWar, AllianceDespiteTwoWars, Trade, Pact, PassageOfPartner, Passage, WarBesideAlly, WarForBigger, ThirdWar,
        RegionForAlly, RegionOfTheirs, Occupation, Leaving, AnyRegion, AnyRegionForAlly,
    }

    static readonly (int Gold, int Provision)[] prices = ReadPrices(DataFile.Beside(typeof(World), "prices.txt"));

    static (int, int)[] ReadPrices(DataFile file)
    {
        var read = new (int, int)[Enum.GetValues<Price>().Length];
        foreach (var line in file.Lines) read[file.Place(line, line.Cells[0], Enum.GetNames<Price>())] = (file.Number(line, 1), line.Cells.Length > 2 ? file.Number(line, 2) : 0);
        file.Check();
        return read;
    }

    /// <summary>Whether their offer brings enough.</summary>
    static bool Pays(PairView v, Price what, int times = 1) =>
        v.Offer.Amount(Issue.GiveGold) >= prices[(int)what].Gold * times && v.Offer.Amount(Issue.GiveProvision) >= prices[(int)what].Provision * times;
}

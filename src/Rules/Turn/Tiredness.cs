namespace Rules;

// People tire of a long war and of new high taxes.
partial class World
{
    // In which turn of a war, up to which tiredness, and how much it rises.
    static readonly (int Turn, int UpTo, int From, int To)[] tiringWar =
        [(2, 8, 6, 10), (5, 19, 12, 14), (8, 25, 13, 20), (12, 31, 12, 18), (16, 39, 14, 24), (25, 59, 18, 30)];

    // How many turns after the change of the law, by law 2 and 3, in an easy and in a hard game.
    static readonly (int Law, int Turn, int UpTo, int From, int To, int FromHard, int ToHard)[] tiringTaxes =
    [
        (3, 1, 32, 15, 22, 22, 33), (3, 2, 65, 22, 33, 44, 66), (3, 3, 98, 33, 40, 66, 77),
        (2, 1, 19, 7, 14, 15, 22), (2, 2, 39, 10, 17, 20, 38), (2, 3, 59, 12, 25, 25, 50),
        (2, 4, 59, 12, 25, 25, 50), (2, 5, 79, 15, 33, 36, 64), (2, 6, 94, 22, 36, 44, 75),
    ];

    internal void Country_Do_Set_TiredOfs(int c)
    {
        var country = Ctrs_Classes[c];
        int byWar = ChangeByWar(c, country.Ctr_TiredOf_War), byTaxes = ChangeByTaxes(c, country);
        if (byWar != 0) country.Ctr_TiredOf_War = Math.Clamp(country.Ctr_TiredOf_War + byWar, 0, 90);
        if (byTaxes != 0) country.Ctr_TiredOf_taxes = Math.Clamp(country.Ctr_TiredOf_taxes + byTaxes, 0, 100);
    }

    int ChangeByWar(int c, int tired)
    {
        if (Ctrs_Enemies[c] <= 0) return -dice.From(6, 18);
        foreach (var (turn, upTo, from, to) in tiringWar)
            if (Ctrs_TurnsIn_WarPeace[c] == turn && tired <= upTo) return dice.From(from, to);
        return 0;
    }

    int ChangeByTaxes(int c, Country country)
    {
        int law = TaxesOf(c);
        if (law == 0) return -dice.From(13, 26);
        if (law == 1) return -dice.From(6, 14);
        foreach (var row in tiringTaxes)
            if (row.Law == law && Scene_Turn_ID - country.Ctr_TurnOf_Taxes_Change == row.Turn && country.Ctr_TiredOf_taxes <= row.UpTo)
                return Scene_Difficulty_ID == GameDifficulty.Hard ? dice.From(row.FromHard, row.ToHard) : dice.From(row.From, row.To);
        return 0;
    }
}

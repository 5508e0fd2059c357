namespace Rules;

// Texts of one character, one a country, a land region or a sea region: where masks and votes begin.
partial class World
{
    public static readonly string S_minus_countries = Mask('-'), S_star_countries = Mask('*'), S_zero_countries = Mask('0');
    public static readonly string S_minus_32 = new('-', 32), S_minus_64 = new('-', 64), S_minus_512 = new('-', 512), S_minus_1024 = new('-', 1024);
    public static readonly string S_star_32 = new('*', 32), S_star_64 = new('*', 64), S_star_512 = new('*', 512), S_star_1024 = new('*', 1024);
    public static readonly string S_zero_10 = new('0', 10);

    public readonly string S_minus_regions_land = new('-', Maps[map].Land), S_minus_regions_sea = new('-', Maps[map].Sea);
    public readonly string S_star_regions_land = new('*', Maps[map].Land), S_star_regions_sea = new('*', Maps[map].Sea);
    public readonly string S_zero_regions_land = new('0', Maps[map].Land), S_zero_regions_sea = new('0', Maps[map].Sea);
}

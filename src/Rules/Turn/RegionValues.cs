/*
 * Keeps each country's sums of stability, war support and ideology shares in step with its
 * regions, so that an average needs no walk over the map. Whoever changes a region's value must
 * change the controller's sum by the same amount, as the methods here do.
 */
namespace Rules;

// Stability, war support and ideologies of one region, with the sums of who controls it.
partial class World
{
    /// <summary>Of a country: the average of the regions that it controls, 0 to 100.</summary>
    public int StabilityOf(int country) => Average(Ctrs_Stability, country);
    public int WarSupportOf(int country) => Average(Ctrs_WarSupport, country);
    /// <summary>
    /// The sum loses its fraction before the whole-number division: 199.9 over 3 regions gives 66.
    /// </summary>
    int Average(float[] sums, int country) => Ctrs_Regions_Under_Control[country] < 1 ? 0 : (int)sums[country] / Ctrs_Regions_Under_Control[country];

    /// <summary>
    /// The caller names the country whose sum falls; the increases below look up the controller
    /// themselves.
    /// </summary>
    internal void Region_Do_TakeAway_WarSuppprt_Range(int _RegID, int _Owner, int _RangeFrom, int RangeTo) =>
        Change(LandReg_WarSupport, Ctrs_WarSupport, _RegID, _Owner, -dice.From(_RangeFrom, RangeTo));

    internal void Region_Do_TakeAway_Stability_Range(int _RegID, int _Owner, int _RangeFrom, int RangeTo) =>
        Change(LandReg_Stability, Ctrs_Stability, _RegID, _Owner, -dice.From(_RangeFrom, RangeTo));

    internal void Region_Do_Increase_Stability(int _rID, float _spreading) => Change(LandReg_Stability, Ctrs_Stability, _rID, LandReg_Controller_ID[_rID], _spreading);
    internal void Region_Do_Increase_WarSupport(int _rID, float _spreading) => Change(LandReg_WarSupport, Ctrs_WarSupport, _rID, LandReg_Controller_ID[_rID], _spreading);

    static void Change(float[] values, float[] sums, int region, int country, float by)
    {
        float value = Math.Clamp(values[region] + by, 0, 100);
        // The sum takes the change left after clamping: 95 raised by 10 adds only 5. A negative
        // country has no sum.
        if (country >= 0) sums[country] += value - values[region];
        values[region] = value;
    }

    /// <param name="_spreading">In percent; the other ideologies make room, each by its size.</param>
    internal void Region_Do_Increase_Ideology(int _rID, int _iID, float _spreading)
    {
        float[] shares = _Data.LandReg_Ideology_Procentage[_rID], sums = Ctrs_Ideology_Procentage[LandReg_Controller_ID[_rID]];
        // The old shares leave the sums before they change; the new ones go in at the end.
        for (int i = 0; i < 5; i++) sums[i] -= shares[i];
        shares[_iID] = Math.Min(1, shares[_iID] + _spreading / 100);
        float others = 0;
        for (int i = 0; i < 5; i++)
            if (i != _iID) others += shares[i];
        float tooMuch = others + shares[_iID] - 1;
        // Shares of 0.5, 0.3 and 0.2 with the first raised by 10 percent: 0.1 too much, so the
        // others fall to 0.24 and 0.16.
        if (tooMuch > 0 && others > 0)
            for (int i = 0; i < 5; i++)
                if (i != _iID) shares[i] = Math.Max(0, shares[i] - tooMuch * shares[i] / others);
        for (int i = 0; i < 5; i++) sums[i] += shares[i];
    }
}

/*
 * Writes the state of the running game into _Data through the Mirror methods, which get saves:
 * true for this direction. Store returns _Data itself, not a copy.
 */
namespace Rules;

partial class World
{
    /// <summary>Brings the record up to date with the running game.</summary>
    public Data_Game Store()
    {
        MirrorGame(saves: true);
        for (int k = 0; k < Scene_NumberOf_News; k++) MirrorNews(saves: true, k);
        for (int o = 0; o < Scene_NumberOf_Organizations; o++) MirrorOrganization(saves: true, o);
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            MirrorCountry(saves: true, c);
            MirrorMasks(saves: true, c);
            // Ties are stored from both sides: the pair c, o and the pair o, c each have their own
            // row.
            for (int o = 0; o < Scene_NumberOf_Countries; o++) MirrorPair(saves: true, c, o);
        }
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) MirrorLand(saves: true, r);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++) MirrorSea(saves: true, s);
        return _Data;
    }
}

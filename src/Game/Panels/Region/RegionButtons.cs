using Engine;
using static Engine.Placing;

namespace Game;

// The round buttons of the region panel stand where the player wants them: on its rim, in a column on the left, or in a row at the foot.
partial class RegionPanel
{
    const int lastPlace = 8;

    /// <summary>0 rim, 1 left, 2 foot.</summary>
    int UI_Set_UIPosition_ID;

    public void UIPostionChange(int _id)
    {
        UI_Set_UIPosition_ID = _id;
        PlaceCircle(0, CH_P_MTB_Button_Country_Flag);
        PlaceCircle(0, CH_P_MTB_Button_Occupant_Flag, 17, 16);
        PlaceCircle(1, CH_P_MTB_Button_Region_IMG);
        PlaceCircle(1, CH_P_MTB_Button_Colonise_IMG);
        PlaceCircle(2, CH_P_MTB_Button_Army_IMG);
        PlaceCircle(2, CH_P_MTB_Button_Army_Price_GOB, 32);
        // A row at the foot lifts the panel and all that opens in its place.
        foreach (var window in CH_P_Main.Children.OfType<Window>()) window.At(0, _id == 2 ? -92 : -138, Edge.Bottom);
    }

    /// <param name="place">From 0 on the left to 8 on the right; in a column from above.</param>
    void PlaceCircle(int place, Node circle, float right = 0, float up = 0)
    {
        float along = 58.25f * place - 233;
        var (x, y, edge) = UI_Set_UIPosition_ID switch { 1 => (-372, 158 - 44 * place, Edge.Left), 2 => (along, -200, Edge.None), _ => (along, -37, Edge.None) };
        circle.At(x + right, y + up, edge | Edge.Bottom);
    }
}

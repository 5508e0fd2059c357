/*
 * Lays out the troop part of the army page: a row of division tiles, the strip of their classes
 * and the place for hiring. The tiles, their buttons and the strip are built on first use and then
 * kept, so each later read meets the same objects.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class ArmyPage
{
    const float stepOfTiles = 52;

    internal readonly Node CH_P_M_Troops_Main = new();
    internal readonly Label CH_P_M_Troops_Army_Morale_Txt = new(TextStyle.Strong, Align.Right) { Color = Color.Hex(0x8CC8F4) };
    internal readonly Image[] CH_P_M_Troops_Titles_ICOs = Many(3, _ => new Image());

    /// <summary>Stands on the first free place.</summary>
    readonly Button CH_P_M_HireTroops_Place = new("chp open/close hire troops", G_Ico_Pluse, Look.Free);

    DivisionTile[] TroopTiles => field ??= World.Fill(World.Scene_NumberOf_Divisions, () => new DivisionTile(isSmall: false, "uui troop"));
    Choice[] TroopButtons => field ??= [.. TroopTiles.Select(tile => tile.Button)];
    ClassStrip TroopClasses => field ??= new(stepOfTiles, CH_P_M_Troops_Titles_ICOs);

    public override void Layout()
    {
        // Tile i begins at 52 * i, so the third stands at 104. TroopClasses is given the same
        // step.
        for (int i = 0; i < TroopTiles.Length; i++) CH_P_M_Troops_Main.Add(TroopTiles[i].Place.Inside(left: stepOfTiles * i, bottom: 0));
        CH_P_M_Troops_Main.Holds(TroopClasses.Row.Inside(left: 0, right: 0, top: 1.5f), CH_P_M_HireTroops_Place.Size(50, 106));
    }
}

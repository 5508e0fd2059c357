namespace Rules;

/// <summary>
/// A saved game, and while one runs the place where stocks, names, capitals, research, technologies and events live.
/// Members, names and order are those of the file. Rows are made by who fills them; Columns.cs tells what stands where in them.
/// </summary>
public sealed class Data_Game
{
    public string[] Game_String_Variables = new string[2];
    public int[] Game_Int_Variables = new int[16];

    public string[][] News_String_Variables = new string[32][];
    public int[][] News_Int_Variables = new int[32][];
    public string[][] Org_String_Variables = new string[64][];
    public int[][] Org_Int_Variables = new int[64][];

    /// <summary>Never read; files have them.</summary>
    public int[] Ctrs_Technology_Researching_Line_ID = new int[World.Scene_NumberOf_Countries], Ctrs_Technology_Researching_SubLine_ID = new int[World.Scene_NumberOf_Countries];

    public string[][] Ctrs_String_Variables = new string[World.Scene_NumberOf_Countries][];
    public int[][] Ctrs_Int_Variables = new int[World.Scene_NumberOf_Countries][];
    public float[][] Ctrs_Float_Variables = new float[World.Scene_NumberOf_Countries][];
    public string[][] Ctrs_Diplomacy_String_Variables = new string[World.Scene_NumberOf_Countries][];
    public int[][][] Ctrs_Diplomacy_Int_Variables = new int[World.Scene_NumberOf_Countries][][];

    /// <summary>A text a line of technologies: '-' unknown, '*' in research, '+' known.</summary>
    public string[][] Ctrs_Technologies_Tree = new string[World.Scene_NumberOf_Countries][];

    public string[][][] Ctrs_Events_String_Variables = new string[World.Scene_NumberOf_Countries][][];
    public int[][][] Ctrs_Events_Int_Variables = new int[World.Scene_NumberOf_Countries][][];
    public float[][][] Ctrs_Events_Float_Variables = new float[World.Scene_NumberOf_Countries][][];

    public string[][] LandReg_String_Variables = new string[584][];
    public int[][] LandReg_Int_Variables = new int[584][];
    public float[][] LandReg_Float_Variables = new float[584][];
    public float[][] LandReg_Ideology_Procentage = new float[584][];
    public string[][] SeaReg_String_Variables = new string[140][];
    public int[][] SeaReg_Int_Variables = new int[140][];
    public float[][] SeaReg_Float_Variables = new float[140][];
}

using Engine;

namespace Rules;

/// <summary>The starting position of a game on one map. Members, names and order are those of the file; ScenarioColumns.cs tells what stands in the rows.</summary>
public sealed class Data_Scenario
{
    public int[] Scn_Int_Variables = new int[4];
    public string[] Scn_String_Variables = new string[2];
    public string[][] Org_String_Variables = new string[64][];
    public int[][] Org_Int_Variables = new int[64][];
    public string[][] War_String_Variables = new string[32][];
    public int[][] Ctr_Int_Variables = new int[World.Scene_NumberOf_Countries][];
    public string[][] Ctr_String_Variables = new string[World.Scene_NumberOf_Countries][];
    public string[][] LandReg_String_Variables = new string[1024][];
    public int[][] LandReg_Int_Variables = new int[1024][];

    public Data_Scenario Copy() => GraphFile.Copy(this);
}

/// <summary>The countries that the player has made, for all maps. Members, names and order are those of the file; ScenarioColumns.cs tells what stands in the rows.</summary>
public sealed class Data_Countries
{
    public int[] Cls_Int_Variables = new int[2];
    public int[][] Obj_Int_Variables = new int[World.Scene_NumberOf_Countries][];
    public string[][] Obj_String_Variables = new string[World.Scene_NumberOf_Countries][];
}

namespace Game;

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

    /// <summary>All of it: neither knows of the other's changes.</summary>
    public Data_Scenario Copy() => new()
    {
        Scn_Int_Variables = [.. Scn_Int_Variables],
        Scn_String_Variables = [.. Scn_String_Variables],
        Org_String_Variables = Copy(Org_String_Variables),
        Org_Int_Variables = Copy(Org_Int_Variables),
        War_String_Variables = Copy(War_String_Variables),
        Ctr_Int_Variables = Copy(Ctr_Int_Variables),
        Ctr_String_Variables = Copy(Ctr_String_Variables),
        LandReg_String_Variables = Copy(LandReg_String_Variables),
        LandReg_Int_Variables = Copy(LandReg_Int_Variables),
    };

    // Beyond the last region of the map there are no rows.
    static T[][] Copy<T>(T[][] rows)
    {
        var copy = new T[rows.Length][];
        for (int i = 0; i < rows.Length; i++)
            if (rows[i] is { } row) copy[i] = [.. row];
        return copy;
    }
}

/// <summary>The countries that the player has made, for all maps. Members, names and order are those of the file; ScenarioColumns.cs tells what stands in the rows.</summary>
public sealed class Data_Countries
{
    public int[] Cls_Int_Variables = new int[2];
    public int[][] Obj_Int_Variables = new int[World.Scene_NumberOf_Countries][];
    public string[][] Obj_String_Variables = new string[World.Scene_NumberOf_Countries][];
}

using Engine;

namespace Game;

// One country: its name, flag, colour, ideology, governance and vassals. Nothing counts before it is accepted.
partial class MainMenuScr
{
    int ACT_P_M1_Country_ID, ACT_P_M1_Country_Flag_INT, ACT_P_M1_Country_Governance_INT, ACT_P_M1_Country_Ideology_INT;

    /// <summary>It belongs to the player's own countries, not to the scenario.</summary>
    bool editsOwn;

    /// <summary>Null while they are as they were.</summary>
    bool[]? editedVassals;

    void EditCountry(int c, bool isOwn)
    {
        bool isNew = isOwn && !ownCountries.IsUsed(c);
        (ACT_P_M1_Country_ID, editsOwn, editedVassals) = (c, isOwn, null);
        var (flag, governance, ideology, name, color) = isNew ? new OwnCountry(-1, 0, 0, Texts.T_Other_NewCountry_S, WhiteText) : isOwn ? ownCountries[c]
            : new OwnCountry(Edited.FlagOf(c), Edited.GovernanceOf(c), Edited.IdeologyOf(c), Edited.Names[c], String_Return_Of_Color(Edited.Colors[c]));
        (ACT_P_M1_Country_Flag_INT, ACT_P_M1_Country_Governance_INT, ACT_P_M1_Country_Ideology_INT) = (flag, governance, ideology);
        ACT_P_M1_Title.Text = isNew ? Texts.T_Other_CreateCountry_S : Texts.T_Other_EditCountry_S;
        ACT_P_M1_Country_Name_IF.Text = name;
        ACT_P_M1_Country_Flag_ICO.Picture = Flag(flag);
        ACT_P_M1_Country_Color_IMG.Color = Color_Return_Of_String(color);
        // A vassal has no vassals, and outside a scenario nobody has.
        ACP_P_M1_Button_Vassals_IMG.Color = isOwn || Edited.SuzerainOf(c) >= 0 ? new Theme().Selected : Button.Usual;
        Open(ACT_P_M1_Main);
        if (!isNew) return;
        Scene.Focused = ACT_P_M1_Country_Name_IF;
        ACT_P_M1_Country_Name_IF.Anchor = 0;
    }

    [Button("act m1 button change flag")]
    void ChangeFlag() => Panel<FlagPicker>().Pick(ACT_P_M1_Country_Flag_INT, FlagPicker.OfCountries, Texts.T_Other_FlagOfCountry_S, flag =>
    {
        ACT_P_M1_Country_Flag_INT = flag;
        ACT_P_M1_Country_Flag_ICO.Picture = Flag(flag);
    });

    [Button("act m1 button change color")]
    void ChangeColor() => Panel<ColorPicker>().Pick(color => ACT_P_M1_Country_Color_IMG.Color = color);

    [Button("act m1 button change vassals")]
    void ChangeVassals()
    {
        int suzerain = ACT_P_M1_Country_ID;
        if (editsOwn) Say(Texts.T_Other_CantEditInMod_S);
        else if (Edited.SuzerainOf(suzerain) >= 0) Say(Texts.T_Other_CantEditVassalised_S);
        else PickCountries(c => Edited.Lives(c) && c != suzerain && Edited.Ctrs_NumberOf_Vassals[c] == 0, c => editedVassals?[c] ?? Edited.SuzerainOf(c) == suzerain,
            canBeNone: true, marked => editedVassals = marked);
    }

    [Button("act m1 button accept")]
    void AcceptCountry()
    {
        if (editsOwn ? !AcceptOwn() : !AcceptInScenario()) return;
        Close(ACT_P_M1_Main);
        if (editsOwn) ListOwnCountries();
    }

    /// <summary>False when it couldn't be written: the editor stays open, so nothing is lost.</summary>
    bool AcceptOwn()
    {
        int c = ACT_P_M1_Country_ID;
        bool isNew = !ownCountries.IsUsed(c);
        try
        {
            ownCountries.Save(c, new(ACT_P_M1_Country_Flag_INT, ACT_P_M1_Country_Governance_INT, ACT_P_M1_Country_Ideology_INT, ACT_P_M1_Country_Name_IF.Text,
                String_Return_Of_Color(ACT_P_M1_Country_Color_IMG.Color)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Stage.Log.Trouble(error);
            return false;
        }
        if (isNew) Edited.Take(c, ownCountries);
        return true;
    }

    bool AcceptInScenario()
    {
        int c = ACT_P_M1_Country_ID;
        (Edited.FlagOf(c), Edited.GovernanceOf(c), Edited.IdeologyOf(c)) = (ACT_P_M1_Country_Flag_INT, ACT_P_M1_Country_Governance_INT, ACT_P_M1_Country_Ideology_INT);
        Edited.Rename(c, ACT_P_M1_Country_Name_IF.Text, OfficialName(c));
        Edited.Recolor(c, ACT_P_M1_Country_Color_IMG.Color);
        if (editedVassals is { } vassals) Edited.SetVassals(c, vassals);
        NGM_P_Scenario_HasBeenChanged = true;
        ShowRow(c);
        PaintMap();
        ShowMarks(true);
        ShowCard();
        return true;
    }

    /// <summary>What the language calls it in an official scenario; "" for any other.</summary>
    string OfficialName(int c) => Scene_Selected_Scenario_Type_Currenting == official && c < OwnCountries.First
        ? Texts.MAP_Scenarios_Official_Countries_Names[Scene_Selected_Map_ID_Currenting][Scene_Selected_Scenario_ID_Currenting][c] : "";

    [Button("act m1 button cancel")]
    void CancelCountry()
    {
        Close(ACT_P_M1_Main);
        if (editsOwn) ListOwnCountries();
    }

    // ---- ideology and governance: five pictures each

    bool picksIdeology;

    [Button("act m1 button change ideology")] void ChangeIdeology() => PickWay(isIdeology: true);
    [Button("act m1 button change governance")] void ChangeGovernance() => PickWay(isIdeology: false);

    void PickWay(bool isIdeology)
    {
        picksIdeology = isIdeology;
        string group = isIdeology ? "G_Ideologies" : "G_Governances";
        int chosen = isIdeology ? ACT_P_M1_Country_Ideology_INT : ACT_P_M1_Country_Governance_INT;
        ACT_P_M5_Title_Txt.Text = isIdeology ? Texts.T_Other_ChangeIdeology_S : Texts.T_Other_ChangeGovernance_S;
        waysWindow.Icon = isIdeology ? "gi:vote" : "gi:greek-temple";
        for (int i = 0; i < ACT_P_M5_Buttons_OUTs.Length; i++)
        {
            ACT_P_M5_Buttons_ICOs[i].Picture = $"{group}[{i}]";
            ACT_P_M5_Buttons_TXTs[i].Text = (isIdeology ? Texts.Ideologies_All_ism_Ss : Texts.Governances_All_Ss)[i];
            ACT_P_M5_Buttons_OUTs[i].Color = isIdeology ? ideologyGrounds[i] : Color.Hex(0x262E38);
        }
        Choose(ACT_P_M5_Buttons_OUTs, chosen);
        Open(ACT_P_M5_Main);
    }

    [Button("act m5 button governance or ideology")]
    void WayChosen()
    {
        if (TakePressed(ACT_P_M5_Buttons_OUTs) is >= 0 and var chosen) Choose(ACT_P_M5_Buttons_OUTs, chosen);
    }

    [Button("act m5 button accept")]
    void WayAccept()
    {
        int chosen = Array.FindIndex(ACT_P_M5_Buttons_OUTs, way => way.Chosen);
        if (picksIdeology) ACT_P_M1_Country_Ideology_INT = chosen;
        else ACT_P_M1_Country_Governance_INT = chosen;
        Close(ACT_P_M5_Main);
    }

    [Button("act m5 button cancel")]
    void WayCancel() => Close(ACT_P_M5_Main);
}

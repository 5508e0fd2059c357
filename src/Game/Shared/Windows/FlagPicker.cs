using Engine;

namespace Game;

// The choice among all flags.
/// <param name="stays">A press beside it doesn't throw away the chosen flag.</param>
public sealed partial class FlagPicker(SharedScr scene, bool stays = false) : Panel(scene)
{
    /// <summary>What a flag is chosen for, as the pages of the picker are sorted.</summary>
    public const int OfCountries = 0, OfOrganizations = 1;

    static readonly int[][] flagPages = ReadFlagPages(DataFile.Beside(typeof(SharedWords), "flag-pages.txt"));
    static readonly HashSet<int> onOffer = [.. flagPages.SelectMany(page => page)];

    int ACT_P_M4_Flag_ID = -1, ACT_P_M4_Title_ID;
    Action<int> takeFlag = _ => { };

    static int[][] ReadFlagPages(DataFile file)
    {
        int[][] pages = [.. file.Lines.Select(line => file.Numbers(line, 1))];
        file.Check();
        return pages;
    }

    /// <summary>Takes the place of what is open, and gives it back with the answer. -1 is the white flag.</summary>
    /// <param name="take">Gets the flag if the player accepts one.</param>
    public void Pick(int flag, int page, string heading, Action<int> take)
    {
        takeFlag = take;
        ACT_P_M4_SubTitle.Text = heading;
        ShowFlag(flag);
        ShowFlagPage(page);
        Open();
        Scene.Focused = ACT_P_M4_Filter_Search_IF;
    }

    public override void Leave()
    {
        if (!stays) Close();
    }

    void ShowFlag(int flag)
    {
        if (ACT_P_M4_Flag_ID >= 0) ACT_P_M4_Flags_OUTs[ACT_P_M4_Flag_ID].Chosen = false;
        if (flag >= 0) ACT_P_M4_Flags_OUTs[flag].Chosen = true;
        ACT_P_M4_Flag_ID = flag;
        ACT_P_M4_Country_Flag.Picture = SharedScr.FlagPicture(flag);
        ACT_P_M4_Country_Flag_Description.Text = flag < 0 ? "" : Texts.UUI_Flag_Desc[flag];
        ACT_P_M4_Country_Flag_ID_txt.Text = $"#{(flag < 0 ? World.NoFlag : flag)}";
    }

    void ShowFlagPage(int page)
    {
        ACT_P_M4_Title_ID = page;
        ACT_P_M4_Filter_Search_IF.Text = "";
        Choose(ACT_P_M4_TitleButtons_OUTs, page);
        ShowFlags(flagPages[page].Contains);
    }

    void ShowFlags(Func<int, bool> isShown)
    {
        for (int flag = 0; flag < ACT_P_M4_Flags_OUTs.Length; flag++) ACT_P_M4_Flags_OUTs[flag].Shown = isShown(flag);
        ACT_P_M4_Flags_Content.Scroll = 0;
        bool isSearching = ACT_P_M4_Filter_Search_IF.Text != "";
        ACT_P_M4_Filter_Button_ICO.Hint(isSearching ? "" : Texts.ACT_P_M4_Filter_Search_IF.Text).Picture = isSearching ? G_Ico_Close : G_Ico_Search;
    }

    [Button("act m4 button title")]
    void FlagPageChosen()
    {
        if (TakePressed(ACT_P_M4_TitleButtons_OUTs) is >= 0 and var page) ShowFlagPage(page);
    }

    [Button("act m4 button flag")]
    void FlagPressed()
    {
        if (TakePressed(ACT_P_M4_Flags_OUTs) is >= 0 and var flag) ShowFlag(flag);
    }

    /// <summary>Among all flags: by their number, or by how one of their names begins.</summary>
    [Button("act m4 button search find")]
    void FlagSearch(ButtonRun run)
    {
        run.HasSounded = true;
        string typed = RowSearch.Fold(ACT_P_M4_Filter_Search_IF.Text);
        if (typed == "") ShowFlagPage(ACT_P_M4_Title_ID);
        // Some stand on no page and have a name, others the other way round.
        else ShowFlags(flag => (onOffer.Contains(flag) || Texts.UUI_Flag_Name[flag].Length > 1) &&
            (typed.TrimStart('#') == flag.ToString() || ("/" + RowSearch.Fold(Texts.UUI_Flag_Name[flag])).Contains("/" + typed, StringComparison.Ordinal)));
    }

    /// <summary>Enter ends the search; the next one accepts the flag, as does the first where nothing is searched.</summary>
    [Button("act m4 button search end")]
    void FlagSearchEnd()
    {
        if (ACT_P_M4_Filter_Search_IF.Text == "") FlagAccept();
        else Scene.Focused = null;
    }

    [Button("act m4 button search cancel")]
    void FlagSearchCancel() => ShowFlagPage(ACT_P_M4_Title_ID);

    [Button("act m4 button a")]
    void FlagAccept()
    {
        Close();
        takeFlag(ACT_P_M4_Flag_ID);
    }

    [Button("act m4 button b")]
    void FlagCancel() => Close();
}

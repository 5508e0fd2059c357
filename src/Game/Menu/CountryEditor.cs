using Engine;

namespace Game;

// One country: its name, flag, colour, ideology, governance and vassals. Nothing counts before it is accepted.
sealed class CountryEditor(MainMenuScr menu) : MenuPanel(menu)
{
    public override Node Main => ACT_P_M1_Main;
    readonly Layer ACT_P_M1_Main = new() { Shown = false };
    readonly Label ACT_P_M1_Title = new();
    readonly CountryDesigner designer = new(menu, "act m1 button change", (now, take) => menu.Panel<StatePicker>().PickIdeology(now, take),
        (now, take) => menu.Panel<StatePicker>().PickGovernance(now, take));
    readonly Button ACP_P_M1_Button_Vassals_IMG = new("act m1 button change vassals", "gi:crossed-chains") { Left = true };

    int ACT_P_M1_Country_ID;

    /// <summary>It belongs to the player's own countries, not to the scenario.</summary>
    bool editsOwn;

    /// <summary>As it was before; null for a new one.</summary>
    CountryDesign? before;

    /// <summary>What it showed when it was opened.</summary>
    CountryDesign? shown;

    /// <summary>Something of it would be lost: nothing counts before it is accepted.</summary>
    public bool HasChanges => Menu.Windows.Holds(this) && (designer.Design != shown || editedVassals?.SequenceEqual(VassalsNow) == false);

    bool[] VassalsNow => [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Select(c => Table.Edited.Lives(c) && Table.Edited.SuzerainOf(c) == ACT_P_M1_Country_ID)];

    /// <summary>Null while they are as they were.</summary>
    bool[]? editedVassals;

    public override void Layout() => ACT_P_M1_Main.Holds(new Window(G_Ico_Country, gap: 12)
    {
        new Row(gap: 12)
        {
            new Column(gap: 6)
            {
                designer.Name.Says(Texts.ACT_P_M1_Country_Name_IF),
                new Node { designer.Color.Inside(0, 0, 0, 0), designer.Flag.Size(173, 115).Inside() }.Size(0, 154),
            },
            new Column { ((Button[])[.. designer.Changes, ACP_P_M1_Button_Vassals_IMG]).Say(Texts.T_ACT_P_M1_Buttons_Minor_BTs).Select(button => button.Size(0, 34.6f)) },
        }.Size(0, 185),
        Decide("act m1 button accept", "act m1 button cancel", Texts.T_ACT_P_M1_Buttons_Major_BTs),
    }.Says(ACT_P_M1_Title).Size(500, 270).At(0, 0));

    /// <summary>A number that isn't used yet becomes a new country.</summary>
    public void EditOwn(int c)
    {
        bool isNew = !Table.Countries.IsUsed(c);
        Edit(c, own: true, isNew ? new(Texts.T_Other_NewCountry_S, -1, Color.White, 0, 0) : Table.Countries[c], isNew ? Texts.T_Other_CreateCountry_S : Texts.T_Other_EditCountry_S);
        if (!isNew) return;
        before = null;
        designer.AskForName();
    }

    public void EditInScenario(int c)
    {
        var edited = Table.Edited;
        Edit(c, own: false, new(edited.Names[c], edited.FlagOf(c), edited.Colors[c], edited.IdeologyOf(c), edited.GovernanceOf(c)), Texts.T_Other_EditCountry_S);
    }

    void Edit(int c, bool own, CountryDesign design, string title)
    {
        (ACT_P_M1_Country_ID, editsOwn, before, editedVassals, designer.Design, ACT_P_M1_Title.Text) = (c, own, design, null, design, title);
        shown = designer.Design;
        ACP_P_M1_Button_Vassals_IMG.Refuses = WhyNoVassals != "";
        Open();
    }

    /// <summary>Outside a scenario nobody has any.</summary>
    string WhyNoVassals => editsOwn ? Texts.T_Other_CantEditInMod_S : Table.Edited.CanHaveVassals(ACT_P_M1_Country_ID) ? "" : Texts.T_Other_CantEditVassalised_S;

    [Button("act m1 button change vassals")]
    void ChangeVassals()
    {
        var (edited, suzerain) = (Table.Edited, ACT_P_M1_Country_ID);
        if (WhyNoVassals != "") Say(WhyNoVassals);
        else Menu.Panel<CountryPicker>().Pick(c => edited.CanBeVassal(c, suzerain),
            c => editedVassals?[c] ?? edited.SuzerainOf(c) == suzerain, canBeNone: true, marked => editedVassals = marked);
    }

    /// <summary>What is edited is told by one of its buttons.</summary>
    public override void Leave() { }

    [Button("act m1 button accept")]
    void AcceptCountry()
    {
        if (editsOwn && !SaveOwn()) return;
        if (!editsOwn && HasChanges) ChangeScenario();
        Close();
        if (editsOwn) Menu.Panel<OwnCountriesPanel>().Show(ACT_P_M1_Country_ID);
    }

    [Button("act m1 button cancel")]
    void CancelCountry() => Close();

    /// <summary>False when it couldn't be written: the editor stays open, so nothing is lost.</summary>
    bool SaveOwn() => Stage.Log.Attempt(() => Stage.Folders.Alone(() =>
    {
        // Another window may have written meanwhile: a new one takes the next free number, and of an older one only what was edited changes.
        Table.Countries.Read(Stage.Log);
        int place = before is null ? Table.Countries.FirstFree : ACT_P_M1_Country_ID;
        Table.Countries.Save(place, before is { } old ? Table.Countries[place].With(designer.Design, old) : designer.Design);
        ACT_P_M1_Country_ID = place;
    }));

    /// <summary>The program ends, and nobody can be asked any more. What stood in a file of the player before stays as it was: the changes become a country of their own.</summary>
    public void KeepWhatCanBe()
    {
        if (!HasChanges) return;
        if (before is not null && editsOwn)
        {
            before = null;
            designer.Design = designer.Design with { Name = Texts.Recovered(designer.Design.Name) };
        }
        if (editsOwn) SaveOwn();
        else ChangeScenario();
        Close();
    }

    void ChangeScenario()
    {
        var (edited, c, design) = (Table.Edited, ACT_P_M1_Country_ID, designer.Design);
        (edited.FlagOf(c), edited.GovernanceOf(c), edited.IdeologyOf(c)) = (design.Flag, design.Governance, design.Ideology);
        edited.Rename(c, design.Name, Table.OfficialName(c));
        edited.Recolor(c, design.Color);
        if (editedVassals is { } vassals) edited.SetVassals(c, vassals);
        Table.NGM_P_Scenario_HasBeenChanged = true;
        Menu.NewGame.ShowCountries();
    }
}

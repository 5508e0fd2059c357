/*
 * Edits the organizations and wars of the scenario on the table. Each is an array of strings in
 * Edited.Data, where a country belongs to a list of members or a side when the character at its
 * number is '+'. LookAt sets which record is chosen and ShowChosen fills the right side from it,
 * while ListOrganizationsAndWars refreshes the rows on the left. The handlers write straight into
 * the records, note that the scenario has changed, and then refresh the part where the change is
 * seen.
 */
using Engine;

namespace Game;

// The page of organizations and wars: both lists on the left, the chosen one on the right.
sealed partial class CountriesPage(MainMenuScr menu) : NewGamePage(menu)
{
    // Of both at most one is chosen.
    int chosenOrganization = -1, chosenWar = -1;

    EditedScenario Edited => Table.Edited;
    /// <summary>
    /// Needs a chosen organization: with -1 the index is out of range. The handlers that use it
    /// belong to buttons of the window that ShowChosen hides without a choice. The same holds for
    /// War.
    /// </summary>
    string[] Organization => Edited.Data.Org_String_Variables[chosenOrganization];
    string[] War => Edited.Data.War_String_Variables[chosenWar];
    /// <summary>
    /// One character for each country, so that any country's number is a valid index into the text.
    /// </summary>
    static readonly string nobody = new('-', World.Scene_NumberOf_Countries);

    public override void Show()
    {
        ListOrganizationsAndWars();
        // Numbers chosen before may mean other records by now, or none after Delete, so the page
        // starts without a choice.
        LookAt(organization: -1, war: -1);
    }

    void ListOrganizationsAndWars()
    {
        List(UUI_Organization_OUTs, Edited.Data.Org_String_Variables, NGM_P_RP_ORG_Button_Add_IMG);
        List(UUI_War_OUTs, Edited.Data.War_String_Variables, NGM_P_RP_WAR_Button_Add_IMG);
        for (int o = 0; o < UUI_Organization_OUTs.Length; o++) UUI_Organization_OUTs[o].Picture = SharedScr.FlagPicture(Edited.Data.Org_Int_Variables[o][ScenarioOrganizationInt.Flag]);

        // Both have their name in the same place.
        static void List(Choice[] rows, string[][] texts, Button add)
        {
            for (int i = 0; i < rows.Length; i++)
            {
                // The row of a free slot is hidden and not taken out, so that the number of a row
                // stays the number of its record.
                rows[i].Shown = Exists(texts[i]);
                rows[i].Words!.Text = texts[i][ScenarioOrganizationText.Name];
            }
            // With every row shown there is no free slot left for a new record.
            add.Off = rows.All(row => row.Shown);
        }
    }

    void ShowChosen()
    {
        Choose(UUI_Organization_OUTs, chosenOrganization);
        Choose(UUI_War_OUTs, chosenWar);
        (NGM_P_RP_ORG_GOB.Shown, NGM_P_RP_WAR_GOB.Shown) = (chosenOrganization >= 0, chosenWar >= 0);
        NGM_P_RP_NOT_GOB.Shown = chosenOrganization < 0 && chosenWar < 0;
        if (chosenOrganization >= 0)
        {
            NGM_P_CTR_RP_ORG_Name_IF.Text = Organization[ScenarioOrganizationText.Name];
            string members = Organization[ScenarioOrganizationText.Members];
            // The filter reads the text as it is now. Remove stores a new string and calls
            // ShowChosen, which fetches the rows again from that one.
            NewGame.Rows.Fetch(NGM_P_CTR_RP_ORG_Members_Content, c => members[c] == '+', c => Remove(Organization, ScenarioOrganizationText.Members, c), RowEnd.Remove);
            ShowPacts();
        }
        if (chosenWar >= 0)
        {
            NGM_P_CTR_RP_WAR_Name_IF.Text = War[ScenarioWarText.Name];
            string sideA = War[ScenarioWarText.SideA], sideB = War[ScenarioWarText.SideB];
            NewGame.Rows.Fetch(NGM_P_CTR_RP_WAR_Side_A_Content, c => sideA[c] == '+', c => Remove(War, ScenarioWarText.SideA, c), RowEnd.Remove);
            // A country marked on both sides is listed under A only. With "+-" for A and "++" for
            // B, country 0 stands under A and country 1 under B.
            NewGame.Rows.Fetch(NGM_P_CTR_RP_WAR_Side_B_Content, c => sideB[c] == '+' && sideA[c] != '+', c => Remove(War, ScenarioWarText.SideB, c), RowEnd.Remove);
        }
    }

    void ShowPacts()
    {
        string flags = Organization[ScenarioOrganizationText.Status];
        // The first six marks follow the order of pacts in the layout, so the flags from Alliance
        // on must lie in that same order.
        for (int i = 0; i < 6; i++) NGM_P_CTR_RP_ORG_Pacts_MRKs[i].Chosen = flags[ScenarioOrganizationStatus.Alliance + i] == '+';
        // The type is one character, counted from Union. Two above Union gives 2 and marks button
        // 8; anything below Union counts as 0 and marks button 6.
        int kind = Math.Max(0, flags[ScenarioOrganizationStatus.Type] - (char)OrganizationType.Union);
        for (int i = 0; i < 3; i++) NGM_P_CTR_RP_ORG_Pacts_MRKs[6 + i].Chosen = i == kind;
    }

    [Button("uui organization")]
    void OrganizationPressed()
    {
        int o = TakePressed(UUI_Organization_OUTs);
        // A press on the chosen row takes the choice back: with 3 chosen, pressing 3 gives -1.
        // Choosing an organization also drops the chosen war.
        LookAt(o == chosenOrganization ? -1 : o, war: -1);
    }

    [Button("uui war")]
    void WarPressed()
    {
        int w = TakePressed(UUI_War_OUTs);
        LookAt(organization: -1, w == chosenWar ? -1 : w);
    }

    void LookAt(int organization, int war)
    {
        (chosenOrganization, chosenWar) = (organization, war);
        // Another record has other countries, so its lists start at the top. Remove calls
        // ShowChosen directly instead, and the list stays where it was scrolled.
        foreach (var list in new[] { NGM_P_CTR_RP_ORG_Members_Content, NGM_P_CTR_RP_WAR_Side_A_Content, NGM_P_CTR_RP_WAR_Side_B_Content }) list.Scroll = 0;
        ShowChosen();
    }

    [Button("ngm ctr lp add organization")]
    void AddOrganization()
    {
        var (texts, numbers) = (Edited.Data.Org_String_Variables, Edited.Data.Org_Int_Variables);
        // The first free slot is used. All its strings are replaced, so no name, member or pact of
        // a deleted organization comes back with it.
        int o = Array.FindIndex(texts, organization => !Exists(organization));
        if (o < 0) return;
        (texts[o], numbers[o][ScenarioOrganizationInt.Flag]) = (["+-------", Texts.T_Other_NewOrganization_S, nobody, ""], -1);
        Added(organizations, UUI_Organization_OUTs[o]);
    }

    [Button("ngm ctr lp add war")]
    void AddWar()
    {
        var texts = Edited.Data.War_String_Variables;
        int w = Array.FindIndex(texts, war => !Exists(war));
        if (w < 0) return;
        texts[w] = ["+-------", Texts.T_Other_NewWar_S, nobody, nobody, nobody, nobody, "", ""];
        Added(wars, UUI_War_OUTs[w]);
    }

    /// <summary>A new row is seen before the next one can be made.</summary>
    void Added(ScrollList list, Node row)
    {
        // Changed makes the row visible first; only then can Reveal arrange the page and scroll to
        // it.
        Changed();
        Reveal(list, row);
        Menu.Pointer.Forget();
    }

    /// <summary>
    /// Serves wars too, which is why both kinds must keep their status in the same place, with the
    /// mark of existence as its first character.
    /// </summary>
    static bool Exists(string[] texts) => texts[ScenarioOrganizationText.Status][0] == '+';

    /// <summary>
    /// For changes that are seen in the lists on the left: a name, a flag, a new or deleted record.
    /// It leaves the right side as it is.
    /// </summary>
    void Changed()
    {
        Table.NGM_P_Scenario_HasBeenChanged = true;
        ListOrganizationsAndWars();
    }

    [Button("ngm ctr rp rename organization")]
    void RenameOrganization(ButtonRun run)
    {
        run.HasSounded = true;
        Organization[ScenarioOrganizationText.Name] = NGM_P_CTR_RP_ORG_Name_IF.Text;
        Changed();
    }

    [Button("ngm ctr rp rename war")]
    void RenameWar(ButtonRun run)
    {
        run.HasSounded = true;
        War[ScenarioWarText.Name] = NGM_P_CTR_RP_WAR_Name_IF.Text;
        Changed();
    }

    [Button("ngm ctr rp delete organization")]
    void DeleteOrganization() => Delete(Organization);

    [Button("ngm ctr rp delete war")]
    void DeleteWar() => Delete(War);

    void Delete(string[] texts)
    {
        // Clearing the status frees the slot and wipes the pacts and the type with it. The other
        // strings stay until the slot is filled again.
        texts[ScenarioOrganizationText.Status] = "--------";
        Changed();
        Show();
    }

    [Button("ngm ctr rp pact alliance")] void ToggleAlliance() => TogglePact(ScenarioOrganizationStatus.Alliance);
    [Button("ngm ctr rp pact trade")] void ToggleTrade() => TogglePact(ScenarioOrganizationStatus.Trade);
    [Button("ngm ctr rp pact pact")] void TogglePeace() => TogglePact(ScenarioOrganizationStatus.Pact);
    [Button("ngm ctr rp pact pass")] void TogglePassage() => TogglePact(ScenarioOrganizationStatus.Pass);
    [Button("ngm ctr rp pact hidden")] void ToggleHidden() => TogglePact(ScenarioOrganizationStatus.Hidden);
    [Button("ngm ctr rp pact war")] void ToggleWar() => TogglePact(ScenarioOrganizationStatus.War);

    void TogglePact(int pact)
    {
        Edited.TogglePact(chosenOrganization, pact);
        FlagsChanged();
    }

    [Button("ngm ctr rp type 0")] void SetAnotherType() => SetType(OrganizationType.Union);
    [Button("ngm ctr rp type 1")] void SetMilitaryType() => SetType(OrganizationType.Military);
    [Button("ngm ctr rp type 2")] void SetDefensiveType() => SetType(OrganizationType.Defensive);

    void SetType(OrganizationType type)
    {
        // The type shares the status text with the pacts but has a single place there, so a new
        // type replaces the one before.
        Organization[ScenarioOrganizationText.Status] = World.SetChar(Organization[ScenarioOrganizationText.Status], ScenarioOrganizationStatus.Type, (char)type);
        FlagsChanged();
    }

    /// <summary>
    /// Pacts and type don't appear in the lists on the left, so redrawing the marks is enough.
    /// </summary>
    void FlagsChanged()
    {
        Table.NGM_P_Scenario_HasBeenChanged = true;
        ShowPacts();
    }

    [Button("ngm ctr rp change flag of organization")]
    void ChangeOrganizationFlag()
    {
        // Fetched before the picker opens, so the flag goes to the organization for which it was
        // asked.
        int[] numbers = Edited.Data.Org_Int_Variables[chosenOrganization];
        Menu.Panel<FlagPicker>().Pick(numbers[ScenarioOrganizationInt.Flag], FlagPicker.OfOrganizations, Texts.Other_OrganizationFlag_S, flag =>
        {
            numbers[ScenarioOrganizationInt.Flag] = flag;
            Changed();
        });
    }

    [Button("ngm ctr rp add country to a")] void AddToSideA() => AddToSide(ScenarioWarText.SideA);
    [Button("ngm ctr rp add country to b")] void AddToSideB() => AddToSide(ScenarioWarText.SideB);
    void AddToSide(int side) => AddCountries(War[side], c => Edited.JoinWar(chosenWar, side, c));

    [Button("ngm ctr rp add country to m")]
    void AddMembers()
    {
        string[] texts = Organization;
        // The text is read again for each country, because each call replaces it. Starting from
        // the first text every time would keep only the last country added.
        AddCountries(texts[ScenarioOrganizationText.Members], c => texts[ScenarioOrganizationText.Members] = World.SetChar(texts[ScenarioOrganizationText.Members], c, '+'));
    }

    /// <param name="there">Who is there already.</param>
    void AddCountries(string there, Action<int> add)
    {
        // Offers the living countries that are not yet in the text. The answer is indexed by
        // country: marks at 2 and 5 lead to add(2) and add(5).
        Menu.Panel<CountryPicker>().Pick(c => Edited.Lives(c) && there[c] != '+', _ => false, canBeNone: false, marked =>
        {
            for (int c = 0; c < marked.Length; c++)
                if (marked[c]) add(c);
            Changed();
            ShowChosen();
        });
    }

    void Remove(string[] texts, int from, int c)
    {
        texts[from] = World.SetChar(texts[from], c, '-');
        Table.NGM_P_Scenario_HasBeenChanged = true;
        ShowChosen();
    }
}

/*
 * Collects a name, flag and type for a new organization and has World found it. Found resets the
 * choices and opens the window. The flag and type buttons open other panels, whose callbacks come
 * back to Show, which keeps the two numbers and their pictures in step. Accepting closes the
 * window, and the caller gets the new number only if Tell returns true.
 */
using Engine;

namespace Game;

/// <summary>The name, flag and type of a new organization.</summary>
public sealed class FoundingWindow(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly TextField ACT_P_M11_Organization_Name_IF = NameField();
    /// <summary>
    /// Used twice: as the words of the name field, and as the name itself if the field is left
    /// blank.
    /// </summary>
    readonly Label usualName = new();
    readonly Image ACT_P_M11_Organization_Flag_ICO = new() { Framed = true };
    readonly Button changeType = new("act m11 button change type") { Left = true };
    int ACT_P_M11_Organization_Flag_INT, ACT_P_M11_Organization_Type_INT;
    Action<int> founded = _ => { };

    public override Node Main => main;

    public override void Layout() => main.Holds(new Window("gi:laurels").Says(Texts.ACT_P_M11_Title_T).Size(370, 171).At(0, 0).Holds(
        ACT_P_M11_Organization_Flag_ICO.Size(133, 89).Inside(left: 12, top: 30),
        ACT_P_M11_Organization_Name_IF.Says(usualName).Size(0, 25).Inside(left: 157, right: 12, top: 30),
        new Button("act m11 button change flag", "ph:flag-fill") { Left = true }.Says(Texts[FoundingWord.ChangeFlag]).Size(0, 29).Inside(left: 157, right: 12, top: 59),
        changeType.Says(Texts[FoundingWord.ChangeType]).Size(0, 29).Inside(left: 157, right: 12, top: 91),
        Decide("act m11 button accept", "act m11 button cancel", Texts.ACT_P_M11_Buttons_Major_BTs, 206).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));

    /// <param name="founded">Gets the number of the new organization.</param>
    public void Found(Action<int> founded)
    {
        this.founded = founded;
        (usualName.Text, ACT_P_M11_Organization_Name_IF.Text) = (Texts.Other_OrganizationName_S, "");
        // -1 means that no flag has been picked yet. It goes to World as it is if the player never
        // picks one.
        Show(flag: -1, type: 0);
        Open();
        Scene.Focused = ACT_P_M11_Organization_Name_IF;
    }

    /// <summary>
    /// Sets both numbers at once, so whoever changes one has to pass the other on unchanged.
    /// </summary>
    void Show(int flag, int type)
    {
        (ACT_P_M11_Organization_Flag_INT, ACT_P_M11_Organization_Type_INT) = (flag, type);
        ACT_P_M11_Organization_Flag_ICO.Rim = flag < 0 ? null : Color.Hex(0xE6E6E6);
        (ACT_P_M11_Organization_Flag_ICO.Picture, changeType.Picture) = (GamePlayScr.FlagPicture(flag), G_Icos_OrganizationTypes[type]);
    }

    /// <summary>A press beside it doesn't throw away what has been chosen.</summary>
    public override void Leave() { }

    /// <summary>
    /// The type is read when the flag is picked, not when the picker opens. With type 2 held and
    /// flag 5 picked, this ends in Show(5, 2).
    /// </summary>
    [Button("act m11 button change flag")]
    void ChangeFlag() => Game.Panel<FlagPicker>()
        .Pick(ACT_P_M11_Organization_Flag_INT, FlagPicker.OfOrganizations, Texts.Other_OrganizationFlag_S, flag => Show(flag, ACT_P_M11_Organization_Type_INT));

    /// <summary>
    /// Each type's number is its index among the icons, so names and descriptions need the same
    /// order.
    /// </summary>
    [Button("act m11 button change type")]
    void ChangeType() => Game.Panel<ChoiceList>().PickOne(Texts[FoundingWord.ChangeType].Text, "gi:laurels",
        [.. G_Icos_OrganizationTypes.Select((icon, i) => new Offered(i, icon, Texts.OrganizationTypes_Ss[i], Texts.Organization_Descriptions_Ss[i]))],
        ACT_P_M11_Organization_Type_INT, type => Show(ACT_P_M11_Organization_Flag_INT, type));

    [Button("act m11 button accept")]
    void AcceptOrganization()
    {
        // Trimmed, so that a name of nothing but spaces counts as blank and the usual name is
        // taken.
        string name = ACT_P_M11_Organization_Name_IF.Text.Trim();
        Close();
        var outcome = World.FoundOrganization(Own, ACT_P_M11_Organization_Flag_INT, ACT_P_M11_Organization_Type_INT, name == "" ? usualName.Text : name);
        if (Game.MainScreen.Tell(outcome)) founded(outcome.Made);
    }

    [Button("act m11 button cancel")] void CancelOrganization() => Close();
}

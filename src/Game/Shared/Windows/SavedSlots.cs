using Engine;

namespace Game;

/// <summary>What each of the two scenes says in its own words: warnings, and headings and texts of questions.</summary>
public sealed record SlotWords(string Empty, string Lost, (string Heading, string Text) Load, (string Heading, string Text) Overwrite = default, (string Heading, string Text) Delete = default);

// The places of saved games: the menu loads them, a running game saves and deletes them too.
// A place is used when its file is there.
/// <param name="save">False when it couldn't be written; what was there before is still there.</param>
public sealed partial class SavedSlots(SharedScr scene, Func<SlotWords> words, Func<int, bool>? save = null) : Panel(scene)
{
    /// <summary>"save" or "load".</summary>
    public string DAT_P_Str_Is_Save_Or_Load = "load";
    bool IsSaving => DAT_P_Str_Is_Save_Or_Load == "save";

    public void Open(string mode)
    {
        DAT_P_Str_Is_Save_Or_Load = mode;
        Open();
    }

    /// <summary>Everything in the menu does; a running game saves and loads in silence.</summary>
    public override bool Clicks => save is null;

    public override void Opening() => ListSlots();

    [Button("dat open/close")] void SlotsAccept() => Close();

    /// <summary>When the list was shown.</summary>
    bool IsUsed(int slot) => DAT_P_Slots_Circle_GOBs[slot].Shown;

    /// <summary>Of the files that the list shows.</summary>
    readonly long[] times = new long[SharedWords.SaveSlots];

    void ListSlots()
    {
        slotsWindow.Icon = IsSaving ? G_Ico_Data_Save : G_Ico_Data_Load;
        DAT_P_Title_TXT.Text = Texts[IsSaving ? SlotWord.Save : SlotWord.Load];
        for (int slot = 0; slot < SharedWords.SaveSlots; slot++)
        {
            times[slot] = SavedGames.TimeOf(Stage.Folders, slot);
            var card = SlotCard.In(Stage, slot);
            bool isUsed = card is not null;
            DAT_P_Slots_Circle_GOBs[slot].Shown = isUsed;
            DAT_P_Slots_Plus_GOBs[slot].Shown = IsSaving && !isUsed;
            DAT_P_Slots_Delete_OUTs[slot].Shown = IsSaving && isUsed;
            DAT_P_Slots_Flag_ICOs[slot].Picture = $"flag/{card?.Flag}";
            DAT_P_Slots_Turn_TXTs[slot].Text = $"{card?.Turn}";
            DAT_P_Slots_OUTs[slot].Refuses = !IsSaving && !isUsed;
            DAT_P_Slots_OUTs[slot].Color = card is null ? emptySlot : OnSlot(Color_Return_Of_String(card.Color));
            var name = Texts.DAT_P_Buttons_Slots_BTs[slot];
            name.Color = isUsed ? Color.White : Color.Hex(0x8A929C);
            // A single long word gets smaller, two stand below each other.
            name.Wraps = name.Text.Contains(' ');
        }
    }

    /// <summary>The colour of a country, quiet enough for white words.</summary>
    static Color OnSlot(Color country) => new(.58f * country.R + .044f, .58f * country.G + .056f, .58f * country.B + .071f);

    [Button("dat button slot")]
    IEnumerator<Wait>? PressSlot()
    {
        int slot = TakePressed(DAT_P_Slots_OUTs);
        if (slot < 0) return null;
        if (IsSaving) return Save(slot, mayOverwrite: false);
        bool exists = SavedGames.Exists(Stage.Folders, slot);
        if (exists && !IsAsShown(slot)) return null;
        if (!IsUsed(slot)) Say(words().Empty);
        else if (!exists) Say(words().Lost);
        else Ask(About(words().Load, Yes(() =>
        {
            if (IsAsShown(slot)) Load(slot);
        })));
        return null;
    }

    /// <param name="mayOverwrite">The game that the list shows: the player has agreed. Another window may have saved there since, and then he is asked anew.</param>
    IEnumerator<Wait>? Save(int slot, bool mayOverwrite)
    {
        if (!SavedGames.Exists(Stage.Folders, slot) || IsAsShown(slot) && mayOverwrite) return SaveIn(slot);
        Ask(About(words().Overwrite, Yes(() => Save(slot, mayOverwrite: true))) with { Picture = DAT_P_Slots_Flag_ICOs[slot].Picture });
        return null;
    }

    /// <summary>If not, the list shows now what another window has saved there, and the player decides anew.</summary>
    bool IsAsShown(int slot)
    {
        if (SavedGames.TimeOf(Stage.Folders, slot) == times[slot]) return true;
        ListSlots();
        return false;
    }

    Question About((string Heading, string Text) matter, Answer yes) => new(matter.Heading, matter.Text, yes, No);

    void Load(int slot) => Owner.GoTo(MapView.Pictures, () => GamePlayScr.Saved(Stage, slot), Math.Clamp(SlotCard.In(Stage, slot)?.Map ?? 0, 0, 2));

    int saving = -1;

    /// <summary>What the player has asked for is done, even if the program is ended in this moment.</summary>
    internal void FinishSaving()
    {
        if (saving >= 0) save?.Invoke(saving);
        saving = -1;
    }

    /// <summary>The cover is on the screen before the work begins, and goes whatever happens.</summary>
    IEnumerator<Wait> SaveIn(int slot)
    {
        saving = slot;
        Owner.MUI_P_MainPanel_Wait.Shown = true;
        try
        {
            yield return new Wait(Seconds: .1f);
            FinishSaving();
            ListSlots();
            // The second half of a double click doesn't ask to overwrite what has just been saved.
            yield return new Wait(Seconds: .3f);
        }
        finally
        {
            Owner.MUI_P_MainPanel_Wait.Shown = false;
        }
    }

    [Button("dat button delete")]
    void DeleteSlot()
    {
        if (TakePressed(DAT_P_Slots_Delete_OUTs) is not (>= 0 and var slot)) return;
        Ask(About(words().Delete, Yes(() =>
        {
            if (!IsAsShown(slot)) return;
            SavedGames.Delete(Stage.Folders, slot);
            Stage.Settings.Set($"DAT_P_Slot_Country_{slot}", -1);
            ListSlots();
        })));
    }
}

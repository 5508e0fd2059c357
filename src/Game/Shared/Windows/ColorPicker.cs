using Engine;

namespace Game;

// A colour from a palette and a step between white and black, from its digits or its name, or one that was kept.
public sealed partial class ColorPicker(SharedScr scene) : Panel(scene)
{
    const int shades = 39;

    static readonly Color[] palette = [.. Enumerable.Range(0, 200).Select(PaletteColor)];

    /// <summary>The kept colour that is being looked at, or -1.</summary>
    int ACT_P_M8_SavedColor_Selected = -1;
    Color chosenColor = Color.White;
    Action<Color> takeColor = _ => { };
    Action<Color>? tryColor;
    Action? undoTries;

    /// <summary>A little grey, then round the circle, as strong as colours on a map are.</summary>
    static Color PaletteColor(int place)
    {
        if (place < 8) return Color.Hex(0x9A9A98);
        const float strength = .54f, light = .54f;
        float hue = (place - 8) / 191f * 340 / 60, most = (1 - Math.Abs(2 * light - 1)) * strength, least = light - most / 2;
        float Part(float from) => least + most * Math.Clamp(Math.Abs((hue + from) % 6 - 3) - 1, 0, 1);
        return new(Part(0), Part(4), Part(2));
    }

    /// <summary>Takes the place of what is open, and gives it back with the answer.</summary>
    /// <param name="take">Gets the colour if the player accepts one.</param>
    /// <param name="show">Shows each colour that the player tries on the map, which stays bright for it.</param>
    /// <param name="undo">Gives the map its look of before.</param>
    public void Pick(Action<Color> take, Action<Color>? show = null, Action? undo = null)
    {
        // Only what the player does himself is a try.
        (takeColor, tryColor, undoTries) = (take, null, undo);
        (ACT_P_M8_Slider_Color_SLD.Value, ACT_P_M8_Slider_Darkness_SLD.Value) = (0, 19);
        ListSavedColors();
        ShowColor(Color.White);
        tryColor = show;
        Open();
    }

    public override Color? Shade => tryColor is null ? base.Shade : new Color(0, 0, 0, 0);

    public override void Closed() => undoTries?.Invoke();

    /// <summary>A press beside it doesn't throw away what has been mixed.</summary>
    public override void Leave() { }

    void ShowColor(Color color)
    {
        chosenColor = color;
        ACT_P_M8_Color_Final.Color = color;
        ACT_P_M8_Color_IF.Text = HEX_Of_Color(color);
        var pure = palette[(int)ACT_P_M8_Slider_Color_SLD.Value];
        ACT_P_M8_Slider_Darkness_SLD.Colors = [.. Enumerable.Range(0, shades + 1).Select(step => Shaded(pure, step))];
        PaintFreePlace();
        tryColor?.Invoke(color);
    }

    /// <summary>The next kept colour would be the chosen one. Its plus is seen on dark and on bright.</summary>
    void PaintFreePlace()
    {
        if (FirstFreeColor is not (>= 0 and var free)) return;
        ACT_P_M8_SavedColors_OUTs[free].Color = chosenColor;
        ACT_P_M8_SavedColors_OUTs[free].IconColor = chosenColor.R + chosenColor.G + chosenColor.B > 2.1f ? Color.Hex(0x2A333F) : Color.White;
    }

    /// <summary>Lighter below 19, darker above 20. What goes beyond white or black is kept: the map can show it.</summary>
    static Color Shaded(Color pure, int step)
    {
        if (step == 0) return new(1.95f, 1.95f, 1.95f);
        float change = step <= 19 ? .95f - .05f * step : -.05f * (step - 20);
        return new(pure.R + change, pure.G + change, pure.B + change);
    }

    void TakeSliders() => ShowColor(Shaded(palette[(int)ACT_P_M8_Slider_Color_SLD.Value], (int)ACT_P_M8_Slider_Darkness_SLD.Value));

    [Button("act m8 button slider color")]
    void ColorSlider(ButtonRun run)
    {
        run.HasSounded = true;
        TakeSliders();
    }

    [Button("act m8 button slider darkness")]
    void DarknessSlider(ButtonRun run)
    {
        run.HasSounded = true;
        TakeSliders();
    }

    /// <summary>Enter takes the colour; the next one accepts the window.</summary>
    [Button("act m8 button if")]
    void ColorEntered()
    {
        ColorTyped();
        if (ACT_P_M8_Color_IF.Text == HEX_Of_Color(chosenColor)) Scene.Focused = null;
    }

    /// <summary>What stands in the field counts, also when the player goes on without Enter.</summary>
    void ColorTyped()
    {
        if (ACT_P_M8_Color_IF.Text != HEX_Of_Color(chosenColor) && Color_Return_Of_HEX(ACT_P_M8_Color_IF.Text) is { } typed) ShowColor(typed);
    }

    static string SavedColor(int place) => $"act m8 saved color {place}";

    /// <summary>Kept colours stand without gaps, so this is their number too. -1: there is no room for another.</summary>
    int FirstFreeColor => Array.FindIndex(ACT_P_M8_SavedColors_OUTs, place => place.Picture != "");

    /// <summary>Another window may have kept some meanwhile.</summary>
    void ListSavedColors()
    {
        Stage.Settings.Refresh();
        int count = 0;
        while (count < ACT_P_M8_SavedColors_OUTs.Length && Stage.Settings.Has(SavedColor(count))) count++;
        for (int place = 0; place < ACT_P_M8_SavedColors_OUTs.Length; place++)
        {
            var saved = ACT_P_M8_SavedColors_OUTs[place];
            (saved.Shown, saved.Picture) = (place <= count, place == count ? G_Ico_Pluse : "");
            if (place < count) saved.Color = Color_Return_Of_String(Stage.Settings.Text(SavedColor(place)));
        }
        PaintFreePlace();
        LookAtSaved(-1);
    }

    void LookAtSaved(int place)
    {
        ACT_P_M8_SavedColor_Selected = place;
        Choose(ACT_P_M8_SavedColors_OUTs, place);
        (ACT_P_M8_Menu_Buttons.Shown, ACT_P_M8_Menu_EditColor.Shown) = (place < 0, place >= 0);
        if (place < 0) return;
        ACT_P_M8_SavedColor_Preview.Color = ACT_P_M8_SavedColors_OUTs[place].Color;
        ACT_P_M8_SavedColor_Preview_TXT.Text = HEX_Of_Color(ACT_P_M8_SavedColors_OUTs[place].Color);
    }

    [Button("act m8 button saved color")]
    void SavedColorPressed()
    {
        int place = TakePressed(ACT_P_M8_SavedColors_OUTs);
        if (place < 0) return;
        if (place != FirstFreeColor) LookAtSaved(place == ACT_P_M8_SavedColor_Selected ? -1 : place);
        else
        {
            ColorTyped();
            ListSavedColors();
            if (FirstFreeColor is >= 0 and var free) Stage.Settings.Set(SavedColor(free), String_Return_Of_Color(chosenColor));
            ListSavedColors();
        }
    }

    [Button("act m8 button color apply")]
    void SavedColorApply()
    {
        ShowColor(ACT_P_M8_SavedColors_OUTs[ACT_P_M8_SavedColor_Selected].Color);
        LookAtSaved(-1);
    }

    [Button("act m8 button color overwrite")]
    void SavedColorOverwrite()
    {
        ColorTyped();
        Stage.Settings.Set(SavedColor(ACT_P_M8_SavedColor_Selected), String_Return_Of_Color(chosenColor));
        ListSavedColors();
    }

    [Button("act m8 button color remove")]
    void SavedColorRemove()
    {
        int place = ACT_P_M8_SavedColor_Selected;
        Stage.Settings.Refresh();
        for (; Stage.Settings.Has(SavedColor(place + 1)); place++) Stage.Settings.Set(SavedColor(place), Stage.Settings.Text(SavedColor(place + 1)));
        Stage.Settings.Delete(SavedColor(place));
        ListSavedColors();
    }

    [Button("act m8 button color cancel")]
    void SavedColorCancel() => LookAtSaved(-1);

    [Button("act m8 button accept")]
    void ColorAccept()
    {
        ColorTyped();
        Close();
        takeColor(chosenColor);
    }

    [Button("act m8 button cancel")]
    void ColorCancel() => Close();
}

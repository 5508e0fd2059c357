namespace Engine;

/// <summary>
/// Fingers on a touch screen. One is a pointer; two bring the map between them nearer or farther,
/// and then nothing is pressed or dragged until all of them are lifted.
/// </summary>
public sealed class Fingers(Pointer pointer)
{
    readonly List<(ulong Finger, float X, float Y)> down = [];
    bool pinches;

    public void Press(ulong finger, float x, float y)
    {
        down.Add((finger, x, y));
        if (down.Count == 1) pointer.Press(x, y);
        else
        {
            pinches = true;
            pointer.LetGo();
        }
    }

    public void Move(ulong finger, float x, float y)
    {
        int which = down.FindIndex(other => other.Finger == finger);
        if (which < 0) return;
        float before = Distance;
        down[which] = (finger, x, y);
        if (!pinches) pointer.Move(x, y);
        else if (before > 0 && Distance > 0) pointer.Zoom((down[0].X + down[1].X) / 2, (down[0].Y + down[1].Y) / 2, Distance / before);
    }

    public void Release(ulong finger, float x, float y)
    {
        if (down.RemoveAll(other => other.Finger == finger) == 0) return;
        if (!pinches) pointer.Release(x, y);
        pinches &= down.Count > 0;
        // Nothing rests on the glass, so nothing stays lit.
        pointer.Leave();
    }

    float Distance => down.Count < 2 ? 0 : MathF.Sqrt(MathF.Pow(down[0].X - down[1].X, 2) + MathF.Pow(down[0].Y - down[1].Y, 2));
}

namespace SoundMaker;

/// <summary>Two channels that instruments play onto. On a loop, what sounds on after the end is heard at the beginning: there is no seam.</summary>
sealed class Tape(int rate, double seconds, bool loops = false)
{
    public int Rate => rate;
    public int Length => Left.Length;
    public bool Loops => loops;
    public float[] Left { get; } = new float[(int)(rate * seconds)];
    public float[] Right { get; } = new float[(int)(rate * seconds)];

    /// <param name="side">-1 left, 1 right.</param>
    public void Add(int at, double value, double side)
    {
        if (loops) at = (at % Length + Length) % Length;
        if (at < 0 || at >= Length) return;
        Left[at] += (float)(value * Math.Sqrt((1 - side) / 2));
        Right[at] += (float)(value * Math.Sqrt((1 + side) / 2));
    }

    public void Scale(double by)
    {
        for (int i = 0; i < Length; i++) (Left[i], Right[i]) = ((float)(Left[i] * by), (float)(Right[i] * by));
    }
}

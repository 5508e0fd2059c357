/*
 * Cuts a labelled picture into bands of rows and measures them in parallel. Each Band marks the
 * places that touch another label, then sweeps down and up to pass the vector to the nearest of
 * them, and the label across, on to places of the same label. The bands share the label array,
 * which they only read, and keep their vectors in arrays of their own.
 */
namespace Engine;

/// <summary>For each place of a labelled picture: how far the border of its label is, and which label lies across it.</summary>
static class Distances
{
    /// <summary>
    /// Stands in dx for no border known yet; only dx is tested for it.
    /// </summary>
    const short far = 10000;

    /// <param name="most">Nothing farther counts. Bands of the picture are measured side by side, each with so many rows around it.</param>
    /// <param name="found">Is told of each place how far the border is, and what lies across.</param>
    public static void Measure(ushort[] label, int width, int height, int most, Action<int, float, ushort> found)
    {
        // For example, 200 rows on 8 processors give 3 bands, of 67, 67 and 66 rows.
        int count = Math.Max(1, Math.Min(Environment.ProcessorCount, height / 64)), rows = (height + count - 1) / count;
        // The bands call found from several threads at once, but no place is reported twice, so a
        // callback may write to its own place without a lock.
        Parallel.For(0, (height + rows - 1) / rows, band => new Band(label, width, height, most, band * rows, Math.Min(height, (band + 1) * rows)).Measure(found));
    }

    public static float[] Measure(ushort[] label, int width, int height, int most)
    {
        float[] distance = new float[width * height];
        Measure(label, width, height, most, (place, exact, _) => distance[place] = exact);
        return distance;
    }

    /// <summary>Two sweeps that hand the vector to the nearest border from place to place.</summary>
    sealed class Band
    {
        readonly int width, height, most, from, to, start;
        readonly short[] dx, dy;
        readonly ushort[] label, other;

        public Band(ushort[] label, int width, int all, int most, int from, int to)
        {
            // The fields from and to count from top, the first row with the margin: from 67 and
            // most 20 give top 47 and a field from of 20. Adding start turns a place of the band
            // into one of label.
            int top = Math.Max(0, from - most);
            (this.label, this.width, this.most, this.from, this.to, start) = (label, width, most, from - top, to - top, top * width);
            height = Math.Min(all, to + most) - top;
            (dx, dy, other) = (new short[width * height], new short[width * height], new ushort[width * height]);
        }

        public void Measure(Action<int, float, ushort> found)
        {
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++) FindBorder(x, y);
            // Downwards, each row takes from the finished row above, then from its left and right
            // neighbours in turn, so that a vector can run along the whole row.
            for (int y = 0; y < height; y++)
            {
                int row = y * width;
                if (y > 0)
                    for (int x = 0; x < width; x++)
                    {
                        Take(row + x, row + x - width, 0, -1);
                        if (x > 0) Take(row + x, row + x - width - 1, -1, -1);
                        if (x < width - 1) Take(row + x, row + x - width + 1, 1, -1);
                    }
                for (int x = 1; x < width; x++) Take(row + x, row + x - 1, -1, 0);
                for (int x = width - 2; x >= 0; x--) Take(row + x, row + x + 1, 1, 0);
            }
            // Upwards the same, for borders that lie below; the last row has nothing beneath it.
            for (int y = height - 2; y >= 0; y--)
            {
                int row = y * width;
                for (int x = 0; x < width; x++)
                {
                    Take(row + x, row + x + width, 0, 1);
                    if (x > 0) Take(row + x, row + x + width - 1, -1, 1);
                    if (x < width - 1) Take(row + x, row + x + width + 1, 1, 1);
                }
                for (int x = 1; x < width; x++) Take(row + x, row + x - 1, -1, 0);
                for (int x = width - 2; x >= 0; x--) Take(row + x, row + x + 1, 1, 0);
            }
            // The rows of the margin aren't reported. A place at the border itself gets .5, one
            // with the vector (3, 4) gets 5.5; where no border was found, other still holds the
            // place's own label.
            for (int i = from * width; i < to * width; i++)
                found(start + i, dx[i] == far ? most : MathF.Min(most, MathF.Sqrt(dx[i] * dx[i] + dy[i] * dy[i]) + .5f), other[i]);
        }

        void FindBorder(int x, int y)
        {
            int i = y * width + x, at = start + i;
            ushort own = label[at], found = own;
            if (x > 0) Look(label[at - 1]);
            if (x < width - 1) Look(label[at + 1]);
            if (y > 0) Look(label[at - width]);
            if (y < height - 1) Look(label[at + width]);
            other[i] = found;
            dx[i] = dy[i] = found == own ? far : (short)0;

            // Where three meet, a region counts before the sea.
            void Look(ushort there)
            {
                // The first region found stays, while a label from Atlas.Sea on gives way to any
                // later one that differs from own.
                if (there != own && (found == own || found >= Atlas.Sea)) found = there;
            }
        }

        void Take(int i, int from, int stepX, int stepY)
        {
            // A vector never crosses into another label, as the border found there would have the
            // wrong label across it.
            if (dx[from] == far || label[start + i] != label[start + from]) return;
            int x = dx[from] + stepX, y = dy[from] + stepY;
            if (dx[i] != far && x * x + y * y >= dx[i] * dx[i] + dy[i] * dy[i]) return;
            (dx[i], dy[i], other[i]) = ((short)x, (short)y, other[from]);
        }
    }
}

namespace Engine.Window;

/// <summary>Pixels read back from the card, multiplied by their alpha, bottom row first.</summary>
internal sealed class PixelGrid(int width, int height, Color32[] pixels)
{
    public ref Color32 this[int x, int y] => ref pixels[y * width + x];

    /// <summary>A part in another size, each new pixel the mean of those that it covers, with plain colours.</summary>
    public Color32[] Shrink(Rect part, int newWidth, int newHeight)
    {
        var result = new Color32[newWidth * newHeight];
        for (int y = 0; y < newHeight; y++)
            for (int x = 0; x < newWidth; x++)
            {
                var (left, right) = Covered(part.X + part.Width * x / newWidth, part.Width / newWidth, width);
                var (low, high) = Covered(part.Y + part.Height * y / newHeight, part.Height / newHeight, height);
                int r = 0, g = 0, b = 0, a = 0, count = (right - left) * (high - low);
                for (int v = low; v < high; v++)
                    for (int u = left; u < right; u++)
                    {
                        var c = this[u, v];
                        r += c.R;
                        g += c.G;
                        b += c.B;
                        a += c.A;
                    }
                if (a > 0) result[y * newWidth + x] = new(Plain(r, a), Plain(g, a), Plain(b, a), (byte)(a / count));
            }
        return result;

        static byte Plain(int sum, int alpha) => (byte)Math.Min(255, sum * 255L / alpha);

        static (int, int) Covered(float from, float size, int most)
        {
            int first = Math.Clamp((int)MathF.Round(from), 0, most - 1);
            return (first, Math.Clamp((int)MathF.Round(from + size), first + 1, most));
        }
    }
}

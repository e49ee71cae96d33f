namespace Engine;

/// <summary>The shapes of stretched and filled pictures.</summary>
internal static class ImageShapes
{
    /// <summary>Nine parts: corners keep their size, edges stretch along, the middle both ways.</summary>
    public static void Slices(UiMesh mesh, Rect place, Sprite sprite, float unit, Color32 colour)
    {
        var (border, uv) = (sprite.Border, sprite.Uv);
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Cut(x, place.XMin, place.XMax, border.Left * unit, border.Right * unit);
        Cut(y, place.YMin, place.YMax, border.Bottom * unit, border.Top * unit);
        Cut(u, uv.XMin, uv.XMax, border.Left / sprite.Texture.Width, border.Right / sprite.Texture.Width);
        Cut(v, uv.YMin, uv.YMax, border.Bottom / sprite.Texture.Height, border.Top / sprite.Texture.Height);
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var part = Between(x, y, column, row);
                if (part.Width > 0 && part.Height > 0) mesh.Quad(part, Between(u, v, column, row), colour);
            }
        }

        static Rect Between(Span<float> x, Span<float> y, int column, int row) =>
            new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
    }

    /// <summary>The part of a bar from its beginning.</summary>
    public static void Bar(UiMesh mesh, Rect place, Rect uv, float amount, bool upwards, Color32 colour)
    {
        if (amount <= 0) return;
        var part = upwards ? new Vector2(1, amount) : new Vector2(amount, 1);
        mesh.Quad(new(place.Min, place.Size * part), new(uv.Min, uv.Size * part), colour);
    }

    /// <summary>A clock's face up to a time: clockwise from the top, cut at the rectangle.</summary>
    public static void Dial(UiMesh mesh, Rect place, Rect uv, float amount, Color32 colour)
    {
        if (amount <= 0) return;
        int middle = mesh.Count;
        Add(new(0.5f));
        Add(Edge(0));
        for (float at = 0.125f; at < amount; at += 0.25f) Next(at); // the corners on the way
        Next(amount);

        void Next(float turn)
        {
            Add(Edge(turn));
            mesh.Triangle(middle, mesh.Count - 2, mesh.Count - 1);
        }

        void Add(Vector2 part) => mesh.Add(place.Min + place.Size * part, colour, uv.Min + uv.Size * part);

        static Vector2 Edge(float turn)
        {
            var (across, up) = MathF.SinCos(turn * MathF.Tau);
            return new Vector2(0.5f) + new Vector2(across, up) / (2 * Math.Max(Math.Abs(across), Math.Abs(up)));
        }
    }

    // Both ends shrink together when there is no room for them.
    private static void Cut(Span<float> at, float from, float to, float first, float last)
    {
        float shrink = Math.Min(1, (to - from) / Math.Max(first + last, 1e-6f));
        at[0] = from;
        at[1] = from + first * shrink;
        at[2] = to - last * shrink;
        at[3] = to;
    }
}

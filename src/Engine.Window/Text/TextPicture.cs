namespace Engine.Window;

/// <summary>
/// A text with all its glyphs painted, in pixels from the label's lower left corner. It lasts while the text and its size stay; moving
/// it costs nothing, and while it is being scaled it is stretched.
/// </summary>
internal sealed class TextPicture
{
    private const float LargestGlyph = 300;
    private const int SteadyFrames = 3;

    private int shape = -1, atlasVersion, steadyFrames;
    private float scale, wanted;
    private Vector2 corner;

    /// <summary>Four corners a glyph; lines around glyphs come first.</summary>
    public CardVertex[] Corners { get; private set; } = [];

    /// <summary>The page of each glyph.</summary>
    public AtlasPage[] Pages { get; private set; } = [];

    public int Count { get; private set; }

    /// <summary>It is drawn larger or smaller than it was painted, and will be painted again when it stands still.</summary>
    public bool Stretched { get; private set; }

    /// <summary>Paints what is missing and tells how to take the corners to the picture.</summary>
    /// <param name="from">The label's lower left corner in its own space. Glyphs stand on whole pixels from there.</param>
    /// <param name="usual">The scale that texts have here when nothing is being animated.</param>
    public Matrix3x2 Prepare(UiMesh mesh, Vector2 from, in Matrix3x2 place, float usual, Glyphs glyphs, Atlas atlas)
    {
        bool upright = CanvasMesh.IsUpright(place);
        float largest = 1;
        foreach (var glyph in mesh.Glyphs) largest = Math.Max(largest, glyph.Size);
        float now = Math.Clamp(upright ? place.M11 : MathF.Sqrt(Math.Abs(place.GetDeterminant())), 0.01f, LargestGlyph / largest);

        steadyFrames = Same(now, wanted) ? steadyFrames + 1 : 0;
        wanted = now;
        float best = scale;
        if (best == 0) best = now > usual * 0.6f && now < usual * 1.6f ? usual : now;
        if (steadyFrames >= SteadyFrames || now > best * 2 || now < best / 2) best = now;
        Stretched = !Same(best, now);
        if (shape != mesh.Version || scale != best || atlasVersion != atlas.Version)
        {
            // Noted first: a page may be cleared while the last glyphs are painted.
            scale = best;
            corner = from;
            shape = mesh.Version;
            atlasVersion = atlas.Version;
            Paint(mesh, glyphs);
        }
        return upright && Same(scale, place.M11)
            ? Matrix3x2.CreateTranslation(Vector2.Transform(from, place))
            : Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(from) * place;
    }

    private static bool Same(float a, float b) => Math.Abs(a - b) < 1e-4f * b;

    private void Paint(UiMesh mesh, Glyphs glyphs)
    {
        var outline = mesh.Outline;
        int most = mesh.Glyphs.Count * (outline is null ? 1 : 2);
        if (Pages.Length < most) (Corners, Pages) = (new CardVertex[most * 4], new AtlasPage[most]);
        Count = 0;
        if (outline is { } line) Add(mesh, glyphs, line.Width * scale, line.Color);
        Add(mesh, glyphs, 0, null);
    }

    private void Add(UiMesh mesh, Glyphs glyphs, float line, Color32? colour)
    {
        var corners = mesh.Corners;
        for (int i = 0; i < mesh.Glyphs.Count && i * 4 + 3 < corners.Length; i++)
        {
            var glyph = mesh.Glyphs[i];
            var at = (glyph.Origin - corner) * scale;
            float x = MathF.Round(at.X * Glyphs.Steps) / Glyphs.Steps;
            int left = (int)MathF.Floor(x);
            var spot = glyphs.Find(glyph.Face, glyph.Glyph, glyph.Size * scale, line, (int)((x - left) * Glyphs.Steps));
            if (spot.Width == 0) continue;
            spot.Spot.Page.LastUse = Clock.Frame;
            var place = new Rect(left + spot.Left, MathF.Round(at.Y) + spot.Bottom, spot.Width, spot.Height);
            Put(corners.Slice(i * 4, 4), glyph.Box, place, spot.Spot, colour);
        }
    }

    private void Put(ReadOnlySpan<UiVertex> shape, Rect box, Rect place, AtlasSpot spot, Color32? colour)
    {
        var to = Corners.AsSpan(Count * 4, 4);
        var (uv, end) = (spot.From, spot.From + spot.Size);
        to[0] = new(new(place.XMin, place.YMax), new(uv.X, end.Y), shape[0].Color);
        to[1] = new(place.Max, end, shape[1].Color);
        to[2] = new(new(place.XMax, place.YMin), new(end.X, uv.Y), shape[2].Color);
        to[3] = new(place.Min, uv, shape[3].Color);
        bool changed = shape[0].Position != new Vector2(box.XMin, box.YMax) || shape[1].Position != box.Max ||
            shape[2].Position != new Vector2(box.XMax, box.YMin) || shape[3].Position != box.Min;
        for (int i = 0; i < 4 && (changed || colour is not null); i++)
        {
            if (colour is { } own) to[i].Color = own with { A = (byte)(own.A * shape[i].Color.A / 255) };
            if (changed) to[i].Position = (Follow(shape, box, to[i].Position / scale + corner) - corner) * scale;
        }
        Pages[Count++] = spot.Page;
    }

    // Something moved the corners of the glyph's box; the picture, which is a little larger, goes along.
    private static Vector2 Follow(ReadOnlySpan<UiVertex> shape, Rect box, Vector2 p)
    {
        var part = (p - box.Min) / box.Size;
        var lower = Vector2.Lerp(shape[3].Position, shape[2].Position, part.X);
        var upper = Vector2.Lerp(shape[0].Position, shape[1].Position, part.X);
        return Vector2.Lerp(lower, upper, part.Y);
    }
}

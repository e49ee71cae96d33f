namespace Engine.Window;

/// <summary>A glyph ready to be drawn: where its picture lies, and how from the glyph's place on the line.</summary>
internal readonly record struct GlyphSpot(AtlasSpot Spot, int Left, int Bottom, int Width, int Height);

/// <summary>Painted glyphs, each for one size and one quarter of a pixel.</summary>
internal sealed class Glyphs(SystemFonts fonts, Atlas atlas)
{
    /// <summary>Parts of a pixel that glyphs are told apart by, across.</summary>
    public const int Steps = 4;

    private const float Fine = 16; // sizes and lines are told apart by a sixteenth of a pixel

    private readonly Dictionary<(int Face, int Glyph, int Size, int Line, int Step), GlyphSpot> known = [];

    public GlyphSpot Find(int face, int glyph, float size, float line, int step)
    {
        var key = (face, glyph, (int)MathF.Round(size * Fine), (int)MathF.Round(line * Fine), step);
        if (known.TryGetValue(key, out var spot) && (spot.Width == 0 || spot.Spot.Holds)) return spot;
        var picture = GlyphPainter.Draw(fonts[face], glyph, key.Item3 / Fine, step / (float)Steps, key.Item4 / Fine);
        if (picture.Width == 0) return known[key] = default;

        // One clear pixel around it keeps neighbours out when the picture is stretched.
        int width = picture.Width + 2, height = picture.Height + 2;
        var pixels = new Color32[width * height];
        for (int y = 0; y < picture.Height; y++)
            picture.Pixels.AsSpan(y * picture.Width, picture.Width).CopyTo(pixels.AsSpan((y + 1) * width + 1));
        return known[key] = new(atlas.Add(width, height, pixels), picture.Left - 1, picture.Bottom - 1, width, height);
    }
}

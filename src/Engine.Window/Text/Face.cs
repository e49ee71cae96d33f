using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Window;

/// <summary>One typeface of the system: shapes runs of text and gives the outlines of its glyphs.</summary>
internal sealed class Face
{
    private const int Units = 4096;
    private const float Slant = -0.2f;

    // Ligatures would join two characters that may have different colours.
    private static readonly Feature[] Features = [Feature.Parse("-liga"), Feature.Parse("-clig"), Feature.Parse("kern")];

    private readonly HarfBuzzSharp.Font shaper;
    private readonly SKFont outlines;
    private readonly Dictionary<int, Rect> inks = [];

    public Face(int number, SKTypeface typeface, bool slanted)
    {
        Number = number;
        outlines = new SKFont(typeface, Units)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            SkewX = slanted ? Slant : 0,
        };
        HasOutlines = typeface.GetTableSize(Tag("glyf")) > 0 || typeface.GetTableSize(Tag("CFF ")) > 0 || typeface.GetTableSize(Tag("CFF2")) > 0;
        using var data = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(data, index);
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(Units, Units);
        shaper.SetFunctionsOpenType();
        var metrics = outlines.Metrics;
        Measures = (-metrics.Ascent / Units, metrics.Descent / Units, (metrics.Descent - metrics.Ascent + metrics.Leading) / Units);
    }

    public int Number { get; }

    /// <summary>Height above the line, depth below it and the distance of lines, in font sizes.</summary>
    public (float Ascent, float Descent, float Line) Measures { get; }

    public bool HasOutlines { get; }

    public bool Has(int character) => outlines.ContainsGlyph(character);

    public void Shape(ReadOnlySpan<char> text, int start, HarfBuzzSharp.Buffer buffer, List<ShapedGlyph> into)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        buffer.Direction = HarfBuzzSharp.Direction.LeftToRight;
        shaper.Shape(buffer, Features);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            var place = places[i];
            into.Add(new(start + (int)infos[i].Cluster, Number, (int)infos[i].Codepoint, place.XAdvance / (float)Units,
                new Vector2(place.XOffset, place.YOffset) / Units, Ink((int)infos[i].Codepoint)));
        }
    }

    /// <summary>The outline at a font size, y down; null for a space.</summary>
    public SKPath? Outline(int glyph, float size)
    {
        var path = outlines.GetGlyphPath((ushort)glyph);
        path?.Transform(SKMatrix.CreateScale(size / Units, size / Units));
        return path;
    }

    private static uint Tag(string name) => (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]);

    private Rect Ink(int glyph)
    {
        if (inks.TryGetValue(glyph, out var known)) return known;
        using var path = outlines.GetGlyphPath((ushort)glyph);
        var box = path?.TightBounds ?? new SKRect(0, -Units, Units, 0);
        return inks[glyph] = new Rect(box.Left / Units, -box.Bottom / Units, box.Width / Units, box.Height / Units);
    }
}

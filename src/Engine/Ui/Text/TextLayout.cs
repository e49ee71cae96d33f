namespace Engine;

/// <summary>One line of a laid out text.</summary>
/// <param name="Start">Its first character.</param>
/// <param name="End">The one after its last, spaces and line feed included.</param>
/// <param name="Width">Without the spaces at its end.</param>
/// <param name="Baseline">What letters stand on, counted down from the top of the text.</param>
/// <param name="Ascent">Height above that.</param>
/// <param name="Descent">Depth below that.</param>
public readonly record struct TextLine(int Start, int End, float Width, float Baseline, float Ascent, float Descent);

/// <summary>A glyph at its place: a line, and how far from its beginning.</summary>
internal readonly record struct PlacedGlyph(in ShapedGlyph Shape, int Line, float X, float Size);

/// <summary>A text broken into lines.</summary>
public sealed class TextLayout
{
    internal readonly List<PlacedGlyph> Glyphs = [];
    private readonly List<TextLine> lines = [];

    public Vector2 Size { get; internal set; }
    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>How many characters lie in lines that show.</summary>
    public int VisibleCount => lines.Count == 0 ? 0 : lines[^1].End;

    /// <summary>A word was longer than a line and had to be cut.</summary>
    internal bool CutsWords { get; set; }

    /// <summary>The line of a character.</summary>
    public int LineOf(int index)
    {
        int line = 0;
        while (line < lines.Count - 1 && lines[line].End <= index) line++;
        return line;
    }

    /// <summary>Where the caret stands before a character, counted from the beginning of its line.</summary>
    public float CaretX(int index)
    {
        int line = LineOf(index);
        float x = 0;
        foreach (var glyph in Glyphs)
        {
            if (glyph.Line < line) continue;
            if (glyph.Line > line) break;
            if (glyph.Shape.Index >= index) return glyph.X;
            x = glyph.X + glyph.Shape.Advance * glyph.Size;
        }
        return x;
    }

    /// <summary>The caret's place nearest to a point of a line.</summary>
    public int IndexAt(int line, float x)
    {
        if (lines.Count == 0) return 0;
        foreach (var glyph in Glyphs)
        {
            if (glyph.Line == line && x < glyph.X + glyph.Shape.Advance * glyph.Size / 2) return glyph.Shape.Index;
        }
        // Behind the last character, but before the line feed that belongs to the line.
        var last = lines[line];
        return line < lines.Count - 1 ? last.End - 1 : last.End;
    }

    internal void Add(TextLine line) => lines.Add(line);

    /// <summary>Gives the last line another width.</summary>
    internal void Widen(float width)
    {
        lines[^1] = lines[^1] with { Width = width };
        Size = Size with { X = lines.Max(static line => line.Width) };
    }
}

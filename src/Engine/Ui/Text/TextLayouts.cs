/*
 * Breaks a text into lines that fit a frame, places the glyphs along them, and ends the last line
 * with dots when the height runs out. Of returns a kept layout or calls Lay, which gets its glyphs
 * from Shape and goes back to the last allowed break when a line grows too wide. Lay's local
 * functions share start, lastBreak, x and span: End sets all four for the next line, and Cut runs
 * only after End has refused one.
 */
namespace Engine;

/// <summary>How a text is to be laid out. An endless width means that lines end at line feeds only.</summary>
internal readonly record struct TextFrame(LetterStyle Style, int Size, float Width, float Height, float LineSpacing);

/// <summary>
/// Lays out texts, and remembers them. Colours play no part here, so a text that only changes its colours finds its layout
/// again. Written by hand, since libraries that shape letters break no lines.
/// </summary>
internal static class TextLayouts
{
    private static readonly RecentCache<(string, string, TextFrame), TextLayout> Known = new(4000);
    /// <summary>
    /// The key leaves out size and width: glyph lengths count in font sizes, so one shaping serves
    /// frames of different sizes.
    /// </summary>
    private static readonly RecentCache<(string, string, LetterStyle), ShapedGlyph[]> Shapes = new(2000);

    /// <summary>
    /// Equal texts and frames share one layout, so changing its lines or glyphs would change them
    /// for later callers too.
    /// </summary>
    public static TextLayout Of(RichText text, TextFrame frame)
    {
        var key = (text.Plain, text.Styles, frame);
        if (!Known.TryGet(key, out var layout)) Known.Add(key, layout = Lay(text, frame));
        return layout;
    }

    public static void Clear()
    {
        Known.Clear();
        Shapes.Clear();
    }

    private static TextLayout Lay(RichText text, TextFrame frame)
    {
        const float slack = 0.01f; // a text fits the width that it asked for itself
        var layout = new TextLayout();
        var glyphs = Shape(text, frame.Style);
        string plain = text.Plain;
        int start = 0, lastBreak = 0, span = 0;
        float x = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            var glyph = glyphs[i];
            char c = plain[glyph.Index];
            if (c == '\n')
            {
                if (!End(i + 1)) return Cut();
                continue;
            }
            // lastBreak is the glyph that would begin the next line; a break before the line's own
            // first glyph doesn't count.
            if (i > start && glyph.Index > 0 && LineBreaks.Allowed(plain, glyph.Index)) lastBreak = i;
            float width = glyph.Advance * SizeAt(glyph.Index);
            // A line's first glyph stays however wide it is, or the loop would stay on it and
            // close empty lines. Spaces may hang over the edge.
            if (x + width > frame.Width + slack && i > start && !LineBreaks.IsSpace(c))
            {
                // With glyphs 10 wide, a width of 40 and "ab cd", d would reach 50. Given a break
                // before c, i goes back to 3 and c begins the next line; without one, the word is
                // cut before d.
                layout.CutsWords |= lastBreak <= start;
                i = lastBreak > start ? lastBreak : i;
                if (!End(i)) return Cut();
                i--; // this glyph begins the next line
                continue;
            }
            x += width;
        }
        return End(glyphs.Length) ? layout : Cut();

        float SizeAt(int index) =>
            text.Styles.Length > 0 && text.At(index, ref span) is { Size: > 0 } s ? s.Size : frame.Size;

        // Closes a line before a glyph; false when it doesn't fit the height any more.
        bool End(int before)
        {
            var (ascent, descent, distance) = Height(start, before);
            float down = layout.Lines.Count == 0 ? ascent : layout.Lines[^1].Baseline + distance * frame.LineSpacing;
            // The first line is kept however low the frame is, so Cut has a line to put its dots
            // on.
            if (layout.Lines.Count > 0 && down + descent > frame.Height + slack) return false;
            float along = 0, width = 0;
            // Height may have moved span on, and this pass starts again at the line's first glyph.
            span = 0;
            for (int i = start; i < before; i++)
            {
                var glyph = glyphs[i];
                if (plain[glyph.Index] == '\n') break;
                float size = SizeAt(glyph.Index);
                layout.Glyphs.Add(new(glyph, layout.Lines.Count, along, size));
                along += glyph.Advance * size;
                // Spaces at the end move along but not width, so they don't count in the line's
                // measure.
                if (!LineBreaks.IsSpace(plain[glyph.Index])) width = along;
            }
            int first = start < glyphs.Length ? glyphs[start].Index : plain.Length;
            int end = before < glyphs.Length ? glyphs[before].Index : plain.Length;
            layout.Add(new(first, end, width, down, ascent, descent));
            layout.Size = new(Math.Max(layout.Size.X, width), down + descent);
            start = before;
            lastBreak = before;
            x = 0;
            span = 0;
            return true;
        }

        // Ends the last line that fits with dots, since the text goes on.
        TextLayout Cut()
        {
            if (start == glyphs.Length || plain.AsSpan(glyphs[start].Index).IsWhiteSpace()) return layout; // only empty lines are left out
            var dots = Shape(RichText.Parse("…", false), frame.Style);
            int last = layout.Lines.Count - 1, kept = layout.Glyphs.Count;
            float width = dots.Sum(static dot => dot.Advance) * frame.Size, along = 0;
            // Drops glyphs from the end until the dots fit behind a letter. With glyphs and dots
            // 10 wide and a width of 50, "abcde" loses its e and the dots start at 40. If no
            // letter can stay, they start where the line's first glyph stood.
            for (; kept > 0 && layout.Glyphs[kept - 1] is var glyph && glyph.Line == last; kept--)
            {
                along = glyph.X + glyph.Shape.Advance * glyph.Size;
                if (!LineBreaks.IsSpace(plain[glyph.Shape.Index]) && along + width <= frame.Width + slack) break;
                along = glyph.X;
            }
            layout.Glyphs.RemoveRange(kept, layout.Glyphs.Count - kept);
            int index = kept > 0 ? layout.Glyphs[kept - 1].Shape.Index : 0; // they look like the letter before them
            foreach (var dot in dots)
            {
                layout.Glyphs.Add(new(dot with { Index = index }, last, along, frame.Size));
                along += dot.Advance * frame.Size;
            }
            layout.Widen(along);
            return layout;
        }

        (float, float, float) Height(int from, int to)
        {
            var own = Fonts.Shaper.Measures(frame.Style);
            float size = frame.Size;
            if (text.Styles.Length > 0)
            {
                span = 0;
                // The largest letter sets the line: sizes 20 and 30 give 30. A line without glyphs
                // leaves 0 and falls back to the frame's size.
                size = 0;
                for (int i = from; i < to; i++) size = Math.Max(size, SizeAt(glyphs[i].Index));
                if (size == 0) size = frame.Size;
            }
            return (own.Ascent * size, own.Descent * size, own.Line * size);
        }
    }

    private static ShapedGlyph[] Shape(RichText text, LetterStyle style)
    {
        var key = (text.Plain, text.Styles, style);
        if (Shapes.TryGet(key, out var known)) return known;
        var glyphs = new List<ShapedGlyph>(text.Plain.Length);
        if (text.Styles.Length == 0)
        {
            Add(0, text.Plain.Length, style);
        }
        else
        {
            foreach (var span in text.Spans)
                Add(span.Start, span.End, new LetterStyle(span.IsTitle ? Fonts.Title : style.Font, style.Bold || span.Bold, style.Italic || span.Italic));
        }
        known = [.. glyphs];
        Shapes.Add(key, known);
        return known;

        void Add(int from, int to, LetterStyle look)
        {
            while (from < to)
            {
                // Each stretch between line feeds is shaped by itself, so its glyphs count from
                // the stretch's start and are shifted by from. "ab", a feed and "cd" give places 0
                // and 1, a feed without width at 2, then 3 and 4.
                int feed = text.Plain.IndexOf('\n', from, to - from), end = feed < 0 ? to : feed, first = glyphs.Count;
                if (end > from) Fonts.Shaper.Shape(text.Plain.AsSpan(from, end - from), look, glyphs);
                for (int i = first; i < glyphs.Count; i++) glyphs[i] = glyphs[i] with { Index = glyphs[i].Index + from };
                if (feed >= 0) glyphs.Add(new(feed, 0, 0, 0, Vector2.Zero, default));
                from = end + 1;
            }
        }
    }
}

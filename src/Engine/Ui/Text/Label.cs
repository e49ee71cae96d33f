namespace Engine;

/// <summary>Where a text stands in its rectangle, row by row from the upper left.</summary>
public enum Align
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>A line around glyphs, so wide outside their edge.</summary>
[Serializable]
public record struct Outline(Color Color, float Width);

/// <summary>Draws text.</summary>
public class Label : Graphic, ILayoutSize
{
    // Smaller letters are hard to read, so a second line is better. A line may stand out a little above and below its place.
    private const int Readable = 15;
    private const float SpareX = 4, SpareY = 10;

    [Stored, Words] private string text = "";
    [Stored] private string fontName = "";
    [Stored] private int size = 24;
    [Stored] private bool bold, italic, truncate, bestFit, shrinks;
    [Stored] private bool rich = true, wrap = true;
    [Stored] private Align align;
    [Stored] private float lineSpacing = 1, margin;
    [Stored] private int minSize = 10, maxSize = 40;
    [Stored] private bool outlined;
    [Stored] private Color outlineColor;
    [Stored] private float outlineWidth;
    [Stored] private Transform? row;
    private Font? font;
    private RichText? cached;
    private string? cachedFrom;
    private bool cachedRich;
    private Vector2 wished;

    public virtual string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value) return;
            var before = cached;
            text = value;
            MarkRowDirty();

            // Texts that only change their colours do so every frame, and their layout stays.
            var now = Parsed(ShownText);
            if (Running && (before?.Plain != now.Plain || before.Styles != now.Styles)) UiLayout.MarkDirty(Rectangle);
        }
    }

    public Font Font
    {
        get => font ??= Fonts.Get(fontName);
        set
        {
            fontName = value.Name;
            Set(ref font, value);
        }
    }

    public int Size
    {
        get => size;
        set => Set(ref size, value);
    }

    public bool Bold
    {
        get => bold;
        set => Set(ref bold, value);
    }

    public bool Italic
    {
        get => italic;
        set => Set(ref italic, value);
    }

    /// <summary>Whether tags such as &lt;color=red&gt; are understood.</summary>
    public bool Rich
    {
        get => rich;
        set => Set(ref rich, value);
    }

    public bool Wrap
    {
        get => wrap;
        set => Set(ref wrap, value);
    }

    /// <summary>Leaves out lines that don't fit the rectangle.</summary>
    public bool Truncate
    {
        get => truncate;
        set => Set(ref truncate, value);
    }

    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    public float LineSpacing
    {
        get => lineSpacing;
        set => Set(ref lineSpacing, value);
    }

    /// <summary>Takes the largest size between the two bounds at which the text fits.</summary>
    public bool BestFit
    {
        get => bestFit;
        set => Set(ref bestFit, value);
    }

    public int MinSize
    {
        get => minSize;
        set => Set(ref minSize, value);
    }

    public int MaxSize
    {
        get => maxSize;
        set => Set(ref maxSize, value);
    }

    /// <summary>
    /// Leaves a text as it is while it fits. One that is too wide gets smaller letters, then a second line if there is room for it,
    /// and at last letters as small as <see cref="MinSize"/>.
    /// </summary>
    public bool Shrinks
    {
        get => shrinks;
        set => Set(ref shrinks, value);
    }

    /// <summary>How far a text that <see cref="Shrinks"/> keeps off the sides of its place.</summary>
    public float Margin
    {
        get => margin;
        set => Set(ref margin, value);
    }

    /// <summary>Holds texts that get smaller together if they are of one size, such as those of tabs or of buttons side by side, so that none looks more important than the others.</summary>
    public Transform? Row
    {
        get => row;
        set => Set(ref row, value);
    }

    public Outline? Outline
    {
        get => outlined ? new Outline(outlineColor, outlineWidth) : null;
        set
        {
            (outlined, outlineColor, outlineWidth) = (value.HasValue, value?.Color ?? default, value?.Width ?? 0);
            MarkDirty();
        }
    }

    /// <summary>Width of the text when nothing makes it wrap.</summary>
    public virtual float PreferredWidth => Lay(Parsed(ShownText), new(float.PositiveInfinity), size).Size.X;

    /// <summary>Height of the text at the width of its rectangle.</summary>
    public virtual float PreferredHeight => Lay(Parsed(ShownText), new(Rectangle.Rect.Width, float.PositiveInfinity), size).Size.Y;

    Vector2 ILayoutSize.Min => default;
    Vector2 ILayoutSize.Preferred => wished;
    Vector2 ILayoutSize.Flexible => default;
    int ILayoutSize.Priority => 0;

    /// <summary>The text as it is drawn and measured. Kinds that show something else than they hold change it here.</summary>
    protected virtual string ShownText => Text;

    /// <summary>Lines that wrap or don't may leave the rectangle.</summary>
    protected internal override float Overhang => wrap && truncate ? 0 : size * 1.5f * (ShownText.Length + 1);

    void ILayoutSize.MeasureX() => wished.X = PreferredWidth;
    void ILayoutSize.MeasureY() => wished.Y = PreferredHeight;

    /// <summary>Lays out any text with the settings of this label. A width of 0 sets no limit.</summary>
    public TextLayout Measure(string text, Vector2 area) => Lay(RichText.Parse(text, rich), area, size);

    /// <summary>How this text leaves its place, or nothing if it fits.</summary>
    public string? Trouble()
    {
        var parsed = Parsed(ShownText);
        var room = Rectangle.Rect.Size;
        if (parsed.Plain.Length == 0 || room.X <= 0) return null;
        var (letters, width) = Fitted(parsed, room);
        var needed = Lay(parsed, width, float.PositiveInfinity, letters);
        if (needed.CutsWords) return $"cuts a word in {room.X:0}";
        if (needed.Size.X > room.X + SpareX) return $"{needed.Size.X:0} wide in {room.X:0}";
        return needed.Size.Y > room.Y + SpareY ? $"{needed.Size.Y:0} high in {room.Y:0}" : null;
    }

    /// <summary>The lower end of the caret before a character, in the space of the rectangle.</summary>
    public Vector2 CaretAt(int index)
    {
        var layout = Current(out _);
        if (layout.Lines.Count == 0) return Rectangle.Rect.Min;
        int line = layout.LineOf(index);
        return LineStart(layout, line) + new Vector2(layout.CaretX(index), -layout.Lines[line].Descent);
    }

    /// <summary>The place in the text nearest to a point of the rectangle's space.</summary>
    public int IndexAt(Vector2 local)
    {
        var layout = Current(out _);
        int line = 0;
        while (line < layout.Lines.Count - 1 && local.Y < LineStart(layout, line).Y - layout.Lines[line].Descent) line++;
        return layout.IndexAt(line, local.X - LineStart(layout, line).X);
    }

    /// <summary>The address of the link under a pointer.</summary>
    public string? LinkAt(Vector2 pointer)
    {
        if (!rich || !Rectangle.ToLocal(pointer, out var local)) return null;
        var layout = Current(out var parsed);
        int span = 0;
        foreach (var glyph in layout.Glyphs)
        {
            var line = layout.Lines[glyph.Line];
            var at = LineStart(layout, glyph.Line) + new Vector2(glyph.X, -line.Descent);
            if (!new Rect(at, new(glyph.Shape.Advance * glyph.Size, line.Ascent + line.Descent)).Contains(local)) continue;
            return parsed.At(glyph.Shape.Index, ref span).Link;
        }
        return null;
    }

    /// <summary>The middle of the first link with such words, in the space of the rectangle.</summary>
    public Vector2? LinkSaying(Predicate<string> words)
    {
        var parsed = Parsed(ShownText);
        foreach (var span in parsed.Spans)
            if (span.Link is not null && words(parsed.Plain[span.Start..span.End])) return CaretAt((span.Start + span.End) / 2) + new Vector2(1, size / 2f);
        return null;
    }

    public override void BuildMesh(UiMesh mesh)
    {
        var layout = Current(out var parsed);
        Color32 plain = Color * Tint;
        var colour = plain;
        mesh.Outline = Outline is { Width: > 0 } outline ? outline with { Color = outline.Color * Tint } : null;
        int span = 0, line = -1;
        var start = Vector2.Zero;
        foreach (var glyph in layout.Glyphs)
        {
            if (glyph.Line != line) start = LineStart(layout, line = glyph.Line);
            var ink = glyph.Shape.Ink;
            if (ink.Width <= 0) continue;
            if (parsed.Spans.Count > 0)
                colour = parsed.At(glyph.Shape.Index, ref span).Color is { } own ? (Color)own * Tint * new Color(1, 1, 1, Color.A) : plain;
            var at = start + new Vector2(glyph.X, 0) + glyph.Shape.Offset * glyph.Size;
            var box = new Rect(at + ink.Min * glyph.Size, ink.Size * glyph.Size);
            mesh.Quad(box, new Rect(0, 0, 1, 1), colour);
            mesh.Glyphs.Add(new(glyph.Shape.Face, glyph.Shape.Glyph, glyph.Size, at, box));
        }
    }

    // The baseline's beginning, in the space of the rectangle.
    private Vector2 LineStart(TextLayout layout, int line)
    {
        var area = Rectangle.Rect;
        float spareX = area.Width - layout.Lines[line].Width, spareY = area.Height - layout.Size.Y;
        return new(area.XMin + spareX * ((int)align % 3) / 2, area.YMax - spareY * ((int)align / 3) / 2 - layout.Lines[line].Baseline);
    }

    private TextLayout Current(out RichText parsed)
    {
        parsed = Parsed(ShownText);
        var area = Rectangle.Rect.Size;
        var (letters, width) = Fitted(parsed, area);
        if (row.Exists())
            foreach (var other in row.AllInChildren<Label>())
                if (other.row == row && other.size == size) letters = Math.Min(letters, other.Fitted(other.Parsed(other.ShownText), other.Rectangle.Rect.Size).Letters);
        return Lay(parsed, width, truncate ? area.Y : float.PositiveInfinity, letters);
    }

    /// <summary>The size of the letters in a place, and the width at which their lines break.</summary>
    private (int Letters, float Width) Fitted(RichText text, Vector2 area)
    {
        if (bestFit) return (Largest(minSize, Math.Max(minSize, maxSize), letters => Lay(text, area with { Y = float.PositiveInfinity }, letters) is { CutsWords: false } layout
            && layout.Size.X <= area.X + 0.01f && layout.Size.Y <= area.Y + 0.01f), WidthOf(area));
        float width = area.X - 2 * margin;
        if (!shrinks || width <= 0 || Fits(size, WidthOf(new(width)))) return (size, WidthOf(area));

        int line = Largest(minSize, size, letters => Fits(letters, float.PositiveInfinity));
        bool isLine = Fits(line, float.PositiveInfinity);
        if (isLine && line >= Math.Min(Readable, size)) return (line, float.PositiveInfinity);
        int lines = Largest(minSize, size, letters => Fits(letters, width));
        bool breaks = lines > line && Fits(lines, width) || !isLine && !Lay(text, width, float.PositiveInfinity, lines).CutsWords;
        return breaks ? (lines, width) : (line, float.PositiveInfinity);

        bool Fits(int letters, float end)
        {
            var layout = Lay(text, end, float.PositiveInfinity, letters);
            return !layout.CutsWords && layout.Size.X <= width + 0.5f && (layout.Lines.Count == 1 || layout.Size.Y <= area.Y + 2);
        }
    }

    // Fitting grows no worse with smaller letters, so the bounds are halved.
    private static int Largest(int low, int high, Func<int, bool> fits)
    {
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (fits(middle)) low = middle;
            else high = middle - 1;
        }
        return low;
    }

    private float WidthOf(Vector2 area) => wrap && area.X > 0 ? area.X : float.PositiveInfinity;

    private TextLayout Lay(RichText text, Vector2 area, int letters) => Lay(text, WidthOf(area), truncate ? area.Y : float.PositiveInfinity, letters);

    private TextLayout Lay(RichText text, float width, float height, int letters) =>
        TextLayouts.Of(text, new TextFrame(new(Font, bold, italic), letters, width, height, lineSpacing));

    private RichText Parsed(string text)
    {
        if (cached is not null && ReferenceEquals(cachedFrom, text) && cachedRich == rich) return cached;
        (cachedFrom, cachedRich) = (text, rich);
        return cached = RichText.Parse(text, rich);
    }

    protected internal override void OnRectChanged() => MarkRowDirty();

    // What fits here may change how the others look.
    private void MarkRowDirty()
    {
        MarkDirty();
        if (!row.Exists()) return;
        foreach (var other in row.AllInChildren<Label>())
            if (other.row == row) other.MarkDirty();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkRowDirty();
        if (Running) UiLayout.MarkDirty(Rectangle);
    }
}

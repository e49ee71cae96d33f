namespace Engine;

/// <summary>Where a text stands in its rectangle, row by row from the upper left.</summary>
public enum Align
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>A line around glyphs.</summary>
[Serializable]
public record struct Outline(Color Color, float Width);

/// <summary>Draws text.</summary>
public class Label : Graphic
{
    [Stored] private string text = "";
    [Stored] private Font? font;
    [Stored] private int size = 24;
    [Stored] private bool bold, italic, truncate, bestFit;
    [Stored] private bool rich = true, wrap = true;
    [Stored] private Align align;
    [Stored] private float lineSpacing = 1;
    [Stored] private int minSize = 10, maxSize = 40;
    [Stored] private bool outlined;
    [Stored] private Color outlineColor;
    [Stored] private float outlineWidth;

    public virtual string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    public Font Font
    {
        get => font.OrNull() ?? Fonts.Body;
        set => Set(ref font, value);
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

    public Outline? Outline
    {
        get => outlined ? new Outline(outlineColor, outlineWidth) : null;
        set
        {
            (outlined, outlineColor, outlineWidth) = (value.HasValue, value?.Color ?? default, value?.Width ?? 0);
            MarkDirty();
        }
    }

    /// <summary>A link inside the text was pressed; tells its address.</summary>
    [field: Stored] public BoundEvent<string> LinkClicked { get; private set; } = new();

    public override void BuildMesh(UiMesh mesh)
    {
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkDirty();
    }
}

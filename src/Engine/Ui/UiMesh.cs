namespace Engine;

/// <summary>A corner of a drawn shape, in the space of its rectangle. The second texture place is for special materials.</summary>
public record struct UiVertex(Vector2 Position, Color32 Color, Vector2 Uv, Vector2 Uv2 = default);

/// <summary>Which glyph a text's corners show.</summary>
/// <param name="Size">Its font size, in units of the label.</param>
/// <param name="Origin">Its place on the line.</param>
/// <param name="Box">Where its corners were before anything changed them.</param>
internal readonly record struct MeshGlyph(int Face, int Glyph, float Size, Vector2 Origin, Rect Box);

/// <summary>The shape of one graphic: corners and triangles.</summary>
public sealed class UiMesh
{
    private readonly List<UiVertex> vertices = [];
    private readonly List<int> triangles = [];

    public int Count => vertices.Count;

    public UiVertex this[int index]
    {
        get => vertices[index];
        set => vertices[index] = value;
    }

    /// <summary>Corner numbers, three a triangle.</summary>
    public IReadOnlyList<int> Triangles => triangles;

    /// <summary>The glyphs of a text: the first four corners belong to the first one, and so on.</summary>
    internal List<MeshGlyph> Glyphs { get; } = [];

    /// <summary>The line around those glyphs.</summary>
    internal Outline? Outline { get; set; }

    /// <summary>What it is painted with; null for plain colours.</summary>
    internal Texture? Texture { get; set; }

    /// <summary>Grows each time the shape was built.</summary>
    internal int Version { get; set; }

    /// <summary>What the window keeps of it.</summary>
    internal object? Card;

    /// <summary>Where the window drew it last.</summary>
    internal Vector2? LastPlace;

    internal ReadOnlySpan<UiVertex> Corners => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices);
    internal ReadOnlySpan<int> Indices => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(triangles);

    public void Clear()
    {
        vertices.Clear();
        triangles.Clear();
        Glyphs.Clear();
        (Outline, Texture) = (null, null);
    }

    /// <summary>Throws when a triangle has a corner that isn't there.</summary>
    internal void Check()
    {
        foreach (int corner in Indices)
            if ((uint)corner >= (uint)vertices.Count) throw new InvalidOperationException($"A triangle names corner {corner} of {Count}.");
    }

    public void Add(UiVertex vertex) => vertices.Add(vertex);

    public void Add(Vector2 position, Color32 color, Vector2 uv = default) => vertices.Add(new(position, color, uv));

    public void Triangle(int a, int b, int c)
    {
        triangles.Add(a);
        triangles.Add(b);
        triangles.Add(c);
    }

    /// <summary>Adds an upright rectangle: corners upper left, upper right, lower right, lower left.</summary>
    public void Quad(Rect place, Rect uv, Color32 color)
    {
        int first = Count;
        Add(new(place.XMin, place.YMax), color, new(uv.XMin, uv.YMax));
        Add(new(place.XMax, place.YMax), color, new(uv.XMax, uv.YMax));
        Add(new(place.XMax, place.YMin), color, new(uv.XMax, uv.YMin));
        Add(new(place.XMin, place.YMin), color, new(uv.XMin, uv.YMin));
        Triangle(first, first + 1, first + 2);
        Triangle(first + 2, first + 3, first);
    }
}

/// <summary>A component beside a graphic that changes its shape after it was built.</summary>
public interface IMeshChange
{
    void Change(UiMesh mesh);
}

namespace VIDA;

/// <summary>A cell of a grid of contents.</summary>
public record struct ContentGrid(int x, int y)
{
    public static readonly ContentGrid zero;

    public ContentGrid(float x, float y) : this((int)MathF.Floor(x), (int)MathF.Floor(y))
    {
    }

    public override readonly string ToString() => $"[Grid: {x}, {y}]";
}

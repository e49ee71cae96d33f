namespace Engine;

/// <summary>The sheet that graphics are drawn on. One at the top fills the screen; one inside another draws in its place.</summary>
public sealed class Canvas : UiBehaviour
{
    /// <summary>Higher ones lie on top; of equal ones the younger.</summary>
    [field: Stored] public int SortingOrder { get; set; }

    /// <summary>Lets a nested canvas take its own place in the order.</summary>
    [field: Stored] public bool OverrideSorting { get; set; }

    /// <summary>Picture units per unit of this canvas.</summary>
    public float ScaleFactor { get; internal set; } = 1;

    /// <summary>What the canvas covers of the picture.</summary>
    public Rect PixelRect => new(Vector2.Zero, Viewport.Size);

    /// <summary>The topmost canvas above this one, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var t = Transform.Parent; t is not null; t = t.Parent)
                if (t.Get<Canvas>() is { } above) root = above;
            return root;
        }
    }
}

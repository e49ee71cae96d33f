namespace Engine;

/// <summary>One graphic on the screen, ready to be drawn and touched.</summary>
/// <param name="Place">Takes the graphic's own space to the picture.</param>
/// <param name="Alpha">What all groups above leave of it.</param>
/// <param name="Clip">The part of the picture where it shows.</param>
/// <param name="Touchable">Whether raycaster and groups let touches reach it.</param>
/// <param name="Adds">It only lights what lies behind.</param>
public readonly record struct DrawnGraphic(Graphic Graphic, Matrix3x2 Place, float Alpha, Rect Clip, bool Touchable, bool Adds = false);

/// <summary>What one canvas shows, from back to front.</summary>
public sealed class DrawList
{
    internal DrawList(Canvas canvas) => Canvas = canvas;

    public Canvas Canvas { get; }
    public List<DrawnGraphic> Items { get; } = [];

    /// <summary>Grows when anything here looks different.</summary>
    public int Version { get; internal set; }

    /// <summary>What the window keeps of it.</summary>
    internal object? Card;
}

namespace VIDA;

/// <summary>Ticks while a list scrolls.</summary>
public partial class ScrollRectSound : Component
{
    internal Vector2? mStart;

    /// <summary>Takes the next position for a new start instead of a step.</summary>
    public void Reset() => mStart = null;
}

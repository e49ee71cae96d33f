namespace Engine;

/// <summary>What the layout remembers of a rectangle, so that it visits only what changed.</summary>
internal struct LayoutNotes
{
    /// <summary>Something here or below asks for other sizes than before.</summary>
    public bool Stale;

    /// <summary>The round in which it was marked last.</summary>
    public int MarkedIn;

    /// <summary>Its size when its children were placed last.</summary>
    public Vector2 Size;
}

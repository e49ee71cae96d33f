namespace Engine;

/// <summary>The way in which a slider or scrollbar grows.</summary>
public enum Direction
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}

/// <summary>Base of controls with a handle that moves along a range.</summary>
public abstract class AxisControl : Selectable, IDrag
{
    public BoundEvent<float> Changed = new();

    [Stored] private Direction direction;
    [Stored] private RectTransform? handle;

    public Direction Direction
    {
        get => direction;
        set
        {
            direction = value;
            Place();
        }
    }

    /// <summary>Its parent is the full range.</summary>
    public RectTransform? HandleRect
    {
        get => handle.OrNull();
        set
        {
            handle = value;
            Place();
        }
    }

    private bool Across => direction is Direction.LeftToRight or Direction.RightToLeft;
    private bool Backwards => direction is Direction.RightToLeft or Direction.TopToBottom;

    public abstract void OnDrag(PointerInfo p);

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    /// <summary>Puts the moving parts where the value wants them.</summary>
    protected abstract void Place();

    /// <summary>Anchors a rectangle between two parts of its parent.</summary>
    protected void Place(RectTransform rect, float from, float to)
    {
        if (Backwards) (from, to) = (1 - to, 1 - from);
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin.WithAlong(Across, from), rect.AnchorMax.WithAlong(Across, to));
    }

    /// <summary>Where along a range a pointer is, from 0 to 1 and beyond; null when the range has no length.</summary>
    protected float? Part(RectTransform? along, PointerInfo p, Vector2 grip = default)
    {
        if (along?.Parent is not RectTransform range || !range.ToLocal(p.Position, out var local)) return null;
        int axis = Across ? 0 : 1;
        var rect = range.Rect;
        if (rect.Size[axis] <= 0) return null;
        float part = (local[axis] - grip[axis] - rect.Min[axis]) / rect.Size[axis];
        return Backwards ? 1 - part : part;
    }
}

namespace Engine;

public enum Edge
{
    Left,
    Right,
    Top,
    Bottom,
}

/// <summary>
/// A rectangle placed by anchors in its parent's: its size is the parent's between the anchors plus <see cref="SizeDelta"/>.
/// </summary>
public sealed class RectTransform : Transform
{
    [Stored] private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchoredPosition, sizeDelta = new(100);

    private Vector2 size, shift;
    private bool placed;

    /// <summary>The canvas on this very object, while it runs.</summary>
    internal Canvas? Canvas;

    /// <summary>The screen canvas that showed this object last.</summary>
    internal Canvas? Sheet;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            Set(ref pivot, value);
            foreach (var c in Owner.Components)
                if (c is Graphic graphic) graphic.MarkDirty(); // shapes are counted from the pivot
        }
    }

    /// <summary>Place of the pivot, seen from its anchor.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Set(ref anchoredPosition, value);
    }

    /// <summary>How much larger the rectangle is than the distance between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>Lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            sizeDelta -= change;
            anchoredPosition += change * (Vector2.One - pivot);
            Reflow();
        }
    }

    /// <summary>Upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            sizeDelta += change;
            anchoredPosition += change * pivot;
            Reflow();
        }
    }

    /// <summary>The rectangle in its own space: the pivot lies at the origin.</summary>
    public Rect Rect
    {
        get
        {
            if (!placed) Reflow();
            return new Rect(-pivot * size, size);
        }
    }

    /// <summary>Kept by <see cref="UiLayout"/>.</summary>
    internal LayoutNotes Layout = new() { Stale = true };

    /// <summary>How far a motion holds the rectangle away from its place.</summary>
    internal Vector2 Shift
    {
        get => shift;
        set => Set(ref shift, value);
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Rect.Size : Vector2.Zero;

    /// <summary>Where the anchored position is counted from, in the parent's space.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not RectTransform parent) return Vector2.Zero;
            var rect = parent.Rect;
            return rect.Min + rect.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    /// <summary>Pins one side to the parent's edge at a distance and gives the rectangle a fixed size along that axis.</summary>
    public void SetInset(Edge edge, float inset, float length)
    {
        bool across = edge is Edge.Left or Edge.Right, far = edge is Edge.Right or Edge.Top;
        float anchor = far ? 1 : 0;
        float place = across
            ? far ? -inset - length * (1 - pivot.X) : inset + length * pivot.X
            : far ? -inset - length * (1 - pivot.Y) : inset + length * pivot.Y;
        if (across)
        {
            anchorMin.X = anchor;
            anchorMax.X = anchor;
            sizeDelta.X = length;
            anchoredPosition.X = place;
        }
        else
        {
            anchorMin.Y = anchor;
            anchorMax.Y = anchor;
            sizeDelta.Y = length;
            anchoredPosition.Y = place;
        }
        Reflow();
    }

    /// <summary>Corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var r = Rect;
        corners[0] = ToWorld(new(r.XMin, r.YMin, 0));
        corners[1] = ToWorld(new(r.XMin, r.YMax, 0));
        corners[2] = ToWorld(new(r.XMax, r.YMax, 0));
        corners[3] = ToWorld(new(r.XMax, r.YMin, 0));
    }

    /// <summary>Takes a pointer position into this rectangle's space; false when it is squashed flat.</summary>
    public bool ToLocal(Vector2 pointer, out Vector2 local)
    {
        var point = ToLocal(new Vector3(pointer, Position.Z));
        local = new(point.X, point.Y);
        return ToWorldMatrix.GetDeterminant() != 0;
    }

    public bool Contains(Vector2 pointer) => ToLocal(pointer, out var local) && Rect.Contains(local);

    /// <summary>What an object and all rectangles below it cover, in the space of another.</summary>
    public static Rect BoundsIn(Transform root, Transform of)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var rect in of.AllInChildren<RectTransform>())
        {
            rect.WorldCorners(corners);
            foreach (var corner in corners)
            {
                var p = root.ToLocal(corner);
                min = Vector2.Min(min, new(p.X, p.Y));
                max = Vector2.Max(max, new(p.X, p.Y));
            }
        }
        return min.X > max.X ? default : new Rect(min, max - min);
    }

    internal override void OnChildrenMoved()
    {
        base.OnChildrenMoved();
        var components = Owner.Components; // hooks may change the list
        for (int i = 0; i < components.Count; i++)
            if (components[i] is UiBehaviour behaviour) behaviour.CallChildrenChanged();
    }

    /// <summary>Sets the rectangle of a screen canvas, whose size nobody above it gives.</summary>
    internal void Drive(Vector2 screen, float scale)
    {
        (anchorMin, anchorMax, pivot) = (Vector2.Zero, Vector2.Zero, new Vector2(0.5f));
        LocalScale = new(scale);
        sizeDelta = screen / scale;
        anchoredPosition = screen / 2;
        Reflow();
    }

    internal Shape Save() => new(anchorMin, anchorMax, pivot, sizeDelta, anchoredPosition, LocalScale);

    internal void Restore(Shape shape)
    {
        (anchorMin, anchorMax, pivot) = (shape.AnchorMin, shape.AnchorMax, shape.Pivot);
        (sizeDelta, anchoredPosition, LocalScale) = (shape.Size, shape.Position, shape.Scale);
        Reflow();
    }

    private protected override void OnParentSet()
    {
        placed = false;
        Layout.MarkedIn = 0; // what is marked above it now is another matter
        Reflow();
        if (Sheet is not null) Sheet.Stale = true;
        Canvas?.Moved();
    }

    private protected override void OnMoved()
    {
        if (Sheet is not null) Sheet.Stale = true;
    }

    private protected override void OnLocalPositionSet()
    {
        var local = LocalPosition;
        anchoredPosition = new Vector2(local.X, local.Y) - AnchorPoint - shift;
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Reflow();
    }

    // Listeners run inside the setter, but only when every rectangle below has its new place:
    // lists resize themselves there and ignore their own change by a flag.
    private void Reflow()
    {
        List<RectTransform>? changed = null;
        Place(ref changed);
        if (changed is null) return;
        foreach (var rect in changed)
        {
            if (rect.Gone) continue;
            var components = rect.Owner.Components; // hooks may change the list
            for (int i = 0; i < components.Count; i++)
                if (components[i] is UiBehaviour behaviour) behaviour.CallRectChanged();
        }
    }

    private void Place(ref List<RectTransform>? changed)
    {
        var newSize = ParentSize * (anchorMax - anchorMin) + sizeDelta;
        bool resized = !placed || newSize != size;
        placed = true;
        size = newSize;
        PlaceLocally(new Vector3(AnchorPoint + anchoredPosition + shift, LocalPosition.Z));
        if (!resized) return;
        if (Sheet is not null) Sheet.Stale = true;
        if (Owner.Runs) (changed ??= []).Add(this);
        foreach (var child in Children)
            if (child is RectTransform rect) rect.Place(ref changed);
    }

    /// <summary>All that gives a rectangle its place under its parent.</summary>
    internal readonly record struct Shape(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Size, Vector2 Position, Vector3 Scale);
}

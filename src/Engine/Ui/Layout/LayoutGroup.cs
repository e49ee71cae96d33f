namespace Engine;

/// <summary>Base of components that arrange the children of their rectangle.</summary>
public abstract class LayoutGroup : UiBehaviour, ILayoutSize, ILayoutPlace
{
    [Stored] private Padding padding = new();
    [Stored] private Align childAlign;

    private Vector2 min, preferred, flexible;

    /// <summary>Call <see cref="MarkDirty"/> after changing a side.</summary>
    public Padding Padding
    {
        get => padding;
        set
        {
            padding = value;
            MarkDirty();
        }
    }

    public Align ChildAlign
    {
        get => childAlign;
        set => Set(ref childAlign, value);
    }

    public virtual Vector2 Min => min;
    public virtual Vector2 Preferred => preferred;
    public virtual Vector2 Flexible => flexible;
    public virtual int Priority => 0;

    /// <summary>The children that take part, in order; gathered when the widths are measured.</summary>
    protected List<RectTransform> Children { get; } = [];

    protected RectTransform Rectangle => (RectTransform)Transform;

    public virtual void MeasureX()
    {
        Children.Clear();
        foreach (var child in Transform.Children)
            if (child is RectTransform rect && rect.Owner.Active && !rect.IsLeaving && !UiLayout.Ignored(rect)) Children.Add(rect);
    }

    public abstract void MeasureY();
    public abstract void PlaceX();
    public abstract void PlaceY();

    protected internal override void OnEnable() => MarkDirty();
    protected internal override void OnDisable() => MarkDirty();
    protected internal override void OnChildrenChanged() => MarkDirty();

    protected internal override void OnRectChanged() => UiLayout.SizeChanged(Rectangle);

    protected void MarkDirty() => UiLayout.MarkDirty(Rectangle);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Running) MarkDirty();
    }

    /// <summary>Reports the sizes along an axis (0 across, 1 upright), without padding.</summary>
    protected void Report(int axis, float min, float preferred, float flexible)
    {
        float pad = padding.Along(axis);
        this.min = this.min.WithElement(axis, min + pad);
        this.preferred = this.preferred.WithElement(axis, Math.Max(min, preferred) + pad);
        this.flexible = this.flexible.WithElement(axis, flexible);
    }

    /// <summary>Places a child at a distance from the left or top edge.</summary>
    protected void Place(RectTransform child, int axis, float offset, float size) =>
        child.SetInset(axis == 0 ? Edge.Left : Edge.Top, offset, size);

    /// <summary>The same, leaving the child's size as it is.</summary>
    protected void Place(RectTransform child, int axis, float offset) => Place(child, axis, offset, child.SizeDelta[axis]);

    /// <summary>Where content of a length begins, seen from the left or top edge.</summary>
    protected float StartOffset(int axis, float length) =>
        padding.Before(axis) + (Rectangle.Rect.Size[axis] - padding.Along(axis) - length) * AlignPart(axis);

    /// <summary>0 for left and top, 0.5 for the middle, 1 for right and bottom.</summary>
    protected float AlignPart(int axis) => (axis == 0 ? (int)childAlign % 3 : (int)childAlign / 3) * 0.5f;
}

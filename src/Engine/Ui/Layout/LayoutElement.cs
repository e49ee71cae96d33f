namespace Engine;

/// <summary>Sets sizes for the layout around this object. Negative values are off.</summary>
public class LayoutElement : UiBehaviour, ILayoutSize
{
    [Stored] private bool ignoreLayout;
    [Stored] private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1;
    [Stored] private float flexibleWidth = -1, flexibleHeight = -1;

    /// <summary>Layout groups pass over this object.</summary>
    public virtual bool IgnoreLayout
    {
        get => ignoreLayout;
        set => Set(ref ignoreLayout, value);
    }

    public virtual float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    public virtual float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    public virtual float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    public virtual float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    public virtual float FlexibleWidth
    {
        get => flexibleWidth;
        set => Set(ref flexibleWidth, value);
    }

    public virtual float FlexibleHeight
    {
        get => flexibleHeight;
        set => Set(ref flexibleHeight, value);
    }

    public virtual int Priority => 1;

    Vector2 ILayoutSize.Min => new(MinWidth, MinHeight);
    Vector2 ILayoutSize.Preferred => new(PreferredWidth, PreferredHeight);
    Vector2 ILayoutSize.Flexible => new(FlexibleWidth, FlexibleHeight);

    public virtual void MeasureX()
    {
    }

    public virtual void MeasureY()
    {
    }

    protected internal override void OnEnable() => MarkDirty();
    protected internal override void OnDisable() => MarkDirty();

    protected void MarkDirty() => UiLayout.MarkDirty((RectTransform)Transform);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Running) MarkDirty();
    }
}

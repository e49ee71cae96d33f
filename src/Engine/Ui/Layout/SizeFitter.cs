namespace Engine;

public enum FitMode
{
    None = 0,
    Min = 1,
    Preferred = 2,
}

/// <summary>Gives its rectangle the size that its content asks for.</summary>
public sealed class SizeFitter : UiBehaviour, ILayoutSelf
{
    [Stored] private FitMode horizontal, vertical;

    public FitMode Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            MarkDirty();
        }
    }

    public FitMode Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            MarkDirty();
        }
    }

    public void PlaceX() => Fit(0, horizontal);
    public void PlaceY() => Fit(1, vertical);

    protected internal override void OnEnable() => MarkDirty();
    protected internal override void OnDisable() => MarkDirty();
    protected internal override void OnRectChanged() => UiLayout.SizeChanged((RectTransform)Transform);

    private void Fit(int axis, FitMode mode)
    {
        if (mode == FitMode.None) return;
        var rect = (RectTransform)Transform;
        var sizes = UiLayout.SizesOf(rect, axis);
        float change = (mode == FitMode.Min ? sizes.Min : sizes.Preferred) - rect.Rect.Size[axis];
        rect.SizeDelta = rect.SizeDelta.WithElement(axis, rect.SizeDelta[axis] + change);
    }

    private void MarkDirty()
    {
        if (Running) UiLayout.MarkDirty((RectTransform)Transform);
    }
}

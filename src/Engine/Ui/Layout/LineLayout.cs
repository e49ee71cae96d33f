namespace Engine;

/// <summary>Sets children one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Stored] private float spacing;
    [Stored] private bool controlWidth = true, controlHeight = true, expandWidth, expandHeight, backwards;

    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Whether children get the width that they ask for; otherwise they keep their own.</summary>
    public bool ControlWidth
    {
        get => controlWidth;
        set => Set(ref controlWidth, value);
    }

    public bool ControlHeight
    {
        get => controlHeight;
        set => Set(ref controlHeight, value);
    }

    /// <summary>Whether children share all the room there is.</summary>
    public bool ExpandWidth
    {
        get => expandWidth;
        set => Set(ref expandWidth, value);
    }

    public bool ExpandHeight
    {
        get => expandHeight;
        set => Set(ref expandHeight, value);
    }

    /// <summary>Begins with the last child.</summary>
    public bool Backwards
    {
        get => backwards;
        set => Set(ref backwards, value);
    }

    /// <summary>The axis along which the children stand.</summary>
    protected abstract int Along { get; }

    public override void MeasureX()
    {
        base.MeasureX();
        Measure(0);
    }

    public override void MeasureY() => Measure(1);
    public override void PlaceX() => Place(0);
    public override void PlaceY() => Place(1);

    private (float Min, float Preferred, float Flexible) SizesOf(RectTransform child, int axis)
    {
        bool control = axis == 0 ? controlWidth : controlHeight;
        var sizes = control ? UiLayout.SizesOf(child, axis) : (child.SizeDelta[axis], child.SizeDelta[axis], 0);
        return (axis == 0 ? expandWidth : expandHeight) ? (sizes.Item1, sizes.Item2, Math.Max(sizes.Item3, 1)) : sizes;
    }

    private void Measure(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in Children)
        {
            var size = SizesOf(child, axis);
            if (axis == Along)
            {
                min += size.Min + spacing;
                preferred += size.Preferred + spacing;
                flexible += size.Flexible;
            }
            else
            {
                min = Math.Max(min, size.Min);
                preferred = Math.Max(preferred, size.Preferred);
                flexible = Math.Max(flexible, size.Flexible);
            }
        }
        if (axis == Along && Children.Count > 0) (min, preferred) = (min - spacing, preferred - spacing);
        Report(axis, min, preferred, flexible);
    }

    private void Place(int axis)
    {
        if (axis == Along) PlaceAlong(axis);
        else PlaceAcross(axis);
    }

    private void PlaceAcross(int axis)
    {
        float inner = Rectangle.Rect.Size[axis] - Padding.Along(axis);
        bool control = axis == 0 ? controlWidth : controlHeight;
        foreach (var child in Children)
        {
            var size = SizesOf(child, axis);
            float length = Math.Max(size.Min, size.Flexible > 0 ? inner : Math.Min(inner, size.Preferred));
            if (control) Place(child, axis, StartOffset(axis, length), length);
            else Place(child, axis, StartOffset(axis, child.SizeDelta[axis]));
        }
    }

    private void PlaceAlong(int axis)
    {
        float pad = Padding.Along(axis), room = Rectangle.Rect.Size[axis] - pad;
        float min = Min[axis] - pad, preferred = Preferred[axis] - pad, left = room - preferred;
        float share = 0, at = Padding.Before(axis);
        if (left > 0)
        {
            if (Flexible[axis] > 0) share = left / Flexible[axis];
            else at = StartOffset(axis, preferred);
        }
        float toPreferred = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        bool control = axis == 0 ? controlWidth : controlHeight;
        for (int i = 0; i < Children.Count; i++)
        {
            var child = Children[backwards ? Children.Count - 1 - i : i];
            var size = SizesOf(child, axis);
            float length = size.Min + (size.Preferred - size.Min) * toPreferred + size.Flexible * share;
            if (control) Place(child, axis, at, length);
            else Place(child, axis, at + (length - child.SizeDelta[axis]) * AlignPart(axis));
            at += length + spacing;
        }
    }
}

/// <summary>Sets children side by side.</summary>
public sealed class RowLayout : LineLayout
{
    protected override int Along => 0;
}

/// <summary>Sets children one below the other.</summary>
public sealed class ColumnLayout : LineLayout
{
    protected override int Along => 1;
}

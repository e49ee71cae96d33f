namespace VIDA;

/// <summary>Sets its children side by side and begins a new row, or column, where there is no more room.</summary>
public class FlexibleLayoutGroup : LayoutGroup
{
    public Vector2 m_Spacing;
    public Axis m_StartAxis;
    public float m_LineSpace, m_ColumnSpace;

    public enum Axis
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public override void MeasureY()
    {
        int along = (int)m_StartAxis, across = 1 - along;
        Report(along, Rectangle.SizeDelta[along], Rectangle.SizeDelta[along], 0);
        float used = Flow(static (_, _) => { });
        Report(across, used, used, 0);
    }

    public override void PlaceX() => Flow((child, at) => Place(child, 0, at.X));
    public override void PlaceY() => Flow((child, at) => Place(child, 1, at.Y));

    private float Flow(Action<RectTransform, Vector2> place)
    {
        int along = (int)m_StartAxis, across = 1 - along;
        var start = new Vector2(Padding.Left, Padding.Top);
        var end = Rectangle.Rect.Size - new Vector2(Padding.Right, Padding.Bottom);
        float line = along == 0 ? m_LineSpace : m_ColumnSpace;
        var at = start;
        foreach (var child in Children)
        {
            float length = child.SizeDelta[along];
            if (at[along] > start[along] && at[along] + length > end[along])
            {
                at[along] = start[along];
                at[across] += line + m_Spacing[across];
            }
            place(child, at);
            at[along] += length + m_Spacing[along];
        }
        return at[across] + line + (along == 0 ? Padding.Bottom : Padding.Right);
    }
}

/// <summary>Grows with what it holds, up to a limit; less than 0 is none.</summary>
public class LayoutElementMaxSize : LayoutElement
{
    public float m_MaxWidth = -1, m_MaxHeight = -1;

    public override float PreferredWidth
    {
        get => Limited(0, m_MaxWidth, MinWidth, base.PreferredWidth);
        set => base.PreferredWidth = value;
    }

    public override float PreferredHeight
    {
        get => Limited(1, m_MaxHeight, MinHeight, base.PreferredHeight);
        set => base.PreferredHeight = value;
    }

    private float Limited(int axis, float most, float least, float plain)
    {
        if (most < 0) return plain;
        float from = float.PositiveInfinity, to = float.NegativeInfinity;
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i) is not RectTransform { GameObject.Active: true } child || UiLayout.Ignored(child)) continue;
            var bounds = RectTransform.BoundsIn(Transform, child);
            (from, to) = (Math.Min(from, bounds.Min[axis]), Math.Max(to, bounds.Max[axis]));
        }
        float margins = this.Get<LayoutGroup>()?.Padding.Along(axis) ?? 0;
        return to < from ? plain : Math.Clamp(to - from + margins, Math.Clamp(least, 0, most), most);
    }
}

namespace VIDA;

/// <summary>Sets children on an arc. Angles are degrees, from the right and against the clock.</summary>
public class CircularLayoutGroup : LayoutGroup
{
    [Stored] private float m_AngleMin;
    [Stored] private float m_AngleMax = 90;
    [Stored] private float m_Radius = 100;
    [Stored] private float m_Fraction = 0.5f;
    [Stored] private bool m_UseFullRange = true;
    [Stored] private float m_FixedStride;

    public float AngleMin
    {
        get => m_AngleMin;
        set => Set(ref m_AngleMin, value);
    }

    public float AngleMax
    {
        get => m_AngleMax;
        set => Set(ref m_AngleMax, value);
    }

    public float Radius
    {
        get => m_Radius;
        set => Set(ref m_Radius, value);
    }

    /// <summary>Which part of a step lies before the first child.</summary>
    public float Fraction
    {
        get => m_Fraction;
        set => Set(ref m_Fraction, value);
    }

    /// <summary>The last child stands as far from the first as the angles say.</summary>
    public bool UseFullRange
    {
        get => m_UseFullRange;
        set => Set(ref m_UseFullRange, value);
    }

    /// <summary>Degrees from child to child; 0 spreads them.</summary>
    public float FixedStride
    {
        get => m_FixedStride;
        set => Set(ref m_FixedStride, value);
    }

    public override void MeasureY()
    {
    }

    public override void PlaceX()
    {
    }

    public override void PlaceY()
    {
        int n = Children.Count;
        if (n == 0) return;
        float step = m_FixedStride > 0
            ? m_AngleMax < m_AngleMin ? -m_FixedStride : m_FixedStride
            : (m_AngleMax - m_AngleMin) / (n > 1 && m_UseFullRange ? n - 1 : n);
        for (int i = 0; i < n; i++)
        {
            var (sin, cos) = MathF.SinCos((m_AngleMin + step * (m_Fraction + i)) * MathF.PI / 180);
            Children[i].AnchoredPosition = new Vector2(cos, sin) * m_Radius;
        }
    }
}

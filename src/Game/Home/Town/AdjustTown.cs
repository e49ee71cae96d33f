namespace VIDA;

/// <summary>Enlarges the town's picture where a part of the screen can't be used, so that no edge shows.</summary>
public class AdjustTownBGScale : ScreenShapeAdjuster
{
    public float RevisionScaleValue = 0.1f;

    private Vector3 m_init_scale = Vector3.One;
    private bool m_set_scale_safe_area;

    public float RevisionScale => RevisionScaleValue;

    /// <summary>By how much the picture grows.</summary>
    internal float Growth => RevisionScaleValue + (1 - SafePart) + 1;

    /// <summary>Enlarges it, or takes that back.</summary>
    public void SetScale()
    {
        m_set_scale_safe_area = !m_set_scale_safe_area;
        Transform.LocalScale = m_set_scale_safe_area ? new(Growth, Growth, 1) : m_init_scale;
    }

    protected override void Start()
    {
        m_init_scale = Transform.LocalScale;
        if (SafePart < 1 && !m_set_scale_safe_area) SetScale();
    }
}

/// <summary>Keeps a sign at its house when the town's picture is enlarged.</summary>
public class AdjustTownIconPos : ScreenShapeAdjuster
{
    public float SetOffsetPos = 1;

    public void AdjustIconPos()
    {
        var town = GameObjectID.FindGameObjects("BGSCROLL").Select(static o => o.Get<AdjustTownBGScale>()).FirstOrDefault(static found => found is not null);
        if (SafePart < 1 && town is not null) Transform.LocalPosition -= new Vector3(SetOffsetPos * town.Growth, 0, 0);
    }
}

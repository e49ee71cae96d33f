namespace VIDA;

/// <summary>Parts that move or change size once on very wide windows.</summary>
public abstract class ScreenShapeAdjuster : Component
{
    private const float VeryWide = 2;

    protected static float Shape => Viewport.Size.X / Viewport.Size.Y;
    protected static bool IsVeryWide => Shape >= VeryWide;

    /// <summary>How much of the width may be used.</summary>
    protected static float SafePart => SetCanvasBounds.GetSafeArea(false).Width / Viewport.Size.X;
}

public class AdjustRectPos : ScreenShapeAdjuster
{
    public Vector3 SetOffsetPos;

    protected override void Start()
    {
        if (SafePart < 1) Transform.LocalPosition += SetOffsetPos;
    }
}

public class AdjustRectScale : ScreenShapeAdjuster
{
    public float SetScale = 1;

    protected override void Start()
    {
        if (IsVeryWide) Transform.LocalScale = new Vector3(SetScale);
    }
}

public class AdjustScaleObject : ScreenShapeAdjuster
{
    public float SetPower = 1;

    protected override void Start()
    {
        if (SafePart < 1) Transform.LocalScale *= SetPower;
    }
}

public class AdjustGridLayout : ScreenShapeAdjuster
{
    public float OffsetSize;

    protected override void Start()
    {
        if (SafePart < 1 && this.Get<GridLayout>() is { } grid) grid.CellSize = grid.CellSize with { X = grid.CellSize.X * SafePart + OffsetSize };
    }
}

/// <summary>Keeps a skip button clear of what lies beyond the usual picture.</summary>
public class AdjustBtnSkipPos : ScreenShapeAdjuster
{
    protected override void Start()
    {
        float way = SafePart < 1 ? -SetCanvasBounds.GetSafeArea(false).XMin : 0;
        way -= SetCanvasBounds.GetAddFrame().X;
        if (Transform.Parent is { } parent) way /= parent.LocalScale.X;
        if (Transform is RectTransform rect) rect.AnchoredPosition += new Vector2(way, 0);
    }
}

public class AdjustBtnSkipAddPos : ScreenShapeAdjuster
{
    protected override void Awake()
    {
        if (Transform is RectTransform rect) rect.AnchoredPosition -= new Vector2((int)SetCanvasBounds.GetAddFrame().X, 0);
    }
}

/// <summary>Enlarges pictures on very wide screens; cut scenes fit the whole screen instead.</summary>
public class RatioScaler : ScreenShapeAdjuster
{
    private const float Larger = 1.2f;

    private static readonly string[] CutScenes = ["demo_cut", "splash_base"];

    protected override void Awake()
    {
        if (!IsVeryWide) return;
        var scale = Transform.LocalScale;
        Transform.LocalScale = scale.X < 1 || scale.Y < 1 ? new Vector3(Larger, Larger, scale.Z) : new Vector3(scale.X * Larger, scale.Y * Larger, scale.Z);
        for (var place = Transform; place is not null; place = place.Parent)
        {
            if (!Array.Exists(CutScenes, name => place.GameObject.Name.Contains(name, StringComparison.OrdinalIgnoreCase))) continue;
            if (this.Get<VIDA_CanvasScaler>() is { } scaler) scaler.MatchWeight = 0.5f;
            Transform.LocalScale = Vector3.One;
            return;
        }
    }
}

/// <summary>Fits its width to its parent's.</summary>
public class AspectRatioScaleFitter : UiBehaviour
{
    public Vector2 Padding;
    public float ScaleForSafeArea = 1;

    protected override void Start() => Fit();
    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        if (SetCanvasBounds.GetSafeArea(true).Width < Viewport.Size.X) Transform.LocalScale = new Vector3(ScaleForSafeArea);
        else if (Transform is RectTransform { Parent: RectTransform parent, Rect.Width: > 0 and var width })
            Transform.LocalScale = new Vector3(new Vector2(parent.Rect.Width / (width + Padding.X + Padding.Y)), 1);
    }
}

/// <summary>Pulls, moves or scales a part of a very wide screen while it is on.</summary>
public class MirkUITranslate : ScreenShapeAdjuster
{
    private const float WiderStill = 2.07f;

    public bool applyToIOSOnly, applyToAll, AutoAdapt, doTranslate, doScale;
    public Vector2 vecoffsetMin = new(44, 0), vecoffsetMax = new(-44, 0);
    public Vector3 vecTrans, vecScale = new(1.2f, 1.2f, 1);

    private bool mAdapted;

    protected override void Start()
    {
        if (!applyToIOSOnly) PerformAdjustment();
    }

    protected override void OnEnable() => Adapt(mAdapted, 1);
    protected override void OnDisable() => Adapt(mAdapted, -1);

    private void PerformAdjustment()
    {
        if (doScale && (IsVeryWide || applyToAll)) Transform.LocalScale = vecScale;
        if (Shape < WiderStill && !applyToAll) return;
        Adapt(AutoAdapt, 1);
        mAdapted = AutoAdapt;
        if (doTranslate) Transform.Position += Vector3.Transform(vecTrans, Transform.Rotation);
    }

    private void Adapt(bool wanted, float way)
    {
        if (!wanted || Transform is not RectTransform rect) return;
        rect.OffsetMin += vecoffsetMin * way;
        rect.OffsetMax += vecoffsetMax * way;
    }
}

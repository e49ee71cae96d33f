namespace VIDA;

// Gauges over units. They lie on the canvas of the touch area and follow their units from frame to frame.
public partial class SceneBattle
{
    internal UnitGauge? GaugeOverlayTemplate;
    internal UnitGauge? EnemyGaugeOverlayTemplate;
    internal UnitGauge? EnemyBossGaugeOverlayTemplate;

    // How far gauges stay apart, and how much closer they may come from above and below: further, and they would be pushed onto faces.
    private float mGaugeCollisionRadius = 50;
    private float mGaugeYAspectRatio = 0.25f;

    // So far above a unit's place for signs floats its gauge, and from there rises what is told of the unit: else it would lie on the gauge when the camera is near.
    private static readonly Vector3 GaugeLift = new(0, 0.5f, 0);

    private readonly List<RectTransform> mLayoutGauges = new(16);
    private readonly Dictionary<RectTransform, Vector2> mGaugePositionCache = [];
    private Vector4[] mGaugeCircles = [];

    /// <summary>What lies over the map, under the windows.</summary>
    public Canvas? OverlayCanvas => mTouchController.OrNull()?.InParents<Canvas>();

    public bool IsHPGaugeChanging => mTacticsUnits.Exists(static unit => unit.IsHPGaugeChanging);

    public UnitGauge? GetGaugeTemplateFor(Unit unit)
    {
        if (unit.Side != EUnitSide.Enemy && !unit.IsBreakObj) return GaugeOverlayTemplate;
        return (unit.IsRaidBoss ? EnemyBossGaugeOverlayTemplate : EnemyGaugeOverlayTemplate).OrNull() ?? GaugeOverlayTemplate;
    }

    public void ShowPlayerHPGauges() => ShowHPGauges(static unit => unit.Side == EUnitSide.Player && !unit.IsDead);

    public void ShowEnemyHPGauges() => ShowHPGauges(static unit => unit.Side == EUnitSide.Enemy && !unit.IsDead);

    public void ShowBreakObjHPGauges() => ShowHPGauges(static unit => unit.IsBreakObj);

    private void ShowChiefHPGauge() => ShowHPGauges(static unit => IsChief(unit) && !unit.IsDead);

    public void ShowAllHPGauges()
    {
        ShowPlayerHPGauges();
        ShowEnemyHPGauges();
        ShowBreakObjHPGauges();
    }

    public void HideAllHPGauges()
    {
        foreach (var unit in mTacticsUnits) unit.ShowHPGauge(false);
    }

    public void HideAllUnitOwnerIndex()
    {
        foreach (var unit in mTacticsUnits) unit.ShowOwnerIndexUI(false);
    }

    /// <summary>Takes a forecast back.</summary>
    public void ResetHpGauge(TacticsUnitController? tuc)
    {
        if (!tuc) return;
        tuc!.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Normal);
        tuc.SetHPChangeYosou(tuc.VisibleHPValue);
    }

    public void TargetPlateResetHpGauge(TargetPlate? plate, Unit? unit)
    {
        if (plate && unit is not null) plate!.ResetHpGauge((int)unit.Side, unit.GetCurrentHP(), unit.GetMaximumHP());
    }

    public void RefreshUnitStatus(Unit unit) => UnitQueue.Instance.OrNull()?.Refresh(unit);

    /// <summary>The display of heights follows a unit.</summary>
    public void SetUnitUiHeight(Unit? FocusUnit)
    {
        if (HeightDisplay is { } display) display.FocusUnit = FocusUnit;
    }

    public void SetUiHeight(int Height)
    {
        if (HeightDisplay is { } display) (display.FocusUnit, display.Height) = (null, Height);
    }

    private MapHeight? HeightDisplay => GameObjectID.FindGameObject<MapHeight>(mBattleUI.OrNull()?.MapHeightID);

    private void ShowHPGauges(Func<Unit, bool> whose)
    {
        foreach (var unit in mTacticsUnits)
            if (unit.Unit is { } shown && whose(shown)) unit.ShowHPGauge(true);
    }

    /// <summary>Places the gauges for a camera, so that none covers another.</summary>
    internal void LayoutGauges(Camera cam)
    {
        if (OverlayCanvas is not { } canvas) return;
        mLayoutGauges.Clear();
        var size = ((RectTransform)canvas.Transform).Rect.Size;
        var scale = size / Viewport.Size;
        if (mGaugeCircles.Length < TacticsUnitController.Instances.Count) mGaugeCircles = new Vector4[TacticsUnitController.Instances.Count];
        foreach (var unit in TacticsUnitController.Instances)
        {
            if (unit.HPGaugeTransform is not { GameObject.Active: true } gauge) continue;
            if (gauge.Parent != canvas.Transform) gauge.SetParent(canvas.Transform, keepWorld: false);
            var (point, waist) = (cam.ToScreen(unit.UIDispPosition + GaugeLift), cam.ToScreen(unit.CenterPosition));
            // Out from behind the plates, but not off its unit.
            float highest = Math.Max(waist.Y * scale.Y, size.Y - BelowPlatesAbove);
            mGaugeCircles[mLayoutGauges.Count] = new(point.X * scale.X, Math.Min(Math.Max(point.Y * scale.Y, mSignTops.GetValueOrDefault(unit) + GaugeHeight / 3), highest), mGaugeCollisionRadius, 0);
            mLayoutGauges.Add(gauge);
        }
        GameUtility.ApplyAvoidance(mGaugeCircles.AsSpan(0, mLayoutGauges.Count), 3, mGaugeYAspectRatio);
        for (int i = 0; i < mLayoutGauges.Count; i++)
        {
            var (gauge, place) = (mLayoutGauges[i], new Vector2(mGaugeCircles[i].X, mGaugeCircles[i].Y));
            if (mGaugePositionCache.TryGetValue(gauge, out var last) && last == place) continue;
            mGaugePositionCache[gauge] = place;
            gauge.AnchorMin = gauge.AnchorMax = default;
            gauge.AnchoredPosition = place;
        }
    }
}

namespace VIDA;

// What waits on the map: areas that prepared skills will hit, and places where somebody comes down.
public partial class SceneBattle
{
    // Each layer lies a little higher than the one before.
    private const int GRIDLAYER_MOVABLE = 0;
    private const int GRIDLAYER_SHATEI = 1;
    private const int GRIDLAYER_KOUKA = 2;
    private const int GRIDLAYER_CHARGE_GRN = 3;
    private const int GRIDLAYER_CHARGE_RED = 4;
    private const string GRIDLAYER_MATPATH_CHARGE_GRN = "BG/GridMaterialGrn";
    private const string GRIDLAYER_MATPATH_CHARGE_RED = "BG/GridMaterialRed";

    private readonly List<(Unit Unit, GameObject Effect)> mJumpSpotEffects = [];

    /// <summary>The areas are wanted; whether they show is up to the player's settings too.</summary>
    private bool mIsShowCastSkill;

    public GameObject? GetJumpSpotEffect(Unit unit) => mJumpSpotEffects.Find(spot => spot.Unit == unit).Effect;

    public void ShowCastSkill()
    {
        mIsShowCastSkill = true;
        if (GameUtility.Config_ChargeDisp.Value) InternalShowCastSkill();
    }

    public void HideCastSkill(bool is_only_target_unit = false)
    {
        mIsShowCastSkill = false;
        if (GameUtility.Config_ChargeDisp.Value) InternalHideCastSkill(is_only_target_unit);
    }

    /// <summary>The player switched the areas on or off.</summary>
    public void ReflectCastSkill(bool is_disp)
    {
        if (!mIsShowCastSkill) return;
        if (is_disp) InternalShowCastSkill();
        else InternalHideCastSkill(false);
    }

    public void HideGrid()
    {
        if (mTacticsSceneRoot.OrNull() is not { } map) return;
        map.HideGridLayers();
        HideCastSkill(true);
    }

    public void RefreshJumpSpots()
    {
        if (!mJumpSpotEffectTemplate) return;
        foreach (var unit in Core.Units)
        {
            if (!WillComeDown(unit) || GetJumpSpotEffect(unit)) continue;
            var cell = unit.CastSkill!.TeleportType == eTeleportType.None ? Core.GetUnitGridPosition(unit) : unit.GridTarget;
            var spot = Objects.Copy(mJumpSpotEffectTemplate!, CalcGridCenter(cell), Quaternion.Identity);
            if (!unit.IsNormalSize) spot.Transform.LocalScale = new(Math.Max(unit.SizeX, unit.SizeY));
            mJumpSpotEffects.Add((unit, spot));
        }
        for (int i = mJumpSpotEffects.Count - 1; i >= 0; i--)
        {
            var (unit, spot) = mJumpSpotEffects[i];
            if (WillComeDown(unit)) continue;
            GameUtility.StopEmitters(spot);
            spot.RequireComponent<OneShotParticle>();
            mJumpSpotEffects.RemoveAt(i);
        }
    }

    public void ToggleJumpSpots(bool visible)
    {
        foreach (var (_, spot) in mJumpSpotEffects) GameUtility.SetGameObjectActive(spot, visible);
    }

    private static bool WillComeDown(Unit unit) =>
        !unit.IsDead && unit.CastSkill is { } skill && (skill.CastType == ECastTypes.Jump || skill.TeleportType != eTeleportType.None);

    private void InternalShowCastSkill()
    {
        if (GameManager.Instance.AudienceMode || Core.CurrentMap is not { } map || mTacticsSceneRoot.OrNull() is not { } ground) return;
        var casters = Core.Order.Where(static order => order.IsCastSkill && IsOwnCaster(order.Unit)).Select(static order => order.Unit).ToList();
        if (Core.CurrentUnit is { } current && IsOwnCaster(current) && !casters.Contains(current)) casters.Add(current);
        if (casters.Count == 0) return;

        var colors = GameSettings.Instance.Colors;
        var (helpful, harmful) = (new GridMap<Color32>(map.Width, map.Height), new GridMap<Color32>(map.Width, map.Height));
        var (helped, harmed) = (new HashSet<Unit>(), new HashSet<Unit>());
        foreach (var caster in casters)
        {
            var skill = caster.CastSkill!;
            bool helps = skill.IsAdvantage();
            var cell = AimOf(caster);
            var area = Core.CreateScopeGridMap(caster, caster.x, caster.y, cell.x, cell.y, skill);
            if (area.isValid(cell.x, cell.y))
            {
                if (SkillParam.IsTypeLaser(skill.SkillParam.select_scope) && caster.UnitTarget is not null) area.set(cell.x, cell.y, true);
                if (skill.TeleportType is eTeleportType.Only or eTeleportType.AfterSkill) area.set(cell.x, cell.y, false);
                if (area.get(cell.x, cell.y) && caster.UnitTarget is { } aimedAt) (helps ? helped : harmed).Add(aimedAt);
            }
            for (int y = 0; y < area.h; y++)
                for (int x = 0; x < area.w; x++)
                    if (area.get(x, y)) (helps ? helpful : harmful).set(x, y, helps ? colors.ChargeAreaGrn : colors.ChargeAreaRed);
        }
        ground.ShowGridLayer(GRIDLAYER_CHARGE_GRN, helpful, GRIDLAYER_MATPATH_CHARGE_GRN);
        ground.ShowGridLayer(GRIDLAYER_CHARGE_RED, harmful, GRIDLAYER_MATPATH_CHARGE_RED);
        foreach (var unit in helped) FindUnitController(unit).OrNull()?.EnableChargeTargetUnit(mChargeGrnTargetUnitEffect, true);
        foreach (var unit in harmed) FindUnitController(unit).OrNull()?.EnableChargeTargetUnit(mChargeRedTargetUnitEffect, false);
    }

    private static bool IsOwnCaster(Unit unit) => unit is { Side: EUnitSide.Player, CastSkill: not null };

    private IntVector2 AimOf(Unit caster)
    {
        if (caster.UnitTarget is not { } target) return caster.GridTarget is { } cell ? new(cell.x, cell.y) : default;
        // A unit that is being moved counts where one sees it.
        if (target == Core.CurrentUnit && FindUnitController(target).OrNull() is { } figure) return CalcCoord(figure.CenterPosition);
        return new(target.x, target.y);
    }

    private void InternalHideCastSkill(bool is_only_target_unit)
    {
        if (!is_only_target_unit && mTacticsSceneRoot.OrNull() is { } ground)
        {
            ground.HideGridLayer(GRIDLAYER_CHARGE_GRN);
            ground.HideGridLayer(GRIDLAYER_CHARGE_RED);
        }
        foreach (var figure in mTacticsUnits) figure.DisableChargeTargetUnit();
    }
}

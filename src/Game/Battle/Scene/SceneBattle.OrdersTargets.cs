namespace VIDA;

// Whom and what the acting unit can reach.
public partial class SceneBattle
{
    /// <summary>The target that a skill is first aimed at: a heal at whoever needs it most, all else at whoever the unit faces best.</summary>
    /// <param name="map">The cells that the skill can be aimed at.</param>
    public Unit? FindTarget(Unit current, SkillData skill, GridMap<bool> map, EUnitSide targetSide, bool is_not_self = false)
    {
        var figure = FindUnitController(current)!;
        var cell = CalcCoord(figure.CenterPosition);
        Unit? best = null;
        var bestScore = (Need: -1f, Facing: 0f);
        for (int i = Core.Units.Count - 1; i >= 0; i--)
        {
            var unit = Core.Units[i];
            if (unit.IsGimmick && !unit.IsBreakObj || unit.IsDead || !unit.IsEntry || unit.IsSub || is_not_self && unit == current) continue;
            if (unit.Side != targetSide && !Core.IsTargetBreakUnit(current, unit, skill)) continue;
            if (!map.isValid(unit.x, unit.y) || !BattleCore.IsTargetUnitForGridMap(unit, map)) continue;
            var score = (Need: skill.IsHealSkill() ? NeedOfHealing(unit) : 0, Facing: FacingScore(figure, new(current.x, current.y), unit));
            if (score.CompareTo(bestScore) <= 0) continue;
            var result = Core.GetCommandResult(current, cell.x, cell.y, unit.x, unit.y, skill, false);
            if (result is { targets.Count: > 0 }) (best, bestScore) = (unit, score);
        }
        return best;
    }

    /// <summary>Works out whom the unit could strike from a cell, and shows on their gauges what that would do.</summary>
    public void RecalcAttackTargets(int px, int py, out GridMap<bool>? shateiGrid)
    {
        shateiGrid = null;
        if (mBattle?.CurrentUnit is not { } unit || !unit.IsEnableAttackCondition()) return;
        Core.TryCell(px, py);
        var skill = unit.GetAttackSkill()!;
        var range = shateiGrid = Core.CreateSelectGridMap(unit, px, py, skill);
        mHotTargets.Clear();
        mNumHotTargets = 0;
        List<Unit> targets = [];
        foreach (var other in Core.Units)
        {
            if (range.isValid(other.x, other.y) && BattleCore.IsTargetUnitForGridMap(other, range) && Core.CheckSkillTarget(unit, other, skill))
                targets.Add(other);
            ResetHpGauge(FindUnitController(other));
        }
        if (skill.IsSelfTargetSelect()) targets.Add(unit);
        Core.CacheClearForcedTargeting();
        Core.ReflectForcedTargeting(unit, px, py, skill, ref targets);
        foreach (var target in targets) ForetellAttack(unit, skill, px, py, target);
    }

    public EUnitDirection GetSkillDirectionByTargetArea(Unit unit, int curX, int curY, GridMap<bool> targetArea)
    {
        int sumX = 0, sumY = 0;
        for (int y = 0; y < targetArea.h; y++)
        {
            for (int x = 0; x < targetArea.w; x++)
            {
                if (!targetArea.get(x, y)) continue;
                sumX += x - curX;
                sumY += y - curY;
            }
        }
        return BattleCore.UnitDirectionFromVector(unit, sumX, sumY);
    }

    /// <summary>Marks the cells in a straight line from a unit.</summary>
    /// <param name="difffloor">How much higher or lower they may lie; 0 for any height.</param>
    public void HighlightTargetGrid(Unit current, int range, int difffloor)
    {
        if (range <= 0) return;
        var map = Core.CurrentMap!;
        var marked = new GridMap<bool>(map.Width, map.Height);
        int floor = map[current.x, current.y]?.height ?? 0;
        for (int y = 0; y < map.Height; y++)
        {
            for (int x = 0; x < map.Width; x++)
            {
                int dx = Math.Abs(x - current.x), dy = Math.Abs(y - current.y), distance = Math.Max(dx, dy);
                if (dx != 0 && dy != 0 || distance == 0 || distance > range) continue;
                if (difffloor != 0 && !(map[x, y] is { } cell && Math.Abs(cell.height - floor) <= difffloor)) continue;
                marked.set(x, y, true);
            }
        }
        mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_MOVABLE, marked, GameSettings.Instance.Colors.AttackArea, false);
    }

    /// <summary>Where the acting unit can go: 0 or more for cells in reach.</summary>
    public GridMap<int> CreateCurrentAccessMap() => Core.MoveMap!.clone();

    /// <summary>Colours the cells in reach. Their values become 0.</summary>
    public void ShowWalkableGrids(GridMap<int> accessMap, int layerIndex)
    {
        var colors = GameSettings.Instance.Colors;
        var shown = new GridMap<Color32>(accessMap.w, accessMap.h);
        for (int y = 0; y < accessMap.h; y++)
        {
            for (int x = 0; x < accessMap.w; x++)
            {
                if (accessMap.get(x, y) < 0) continue;
                accessMap.set(x, y, 0);
                shown.set(x, y, x == mCurrentUnitStartX && y == mCurrentUnitStartY ? colors.StartGrid : colors.WalkableArea);
            }
        }
        mTacticsSceneRoot!.ShowGridLayer(layerIndex, shown, false);
    }

    public static int CountAccessibleGrids(GridMap<int> grids) => grids.data.Count(static steps => steps >= 0);

    /// <summary>The way to a cell, as points in the world.</summary>
    public Vector3[]? FindPath(Unit unit, int startX, int startY, int goalX, int goalY, int disableHeight, GridMap<int> walkableField) =>
        Core.CurrentMap!.FindPath(unit, startX, startY, goalX, goalY, disableHeight, walkableField) is { } cells
            ? Array.ConvertAll(cells, CalcGridCenter)
            : null;

    /// <summary>Puts the acting unit's figure back where its unit is.</summary>
    public void ResetUnitPosition()
    {
        if (FindUnitController(Core.CurrentUnit) is { } figure)
            figure.Transform.Position = CalcGridCenter(Core.GetUnitGridPosition(Core.CurrentUnit));
    }

    /// <summary>Lets a figure step to the middle of the cell that it stands on.</summary>
    public void StepToNear(Unit unit)
    {
        if (FindUnitController(unit) is not { } figure) return;
        var cell = CalcCoord(figure.CenterPosition);
        figure.StepTo(CalcGridCenter(cell.x, cell.y));
    }

    public Vector3 AdjustPositionToCurrentScene(Vector3 position) => position + Vector3.UnitZ * mTacticsSceneRoot!.Transform.Position.Z;

    private static float NeedOfHealing(Unit unit) =>
        unit.IsUnitCondition(EUnitCondition.DisableHeal) ? 0 : 1 - (float)unit.GetCurrentHP() / Math.Max(unit.GetMaximumHP(), 1);

    private void ForetellAttack(Unit unit, SkillData skill, int px, int py, Unit target)
    {
        if (FindUnitController(target) is not { } figure) return;
        var (tx, ty) = target == unit ? (px, py) : (target.x, target.y);
        if (Core.GetCommandResult(unit, px, py, tx, ty, skill, false) is not { targets.Count: > 0 } result) return;
        bool shown = false;
        foreach (var entry in result.targets)
        {
            if (FindUnitController(entry.unit) is not { } hit) continue;
            long left = entry.unit.GetCurrentHP() - (result.skill!.IsMhmDamage() ? 0 : entry.ShownLoss);
            hit.SetHPChangeYosou(left);
            hit.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Attack, skill, unit);
            if (target == unit) continue;
            mHotTargets.Add(figure);
            mNumHotTargets++;
            shown |= hit == figure;
        }
        if (!shown) ResetHpGauge(figure);
    }
}

/*
 * Works out two kinds of yes/no maps over the battlefield: the cells at which a unit may aim a
 * skill, and the cells that the skill then covers. The overloads that take a skill read its
 * ranges, shape and height limit from unit and skill and hand them to one worker for each kind.
 * Both workers first mark the bare shape through the Mark methods and then take out cells that
 * fail the tests of height, line or terrain. With keeped they build on a scratch map and merge it,
 * which lets the MapAll methods sum up many positions in one map. CurrentMap must be set before
 * any of this runs, except for the trap overload, which answers null without it.
 */
namespace VIDA;

/// <summary>Where a skill can be aimed (selection) and what it covers then (scope).</summary>
public sealed partial class BattleCore
{
    private GridMap<bool> NewMap() => new(CurrentMap!.Width, CurrentMap.Height);

    public GridMap<bool> CreateSelectGridMap(Unit self, int targetX, int targetY, SkillData skill)
    {
        var result = NewMap();
        return CreateSelectGridMap(self, targetX, targetY, skill, ref result);
    }

    public GridMap<bool> CreateSelectGridMap(Unit self, int targetX, int targetY, SkillData skill, ref GridMap<bool> result, bool keeped = false) =>
        CreateSelectGridMap(self, targetX, targetY, self.GetAttackRangeMin(skill), self.GetAttackRangeMax(skill), skill.SkillParam.select_range,
            skill.LineType, self.GetAttackScope(skill), false, skill.IsEnableHeightRangeBonus(), self.GetAttackHeight(skill, true),
            skill.IsSelfTargetSelect(), ref result, keeped);

    /// <summary>With <paramref name="keeped"/> the cells are added to the map; else they replace what it held.</summary>
    public GridMap<bool> CreateSelectGridMap(Unit? self, int targetX, int targetY, int range_min, int range_max, ESelectType rangetype,
        ELineType linetype, int scope, bool bCheckGridLine, bool bHeightBonus, int attack_height, bool bSelfEffect,
        ref GridMap<bool> result, bool keeped = false)
    {
        // Filling and filtering would destroy earlier marks, so an adding call works on a scratch
        // map. Without keeped, work and result are the same object.
        var work = keeped ? NewMap() : result;
        work.fill(false);
        if (CurrentMap![targetX, targetY] is not { } own) return result;
        bool big = self is { IsNormalSize: false };
        // With a range of 0 no shape is drawn, unless the type is All; then only the unit's own
        // cell can be marked, further down.
        if (range_max > 0 || rangetype == ESelectType.All)
        {
            // A big unit without a line type is measured from each cell of its footprint. With a
            // line type only the cell at targetX, targetY counts as the start.
            if (!big || linetype != ELineType.None) Reach(own, work);
            else
            {
                // It reaches as far from each cell that it covers, or it could strike on two of its sides only.
                var part = NewMap();
                foreach (var (dx, dy) in self!.Footprint())
                {
                    if (CurrentMap[targetX + dx, targetY + dy] is not { } cell) continue;
                    // Each footprint cell needs an empty map of its own: Reach also removes marks,
                    // and on a shared map it would remove what another footprint cell can reach.
                    part.fill(false);
                    Reach(cell, part);
                    foreach (var (x, y) in new MarkedCells(part)) work.set(x, y, true);
                }
            }
        }
        // This overrides whatever the shape did to the unit's own cell, so it must come after the
        // marking: bSelfEffect alone decides whether the unit can aim at itself.
        work.set(targetX, targetY, bSelfEffect);
        foreach (var (x, y) in new MarkedCells(work))
        {
            // A big unit cannot aim at the cells under its own body. The one exception is its base
            // cell when the skill may target the user.
            bool covered = big && self!.CheckCollisionDirect(targetX, targetY, x, y) && !(x == targetX && y == targetY && bSelfEffect);
            result.set(x, y, !covered);
        }
        return result;

        void Reach(Grid at, GridMap<bool> marks)
        {
            // The shape is drawn with the bonus against height 0, and IsReachable then measures
            // each cell again with the bonus against that cell's real height.
            int reach = range_max + (bHeightBonus ? GetAttackRangeBonus(at.height, 0) : 0);
            MarkSelection(at, rangetype, range_min, range_max, reach, scope, marks);
            if (SkillParam.IsTypeLaser(rangetype)) Unmark(marks, cell => !CheckEnableAttackHeight(at, cell, attack_height));
            else Unmark(marks, cell => cell != at && DistanceOf(at, cell) <= reach && !IsReachable(at, cell));
        }

        int DistanceOf(Grid at, Grid cell)
        {
            int dx = Math.Abs(cell.x - at.x), dy = Math.Abs(cell.y - at.y);
            // For a cell 2 across and 1 up, Square counts max(2, 1) = 2 steps, and the other types
            // count 2 + 1 = 3.
            return rangetype == ESelectType.Square ? Math.Max(dx, dy) : dx + dy;
        }

        bool IsReachable(Grid at, Grid cell)
        {
            // Who stands high shoots further down, and less far up.
            int bonus = bHeightBonus ? GetAttackRangeBonus(at.height, cell.height) : 0;
            // With range_max 3 and a bonus of 1, a cell at distance 4 passes and one at distance 5
            // fails, since 4 < 5.
            if (bonus + range_max < DistanceOf(at, cell) || cell.IsDisableStopped) return false;
            if (linetype == ELineType.None) return CheckEnableAttackHeight(at, cell, attack_height);
            // For line types the cell must lie on the line drawn towards it. The line is put into
            // the shared mGridLines, so it has to be read before another line is asked for.
            GetSkillGridLines(at.x, at.y, cell.x, cell.y, range_min, range_max, attack_height, linetype, bHeightBonus, mGridLines!);
            return mGridLines!.Contains(cell);
        }
    }

    public GridMap<bool> CreateScopeGridMap(Unit self, int selfX, int selfY, int targetX, int targetY, SkillData skill)
    {
        var result = NewMap();
        return CreateScopeGridMap(self, selfX, selfY, targetX, targetY, skill, ref result);
    }

    public GridMap<bool> CreateScopeGridMap(Unit self, int selfX, int selfY, int targetX, int targetY, SkillData skill, ref GridMap<bool> result,
        bool keeped = false) =>
        CreateScopeGridMap(self, selfX, selfY, targetX, targetY, self.GetAttackRangeMin(skill), self.GetAttackRangeMax(skill),
            self.GetAttackScope(skill), self.GetAttackHeight(skill), skill.SkillParam.select_scope, ref result, keeped, skill.TeleportType);

    /// <summary>The area of a trap.</summary>
    public GridMap<bool>? CreateScopeGridMap(int gx, int gy, ESelectType shape, int scope, int height)
    {
        if (CurrentMap is null) return null;
        var result = NewMap();
        // A trap has no user, so self is null and the test for a big unit's body never drops a
        // cell. The ranges of 0 are placeholders for the shooter's values.
        return CreateScopeGridMap(null, 0, 0, gx, gy, 0, 0, scope, height, shape, ref result);
    }

    public GridMap<bool> CreateScopeGridMap(Unit? self, int selfX, int selfY, int targetX, int targetY, int range_min, int range_max, int scope,
        int enable_height, ESelectType scopetype, ref GridMap<bool> result, bool keeped = false, eTeleportType teleport_type = eTeleportType.None)
    {
        if (result is null)
        {
            DebugUtility.LogError("CreateScopeGridMap:必須情報のGridMapがnull");
            return null!;
        }
        var work = keeped ? new GridMap<bool>(result.w, result.h) : result;
        work.fill(false);
        bool laser = SkillParam.IsTypeLaser(scopetype);
        // A beam without width covers nothing. The caller gets an empty map back, or with keeped
        // the map as it was.
        if (scope < 1 && laser) return result;
        var from = GetUnitGridPosition(selfX, selfY);
        // A skill that teleports its user afterwards strikes around the place where the user
        // stood, not around the cell aimed at.
        var at = teleport_type == eTeleportType.AfterSkill ? from : GetUnitGridPosition(targetX, targetY);
        // A scope below 1 means the aimed cell alone. All is let through, because it fills the map
        // whatever the scope is.
        if (scope < 1 && scopetype != ESelectType.All) SetGridMap(work, targetX, targetY);
        else MarkScope(from, at, scopetype, range_min, range_max, scope, work);
        // Height is compared with the shooter's cell for beams and with the centre of the area for
        // other shapes. If that cell is off the map, nothing is filtered.
        if ((laser ? from : at) is { } centre)
        {
            Unmark(work, cell => !CheckEnableAttackHeight(centre, cell, enable_height) || cell.IsDisableStopped ||
                self is { IsNormalSize: false } && self.CheckCollisionDirect(selfX, selfY, cell.x, cell.y));
        }
        // This comes after the filter, so that the landing cell stays marked even where its height
        // would have ruled it out.
        if (teleport_type == eTeleportType.AfterSkill) SetGridMap(work, targetX, targetY); // the user lands there
        if (keeped)
            for (int i = 0; i < work.data.Length; i++) result.data[i] |= work.data[i];
        return result;
    }

    /// <summary>Every cell that the unit can aim at, from where it stands or from wherever it can still go.</summary>
    public GridMap<bool> CreateSkillRangeMapAll(Unit self, SkillData skill, bool is_move)
    {
        var result = NewMap();
        // A unit that has moved, or cannot, aims from its present cell only. The map is still
        // empty here, so adding gives the same as replacing.
        if (!is_move || self.IsUnitFlag(EUnitFlag.Moved) || !self.IsEnableMoveCondition())
            return CreateSelectGridMap(self, self.x, self.y, skill, ref result, keeped: true);
        var moves = CreateMoveMap(self);
        for (int x = 0; x < moves.w; x++)
            for (int y = 0; y < moves.h; y++)
                if (moves.get(x, y) >= 0) CreateSelectGridMap(self, x, y, skill, ref result, keeped: true);
        return result;
    }

    /// <param name="movcount">How far the unit goes; below 1, as far as it still can in its turn.</param>
    public GridMap<int> CreateMoveMap(Unit self, int movcount = 0)
    {
        var result = new GridMap<int>(CurrentMap!.Width, CurrentMap.Height);
        UpdateMoveMap(self, result, movcount < 1 ? MoveReach(self) : movcount);
        return result;
    }

    /// <summary>Every cell that the unit can aim at, with all that would be hit there.</summary>
    public GridMap<bool> CreateSkillScopeMapAll(Unit self, SkillData skill, bool is_move, bool is_scope = true)
    {
        var range = CreateSkillRangeMapAll(self, skill, is_move);
        // For beam scopes the range map itself is the answer, and is_scope makes no difference.
        if (SkillParam.IsTypeLaser(skill.SkillParam.select_scope)) return range;
        // The loop reads range while the areas go into the copy. On a single map, cells that were
        // merely hit would be taken for cells to aim at, and the area would keep growing.
        var result = range.clone();
        if (!is_scope) return result;
        for (int x = 0; x < range.w; x++)
            for (int y = 0; y < range.h; y++)
                if (range.get(x, y)) CreateScopeGridMap(self, x, y, x, y, skill, ref result, keeped: true);
        return result;
    }

    private void MarkSelection(Grid at, ESelectType type, int min, int max, int reach, int scope, GridMap<bool> work)
    {
        if (SkillParam.IsTypeLaser(type))
        {
            for (int i = 0; i < Unit.DIRECTION_MAX; i++)
            {
                var next = CurrentMap![at.x + Unit.DIRECTION_OFFSETS[i, 0], at.y + Unit.DIRECTION_OFFSETS[i, 1]];
                // All directions draw into one map, so clear is false here, while MarkScope draws
                // a single beam and passes true. Beams get the plain max, without the height bonus
                // in reach.
                MarkLaser(at, next, type, min, max, scope, work, clear: false);
            }
            return;
        }
        if (type == ESelectType.All) work.fill(true);
        else MarkShape(at, type, min, reach, work);
    }

    private void MarkShape(Grid at, ESelectType type, int min, int max, GridMap<bool> work)
    {
        switch (type)
        {
            case ESelectType.Diamond: CreateGridMapDiamond(at, min, max, work); break;
            case ESelectType.Square: CreateGridMapSquare(at, min, max, work); break;
            case ESelectType.Bishop: CreateGridMapBishop(at, min, max, work); break;
            case ESelectType.Horse: CreateGridMapHorse(at, min, max, work); break;
            // Any shape without a case of its own becomes a cross, also when MarkScope passes on a
            // type that it does not know.
            default: CreateGridMapCross(at, min, max, work); break;
        }
    }

    private void MarkScope(Grid? from, Grid? at, ESelectType type, int min, int max, int scope, GridMap<bool> work)
    {
        if (SkillParam.IsTypeLaser(type))
        {
            MarkLaser(from, at, type, min, max, scope, work, clear: true);
            return;
        }
        if (type == ESelectType.All)
        {
            work.fill(true);
            return;
        }
        if (at is null) return;
        // The centre is marked before the shape is drawn, so it belongs to the area whatever the
        // shape adds. It must exist, hence the null check before it.
        SetGridMap(work, at.x, at.y);
        switch (type)
        {
            case ESelectType.Wall: CreateGridMapWall(from, at, 0, scope, work); break;
            case ESelectType.WallPlus: CreateGridMapWallPlus(from, at, 0, scope, work); break;
            case ESelectType.Victory: CreateGridMapVictory(from, at, 0, scope, work); break;
            case ESelectType.SquareOutline:
                CreateGridMapSquare(at, 0, scope, work);
                // The square is drawn with its centre, and the centre alone is taken out again,
                // which also undoes the mark set before the switch.
                work.set(at.x, at.y, false);
                break;
            default: MarkShape(at, type, 0, scope, work); break;
        }
    }

    // The plain beam always clears the map when it misses its aim.
    private void MarkLaser(Grid? from, Grid? at, ESelectType type, int min, int max, int scope, GridMap<bool> work, bool clear)
    {
        switch (type)
        {
            case ESelectType.LaserSpread: CreateGridMapLaserSpread(from, at, min, max, work, clear); break;
            case ESelectType.LaserWide: CreateGridMapLaserWide(from, at, min, max, work, clear); break;
            case ESelectType.LaserTwin: CreateGridMapLaserTwin(from, at, min, max, work, clear); break;
            case ESelectType.LaserTriple: CreateGridMapLaserTriple(from, at, min, max, work, clear); break;
            default: CreateGridMapLaser(from, at, min, max, scope, work); break;
        }
    }

    private void Unmark(GridMap<bool> work, Func<Grid, bool> drop)
    {
        foreach (var (x, y) in new MarkedCells(work))
            if (CurrentMap![x, y] is { } cell && drop(cell)) work.set(x, y, false);
    }
}

/*
 * Turns an aimed skill into the list of units it reaches. GetExecuteSkillLineTarget leads: it
 * traces the line to the aim, lets ShootStraight or ShootArc find who is met on the way, then
 * searches the area around the cell where the shot ended. UnitHitAt tells who is on a cell, and
 * CheckSkillTarget whether the skill applies to them. mGridLines and mScopeMap are shared work
 * space that later calls overwrite, so their content must not be kept.
 */
namespace VIDA;

/// <summary>Whom an aimed skill reaches.</summary>
public sealed partial class BattleCore
{
    /// <summary>The way of a shot: whom it hit and where it ended.</summary>
    public sealed class ShotTarget
    {
        /// <summary>
        /// In the order in which the shot met them. A shot that does not pierce has its one victim
        /// here too, and nobody has been checked against the skill's kind of target yet.
        /// </summary>
        public List<Unit> piercers = [];
        /// <summary>
        /// The aimed cell, unless a wall or a unit stopped the shot earlier.
        /// </summary>
        public Grid? end;

        /// <summary>Launch angle of a lobbed shot, in degrees.</summary>
        public double rad;
        public double height;
    }

    public List<Unit> SearchTargetsInGridMap(Unit self, SkillData? skill, GridMap<bool> areamap, List<Unit>? targets = null)
    {
        targets ??= new List<Unit>(mOrder.Count);
        // A list that is passed in loses its old content and is returned itself.
        targets.Clear();
        for (int x = 0; x < areamap.w; x++)
        {
            for (int y = 0; y < areamap.h; y++)
            {
                if (!areamap.get(x, y) || UnitHitAt(GetUnitGridPosition(x, y), self, skill, withSelf: true) is not { } unit) continue;
                // A big unit turns up on several marked cells but is listed once. Without a skill
                // everybody found counts.
                if (!targets.Contains(unit) && (skill is null || CheckSkillTarget(self, unit, skill))) targets.Add(unit);
            }
        }
        return targets;
    }

    public List<Unit> CreateAttackTargets(Unit self, SkillData skill, bool is_move)
    {
        var targets = SearchTargetsInGridMap(self, skill, CreateSkillScopeMapAll(self, skill, is_move, false));
        // When a unit forces the aim, it alone remains and the wishes of the AI are not asked.
        if (!ReflectForcedTargeting(self, self.x, self.y, skill, ref targets))
            targets.RemoveAll(target => !CheckSkillTargetAI(self, target, skill));
        return targets;
    }

    /// <summary>Leaves only the unit that forces this one to aim at it.</summary>
    public bool ReflectForcedTargeting(Unit? self, int sx, int sy, SkillData? skill, ref List<Unit> targets)
    {
        if (self?.FtgtFromActiveUnit is not { } forcing || skill is not { IsForcedTargetingSkillEffect: true } || targets is null) return false;
        // A forcing unit out of the skill's reach changes nothing, and the list stays whole.
        if (!targets.Contains(forcing) || !IsValidForcedTargeting(self, sx, sy, skill)) return false;
        targets.RemoveAll(target => target != forcing);
        return true;
    }

    /// <summary>Whether the AI would want to hit a unit with a skill that could hit anybody.</summary>
    public bool CheckSkillTargetAI(Unit self, Unit target, SkillData skill)
    {
        if (!CheckSkillTarget(self, target, skill)) return false;
        // A teleport skill aimed at an empty cell also counts as open to anybody when its teleport
        // target is.
        bool anybody = skill.Target is ESkillTarget.UnitAll or ESkillTarget.NotSelf ||
            skill is { Target: ESkillTarget.GridNoUnit, TeleportType: not eTeleportType.None, TeleportTarget: ESkillTarget.UnitAll or ESkillTarget.NotSelf };
        if (!anybody) return true;
        bool enemy = CheckEnemySide(self, target);
        return skill.EffectType switch
        {
            SkillEffectTypes.Heal or SkillEffectTypes.Buff or SkillEffectTypes.Revive or SkillEffectTypes.Shield or
                SkillEffectTypes.CureCondition or SkillEffectTypes.GemsGift or SkillEffectTypes.Protect or SkillEffectTypes.RateHeal => !enemy,
            SkillEffectTypes.Teleport or SkillEffectTypes.Changing or SkillEffectTypes.Throw => true,
            SkillEffectTypes.GemsIncDec => skill.EffectValue > 0 ? !enemy : enemy,
            _ => enemy,
        };
    }

    /// <summary>Adds everybody whom the skill hits when aimed at a cell, on the way and around.</summary>
    public void GetExecuteSkillLineTarget(Unit self, int target_x, int target_y, SkillData skill, ref List<Unit>? targets, out ShotTarget? shot)
    {
        targets ??= new List<Unit>(Enemys?.Count ?? 0);
        shot = null;
        mGridLines!.Clear();
        var aim = GetUnitGridPosition(target_x, target_y);
        if (aim is not null && (target_x != self.x || target_y != self.y) && skill.CheckGridLineSkill())
        {
            // A skill for units that would hit nobody ends here without targets. One that is
            // already being cast goes on, even if its aim has emptied since.
            if (skill.CheckUnitSkillTarget() && skill != self.CastSkill && !HitsAnybody(self, aim, skill)) return;
            GetSkillGridLines(self, target_x, target_y, skill, mGridLines);
            if (skill.LineType is ELineType.Direct or ELineType.Stab) shot = ShootStraight(self, aim, skill);
            else if (skill.LineType == ELineType.Curved) shot = ShootArc(self, aim, skill);
            // A curved shot hits those on its way only if it also passes through the unit on the
            // aimed cell. The shot is still returned, and its end still sets the middle of the
            // area.
            if (shot is not null && (skill.LineType != ELineType.Curved || ReachesAim(shot, aim, self, skill))) AddNew(targets, shot.piercers);
            // Only units on the aimed cell are checked against the skill; those struck on the way
            // stay in.
            targets.RemoveAll(unit => unit.CheckCollision(target_x, target_y) && !CheckSkillTarget(self, unit, skill));
        }
        else if (UnitHitAt(aim, self, skill, withSelf: true) is { } unit && CheckSkillTarget(self, unit, skill) &&
            skill.SkillParam.select_scope != ESelectType.SquareOutline)
            AddNew(targets, [unit]);

        if (!skill.IsAreaSkill()) return;
        // A shot that was stopped early spreads its area from where it stopped, not from the aim.
        var centre = shot?.end ?? aim;
        if (centre is null) return;
        mScopeMap ??= NewMap();
        CreateScopeGridMap(self, self.x, self.y, centre.x, centre.y, skill, ref mScopeMap);
        // A laser that misses its middle cell hits nobody, whichever way the shape was asked to
        // clear itself.
        if (SkillParam.IsTypeLaser(skill.SkillParam.select_scope) && !mScopeMap.get(centre.x, centre.y)) mScopeMap.fill(false);
        AddNew(targets, SearchTargetsInGridMap(self, skill, mScopeMap));
    }

    /// <summary>Moves an aim at a big unit to that of its cells which the skill can reach.</summary>
    public (int X, int Y) GetValidGridForSkillRange(Unit? unit, int sx, int sy, SkillData? skill, int gx, int gy)
    {
        if (unit is null || skill is null || FindUnitAtGrid(gx, gy) is not { IsNormalSize: false } big) return (gx, gy);
        mScopeMap ??= NewMap();
        // If the area already touches the big unit, the aim is good as it is.
        if (skill.IsAreaSkill() && IsTargetUnitForGridMap(big, CreateScopeGridMap(unit, sx, sy, gx, gy, skill, ref mScopeMap))) return (gx, gy);
        var range = CreateSelectGridMap(unit, sx, sy, skill);
        if (range.get(gx, gy, false)) return (gx, gy);
        for (int i = 0; i < big.SizeX * big.SizeY; i++)
        {
            // Cells are tried from the middle outwards and the first in range wins. A unit that is
            // not square has offset (0, 0) throughout, so only its own cell is tried.
            var (dx, dy) = GetBigUnitOffsetPos(big, i);
            if (range.get(big.x + dx, big.y + dy, false)) return (big.x + dx, big.y + dy);
        }
        return (gx, gy);
    }

    /// <summary>The unit that a skill meets on a cell: whoever stands there, or a thing that it can break.</summary>
    private Unit? UnitHitAt(Grid? cell, Unit self, SkillData? skill, bool withSelf = false)
    {
        // A standing unit comes before a breakable thing. The user is skipped unless withSelf is
        // set, as a shot starts from its cell.
        if (FindUnitAtGrid(cell) is { } unit && (withSelf || unit != self)) return unit;
        return FindGimmickAtGrid(cell) is { } gimmick && IsTargetBreakUnit(self, gimmick, skill) ? gimmick : null;
    }

    private bool HitsAnybody(Unit self, Grid aim, SkillData skill)
    {
        // For a single cell the user does not count as somebody hit, but within an area it does.
        if (!skill.IsAreaSkill()) return UnitHitAt(aim, self, skill) is { } unit && CheckSkillTarget(self, unit, skill);
        mScopeMap ??= NewMap();
        return SearchTargetsInGridMap(self, skill, CreateScopeGridMap(self, self.x, self.y, aim.x, aim.y, skill, ref mScopeMap)).Count > 0;
    }

    private static void AddNew(List<Unit> targets, List<Unit> more)
    {
        foreach (var unit in more)
            if (!targets.Contains(unit)) targets.Add(unit);
    }

    private ShotTarget ShootStraight(Unit self, Grid aim, SkillData skill)
    {
        var shot = new ShotTarget { end = aim };
        foreach (var cell in mGridLines!)
            if (!Strike(shot, cell, self, skill)) break;
        return shot;
    }

    /// <summary>Lets a shot meet what is on a cell; false when it goes no further.</summary>
    private bool Strike(ShotTarget shot, Grid cell, Unit self, SkillData skill)
    {
        var standing = FindUnitAtGrid(cell);
        // A wall stops the shot only where nobody else stands on it; otherwise that unit is met
        // first.
        if ((standing is null || standing == self) && IsWall(cell))
        {
            shot.end = cell;
            return false;
        }
        // A jumping unit is passed by unless the skill's TargetEx allows for it.
        if (UnitHitAt(cell, self, skill) is not { } unit || unit.IsJump && skill.SkillParam.TargetEx == eSkillTargetEx.None) return true;
        if (!shot.piercers.Contains(unit)) shot.piercers.Add(unit);
        if (skill.IsPierce()) return true;
        shot.end = cell;
        return false;
    }

    private bool ReachesAim(ShotTarget shot, Grid aim, Unit self, SkillData skill) =>
        UnitHitAt(aim, self, skill) is { } unit && shot.piercers.Contains(unit);

    // Tries flat arcs before steep ones and takes the one that ends nearest to the aim.
    [Fractions]
    private ShotTarget? ShootArc(Unit self, Grid aim, SkillData skill)
    {
        var from = GetUnitGridPosition(self)!;
        double highest = Math.Max(from.height, 0);
        foreach (var cell in mGridLines!) highest = Math.Max(highest, cell.height);
        // The apex must clear the highest ground on the way: from height 3 with cells up to 5 it
        // starts at 6, and with nothing above 3 it starts at 5.
        double lowest = highest <= from.height ? highest + 2 : highest + 1;
        int extra = self.GetAttackHeight() + 2;
        var shots = new List<ShotTarget>();
        for (int floor = 0; floor < BodyFloors(aim); floor++)
        {
            // With an attack height of 3, extra is 5, so up to six arcs are tried for each floor
            // of the target's body.
            for (int d = 0; d <= extra; d++)
            {
                var shot = Lob(self, from, aim, skill, floor, lowest + d);
                shots.Add(shot);
                if (shot.end == aim) break;
            }
        }
        MySort.Sort(shots, (a, b) => CalcGridDistance(a.end, aim) - CalcGridDistance(b.end, aim));
        var target = UnitHitAt(aim, self, skill);
        bool reachable = target is not null && (!target.IsJump || skill.SkillParam.TargetEx != eSkillTargetEx.None);
        // The first arc that meets the target is preferred; failing that, the one that ended
        // nearest, or null when no arc was tried.
        return (reachable ? shots.Find(shot => shot.piercers.Contains(target!)) : null) ?? shots.FirstOrDefault();
    }

    [Fractions]
    private ShotTarget Lob(Unit self, Grid from, Grid aim, SkillData skill, int floor, double apex)
    {
        // The aim must not be the user's own cell, since distance is a divisor below.
        double ax = aim.x - from.x, ay = aim.y - from.y, distance = Math.Sqrt(ax * ax + ay * ay);
        // Falling from height h gives a speed whose square is 2 * 9.8 * h, hence 19.6. On level
        // ground at height 0 with apex 5 both are 98, so up and down are about 9.9 and the flight
        // lasts about 2.02.
        double rise = (apex - (from.height - 2 * floor - aim.height)) * 19.6, fall = apex * 19.6;
        double up = rise > 0 ? Math.Sqrt(rise) : 0, down = fall > 0 ? Math.Sqrt(fall) : 0;
        double time = (up + down) / 9.8, along = distance / time;
        double speed = rise + along * along > 0 ? Math.Sqrt(rise + along * along) : 0;
        // The launch slope is up over along, which equals up * time over distance, so sine * speed
        // gives back the upward speed.
        double sine = Sine(up * time, distance);
        var shot = new ShotTarget { rad = Degrees(up * time, distance), height = apex + floor, end = aim };
        foreach (var cell in mGridLines!)
        {
            double dx = cell.x - from.x, dy = cell.y - from.y;
            // Time runs in step with the ground covered and stops at the landing, also for cells
            // farther off than the aim.
            double t = time / distance * Math.Min(Math.Sqrt(dx * dx + dy * dy), distance);
            double y = sine * speed * t - 0.5 * 9.8 * t * t;
            double ground = cell.height - from.height - 0.01;
            // Hitting the ground ends the shot without changing end, so end alone does not prove
            // that it arrived; ReachesAim asks piercers instead.
            if (y < ground) break;
            // The top floor of a body counts half: one floor gives half a floor height, two give
            // one and a half. A shot above that flies over.
            int body = BattleMap.MAP_FLOOR_HEIGHT / 2 + BattleMap.MAP_FLOOR_HEIGHT * (BodyFloors(cell) - 1);
            if (y < ground + body && !Strike(shot, cell, self, skill)) break;
        }
        return shot;
    }

    /// <summary>Of the angle of a slope. A root is rounded alike on all machines, which angles are not.</summary>
    [Fractions]
    private static double Sine(double rise, double run) => rise / Math.Sqrt(rise * rise + run * run);

#pragma warning disable TES002 // Only the picture of the shot depends on it.
    private static double Degrees(double rise, double run) => Math.Atan(rise / run) * 180 / Math.PI;
#pragma warning restore TES002
}

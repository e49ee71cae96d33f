namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Takes a unit without HP from the field, unless it changes or revives, and lets a reserve take its place.</summary>
    public void Dead(Unit? killer, Unit unit, DeadTypes type, LogSkill? log = null, bool is_resume = false)
    {
        if (unit.IsUnitFlag(EUnitFlag.EntryDead)) return;
        unit.SetUnitFlag(EUnitFlag.EntryDead, true);
        if (!is_resume && DeadSkill(unit)) return;
        var revival = GetSkillRevival(unit);
        if (revival is null) CountKill(killer, unit);
        else if (IsBattleFlag(EBattleFlag.IsUseSkill)) unit.SetUseSkillFlag(EUseSkillFlag.IsRevival, true);
        if (!unit.IsDead) return;

        (Logs.Last as LogDead ?? Log<LogDead>()).Add(unit, type, revival is not null);
        unit.ForceDead();
        if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) DtuDead(unit);
        if (revival is null) GridEventStart(killer, unit, EEventTrigger.Dead);
        else UseRevivalSkill(unit, revival, log?.skill);

        bool replaced = unit.IsPartyMember && unit != Friend && !unit.IsNPC && GetQuestResult() == QuestResult.Pending;
        if (revival is not null || replaced)
        {
            var next = revival is not null ? unit : GetSubMemberFirst(IsMultiPlay ? unit.OwnerPlayerIndex : -1);
            if (next is not null) Replace(unit, next, log, is_resume);
        }
        if (revival is not null) SkillRevivalExecute(revival, unit);
        else
        {
            GimmickEventDeadCount(killer, unit);
            UpdateGimmickEventTrick();
            UpdateEntryTriggers(UnitEntryTypes.DeadEnemy, unit);
            // Forms that it had taken go too: without it, a battle that is taken up again could not make them.
            if (unit.IsUnitFlag(EUnitFlag.CreatedBreakObj | EUnitFlag.InfinitySpawn))
                foreach (var list in new[] { Enemys, mAllUnits, mUnits }) list?.RemoveAll(other => DtuFindOrgUnit(other) == unit);
        }
        WeatherData.CurrentWeatherData?.UnitDeadWeatherRelease(mUnits, mClockTimeTotal, CurrentRand);
    }

    /// <summary>Lets a dying unit turn into another one instead.</summary>
    public bool DeadSkill(Unit? unit)
    {
        if (unit is null || !unit.IsDead) return false;
        bool changed = false;
        foreach (var skill in unit.BattleSkills.ToArray())
        {
            if (skill.Timing != ESkillTiming.Dead || !skill.IsTransformSkill() || SearchTransformUnit(unit) is not { } next) continue;
            var log = NewSkillLog(unit, skill, unit.x, unit.y);
            log.SetSkillTarget(unit, next);
            ExecuteSkill(ESkillTiming.Dead, log, skill);
            changed = true;
        }
        return changed;
    }

    public SkillData? GetSkillRevival(Unit unit) => IsSkillRevivalCondition(unit) ? unit.GetSkillRevival() : null;

    /// <summary>Makes a unit ready to come back.</summary>
    public void UseRevivalSkill(Unit target, SkillData? revivalSkill, SkillData? skill)
    {
        if (revivalSkill is null) return;
        foreach (var unit in mPlayer)
        {
            if (unit.IsSub || unit.IsDead) continue;
            unit.UpdateBuffEffects();
            unit.CalcCurrentStatus(false, false);
        }
        foreach (var caster in mUnits)
            if (caster.CastSkill is not null && caster.UnitTarget == target)
                (caster.UnitTarget, caster.GridTarget) = (null, GetUnitGridPosition(target));
        target.RevivalInit();
        if (revivalSkill.SkillRevival is { IsCT: true } revival) target.ChargeTime = revival.CT;
        target.SetSkillRevivalList(revivalSkill, skill?.AttackDetailType ?? AttackDetailTypes.MAX);
        target.InitializeSkillUseCount();
        if (target == CurrentUnit) target.SetCommandMoved();
    }

    public void SkillRevivalExecute(SkillData? revivalSkill, Unit? target)
    {
        if (revivalSkill is null || target is null || Unit.GetSkillRevivalExecute(revivalSkill) is not { Timing: ESkillTiming.Dead } skill) return;
        if (!CheckSkillCondition(target, skill)) return;
        var log = NewSkillLog(target, skill, target.x, target.y);
        log.SetSkillTarget(target, target);
        ExecuteSkill(ESkillTiming.Dead, log, skill);
    }

    /// <summary>Leads a fallen form back to the unit that it was, and takes that from the field.</summary>
    public Unit? DtuDead(Unit? unit)
    {
        if (unit is null || !unit.IsDead || !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) return null;
        unit.SetUnitFlag(EUnitFlag.EntryDead, false);
        unit.CurrentStatus.param.hp = 1;
        var origin = unit;
        for (var form = DtuCancelTransform(unit); form is not null; form = DtuCancelTransform(form))
        {
            origin = form;
            if (form.DtuFromUnit is null) break;
        }
        origin.ForceDead();
        return origin;
    }

    public void ResumeDead(Unit target) => Dead(null, target, DeadTypes.Damage, null, true);

    public Unit? GetSubMemberFirst(int owner) =>
        mPlayer.Find(unit => unit.IsSub && !unit.IsDead && unit != Friend && (owner == -1 || unit.OwnerPlayerIndex == owner));

    /// <summary>
    /// The nearest cell where a unit can stand alone; its own when that is free. Units of the second list hold their cells even
    /// when dead, so that several can be placed together.
    /// </summary>
    public Grid? GetCorrectDuplicatePosition(Unit unit, List<Unit>? exceptUnits = null)
    {
        var own = GetUnitGridPosition(unit);
        if (own is null) return null;
        var map = CurrentMap!;
        bool fits = unit.IsNormalSize || map.CheckEnableMove(unit, own, false, false);
        if (fits && !mUnits.Exists(other => other != unit && Meets(other, own))) return own;
        int reach = Math.Max(map.Width, map.Height), nearest = int.MaxValue;
        Grid? best = null;
        for (int dy = -reach; dy <= reach; dy++)
        {
            for (int dx = Math.Abs(dy) - reach; dx <= reach - Math.Abs(dy); dx++)
            {
                if (map[unit.x + dx, unit.y + dy] is not { } cell || CalcGridDistance(own, cell) >= nearest) continue;
                if (!map.CheckEnableMove(unit, cell, false, false) || mUnits.Exists(other => Blocks(other, cell))) continue;
                (best, nearest) = (cell, CalcGridDistance(own, cell));
            }
        }
        if (best is null) DebugUtility.LogError("空きグリッドが見つからなかった"); // callers leave the unit where it is
        return best;

        bool Excepted(Unit other) => exceptUnits?.Contains(other) == true;

        bool Blocks(Unit other, Grid cell) => !other.IsGimmick && other != unit && !other.IsSub && other.IsEntry &&
            (!other.IsDead || Excepted(other)) && Meets(other, cell);

        // The map names one unit for a cell, and that may be this one: so all cells of a big unit are asked here.
        bool Meets(Unit other, Grid cell) => unit.Footprint().Any(at => other.CheckCollision(cell.x + at.X, cell.y + at.Y, !Excepted(other)));
    }

    private void CountKill(Unit? killer, Unit unit)
    {
        if (unit.Side == EUnitSide.Enemy)
        {
            mMaxKillstreak = Math.Max(mMaxKillstreak, ++mKillstreak);
            string iname = unit.UnitParam.iname;
            int streak = mTargetKillstreakDict[iname] = mTargetKillstreakDict.GetValueOrDefault(iname) + 1;
            mMaxTargetKillstreakDict[iname] = Math.Max(mMaxTargetKillstreakDict.GetValueOrDefault(iname, streak), streak);
        }
        if (killer is not null && killer != unit) killer.KillCount++;
    }

    private void Replace(Unit fallen, Unit next, LogSkill? log, bool is_resume)
    {
        bool reserve = next != fallen;
        var free = GetCorrectDuplicatePosition(fallen);
        if (reserve) (next.initX, next.initY) = (fallen.initX, fallen.initY);
        else
        {
            var others = log?.targets.ConvertAll(static entry => entry.target);
            if (log?.FindTarget(next) is { } entry)
            {
                entry.BattleMapResetGrid = GetUnitGridPosition(next);
                (log.camera_pos, log.IsSetCameraPos) = (new IntVector2 { x = next.x, y = next.y }, true);
            }
            (next.x, next.y) = (next.initX, next.initY);
            free = GetCorrectDuplicatePosition(next, others);
        }
        if (free is not null) (next.x, next.y) = (free.x, free.y);
        next.Direction = fallen.Direction;
        if (reserve && !is_resume)
        {
            next.IsSub = false;
            next.SetUnitFlag(EUnitFlag.Reinforcement, true);
        }
        Log<LogUnitEntry>().self = next;
        if (reserve) TrickActionEndEffect(next, true, true);
        BeginBattlePassiveSkill(next);
        next.UpdateBuffEffects();
        next.CalcCurrentStatus(false, false);
        next.CurrentStatus.param.hp = next.MaximumStatus.param.hp;
        if (reserve)
        {
            TakeTowerDamage(next);
            next.InitializeSkillUseCount();
            foreach (var other in mPlayer)
            {
                if (!other.IsSub || other.IsDead || other == Friend) continue;
                other.UpdateBuffEffects();
                other.CalcCurrentStatus(false, false);
                other.CurrentStatus.param.hp = other.MaximumStatus.param.hp;
                TakeTowerDamage(other);
            }
        }
        UseAutoSkills(next);
    }

    // In a tower, wounds last from floor to floor.
    private void TakeTowerDamage(Unit unit)
    {
        var status = unit.CurrentStatus.param;
        if (IsTower) status.hp = Math.Max(status.hp - GameManager.Instance.TowerResuponse.GetUnitDamage(unit.UnitData), 1);
        status.mp = (short)unit.GetStartGems();
    }
}

namespace VIDA;

/// <summary>What happens by itself between two turns.</summary>
public sealed partial class BattleCore
{
    public bool UseAutoSkills()
    {
        bool fired = false;
        foreach (var unit in mAllUnits.ToArray()) fired |= UseAutoSkills(unit);
        return fired;
    }

    /// <summary>Fires the automatic skills of a unit that has come to the field, once.</summary>
    public bool UseAutoSkills(Unit unit)
    {
        if (!unit.IsUnitFlag(EUnitFlag.Entried) || unit.IsSub || unit.IsUnitFlag(EUnitFlag.TriggeredAutoSkills)) return false;
        unit.SetUnitFlag(EUnitFlag.TriggeredAutoSkills, true);
        bool fired = false;
        foreach (var skill in unit.BattleSkills.ToArray())
        {
            if (skill.Timing != ESkillTiming.Auto || skill.Condition == ESkillCondition.MapEffect && !MapEffectAllows(skill)) continue;
            UseSkill(unit, unit.x, unit.y, skill, is_call_auto_skill: true);
            fired = true;
        }
        return fired;
    }

    private bool MapEffectAllows(SkillData skill) =>
        GameManager.Instance.GetMapEffectParam(mQuestParam?.MapEffectId)?.IsValidSkill(skill.SkillID) == true;

    /// <summary>Fires the skills that units keep for a certain state of health.</summary>
    public bool UpdateSkillAutoHpJudge()
    {
        SetBattleFlag(EBattleFlag.IsAutoHpJudge, true);
        bool fired = false;
        foreach (var unit in mAllUnits.ToArray())
        {
            if (!IsInPlay(unit) || unit.IsSub || unit.IsJump) continue;
            if (unit.IsUnitCondition(EUnitCondition.Stone) || unit.IsUnitCondition(EUnitCondition.Stop) || unit.IsUnitCondition(EUnitCondition.Freeze)) continue;
            foreach (var source in unit.GetSkillAutoHpJudge())
            {
                if (!IsInPlay(unit)) break; // the one before changed it into another
                string iname = unit.GetAutoHpJudgeSkill(source);
                if (string.IsNullOrEmpty(iname)) continue;
                var skill = NewSkill(iname);
                if (skill.Timing != ESkillTiming.AutoHpJudge || !CheckSkillCondition(unit, skill)) continue;
                var log = LogOwnSkill(unit, skill);
                log.SetSkillTarget(unit, unit);
                ExecuteSkill(ESkillTiming.AutoHpJudge, log, skill);
                fired = true;
            }
        }
        SetBattleFlag(EBattleFlag.IsAutoHpJudge, false);
        return fired;
    }

    /// <summary>Breaks the things that were set up only for a time.</summary>
    public void CheckBreakObjKill()
    {
        foreach (var unit in mUnits.ToArray())
        {
            if (unit.IsDead || !unit.IsBreakObj || string.IsNullOrEmpty(unit.CreateBreakObjId)) continue;
            if (GameManager.Instance.MasterParam.GetBreakObjParam(unit.CreateBreakObjId) is not { AliveClock: not 0 and var life }) continue;
            if (mClockTimeTotal < life + unit.CreateBreakObjClock) continue;
            unit.CurrentStatus.param.hp = 0;
            Dead(null, unit, DeadTypes.Damage);
        }
    }

    public bool UpdateEntryByInfinitySpawn(List<Unit> units)
    {
        if (CurrentMap?.InfinitySpawnMgr is not { } manager) return false;
        manager.RefreshSpawnEnemyUnits(units);
        bool entered = false;
        foreach (var spawn in manager.InfinitySpawnGroups.SelectMany(static group => group.InfinitySpawns).ToArray())
        {
            foreach (int index in spawn.ReserveUnitIndexList.ToArray())
            {
                if (CreateInfinitySpawnUnit("", spawn.x, spawn.y, spawn.dir, spawn.group, index, false) is not { } unit) continue;
                BeginBattlePassiveSkill(unit);
                Log<LogUnitEntry>().self = unit;
                entered = true;
            }
        }
        return entered;
    }

    internal static SkillData NewSkill(string iname)
    {
        var skill = new SkillData();
        skill.Setup(iname, 1, 1);
        return skill;
    }

    private LogSkill LogOwnSkill(Unit unit, SkillData skill)
    {
        var log = Log<LogSkill>();
        log.self = unit;
        log.skill = skill;
        log.pos = new IntVector2(unit.x, unit.y);
        log.is_append = !skill.IsCutin();
        return log;
    }
}

namespace VIDA;

/// <summary>Wounds that wait: bombs that go off, and slow harm.</summary>
public sealed partial class BattleCore
{
    public bool ExecuteCondBomb(Unit unit) => ExecuteCondInternal(unit, EUnitCondition.Bomb, false);

    public void ClearForceBombTarget() => mForceBombTargetList.Clear();

    /// <summary>Deals what a condition has in store for the unit. True when it dies of it.</summary>
    public bool ExecuteCondInternal(Unit? unit, EUnitCondition cond, bool force_bomb)
    {
        if (unit is null || !unit.IsUnitCondition(cond)) return false;
        int total = 0;
        Unit? killer = null;
        List<LogCondDamage.Data> parts = [];
        foreach (var wound in unit.CondAttachments)
        {
            if (wound.Condition != cond || wound.IsPassive || wound.Damage < 1) continue;
            if (cond == EUnitCondition.Bomb)
            {
                if (force_bomb) wound.turn = 0;
                else if (wound.turn != 1) continue;
            }
            total += wound.Damage;
            if (parts.Find(part => part.From == wound.user) is { } known) known.AddDamage(wound.Damage);
            else parts.Add(new LogCondDamage.Data(wound.user, wound.Damage));
            if (killer is null && total >= unit.CurrentStatus.param.hp) killer = wound.user;
        }
        if (total > 0)
        {
            unit.Damage(total, true);
            GimmickEventHpLower(unit);
            DamageReflectMission(unit, total);
            var log = Log<LogCondDamage>();
            log.self = unit;
            log.condition = cond;
            log.damage = total;
            log.dead_grid = GetUnitGridPosition(unit);
            log.DamageList = parts;
        }
        if (!unit.IsDead) return false;
        if (!CheckGuts(unit))
        {
            Dead(killer, unit, DeadTypes.Damage);
            TrySetBattleFinisher(killer);
            return true;
        }
        unit.Heal(1);
        CountTurns(unit, EffectCheckTimings.GutsEnd, unit);
        return false;
    }

    public void SetForceBombTarget(LogSkill? log, SkillData? skill)
    {
        if (skill is null || log is null || IsBattleFlag(EBattleFlag.PredictResult) || !skill.IsSkillForceBomb()) return;
        foreach (var entry in log.targets)
        {
            var target = entry.target;
            if (entry.IsAvoid() || entry.IsPerfectAvoid() || IsManipulateTarget(target) || mForceBombTargetList.Contains(target)) continue;
            if (target.IsUnitCondition(EUnitCondition.Stone) || target.IsUnitCondition(EUnitCondition.Freeze)) continue;
            if (target.CondAttachments.Exists(static bomb => bomb is { Condition: EUnitCondition.Bomb, IsPassive: false, Damage: >= 1, turn: > 0 }))
                mForceBombTargetList.Add(target);
        }
    }

    public void ExecuteForceBomb()
    {
        if (IsBattleFlag(EBattleFlag.PredictResult)) return;
        foreach (var unit in mForceBombTargetList.ToArray())
        {
            ExecuteCondInternal(unit, EUnitCondition.Bomb, true);
            unit.UpdateCondEffects();
        }
    }
}

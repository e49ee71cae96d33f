namespace VIDA;

/// <summary>Damage that units turn aside: back at the attacker, or into their own health.</summary>
public sealed partial class BattleCore
{
    public void SkillManipulate(Unit? target, SkillData? skill)
    {
        if (skill is null || target is null || IsBattleFlag(EBattleFlag.PredictResult) || IsPetrified(target) || !skill.IsSkillManipulate()) return;
        target.AddManipulateSkill(skill);
    }

    public bool IsManipulateTarget(Unit? unit) => unit is not null && mSkillManipulateUnits.Contains(unit);

    /// <summary>Remembers what a unit turned aside; it is settled when the skill is done.</summary>
    public bool AddSkillManipulate(Unit? self, Unit? target, Unit.UnitManipulate? manipulate, int damage, int dropgems, ManipulateTypes manipulateType,
        DamageTypes damageType, int elem, string effect, bool isBreak)
    {
        if (IsBattleFlag(EBattleFlag.PredictResult) || target is null || target.IsDead || IsPetrified(target) || damage == 0 || self == target) return false;
        var entry = new SkillManipulateTarget
        {
            self = self, target = target, unitManipulate = manipulate, damage = damage, dropgems = dropgems, manipulateType = manipulateType,
            damageType = damageType, elem = elem, effect = effect, isBreak = isBreak,
        };
        if (!entry.IsManipulate) return false;
        mSkillManipulateList.Add(entry);
        return true;
    }

    public void ClearSkillManipulateList() => mSkillManipulateList.Clear();

    public void UpdateSkillManipulate()
    {
        foreach (var unit in mUnits) unit.CreateManipullatePassiveSkill();
    }

    public void ExecuteManipulateBreak(SkillData skill, LogSkill? log)
    {
        if (log is null || IsBattleFlag(EBattleFlag.PredictResult) || skill.IsDamagedSkill()) return;
        foreach (var entry in log.targets)
            if (entry.target.ManipulateBreakList(skill)) SetSkillManipulateBreakEffect(skill, entry.target);
    }

    public void SetSkillManipulateBreakEffect(SkillData? skill, Unit? target)
    {
        if (target is null || skill?.GetSkillManipulatePierce() is not { } pierce) return;
        Log<LogDamageManipulate>().AddManipulate(null, target, ManipulateTypes.PierceBreak, 0, pierce.Effect, false, GetUnitGridPosition(target), pierce.Manipulate);
    }

    public void ExecuteSkillManipulate(LogSkill? log)
    {
        mSkillManipulateUnits.Clear();
        if (log is null || IsBattleFlag(EBattleFlag.PredictResult) || mSkillManipulateList.Count == 0) return;
        var entries = mSkillManipulateList.FindAll(static entry => entry.IsManipulate);
        ClearSkillManipulateList();

        Unit? victim = null;
        int reflected = 0;
        List<Unit> reflecting = [];
        List<ManipulateCalcData> sums = [];
        foreach (var entry in entries)
        {
            if (entry.manipulateType == ManipulateTypes.Reflection)
            {
                victim = entry.self;
                reflecting.Add(entry.target!);
                reflected += entry.damage;
            }
            if (sums.Find(sum => sum.target == entry.target) is { } known) known.value += entry.damage;
            else sums.Add(new ManipulateCalcData { self = entry.self!, target = entry.target!, value = entry.damage, manipulate = entry });
        }
        if (sums.Count == 0) return;

        var record = Log<LogDamageManipulate>();
        foreach (var sum in sums)
        {
            var (target, first) = (sum.target, sum.manipulate);
            if (first.manipulateType == ManipulateTypes.Absorption)
            {
                if (target.IsBeyondHealing) sum.value = 0;
                else ExecuteHeal(null, target, sum.value, 0);
            }
            record.AddManipulate(null, target, first.manipulateType, sum.value, first.effect, first.isBreak, GetUnitGridPosition(target), ManipulateTypes.None);
            target.CalcManipulateDamage(first.unitManipulate, sum.value);
            mSkillManipulateUnits.Add(target);
        }
        if (reflected > 0 && victim is not null) ExecuteManipulateDamage(victim, reflecting, reflected, 0, null, record);
    }

    public void ExecuteManipulateDamage(Unit unit, List<Unit> targets, int damage, int gems, LogSkill? log, LogDamageManipulate? manipulate_log)
    {
        unit.Damage(damage);
        DamageReflectMission(unit, damage);
        bool guts = CheckGuts(unit);
        if (guts)
        {
            unit.Heal(1);
            CountTurns(unit, EffectCheckTimings.GutsEnd, unit);
        }
        if (!unit.IsDead)
        {
            GimmickEventDamageCount(unit, unit);
            GimmickEventHpLower(unit);
        }
        manipulate_log?.SetReflectDamage(unit, targets, damage, guts, GetUnitGridPosition(unit));
        if (unit.IsDead) Dead(unit, unit, DeadTypes.Damage, log);
    }

    private static bool IsPetrified(Unit unit) =>
        unit.IsUnitCondition(EUnitCondition.Stone) || unit.IsUnitCondition(EUnitCondition.Stop) || unit.IsUnitCondition(EUnitCondition.Freeze);
}

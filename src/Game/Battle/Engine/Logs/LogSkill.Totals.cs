/*
 * Boils the targets down to single numbers without changing them. HP sums are limited to what can
 * take effect, and the three condition counts pass through CountConditions, which checks the type
 * of the skill's effect and then tries each condition on each target. HP and conditions are read
 * from the units as they stand, so ask before the forecast is carried out.
 */
namespace VIDA;

/// <summary>Sums by which the AI judges a forecast.</summary>
public sealed partial class LogSkill
{
    /// <summary>
    /// The largest gain, not the sum: 3 and 5 give 5. DefaultIfEmpty supplies a 0, since Max would
    /// throw when no target is left.
    /// </summary>
    public int GetGainJewel() =>
        targets.Where(static entry => entry.gems != 0 && !entry.IsAvoid()).Select(static entry => entry.gems).DefaultIfEmpty().Max();

    /// <summary>Several units struck together.</summary>
    public bool IsRenkei() => targets.Exists(static entry => (entry.hitType & EHitTypes.Combination) != 0);

    /// <summary>What the heal can really give back.</summary>
    public int GetTruthTotalHpHeal() => targets.Sum(static entry =>
        Math.Max(Math.Min(entry.GetTotalHpHeal(), entry.target.MaximumStatus.param.hp - entry.target.CurrentStatus.param.hp), 0));

    /// <summary>
    /// Counts targets that are short of HP and get some back, so healing a unit at full HP does not
    /// count.
    /// </summary>
    public int GetTruthTotalHpHealCount() => targets.Count(static entry =>
        entry.target.CurrentStatus.param.hp != entry.target.MaximumStatus.param.hp && entry.GetTotalHpHeal() != 0);

    /// <summary>
    /// Damage beyond the HP left is cut off: 120 against 80 HP counts as 80.
    /// </summary>
    public int GetTruthTotalHpDamage() =>
        targets.Sum(static entry => Math.Max(Math.Min(entry.GetTotalHpDamage(), entry.target.CurrentStatus.param.hp), 0));

    /// <summary>
    /// Damage equal to the HP left is enough to count as a death.
    /// </summary>
    public int GetTotalDeathCount() =>
        targets.Count(static entry => entry.GetTotalHpDamage() >= entry.target.CurrentStatus.param.hp);

    /// <summary>
    /// A condition that the unit holds passively is left out, even though the unit has it.
    /// </summary>
    public int GetTotalCureConditionCount() =>
        CountConditions(static (unit, condition) => unit.IsUnitCondition(condition) && !unit.IsPassiveUnitCondition(condition),
            ConditionEffectTypes.CureCondition);

    public int GetTotalFailConditionCount()
    {
        // Without an AI, or with a border below 1, neither the rate nor the value is held against
        // it.
        int border = self.AI?.cond_border ?? 0;
        if (skill.GetCondEffect() is not { } effect) return 0;
        bool byValue = border >= 1;
        // A rate of 0 skips this check; with a border of 50, a rate of 30 ends the count at 0.
        if (byValue && effect.rate > 0 && effect.rate < border) return 0;
        // Counts only conditions that are new to the unit and not disabled on it. A value of 80
        // against a resistance of 50 leaves 30, which fails a border of 40.
        return CountConditions((unit, condition) =>
                !unit.IsUnitCondition(condition) && !unit.IsDisableUnitCondition(condition) &&
                (!byValue || Math.Max(effect.value - unit.CurrentStatus.enchant_resist[condition], 0) >= border),
            ConditionEffectTypes.FailCondition, ConditionEffectTypes.ForcedFailCondition, ConditionEffectTypes.RandomFailCondition);
    }

    /// <summary>
    /// Blocking buffs or debuffs counts only where the unit's check for that kind answers true;
    /// other conditions count for each target.
    /// </summary>
    public int GetTotalDisableConditionCount() => CountConditions(static (unit, condition) => condition switch
    {
        EUnitCondition.DisableDebuff => unit.CheckActionSkillBuffAttachments(BuffTypes.Debuff),
        EUnitCondition.DisableBuff => unit.CheckActionSkillBuffAttachments(BuffTypes.Buff),
        _ => true,
    }, ConditionEffectTypes.DisableCondition);

    /// <summary>Useful buffs for the targets; when they gain nothing, those for the user.</summary>
    public void GetTotalBuffEffect(out int count, out int value)
    {
        (count, value) = (0, 0);
        foreach (var entry in targets)
        {
            entry.target.GetEnableBetterBuffEffect(self, skill, SkillEffectTargets.Target, out int n, out int v, is_request_only: true);
            count += n;
            value += v;
        }
        if (count == 0 && value == 0)
            self.GetEnableBetterBuffEffect(self, skill, SkillEffectTargets.Self, out count, out value, is_request_only: true);
    }

    /// <summary>
    /// Counts pairs of target and condition, so two conditions on three targets give up to 6.
    /// </summary>
    private int CountConditions(Func<Unit, EUnitCondition, bool> counts, params ConditionEffectTypes[] types)
    {
        // No effect, no list of conditions or an effect of another type gives 0.
        if (skill.GetCondEffect()?.param is not { conditions: { } conditions } param || !types.Contains(param.type)) return 0;
        return targets.Sum(entry => conditions.Count(condition => counts(entry.target, condition)));
    }
}

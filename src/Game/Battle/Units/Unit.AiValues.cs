/*
 * Gives the AI numbers for comparing skills. The two priority methods rank a skill by the place of
 * its effects in the wishes of this unit's AI, where a lower place is better.
 * GetEnableBetterBuffEffect is asked of the unit that would receive the effect: it leaves out what
 * IsResistBuff rules out and measures the rest against buffs already held.
 */
namespace VIDA;

/// <summary>What the machine asks of units when it weighs skills.</summary>
public partial class Unit
{
    /// <summary>What stands behind everything that the machine prefers.</summary>
    internal const int NoPriority = 255;

    /// <summary>
    /// The best place among the skill's conditions: places 2 and 1 give 1. Without an AI, a wish
    /// list, an effect or a match it is 255.
    /// </summary>
    public int GetConditionPriority(SkillData skill, SkillEffectTargets target) =>
        AI?.ConditionPriorities is { } wanted && skill.GetCondEffect(target)?.param?.conditions is { } conditions
            ? conditions.Select(condition => Place(wanted, condition)).DefaultIfEmpty(NoPriority).Min()
            : NoPriority;

    public int GetBuffPriority(SkillData skill, SkillEffectTargets target)
    {
        if (AI?.BuffPriorities is not { } wanted) return NoPriority;
        var changed = (skill.GetBuffEffect(target)?.targets ?? []).Select(static buff => buff.paramType);
        // The charge time change isn't among the buff targets, so it is appended as a param that
        // the list can rank.
        if (skill.ControlChargeTimeValue != 0) changed = changed.Append(ParamTypes.ChargeTimeRate);
        return changed.Select(param => Place(wanted, param)).DefaultIfEmpty(NoPriority).Min();
    }

    /// <summary>The strongest change of a value that used skills have left on the unit.</summary>
    public int GetActionSkillBuffValue(BuffTypes buffType, SkillParamCalcTypes calcType, ParamTypes paramType) => BuffAttachments
        .Where(buff => !buff.IsPassive && buff.BuffType == buffType && buff.CalcType == calcType)
        .Select(buff => Math.Abs(buff.status[paramType]))
        .DefaultIfEmpty()
        .Max();

    /// <summary>How much a skill would add to what the unit has already.</summary>
    public void GetEnableBetterBuffEffect(Unit? self, SkillData skill, SkillEffectTargets effect_target, out int buff_count, out int buff_value,
        bool is_request_only = false)
    {
        (buff_count, buff_value) = (0, 0);
        if (skill.GetBuffEffect(effect_target) is { param.buffs: not null, targets: { } targets } effect)
            foreach (var buff in targets)
            {
                if (IsResistBuff(self, buff.buffType, effect, buff) || BuffAttachments.Exists(held => held.skill == skill)) continue;
                // Only what exceeds the strongest held change counts: 30 against 20 gains 10,
                // while 30 against 30 gains 0 and is skipped.
                int gain = Math.Abs(buff.value) - GetActionSkillBuffValue(buff.buffType, buff.calcType, buff.paramType);
                if (gain <= 0) continue;
                // is_request_only holds back the value alone; an unrequested gain still raises
                // buff_count.
                if (!is_request_only || AI?.BuffPriorities is not { } wanted || wanted.Contains(buff.paramType)) buff_value += gain;
                buff_count++;
            }
        // Charge time counts even when the skill has no buff effect, and isn't compared with held
        // buffs.
        if (skill.ControlChargeTimeValue == 0) return;
        buff_value += Math.Abs(skill.ControlChargeTimeValue);
        buff_count++;
    }

    public bool IsResistBuff(Unit? self, BuffTypes buffType, BuffEffect effect, BuffEffect.BuffTarget? target)
    {
        // The border comes from the skill's user, the resistance from this unit. With border 30, a
        // resistance of 70 leaves 30 and resists, while 60 leaves 40 and doesn't. Without a user
        // or AI the border is 0, so only 100 or more resists.
        int border = self?.AI?.buff_border ?? 0;
        if (!IsEnableBuffEffect(buffType) && effect.param is not { IsNoDisabled: true }) return true;
        int resist = CurrentStatus.enchant_resist[buffType == BuffTypes.Debuff ? EnchantTypes.ResistDebuff : EnchantTypes.ResistBuff];
        return Math.Max(100 - resist, 0) <= border || IsResistStatusBuff(buffType, target, border);
    }

    /// <summary>
    /// Applies the same sum to the resistance against one param; a param missing from the
    /// dictionary isn't resisted here.
    /// </summary>
    public bool IsResistStatusBuff(BuffTypes buffType, BuffEffect.BuffTarget? target, int border) => target is not null &&
        (buffType == BuffTypes.Debuff ? ResistStatusDebuffDic : ResistStatusBuffDic).TryGetValue(target.paramType, out var bonus) &&
        border >= Math.Max(100 - CurrentStatus[bonus], 0);

    /// <summary>
    /// IndexOf gives -1 for a missing entry, which would rank ahead of place 0, so it becomes
    /// NoPriority.
    /// </summary>
    private static int Place<T>(T[] wanted, T one) => Array.IndexOf(wanted, one) is >= 0 and var place ? place : NoPriority;
}

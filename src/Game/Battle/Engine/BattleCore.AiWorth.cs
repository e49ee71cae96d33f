/*
 * Judges from the log of a tried skill whether the use would achieve anything.
 * IsEnableUseSkillEffect applies the rules for the whole use and then asks IsWorthOn about the
 * targets in the log, which branches by kind of skill and leaves harmful conditions to IsHarmWorth
 * and support to IsSupportWorth. The answer for a target has three states: true counts it, false
 * passes it by, and null rejects the use as a whole.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Whether a tried use would do anything worth the turn.</summary>
    public bool IsEnableUseSkillEffect(Unit? self, SkillData? skill, LogSkill? log)
    {
        if (self is null || skill is null || log is null) return false;
        // An enraged unit may use nothing but a damaging skill that hits the one it rages at.
        if (self.GetRageTarget() is { } rage && (!skill.IsDamagedSkill() || log.FindTarget(rage) is null)) return false;
        var drawing = self.FtgtFromActiveUnit;
        // A drawing unit that the use does not hit is forgotten, and the targets are then judged
        // as usual.
        if (drawing is not null && log.FindTarget(drawing) is null) drawing = null;
        if (drawing is not null && skill.TeleportType != eTeleportType.None && skill.IsTargetGridNoUnit) return false;
        int worthy = 0;
        foreach (var entry in log.targets)
        {
            var target = entry.target;
            // One unsuitable target spoils the use, even if others before it were worthy.
            if (!CheckSkillTargetAI(self, target, skill)) return false;
            if (target.IsBreakObj && !skill.IsDamagedSkill() && (target.BreakObjSideType == eMapBreakSideType.UNKNOWN || !skill.IsHealSkill())) continue;
            // The other targets still had to pass the check above, but they no longer add to the
            // count.
            if (drawing is not null && target != drawing) continue;
            if (IsWorthOn(self, skill, log, entry) is not { } worth) return false;
            if (worth) worthy++;
        }
        return worthy > 0;
    }

    public bool IsBuffDebuffEffectiveEnemies(Unit self, bool isDebuff) => mUnits.Exists(unit =>
        IsFighting(unit) && CheckEnemySide(self, unit) && unit.CheckActionSkillBuffAttachments(isDebuff ? BuffTypes.Debuff : BuffTypes.Buff));

    // No answer at all means that the whole use is worth nothing.
    private bool? IsWorthOn(Unit self, SkillData skill, LogSkill log, LogSkill.Target entry)
    {
        var target = entry.target;
        if (skill.IsDamagedSkill()) return !target.IsBreakObj || target.BreakObjClashType != eMapBreakClashType.INVINCIBLE;
        // Only what is really restored counts: a heal of 30 on a unit at 90 of 100 gives 10, on a
        // full one 0.
        if (skill.IsHealSkill()) return Math.Min(entry.GetTotalHpHeal(), target.MaximumStatus.param.hp - target.CurrentStatus.param.hp) > 0;
        if (skill.IsSupportSkill()) return IsSupportWorth(self, skill, log, target);
        if (skill.IsConditionSkill())
        {
            if (skill.GetCondEffect() is not { param.conditions: { } conditions } effect || !effect.CheckEnableCondTarget(target)) return false;
            return skill.EffectType switch
            {
                SkillEffectTypes.CureCondition => Array.Exists(conditions, target.CheckEnableCureCondition),
                SkillEffectTypes.FailCondition => IsHarmWorth(self, target, effect, conditions),
                SkillEffectTypes.DisableCondition => Array.Exists(conditions, condition => !target.IsDisableUnitCondition(condition)),
                _ => false,
            };
        }
        return !skill.IsForcedTargeting || target.FtgtFromActiveUnit is null;
    }

    private bool? IsHarmWorth(Unit self, Unit target, CondEffect effect, EUnitCondition[] conditions)
    {
        int border = self.AI?.cond_border ?? 0;
        bool any = border < 1;
        // A border below 1 accepts any chance. Otherwise a rate from 1 up to just under the border
        // ends it, while a rate of 0 goes on to the conditions.
        if (!any && effect.rate > 0 && effect.rate < border) return false;
        foreach (var condition in conditions)
        {
            if (!AIUtility.IsFailCondition(self, target, condition)) return null;
            if (condition is EUnitCondition.DisableBuff or EUnitCondition.DisableDebuff &&
                !IsBuffDebuffEffectiveEnemies(self, condition == EUnitCondition.DisableDebuff)) continue;
            if (!target.CheckEnableFailCondition(condition)) continue;
            // With a border of 30 and a value of 80, a resistance of 50 leaves 30 and is enough,
            // but one of 60 leaves 20 and is not.
            if (any || Math.Max(effect.value - target.CurrentStatus.enchant_resist[condition], 0) >= border) return true;
        }
        return false;
    }

    private static bool IsSupportWorth(Unit self, SkillData skill, LogSkill log, Unit target)
    {
        if (HasAi(self, AIFlags.SelfBuffOnly) && log.FindTarget(self) is null) return false;
        // A change of charge time is worth it by itself, so buffs already held are not looked at.
        if (skill.ControlChargeTimeValue != 0) return true;
        int held = target.BuffAttachments.Count(buff => buff.skill?.SkillID == skill.SkillID);
        bool stacks = skill.DuplicateCount >= 2 && target.BuffAttachments.Count > 0;
        // With a DuplicateCount of 3 a target holding two is still worth it, one holding three is
        // not. Without stacking, one is the limit.
        if (held > 0 && held >= (stacks ? skill.DuplicateCount : 1)) return false;
        if (skill.GetBuffEffect() is not { targets: { } buffs } effect || !effect.CheckEnableBuffTarget(target)) return false;
        // Stacking needs no comparison. Otherwise one buff must get past resistance and be
        // stronger than what is held, where -30 is compared as 30.
        return stacks || buffs.Exists(buff => !target.IsResistBuff(self, buff.buffType, effect, buff) &&
            target.GetActionSkillBuffValue(buff.buffType, buff.calcType, buff.paramType) < Math.Abs(buff.value));
    }
}

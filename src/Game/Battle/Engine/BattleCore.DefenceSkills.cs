/*
 * Runs the defender's own skills while an incoming blow is worked out: one pass raises defence,
 * one rewrites the damage figure, one makes the blow miss. The passes take their candidates from
 * Answers, which filters by obstruction, kind, timing, condition and chance, and then ask
 * AnswersTo whether the skill suits the attack received. Under a forecast candidates are still
 * gone through but none takes effect. NoteDefence records the skill in the log and spends one of
 * its limited uses.
 */
namespace VIDA;

/// <summary>Skills with which a unit answers a blow while it falls.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// True means the defender may not answer. Missing arguments count as obstructed, and immunity
    /// to obstruction is tested before anything the attacker brings.
    /// </summary>
    public bool IsObstReaction(Unit? attacker, Unit? defender, SkillData? skill)
    {
        if (attacker is null || defender is null || skill is null) return true;
        if (defender.IsDisableUnitCondition(EUnitCondition.DisableObstReaction)) return false;
        return skill.SkillParam.IsObstReaction() || Happens(Versus(attacker, defender, EnchantTypes.ObstReaction));
    }

    public void DefendSkill(Unit attacker, Unit defender, SkillData atkskill, LogSkill? log)
    {
        foreach (var skill in Answers(attacker, defender, atkskill, ESkillTiming.DamageCalculate, SkillEffectTypes.Defend))
        {
            if (IsBattleFlag(EBattleFlag.PredictResult)) continue;
            int value = GetSkillEffectValue(defender, attacker, skill);
            if (value == 0 || !AnswersTo(skill, atkskill)) continue;
            var status = defender.CurrentStatus.param;
            // Works by exclusion: a PhyDamage skill raises def, a MagDamage skill raises mnd, and
            // TotalDamage passes both tests and raises both.
            if (skill.ReactionDamageType != DamageTypes.MagDamage) status.def = Raise(status.def);
            if (skill.ReactionDamageType != DamageTypes.PhyDamage) status.mnd = Raise(status.mnd);
            NoteDefence(defender, skill, log);

            // Capped before the cast, because an int above the range of a short would wrap round
            // to a negative status.
            short Raise(short now) => (short)Math.Min(BaseStatus.SHORT_PARAM_MAX, SkillParam.CalcSkillEffectValue(skill.EffectCalcType, value, now));
        }
    }

    public void DamageControlSkill(Unit attacker, Unit defender, SkillData atkskill, ref int damage, LogSkill? log)
    {
        foreach (var skill in Answers(attacker, defender, atkskill, ESkillTiming.DamageControl, null))
        {
            if (IsBattleFlag(EBattleFlag.PredictResult) || skill.ControlDamageValue == 0 || !AnswersTo(skill, atkskill)) continue;
            // Each skill works on the damage the one before it left, so the order of BattleSkills
            // affects the result.
            damage = SkillParam.CalcSkillEffectValue(skill.ControlDamageCalcType, skill.ControlDamageValue, damage);
            NoteDefence(defender, skill, log);
            if (skill.Timing == ESkillTiming.Reaction) log?.FindTarget(defender)?.SetForceReaction(true);
        }
    }

    public bool CheckPerfectAvoidSkill(Unit attacker, Unit defender, SkillData atkskill, LogSkill? log)
    {
        foreach (var skill in Answers(attacker, defender, atkskill, ESkillTiming.DamageCalculate, SkillEffectTypes.PerfectAvoid))
        {
            if (IsBattleFlag(EBattleFlag.PredictResult) || !AnswersTo(skill, atkskill)) continue;
            // The use is spent here because this path does not go through NoteDefence. Returning
            // at the first match also ends the iteration, so later skills are not drawn for.
            if (skill.SkillParam.count > 0) defender.UpdateSkillUseCount(skill, -1);
            UpdateSkillDuplicateReset(skill, defender);
            return true;
        }
        return false;
    }

    public void SuccessfulReaction(SkillData? skill, Unit unit)
    {
        if (skill is not null) UpdateSkillDuplicateReset(skill, unit);
    }

    // Draws for each skill that may answer. The skills may change while they are gone through.
    private IEnumerable<SkillData> Answers(Unit attacker, Unit defender, SkillData atkskill, ESkillTiming timing, SkillEffectTypes? effect)
    {
        // A skill that deals damage skips the reaction condition test; one that does not needs it
        // to hold. Obstruction ends both cases, and is decided once for the whole pass.
        if (!atkskill.IsDamagedSkill() && !defender.IsEnableReactionCondition() || IsObstReaction(attacker, defender, atkskill)) yield break;
        for (int i = 0; i < defender.BattleSkills.Count; i++)
        {
            var skill = defender.BattleSkills[i];
            if (!skill.IsReactionSkill() || effect is not null && skill.EffectType != effect) continue;
            // Skills timed as Reaction are let through at whatever moment is asked for; others
            // must match it exactly.
            if (skill.Timing != ESkillTiming.Reaction && skill.Timing != timing) continue;
            // The roll stands last, so chance is drawn just for skills that passed the other
            // tests.
            if (defender.IsEnableReactionSkill(skill) && CheckSkillCondition(defender, skill) && RollRate(skill.EffectRate)) yield return skill;
        }
    }

    private static bool AnswersTo(SkillData answer, SkillData received) => answer.IsReactionDet(received.AttackDetailType) && answer.ReactionDamageType switch
    {
        DamageTypes.TotalDamage => received.IsDamagedSkill(),
        DamageTypes.MagDamage => received.IsMagicalAttack(),
        DamageTypes.PhyDamage => received.IsPhysicalAttack(),
        _ => false,
    };

    private void NoteDefence(Unit defender, SkillData skill, LogSkill? log)
    {
        if (log?.FindTarget(defender) is not { } entry) return;
        entry.SetDefend(true);
        (entry.defSkill, entry.defSkillUseCount) = (skill, 0);
        if (skill.SkillParam.count > 0)
        {
            defender.UpdateSkillUseCount(skill, -1);
            // Read after the decrement, so the log carries the count as it stands once this use is
            // spent.
            entry.defSkillUseCount = defender.GetSkillUseCount(skill);
        }
        UpdateSkillDuplicateReset(skill, defender);
    }
}

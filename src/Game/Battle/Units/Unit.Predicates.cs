/*
 * Answers what a unit may do now, from its condition bits, its turn flags and its attached
 * conditions. Most permissions for commands go through IsFree, which wants the unit on the map,
 * not paralysed and without the blocking conditions; each caller passes its own mask. Where a
 * bCondOnly parameter exists, it leaves out whether the command was already used this turn. Other
 * methods judge casting, curing and event triggers, and DecrementTriggerCount is one that writes:
 * it uses up the trigger's count that CheckEventTrigger and IsDisableGimmick read.
 */
namespace VIDA;

/// <summary>What a unit's conditions allow. These questions change nothing.</summary>
public partial class Unit
{
    /// <summary>
    /// Shared by the checks for moving, attacking, skills, items, helping, reacting and turning, so
    /// a condition added here blocks them all.
    /// </summary>
    private const EUnitCondition Helpless = EUnitCondition.Stun | EUnitCondition.Sleep | EUnitCondition.Stone | EUnitCondition.Stop | EUnitCondition.Freeze;
    /// <summary>
    /// Bars skills, items and helping, but is left out of the masks for moving, attacking and
    /// reacting: a raging unit can still attack.
    /// </summary>
    private const EUnitCondition Driven = EUnitCondition.Charm | EUnitCondition.Zombie | EUnitCondition.Berserk | EUnitCondition.Rage;

    /// <summary>
    /// ForceMoved is asked first and wins over everything else, even the Moved flag and the
    /// blocking conditions.
    /// </summary>
    public bool IsEnableMoveCondition(bool bCondOnly = false) => IsUnitFlag(EUnitFlag.ForceMoved) ||
        (bCondOnly || !IsUnitFlag(EUnitFlag.Moved)) && IsFree(Helpless | EUnitCondition.DisableMove);

    public bool IsEnableAttackCondition(bool bCondOnly = false) =>
        (bCondOnly || !IsUnitFlag(EUnitFlag.Action)) && IsFree(Helpless | EUnitCondition.DisableAttack) && GetAttackSkill() is not null;

    public bool IsEnableSkillCondition(bool bCondOnly = false) =>
        (bCondOnly || !IsUnitFlag(EUnitFlag.Action)) && IsFree(Helpless | Driven | EUnitCondition.DisableSkill);

    public bool IsEnableItemCondition(bool bCondOnly = false) => (bCondOnly || !IsUnitFlag(EUnitFlag.Action)) && IsFree(Helpless | Driven);

    public bool IsEnableActionCondition() => IsEnableAttackCondition() || IsEnableSkillCondition() || IsEnableItemCondition();

    /// <summary>May join an ally's attack.</summary>
    public bool IsEnableHelpCondition() => IsFree(Helpless | Driven | EUnitCondition.DisableAttack) && GetAttackSkill() is not null;

    /// <summary>
    /// The Action flag is not asked, so a unit that has used its action can still react.
    /// </summary>
    public bool IsEnableReactionCondition() => !IsJump && IsFree(Helpless | EUnitCondition.DisableSkill);

    /// <summary>
    /// Does not go through IsFree, so a paralysed unit may still choose its facing.
    /// </summary>
    public bool IsEnableSelectDirectionCondition() => CheckExistMap() && !IsUnitCondition(Helpless);

    public bool IsEnablePlayAnimCondition() => !IsUnitCondition(EUnitCondition.Stop | EUnitCondition.Stone | EUnitCondition.Freeze);

    public bool IsEnableAutoHealCondition() => !IsDeadCondition() && !IsJump;

    public bool IsJumpBreakCondition() => IsUnitCondition(Helpless | EUnitCondition.Charm | EUnitCondition.DisableSkill |
        EUnitCondition.DisableAttack | EUnitCondition.Berserk | EUnitCondition.Rage | EUnitCondition.GoodSleep);

    /// <summary>
    /// Each condition here also breaks a jump in IsJumpBreakCondition; Stun, Charm, Berserk, Rage
    /// and the disabling ones appear only there.
    /// </summary>
    public bool IsJumpBreakNoMotionCondition() => IsUnitCondition(
        EUnitCondition.Sleep | EUnitCondition.Stone | EUnitCondition.Stop | EUnitCondition.GoodSleep | EUnitCondition.Freeze);

    public bool IsEnableReactionSkill(SkillData skill)
    {
        // A count of 0 in the record means unlimited use; the uses left matter only for a positive
        // count.
        if (!skill.IsReactionSkill() || skill.SkillParam.count > 0 && GetSkillUseCount(skill) == 0) return false;
        // Compares timings by their order in the enum, both ends included, so reordering its
        // members would change which skills react.
        if (skill.Timing is < ESkillTiming.DamageCalculate or > ESkillTiming.FirstReaction || !IsEnableReactionCondition()) return false;
        return !(skill.IsDamagedSkill() && IsUnitCondition(EUnitCondition.DisableAttack)) &&
            !(skill.IsSupportedSkill() && IsUnitCondition(EUnitCondition.DisableSupport));
    }

    /// <summary>Dead, turned to stone or replaced by another unit.</summary>
    public bool IsDeadCondition() => IsDead || IsUnitCondition(EUnitCondition.Stone) || IsUnitFlag(EUnitFlag.UnitChanged);

    public bool IsEnableGimmickCondition() => true;

    /// <summary>A gimmick that has done its work, or no gimmick at all.</summary>
    public bool IsDisableGimmick() => UnitType switch
    {
        EUnitType.Unit => true,
        EUnitType.BreakObj => IsDead,
        _ => mEventTrigger is { Count: 0 },
    };

    public bool IsEnableAutoMode() => !IsUnitFlag(EUnitFlag.ForceAuto) && IsControl && IsEntry && !IsSub && !IsDeadCondition();

    /// <summary>
    /// mRageTarget is handed out only while Rage holds, so a target left over from earlier is not
    /// returned.
    /// </summary>
    public Unit? GetRageTarget() => IsUnitCondition(EUnitCondition.Rage) ? mRageTarget : null;

    public SkillData? GetAttackSkill() => mUnitData.GetAttackSkill();

    public bool IsEnableSteal() => UnitType == EUnitType.Unit && mSteal is not null;

    /// <summary>Whether the skill being cast is lost when such a condition comes.</summary>
    public bool CheckCancelSkillFailCondition(EUnitCondition flags)
    {
        if (mCastSkill is not { } skill) return false;
        const EUnitCondition always = EUnitCondition.Stun | EUnitCondition.Sleep | EUnitCondition.Charm | EUnitCondition.Stone |
            EUnitCondition.DisableSkill | EUnitCondition.Berserk | EUnitCondition.Rage;
        if ((flags & always) != 0) return true;
        // A damaging skill is tested against DisableAttack alone and a supporting one against
        // DisableSupport; a skill of neither kind is kept.
        return skill.IsDamagedSkill()
            ? (flags & EUnitCondition.DisableAttack) != 0
            : skill.IsSupportedSkill() && (flags & EUnitCondition.DisableSupport) != 0;
    }

    /// <summary>Whether it was chosen under a condition that now goes.</summary>
    public bool CheckCancelSkillCureCondition(EUnitCondition flags) => mCastSkill is not null &&
        (flags & mCurrentCondition & (EUnitCondition.Rage | EUnitCondition.Charm | EUnitCondition.Berserk)) != 0;

    /// <summary>
    /// One passive or cursed attachment of the condition is enough to refuse the cure, even if
    /// others of the same kind are ordinary.
    /// </summary>
    public bool CheckEnableCureCondition(EUnitCondition flag) =>
        IsUnitCondition(flag) && !IsPassiveUnitCondition(flag) && !IsCurseUnitCondition(flag);

    public bool IsPassiveUnitCondition(EUnitCondition flag) => mCondAttachments.Exists(cond => cond.IsPassive && Fails(cond, flag));

    /// <summary>
    /// False as soon as one of the flags is already present or warded off, so ask for one condition
    /// at a time to learn which is free.
    /// </summary>
    public bool CheckEnableFailCondition(EUnitCondition flags) => ((mCurrentCondition | mDisableCondition) & flags) == 0;

    public bool IsDisableUnitCondition(EUnitCondition flags) => (mDisableCondition & flags) != 0;

    public bool IsCurseUnitCondition(EUnitCondition flag) => mCondAttachments.Exists(cond => cond.IsCurse && Fails(cond, flag));

    public int CalcFailConditionNum(EUnitCondition flag) => IsUnitCondition(flag) ? mCondAttachments.Count(cond => Fails(cond, flag)) : 0;

    /// <summary>Runs out by itself.</summary>
    public static bool IsAutoCureCondition(EUnitCondition flag) => (flag & Endless) == 0;

    public static bool IsClockCureCondition(EUnitCondition flag) => (flag & Clocked) != 0;

    public static bool IsDamgeCureCond(EUnitCondition flag) => (flag & EndsWithCause) != 0;

    public bool IsUnitConditionDamage() => IsUnitCondition(EUnitCondition.Poison);

    /// <summary>A frozen unit takes no buffs.</summary>
    public bool IsBuffCondition() => !IsUnitCondition(EUnitCondition.Freeze);

    /// <summary>
    /// A trigger whose count has reached 0 no longer answers.
    /// </summary>
    public bool CheckEventTrigger(EEventTrigger trigger) => mEventTrigger is { Count: > 0 } own && own.Trigger == trigger;

    public void DecrementTriggerCount()
    {
        // Stops at 0, the exact value by which IsDisableGimmick knows a spent gimmick.
        if (mEventTrigger is not null) mEventTrigger.Count = Math.Max(mEventTrigger.Count - 1, 0);
    }

    public bool CheckWinEventTrigger() => CheckEndTrigger(EEventType.Win);
    public bool CheckLoseEventTrigger() => CheckEndTrigger(EEventType.Lose);

    /// <summary>So badly hurt that its AI looks for safety.</summary>
    public bool CheckNeedEscaped()
    {
        // No AI or a border of 0 means it never flees, nor does it while healing is disabled.
        if (AI is not { escape_border: not 0 } ai || IsUnitCondition(EUnitCondition.DisableHeal)) return false;
        int most = mMaximumStatus.param.hp;
        // Compares by cross-multiplying, so no fraction is lost: with a maximum of 1000 and a
        // border of 30, it holds from 300 HP down. The long arithmetic matters, since 30,000,000
        // times 100 would overflow an int. A maximum of 0 is excluded because 0 >= 0 would hold.
        return most != 0 && (long)most * ai.escape_border >= mCurrentStatus.param.hp * 100L;
    }

    /// <summary>
    /// Compares for equality, not by bits, so pass a single condition; a combined mask would not
    /// match an attachment that holds just one of them.
    /// </summary>
    private static bool Fails(CondAttachment cond, EUnitCondition flag) => cond.IsFailCondition() && cond.Condition == flag;

    private bool IsFree(EUnitCondition blocking) => CheckExistMap() && !IsUnitFlag(EUnitFlag.Paralysed) && !IsUnitCondition(blocking);

    private bool CheckEndTrigger(EEventType type)
    {
        if (mEventTrigger is not { } own || own.EventType != type || IsUnitFlag(EUnitFlag.UnitTransformed)) return false;
        // The HP border is rounded down: a maximum of 999 with 50 percent gives 499, and the
        // trigger holds at 499 HP or less. Count is not consulted here.
        return own.Trigger switch
        {
            EEventTrigger.HpDownBorder => (long)mMaximumStatusHp * own.IntValue / 100 >= mCurrentStatus.param.hp,
            EEventTrigger.Dead => IsDead,
            _ => false,
        };
    }
}

/*
 * Keeps the conditions on a unit and works out from them which are in force. SetCondAttachment
 * fills in missing turns, then cures, protects or, through SetFailCondition, inflicts. The
 * attachments are the source; mCurrentCondition and mDisableCondition are derived from them by
 * UpdateCondEffects, which must run after the list or its counters change.
 * UpdateCondEffectTurnCount only counts down and leaves the dropping to that update. A condition
 * may bring a buff along, and both are tied by LinkageID.
 */
namespace VIDA;

public partial class Unit
{
    public static readonly int MAX_UNIT_CONDITION = Enum.GetValues<EUnitCondition>().Length;

    /// <summary>
    /// Turns neither run down nor end these; they need a cure or, as curses, the giver's death.
    /// </summary>
    private const EUnitCondition Endless = EUnitCondition.Stone | EUnitCondition.Zombie | EUnitCondition.DeathSentence |
        EUnitCondition.DisableKnockback | EUnitCondition.GoodSleep;
    private const EUnitCondition Clocked = EUnitCondition.Stop | EUnitCondition.Fast | EUnitCondition.Slow | EUnitCondition.Freeze;
    /// <summary>
    /// A cure of these takes passive attachments too, which it otherwise leaves alone.
    /// </summary>
    private const EUnitCondition EndsWithCause = EUnitCondition.Sleep | EUnitCondition.Charm | EUnitCondition.GoodSleep | EUnitCondition.Freeze;
    private const int LongestDeathCount = 999;

    /// <summary>
    /// The count is kept per thread and starts at 0, so the first id given out is 1.
    /// </summary>
    [ThreadStatic] private static uint mCondLinkageID;

    /// <summary>Takes a condition, or lets it cure or protect. False when the unit refuses it.</summary>
    public bool SetCondAttachment(CondAttachment? cond)
    {
        if (cond is null) return false;
        // This comes before the refusals, so even a refused attachment may leave with changed
        // turns.
        SetDefaultTurns(cond);
        if (IsBreakObj && !(cond.IsPassive && cond.user == this)) return false;
        if (cond.skill is not null && IsOutOfReach(cond.skill)) return false;
        // A cure acts at once and is not kept in the list, while protection stays there and runs
        // down.
        if (cond.CondType == ConditionEffectTypes.CureCondition) CureCondEffects(cond.Condition);
        else if (cond.CondType == ConditionEffectTypes.DisableCondition) mCondAttachments.Add(cond);
        else if (!cond.IsFailCondition() || !SetFailCondition(cond)) return false;
        UpdateCondEffects();
        return true;
    }

    private void SetDefaultTurns(CondAttachment cond)
    {
        if (cond.IsPassive || cond.CheckTiming == EffectCheckTimings.Eternal) return;
        // A condition that isn't in the table gets 0 turns, and so expires in the next update
        // unless it is endless or a curse.
        int usual = FixParam.DefaultCondTurns.GetValueOrDefault(cond.Condition);
        if (cond.CondType == ConditionEffectTypes.DisableCondition)
        {
            if (cond.turn == 0) cond.turn = usual;
            return;
        }
        if (!cond.IsFailCondition()) return;
        // Clocked conditions always run by ticks on their bearer, whatever timing and turns they
        // came with.
        if (cond.ContainsCondition(Clocked)) (cond.CheckTarget, cond.CheckTiming, cond.turn) = (this, EffectCheckTimings.ClockCountUp, usual);
        if (cond.turn == 0) cond.turn = usual;
        // The giver's bonus comes on top of given or usual turns: 3 with a bonus of 2 make 5.
        if (cond is { user: not null, Condition: EUnitCondition.Poison }) cond.turn += cond.user.CurrentStatus.bonus[BattleBonus.PoisonTurn];
    }

    private bool SetFailCondition(CondAttachment cond)
    {
        if ((mDisableCondition & cond.Condition) != 0 && cond.CondType != ConditionEffectTypes.ForcedFailCondition &&
            cond.UseCondition != ESkillCondition.Weather)
            return true; // nothing happens, but it was dealt with
        // Passive conditions skip these tests; they come even to a petrified unit and don't drive
        // out their opposite.
        if (!cond.IsPassive)
        {
            if (IsUnitCondition(EUnitCondition.Stone | EUnitCondition.Freeze)) return false;
            switch (cond.Condition)
            {
                case EUnitCondition.DeathSentence when !SetDeathSentence(cond):
                    return false;
                // Fast and Slow drive each other out, though a cursed opposite stays, since this
                // cure isn't forced.
                case EUnitCondition.Fast:
                    CureCondEffects(EUnitCondition.Slow);
                    break;
                case EUnitCondition.Slow:
                    CureCondEffects(EUnitCondition.Fast);
                    break;
                case EUnitCondition.Rage:
                    // Rage needs somebody else to turn on.
                    if (cond.user is null || cond.user == this) return false;
                    mRageTarget = cond.user;
                    break;
            }
        }
        if (CheckCancelSkillFailCondition(cond.Condition)) CancelCastSkill();
        // The condition must be in the list before its buff is attached, because a linked buff
        // without its condition counts as expired.
        mCondAttachments.Add(cond);
        CondLinkageBuffAttach(cond, cond.turn, is_check_resist: true);
        return true;
    }

    // A second sentence can only shorten the first.
    private bool SetDeathSentence(CondAttachment cond)
    {
        int count = DeathCountOf(cond);
        // With 5 left, a new count of 3 makes it 3 and one of 8 changes nothing. Either way the
        // second attachment is refused below, so only one sentence of this kind lies on the unit.
        if (mDeathCount > 0) mDeathCount = Math.Min(mDeathCount, count);
        if (IsUnitCondition(EUnitCondition.DeathSentence)) return false;
        mDeathCount = count;
        return true;
    }

    private int DeathCountOf(CondAttachment cond)
    {
        if (cond.skill is not { } skill)
            return cond.Param is { v_death_count: > 0 } param ? Math.Min(param.v_death_count, LongestDeathCount) : FixParam.DefaultDeathCount;
        int? given = skill.GetCondEffect(SkillEffectTargets.Target)?.param is { v_death_count: > 0 } target
            ? Math.Min(target.v_death_count, LongestDeathCount)
            : null;
        // When the unit sentences itself, the smaller count wins: 5 for the target and 3 for
        // itself give 3. Without a target count its own one is used, up to the longest.
        if (cond.user == this && skill.GetCondEffect(SkillEffectTargets.Self)?.param is { v_death_count: > 0 } own)
            return Math.Min(given ?? LongestDeathCount, own.v_death_count);
        return given ?? FixParam.DefaultDeathCount;
    }

    /// <summary>Drops what has run out and works out which conditions are in force and which can't come.</summary>
    public void UpdateCondEffects()
    {
        for (int i = 0; i < mCondAttachments.Count; i++)
        {
            var cond = mCondAttachments[i];
            if (!HasExpired(cond)) continue;
            mCondAttachments.RemoveAt(i--);
            // Only now, with the condition gone from the list, does its linked buff count as
            // expired.
            if (cond.LinkageBuff is not null) UpdateBuffEffects();
        }

        EUnitCondition failed = 0, cursed = 0, weather = 0, disabled = 0;
        foreach (var cond in mCondAttachments)
        {
            // An attachment counts only with exactly one condition bit; none or several are passed
            // over.
            if (!IsInForce(cond) || !BitOperations.IsPow2((long)cond.Condition)) continue;
            if (cond.CondType == ConditionEffectTypes.DisableCondition) disabled |= cond.Condition;
            if (!cond.IsFailCondition()) continue;
            failed |= cond.Condition;
            if (cond.IsCurse) cursed |= cond.Condition;
            if (cond is { IsPassive: true, UseCondition: ESkillCondition.Weather }) weather |= cond.Condition;
        }

        mCurrentCondition = mDisableCondition = 0;
        // The bits are taken as lying side by side from 0, one for each name of the enum. A gap or
        // a combined value there would break this walk.
        for (int i = 0; i < MAX_UNIT_CONDITION; i++)
        {
            var flag = (EUnitCondition)(1L << i);
            // Weather comes first and gets past protection.
            if ((weather & flag) != 0) mCurrentCondition |= flag;
            else if ((disabled & flag) != 0)
            {
                // Protection also clears the attachments. Without updated: false the cure would
                // call this method again from within. Of what is protected against, only curses
                // stay in force.
                CureCondEffects(flag, updated: false);
                mCurrentCondition |= flag & cursed & failed;
            }
            else mCurrentCondition |= flag & failed;
        }
        mDisableCondition = disabled;

        // These follow from the full set, before Stone or Freeze hides the rest, so a death count
        // outlasts petrification.
        if (!IsUnitCondition(EUnitCondition.DeathSentence)) mDeathCount = -1;
        if (!IsUnitCondition(EUnitCondition.Rage)) mRageTarget = null;
        if (!IsUnitCondition(EUnitCondition.Paralysed)) SetUnitFlag(EUnitFlag.Paralysed, false);
        // Stone hides all others, then Freeze does. Their attachments stay, so they show again
        // once it ends.
        if (IsUnitCondition(EUnitCondition.Stone)) mCurrentCondition = EUnitCondition.Stone;
        else if (IsUnitCondition(EUnitCondition.Freeze)) mCurrentCondition = EUnitCondition.Freeze;
    }

    private static bool HasExpired(CondAttachment cond)
    {
        if (cond.IsPassive || cond.CheckTiming == EffectCheckTimings.Eternal) return false;
        // A curse doesn't look at turns; it ends when its giver is dead, and without a giver it
        // doesn't expire.
        if (cond.IsCurse) return cond.user is { IsDead: true };
        return cond.turn <= 0 && !(cond.IsFailCondition() && cond.ContainsCondition(Endless));
    }

    private bool IsInForce(CondAttachment cond) => cond.UseCondition switch
    {
        ESkillCondition.JudgeHP => IsJudgeHP(cond.skill),
        ESkillCondition.Dying => IsDying(),
        _ => true,
    };

    /// <summary>Removes a condition. Curses stay unless forced; some lasting ones go when their cause does.</summary>
    public void CureCondEffects(EUnitCondition condition, bool updated = true, bool forced = false, bool is_damage = false)
    {
        if (CheckCancelSkillCureCondition(condition)) CancelCastSkill();
        bool endsWithCause = (condition & EndsWithCause) != 0;
        mCondAttachments.RemoveAll(cond =>
        {
            if (cond.IsPassive && !endsWithCause) return false;
            // Conditions bound to a state such as low health can't be cured here, as they come and
            // go with that state.
            if (cond.UseCondition is not (ESkillCondition.None or ESkillCondition.Weather)) return false;
            // Lasting weather conditions go only when damage ends one of the kinds in
            // EndsWithCause.
            if (cond is { UseCondition: ESkillCondition.Weather, CheckTiming: EffectCheckTimings.Eternal } && !(endsWithCause && is_damage))
                return false;
            return cond.IsFailCondition() && cond.Condition == condition && (!cond.IsCurse || forced);
        });
        if (updated) UpdateCondEffects();
    }

    public void CancelCastSkill()
    {
        (mCastSkill, mCastTime, mCastIndex) = (null, 0, 0);
        (mUnitTarget, mGridTarget, mCastSkillGridMap) = (null, null, null);
    }

    public void UpdateCondEffectTurnCount(EffectCheckTimings timing, Unit? current)
    {
        foreach (var cond in mCondAttachments)
        {
            if (cond.IsPassive || cond.CheckTiming != timing || timing == EffectCheckTimings.Eternal) continue;
            // Ticks and moments count for everybody. Other events count only when caused by the
            // linked target or, without one, by this unit or nobody.
            if (timing is not (EffectCheckTimings.ClockCountUp or EffectCheckTimings.Moment) &&
                !(cond.CheckTarget is not null ? current == cond.CheckTarget : current is null || current == this))
                continue;
            if (cond.IsFailCondition() && IsHeld(cond, timing)) continue;
            cond.turn--;
        }
    }

    // Time stands still for the conditions of a jumping, petrified or frozen unit.
    private bool IsHeld(CondAttachment cond, EffectCheckTimings timing) =>
        IsJump && timing == EffectCheckTimings.ActionStart ||
        IsUnitCondition(EUnitCondition.Stone) && cond.Condition != EUnitCondition.Stone ||
        IsUnitCondition(EUnitCondition.Freeze) && cond.Condition != EUnitCondition.Freeze ||
        cond.ContainsCondition(Endless);

    public void UpdateDeathSentence()
    {
        // The count rests during a jump or petrification and stops at 0; -1 stands for no
        // sentence.
        if (IsUnitCondition(EUnitCondition.DeathSentence) && !IsUnitCondition(EUnitCondition.Stone) && !IsJump)
            mDeathCount = Math.Max(mDeathCount - 1, 0);
    }

    /// <summary>Gems were lost: that makes bombs harmless.</summary>
    public void CheckReleaseCondBomb(int use_jewel)
    {
        if (use_jewel < 1) return;
        bool released = false;
        foreach (var cond in mCondAttachments)
        {
            if (cond.Condition != EUnitCondition.Bomb) continue;
            // The cost is worn down over several losses: from 5, a loss of 3 leaves 2, and a
            // further 2 sets the bomb free.
            cond.CostJewel = Math.Max(cond.CostJewel - use_jewel, 0);
            if (cond.CostJewel > 0) continue;
            // Zero turns leave the removal to the usual expiry, so a passive, eternal or cursed
            // attachment is not dropped by this.
            cond.turn = 0;
            released = true;
        }
        if (released) UpdateCondEffects();
    }

    /// <summary>The unit was healed: that closes wounds.</summary>
    public void CheckReleaseCondSlip(int heal_hp, int heal_count = 1)
    {
        if (heal_hp < 1 || heal_count < 1) return;
        foreach (var cond in mCondAttachments)
            if (cond.Condition == EUnitCondition.Slip) cond.HealCount = Math.Max(cond.HealCount - heal_count, 0);
        // Here the wound is removed directly, past the expiry rules, so passive and cursed ones
        // close too.
        if (mCondAttachments.RemoveAll(static cond => cond is { Condition: EUnitCondition.Slip, HealCount: 0 }) > 0) UpdateCondEffects();
    }

    /// <summary>A blow breaks the ice.</summary>
    public void ReleaseCondFreeze(int damage)
    {
        if (damage < 1) return;
        var frozen = mCondAttachments.FindAll(static cond => cond.Condition == EUnitCondition.Freeze);
        foreach (var cond in frozen) cond.turn = 0;
        if (frozen.Count > 0) UpdateCondEffects();
    }

    /// <summary>A new id, never 0.</summary>
    public static uint GenerateCondLinkageID() => mCondLinkageID = mCondLinkageID == uint.MaxValue ? 1 : mCondLinkageID + 1;

    public void ClearCondLinkageBuffBits()
    {
        CondLinkageBuff.Clear();
        CondLinkageDebuff.Clear();
    }

    public static BuffAttachment? CreateCondLinkageBuffAttachment(Unit target, CondAttachment? cond, BuffTypes buff_type,
        bool is_negative_value_is_buff, SkillParamCalcTypes calc_type, BaseStatus status, int turn)
    {
        // SetBuffAttachment refuses the null, so a caller may pass the result straight on.
        if (cond?.LinkageBuff is not { param: { } param } effect) return null;
        var buff = new BuffAttachment(effect)
        {
            skilltarget = SkillEffectTargets.Self,
            IsPassive = param.chk_timing == EffectCheckTimings.Eternal,
            CheckTiming = param.chk_timing,
            turn = turn == 0 ? param.turn : turn,
            BuffType = buff_type,
            IsNegativeValueIsBuff = is_negative_value_is_buff,
            CalcType = calc_type,
            UseCondition = param.cond,
            LinkageID = cond.LinkageID,
        };
        // Giver, skill and limit are carried over only for these, so that SetBuffAttachment can
        // test reach and make room by the skill's own limit.
        if (cond.Param is { IsLinkBuffDupli: true })
        {
            buff.user = cond.user;
            buff.skill = cond.skill;
            buff.skilltarget = cond.skilltarget;
            buff.CheckTarget = cond.CheckTarget;
            buff.DuplicateCount = cond.skill?.DuplicateCount ?? 0;
        }
        // The buff gets the values in its own status, which can later be cleared or rebuilt
        // without touching the part.
        status.CopyTo(buff.status);
        return buff;
    }
}

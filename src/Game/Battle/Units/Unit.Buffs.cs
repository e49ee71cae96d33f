/*
 * Keeps the list of buffs on a unit: takes them in, lets them grow, counts them down and drops
 * them. SetBuffAttachment is the way in; it makes room, recalculates the status and then drops
 * whatever doesn't hold. UpdateBuffEffectTurnCount only changes counters, so UpdateBuffEffects
 * must follow before a buff that has run out leaves the list. CondLinkageBuffAttach ties buffs to
 * a condition by a shared LinkageID. Forecasts use the same list: their buffs carry IsPrevApply
 * and the ones they look away from a mark, and both must be undone afterwards.
 */
namespace VIDA;

public partial class Unit
{
    private static bool IsPredicting => BattleCore.Current is { } battle && battle.IsBattleFlag(BattleCore.EBattleFlag.PredictResult);

    /// <summary>Takes a buff, in place of the oldest equal ones where too many would lie on the unit.</summary>
    public bool SetBuffAttachment(BuffAttachment? buff, bool is_duplicate = false)
    {
        if (buff is null) return false;
        // A breakable object takes only its own passive buffs.
        if (IsBreakObj && !(buff.IsPassive && buff.user == this)) return false;
        if (buff.skill is { } skill)
        {
            if (IsOutOfReach(skill)) return false;
            if (!is_duplicate && !MakeRoom(buff)) return false;
        }
        int replenish = 0;
        bool healing = false;
        // Moment buffs come and go with each step and forecast ones are taken back, so neither may
        // heal or refill uses.
        if (buff.Param is { } param && buff.CheckTiming != EffectCheckTimings.Moment && !buff.IsPrevApply)
        {
            healing = param.IsUpReplenish && buff.status[ParamTypes.HpMax] != 0;
            if (!param.IsUpReplenish && param.IsUpReplenishUseSkillCtr) replenish = buff.status[ParamTypes.SkillUseCount];
        }
        mBuffAttachments.Add(buff);
        // The old maximum must be read before the recalculation. If it rises from 100 to 120, a
        // unit with 50 health gets 70; a falling maximum takes nothing here.
        int oldMaximum = mMaximumStatus.param.hp;
        bool predict = IsPredicting;
        CalcCurrentStatus(false, predict);
        if (healing) mCurrentStatus.param.hp += Math.Max(mMaximumStatus.param.hp - oldMaximum, 0);
        if (replenish != 0 && !predict) UpdateAllSkillUseCount(replenish);
        // This may drop the new buff at once, for instance when DisableBuff is in force; the
        // result is true all the same.
        UpdateBuffEffects();
        return true;
    }

    /// <summary>In mid-jump a unit takes only what reaches into the air, or comes from its own jump.</summary>
    private bool IsOutOfReach(SkillData skill) => IsJump && mCastSkill != skill && skill.SkillParam.TargetEx == eSkillTargetEx.None;

    private bool MakeRoom(BuffAttachment buff)
    {
        // With a limit of 3 and 3 equal ones held, one must go; with 2 held, none. A limit below 1
        // means that a new one replaces one old one, if there is any.
        int surplus = buff.DuplicateCount < 1
            ? 1
            : Math.Max(GetBuffAttachmentDuplicateCount(buff) - buff.DuplicateCount + 1, 0);
        for (int i = 0; i < mBuffAttachments.Count && surplus > 0; i++)
        {
            if (!mBuffAttachments[i].IsSame(buff)) continue;
            // A forecast is refused rather than allowed to push out a real buff, which it could
            // not bring back.
            if (buff.IsPrevApply) return false;
            // The list is in order of arrival, so the oldest goes first. Stepping back keeps the
            // next one from being skipped.
            mBuffAttachments.RemoveAt(i--);
            surplus--;
        }
        return true;
    }

    public bool isSameBuffAttachment(BuffAttachment? sba, BuffAttachment? dba) => sba is not null && sba.IsSame(dba);

    public int GetBuffAttachmentDuplicateCount(BuffAttachment buff) => mBuffAttachments.Count(held => held.IsSame(buff));

    public List<BaseStatus> GetBuffAttachmentStatuses(BuffAttachment buff) =>
        [.. mBuffAttachments.Where(held => held.IsSame(buff)).Select(static held => held.status)];

    public bool IsIncludeBuffAttachmentResistStatusBuff(BuffAttachment buff) =>
        mBuffAttachments.Exists(held => held.ResistStatusBuffList is { Count: > 0 } && held.IsSame(buff));

    public bool ContainsSkillBuffAttachment(SkillData skill, Unit? user = null) =>
        mBuffAttachments.Exists(held => held.skill is not null && held.skill.SkillID == skill.SkillID && (user is null || held.user == user));

    public bool CheckActionSkillBuffAttachments(BuffTypes type) => mBuffAttachments.Exists(buff => !buff.IsPassive && buff.BuffType == type);

    /// <summary>Whether such buffs work on the unit now.</summary>
    public bool IsEnableBuffEffect(BuffTypes type)
    {
        var guard = type switch
        {
            BuffTypes.Buff => EUnitCondition.DisableBuff,
            BuffTypes.Debuff => EUnitCondition.DisableDebuff,
            _ => (EUnitCondition)(-1),
        };
        // Types other than the values 0 and 1 are refused, whatever the unit's conditions.
        return (int)type is 0 or 1 && ((mCurrentCondition | mDisableCondition) & guard) == 0;
    }

    /// <summary>Drops what has run out; tells whether anything went.</summary>
    public bool UpdateBuffEffects() => mBuffAttachments.RemoveAll(HasExpired) > 0;

    private bool HasExpired(BuffAttachment buff)
    {
        // A linked buff lives as long as a condition with its id is in the list; 0 means that it
        // isn't linked.
        if (buff.LinkageID != 0 && !mCondAttachments.Exists(cond => cond.LinkageID == buff.LinkageID)) return true;
        bool giverDied = buff.user is { IsDead: true };
        // For these the giver's death alone decides; turns, refusal and linked target aren't
        // looked at any more.
        if (buff.BuffEffect is { isDeadRemove: true }) return giverDied;
        if (buff.IsPassive)
        {
            // A passive buff goes with its giver, except when it comes from the giver's leader
            // skill or from a skill that is sub-actuated.
            return buff.skill is { } skill && !skill.IsSubActuate() && giverDied &&
                buff.user!.LeaderSkill?.SkillID != skill.SkillID;
        }
        bool accepted = buff.skill is not null && buff.skill.IsPassiveSkill() || buff.Param is { IsNoDisabled: true } || IsEnableBuffEffect(buff.BuffType);
        if (!accepted) return true;
        // Turns don't end a forecast buff; RemoveBuffPrevApply takes it away.
        if (buff.IsPrevApply) return false;
        return buff.CheckTarget is not null && buff.CheckTarget.IsDeadCondition() ||
            buff.CheckTiming != EffectCheckTimings.Eternal && buff.turn <= 0;
    }

    /// <summary>Lets buffs grow and run down at one kind of event, caused by one unit.</summary>
    public void UpdateBuffEffectTurnCount(EffectCheckTimings timing, Unit? current, AvoidType avoidType = AvoidType.None)
    {
        foreach (var buff in mBuffAttachments)
        {
            // Growth needs an event caused by this very unit, and after an evasion also one of the
            // kind the buff asks for. It comes before the tests below, so passive buffs grow too.
            if (current == this && (timing != EffectCheckTimings.AvoidEnd || buff.Param is null || GrowsByAvoiding(buff.Param, avoidType)))
                UpdateUpBuffEffect(buff, timing, true);
            if (buff.IsPassive || buff.CheckTiming != timing || timing == EffectCheckTimings.Eternal) continue;
            bool anybody = timing is EffectCheckTimings.ClockCountUp or EffectCheckTimings.Moment or EffectCheckTimings.MomentStart;
            // A buff tied to a target runs down with that unit's events, another with its holder's
            // or with those of nobody in particular.
            bool counts = buff.CheckTarget is not null ? current == buff.CheckTarget : current is null || current == this;
            if (anybody || counts) buff.turn--;
        }
    }

    private static bool GrowsByAvoiding(BuffEffectParam param, AvoidType avoidType) =>
        avoidType != AvoidType.None && param.IsAvoidAllType ||
        avoidType == AvoidType.PerfectAvoid && param.IsAvoidPerfectType ||
        avoidType == AvoidType.Avoid && param.IsAvoidMissType;

    /// <summary>Works out the values of a buff that grows with events.</summary>
    public void UpdateUpBuffEffect(BuffAttachment? buff, EffectCheckTimings timing, bool is_count_up)
    {
        if (buff is not { skill: { } skill, Param: { mIsUpBuff: true } param }) return;
        if (is_count_up)
        {
            // The timing matters only when counting up; otherwise the values are just worked out
            // again from the present count.
            if (timing != param.mUpTiming) return;
            buff.UpBuffCount++;
        }
        if (BuffEffect.CreateBuffEffect(param, skill.Rank, skill.GetRankCap()) is not { } effect) return;
        // The values are rebuilt from the whole count, not added to the old ones, so repeated
        // calls don't pile up.
        buff.status.Clear();
        effect.CalcBuffStatus(buff.status, Element, buff.BuffType, true, buff.IsNegativeValueIsBuff, buff.CalcType, buff.UpBuffCount,
            coefDecreaseRate: skill.IsNeedDecreaseEffect() ? skill.DecreaseEffectRate : 0);
    }

    public void ChangeBuffEffectCount(BuffAttachment? buff, int dupliCnt)
    {
        if (buff is null) return;
        buff.UpBuffCount = dupliCnt;
        UpdateUpBuffEffect(buff, EffectCheckTimings.ActionStart, false);
    }

    /// <summary>Lays the buff that belongs to a condition on the unit; both end together.</summary>
    public bool CondLinkageBuffAttach(CondAttachment? cond_attachment, int turn, bool is_check_resist)
    {
        // False means only that there is no linked buff or that the unit is no fit target.
        // Resisting all parts still gives true.
        if (cond_attachment?.LinkageBuff is not { } effect || !effect.CheckEnableBuffTarget(this)) return false;
        var parts = new BuffParts(effect, Element);
        bool buffs = true, debuffs = true;
        int[]? resistBuff = null, resistDebuff = null;
        if (is_check_resist && cond_attachment.Param is { IsLinkBuffResist: true } && BattleCore.Current is { } battle)
        {
            buffs = battle.IsBuffDisableAndResist(this, effect);
            debuffs = battle.IsDebuffDisableAndResist(this, effect);
            if (buffs) BattleCore.GetResistStatusBuff(this, resistBuff = new int[StatusParam.MAX_STATUS]);
            if (debuffs) BattleCore.GetResistStatusDebuff(this, resistDebuff = new int[StatusParam.MAX_STATUS]);
            // Partial resistance is worked into the parts before attachments are made, because
            // these take over the values.
            for (int i = 0; i < 6; i++)
                if ((BuffParts.IsBuff(i) ? resistBuff : resistDebuff) is { } resist) ApplyStatusResistBuff(resist, parts[i]);
        }
        // The id must be set before the buffs are made, which copy it, and the condition must
        // already be in the unit's list. Otherwise the update at the end of SetBuffAttachment
        // would drop each buff at once.
        cond_attachment.LinkageID = GenerateCondLinkageID();
        bool accepted = false;
        foreach (var (part, type, less, calc) in parts.Present())
        {
            if (BuffParts.IsBuff(part) ? !buffs : !debuffs) continue;
            var buff = CreateCondLinkageBuffAttachment(this, cond_attachment, type, less, calc, parts[part], turn);
            if (!SetBuffAttachment(buff)) continue;
            buff!.EntryResistStatusBuffList(BuffParts.IsBuff(part) ? resistBuff : resistDebuff);
            accepted = true;
        }
        if (accepted)
        {
            // All parts are marked, also those that were resisted.
            MarkLinkageBuffs(parts, 0, 1, 3, 4);
            MarkLinkageBuffs(parts, 2, 5);
        }
        UpdateBuffEffects();
        return true;
    }

    private void MarkLinkageBuffs(BuffParts parts, params int[] numbers)
    {
        var sum = new BaseStatus();
        foreach (int number in numbers) sum.Add(parts[number]);
        BattleCore.SetBuffBits(sum, CondLinkageBuff, CondLinkageDebuff);
    }

    /// <summary>Takes a unit's buffs before a skill strikes; a forecast only looks away from them.</summary>
    public bool PreemptBuffRemove(bool is_predict_result)
    {
        if (!is_predict_result) return mBuffAttachments.RemoveAll(IsRemovable) > 0;
        // The marks stay until InitPreemptBuffRemove clears them. False is returned since nothing
        // left the list.
        foreach (var buff in mBuffAttachments)
            if (IsRemovable(buff)) buff.IsPredictIgonre = true;
        return false;

        // The pattern also needs a Param, so a buff without one stays.
        static bool IsRemovable(BuffAttachment buff) => buff is { BuffType: BuffTypes.Buff, skill: not null, Param.IsNoDisabled: false } &&
            !buff.skill.IsPassiveSkill();
    }

    public bool InitPreemptBuffRemove()
    {
        bool any = mBuffAttachments.Exists(static buff => buff.IsPredictIgonre);
        foreach (var buff in mBuffAttachments) buff.IsPredictIgonre = false;
        return any;
    }

    /// <summary>Removes what a forecast attached.</summary>
    public bool RemoveBuffPrevApply() => mBuffAttachments.RemoveAll(static buff => buff.IsPrevApply) > 0;

    /// <summary>
    /// A passive buff from a skill that isn't itself passive is kept.
    /// </summary>
    public void ClearPassiveBuffEffects() =>
        mBuffAttachments.RemoveAll(static buff => buff.IsPassive && (buff.skill is null || buff.skill.IsPassiveSkill()));

    public void ClearBuffEffects() => mBuffAttachments.RemoveAll(static buff => !buff.IsLasting);
}

namespace VIDA;

/// <summary>Strength that skills take from some units and hand to others.</summary>
public sealed partial class BattleCore
{
    public void AbsorbAndGiveClear()
    {
        foreach (var status in AagStatuses) status.Clear();
        IsEnableAagBuff = IsEnableAagBuffNegative = IsEnableAagDebuff = IsEnableAagDebuffNegative = false;
        AagBuffAttachmentLists.Clear();
        AagTargetLists.Clear();
    }

    public void AbsorbAndGiveApply(Unit? self, SkillData? skill, LogSkill? log)
    {
        if (!IsEnableAag || self is null || skill?.SkillParam is null || log is null || skill.AbsorbAndGive == eAbsorbAndGive.None) return;
        if (SkillParam.IsAagTypeGive(skill.AbsorbAndGive))
        {
            if (SkillParam.IsAagTypeDiv(skill.AbsorbAndGive) && AagTargetLists.Count > 1)
                foreach (var status in AagStatuses) status.Div(AagTargetLists.Count);
            foreach (var receiver in AagTargetLists.ToArray()) AbsorbAndGiveApplySetBuff(self, receiver, skill, log);
        }
        else AbsorbAndGiveApplySetBuff(self, self, skill, log);
        AbsorbAndGiveClear();
    }

    public void AbsorbAndGiveApplySetBuff(Unit? user, Unit? target, SkillData? skill, LogSkill? log)
    {
        if (user is null || target is null || skill?.GetBuffEffect() is not { param: { } param } effect) return;
        bool given = Give(IsEnableAagBuff, BuffTypes.Buff, false, BuffAagWorkStatus);
        given |= Give(IsEnableAagBuffNegative, BuffTypes.Buff, true, BuffAagNegativeWorkStatus);
        given |= Give(IsEnableAagDebuff, BuffTypes.Debuff, false, DebuffAagWorkStatus);
        given |= Give(IsEnableAagDebuffNegative, BuffTypes.Debuff, true, DebuffAagNegativeWorkStatus);
        if (log is null || !given) return;

        AagWorkStatus.Clear();
        foreach (var status in AagStatuses) AagWorkStatus.Add(status);
        var (raised, lowered) = (new BuffBit(), new BuffBit());
        SetBuffBits(AagWorkStatus, raised, lowered);
        if (log.FindTarget(target) is not { } entry)
        {
            entry = log.self_effect;
            entry.target = target;
        }
        raised.CopyTo(entry.buff);
        lowered.CopyTo(entry.debuff);

        bool Give(bool enabled, BuffTypes type, bool lessIsMore, BaseStatus status) => enabled && target.SetBuffAttachment(CreateBuffAttachment(user,
            target, skill, SkillEffectTargets.Target, effect, type, lessIsMore, SkillParamCalcTypes.Add, status, param.cond, param.turn,
            param.chk_target, param.chk_timing, false, skill.DuplicateCount));
    }
}

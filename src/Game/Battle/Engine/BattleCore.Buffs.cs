namespace VIDA;

/// <summary>Buffs that skills lay on units.</summary>
public sealed partial class BattleCore
{
    private bool IsEnableAag => IsEnableAagBuff || IsEnableAagDebuff || IsEnableAagBuffNegative || IsEnableAagDebuffNegative;

    public void BuffSkill(ESkillTiming timing, Unit self, Unit target, SkillData skill, bool is_passive, LogSkill? log,
        SkillEffectTargets buff_target, bool is_duplicate = false, BuffEffect[]? add_buff_effects = null, List<Unit>? dsse_target_lists = null)
    {
        if (IsBattleFlag(EBattleFlag.ComputeAI) || skill.Timing != timing) return;
        foreach (var part in BuffKinds) part.Status.Clear();
        if (skill.GetBuffEffect(buff_target) is not { param: { } param, targets.Count: > 0 } effect || !effect.CheckEnableBuffTarget(target)) return;
        if (!Allows(skill.GetDependStateSpcEffParam(), dsse_target_lists, target, buff_target)) return;
        if (skill.GetDependStateSpcEffParamSelf() is { } own && !own.IsApplyBuff(self, buff_target)) return;

        // Some skills take from the target what they give to the user, or the other way round.
        bool trades = skill.AbsorbAndGive != eAbsorbAndGive.None && self != target && buff_target == SkillEffectTargets.Target;
        bool gives = trades && SkillParam.IsAagTypeGive(skill.AbsorbAndGive);
        if (gives && IsEnableAag)
        {
            AagTargetLists.Add(target);
            return;
        }
        var receiver = gives ? self : target;

        bool raises = is_passive || IsBuffDisableAndResist(receiver, effect);
        bool lowers = is_passive || IsDebuffDisableAndResist(receiver, effect);
        if (!skill.BuffSkill(timing, receiver.Element, BuffWorkStatus, BuffNegativeWorkStatus, BuffWorkScaleStatus, DebuffWorkStatus,
                DebuffNegativeWorkStatus, DebuffWorkScaleStatus, CurrentRand, buff_target)) return;

        var present = Array.ConvertAll(BuffKinds, part => part.IsIn(effect));
        if (trades) TurnScalesToAdditions(present, receiver);
        if (skill.Condition == ESkillCondition.CardSkill)
            foreach (var more in add_buff_effects ?? []) AddCardBuff(present, more, target.Element);
        if (skill.IsNeedDecreaseEffect())
            foreach (var part in BuffKinds) part.Status.SubRateRoundDown(skill.DecreaseEffectRate);

        var resistBuff = new int[BuffStatusTypesToBattleBonusTbl.Length];
        var resistDebuff = new int[DebuffStatusTypesToBattleBonusTbl.Length];
        if (!is_passive && raises) Resist(resistBuff, BuffTypes.Buff);
        if (!is_passive && lowers) Resist(resistDebuff, BuffTypes.Debuff);

        bool taken = false;
        for (int i = 0; i < BuffKinds.Length; i++)
        {
            var part = BuffKinds[i];
            bool raising = part.Type == BuffTypes.Buff;
            if (!present[i] || !(raising ? raises : lowers)) continue;
            var attachment = CreateBuffAttachment(self, receiver, skill, buff_target, effect, part.Type, part.LessIsMore, part.Calc, part.Status,
                param.cond, param.turn, param.chk_target, param.chk_timing, is_passive, skill.DuplicateCount);
            if (attachment is null || !receiver.SetBuffAttachment(attachment, is_duplicate)) continue;
            attachment.EntryResistStatusBuffList(raising ? resistBuff : resistDebuff);
            taken = true;
            if (trades && part.Calc != SkillParamCalcTypes.Scale) KeepForTrade(skill, part, attachment);
        }
        if (!taken) return;
        if (trades) AagTargetLists.Add(target);
        if (log is not null) ShowBuff(log, self, receiver, buff_target, trades);

        void Resist(int[] statuses, BuffTypes type)
        {
            if (type == BuffTypes.Buff) GetResistStatusBuff(receiver, statuses);
            else GetResistStatusDebuff(receiver, statuses);
            foreach (var part in BuffKinds)
                if (part.Type == type) Unit.ApplyStatusResistBuff(statuses, part.Status);
        }
    }

    private static bool Allows(DependStateSpcEffParam? test, List<Unit>? targets, Unit target, SkillEffectTargets side) =>
        test is null || (targets is null ? test.IsApplyBuff(target, side) : test.IsApplyBuff(targets, side));

    private static void TurnScalesToAdditions(bool[] present, Unit receiver)
    {
        for (int scale = 2; scale < BuffKinds.Length; scale += 3)
        {
            if (!present[scale]) continue;
            BuffKinds[scale - 2].Status.AddConvRate(BuffKinds[scale].Status, receiver.UnitData.Status);
            (present[scale - 2], present[scale]) = (true, false);
        }
    }

    private static void AddCardBuff(bool[] present, BuffEffect? more, EElement element)
    {
        if (more is null) return;
        for (int i = 0; i < BuffKinds.Length; i++)
        {
            var part = BuffKinds[i];
            var status = new BaseStatus();
            more.CalcBuffStatus(status, element, part.Type, part.Calc != SkillParamCalcTypes.Scale, part.LessIsMore, part.Calc);
            part.Status.Add(status);
            present[i] |= part.IsIn(more);
        }
    }

    // What was taken is given once the whole skill is done.
    private void KeepForTrade(SkillData skill, BuffPart part, BuffAttachment attachment)
    {
        AagBuffAttachmentLists.Add(attachment);
        bool same = SkillParam.IsAagTypeSame(skill.AbsorbAndGive);
        bool raises = part.Type == BuffTypes.Buff == same;
        var kept = (raises, part.LessIsMore) switch
        {
            (true, false) => BuffAagWorkStatus,
            (true, true) => BuffAagNegativeWorkStatus,
            (false, false) => DebuffAagWorkStatus,
            (false, true) => DebuffAagNegativeWorkStatus,
        };
        if (same) kept.Add(part.Status);
        else kept.Sub(part.Status);
        switch (raises, part.LessIsMore)
        {
            case (true, false): IsEnableAagBuff = true; break;
            case (true, true): IsEnableAagBuffNegative = true; break;
            case (false, false): IsEnableAagDebuff = true; break;
            case (false, true): IsEnableAagDebuffNegative = true; break;
        }
    }

    private static void ShowBuff(LogSkill log, Unit self, Unit receiver, SkillEffectTargets side, bool trades)
    {
        BuffWorkStatus.Add(BuffNegativeWorkStatus);
        BuffWorkStatus.Add(DebuffWorkStatus);
        BuffWorkStatus.Add(DebuffNegativeWorkStatus);
        BuffWorkScaleStatus.Add(DebuffWorkScaleStatus);
        var (raised, lowered) = (new BuffBit(), new BuffBit());
        SetBuffBits(BuffWorkStatus, raised, lowered);
        SetBuffBits(BuffWorkScaleStatus, raised, lowered);

        bool own = side == SkillEffectTargets.Self || trades && receiver == self;
        if (own && receiver != self) return;
        if (own) log.self_effect.target = self;
        if ((own ? log.self_effect : log.FindTarget(receiver)) is not { } entry) return;
        raised.CopyTo(entry.buff);
        lowered.CopyTo(entry.debuff);
    }
}

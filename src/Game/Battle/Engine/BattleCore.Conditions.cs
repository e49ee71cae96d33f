namespace VIDA;

/// <summary>Conditions that skills inflict, cure and fend off.</summary>
public sealed partial class BattleCore
{
    /// <summary>One skill at work on one unit: what every condition it names has in common.</summary>
    private sealed record Affliction(Unit User, Unit Target, SkillData Skill, SkillEffectTargets Side, bool IsPassive, LogSkill? Log, bool IsSame);

    public void CondSkill(ESkillTiming timing, Unit self, Unit target, SkillData skill, bool is_passive, LogSkill? log,
        SkillEffectTargets cond_target, bool is_same_ow, List<Unit>? dsse_target_lists = null)
    {
        if (skill.Timing != timing) return;
        var effect = skill.GetCondEffect(cond_target);
        var type = ConditionEffectTypes.None;
        if (effect?.param is { } param)
        {
            if (!effect.CheckEnableCondTarget(target)) return;
            if (skill.GetDependStateSpcEffParam() is { } test &&
                !(dsse_target_lists is null ? test.IsApplyCond(target, cond_target) : test.IsApplyCond(dsse_target_lists, cond_target))) return;
            if (skill.GetDependStateSpcEffParamSelf() is { } own && !own.IsApplyCond(self, cond_target)) return;
            if (param.type != ConditionEffectTypes.None && param.conditions is { Length: > 0 })
            {
                if (effect.rate is > 0 and < 100 && effect.rate < DrawPercent()) return;
                type = param.type;
            }
        }
        if (log is not null)
        {
            if (cond_target == SkillEffectTargets.Self)
            {
                if (effect?.param is null) return;
                if (target == self) log.self_effect.target = self;
            }
            else if (cond_target != SkillEffectTargets.Target) return;
        }

        var affliction = new Affliction(self, target, skill, cond_target, is_passive, log, is_same_ow);
        if (type == ConditionEffectTypes.None) Strike(affliction);
        else ApplyConditions(affliction, effect!, type);
    }

    private void ApplyConditions(Affliction on, CondEffect effect, ConditionEffectTypes type)
    {
        var (param, user, target) = (effect.param!, on.User, on.Target);
        var conditions = param.conditions!;
        switch (type)
        {
            case ConditionEffectTypes.CureCondition:
                foreach (var condition in conditions) CureCondition(target, condition, on.Log);
                break;
            case ConditionEffectTypes.FailCondition when effect.value != 0:
                foreach (var condition in conditions) Try(condition);
                break;
            case ConditionEffectTypes.ForcedFailCondition:
                foreach (var condition in conditions) Inflict(condition);
                break;
            case ConditionEffectTypes.RandomFailCondition when effect.value != 0:
                Try(conditions[GetRandom() % (uint)conditions.Length]);
                break;
            case ConditionEffectTypes.DisableCondition:
                foreach (var condition in conditions)
                    target.SetCondAttachment(CreateCondAttachment(user, target, on.Skill, on.Side, param, type, param.cond, condition,
                        param.chk_target, param.chk_timing, effect.turn, on.IsPassive, false, 0, 0, 0));
                break;
        }

        void Try(EUnitCondition condition)
        {
            if (!target.IsDisableUnitCondition(condition) && Catches(user, target, condition, effect.value)) Inflict(condition);
        }

        void Inflict(EUnitCondition condition) => FailCondition(user, target, on.Skill, on.Side, param, type, param.cond, condition,
            param.chk_target, param.chk_timing, effect.turn, on.IsPassive, effect.IsCurse, on.Log, on.IsSame);
    }

    // Blows carry the conditions that their giver is good at.
    private void Strike(Affliction on)
    {
        if (!on.Skill.IsDamagedSkill()) return;
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++)
        {
            var condition = (EUnitCondition)(1L << i);
            if (!on.Target.IsDisableUnitCondition(condition) && Catches(on.User, on.Target, condition, 0))
                FailCondition(on.User, on.Target, on.Skill, on.Side, null, ConditionEffectTypes.FailCondition, ESkillCondition.None, condition,
                    EffectCheckTargets.Target, EffectCheckTimings.ActionStart, 0, on.IsPassive, false, on.Log, on.IsSame);
        }
    }

    private bool Catches(Unit user, Unit target, EUnitCondition condition, int bonus) => CheckFailCondition(target,
        user.CurrentStatus.enchant_assist[condition] + bonus, target.CurrentStatus.enchant_resist[condition], condition);

    public bool CheckFailCondition(Unit target, int val, int resist, EUnitCondition condition) =>
        val >= 1 && val - resist >= 1 && DrawPercent() < val - resist;

    public void FailCondition(Unit? user, Unit target, SkillData? skill, SkillEffectTargets skilltarget, CondEffectParam? param,
        ConditionEffectTypes type, ESkillCondition cond, EUnitCondition condition, EffectCheckTargets chk_target, EffectCheckTimings chk_timing,
        int turn, bool is_passive, bool is_curse, LogSkill? log, bool is_same_ow)
    {
        if (IsBattleFlag(EBattleFlag.PredictResult)) return;
        int damage = 0, jewels = 0, heals = 0;
        if (log is not null && CondEffectParam.IsFailCondition(type) && condition is (EUnitCondition.Slip or EUnitCondition.Bomb))
        {
            // Both live on the wound that the blow left.
            damage = log.FindTarget(target)?.GetTotalHpDamage() ?? 0;
            if (skill is null || !skill.IsDamagedSkill() || damage < 1) return;
            if (condition == EUnitCondition.Slip)
            {
                if (!CondAttachment.CalcSlipParam(target, ref damage, out heals)) return;
                chk_timing = EffectCheckTimings.Eternal;
            }
            else if (chk_timing != EffectCheckTimings.ActionStart || !CondAttachment.CalcBombParam(target, out jewels)) return;
        }

        var record = Log<LogFailCondition>();
        (record.self, record.source, record.condition) = (target, user, condition);
        Audience.Caught?.Invoke(target, condition);
        var attachment = CreateCondAttachment(user, target, skill, skilltarget, param, type, cond, condition, chk_target, chk_timing, turn,
            is_passive, is_curse, damage, jewels, heals);
        if (attachment is null) return;
        if (is_same_ow) target.CondAttachments.RemoveAll(other => other.IsSame(attachment, true));
        target.ClearCondLinkageBuffBits();
        target.SetCondAttachment(attachment);

        if (log?.FindTarget(target) is not { } entry || !target.IsUnitCondition(condition)) return;
        entry.failCondition |= condition;
        if (attachment.LinkageBuff is null) return;
        target.CondLinkageBuff.CopyTo(entry.buff);
        target.CondLinkageDebuff.CopyTo(entry.debuff);
    }

    public CondAttachment? CreateCondAttachment(Unit? user, Unit? target, SkillData? skill, SkillEffectTargets skilltarget, CondEffectParam? param,
        ConditionEffectTypes type, ESkillCondition cond, EUnitCondition condition, EffectCheckTargets chktgt, EffectCheckTimings timing, int turn,
        bool is_passive, bool is_curse, int damage, int cost_jewel, int heal_count)
    {
        if (IsBattleFlag(EBattleFlag.PredictResult)) return null;
        if (skill is not null && type == ConditionEffectTypes.None && !skill.IsDamagedSkill()) return null;
        var attachment = new CondAttachment(param)
        {
            user = user, turn = turn, skill = skill, skilltarget = skilltarget, IsPassive = is_passive,
            CondType = type, Condition = condition, CheckTiming = timing, UseCondition = cond, CheckTarget = Watched(chktgt, user, target),
            Damage = damage, CostJewel = Math.Max(cost_jewel, 1), HealCount = Math.Max(heal_count, 1),
        };
        attachment.SetupLinkageBuff();
        if (attachment.IsFailCondition()) attachment.IsCurse = is_curse;
        return attachment;
    }

    /// <summary>Notes for the forecast how likely the target catches each condition of the skill.</summary>
    public static void CondSkillSetRateLog(ESkillTiming timing, Unit? user, Unit? target, SkillData? skill, LogSkill? log)
    {
        if (user is null || target is null || skill is null || log is null || skill.Timing != timing) return;
        if (skill.GetCondEffect() is not { param: { conditions.Length: > 0 } param } effect || effect.value == 0) return;
        if (param.type == ConditionEffectTypes.None || !effect.CheckEnableCondTarget(target)) return;
        if (skill.GetDependStateSpcEffParam()?.IsApplyCond(target, SkillEffectTargets.Target) == false) return;
        if (skill.GetDependStateSpcEffParamSelf()?.IsApplyCond(user, SkillEffectTargets.Target) == false) return;
        if (log.FindTarget(target) is not { } entry) return;

        entry.CondHitLists.Clear();
        if (!CondEffectParam.IsFailCondition(param.type)) return;
        bool forced = param.type == ConditionEffectTypes.ForcedFailCondition;
        int rate = effect.rate is >= 1 and <= 100 ? effect.rate : 100;
        foreach (var condition in param.conditions)
        {
            int caught = effect.value + user.CurrentStatus.enchant_assist[condition] - target.CurrentStatus.enchant_resist[condition];
            int chance = forced ? rate : target.IsDisableUnitCondition(condition) ? 0 : rate * Math.Clamp(caught, 0, 100) / 100;
            entry.CondHitLists.Add(new LogSkill.Target.CondHit(condition, chance));
        }
    }
}

using Jx;

namespace VIDA;

public partial class TrickData
{
    private void actionCond(Unit unit, RandXorshift rand, LogMapTrick.TargetInfo? info)
    {
        if (mCondEffect is not { param: { conditions: { } conditions } param } effect || !effect.CheckEnableCondTarget(unit)) return;
        if (param.type == ConditionEffectTypes.None || effect.rate is >= 1 and <= 99 && rand.Get() % 100 > effect.rate) return;
        switch (param.type)
        {
            case ConditionEffectTypes.CureCondition:
                foreach (var condition in conditions) Cure(unit, condition, info);
                break;
            case ConditionEffectTypes.FailCondition when effect.value != 0:
                foreach (var condition in conditions) Try(condition);
                break;
            case ConditionEffectTypes.ForcedFailCondition:
                foreach (var condition in conditions) failCond(unit, effect, condition, info);
                break;
            case ConditionEffectTypes.RandomFailCondition when effect.value != 0 && conditions.Length > 0:
                Try(conditions[rand.Get() % (uint)conditions.Length]);
                break;
            case ConditionEffectTypes.DisableCondition:
                foreach (var condition in conditions) unit.SetCondAttachment(createCondAttachment(unit, effect, condition, param.chk_timing));
                break;
        }

        void Try(EUnitCondition condition)
        {
            if (unit.IsDisableUnitCondition(condition)) return;
            int chance = effect.value - unit.CurrentStatus.enchant_resist[condition];
            if (effect.value > 0 && chance > 0 && rand.Get() % 100 < chance) failCond(unit, effect, condition, info);
        }
    }

    private static void Cure(Unit unit, EUnitCondition condition, LogMapTrick.TargetInfo? info)
    {
        bool had = unit.IsUnitCondition(condition);
        unit.CureCondEffects(condition, true, false, false);
        if (info is null || !had || unit.IsUnitCondition(condition)) return;
        info.CureCondition |= condition;
        info.IsEffective = true;
    }

    private void failCond(Unit unit, CondEffect effect, EUnitCondition condition, LogMapTrick.TargetInfo? info)
    {
        var timing = effect.param!.chk_timing;
        int damage = 0, jewels = 0, heals = 0;
        if (info is not null && condition is (EUnitCondition.Slip or EUnitCondition.Bomb))
        {
            damage = info.Damage;
            if (damage < 1) return;
            if (condition == EUnitCondition.Slip)
            {
                if (!CondAttachment.CalcSlipParam(unit, ref damage, out heals)) return;
                timing = EffectCheckTimings.Eternal;
            }
            else CondAttachment.CalcBombParam(unit, out jewels);
        }
        Battle?.LogFail(unit, condition);
        unit.SetCondAttachment(createCondAttachment(unit, effect, condition, timing, damage, jewels, heals));
        if (info is null || !unit.IsUnitCondition(condition)) return;
        info.FailCondition |= condition;
        info.IsEffective = true;
    }

    private static CondAttachment createCondAttachment(Unit unit, CondEffect effect, EUnitCondition condition, EffectCheckTimings timing, int damage = 0,
        int cost_jewel = 0, int heal_count = 0)
    {
        var param = effect.param!;
        var attachment = new CondAttachment(param)
        {
            skilltarget = SkillEffectTargets.Self, CondId = param.iname, CondType = param.type, Condition = condition, turn = effect.turn,
            CheckTiming = timing, CheckTarget = unit, Damage = damage, CostJewel = Math.Max(cost_jewel, 1), HealCount = Math.Max(heal_count, 1),
        };
        if (attachment.IsFailCondition()) attachment.IsCurse = effect.IsCurse;
        attachment.SetupLinkageBuff();
        return attachment;
    }
}

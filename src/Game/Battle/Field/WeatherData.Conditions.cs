using Jx;

namespace VIDA;

public partial class WeatherData
{
    private const int TurnsAtLeast = 2;

    private bool SetWeatherCondAttachment(CondEffect effect, eCondAttachType attach_type, Unit target, RandXorshift? rand, bool is_passive)
    {
        var param = effect.param!;
        if (attach_type == eCondAttachType.PASSIVE != (param.chk_timing == EffectCheckTimings.Eternal) || !effect.CheckEnableCondTarget(target)) return false;
        var conditions = param.conditions!;
        switch (param.type)
        {
            case ConditionEffectTypes.CureCondition:
                foreach (var condition in conditions) target.CureCondEffects(condition, true, false, false);
                break;
            case ConditionEffectTypes.FailCondition when effect.value != 0:
                foreach (var condition in conditions)
                    if (checkFailCond(target, condition, effect.value, rand, is_passive)) failCond(target, effect, condition);
                break;
            case ConditionEffectTypes.ForcedFailCondition:
                foreach (var condition in conditions) failCond(target, effect, condition);
                break;
            case ConditionEffectTypes.RandomFailCondition when effect.value != 0 && conditions.Length > 0:
                var drawn = conditions[rand is null ? 0 : rand.Get() % (uint)conditions.Length];
                if (checkFailCond(target, drawn, effect.value, rand, is_passive)) failCond(target, effect, drawn);
                break;
            case ConditionEffectTypes.DisableCondition:
                foreach (var condition in conditions) Renew(target, createCondAttachment(target, effect, condition));
                break;
        }
        return true;
    }

    private static bool checkFailCond(Unit target, EUnitCondition condition, int value, RandXorshift? rand, bool is_passive)
    {
        if (is_passive) return target.UnitData.Status.enchant_resist[condition] < CONDITION_RESIST_MAX;
        int chance = value - target.CurrentStatus.enchant_resist[condition];
        if (value < 1 || chance < 1 || target.IsDisableUnitCondition(condition)) return false;
        return rand is null || rand.Get() % 100 < chance;
    }

    private void failCond(Unit target, CondEffect effect, EUnitCondition condition)
    {
        if (Renew(target, createCondAttachment(target, effect, condition)) && IsEntryConditionLog) Battle?.LogFail(target, condition);
    }

    // False when the unit had it already and only its time begins again.
    private static bool Renew(Unit target, CondAttachment attachment)
    {
        var same = target.CondAttachments.Find(held => held.UseCondition == ESkillCondition.Weather && held.CondType == attachment.CondType &&
            held.Condition == attachment.Condition && held.CheckTiming == attachment.CheckTiming);
        if (same is null) target.SetCondAttachment(attachment);
        else same.turn = attachment.turn;
        return same is null;
    }

    private CondAttachment createCondAttachment(Unit target, CondEffect effect, EUnitCondition condition)
    {
        var param = effect.param!;
        var attachment = new CondAttachment(param)
        {
            user = mModifyUnit, skilltarget = SkillEffectTargets.Self, CondId = param.iname, IsPassive = param.chk_timing == EffectCheckTimings.Eternal,
            UseCondition = ESkillCondition.Weather, CondType = param.type, Condition = condition, turn = Math.Max(effect.turn, TurnsAtLeast),
            CheckTiming = param.chk_timing, CheckTarget = target,
        };
        if (attachment.IsFailCondition()) attachment.IsCurse = effect.IsCurse;
        attachment.SetupLinkageBuff();
        return attachment;
    }
}

/*
 * Puts a buff on a unit as separate attachments, one for each kind of value it holds.
 * CalcBuffEffect checks the target, splits the effect with BuffParts and has CreateBuffAttachment
 * build an attachment for each part present, which it then hands to the target. A part for which
 * null comes back is passed over.
 */
namespace VIDA;

public partial class BuffEffectParam
{
    /// <summary>Makes one attachment. A forecast never shows a buff that may fail, so it gets none.</summary>
    public static BuffAttachment? CreateBuffAttachment(Unit? user, Unit target, SkillData? skill, SkillEffectTargets skilltarget,
        BuffEffect? buff_effect, BuffTypes buffType, bool is_negative_value_is_buff, SkillParamCalcTypes calcType, BaseStatus status,
        ESkillCondition cond, int turn, EffectCheckTargets chktgt, EffectCheckTimings timing, bool is_passive, int dupli, bool is_predict)
    {
        var param = buff_effect?.param;
        if (is_predict && param is { rate: > 0 and < 100 }) return null;
        var buff = new BuffAttachment(buff_effect)
        {
            user = user,
            turn = turn,
            skill = skill,
            skilltarget = skilltarget,
            IsPassive = is_passive,
            BuffType = buffType,
            IsNegativeValueIsBuff = is_negative_value_is_buff,
            CalcType = calcType,
            CheckTiming = timing,
            UseCondition = cond,
            DuplicateCount = dupli,
            IsPrevApply = is_predict,
            CheckTarget = chktgt switch
            {
                EffectCheckTargets.User => user,
                EffectCheckTargets.Target => target,
                _ => null,
            },
        };
        // The extra turns come from the user, not the target: 3 turns with a bonus of 1 become 4.
        // Eternal and passive buffs get none, nor do records marked IsNoBuffTurn; a missing record
        // doesn't prevent the bonus.
        if (user is not null && timing != EffectCheckTimings.Eternal && !is_passive && param is not { IsNoBuffTurn: true })
            buff.turn += user.CurrentStatus.bonus[buffType == BuffTypes.Buff ? BattleBonus.BuffTurn : BattleBonus.DebuffTurn];
        status.CopyTo(buff.status);
        return buff;
    }

    /// <summary>Lays all parts of an effect on a unit, unless one of the same record lies there.</summary>
    public static void CalcBuffEffect(Unit? owner, Unit? target, SkillData? skill, SkillEffectTargets skill_effect_target,
        BuffEffect effect, int turn, bool is_passive, int dupli, bool is_predict)
    {
        if (target is null || effect.param is not { } param) return;
        // Tested once before the loop, because the parts laid below share one record and the first
        // could otherwise block the rest.
        if (target.BuffAttachments.Exists(held => held.Param is not null && held.Param.iname == param.iname)) return;
        var parts = new BuffParts(effect, target.Element);
        // Presence goes by the entries, not by the computed amounts. A growing buff is therefore
        // laid although its blocks are still zero, since BuffParts passes no count of steps.
        foreach (var (part, type, less, calc) in parts.Present())
        {
            var buff = CreateBuffAttachment(owner, target, skill, skill_effect_target, effect, type, less, calc, parts[part], param.cond,
                turn, param.chk_target, param.chk_timing, is_passive, dupli, is_predict);
            if (buff is not null) target.SetBuffAttachment(buff, false);
        }
    }
}

namespace VIDA;

public sealed partial class BattleCore
{
    public bool IsBuffDisableAndResist(Unit target, BuffEffect buff_effect) =>
        Takes(target, buff_effect, BuffTypes.Buff, target.CurrentStatus.enchant_resist[EnchantTypes.ResistBuff]);

    public bool IsDebuffDisableAndResist(Unit target, BuffEffect buff_effect) =>
        Takes(target, buff_effect, BuffTypes.Debuff, target.CurrentStatus.enchant_resist[EnchantTypes.ResistDebuff]);

    public static void GetResistStatusBuff(Unit? target, int[]? statuses) => GetResistStatus(target, statuses, BuffStatusTypesToBattleBonusTbl);
    public static void GetResistStatusDebuff(Unit? target, int[]? statuses) => GetResistStatus(target, statuses, DebuffStatusTypesToBattleBonusTbl);

    /// <summary>Makes what a buff leaves on a unit; none while forecasting a buff that only may land.</summary>
    public BuffAttachment? CreateBuffAttachment(Unit? user, Unit? target, SkillData? skill, SkillEffectTargets skilltarget, BuffEffect buff_effect,
        BuffTypes buffType, bool is_negative_value_is_buff, SkillParamCalcTypes calcType, BaseStatus status, ESkillCondition cond, int turn,
        EffectCheckTargets chktgt, EffectCheckTimings timing, bool is_passive, int dupli) => target is null
        ? null
        : BuffEffectParam.CreateBuffAttachment(user, target, skill, skilltarget, buff_effect, buffType, is_negative_value_is_buff, calcType, status, cond, turn,
            chktgt, timing, is_passive, dupli, IsBattleFlag(EBattleFlag.PredictResult));

    /// <summary>Marks what a change of status raises and what it lowers, for display.</summary>
    public static void SetBuffBits(BaseStatus status, BuffBit buff, BuffBit debuff)
    {
        for (int i = 0; i < StatusParam.MAX_STATUS; i++) Mark(status.param[(StatusTypes)i], status.param.GetParamTypes(i), false);
        foreach (var element in new[] { status.element_assist, status.element_resist })
            for (int i = 0; i < ElementParam.MAX_ELEMENT; i++)
                Mark(element[(EElement)i], element == status.element_assist ? element.GetAssistParamTypes(i) : element.GetResistParamTypes(i), false);
        for (int i = 0; i < EnchantParam.MAX_ENCHANT; i++) Mark(status.enchant_assist[(EnchantTypes)i], status.enchant_assist.GetAssistParamTypes(i), true);
        for (int i = 0; i < EnchantParam.MAX_ENCHANT; i++) Mark(status.enchant_resist[(EnchantTypes)i], status.enchant_resist.GetResistParamTypes(i), true);
        for (int i = 0; i < BattleBonusParam.MAX_BATTLE_BONUS; i++) Mark(status.bonus[(BattleBonus)i], status.bonus.GetParamTypes(i), true);

        void Mark(int value, ParamTypes type, bool mayTurn)
        {
            if (value == 0) return;
            if (mayTurn && BuffEffectParam.IsNegativeValueIsBuff(type)) value = -value;
            (value < 1 ? debuff : buff).SetBit(type);
        }
    }

    private bool Takes(Unit target, BuffEffect effect, BuffTypes type, int resist)
    {
        if (!target.IsEnableBuffEffect(type) && effect.param is not { IsNoDisabled: true }) return false;
        return resist < 1 || resist <= 99 && DrawPercent() >= resist;
    }

    private static void GetResistStatus(Unit? target, int[]? statuses, int[]? table)
    {
        if (target is null || table is null || statuses is null || statuses.Length != table.Length) return;
        for (int i = 0; i < table.Length; i++) statuses[i] = table[i] < 0 ? 0 : target.CurrentStatus[(BattleBonus)table[i]];
    }

    // The unit whose turns and deeds wear an effect out.
    private static Unit? Watched(EffectCheckTargets side, Unit? user, Unit? target) => side switch
    {
        EffectCheckTargets.User => user,
        EffectCheckTargets.Target => target,
        _ => null,
    };
}

namespace VIDA;

/// <summary>Small steps that both a fresh and a resumed battle take with a unit.</summary>
public partial class Unit
{
    private const int FullResist = 100;

    private static readonly Dictionary<ParamTypes, BattleBonus> ResistStatusBuffDic = Resists("Resist_Buff");
    private static readonly Dictionary<ParamTypes, BattleBonus> ResistStatusDebuffDic = Resists("Resist_Debuff");

    /// <summary>Weakens a change of status by the unit's resistances, in percent by kind of status.</summary>
    public static void ApplyStatusResistBuff(int[]? statuses, BaseStatus? status)
    {
        if (status is null || statuses?.Length != StatusParam.MAX_STATUS) return;
        for (int i = 0; i < statuses.Length; i++)
        {
            var type = (StatusTypes)i;
            if (type is StatusTypes.Mp or StatusTypes.MpIni) continue;
            int value = status.param[type];
            int resist = Math.Clamp(statuses[i], -FullResist, FullResist);
            if (value != 0 && resist != 0) status.param[type] = value - value * resist / FullResist;
        }
    }

    /// <summary>Gives the buff that a skill keeps for a unit which was brought down by one kind of attack.</summary>
    public void SetRevivalBuffAttachment(SkillData skill, EffectCheckTimings chk_timing, AttackDetailTypes type)
    {
        if (skill.SkillRevival is null || skill.GetSkillRevivalBuffName(type) is not { Length: > 0 } id) return;
        var param = GameManager.Instance.MasterParam.GetBuffEffectParam(id);
        if (BuffEffect.CreateBuffEffect(param, skill.Rank, skill.GetRankCap(), true) is not { } effect) return;
        if (!effect.CheckBuffCalcType(BuffTypes.Buff, SkillParamCalcTypes.Add, false) || BattleCore.Current is not { } battle) return;
        var status = new BaseStatus();
        effect.CalcBuffStatus(status, Element, BuffTypes.Buff, true, false, SkillParamCalcTypes.Add);
        var buff = battle.CreateBuffAttachment(this, this, skill, SkillEffectTargets.Self, effect, BuffTypes.Buff, false, SkillParamCalcTypes.Add, status,
            ESkillCondition.None, 0, EffectCheckTargets.User, chk_timing, true, 0);
        if (buff is null) return;
        buff.LastAtkDetailType = type;
        SetBuffAttachment(buff);
    }

    public void ClearSkillRevival() => mSkillRevivalList.Clear();
    public void ClearSkillAutoHpJudge() => mSkillAutoHpJudgeList.Clear();

    private static Dictionary<ParamTypes, BattleBonus> Resists(string prefix)
    {
        string[] names = ["HpMax", "Atk", "Def", "Mag", "Mnd", "Rec", "Dex", "Spd", "Cri", "Luk", "Mov", "Jmp"];
        var map = names.ToDictionary(Enum.Parse<ParamTypes>, name => Enum.Parse<BattleBonus>(prefix + name));
        map[ParamTypes.Hp] = map[ParamTypes.HpMax];
        return map;
    }
}

namespace VIDA;

/// <summary>Tells in one line what the skill does that is bound above. All screens that show a skill say it in this way.</summary>
public class SkillEffects : Component, IGameParameter
{
    public Label? Text;

    public void UpdateValue()
    {
        string line = DataSource.FindDataOfClass<SkillData>(GameObject, null) is { SkillParam: { } known } held ? Of(known, held.Rank, held.GetRankCap())
            : DataSource.FindDataOfClass<SkillParam>(GameObject, null) is { } skill ? Of(skill) : "";
        GameUtility.SetText(Text, line);
    }

    protected override void Start() => UpdateValue();

    /// <summary>A skill that is used says it in numbers; one that works by itself has them in its own words.</summary>
    public static string Of(SkillParam skill, int rank = 1, int cap = 1) =>
        skill.IsShowSkillNamePlate && Line(skill, rank, cap) is { Length: > 0 } line ? line : skill.expr;

    /// <summary>Only facts: how strong, for how long, what else, how far and how wide.</summary>
    /// <param name="rank">Numbers grow with it, from the first to the cap.</param>
    public static string Line(SkillParam skill, int rank = 1, int cap = 1)
    {
        int power = SkillParam.CalcCurrentRankValue(rank, cap, skill.effect_value);
        string? strength = skill.effect_type switch
        {
            SkillEffectTypes.Attack when skill.effect_calc == SkillParamCalcTypes.Scale => Say("DAMAGE", 100 + power),
            SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent => Say("DAMAGE_SHARE", power),
            SkillEffectTypes.Heal when skill.effect_calc == SkillParamCalcTypes.Scale => Say("HEAL", 100 + power),
            SkillEffectTypes.RateHeal => Say("HEAL_SHARE", power),
            SkillEffectTypes.SetBreakObj => Say("BUILD"),
            SkillEffectTypes.SetTrick => Say("TRAP"),
            SkillEffectTypes.Throw => Say("THROW"),
            SkillEffectTypes.Changing => Say("SWAP"),
            SkillEffectTypes.Teleport => Say("GO"),
            SkillEffectTypes.GemsGift => Say("SHARE"),
            SkillEffectTypes.Protect => Say("COVER"),
            SkillEffectTypes.Shield => Say("SHIELD_" + skill.shield_type.ToString().ToUpperInvariant(), SkillParam.CalcCurrentRankValue(rank, cap, skill.shield_value)),
            SkillEffectTypes.PerfectAvoid => Say("DODGE"),
            SkillEffectTypes.ReflectReactionDamage or SkillEffectTypes.DamageManipulate => Say("REFLECT"),
            SkillEffectTypes.Revive => Say("REVIVE"),
            _ => null,
        };
        string?[] parts =
        [
            strength, Buffs(skill.target_buff_iname, rank, cap), Conditions(skill.target_cond_iname, rank, cap),
            Own(Buffs(skill.self_buff_iname, rank, cap)), Own(Conditions(skill.self_cond_iname, rank, cap)),
            skill.KnockBackRate > 0 && skill.KnockBackVal > 0 ? Say(skill.KnockBackDir == eKnockBackDir.Forward ? "PULL" : "PUSH", skill.KnockBackVal) : null,
            .. SkillTraits.Of(skill), Reach(skill), Area(skill),
        ];
        return string.Join(" · ", parts.Where(static part => !string.IsNullOrEmpty(part)));
    }

    private static string? Buffs(string iname, int rank, int cap)
    {
        if (string.IsNullOrEmpty(iname) || MasterParam.Current?.GetBuffEffectParam(iname) is not { buffs: { Length: > 0 } buffs } effect) return null;
        return Lasting(string.Join(", ", buffs.Select(Change)), effect.turn);

        string Change(BuffEffectParam.Buff buff)
        {
            string name = LocalizedText.Get("sys." + buff.type), change = Amount(BuffEffect.GetRankValue(rank, cap, buff.value_ini, buff.value_max));
            return buff.value_one == 0 ? $"{name} {change}" : Say("GROWS", name, Amount(buff.value_one), change);

            string Amount(int value) => Written.Signed(value) + (buff.calc == SkillParamCalcTypes.Scale ? Written.PercentSign : "");
        }
    }

    private static string? Conditions(string iname, int rank, int cap)
    {
        if (string.IsNullOrEmpty(iname) || MasterParam.Current?.GetCondEffectParam(iname) is not { conditions: { Length: > 0 } conditions } effect) return null;
        if (effect.type == ConditionEffectTypes.CureCondition) return Say("CURE");
        string names = string.Join(", ", conditions.Select(static condition => LocalizedText.Get(Unit.StrNameUnitConds[Unit.CondIndexOf(condition)])));
        int chance = BuffEffect.GetRankValue(rank, cap, effect.value_ini, effect.value_max);
        return Lasting(chance is > 0 and < 100 ? Say("CHANCE", names, chance) : names, effect.turn_ini);
    }

    private static string? Own(string? effect) => effect is null ? null : Say("SELF", effect);

    private static string Lasting(string what, int turns) => turns > 0 ? Say("TURNS", what, turns) : what;

    private static string? Reach(SkillParam skill) => skill.range_max < 1 || SkillParam.IsTypeLaser(skill.select_range) ? null
        : skill.select_range == ESelectType.Bishop ? Say("RANGE_SLANT", skill.range_max)
        : skill.range_min > 0 ? Say("RANGE", $"{skill.range_min + 1}–{skill.range_max}") : Say("RANGE", skill.range_max);

    private static string? Area(SkillParam skill) => skill.IsAllEffect() ? Say("AREA_ALL") : skill.scope < 1 ? null : skill.select_scope switch
    {
        ESelectType.Cross => Say("AREA_CROSS", skill.scope),
        ESelectType.Square => Say("AREA_SQUARE", skill.scope),
        ESelectType.LaserSpread => Say("AREA_FAN", skill.range_max + 1),
        _ when SkillParam.IsTypeLaser(skill.select_scope) => Say("AREA_LINE", skill.range_max),
        _ => Say("AREA", skill.scope),
    };

    private static string Say(string key, params object[] values) => LocalizedText.Get("sys.EFFECT_" + key, values);
}

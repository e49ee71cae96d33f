namespace VIDA;

/// <summary>Tells in one line what the skill does that is bound above. All screens that show a skill say it in this way.</summary>
public class SkillEffects : Component, IGameParameter
{
    /// <summary>States that are good to have. Whoever is proof against another one never falls into it.</summary>
    private const EUnitCondition Guards = EUnitCondition.DisableKnockback | EUnitCondition.DisableDebuff | EUnitCondition.DisableSingleAttack | EUnitCondition.DisableAreaAttack
        | EUnitCondition.DisableDecCT | EUnitCondition.DisableIncCT | EUnitCondition.DisableMaxDamageHp | EUnitCondition.DisableMaxDamageMp | EUnitCondition.DisableSideAttack
        | EUnitCondition.DisableBackAttack | EUnitCondition.DisableObstReaction | EUnitCondition.DisableForcedTargeting;

    public Label? Text;

    public void UpdateValue()
    {
        string line = DataSource.FindDataOfClass<SkillData>(GameObject, null) is { SkillParam: { } known } held ? Of(known, held.Rank, held.GetRankCap())
            : DataSource.FindDataOfClass<SkillParam>(GameObject, null) is { } skill ? Of(skill) : "";
        GameUtility.SetText(Text, line);
    }

    protected override void Start() => UpdateValue();

    /// <summary>
    /// A skill that is used says it in numbers; one that works by itself has them in its own words. What a job teaches for good grows, so there the
    /// numbers come first and then the words.
    /// </summary>
    public static string Of(SkillParam skill, int rank = 1, int cap = 1)
    {
        bool grows = skill is { type: ESkillType.Passive, lvcap: > 1 };
        if (!skill.IsShowSkillNamePlate && !grows || Line(skill, rank, cap) is not { Length: > 0 } line) return skill.expr;
        return grows ? $"{line}. {skill.expr}" : line;
    }

    /// <summary>An ability that works by itself has one skill, which says what it does at this rank. The others list what they teach.</summary>
    public static string Of(AbilityData ability) => ability is { SlotType: not EAbilitySlot.Action, Skills: [{ SkillParam: { } gift } skill] }
        ? Of(gift, skill.Rank, skill.GetRankCap())
        : ability.Param?.expr ?? "";

    /// <summary>Only facts: how strong, for how long, what else, how far and how wide.</summary>
    /// <param name="rank">Numbers grow with it, from the first to the cap.</param>
    public static string Line(SkillParam skill, int rank = 1, int cap = 1)
    {
        string?[] parts =
        [
            SkillStrength.Of(skill, rank, cap), skill.IsDamagedSkill() && skill.element_type != EElement.None ? LocalizedText.Get($"sys.UNIT_ELEMENT_{(int)skill.element_type}") : null,
            Buffs(skill.target_buff_iname, rank, cap), Conditions(skill.target_cond_iname, rank, cap),
            Own(Buffs(skill.self_buff_iname, rank, cap)), Own(Conditions(skill.self_cond_iname, rank, cap)),
            skill.KnockBackRate > 0 && skill.KnockBackVal > 0 ? Say(skill.KnockBackDir == eKnockBackDir.Forward ? "PULL" : "PUSH", skill.KnockBackVal) : null,
            .. SkillTraits.Of(skill, rank, cap), Reach(skill), Area(skill),
        ];
        string line = string.Join(" · ", parts.Where(static part => !string.IsNullOrEmpty(part)));
        return line.Length == 0 ? "" : char.ToUpper(line[0], GameUtility.CultureSetting) + line[1..];
    }

    /// <summary>Turns are counted down as the holder's begin, and the last is over before it acts: players read of those that it really has.</summary>
    internal static string Lasting(string what, int turns) => turns switch
    {
        > 1 => Say("TURNS", what, turns - 1),
        1 => Say("UNTIL_NEXT", what),
        _ => what,
    };

    internal static string NameOfProof(EUnitCondition condition) => (condition & Guards) == 0 ? Say("PROOF", NameOf(condition)) : NameOf(condition);

    private static string NameOf(EUnitCondition condition) => LocalizedText.Get(Unit.StrNameUnitConds[Unit.CondIndexOf(condition)]);

    private static string? Buffs(string iname, int rank, int cap)
    {
        if (string.IsNullOrEmpty(iname) || MasterParam.Current?.GetBuffEffectParam(iname) is not { buffs: { Length: > 0 } buffs } effect) return null;
        return Lasting(string.Join(", ", buffs.Select(Change)), effect.turn);

        string Change(BuffEffectParam.Buff buff)
        {
            string name = LocalizedText.Get("sys." + buff.type), change = Amount(BuffEffect.GetRankValue(rank, cap, buff.value_ini, buff.value_max));
            return buff.value_one == 0 ? $"{name} {change}" : Say("GROWS", name, Amount(buff.value_one), change);

            string Amount(int value) => Written.Signed(value) + (buff.calc == SkillParamCalcTypes.Scale || buff.type == ParamTypes.GutsRate ? Written.PercentSign : "");
        }
    }

    private static string? Conditions(string iname, int rank, int cap)
    {
        if (string.IsNullOrEmpty(iname) || MasterParam.Current?.GetCondEffectParam(iname) is not { conditions: { Length: > 0 } conditions } effect) return null;
        if (effect.type == ConditionEffectTypes.CureCondition) return Say("CURE");
        string names = string.Join(", ", conditions.Select(condition => effect.type == ConditionEffectTypes.DisableCondition ? NameOfProof(condition) : NameOf(condition)));
        int chance = BuffEffect.GetRankValue(rank, cap, effect.value_ini, effect.value_max);
        return Lasting(chance is > 0 and < 100 ? Say("CHANCE", names, chance) : names, effect.turn_ini);
    }

    private static string? Own(string? effect) => effect is null ? null : Say("SELF", effect);

    private static string? Reach(SkillParam skill) => skill.range_max < 1 || SkillParam.IsTypeLaser(skill.select_range) ? null
        : skill.select_range == ESelectType.Bishop ? Say("RANGE_SLANT", skill.range_max)
        : skill.range_min > 0 ? OnOneLine(Say("RANGE", $"{skill.range_min + 1}–{skill.range_max}"))
        : skill.IsSelfTargetSelect() ? Say("RANGE_OWN", skill.range_max) : OnOneLine(Say("RANGE", skill.range_max));

    private static string OnOneLine(string words) => words.Replace(' ', '\u00A0');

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

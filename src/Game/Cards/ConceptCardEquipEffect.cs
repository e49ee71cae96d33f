/*
 * Turns one effect record of a card into the skills, ability and buffs that it has at a given
 * level and awakening. Setup fills the fields that the properties, GetStatus and the condition
 * lookups read, so it comes first. The results don't follow later changes of level:
 * ConceptCardData drops its effects in UpdateEquipEffect and sets up new ones when they are next
 * asked for. The two static Create methods skip Setup and fill a single field, so their effects
 * have no record behind them.
 */
namespace VIDA;

/// <summary>An effect of an owned card at the card's level. Only its weakening in the sub slot is decided later.</summary>
public partial class ConceptCardEquipEffect
{
    private string mConditionsIname = "";
    private string? mSkin;
    /// <summary>
    /// Null in effects made by CreateFromAbility and CreateFromGroupSkill, which is why its readers
    /// check for null.
    /// </summary>
    private ConceptCardEffectsParam? mEffectParam;
    private SkillData? mCardSkill;
    private SkillData? mEquipSkill;
    private AbilityData? mAbilityDefault;
    private AbilityData? mAbilityLvMax;
    private BuffEffect? mAddCardSkillBuffEffectAwake;
    private BuffEffect? mAddCardSkillBuffEffectLvMax;
    private bool is_levelmax;

    public string ConditionsIname => mConditionsIname;
    public string? Skin => mSkin;

    /// <summary>Works in battle.</summary>
    public SkillData? CardSkill => mCardSkill;

    /// <summary>Raises the wearer's status.</summary>
    public SkillData? EquipSkill => mEquipSkill;

    public BuffEffect? AddCardSkillBuffEffectAwake => mAddCardSkillBuffEffectAwake;
    public BuffEffect? AddCardSkillBuffEffectLvMax => mAddCardSkillBuffEffectLvMax;
    /// <summary>
    /// At the cap the second ability replaces the first instead of joining it. If its record was
    /// not found, the first one stays.
    /// </summary>
    public AbilityData? Ability => is_levelmax && mAbilityLvMax != null ? mAbilityLvMax : mAbilityDefault;

    /// <summary>
    /// Both names are needed: an ability for the level cap counts only as the successor of a normal
    /// one.
    /// </summary>
    public bool IsExistAbilityLvMax =>
        !string.IsNullOrEmpty(mEffectParam?.abil_iname) && !string.IsNullOrEmpty(mEffectParam.abil_iname_lvmax);

    public bool IsDecreaseEffectOnSub => mEffectParam is { is_decrease_eff: true };

    /// <summary>
    /// Expects a new object, because mAbilityLvMax is written only when the record names both
    /// abilities and would otherwise keep an earlier value.
    /// </summary>
    public void Setup(
        ConceptCardData conceptCard, ConceptCardEffectsParam param, int lv, int lvcap, int awake_count, int awake_count_cap)
    {
        mEffectParam = param;
        mConditionsIname = param.cnds_iname;
        // ConceptCardData passes the cap of the fully awakened card. With a base cap of 30 and 10
        // more from awakening, level 30 is not enough and level 40 is.
        is_levelmax = lv >= lvcap;
        mCardSkill = MakeSkill(param.card_skill);
        // Null before the first awakening; after that the awakening count is the buff's rank.
        mAddCardSkillBuffEffectAwake = param.CreateAddCardSkillBuffEffectAwake(awake_count, awake_count_cap);
        // Needs the level cap and at least one awakening, and then has rank 1 of 1.
        mAddCardSkillBuffEffectLvMax = param.CreateAddCardSkillBuffEffectLvMax(lv, lvcap, awake_count);
        mEquipSkill = MakeSkill(param.statusup_skill);
        mSkin = string.IsNullOrEmpty(param.skin) ? null : param.skin;
        mAbilityDefault = MakeAbility(param.abil_iname);
        if (IsExistAbilityLvMax) mAbilityLvMax = MakeAbility(param.abil_iname_lvmax);

        SkillData? MakeSkill(string? iname)
        {
            if (string.IsNullOrEmpty(iname)) return null;
            var skill = new SkillData();
            // The card itself goes along, not its slot, since SetSlotIndex changes the slot
            // without a new Setup.
            skill.Setup(iname, lv, lvcap, null, new ConceptCardEffectDecreaseInfo(conceptCard, param.is_decrease_eff));
            return skill;
        }

        AbilityData? MakeAbility(string? iname)
        {
            // An unknown name, or master data that is not loaded, gives no ability rather than one
            // without a record.
            if (MasterParam.Current?.GetAbilityParam(iname) == null) return null;
            var ability = new AbilityData { IsNoneCategory = true };
            // Unlike MakeSkill, this passes one less than the card's level, so a card of level 1
            // passes 0.
            ability.Setup(
                null, 0, iname, lv - 1, lvcap, new ConceptCardEffectDecreaseInfo(conceptCard, param.is_decrease_eff));
            return ability;
        }
    }

    /// <summary>An effect that only shows an ability.</summary>
    public static ConceptCardEquipEffect CreateFromAbility(AbilityData abilityData) => new() { mAbilityDefault = abilityData };

    /// <summary>An effect that only shows a card skill.</summary>
    public static ConceptCardEquipEffect CreateFromGroupSkill(SkillData skillData) => new() { mCardSkill = skillData };

    /// <summary>What the effect gives outside battle.</summary>
    public void GetStatus(BaseStatus fixed_status, BaseStatus scale_status)
    {
        // Earlier contents are lost. UpdateStatus relies on this: it reuses one pair for all
        // effects and adds it to its totals after each call.
        fixed_status.Clear();
        scale_status.Clear();
        SkillData.GetHomePassiveBuffStatus(mEquipSkill, EElement.None, fixed_status, scale_status);
        // Only the ability in force counts, so the normal one and its successor are never added
        // together. The card skill and its added buffs are left out.
        foreach (var skill in Ability?.Skills ?? [])
            SkillData.GetHomePassiveBuffStatus(skill, EElement.None, fixed_status, scale_status);
    }

    /// <summary>
    /// Null when there is no such record, which GetNoConditionsEquipEffects takes as open to
    /// everybody.
    /// </summary>
    public ConceptCardConditionsParam? GetCondition() => MasterParam.Current?.GetConceptCardConditions(mConditionsIname);

    /// <summary>
    /// Null means no condition or no list of units, while an empty array means that none of the
    /// listed names is known. GetConditionJob tells the two apart in the same way.
    /// </summary>
    public UnitParam[]? GetConditionUnit() =>
        GetCondition()?.GetUnitGroupParam()?.units?.Select(GameManager.Instance.MasterParam.FindUnitParam).OfType<UnitParam>().ToArray();

    public JobParam[]? GetConditionJob() =>
        GetCondition()?.GetJobGroupParam()?.jobs?.Select(GameManager.Instance.MasterParam.FindJobParam).OfType<JobParam>().ToArray();

    public BuffEffect? CreateAddCardSkillBuffEffectAwake(int awake, int awake_cap) =>
        mEffectParam?.CreateAddCardSkillBuffEffectAwake(awake, awake_cap);

    public BuffEffect? CreateAddCardSkillBuffEffectLvMax(int lv, int lv_cap, int awake) =>
        mEffectParam?.CreateAddCardSkillBuffEffectLvMax(lv, lv_cap, awake);

    /// <summary>
    /// Without a record a blank one stands in, so that both totals are still cleared and don't keep
    /// old values.
    /// </summary>
    public void GetAddCardSkillBuffStatusAwake(int awake, int awake_cap, BaseStatus total_add, BaseStatus total_scale) =>
        (mEffectParam ?? new ConceptCardEffectsParam()).GetAddCardSkillBuffStatusAwake(awake, awake_cap, total_add, total_scale);

    public void GetAddCardSkillBuffStatusLvMax(int lv, int lv_cap, int awake, BaseStatus total_add, BaseStatus total_scale) =>
        (mEffectParam ?? new ConceptCardEffectsParam()).GetAddCardSkillBuffStatusLvMax(lv, lv_cap, awake, total_add, total_scale);

    /// <summary>One value of a card skill's buff in words, with those for whom it counts.</summary>
    public string GetBufText(BuffEffect effect, BuffEffect.BuffTarget target)
    {
        // The words are joined in a fixed order: condition, the buff's unit group, the linking
        // word, the parameter, then the amount.
        var text = GetCondition()?.GetConditionDescriptionEquip() ?? "";
        if (MasterParam.Current?.GetUnitGroup(effect.param?.un_group) is { } group) text += group.GetName();
        text += LocalizedText.Get("sys.CONCEPT_CARD_SKILL_DESCRIPTION_OF");
        text += LocalizedText.Get("sys." + target.paramType);
        // The sign chooses the wording and the number is then shown without it: a Scale of -20
        // takes the DOWN text with 20. Zero counts as a rise.
        var key = (target.calcType, target.value < 0) switch
        {
            (SkillParamCalcTypes.Add, true) => "sys.CONCEPT_CARD_SKILL_DESCRIPTION_CALC_ADD_MINUS",
            (SkillParamCalcTypes.Add, false) => "sys.CONCEPT_CARD_SKILL_DESCRIPTION_CALC_ADD_PLUS",
            (SkillParamCalcTypes.Scale, true) => "sys.CONCEPT_CARD_SKILL_DESCRIPTION_CALC_DOWN",
            (SkillParamCalcTypes.Scale, false) => "sys.CONCEPT_CARD_SKILL_DESCRIPTION_CALC_UP",
            _ => null,
        };
        // Other ways of calculating have no wording, so the text ends with the parameter's name.
        return key == null ? text : text + LocalizedText.Get(key, Math.Abs(target.value));
    }
}

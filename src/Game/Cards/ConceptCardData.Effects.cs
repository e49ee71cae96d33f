/*
 * Sorts out which of the card's effects count for a given unit, or for everybody, and collects
 * their abilities, card skills, buffs and status. The effects come from EquipEffects, which is
 * built when first asked for; a card without effects gives empty results. The returned lists are
 * new, but the effects in them are the card's own, so changing one changes the card's.
 */
namespace VIDA;

// Which effects of the card count for whom.
public partial class ConceptCardData
{
    /// <param name="is_force">Takes all effects, whatever their conditions.</param>
    public List<ConceptCardEquipEffect> GetEnableEquipEffects(UnitData unit_data, JobData? job_data, bool is_force = false) =>
        (EquipEffects ?? []).FindAll(effect => is_force || IsMatchConditions(unit_data.UnitParam, job_data, effect.ConditionsIname));

    /// <summary>
    /// A name that finds no condition record counts as met, so such an effect works for every unit
    /// and job.
    /// </summary>
    public bool IsMatchConditions(UnitParam unit_param, JobData? job_data, string? conditions_iname) =>
        Master.GetConceptCardConditions(conditions_iname) is not { } conditions || conditions.IsMatchConditions(unit_param, job_data);

    /// <summary>
    /// Goes by the record that is found, not by the name: an effect whose name leads to no record
    /// is listed here too.
    /// </summary>
    public List<ConceptCardEquipEffect> GetNoConditionsEquipEffects() =>
        (EquipEffects ?? []).FindAll(effect => effect.GetCondition() == null);

    public List<ConceptCardEquipEffect> GetAbilities() => (EquipEffects ?? []).FindAll(effect => effect.Ability != null);

    public List<ConceptCardEquipEffect> GetCardSkills() => (EquipEffects ?? []).FindAll(effect => effect.CardSkill != null);

    /// <summary>The abilities that come only with the highest level.</summary>
    public List<AbilityParam> GetMaxLerningAbilities() =>
    [
        .. (mConceptCardParam.effects ?? [])
            .Where(e => !string.IsNullOrEmpty(e.abil_iname_lvmax) && e.abil_iname_lvmax != e.abil_iname)
            .Select(e => Master.GetAbilityParam(e.abil_iname_lvmax)).OfType<AbilityParam>(),
    ];

    /// <summary>
    /// When two effects that count carry the same skill, the first in the card's order is kept.
    /// </summary>
    public List<SkillData> GetEnableCardSkills(UnitData? unit) => unit == null
        ? []
        : [.. GetEnableEquipEffects(unit, unit.CurrentJob).Select(e => e.CardSkill).OfType<SkillData>().DistinctBy(s => s.SkillID)];

    /// <summary>The buffs that join one of the card skills, each once.</summary>
    public List<BuffEffect> GetEnableCardSkillAddBuffs(UnitData? unit, SkillParam parent_card_skill)
    {
        var buffs = new List<BuffEffect>();
        if (unit == null) return buffs;
        foreach (var effect in GetEnableEquipEffects(unit, unit.CurrentJob))
        {
            if (effect.CardSkill?.SkillID != parent_card_skill.iname) continue;
            // The buff of the level cap is tried only when the awakening buff is missing or new.
            // If two effects share the card skill and awakening buff A, the second stops at A and
            // its other buff is not looked at.
            if (Add(effect.AddCardSkillBuffEffectAwake)) Add(effect.AddCardSkillBuffEffectLvMax);
        }
        return buffs;

        // False for a buff that is there already.
        bool Add(BuffEffect? buff)
        {
            if (buff == null) return true;
            if (buffs.Exists(b => b.param!.iname == buff.param!.iname)) return false;
            buffs.Add(buff);
            return true;
        }
    }

    public List<ConceptCardSkillDatailData> GetAbilityDatailData()
    {
        var skills = GetCardSkills()
            .Select(effect => new ConceptCardSkillDatailData(effect, effect.CardSkill!, ConceptCardDetailAbility.ShowType.Skill));
        var abilities = GetAbilities().SelectMany(effect => ConceptCardUtility.DetailsOf(effect, effect.Ability!));
        // Skills stand before abilities, so a skill that an ability also holds keeps its entry as
        // a card skill.
        return [.. skills.Concat(abilities).DistinctBy(detail => detail.skill_data.SkillID)];
    }

    /// <summary>What the card gives to everybody who wears it.</summary>
    public BaseStatus GetNoConditionsEquipEffectStatus()
    {
        // Only the fixed values are returned; what is gathered in scale is dropped. Abilities are
        // not counted here, unlike in ConceptCardEquipEffect.GetStatus.
        var (status, scale) = (new BaseStatus(), new BaseStatus());
        foreach (var effect in GetNoConditionsEquipEffects())
            SkillData.GetHomePassiveBuffStatus(effect.EquipSkill, EElement.None, status, scale);
        return status;
    }
}

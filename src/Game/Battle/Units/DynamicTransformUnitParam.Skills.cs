namespace VIDA;

public partial class DynamicTransformUnitParam
{
    /// <summary>Whether a form may use a skill that the unit has from its weapons or its cards.</summary>
    public bool IsUseSkill(UnitData? unit, SkillData? skill)
    {
        if (unit is null || skill is null) return false;
        if (IsNoWeaponAbility && (unit.CurrentJob?.ArtifactDatas ?? []).Any(artifact =>
                artifact?.LearningAbilities?.Exists(ability => ability.Skills?.Contains(skill) == true) == true)) return false;
        return !IsNoVisionAbility || !unit.ConceptCards.Any(card =>
            card?.GetEnableEquipEffects(unit, unit.CurrentJob).Exists(effect => effect.Ability?.Skills?.Contains(skill) == true) == true);
    }

    /// <summary>Whether a skill of the form is its own, and not one of the unit's weapons or cards.</summary>
    public bool IsUseSkill_InvaludSkill(UnitData unit, SkillData skill)
    {
        var weapons = (unit.CurrentJob?.ArtifactDatas ?? []).SelectMany(artifact => artifact?.LearningAbilities ?? []);
        var cards = unit.ConceptCards.OfType<ConceptCardData>()
            .SelectMany(card => card.GetEnableEquipEffects(unit, unit.CurrentJob)).Select(effect => effect.Ability);
        return !weapons.Any(ability => ability.Skills?.Contains(skill) == true)
            && !cards.Any(ability => ability?.Skills?.Exists(held => held.SkillID == skill.SkillID) == true);
    }
}

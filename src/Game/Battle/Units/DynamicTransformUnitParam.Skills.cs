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
}

/*
 * Names the conditions for deriving skills or abilities, with Unknown as the default value 0.
 */
namespace VIDA;

public enum ESkillAbilityDeriveConds
{
    Unknown,
    EquipArtifact,
}

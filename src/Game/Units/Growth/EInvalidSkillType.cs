/*
 * Tells what an exclusion names, with SETTING marking the player's switch.
 */
namespace VIDA;

public enum EInvalidSkillType
{
    SKILL,
    CONCEPT_CARD,
    ARTIFACT,
    OTHER,
    SETTING = 99,
}

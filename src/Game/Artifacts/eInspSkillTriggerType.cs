/*
 * Numbers the triggers: a unit's traits are 0 to 4 and 11, a target's 6 to 10 and 12.
 */
namespace VIDA;

public enum eInspSkillTriggerType
{
    UNIT = 0,
    UNIT_ELEMENT = 1,
    UNIT_TYPE = 2,
    UNIT_JOB = 3,
    UNIT_BIRTH = 4,
    USE_SKILL = 5,
    TARGET_UNIT = 6,
    TARGET_UNIT_ELEMENT = 7,
    TARGET_UNIT_TYPE = 8,
    TARGET_UNIT_JOB = 9,
    TARGET_UNIT_BIRTH = 10,
    UNIT_LEVEL = 11,
    TARGET_UNIT_LEVEL = 12,
}

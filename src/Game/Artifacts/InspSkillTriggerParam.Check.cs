/*
 * Tests the conditions of a trigger against the unit that acts, its targets and the skill in use.
 * Check asks CheckCondition for each condition, which handles those of unit and skill itself and
 * hands the rest to CheckTargets.
 */
namespace VIDA;

public partial class InspSkillTriggerParam
{
    /// <summary>
    /// The count is tested because TrueForAll is true for an empty list, which must not inspire
    /// anything.
    /// </summary>
    public bool Check(UnitData unit, List<UnitData> targets, SkillData use) =>
        triggers.Count > 0 && triggers.TrueForAll(trigger => CheckCondition(trigger, unit, targets, use));

    public bool CheckCondition(TriggerData trigger, UnitData unit, List<UnitData> targets, SkillData use) => trigger.type switch
    {
        eInspSkillTriggerType.UNIT => unit.UnitID == trigger.val,
        eInspSkillTriggerType.UNIT_ELEMENT => unit.Element == trigger.element,
        eInspSkillTriggerType.UNIT_JOB => unit.CurrentJob?.JobID == trigger.val,
        eInspSkillTriggerType.UNIT_BIRTH => unit.UnitParam.birth == trigger.val,
        eInspSkillTriggerType.UNIT_LEVEL => unit.Lv >= trigger.val_int,
        eInspSkillTriggerType.USE_SKILL => use.SkillID == trigger.val,
        _ => CheckTargets(trigger, targets),
    };

    /// <summary>
    /// One fitting target is enough, and each condition looks anew: an element may be met by one
    /// target and a level by another.
    /// </summary>
    public static bool CheckTargets(TriggerData trigger, List<UnitData> targets) => targets.Exists(target => trigger.type switch
    {
        eInspSkillTriggerType.TARGET_UNIT => target.UnitID == trigger.val,
        eInspSkillTriggerType.TARGET_UNIT_ELEMENT => target.UnitParam.element == trigger.element,
        eInspSkillTriggerType.TARGET_UNIT_JOB => target.CurrentJob?.JobID == trigger.val,
        eInspSkillTriggerType.TARGET_UNIT_BIRTH => target.UnitParam.birth == trigger.val,
        eInspSkillTriggerType.TARGET_UNIT_LEVEL => target.Lv >= trigger.val_int,
        _ => false,
    });
}

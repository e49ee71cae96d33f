/*
 * AbilityParam casts row numbers to these and picks the title sprite by them, so order matters.
 */
namespace VIDA;

public enum EAbilityTypeDetail
{
    Default,
    Job_Unique,
    Job_Basic,
    Job_Support,
    Job_Reaction,
    MasterAbility,
    CollaboAbility,
    WeaponAbility,
    VisionAbility,
    MapEffectAbility,
    TobiraAbility,
    TruthEquipment_Action,
    TruthEquipment_Support,
    TruthEquipment_Reaction,
}

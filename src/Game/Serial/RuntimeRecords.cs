/*
 * Attaches to the battle and screen classes the ordered key lists under which they travel. The
 * partial declarations add no members of their own, only a Wire attribute and, where needed,
 * nested types with lists of their own. Since all parts of a partial type must agree, a struct
 * such as IntVector2 has to be declared as a struct here too, and a nested type must stand inside
 * its outer type. Records marked Empty name no keys, while those marked ByPosition still list
 * their names in order. Keys are plain strings, so renaming a member does not change its key here,
 * and odd spellings belong to the format.
 */
namespace VIDA;

// What travels of the classes that live in battles and screens. They have far more members than keys, so the keys are named
// here, in their order on the wire.

[Wire("skill{}", "type{}", "turn{}", "notBlock{}", "noExecAct", "nextActIdx", "nextTurnAct", "turnActIdx", "cond")]
partial class AIAction;

[Wire("actions", "looped")]
partial class AIActionTable;

[Wire("iname", "role", "param", "param_prio", "flags{}", "escape_border{}", "heal_border{}", "gems_border{}", "buff_border{}",
    "cond_border{}", "safe_border{}", "gosa_border{}", "DisableSupportActionHpBorder{}", "DisableSupportActionMemberBorder{}",
    "SkillCategoryPriorities", "BuffPriorities", "ConditionPriorities")]
partial class AIParam;

[Wire("x", "y", "length")]
partial class AIPatrolPoint;

[Wire("routes", "looped", "keeped")]
partial class AIPatrolTable;

[Wire("Owner", "UniqueID", "Param", "AbilityID", "AbilityName", "Rank", "Exp", "AbilityType", "SlotType", "LearningSkills",
    "Skills", "IsDerivedAbility", "IsDeriveBaseAbility", "DeriveBaseAbility", "DeriveParam", "DerivedAbility",
    "IsCreatedByConceptCard", "IsNoneCategory", "IsHideList", "IsPvp")]
partial class AbilityData;

[Wire("BaseAbilityIname", "DeriveAbilityIname", "BaseAbilityName", "DeriveAbilityName", "MasterIndex",
    "m_SkillAbilityDeriveParam", "m_BaseParam", "m_DeriveParam")]
partial class AbilityDeriveParam;

[Wire("iname", "name", "expr", "icon", "type", "slot", "lvcap{}", "is_fixed", "is_pvp", "skills", "condition_units",
    "units_conditions_type", "condition_jobs", "jobs_conditions_type", "condition_birth", "condition_sex", "condition_element",
    "condition_raremin{}", "condition_raremax{}", "type_detail")]
partial class AbilityParam;

[Wire("Exp", "UniqueID{}", "ArtifactParam", "RarityParam", "Rarity{}", "RarityCap{}", "Lv{}", "LvCap{}", "Kakera",
    "KakeraData", "RarityKakera", "RarityKakeraData", "CommonKakera", "CommonKakeraData", "IsFavorite", "EquipSkill",
    "BattleEffectSkill", "PvpSkill", "PvpBattleEffectSkill", "LearningAbilities", "InspirationSkillSlotNum{}",
    "InspirationSkillList")]
partial class ArtifactData;

[Wire("Expr", "Flavor", "Illustrator", "TagForDisplay", "Rarity", "iname", "name", "spec", "asset", "voice", "icon", "type",
    "rareini", "raremax", "kakera", "is_create", "maxnum", "skill", "kcoin", "tcoin", "acoin", "mcoin", "pcoin", "buy", "sell",
    "enhance_cost", "skills", "equip_effects", "attack_effects", "pvp_equip_effects", "pvp_attack_effects", "abil_inames",
    "abil_conds", "abil_levels", "abil_rareties", "abil_shows", "abil_is_pvp", "tag", "condition_lv", "condition_units",
    "condition_jobs", "condition_birth", "condition_sex", "condition_element", "condition_raremin", "condition_raremax",
    "CachedKakeraCount", "CondSkillMotion", "skin_hide", "insp_skill", "insp_lv_bonus", "gallery_view")]
partial class ArtifactParam;

[Wire("param", "element_assist", "element_resist", "enchant_assist", "enchant_resist", "bonus", "tokkou", "tokubou")]
partial class BaseStatus;

[Wire("values")]
partial class BattleBonusParam;

[Wire("BoundGroupIname", "Lv")]
partial class BondData;

[Wire("Level", "Name", "Expr", "TypeDetail", "BuffIname", "PieceIname", "RecipeIname", "NeedGoldNum", "NeedItemIname",
    "NeedItemNum", "UnitGroupIname", "UnitInames", "GetBuffEffectParam", "GetBondPieceParam", "GetBondRecipeParam",
    "GetBuffUnitInames")]
partial class BondGroupBuffDetaillParam;

[Wire("BondGroupIname", "Buffs", "GetGroupUnitInames")]
partial class BondGroupBuffParam;

[Wire("Iname", "Name", "GroupName", "BannerImg", "BgImg", "BeginAt", "EndAt", "ModifiedAt", "GetGroupBuffParam",
    "IsOpenPropperTerm", "GetBondData", "IsOpen")]
partial class BondGroupParam;

[Wire("iname", "mats")]
partial class BondLvUpMaterials;

[Wire("Iname", "ItemNum")]
partial class BondMaterialDatas;

[Wire("UnitIname", "Num", "SubMaterialsIname")]
partial class BondPieceMatsParam;

[Wire("Iname", "Materials")]
partial class BondPieceParam;

[Wire("ItemIname", "Num")]
partial class BondRecipeMatsParam;

[Wire("Iname", "Materials")]
partial class BondRecipeParam;

[Wire("SubPiece", "Rate")]
partial class BondSubPieceMatsParam;

[Wire("Iname", "Materials")]
partial class BondSubPieceParam;

[Wire("iname", "num", "rate")]
partial class BondUsePiece;

[Wire("CheckTiming", "UseCondition", "BuffEffect", "Param", "BuffType", "CalcType", "IsCalcLaterCondition", "user", "CheckTarget",
    "turn{}", "IsPassive{}", "skill", "skilltarget", "status", "IsNegativeValueIsBuff", "DuplicateCount", "IsCalculated",
    "LinkageID", "UpBuffCount{}", "ResistStatusBuffList", "IsPrevApply", "LastAtkDetailType", "IsPredictIgonre")]
partial class BuffAttachment
{
    [Wire("mType", "mVal{}", ByPosition = true)]
    partial class ResistStatusBuff;
}

[Wire("bits")]
partial class BuffBit;

[Wire("param", "targets", "isDeadRemove")]
partial class BuffEffect
{
    [Wire("buffType", "calcType", "paramType", "value{}", "value_one{}", "tokkou{}")]
    partial class BuffTarget;
    [Wire("param_type", "method_type", "value")]
    partial struct BuffValues;
}

[Wire("IsUpReplenish", "IsUpReplenishUseSkillCtr", "IsNoDisabled", "IsNoBuffTurn", "IsAvoidMissType", "IsAvoidPerfectType",
    "IsAvoidAllType", "iname", "job", "buki", "birth", "sex", "un_group", "elem", "cond", "rate{}", "turn{}", "chk_target",
    "chk_timing", "mIsUpBuff{}", "mUpTiming", "mAppType", "mAppMct", "mEffRange", "mFlags", "custom_targets", "tags", "buffs")]
partial class BuffEffectParam
{
    [Wire("type", "value_ini", "value_max", "value_one", "tokkou", "calc")]
    partial class Buff;
}

[Wire("UniqueID{}", "Rarity{}", "Lv{}", "Exp{}", "Trust{}", "Favorite", "TrustBonus", "TrustBonusCount", "Param", "EquipEffects",
    "CurrentLvCap{}", "LvCap{}", "AwakeLevel{}", "IsEnableAwake", "AwakeCountCap", "AwakeLevelCap", "LeaderSkillName",
    "LeaderSkill", "EquipedSlotIndex", "AwakeCount{}", "IsEquipedMainSlot", "IsEquipedSubSlot", "CurrentDecreaseEffectRate",
    "SellGold", "SellCoinItemNum", "MixExp")]
partial class ConceptCardData;

[Wire("cnds_iname", "card_skill", "add_card_skill_buff_awake", "add_card_skill_buff_lvmax", "abil_iname", "abil_iname_lvmax",
    "statusup_skill", "skin", "is_decrease_eff")]
partial class ConceptCardEffectsParam;

[Wire("ConditionsIname", "Skin", "CardSkill", "EquipSkill", "Ability", "AddCardSkillBuffEffectAwake",
    "AddCardSkillBuffEffectLvMax", "IsExistAbilityLvMax", "IsDecreaseEffectOnSub")]
partial class ConceptCardEquipEffect;

[Wire("flavor", "imageText", "IsEnableAwake", "AwakeCountCap", "AwakeLevelCap", "iname", "name", "expr", "type", "icon",
    "rare", "lvcap", "sell", "coin_item", "en_cost", "en_exp", "en_trust", "trust_reward", "first_get_unit",
    "is_override_lvcap", "effects", "not_sale", "birth_id", "concept_card_groups", "leader_skill", "gallery_view", "is_other",
    "limit_up_items", "bg_image", "unit_images")]
partial class ConceptCardParam;

[Wire("iname", "num")]
partial class ConceptLimitUpItemParam;

[Wire("CheckTiming", "UseCondition", "Param", "CondType", "Condition", "IsCurse", "user", "CheckTarget", "turn{}", "IsPassive{}",
    "skill", "skilltarget", "CondId", "LinkageBuff", "LinkageID", "Damage", "CostJewel", "HealCount")]
partial class CondAttachment;

[Wire("IsCurse", "param", "turn{}", "rate{}", "value{}")]
partial class CondEffect;

[Wire("IsLinkBuffDupli", "IsLinkBuffResist", "iname", "job", "buki", "birth", "sex", "elem", "type", "cond", "value_ini{}",
    "value_max{}", "rate_ini{}", "rate_max{}", "turn_ini{}", "turn_max{}", "chk_target", "chk_timing", "conditions", "BuffIds",
    "tags", "un_group", "custom_targets", "v_poison_rate{}", "v_poison_fix{}", "v_paralyse_rate{}", "v_blink_hit{}",
    "v_blink_avo{}", "v_death_count{}", "v_berserk_atk{}", "v_berserk_def{}", "v_fast{}", "v_slow{}", "v_donmov{}",
    "v_auto_hp_heal{}", "v_auto_hp_heal_fix{}", "v_auto_mp_heal{}", "v_auto_mp_heal_fix{}", "curse{}")]
partial class CondEffectParam;

[Wire("Iname", "Name", "TrUnitId", "Turn", "UpperToAbId", "LowerToAbId", "ReactToAbId", "CancelEffect", "CancelDisMs",
    "CancelAppMs", "IsNoWeaponAbility", "IsNoVisionAbility", "IsNoItems", "IsTransHpFull", "IsCancelHpFull", "IsInheritSkin",
    "IsCancelUnitBase", "IsCtNoChange", "IsMaintainMoved")]
partial class DynamicTransformUnitParam;

[Wire("fire", "water", "wind", "thunder", "shine", "dark", "values")]
partial class ElementParam;

[Wire("poison", "paralyse", "stun", "sleep", "charm", "stone", "blind", "notskl", "notmov", "notatk", "zombie", "death",
    "berserk", "knockback", "resist_buff", "resist_debuff", "stop", "fast", "slow", "auto_heal", "donsoku", "rage",
    "good_sleep", "auto_jewel", "notheal", "single_attack", "area_attack", "dec_ct", "inc_ct", "esa_fire", "esa_water",
    "esa_wind", "esa_thunder", "esa_shine", "esa_dark", "max_damage_hp", "max_damage_mp", "side_attack", "back_attack",
    "obst_reaction", "forced_targeting", "notsup", "bomb", "slip", "freeze", "values")]
partial class EnchantParam;

[Wire("iname{}", "rank{}", "skills")]
partial class EquipAbilitySetting;

[Wire("UniqueID", "ItemParam", "RarityParam", "ItemID", "Rank", "ItemType", "Rarity", "Exp", "Skill")]
partial class EquipData;

[Wire("iname{}", "rate{}", "cond", "check_cnt{}")]
partial class EquipSkillSetting;

[Wire("Trigger", "EventType", "GimmickType", "StrValue", "IntValue", "Count", "Tag", "IsTriggerWithdraw")]
partial class EventTrigger;

[Wire(Empty = true)]
partial struct FlagManager;

[Wire("iname", "name", "cost{}", "DisableStopped{}")]
partial class GeoParam;

[Wire("x", "y", "height", "cost", "step", "tile", "geo", "enter")]
partial class Grid;

[Wire("Ability", "Skill", "Iname", "SkillID", "AbilityID", "Triggers", "CtrMin", "CtrMax", "LvCap", "GenId", "Derivation",
    "EnablePassive", "Parent", "IsBase")]
partial class InspSkillParam;

[Wire("Iname", "Triggers")]
partial class InspSkillTriggerParam
{
    [Wire("type", "val", "val_int", "element")]
    partial class TriggerData;
}

[Wire("UniqueID{}", "Slot{}", "InspSkillParam", "Lv{}", "IsSet{}", "AbilityData")]
partial class InspirationSkillData;

[Wire("x{}", "y{}")]
partial struct IntVector2;

[Wire("mJobIid", "mApplyType", "mSkilIname", "mItemType")]
partial class InvalidSkill;

[Wire("InvalidSkills", "InvalidSkillsIsNullOrEmpty")]
partial class InvalidSkillData;

[Wire("No", "UniqueID", "Param", "ItemID", "Num", "NumNonCap", "Skill", "IsUsed", "ItemType", "Rarity", "RarityParam",
    "HaveCap", "InventoryCap", "Buy", "Sell", "Recipe", "IsNew", "IsNewSkin")]
partial class ItemData;

[Wire("Recipe", "IsCommon", "IsLimited", "IsExpire", "Expr", "Flavor", "HasFlavor", "no", "iname", "name", "type", "tabtype",
    "rare", "cap", "invcap", "equipLv", "coin", "tour_coin", "arena_coin", "multi_coin", "piece_point", "buy", "sell",
    "enhace_cost", "enhace_point", "facility_point", "value", "icon", "skill", "recipe", "is_valuables", "cmn_type",
    "gallery_view", "begin_at", "end_at", "gl_summon_coin_expire")]
partial class ItemParam;

[Wire("Owner", "Param", "UniqueID", "JobID", "Name", "Rank", "JobType", "RoleType", "JobResourceID", "Equips", "LearnAbilitys",
    "AbilitySlots", "Artifacts", "ArtifactDatas", "SelectedSkin", "SelectSkinData", "IsActivated", "JobMaster")]
partial class JobData;

[Wire("DefaultArtifact", "IsRiding", "IsFlyingPass", "iname", "name", "expr", "model", "ac2d", "modelp", "pet", "buki",
    "origin", "type", "role", "mov{}", "jmp{}", "wepmdl", "atkskill", "artifact", "ai", "master", "fixed_ability",
    "MapEffectAbility", "IsMapEffectRevReso", "DescCharacteristic", "DescOther", "status", "avoid{}", "inimp{}", "ranks",
    "unit_image", "MovType", "tags", "buff")]
partial class JobParam;

[Wire("JobChangeCost", "JobChangeItems", "JobChangeItemNums", "cost", "equips", "buff_list", "learnings[{}]")]
partial class JobRankParam;

[Wire("iname", "locklv")]
partial class LearningSkill;

[Wire("clash_type", "ai_type", "side_type", "ray_type", "is_ui", "max_hp", "rest_hps")]
partial class MapBreakObj;

[Wire("iname{}", "lv{}", "rare{}", "awake{}", "elem{}", "exp{}", "gems{}", "gold{}", "search{}", "control{}", "abilities",
    "acttbl", "patrol", "fskl{}", "notice_damage{}", "notice_members[{}]", "break_obj", "is_raid_boss{}", "need_dead{}",
    "withdraw_drop", "drop", "uniqname{}", "ai{}", "pos", "dir{}", "side{}", "waitEntryClock{}", "waitMoveTurn{}",
    "waitExitTurn{}", "startCtCalc", "startCtVal{}", "DisableFirceVoice", "ai_type", "ai_pos", "ai_len{}", "trigger", "entries",
    "entries_and{}", "parent{}")]
partial class NPCSetting;

[Wire("Iname", "Type", "DamageType", "Value", "Range", "Height", "mIname", "mType", "mDamageType", "mValue", "mRange",
    "mHeight", "mInit", "mMax")]
partial class ProtectSkillParam;

[Wire("iname", "uid", "add", "type", "new_id", "old_id", "parent_id", "ulv", "aid", "alv", "qids", "qcnd")]
partial class QuestClearUnlockUnitDataParam;

[Wire("rankcap{}", "cost_scale{}", "ranks")]
partial class RarityEquipEnhanceParam
{
    [Wire("need_point{}", "return_item")]
    partial class RankParam;
}

[Wire("UnitLvCap{}", "UnitJobLvCap{}", "UnitAwakeLvCap{}", "UnitUnlockPieceNum{}", "UnitChangePieceNum{}",
    "UnitSelectChangePieceNum{}", "UnitRarityUpCost{}", "PieceToPoint{}", "DropSE", "EquipEnhanceParam", "ArtifactLvCap{}",
    "ArtifactCostRate{}", "ArtifactCreatePieceNum{}", "ArtifactGouseiPieceNum{}", "ArtifactChangePieceNum{}",
    "ArtifactCreateCost{}", "ArtifactRarityUpCost{}", "ArtifactChangeCost{}", "ConceptCardLvCap{}",
    "ConceptCardAwakeCountMax{}", "GachaChangePieceCoinNum{}", "GrowStatus")]
partial class RarityParam;

[Wire("iname", "num")]
partial class RecipeItem;

[Wire("iname", "cost", "items")]
partial class RecipeParam;

[Wire("mSpriteName", "mBeginAt", "mEndAt")]
partial class ReplacePeriod;

[Wire("mIname", "mPeriod")]
partial class ReplaceSprite;

[Wire("iname", "num{}")]
partial class ReturnItem;

[Wire("base_lot", "val", "slot")]
partial class RuneBuffDataBaseState;

[Wire("evo_lot", "val", "slot")]
partial class RuneBuffDataEvoState;

[Wire("iname", "use_item", "use_zeny", "use_num", "use_coin")]
partial class RuneCost;

[Wire("mUniqueID{}", "iname", "unit_id", "enforce", "evo", "state")]
partial class RuneData;

[Wire("success", "great", "super")]
partial class RuneDisassembly
{
    [Wire("item", "num")]
    partial class Materials;
}

[Wire("rarity", "enhance_probability", "enh_cost", "evo_cost", "disassembly_zeny", "disassembly", "magnification",
    "reset_base_param_costs", "reset_evo_status_costs", "param_enh_evo_costs")]
partial class RuneMaterial;

[Wire("ItemParam", "RuneSetEff", "RuneEvoStatePack", "iname", "item_iname", "slot_index", "seteff_type", "evo_state")]
partial class RuneParam;

[Wire("seteff_type", "name", "icon_index", "cost", "state")]
partial class RuneSetEff;

[Wire("type", "calc", "vone")]
partial class RuneSetEffState;

[Wire(Empty = true)]
partial struct RuneSlotIndex;

[Wire("base_state", "evo_state")]
partial class RuneStateData;

[Wire("m_OriginIndex", "iname", "deriveTriggers", "base_abils", "derive_abils", "base_skills", "derive_skills",
    "SkillDeriveParams", "AbilityDeriveParams", ByPosition = true)]
partial class SkillAbilityDeriveParam;

[Wire("m_TriggerType", "m_TriggerIname", ByPosition = true)]
partial class SkillAbilityDeriveTriggerParam;

[Wire("Iname", "Cond", "SkillId", "Skill", "IsTargetSelf", "IsHide")]
partial class SkillAdditionalParam;

[Wire("Iname", "IsIgnore", "IgnoreRate", "IsDestroy", "DestroyRate")]
partial class SkillAntiShieldParam;

[Wire("Iname", "SkillSkip", "Skills")]
partial class SkillAutoHpJudgeParam;

[Wire("hp", "skill")]
partial class SkillAutoHpJudgeSkill;

[Wire("Iname", "TargetEffList", "TargetEffSE", "SelfEffList", "SelfEffSE")]
partial class SkillBuffEffectParam;

[Wire("Iname", "HealType", "EffectValue")]
partial class SkillCriticalHealParam;

// The order and spelling here are the format, so "OwnerAbiliy" must stay as it is: a corrected
// spelling would be a different key. The ending {} is set key by key and cannot be inferred from a
// neighbour: "ProtectRange{}" and "ProtectHeight{}" have it, "ProtectValue" does not, and
// "EffectRate{}" has it while "EffectHpMaxRate" does not. The last five names, from
// "mTargetBuffEffect" to "m_BaseSkillIname", carry a member prefix that is likewise part of the
// key. A new key needs its right place in the sequence as well as its name.
[Wire("SkillParam", "SkillID", "Rank", "Name", "SkillType", "Target", "Timing", "Condition", "Cost", "LineType",
    "EnableAttackGridHeight", "RangeMin", "RangeMax", "Scope", "HpCostRate", "CastType", "CastSpeed{}", "EffectType",
    "EffectRate{}", "EffectValue{}", "EffectRange{}", "EffectHpMaxRate", "EffectGemsMaxRate", "EffectEnemyGemsMaxRate",
    "EffectCalcType", "ElementType", "ElementValue{}", "AttackType", "AttackDetailType", "BackAttackDefenseDownRate",
    "SideAttackDefenseDownRate", "ReactionDamageType", "DamageAbsorbRate", "ControlDamageRate{}", "ControlDamageValue{}",
    "ControlDamageCalcType", "ControlChargeTimeRate{}", "ControlChargeTimeValue{}", "ControlChargeTimeCalcType", "ShieldType",
    "ShieldDamageType", "ShieldTurn{}", "ShieldValue{}", "UseRate{}", "UseCondition", "CheckCount", "DuplicateCount",
    "IsCollabo{}", "ReplaceSkillId", "TeleportType", "TeleportTarget", "TeleportHeight", "TeleportIsMove", "TeleportSkillPos",
    "KnockBackRate{}", "KnockBackVal{}", "KnockBackDir", "KnockBackDs", "WeatherRate", "WeatherId", "ElementSpcAtkRate",
    "MaxDamageValue", "CutInConceptCardId", "AbsorbAndGive", "JumpSpcAtkRate", "OwnerAbiliy", "IsDerivedSkill", "DeriveParam",
    "IsCreatedByConceptCard", "ConceptCard", "IsDecreaseEffectOnSubSlot", "DecreaseEffectRate", "ProtectSkill", "ProtectType",
    "ProtectDamageType", "ProtectRange{}", "ProtectHeight{}", "ProtectValue", "SkillManipulateValue", "IsForcedTargeting",
    "ForcedTargetingTurn", "IsForcedTargetingSkillEffect", "IsTargetGridNoUnit", "IsTargetValidGrid", "IsSkillCountNoLimit",
    "IsTargetTeleport", "IsNeedResetDirection", "IsShowSkillNamePlate", "IsAllowCutIn", "IsAdditionalSkill", "SkillAdditional",
    "SkillAntiShield", "SkillRevival", "SkillAutoHpJudge", "SkillCriticalHeal", "IsDuplicateResetSkill", "SkillDuplicateReset",
    "mTargetBuffEffect", "mTargetCondEffect", "mSelfBuffEffect", "mSelfCondEffect", "m_BaseSkillIname")]
partial class SkillData;

[Wire("BaseSkillIname", "DeriveSkillIname", "BaseSkillName", "DeriveSkillName", "MasterIndex", "m_SkillAbilityDeriveParam",
    "m_BaseParam", "m_DeriveParam")]
partial class SkillDeriveParam;

[Wire("buff", "skill", "num")]
partial class SkillDuplicateResetData;

[Wire("Iname", "Resets")]
partial class SkillDuplicateResetParam;

[Wire("type", "value", "x", "y", "unlock")]
partial class SkillLockCondition;

[Wire("Iname", "Manipulate", "Type", "Value", "Ratio", "DamageType", "IsEternal", "Effect", "mIname", "mManipulate", "mType",
    "mValue", "mRatio", "mDamageType", "mIsElems", "mIsEternal", "mEffect")]
partial class SkillManipulateParam;

[Wire("Iname", "Manipulate", "DamageType", "IsPierce", "IsBreak", "Effect", "mIname", "mManipulate", "mDamageType",
    "mIsPierce", "mIsBreak", "mIsElems", "mEffect")]
partial class SkillManipulatePierceParam;

// Resembles the list of SkillData but must not be aligned with it. No key here ends in {}, so
// "KnockBackRate" stands bare where SkillData has "KnockBackRate{}", and "TeleportSkillPos" comes
// long after "TeleportIsMove", though in SkillData it follows directly. Several skills appear
// twice, as a key such as "SkillRevival" and as one with Id such as "SkillRevivalId"; the two are
// separate entries, and most of the Id keys stand at the end, while "SkillCriticalHealId" stands
// right before its partner. Keys in capitals and in small letters with underscores are mixed, so
// the case has to be kept exactly.
[Wire("ConceptDesc", "ProtectSkill", "SkillAdditional", "SkillAntiShield", "SkillRevival", "SkillAutoHpJudge",
    "SkillCriticalHealId", "SkillCriticalHeal", "SkillDuplicateReset", "SkillManipulate", "SkillManipulatePierce",
    "IsCritical", "IsJewelAbsorb", "IsTargetGridNoUnit", "IsTargetValidGrid", "IsSkillCountNoLimit", "IsTargetTeleport",
    "IsForcedTargetingSkillEffect", "IsNeedResetDirection", "IsShowSkillNamePlate", "IsAllowCutIn", "IsAdditionalSkill",
    "iname", "name", "expr", "motion", "effect", "defend_effect", "weapon", "tokkou", "tk_rate", "type", "timing", "condition",
    "lvcap", "cost", "count", "rate", "back_defrate", "side_defrate", "ignore_defense_rate", "line_type", "select_range",
    "range_min", "range_max", "select_scope", "scope", "effect_height", "hp_cost_rate", "hp_cost", "random_hit_rate",
    "cast_type", "cast_speed", "target", "effect_type", "effect_rate", "effect_value", "effect_range", "effect_calc",
    "effect_hprate", "effect_mprate", "effect_enemy_mprate", "effect_dead_rate", "effect_lvrate", "absorb_damage_rate",
    "element_type", "attack_type", "attack_detail", "reaction_damage_type", "reaction_det_lists", "control_damage_rate",
    "control_damage_value", "control_damage_calc", "control_ct_rate", "control_ct_value", "control_ct_calc",
    "buff_effect_iname", "target_buff_iname", "target_cond_iname", "self_buff_iname", "self_cond_iname", "shield_type",
    "shield_damage_type", "shield_turn", "shield_value", "job", "ComboNum", "ComboDamageRate", "JewelDamageType",
    "JewelDamageValue", "DuplicateCount", "SceneName", "SceneNameBigUnit", "CollaboMainId", "CollaboHeight", "KnockBackRate",
    "KnockBackVal", "KnockBackDir", "KnockBackDs", "DamageDispType", "TeleportType", "TeleportTarget", "TeleportHeight",
    "TeleportIsMove", "ReplaceTargetIdLists", "ReplaceChangeIdLists", "AbilityReplaceTargetIdLists",
    "AbilityReplaceChangeIdLists", "CollaboVoiceId", "CollaboVoicePlayDelayFrame", "ReplacedTargetId", "TrickId",
    "TrickSetType", "BreakObjId", "MapEffectDesc", "WeatherRate", "WeatherId", "ElementSpcAtkRate", "MaxDamageValue",
    "CutInConceptCardId", "JudgeHpVal", "JudgeHpCalc", "AcFromAbilId", "AcToAbilId", "AcTurn", "EffectHitTargetNumRate",
    "AbsorbAndGive", "TargetEx", "JumpSpcAtkRate", "TeleportSkillPos", "DynamicTransformUnitId", "SkillMotionId",
    "DependStateSpcEffId", "DependStateSpcEffSelfId", "ForcedTargetingTurn", "ProtectSkillId", "SkillAdditionalId",
    "SkillAntiShieldId", "SkillRevivalId", "SkillAutoHpJudgeId", "SkillDuplicateResetId", "SkillManipulateId",
    "SkillManipulatePierceId")]
partial class SkillParam;

[Wire("ini", "max")]
partial class SkillRankUpValue;

[Wire("ini", "max")]
partial class SkillRankUpValueShort;

[Wire("atk_det", "buff")]
partial class SkillRevivalBuffList;

[Wire("Iname", "SkillId", "CT", "IsCT", "Buffs")]
partial class SkillRevivalParam;

[Wire("Length", "hp", "mp", "imp", "atk", "def", "mag", "mnd", "rec", "dex", "spd", "cri", "luk", "mov", "jmp", "total",
    "values_hp", "values")]
partial class StatusParam;

[Wire("Lv", "ViewLv", "ParameterBuffSkill", "LearnedLeaderSkillIname", "IsUnlocked", "Param", "IsLearnedLeaderSkill", "IsMaxLv")]
partial class TobiraData;

[Wire("ItemIname", "NeedNum", "InformationUrl", "UnitGroupIname")]
partial class TobiraEnhanceMaxItemParam;

[Wire("AbilityIname", "Level", "AbilityAddType", "TargetJob", "AbilityOverwrite")]
partial class TobiraLearnAbilityParam;

[Wire("UnitIname", "Enable", "TobiraCategory", "RecipeId", "SkillIname", "LeanAbilityParam", "OverwriteLeaderSkillIname",
    "OverwriteLeaderSkillLevel", "Priority", "HasLeaerSkill", "IsUnlockConceptCardSlot2", "IsUnlockTruthEquipment")]
partial class TobiraParam;

[Wire("Count", "values")]
partial class TokkouParam;

[Wire("tag", "value")]
partial class TokkouValue;

[Wire("Iname", "LearnType", "AbilityID", "OverwriteAbilityID")]
partial class TruthEquipmentAbilityParam;

[Wire(Empty = true)]
partial class TruthEquipmentData;

[Wire("RecipeID", "StatusID", "LearnAbilityID")]
partial class TruthEquipmentLvEffectParam;

[Wire("Iname", "Name", "IconName", "Enable", "LvEffects")]
partial class TruthEquipmentParam;

[Wire("Iname", "Num")]
partial class TruthEquipmentRecipeMaterialParam;

[Wire("RecipeIname", "Cost", "Materials")]
partial class TruthEquipmentRecipeParam;

[Wire("Type", "CalcType", "Value")]
partial class TruthEquipmentStatusEffectParam;

[Wire("Iname", "Effects")]
partial class TruthEquipmentStatusParam;

// These keys belong to Unit alone; the nested types below have their own lists, down to Data,
// which lies two levels deep inside AbilityChange. Similar names do not follow one pattern:
// "ChargeTime{}" comes before "ChargeTimeMax{}", but "CastTimeMax{}" before "CastTime{}", so
// sorting or tidying the pairs would change the order on the wire. "NotifyUniqueNames[{}]" and
// "mNotifyUniqueNames[{}]" are two separate keys, and neither is a repetition to be removed.
// Likewise "x", "initX" and "startX" are three entries, each with a partner for y.
[Wire("AIActionIndex{}", "AIActionTurnCount{}", "AIPatrolIndex{}", "IsNPC", "IsRaidBoss", "IsWithdrawDrop", "Gems",
    "WaitClock", "WaitMoveTurn", "JudgeHpLists", "TurnCount", "EntryUnit", "UniqueName", "UnitName", "UnitData", "UnitParam",
    "UnitType", "Lv", "Job", "LeaderSkill", "BattleAbilitys", "BattleSkills", "BuffAttachments", "CondAttachments",
    "CurrentEquips", "AI", "AIForceSkill", "MaximumStatus", "MaximumStatusHp", "CurrentStatus", "UnitChangedHp", "IsDead",
    "IsEntry", "NeedDead", "IsControl", "IsGimmick", "IsIntoUnit", "IsJump", "Side", "UnitFlag", "Drop", "Steal", "Shields",
    "Protects", "Guards", "ProtectDamageCount", "MhmDamageLists", "InspInsList", "InspUseList", "FtgtTargetList",
    "FtgtFromList", "FtgtFromActiveUnit", "RevivalList", "IsFindRevivalList", "AutoHpJudgeSkillList", "IsFindAutoHpJudgeList",
    "SkillManipulate", "IsFindSkillManipulateList", "SkillManipulateBreak", "IsFindSkillManipulateBreakList",
    "DisableMoveGridHeight", "Element", "JobType", "RoleType", "x", "y", "initX", "initY", "startX", "startY", "startDir",
    "SettingNPC", "SizeX", "SizeY", "SizeZ", "OffsZ", "MinColX", "MaxColX", "MinColY", "MaxColY", "EventTrigger",
    "EntryTriggers", "IsEntryTriggerAndCheck{}", "ActionCount", "DeathCount", "AutoJewel", "ChargeTime{}", "ChargeTimeMax{}",
    "CastSkill", "CastTimeMax{}", "CastTime{}", "CastIndex{}", "UnitTarget", "GridTarget", "CastSkillGridMap", "RageTarget",
    "UnitIndex{}", "ParentUniqueName", "NotifyUniqueNames[{}]", "TowerStartHP", "KillCount", "IsBreakObj", "BreakObjClashType",
    "BreakObjAIType", "BreakObjSideType", "BreakObjRayType", "IsBreakDispUI", "CreateBreakObjId", "CreateBreakObjClock",
    "TeamId", "FriendStates", "KeepHp{}", "InfinitySpawnTag", "InfinitySpawnDeck", "AbilityChangeLists", "AddedAbilitys",
    "DtuParam", "DtuFromUnit", "DtuRemainTurn", "OverKillDamage", "MovType", "IsPassMovType", "IsRiding", "IsFlyingPass",
    "ReqRevive", "IsNormalSize", "IsThrow", "IsKnockBack", "IsChanging", "BossLongBaseMaxHP", "BossLongMaxHP", "BossLongCurHP",
    "IsInitialized", "IsPaused", "SkillStartDirection", "Target", "TreasureGainTarget", "Direction", "IsPartyMember", "IsSub",
    "mNotifyUniqueNames[{}]", "OwnerPlayerIndex", "CondLinkageBuff", "CondLinkageDebuff")]
partial class Unit
{
    [Wire("mDataLists")]
    partial class AbilityChange
    {
        [Wire("mFromAp", "mToAp", "mTurn", "mIsReset", "mExp", "mIsInfinite")]
        partial class Data;
    }
    [Wire("isItem", "isConceptCard", "Iname", "BattleRewardType", "itemParam", "conceptCardParam", "num{}", "is_secret{}")]
    partial class DropItem;
    [Wire("skillId", "usedSkills")]
    partial class UnitAutoHpJudge;
    [Wire("items", "exp{}", "gems{}", "gold{}", "gained")]
    partial class UnitDrop;
    [Wire("mUnit", "mTurn")]
    partial class UnitForcedTargeting;
    [Wire("mArtifact", "mSlotNo{}", "mValid{}", "mCheckCtr{}", ByPosition = true)]
    partial class UnitInsp;
    [Wire("value", "manipulate", "damageType", "type", "ratio", "eternal", "skillIname", "effect", "element", "passive")]
    partial class UnitManipulate;
    [Wire("mType", "mDamage{}")]
    partial class UnitMhmDamage;
    [Wire("target", "value{}", "damageType", "type", "range{}", "height{}", "eternal", "passive", "skillIname")]
    partial class UnitProtect;
    [Wire("iname", "cnt", "isadd")]
    partial class UnitRevival;
    [Wire("shieldType", "damageType", "hp{}", "hpMax{}", "turn{}", "turnMax{}", "damage_rate{}", "damage_value{}", "skill_param",
        "is_efficacy", "is_ignore_efficacy")]
    partial class UnitShield;
    [Wire("items", "gold{}", "is_item_steeled", "is_gold_steeled")]
    partial class UnitSteal;
}

[Wire("QuestUnlockedLeaderSkill", "QuestUnlockedAbilitys", "QuestUnlockedSkills", "SkillUnlocks", "IsMyUnit", "UniqueID",
    "UnitParam", "UnitID", "Status", "Lv", "Exp", "Rarity", "AwakeLv", "CurrentEquips", "LeaderSkill", "MasterAbility",
    "CollaboAbility", "MapEffectAbility", "TobiraMasterAbilitys", "CurrentAbilitySlots", "LearnAbilitys", "BattleAbilitys",
    "BattleSkills", "InvalidSkill", "CurrentLeaderSkill", "Element", "JobType", "RoleType", "ConceptCards", "MainConceptCard",
    "SubConceptCard", "EquipRunes", "IsRiding", "NumJobsAvailable", "CurrentJob", "CurrentJobId", "IsUnlockTobira", "TobiraData",
    "UnlockTobriaNum", "Jobs", "JobCount", "JobIndex", "SexPrefix", "IsFavorite", "SupportElement", "IsRental",
    "RentalFavoritePoint", "RentalIname", "BondFromUnitIname", "BondDataList", "IsNotFindUniqueID", "AdvDataBaseList",
    "IsIntoUnit", "UnlockedSkills", "TruthEquipmentData", "CharacterQuestRarity", "IsThrow", "IsKnockBack", "IsChanging",
    "LastSyncTime", "TempFlags", "BadgeState")]
partial class UnitData;

[Wire("type", "unit", "skill", "value", "x", "y", "on")]
partial class UnitEntryTrigger;

[Wire("IsFlyingPass", "IsPlayableUnit", "SexPrefix", "IsNormalSize", "flag", "iname", "name", "model", "birth{}", "birthID",
    "grow{}", "jobsets", "tags", "piece", "subPiece", "ability", "ma_quest", "sex", "rare", "raremax", "type", "element", "sw",
    "sh", "sd", "dbuki", "search", "height", "weight", "available_at", "image", "voice", "ini_status", "max_status",
    "leader_skills", "recipes", "no_job_status", "skins", "unlock_time", "unit_piece_shop_group")]
partial class UnitParam
{
    [Wire("default_skill", "jobtype", "role", "mov", "jmp", "inimp")]
    partial class NoJobStatus;
    [Wire("param", "enchant_resist")]
    partial class Status;
}

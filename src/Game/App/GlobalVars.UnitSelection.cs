/*
 * Tracks the unit, job, ability and equipment that the player is editing, mostly in GlobalVar so
 * that open screens can listen. The selections don't follow each other: choosing another unit
 * leaves the old job index and slots, so set them together.
 */
namespace VIDA;

// Units, jobs, abilities and equipment.
public static partial class GlobalVars
{
    public static GlobalVar<long> SelectedUnitUniqueID = new();
    public static GlobalVar<long> SelectedEquipUniqueID = new();
    public static GlobalVar<long> SelectedJobUniqueID = new();
    public static GlobalVar<long> PreBattleUnitUniqueID = new();
    public static GlobalVar<TobiraParam.Category> PreBattleUnitTobiraCategory = new();
    public static GlobalVar<int> SelectedUnitDoorLevelUpCount = new();
    /// <summary>
    /// Starts at -1, which matches no slot counted from 0; SelectedAbilitySlot starts at 0 instead.
    /// </summary>
    public static GlobalVar<int> SelectedEquipmentSlot = new(-1);
    public static GlobalVar<int> SelectedUnitJobIndex = new();
    public static GlobalVar<int> SelectedAbilitySlot = new();
    public static GlobalVar<long> SelectedAbilityUniqueID = new();
    [ResetOnLogin] public static GlobalVar<string?> SelectedAbilityID = new();
    public static GlobalVar<JobRankUpTypes> JobRankUpType = new();
    public static List<AbilityData> LearningAbilities = [];
    public static EquipData? SelectedEquipData;
    /// <summary>
    /// Setters may replace or refill this list; neither raises an event.
    /// </summary>
    public static List<EnhanceMaterial> SelectedEnhanceMaterials = [];
    public static string? UnlockUnitID;
    public static CollaboSkillParam.Pair SelectedCollaboSkillPair;
    public static string? LastSelectBondGroupIname;
    public static UnitPieceShopItem? BuyUnitPieceShopItem;

    /// <summary>Clothes that are being tried on, each on one of those whom they fit.</summary>
    public static List<(UnitParam Owner, ArtifactParam Skin)> PreviewSkinList = [];
    /// <summary>
    /// -1 is no valid list index, so check it before using it as one.
    /// </summary>
    public static int SelectedSkinForPreview = -1;
}

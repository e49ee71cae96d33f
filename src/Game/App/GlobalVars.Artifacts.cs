/*
 * Holds which artifacts, concept cards and runes the player is working on, and flags that say such
 * data has to be read again. The selections are independent: setting an artifact's unique ID
 * updates neither its iname nor the lists.
 */
namespace VIDA;

// Artifacts, concept cards and runes.
public static partial class GlobalVars
{
    public static string? SelectedArtifactID;
    public static GlobalVar<long> SelectedArtifactUniqueID = new();
    public static List<long> SelectedArtifactUniqueIDList = [];
    public static GlobalVar<string?> SelectedArtifactIname = new();
    public static List<long> SellArtifactsList = [];
    public static List<long> ConvertArtifactsList = [];
    public static ArtifactData? TargetInspSkillArtifact;
    public static InspirationSkillData? TargetInspSkill;
    public static List<ArtifactData> MixInspSkillArtifactList = [];
    /// <summary>
    /// The default is true, so Reset marks the data dirty again instead of clearing the flag. Reset
    /// raises no change event, so listeners don't hear of it.
    /// </summary>
    [ResetOnLogin] public static GlobalVar<bool> IsDirtyArtifactData = new(true);
    public static GlobalVar<ConceptCardData?> SelectedConceptCardData = new();
    [ResetOnLogin] public static GlobalVar<int> ConceptCardNum = new();
    [ResetOnLogin] public static GlobalVar<bool> IsDirtyConceptCardData = new(true);
    [ResetOnLogin] public static GlobalVar<bool> IsDirtySkinConceptCardData = new(true);
    /// <summary>
    /// A plain bool without the attribute, so ResetVarsWithAttribute leaves it as it was.
    /// </summary>
    public static bool IsAutoEquipConceptCard = true;
    [ResetOnLogin] public static GlobalVar<bool> IsDirtyRuneData = new(true);

    /// <summary>The player left a unit's own runes for a quest, not the workshop's.</summary>
    [ResetOnLogin] public static GlobalVar<bool> ReturnsToUnitRunes = new();
    public static Dictionary<string, int> UsedArtifactExpItems = [];
}

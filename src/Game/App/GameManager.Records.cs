/*
 * Passes requests for units, skills, items, jobs and other records on to mMasterParam, with no
 * cache or check in between. The field is read at each call, so when Reload puts a new store in
 * its place, the next call already uses that one.
 */
namespace VIDA;

// Short ways to the records that everybody asks for.
public partial class GameManager
{
    public UnitParam GetUnitParam(string key) => mMasterParam.GetUnitParam(key);
    /// <summary>
    /// May return null, whereas GetUnitParam promises a record by its type; the two job lookups
    /// differ in the same way.
    /// </summary>
    public UnitParam? FindUnitParam(string? key) => mMasterParam.FindUnitParam(key);
    public SkillParam GetSkillParam(string key) => mMasterParam.GetSkillParam(key);
    public AbilityParam? GetAbilityParam(string? key) => mMasterParam.GetAbilityParam(key);
    public ItemParam? GetItemParam(string? key) => mMasterParam.GetItemParam(key);
    public GeoParam? GetGeoParam(string? key) => mMasterParam.GetGeoParam(key);
    public WeaponParam? GetWeaponParam(string? key) => mMasterParam.GetWeaponParam(key);
    public RecipeParam? GetRecipeParam(string? key) => mMasterParam.GetRecipeParam(key);
    public JobParam GetJobParam(string key) => mMasterParam.GetJobParam(key);
    public JobParam? FindJobParam(string? key) => mMasterParam.FindJobParam(key);
    public JobParam[] GetAllJobs() => mMasterParam.GetAllJobs();
    public JobSetParam? GetJobSetParam(string? key) => mMasterParam.GetJobSetParam(key);
    /// <summary>
    /// The array itself may be null, so test it before looping.
    /// </summary>
    public JobSetParam[]? GetClassChangeJobSetParam(string? key) => mMasterParam.GetClassChangeJobSetParam(key);
    public GrowParam? GetGrowParam(string? key) => mMasterParam.GetGrowParam(key);
    public AIParam? GetAIParam(string? key) => mMasterParam.GetAIParam(key);
    public RarityParam? GetRarityParam(int rarity) => mMasterParam.GetRarityParam(rarity);
    public ConceptCardParam? GetConceptCardParam(string? key) => mMasterParam.GetConceptCardParam(key);
}

/*
 * Reads a map effect and answers which effects list a given skill. The overload with a language
 * runs the plain one and then replaces the name with its localized text.
 */
namespace VIDA;

public partial class MapEffectParam
{
    public string localizedNameID;
    private string mIname;
    private string mName;
    private string mExpr;
    private List<string> mValidSkillLists = [];

    public string Iname => mIname;
    public string Name => mName;
    public string Expr => mExpr;
    public List<string> ValidSkillLists => mValidSkillLists;

    public void Deserialize(string? language, JSON_MapEffectParam json)
    {
        // Must come first, since the key of the localized name is built from the mIname set here.
        Deserialize(json);
        // Without a language the name from the record stays.
        if (language == null) return;
        localizedNameID = GetType().GenerateLocalizedID(mIname, "NAME");
        mName = LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, localizedNameID);
    }

    public void Deserialize(JSON_MapEffectParam json)
    {
        // The counter is shared by all records, so reading the same object again gives it a new,
        // higher index.
        mIndex = ++CurrentIndex;
        mIname = json.iname;
        mName = json.name;
        mExpr = json.expr;
        mValidSkillLists = [.. json.skills ?? []];
    }

    public bool IsValidSkill(string? skill_iname) => !string.IsNullOrEmpty(skill_iname) && mValidSkillLists.Contains(skill_iname);

    /// <summary>All map effects that bring the skill to life.</summary>
    public static List<MapEffectParam> GetHaveMapEffectLists(string? skill_iname) =>
        GameManager.GetInstanceIfInitialized()?.mMapEffectParam?.FindAll(effect => effect.IsValidSkill(skill_iname)) ?? [];
}

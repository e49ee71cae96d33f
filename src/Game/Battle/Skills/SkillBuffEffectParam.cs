/*
 * Holds the names of effects and sounds, one set for the target of a buff and one for the user. It
 * only stores them; playing them is left to the reader of the properties.
 */
namespace VIDA;

/// <summary>What is shown and heard when the buff of a skill takes hold.</summary>
public partial class SkillBuffEffectParam
{
    internal string mIname;
    private List<string> mTargetEffList;
    private string mTargetEffSE;
    private List<string> mSelfEffList;
    private string mSelfEffSE;

    public string Iname => mIname;
    public List<string> TargetEffList => mTargetEffList;
    public string TargetEffSE => mTargetEffSE;
    public List<string> SelfEffList => mSelfEffList;
    public string SelfEffSE => mSelfEffSE;

    public bool Deserialize(JSON_SkillBuffEffectParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        // A missing list becomes an empty one, so it can be looped over without a null check once
        // Deserialize has succeeded. The sound names are taken as they come.
        mTargetEffList = [.. json.target_eff_list ?? []];
        mTargetEffSE = json.target_eff_se;
        mSelfEffList = [.. json.self_eff_list ?? []];
        mSelfEffSE = json.self_eff_se;
        return true;
    }

    public static void Deserialize(ref List<SkillBuffEffectParam>? ref_params, JSON_SkillBuffEffectParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));
}

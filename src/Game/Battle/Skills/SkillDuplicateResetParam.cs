/*
 * Keeps the named reset lists that skills refer to, loads them from JSON rows and finds one by
 * name in the current master data.
 */
namespace VIDA;

/// <summary>Stacked buffs of the user that a skill takes away or raises.</summary>
public partial class SkillDuplicateResetParam
{
    internal string mIname;
    private List<SkillDuplicateResetData>? mResets;

    public string Iname => mIname;
    public List<SkillDuplicateResetData>? Resets => mResets;

    public bool Deserialize(JSON_SkillDuplicateResetParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        // A missing list stays null and does not become an empty one.
        mResets = json.resets?.Select(r => new SkillDuplicateResetData { buff = r.buff, skill = r.skill, num = r.num }).ToList();
        return true;
    }

    public static void Deserialize(ref List<SkillDuplicateResetParam>? ref_params, JSON_SkillDuplicateResetParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));

    /// <summary>
    /// Gives null for an empty name, unloaded master data or an unknown name.
    /// </summary>
    public static SkillDuplicateResetParam? GetSkillDuplicateRestParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mSkillDuplicateResetList?.Find(p => p.mIname == iname);
}

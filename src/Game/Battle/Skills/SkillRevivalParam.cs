/*
 * Reads revival records from JSON and finds them again by name in the current master data, which
 * is how SkillParam.SkillRevival gets its record. The linked skill is kept as an id and resolved
 * on request, so it need not be loaded when the record is read.
 */
namespace VIDA;

/// <summary>How a skill brings its fallen owner back.</summary>
public partial class SkillRevivalParam
{
    internal string mIname;
    private string mSkillId;
    private int mCT;
    private bool mIsCT;
    private List<SkillRevivalBuffList>? mBuffs;

    public string Iname => mIname;
    public string SkillId => mSkillId;
    public int CT => mCT;
    public bool IsCT => mIsCT;
    public List<SkillRevivalBuffList>? Buffs => mBuffs;

    public bool Deserialize(JSON_SkillRevivalParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mSkillId = json.skill;
        mCT = json.ct;
        mIsCT = json.is_ct != 0;
        // An empty array is stored as null, just like a missing one, so readers have a single case
        // for no buffs.
        mBuffs = json.buffs is { Length: > 0 } buffs
            ? [.. buffs.Select(b => new SkillRevivalBuffList { atk_det = (AttackDetailTypes)b.atk_det, buff = b.buff })]
            : null;
        return true;
    }

    public static void Deserialize(ref List<SkillRevivalParam>? ref_params, JSON_SkillRevivalParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));

    /// <summary>
    /// Null covers an empty name, master data or a list not yet loaded, and a name without a match.
    /// </summary>
    public static SkillRevivalParam? GetSkillRevivalParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mSkillRevivalList?.Find(p => p.mIname == iname);

    public SkillParam? GetAddSkillParam() =>
        string.IsNullOrEmpty(mSkillId) ? null : MasterParam.Current?.FindSkillParam(mSkillId);

    /// <summary>
    /// The first entry with this detail wins, and no match gives an empty string, so callers never
    /// receive null.
    /// </summary>
    public string GetAttackDetailTypesBuff(AttackDetailTypes type) => mBuffs?.Find(b => b.atk_det == type)?.buff ?? "";
}

/*
 * Holds the kind and the amount of healing for critical hits. Nothing is calculated here, and
 * EffectValue means little without HealType, so read the two together.
 */
namespace VIDA;

/// <summary>Healing that the user gains from critical hits.</summary>
public partial class SkillCriticalHealParam
{
    internal string mIname;
    private eHealType mHealType;
    private int mEffectValue;

    public string Iname => mIname;
    public eHealType HealType => mHealType;
    public int EffectValue => mEffectValue;

    public bool Deserialize(JSON_SkillCriticalHealParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mHealType = (eHealType)json.heal_type;
        mEffectValue = json.eff_val;
        return true;
    }

    public static void Deserialize(ref List<SkillCriticalHealParam>? ref_params, JSON_SkillCriticalHealParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));

    /// <summary>
    /// Searches the given master first and falls back to the current one. Null for an empty name,
    /// no master, no table or no match, so a caller needs just one check.
    /// </summary>
    public static SkillCriticalHealParam? GetParam(string? iname, MasterParam? master = null) =>
        string.IsNullOrEmpty(iname) ? null : (master ?? MasterParam.Current)?.mSkillCriticalHealList?.Find(p => p.mIname == iname);
}

/*
 * Holds two separate chances against a shield, to pass it and to destroy it, each as a switch with
 * a rate. Deserialize copies them without comparing switch and rate, so a rate may be filled while
 * its switch is off and a reader has to look at both.
 */
namespace VIDA;

/// <summary>How likely a skill is to pass a shield, or to destroy it.</summary>
public partial class SkillAntiShieldParam
{
    internal string mIname;
    private bool mIsIgnore;
    private SkillRankUpValueShort mIgnoreRate;
    private bool mIsDestroy;
    private SkillRankUpValueShort mDestroyRate;

    public string Iname => mIname;
    public bool IsIgnore => mIsIgnore;
    public SkillRankUpValueShort IgnoreRate => mIgnoreRate;
    public bool IsDestroy => mIsDestroy;
    public SkillRankUpValueShort DestroyRate => mDestroyRate;

    /// <summary>
    /// A null source returns false and leaves the fields as they were.
    /// </summary>
    public bool Deserialize(JSON_SkillAntiShieldParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mIsIgnore = json.is_ignore != 0;
        // Only the two ends, ini and max, are kept; the rate for a given rank is not worked out
        // here.
        mIgnoreRate = new SkillRankUpValueShort { ini = json.ignore_rate_ini, max = json.ignore_rate_max };
        mIsDestroy = json.is_destroy != 0;
        mDestroyRate = new SkillRankUpValueShort { ini = json.destroy_rate_ini, max = json.destroy_rate_max };
        return true;
    }

    public static void Deserialize(ref List<SkillAntiShieldParam>? ref_params, JSON_SkillAntiShieldParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));
}

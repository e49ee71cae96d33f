/*
 * Keeps the status, avoid and inimp values for one pair of unit and job. Deserialize fills them in
 * one go; on null it answers false and leaves the object as it was.
 */
namespace VIDA;

/// <summary>What one unit has in a job instead of the job's own values.</summary>
public partial class UnitJobOverwriteParam
{
    private StatusParam status = new();

    public string mUnitIname;
    public string mJobIname;
    public int mAvoid;
    public int mInimp;

    public StatusParam mStatus => status;

    public bool Deserialize(JSON_UnitJobOverwriteParam? json)
    {
        if (json == null) return false;
        mUnitIname = json.unit_iname;
        mJobIname = json.job_iname;
        status = StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk);
        mAvoid = json.avoid;
        mInimp = json.inimp;
        return true;
    }
}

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
        status = new StatusParam
        {
            hp = json.hp,
            mp = (short)json.mp,
            atk = (short)json.atk,
            def = (short)json.def,
            mag = (short)json.mag,
            mnd = (short)json.mnd,
            dex = (short)json.dex,
            spd = (short)json.spd,
            cri = (short)json.cri,
            luk = (short)json.luk,
        };
        mAvoid = json.avoid;
        mInimp = json.inimp;
        return true;
    }
}

namespace VIDA;

/// <summary>The time in which the Genesis chapters are open.</summary>
public partial class GenesisParam
{
    private string mIname;
    private bool mIsValid;
    private DateTime mBeginAt;
    private DateTime mEndAt;

    public string Iname => mIname;
    public bool IsValid => mIsValid;
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;

    public bool IsWithinPeriod() => mBeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= mEndAt;

    public bool Deserialize(JSON_GenesisParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mIsValid = json.is_valid != 0;
        mBeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        mEndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        return true;
    }

    public static void Deserialize(ref List<GenesisParam>? ref_params, JSON_GenesisParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}

/*
 * Holds the dates and rates of a campaign and answers whether a unit takes part in it. Deserialize
 * fills the fields; the first call of IsCheckCampaignUnit works out the list of units and keeps it
 * for later calls. That answer leaves the dates aside, so a caller has to compare BeginAt and
 * EndAt itself.
 */
namespace VIDA;

/// <summary>A time in which some units train faster or bring home more.</summary>
public partial class GuildTrainingCampaign
{
    private int mId;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    private int mTimeRate;
    private int mDropRate;
    private string[]? mUnitGroupItems;
    private string[]? mUnitInames;
    private List<string>? mTargeUnitInames;

    public int Id => mId;
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;
    public int TimeRate => mTimeRate; // percent
    public int DropRate => mDropRate;
    public string[]? UnitGroupItems => mUnitGroupItems;
    public string[]? UnitInames => mUnitInames;

    public bool Deserialize(JSON_GuildTrainingCampaign? json)
    {
        if (json == null) return false;
        mId = json.id;
        mBeginAt = MasterDate.Parse(json.begin_at);
        mEndAt = MasterDate.Read(json.end_at, DateTime.MaxValue);
        mTimeRate = json.time_rate;
        mDropRate = json.drop_rate;
        mUnitGroupItems = json.unit_group_inames;
        mUnitInames = json.unit_inames;
        // Drops the list worked out from earlier data, or IsCheckCampaignUnit would go on
        // answering from it.
        mTargeUnitInames = null;
        return true;
    }

    public static void Deserialize(ref List<GuildTrainingCampaign>? ref_params, JSON_GuildTrainingCampaign[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));

    public bool IsCheckCampaignUnit(string unit_iname) => (mTargeUnitInames ??= FindUnits()).Contains(unit_iname);

    /// <summary>
    /// A group of a and b together with the single names b and c gives a, b, c. A group that the
    /// master data lacks adds nothing.
    /// </summary>
    private List<string> FindUnits()
    {
        var master = GameManager.Instance.MasterParam;
        var grouped = (mUnitGroupItems ?? []).SelectMany(group => master.GetUnitGroup(group)?.units ?? []);
        return [.. grouped.Concat(mUnitInames ?? []).Distinct()];
    }
}

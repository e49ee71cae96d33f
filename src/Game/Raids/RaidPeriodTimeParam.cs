/*
 * Holds a range of days within one raid event together with its daily slots, all filled by
 * Deserialize from one row.
 */
namespace VIDA;

/// <summary>Days of a raid event on which it opens in daily slots only.</summary>
public partial class RaidPeriodTimeParam : RaidMasterParam<JSON_RaidPeriodTimeParam>
{
    private int mId;
    private int mPeriodId;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    /// <summary>
    /// Starts empty, so Schedule can be walked through even before a row is read.
    /// </summary>
    private List<RaidPeriodTimeScheduleParam> mSchedule = new();

    public int Id => mId;
    public int PeriodId => mPeriodId;
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;
    public List<RaidPeriodTimeScheduleParam> Schedule => mSchedule;

    public override bool Deserialize(JSON_RaidPeriodTimeParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mPeriodId = json.period_id;
        mBeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        mEndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        // Replaces the list instead of adding to it. Of three rows with one null, two slots remain
        // in their order; no table at all gives an empty list.
        mSchedule = RaidMaster.Entries<RaidPeriodTimeScheduleParam, JSON_RaidPeriodTimeScheduleParam>(
            json.schedule, (slot, row) => slot.Deserialize(row));
        return true;
    }
}

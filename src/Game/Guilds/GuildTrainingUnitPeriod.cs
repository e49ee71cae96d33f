/*
 * Holds one span of dates for a training unit; an end that the data leaves out becomes
 * DateTime.MaxValue, so the period stays open.
 */
namespace VIDA;

public partial class GuildTrainingUnitPeriod
{
    private DateTime mBeginAt;
    private DateTime mEndAt;

    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;

    public bool Deserialize(JSON_GuildTrainingUnitPeriod? json)
    {
        if (json == null) return false;
        mBeginAt = MasterDate.Parse(json.begin_at);
        mEndAt = MasterDate.Read(json.end_at, DateTime.MaxValue);
        return true;
    }
}

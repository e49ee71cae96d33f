/*
 * Holds a unit, the time its training takes and its periods, read row by row from the master data.
 * A training time that can't be had counts as zero.
 */
namespace VIDA;

/// <summary>A unit that can train in the guild.</summary>
public partial class GuildTrainingUnit
{
    private string mUnitIname;
    private TimeSpan mTrainingTime;
    private GuildTrainingUnitPeriod[] mPeriods;

    public string UnitIname => mUnitIname;
    public TimeSpan TrainingTime => mTrainingTime;
    public GuildTrainingUnitPeriod[] Periods => mPeriods;

    public bool Deserialize(JSON_GuildTrainingUnit? json)
    {
        if (json == null) return false;
        mUnitIname = json.iname;
        mTrainingTime = QuestRows.HoursAndMinutes(json.training_time) ?? TimeSpan.Zero;
        // If the period data is null, the unit still gets one period, read from a blank row. An
        // empty array isn't null and leaves the unit without periods.
        mPeriods = MasterRows.Each<GuildTrainingUnitPeriod, JSON_GuildTrainingUnitPeriod>(
            json.period ?? [new JSON_GuildTrainingUnitPeriod()], (period, row) => period.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<GuildTrainingUnit>? ref_params, JSON_GuildTrainingUnit[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}

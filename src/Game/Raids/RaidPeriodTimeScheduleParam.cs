namespace VIDA;

/// <summary>A slot of the day in which a raid is open.</summary>
public partial class RaidPeriodTimeScheduleParam
{
    public bool Deserialize(JSON_RaidPeriodTimeScheduleParam? json)
    {
        if (json == null) return false;
        Begin = json.begin_time;
        Open = json.open_time;
        return true;
    }
}

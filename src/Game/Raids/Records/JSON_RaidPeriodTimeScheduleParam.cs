/*
 * One entry of a period's schedule, with both times sent as strings.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidPeriodTimeScheduleParam
{
    public string begin_time;
    public string open_time;
}

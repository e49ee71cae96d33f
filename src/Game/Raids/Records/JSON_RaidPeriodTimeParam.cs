/*
 * Gives the period named by period_id a date range and a schedule within it.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidPeriodTimeParam : JSON_RaidMasterParam
{
    public int id;
    public int period_id;
    public string begin_at;
    public string end_at;
    public JSON_RaidPeriodTimeScheduleParam[] schedule;
}

/*
 * Carries one opening: times, quest, added dates and unit condition.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusEnableTimeScheduleParam
{
    public string begin_time;
    public string open_time;
    public string quest_iname;
    public string[] add_date;
    public string unitcond;
}

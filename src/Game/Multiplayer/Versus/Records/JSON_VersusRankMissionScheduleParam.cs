/*
 * Links a season's schedule_id to one mission by iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankMissionScheduleParam
{
    public int schedule_id;
    public string iname;
}

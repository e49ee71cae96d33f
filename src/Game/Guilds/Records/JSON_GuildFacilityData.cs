/*
 * Carries the state of one guild facility: level, experience and invested points.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildFacilityData
{
    public long gid;
    public string facility_iname;
    public long exp;
    public int level;
    public int invest_point;
}

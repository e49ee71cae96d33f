/*
 * Adds the world raid's own iname, so that boss and raid are named together.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossReqData : JSON_WorldRaidBossData
{
    public string worldraid_iname;
}

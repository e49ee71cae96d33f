/*
 * Adds the selected units to a boss, for the answer to ReqWorldRaidBoss.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossDetailData : JSON_WorldRaidBossData
{
    public string[] selected_units;
}

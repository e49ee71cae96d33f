/*
 * Adds the challenged number to a boss, for the list that ReqWorldRaid answers with.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossChallengedData : JSON_WorldRaidBossData
{
    public int challenged;
}

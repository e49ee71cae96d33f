/*
 * Base of the world raid boss records; HP is long, where ordinary raids use int.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossData
{
    public string boss_iname;
    public long current_hp;
}

/*
 * One line of the log: which player did how much damage to which boss.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidLogData
{
    public int log_id;
    public string boss_iname;
    public string player_name;
    public long damage;
}

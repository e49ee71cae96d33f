/*
 * Sets out a raid boss with its unit, quest, time limit and reward tables. The HP a boss has in
 * play depends on the round, through RaidBossParam.CalcMaxHP.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidBossParam : JSON_RaidMasterParam
{
    public int id;
    public int stamp_index;
    public int period_id;
    public int weight;
    public string name;
    public int hp;
    public string unit_iname;
    public string quest_iname;
    public string time_limit;
    public int battle_reward_id;
    public int beat_reward_id;
    public int damage_ratio_reward_id;
    public int damage_amount_reward_id;
    public string buff_id;
    public string mob_buff_id;
    public int is_boss;
}

namespace VIDA;

[Wire]
public partial class JSON_GuildRaidBossParam : JSON_GuildRaidMasterParam
{
    public int id;
    public int period_id;
    public int area_no;
    [Words] public string name;
    public int hp;
    public int hp_warning;
    public string unit_iname;
    public string quest_iname;
    public int score_id;
    public string buff_id;
    public string mob_buff_id;
    public string beat_reward_id;
    public string damage_ranking_reward_id;
    public string damage_ratio_reward_id;
    public string lastatk_reward_id;
}

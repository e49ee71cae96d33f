namespace VIDA;

[Wire]
public partial class JSON_GuildRaidPeriodParam : JSON_GuildRaidMasterParam
{
    public int id;
    public int bp;
    public int round_max;
    public int round_buff_max;
    public int heal_ap;
    public int unit_lv_min;
    public string begin_at;
    public string main_begin_at;
    public string end_at;
    public string reward_end_at;
    public string reward_ranking_begin_at;
    public string reward_ranking_end_at;
    public string reward_ranking_id;
    public JSON_GuildRaidPeriodTime[] schedule;
    public int default_bp;
    public int bp_type;
}

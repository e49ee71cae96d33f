/*
 * Sets out a world raid with its times, kept as strings, its description and its bosses. Each
 * BossInfo points by string id to a boss and to separate rewards, so two raids can share a boss
 * and still pay differently.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidParam
{
    public string iname;
    public string event_day;
    public string begin_time;
    public string ch_end_time;
    public string ch_perm_time;
    public string end_time;
    public string desc_url;
    [Words] public string desc_title;
    public BossInfo[] boss;

    [Wire]
    public partial class BossInfo
    {
        public int is_last_boss;
        public string boss_id;
        public string beat_reward_id;
        public string la_reward_id;
        public string dmg_reward_id;
        public string rank_reward_id;
        public string eb_buff_id;
    }
}

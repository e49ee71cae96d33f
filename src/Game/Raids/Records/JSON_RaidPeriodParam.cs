/*
 * Sets the limits and dates of one raid period. Times arrive as strings, and the span for rewards
 * is given apart from the period's own.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidPeriodParam : JSON_RaidMasterParam
{
    public int id;
    public int max_bp;
    public string add_bp_time;
    public int bp_by_coin;
    public int rescue_member_max;
    public string rescure_send_interval;
    public int complete_reward_id;
    public int round_buff_max;
    public string begin_at;
    public string end_at;
    public string reward_begin_at;
    public string reward_end_at;
    public string iname;
}

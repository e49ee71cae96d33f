/*
 * Carries one class's figures in a season: points for moving up or down, and base, least and most
 * for results.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankClassParam
{
    public int schedule_id;
    public int type;
    public int up_pt;
    public int down_pt;
    public int down_losing_streak;
    public string reward_id;
    public int win_pt_max;
    public int win_pt_min;
    public int lose_pt_max;
    public int lose_pt_min;
    public int win_pt_base;
    public int lose_pt_base;
}

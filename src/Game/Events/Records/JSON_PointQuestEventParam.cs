/*
 * Wire record of a point event. Only the bonuses are nested; the shop and the reward lists of
 * player, guild and ranking are given by name, so they have to be looked up elsewhere.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestEventParam
{
    public string iname;
    public int priority;
    public string shop_iname;
    public int total_point_limit;
    public string total_reward_iname;
    public int guild_total_point_limit;
    public string guild_total_reward_iname;
    public string ranking_reward_iname;
    public string ranking_end_at;
    public string reward_begin_at;
    public int guild_reward_add_point;
    public string webview_url;
    [Words] public string webview_title;
    public string bg_path;
    public string banner_path;
    public JSON_PointQuestEventBonuses[] bonuses;
}

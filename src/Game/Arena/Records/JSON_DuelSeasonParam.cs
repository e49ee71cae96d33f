/*
 * Describes one season; begin_at and end_at arrive as strings and must be parsed before anyone
 * compares them.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelSeasonParam
{
    public int season;
    public string begin_at;
    public string end_at;
    public string season_reward;
    public string daily_reward;
    public string win_reward;
    public string lose_reward;
    public string chain_win_reward;
    public JSON_DuelBonusUnit[] bonus_units;
}

/*
 * Breaks a duel's rank points down by where they came from.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelResultRankPointData
{
    public int win;
    public int unit_bonus;
    public int win_streak;
    public int turn;
    public int rank_rate;
}

/*
 * Carries a duel's outcome from the server; DuelResultWindow.Setup reads it into
 * DuelBattleResultData.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelBattleResultData
{
    public int before_my_rank;
    public int after_my_rank;
    public string my_rank_point;
    public int win_streak;
    public int got_pexp;
    public int got_gold;
    public JSON_DuelResultRankPointData rank_point_breakdown;
}

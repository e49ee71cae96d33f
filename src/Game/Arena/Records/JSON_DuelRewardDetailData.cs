/*
 * Splits duel rewards by cause; ReqBtlDuelEnd.Response carries it as reward_break_down.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRewardDetailData
{
    public JSON_DuelRewardData[] win;
    public JSON_DuelRewardData[] lose;
    public JSON_DuelRewardData[] win_streak;
}

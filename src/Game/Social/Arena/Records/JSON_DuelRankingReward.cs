/*
 * Pairs a ranking with the name of its reward.
 */
namespace VIDA;

public partial class JSON_DuelRankingReward
{
    public int ranking;
    public string reward;
}

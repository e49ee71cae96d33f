/*
 * Pairs a place in the point quest ranking with its reward.
 */
namespace VIDA;

public partial class JSON_PointQuestRankingRewardData
{
    public int ranking;
    public string reward;
}

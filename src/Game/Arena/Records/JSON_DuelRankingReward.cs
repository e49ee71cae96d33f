/*
 * Ties one ranking value to the name of a reward.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRankingReward
{
    public int ranking;
    public string reward;
}

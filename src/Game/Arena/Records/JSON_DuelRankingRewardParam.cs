/*
 * Groups the rewards for ranking places under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRankingRewardParam
{
    public string iname;
    public JSON_DuelRankingReward[] rewards;
}

/*
 * Groups the rewards for win chains under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelChainWinRewardParam
{
    public string iname;
    public JSON_DuelChainWinReward[] rewards;
}

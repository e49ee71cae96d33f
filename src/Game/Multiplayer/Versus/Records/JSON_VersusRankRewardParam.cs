/*
 * Groups reward rows under the reward_id that other records name.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankRewardParam
{
    public string reward_id;
    public JSON_VersusRankRewardRewardParam[] rewards;
}

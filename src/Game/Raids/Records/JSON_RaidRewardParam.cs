/*
 * Feeds RaidRewardParam.Deserialize; its id is a string, unlike the reward tables' int ids.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidRewardParam : JSON_RaidMasterParam
{
    public string id;
    public JSON_RaidReward[] rewards;
}

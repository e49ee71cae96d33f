/*
 * One entry of BondMissionParam.Rewards: an item's type, iname and count.
 */
namespace VIDA;

[Wire]
public partial class BondMissionRewardParam
{
    public RewardIcon.eType ItemType { get; private set; }
    public string ItemIname { get; private set; }
    public int ItemNum { get; private set; }
}

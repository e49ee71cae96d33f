/*
 * Names one mission reward by kind, iname and amount.
 */
namespace VIDA;

[Wire]
public partial class BondMissionRewardParam
{
    public RewardIcon.eType ItemType { get; }
    public string ItemIname { get; }
    public int ItemNum { get; }
}

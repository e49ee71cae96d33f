/*
 * A mission's terms and rewards; BondTop.HasReward compares ConditionStr with the Iname of the
 * chosen group.
 */
namespace VIDA;

[Wire]
public partial class BondMissionParam
{
    public string Iname { get; private set; }
    public string ConditionStr { get; private set; }
    public int ConditionNum { get; private set; }
    public string Expr { get; private set; }
    public List<BondMissionRewardParam> Rewards { get; private set; }
}

/*
 * Describes one bond mission; the mission window matches ConditionStr against a bond's Iname.
 */
namespace VIDA;

[Wire]
public partial class BondMissionParam
{
    public string Iname { get; }
    public string ConditionStr { get; }
    public int ConditionNum { get; }
    public string Expr { get; }
    public List<BondMissionRewardParam> Rewards { get; }
}

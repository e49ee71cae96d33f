/*
 * Carries a list of reward entries under one iname.
 */
namespace VIDA;

public partial class JSON_AdvanceRewardParam
{
    public string iname;
    public JSON_AdvanceRewardDataParam[] rewards;
}

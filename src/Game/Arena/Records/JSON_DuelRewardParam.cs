/*
 * Ties a list of rewards to the iname, without logic.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRewardParam
{
    public string iname;
    public JSON_DuelReward[] rewards;
}

/*
 * Carries a named set of duel rewards.
 */
namespace VIDA;

public partial class JSON_DuelRewardParam
{
    public string iname;
    public JSON_DuelReward[] rewards;
}

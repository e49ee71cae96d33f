/*
 * Carries a reward's state under an iname: a number and a time.
 */
namespace VIDA;

public partial class JSON_PlayerCoinBuyUseBonusRewardState
{
    public string iname;
    public int num;
    public long rewarded_at;
}

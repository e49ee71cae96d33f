/*
 * Carries one raw bonus entry that names its reward by reward_iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_CoinBuyUseBonusContentParam
{
    [Words] public string name;
    public int num;
    public string reward_iname;
    public string gift_msg;
}

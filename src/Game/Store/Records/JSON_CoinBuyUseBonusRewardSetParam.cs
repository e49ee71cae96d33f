/*
 * Carries a raw reward set, its content entries nested under one iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_CoinBuyUseBonusRewardSetParam
{
    public string iname;
    public JSON_CoinBuyUseBonusContentParam[] contents;
}

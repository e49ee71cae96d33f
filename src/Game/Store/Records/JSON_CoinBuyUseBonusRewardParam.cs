/*
 * Carries a raw bonus reward, its items nested under one iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_CoinBuyUseBonusRewardParam
{
    public string iname;
    public JSON_CoinBuyUseBonusItemParam[] rewards;
}

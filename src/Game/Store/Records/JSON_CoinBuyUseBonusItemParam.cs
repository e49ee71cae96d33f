/*
 * Carries one raw bonus item: a type, an iname and an amount.
 */
namespace VIDA;

[Wire]
public partial class JSON_CoinBuyUseBonusItemParam
{
    public int type;
    public string iname;
    public int num;
}

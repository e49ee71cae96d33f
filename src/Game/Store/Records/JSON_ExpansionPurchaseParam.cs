/*
 * Carries a raw expansion row, linked by text to a group and a buy_coin_product.
 */
namespace VIDA;

[Wire]
public partial class JSON_ExpansionPurchaseParam
{
    public string iname;
    public int expansion_type;
    public string group;
    public string buy_coin_product;
    public int period;
    public int value;
}

/*
 * Names an item beside its sell count and gold amount.
 */
namespace VIDA;

[Wire]
public partial class Json_ItemSellConvertList
{
    public string iname;
    public int sellNum;
    public int sellGold;
}

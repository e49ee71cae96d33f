namespace VIDA;

/// <summary>One offer of a shop.</summary>
public partial class ShopItem
{
    public int id;
    public string iname;
    public int num;
    public ESaleType saleType;
    public bool is_soldout;
    public int saleValue;
}

namespace VIDA;

/// <summary>What one shop offers now.</summary>
public partial class ShopData
{
    public List<ShopItem> items = new();
    public int UpdateCount; // how often the player paid for new goods
    public bool btn_update;
}

/*
 * Keeps the ids of the shop and of what it charges, along with its offers. The list response fills
 * all three, the purchase response only the offers, and both go through Read.
 */
namespace VIDA;

/// <summary>What the shard stall offers.</summary>
public partial class UnitPieceShopData
{
    public string ShopIName { get; private set; } = "";
    public string CostIName { get; private set; } = "";
    public List<UnitPieceShopItem> ShopItems { get; private set; } = [];

    public bool Deserialize(ReqUnitPieceShopItemList.Response? json)
    {
        if (json == null) return false;
        (ShopIName, CostIName) = (json.shop_iname, json.cost_iname);
        return Read(json.shopitems);
    }

    /// <summary>What is on offer after a purchase. Shop and money stay.</summary>
    public bool Deserialize(ReqUnitPieceShopBuypaid.Response? json) => json != null && Read(json.shopitems);

    private bool Read(Json_UnitPieceShopItem[]? items)
    {
        // Replaces the whole list, so offers missing from the response are gone.
        ShopItems = QuestRows.Kept(items, static (UnitPieceShopItem item, Json_UnitPieceShopItem row) => item.Deserialize(row));
        return true;
    }
}

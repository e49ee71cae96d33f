/*
 * Defines the answer to ReqUnitPieceShopItemList: a shop, its cost item and its articles.
 */
namespace VIDA;

public partial class ReqUnitPieceShopItemList
{
    [Wire]
    public partial class Response
    {
        public string shop_iname;
        public string cost_iname;
        public Json_UnitPieceShopItem[] shopitems;
    }
}

/*
 * Defines the answer to ReqUnitPieceShopBuypaid, where trophies and bingo share one type of
 * progress record.
 */
namespace VIDA;

public partial class ReqUnitPieceShopBuypaid
{
    [Wire]
    public partial class Response
    {
        public Json_Item[] items;
        public Json_UnitPieceShopItem[] shopitems;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
    }
}

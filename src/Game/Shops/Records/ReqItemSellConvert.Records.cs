/*
 * Declares the answer to this request: player, items, sold entries and isRemain.
 */
namespace VIDA;

public partial class ReqItemSellConvert
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_ItemSellConvertList[] sellItems;
        public int isRemain;
    }
}

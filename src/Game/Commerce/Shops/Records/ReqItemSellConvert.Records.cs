/*
 * Carries the answer to selling all: the player, items, what was sold, and isRemain.
 */
namespace VIDA;

public partial class ReqItemSellConvert
{
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_ItemSellConvertList[] sellItems;
        public int isRemain;
    }
}

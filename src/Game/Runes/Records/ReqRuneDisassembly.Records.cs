/*
 * Shapes the exchange that takes runes apart: ids go out, and items, player, rewards, a grade as
 * text and the new storage count come back.
 */
namespace VIDA;

public partial class ReqRuneDisassembly
{
    [Wire]
    public partial class RequestParam
    {
        public long[] rune_ids;
    }

    [Wire]
    public partial class Response
    {
        public Json_Item[] items;
        public Json_PlayerData player;
        public Rewards[] rewards;
        public long[] rune_ids;
        public string result;
        public int rune_storage_used;

        [Wire]
        public partial class Rewards
        {
            public string iname;
            public int num;
        }
    }
}

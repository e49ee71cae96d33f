/*
 * Carries the player, the items and the box counters that come back when the box is extended.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestBoxAdd
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public int box_extension_count;
        public int lap_num;
        public int is_push;
        public int box_expansion_purchase_count;
        public Json_Item[] items;
    }
}

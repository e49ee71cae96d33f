/*
 * Returns the started run along with the player and the items.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestStart
{
    [Wire]
    public partial class Response
    {
        public Json_AutoRepeatQuestData auto_repeat;
        public Json_PlayerData player;
        public Json_Item[] items;
    }
}

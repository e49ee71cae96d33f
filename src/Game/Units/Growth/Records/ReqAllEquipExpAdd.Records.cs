/*
 * Defines the answer to ReqAllEquipExpAdd: the player, units and items.
 */
namespace VIDA;

public partial class ReqAllEquipExpAdd
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Unit[] units;
        public Json_Item[] items;
    }
}

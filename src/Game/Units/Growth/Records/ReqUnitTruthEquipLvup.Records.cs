/*
 * Defines the answer to ReqUnitTruthEquipLvup: the player, items and units.
 */
namespace VIDA;

public partial class ReqUnitTruthEquipLvup
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
    }
}

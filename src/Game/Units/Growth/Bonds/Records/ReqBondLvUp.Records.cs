/*
 * The answer to raising a bond: bonds, player, items and missions in one body.
 */
namespace VIDA;

public partial class ReqBondLvUp
{
    [Wire]
    public partial class Response
    {
        public Json_BondData[] bonds;
        public Json_PlayerData player;
        public Json_Item[] items;
        public JSON_BondMissionData[] missions;
    }
}

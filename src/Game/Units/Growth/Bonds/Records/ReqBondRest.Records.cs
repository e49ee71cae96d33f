/*
 * The answer to resetting a bond; mats has the row type that BondTop.SetBondMaterialDatas takes.
 */
namespace VIDA;

public partial class ReqBondRest
{
    [Wire]
    public partial class Response
    {
        public Json_BondData[] bonds;
        public JSON_BondMaterialDatas[] mats;
        public Json_PlayerData player;
        public Json_Item[] items;
    }
}

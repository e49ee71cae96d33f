/*
 * Groups a list of cost entries under a single name.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitPieceShopGroupParam
{
    public string iname;
    public JSON_UnitPieceShopGroupCost[] costs;
}

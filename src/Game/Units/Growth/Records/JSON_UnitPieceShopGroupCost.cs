/*
 * Pairs a cost with a number, as one entry of JSON_UnitPieceShopGroupParam.costs.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitPieceShopGroupCost
{
    public int cost;
    public int num;
}

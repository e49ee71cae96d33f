namespace VIDA;

public partial class UnitPieceShopGroupParam
{
}

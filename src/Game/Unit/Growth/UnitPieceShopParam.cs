namespace VIDA;

public partial class UnitPieceShopParam
{
}

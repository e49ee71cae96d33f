namespace VIDA;

/// <summary>What the shard shop offers.</summary>
public partial class UnitPieceShopData
{
}

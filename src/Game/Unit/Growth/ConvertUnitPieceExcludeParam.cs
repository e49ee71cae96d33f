namespace VIDA;

public partial class ConvertUnitPieceExcludeParam
{
}

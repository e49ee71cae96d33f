namespace VIDA;

public partial class UnitSameGroupParam
{
}

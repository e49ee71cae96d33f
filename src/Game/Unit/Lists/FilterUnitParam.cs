namespace VIDA;

public partial class FilterUnitParam
{
}

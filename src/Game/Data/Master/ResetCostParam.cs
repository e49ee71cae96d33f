namespace VIDA;

public partial class ResetCostParam
{
}

namespace VIDA;

public partial class BuyCoinStepUpParam
{
}

namespace VIDA;

public partial class ExpansionPurchaseParam
{
}

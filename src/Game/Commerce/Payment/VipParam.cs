namespace VIDA;

public partial class VipParam
{
}

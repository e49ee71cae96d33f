namespace VIDA;

public partial class LoginInfoParam
{
}

namespace VIDA;

public partial class PlayerParam
{
}

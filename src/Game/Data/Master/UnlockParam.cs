namespace VIDA;

public partial class UnlockParam
{
}

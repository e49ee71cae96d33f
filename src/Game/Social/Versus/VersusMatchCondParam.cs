namespace VIDA;

public partial class VersusMatchCondParam
{
}

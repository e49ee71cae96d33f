namespace VIDA;

public partial class VersusMatchingParam
{
}

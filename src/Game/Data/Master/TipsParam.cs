namespace VIDA;

public partial class TipsParam
{
}

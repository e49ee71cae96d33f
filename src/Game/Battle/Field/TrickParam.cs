namespace VIDA;

public partial class TrickParam
{
}

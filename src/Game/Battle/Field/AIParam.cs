namespace VIDA;

public partial class AIParam
{
}

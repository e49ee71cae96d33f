namespace VIDA;

public partial class AwardParam
{
}

namespace VIDA;

public partial class ChallengeCategoryParam
{
}

namespace VIDA;

public partial class TrophyCategoryParam
{
}

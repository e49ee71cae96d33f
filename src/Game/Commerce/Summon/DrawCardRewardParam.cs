namespace VIDA;

public partial class DrawCardRewardParam
{
}

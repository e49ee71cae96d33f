namespace VIDA;

public partial class ArenaRewardParam
{
}

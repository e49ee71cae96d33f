namespace VIDA;

public partial class RuneLotteryEvoState : RuneLotteryState
{
}

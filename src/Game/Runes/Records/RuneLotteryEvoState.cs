namespace VIDA;

[Wire]
public partial class RuneLotteryEvoState : RuneLotteryState
{
}

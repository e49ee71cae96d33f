namespace VIDA;

public partial class JSON_RuneLotteryEvoState : JSON_RuneLotteryState
{
}

namespace VIDA;

[Wire]
public partial class JSON_RuneLotteryEvoState : JSON_RuneLotteryState
{
}

/*
 * Groups evolution lotteries under a name.
 */
namespace VIDA;

[Wire]
public partial class RuneLotteryEvoStatePack
{
    /// <summary>
    /// Resolved again on each read; empty without master data.
    /// </summary>
    public List<RuneLotteryEvoState?> RuneEvoStates => MasterParam.Current?.GetRuneEvoStates(lottery_state ?? []) ?? [];

    public string iname;
    public JSON_RuneLotteryStatePack[] lottery_state;
}

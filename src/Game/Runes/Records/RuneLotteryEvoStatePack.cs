namespace VIDA;

[Wire]
public partial class RuneLotteryEvoStatePack
{
    public List<RuneLotteryEvoState> RuneEvoStates =>
        [.. (lottery_state ?? []).Select(s => MasterParam.Current?.GetRuneLotteryEvoState(s.base_state)).OfType<RuneLotteryEvoState>()];

    public string iname;
    public JSON_RuneLotteryStatePack[] lottery_state;
}

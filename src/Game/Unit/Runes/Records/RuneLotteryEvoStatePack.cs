/*
 * Groups raw lottery packs and a get-only list of evo states under an iname.
 */
namespace VIDA;

[Wire]
public partial class RuneLotteryEvoStatePack
{
    public List<RuneLotteryEvoState> RuneEvoStates { get; }
    public string iname;
    public JSON_RuneLotteryStatePack[] lottery_state;
}

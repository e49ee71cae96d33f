namespace VIDA;

public partial class RuneLotteryEvoStatePack
{
    public bool Deserialize(JSON_RuneLotteryEvoStatePack json)
    {
        iname = json.iname;
        lottery_state = json.lottery_state;
        return true;
    }
}

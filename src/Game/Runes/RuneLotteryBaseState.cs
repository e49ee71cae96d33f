namespace VIDA;

public partial class RuneLotteryBaseState
{
    public bool Deserialize(JSON_RuneLotteryBaseState json)
    {
        base.Deserialize(json);
        enh_param = [.. json.enh_param.Select(gain => (short)gain)];
        return true;
    }
}

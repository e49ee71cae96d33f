namespace VIDA;

[Wire]
public partial class JSON_GvGNodeReward
{
    public string league_id;
    public string reward;
}

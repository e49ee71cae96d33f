namespace VIDA;

[Wire]
public partial class JSON_GvGNodeRewardParam : JSON_GvGMasterParam
{
    public string id;
    public JSON_GvGNodeReward[] rewards;
}

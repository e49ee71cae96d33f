namespace VIDA;

[Wire]
public partial class JSON_GvGRewardParam : JSON_GvGMasterParam
{
    public string id;
    public JSON_GvGRewardDetailParam[] rewards;
}

namespace VIDA;

[Wire]
public partial class JSON_GvGRewardRankingParam : JSON_GvGMasterParam
{
    public string id;
    public JSON_GvGRewardRankingDetailParam[] reward_detail;
}

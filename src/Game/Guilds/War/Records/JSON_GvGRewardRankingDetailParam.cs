namespace VIDA;

[Wire]
public partial class JSON_GvGRewardRankingDetailParam
{
    public int ranking;
    public string reward_id;
}

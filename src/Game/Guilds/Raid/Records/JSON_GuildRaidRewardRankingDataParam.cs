namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardRankingDataParam
{
    public int rank_start;
    public int rank_end;
    public string reward_id;
}

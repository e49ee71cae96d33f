namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardDmgRankingRankParam
{
    public int rank_start;
    public int rank_end;
    public string reward_round_id;
}

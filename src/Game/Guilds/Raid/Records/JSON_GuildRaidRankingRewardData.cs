namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRankingRewardData
{
    public int rank;
    public long score;
    public string reward_id;
}

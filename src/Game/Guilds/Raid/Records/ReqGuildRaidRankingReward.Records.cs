namespace VIDA;

public partial class ReqGuildRaidRankingReward
{
    [Wire]
    public partial class Response
    {
        public int status;
        public int period_id;
        public JSON_GuildRaidGuildRanking my_guild_info;
    }
}

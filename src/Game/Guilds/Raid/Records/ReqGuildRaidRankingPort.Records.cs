namespace VIDA;

public partial class ReqGuildRaidRankingPort
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidRankingMember[] ranking_port;
        public JSON_GuildRaidRankingMember my_info;
        public int totalPage;
    }
}

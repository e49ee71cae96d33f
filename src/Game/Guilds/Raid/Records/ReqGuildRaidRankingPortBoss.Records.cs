namespace VIDA;

public partial class ReqGuildRaidRankingPortBoss
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidRankingMember[] ranking_port_boss;
        public int totalPage;
    }
}

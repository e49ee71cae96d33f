namespace VIDA;

public partial class ReqGuildRaidRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidRanking[] ranking;
        public JSON_GuildRaidRanking my_info;
        public int totalPage;
    }
}

namespace VIDA;

public partial class ReqGuildRaidReportSelf
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidReport[] reports;
        public int totalPage;
    }
}

namespace VIDA;

public partial class ReqGuildRaidMail
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidMail mails;
    }
}

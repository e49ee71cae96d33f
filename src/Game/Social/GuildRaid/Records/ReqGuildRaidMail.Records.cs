/*
 * Holds the mail object of a reply under its JSON field name.
 */
namespace VIDA;

public partial class ReqGuildRaidMail
{
    public partial class Response
    {
        public JSON_GuildRaidMail mails;
    }
}

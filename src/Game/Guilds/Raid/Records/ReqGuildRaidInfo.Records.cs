namespace VIDA;

public partial class ReqGuildRaidInfo
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidBossInfo boss_info;
        public JSON_GuildRaidChallengingPlayer[] players_challenging;
    }
}

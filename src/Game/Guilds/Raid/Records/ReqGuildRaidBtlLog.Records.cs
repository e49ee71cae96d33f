namespace VIDA;

public partial class ReqGuildRaidBtlLog
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidBattleLog[] battle_logs;
    }
}

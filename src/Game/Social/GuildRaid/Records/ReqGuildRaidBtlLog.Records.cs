/*
 * Holds the battle log lines of a reply as one array.
 */
namespace VIDA;

public partial class ReqGuildRaidBtlLog
{
    public partial class Response
    {
        public JSON_GuildRaidBattleLog[] battle_logs;
    }
}

namespace VIDA;

public partial class ReqGuildRaid
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildFacilityData[] facilities;
        public JSON_GuildRaidPrev prev;
        public JSON_GuildRaidCurrent current;
        public JSON_GuildRaidBattlePoint bp;
        public JSON_GuildRaidBossInfo boss_info;
        public int refresh_wait_sec;
        public int receive_mail_count;
        public string[] selected_units;
        public JSON_GuildRaidDeck forced_deck;
        public int ranking;
        public JSON_GuildRaidBattleLog battle_log;
    }
}

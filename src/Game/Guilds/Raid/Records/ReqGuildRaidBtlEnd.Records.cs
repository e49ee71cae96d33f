namespace VIDA;

public partial class ReqGuildRaidBtlEnd
{
    public partial class Response : Json_PlayerDataAll
    {
        public int total_damage;
        public long total_score;
        public JSON_GuildRaidBossInfo boss_info;
    }
}

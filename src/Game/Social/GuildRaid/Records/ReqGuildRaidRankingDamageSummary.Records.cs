/*
 * Holds one page of damage rankings together with the page count.
 */
namespace VIDA;

public partial class ReqGuildRaidRankingDamageSummary
{
    public partial class Response
    {
        public JSON_GuildRaidRankingDamage[] ranking_damage;
        public int totalPage;
    }
}

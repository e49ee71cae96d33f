/*
 * Pairs a boss id with a rank, as plain JSON fields.
 */
namespace VIDA;

public partial class JSON_GuildRaidRankingMemberBoss
{
    public int boss_id;
    public int rank;
}

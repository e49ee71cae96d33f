/*
 * Shapes the answer on guild members' rankings as one array of entries.
 */
namespace VIDA;

public partial class ReqGuildRankingMembers
{
    public partial class Response
    {
        public JSON_CombatPowerRankingGuildMember[] ranking;
    }
}

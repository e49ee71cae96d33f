namespace VIDA;

public partial class ReqGuildRankingMembers
{
    [Wire]
    public partial class Response
    {
        public JSON_CombatPowerRankingGuildMember[] ranking;
    }
}

/*
 * Shapes the answer from which FlowNode_ReqGuildTrophy overwrites the player's guild mission
 * progress.
 */
namespace VIDA;

public partial class ReqGuildTrophy
{
    public partial class Response
    {
        public JSON_TrophyProgress[] guild_trophies;
    }
}

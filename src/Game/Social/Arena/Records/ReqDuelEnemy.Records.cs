/*
 * Carries the map and enemies that FlowNode_ReqDuelEnemy gives to DuelTop.
 */
namespace VIDA;

public partial class ReqDuelEnemy
{
    public partial class Response
    {
        public JSON_DuelMapData map_data;
        public JSON_DuelPlayerData[] duel_enemies;
    }
}

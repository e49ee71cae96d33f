/*
 * Shapes the answer that brings one map and several opponents.
 */
namespace VIDA;

public partial class ReqDuelEnemy
{
    [Wire]
    public partial class Response
    {
        public JSON_DuelMapData map_data;
        public JSON_DuelPlayerData[] duel_enemies;
    }
}

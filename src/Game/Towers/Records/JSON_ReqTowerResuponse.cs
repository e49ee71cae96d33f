/*
 * Carries the server's answer about a climb, which GameManager.Deserialize hands to a new
 * TowerResuponse. Some nested types also travel on their own: FlowNode_TowerStartQuest reads both
 * unit types for a resumed battle, and GameManager takes Json_TowerProg to unlock towers.
 * Json_TowerStatus is more than data, as it translates between state words and QuestStates.
 */
namespace VIDA;

/// <summary>The server's record of a climb.</summary>
public partial class JSON_ReqTowerResuponse
{
    public long rtime;
    public Json_TowerStatus? stats;
    public Json_TowerPlayerUnit[]? pdeck;
    public Json_TowerEnemyUnit[]? edeck;
    public RandDeckResult[]? lot_enemies;
    public short reset_cost;
    public byte round;
    public byte is_reset;
    public int turn_num, died_num, retire_num, recover_num;
    public Json_RankStatus? rank;

    public class Json_TowerStatus
    {
        public string fname;
        public string? state;

        public QuestStates questStates
        {
            // Three words share Challenged; null or an unknown word reads as New.
            get => state switch { "win" => QuestStates.Cleared, "lose" or "ritire" or "cancel" => QuestStates.Challenged, _ => QuestStates.New };
            // Not an exact way back: New is written as "ritire" and then reads as Challenged. The
            // spelling must match the getter's, and any other value leaves the word alone.
            set => state = value switch { QuestStates.Cleared => "win", QuestStates.New or QuestStates.Challenged => "ritire", _ => state };
        }
    }

    public class Json_TowerPlayerUnit
    {
        public string uname;
        public int damage;
        public int is_died;
    }

    public class Json_TowerEnemyUnit
    {
        public int eid;
        public int hp;
        public int jewel;
    }

    /// <summary>Counts of this climb, and as scores those of the best one.</summary>
    public class Json_RankStatus
    {
        public int turn_num, died_num, retire_num, recovery_num;
        public int spd_rank, tec_rank;
        public int spd_score, tec_score, ret_score, rcv_score;
        public int challenge_num, lose_num, reset_num;
        public int challenge_score, lose_score, reset_score;
    }

    public class Json_UserCoin
    {
        public int free, paid, com;
    }

    public class Json_TowerProg
    {
        public string iname;
        public int is_open;
    }
}

/*
 * Adds the outcome of a raid battle to Json_PlayerDataAll, so that the player's data and the
 * result come in one answer. Total damage is an int for ordinary raids and a long for world raids.
 */
namespace VIDA;

public partial class ReqRaidBtlEnd
{
    public partial class Response : Json_PlayerDataAll
    {
        public Json_Gift[] raid_battle_reward;
        public int total_damage;
        /// <summary>
        /// Ids only, where raid_battle_reward brings the gifts themselves.
        /// </summary>
        public string[] damage_ratio_reward_ids;
        public string[] damage_amount_reward_ids;
        public int is_timeover;
    }
}

public partial class ReqWorldRaidBtlEnd
{
    public partial class Response : Json_PlayerDataAll
    {
        public Json_RuneData[] runes_detail;
        public int is_mail_cards;
        public Json_BtlRewardConceptCard[] cards;
        public JSON_WorldRaidBossData boss_info;
        public ResponseReward reward;
        public long total_damage;
    }

    public class ResponseReward
    {
        public JSON_WorldRaidBattleRewardData[] drop_lottery;
        public JSON_WorldRaidBattleRewardData[] last_attack;
    }
}

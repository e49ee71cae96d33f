/*
 * Describes a season to the client: where the player stands, the pass itself with its names and
 * dates, and two ladders of rewards. Both ladders use Json_SeasonPassRank, so a change to that
 * class touches normal and vip rewards alike.
 */
namespace VIDA;

public class Json_SeasonPassResponse
{
    public int is_premium;
    public int player_rank;
    public int player_season_points;
    public int needed_season_points_for_next_rank;

    /// <summary>The player can afford the pass, and it would pay before the season ends.</summary>
    public int pass_in_reach;
    public int points_gap;
    public int unclaimed_milestones;
    public Json_SeasonPass season_pass;
    public Json_SeasonPassRank[] normal_rewards;
    public Json_SeasonPassRank[] vip_rewards;

    public class Json_SeasonPass
    {
        public string season_id;
        public Json_SeasonNames names;
        public string start_date;
        public string end_date;

        public class Json_SeasonNames
        {
            /// <summary>
            /// The one name that isn't nullable; the translations below may be missing.
            /// </summary>
            public string name;
            public string? name_fr;
            public string? name_de;
            public string? name_es;
        }
    }
}

public class Json_SeasonPassRank
{
    public int rank;
    public string icon;
    /// <summary>
    /// Kept apart from claimed, and both are integers rather than booleans.
    /// </summary>
    public int claimable;
    public int claimed;
    public Json_SeasonPassItemReward rewards;

    public class Json_SeasonPassItemReward
    {
        public int reward_coin;
        public int reward_gold;
        public JSON_SeasonPassItemInfo[] reward_artifacts;
        public JSON_SeasonPassItemInfo[] reward_concept_cards;
        public JSON_SeasonPassItemInfo[] reward_items;
        public JSON_SeasonPassItemInfo[] reward_units;

        /// <summary>
        /// Artifacts, cards, items and units share this one shape; coins and gold are bare amounts.
        /// </summary>
        public class JSON_SeasonPassItemInfo
        {
            public string iname;
            public int num;
        }
    }
}

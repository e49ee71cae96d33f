/*
 * Gives the shapes into which raid answers are read; they hold data and no logic. Each Response is
 * nested in the request that it answers. The shared pieces feed the game's own records:
 * JSON_RaidBossData goes through RaidBossData.From, Json_RaidBP through RaidBP.Deserialize, and
 * the member rows through the constructors of RaidSOSMember and RaidRescueMember. The answers for
 * beating a boss, clearing an area and completing rescues derive from RaidRewardAnswer, so gifts
 * and the player's changed belongings arrive together.
 */
namespace VIDA;

// What the server tells of the raid of one's own.

/// <summary>A boss that a player has found.</summary>
public class JSON_RaidBossData
{
    public string uid;
    public string name;
    public int area_id;
    /// <summary>
    /// Null stands for no boss at all: RaidBossData.From then returns null instead of an empty
    /// record.
    /// </summary>
    public JSON_RaidBossInfo boss_info;
    /// <summary>
    /// Cast straight to RaidSOSStatus, so 2 becomes Done.
    /// </summary>
    public int sos_status;
    /// <summary>
    /// Null is read as nobody having helped. RaidBossData sorts the rows itself, so they may come
    /// in another order.
    /// </summary>
    public JSON_RaidSOSMember[] sos_member;
}

/// <summary>Attempts, and since when the next one is on its way.</summary>
public class Json_RaidBP
{
    public int pt;
    public int max;
    /// <summary>
    /// Unix time. RaidBP.Deserialize adds the minutes of one wait to it: 10:00 with a wait of 30
    /// minutes makes the next attempt due at 10:30.
    /// </summary>
    public long at;
}

/// <summary>Somebody who came to help with a boss.</summary>
public class JSON_RaidSOSMember
{
    public string fuid;
    public string name;
    public int lv;
    public Json_Unit unit;
    public int member_type;
    /// <summary>
    /// Sorts the helpers, latest first, in RaidBossData.
    /// </summary>
    public long last_battle_time;
}

/// <summary>Somebody who calls for help.</summary>
public class JSON_RaidRescueMember
{
    public string uid;
    public string name;
    public int lv;
    public int member_type;
    public Json_Unit unit;
    public string selected_award;
    public int lastlogin;
    public int area_id;
    public int boss_id;
    public int round;
    public int current_hp;
    public long start_time;
}

/// <summary>Rewards with all that they have changed of the player's.</summary>
public abstract class RaidRewardAnswer
{
    public Json_PlayerData player;
    public Json_Item[] items;
    public Json_Unit[] units;
    public JSON_ConceptCard[] cards;
    public Json_Artifact[] artifacts;
    public JSON_TrophyProgress[] trophyprogs;
    public JSON_TrophyProgress[] bingoprogs;
}

public partial class ReqRaid
{
    public class Response
    {
        public int period_id;
        public int round;
        public int area_id;
        public int is_area_reward;
        public int is_raid_complete_reward;
        public Json_RaidBP bp;
        public JSON_RaidBossData raidboss_current;
        public JSON_RaidBossData rescue_current;
        public JSON_RaidBossInfo[] raidboss_knock_down;
    }
}

public partial class ReqRaidInfo
{
    public class Response
    {
        public JSON_RaidBossData raidboss;
    }
}

public partial class ReqRaidSelect
{
    public class Response
    {
        public JSON_RaidBossData raidboss_current;
    }
}

public partial class ReqRaidResetBp
{
    public class Response
    {
        public Json_PlayerData player;
        public Json_RaidBP bp;
    }
}

public partial class ReqRaidRewardBeat
{
    public class Response : RaidRewardAnswer
    {
        /// <summary>
        /// These three lists match Beat, DamageRatio and DamageAmount in RaidRewardKind, so what
        /// each gift was won for isn't lost.
        /// </summary>
        public Json_Gift[] raid_beat_reward;
        public Json_Gift[] raid_damage_ratio_reward;
        public Json_Gift[] raid_damage_amount_reward;
    }
}

public partial class ReqRaidRewardAreaClear
{
    public class Response : RaidRewardAnswer
    {
        public Json_Gift[] reward;
    }
}

public partial class ReqRaidRewardRescueComplete
{
    public class Response : RaidRewardAnswer
    {
        public Json_Gift[] reward;
    }
}

public partial class ReqRaidRescue
{
    public class Response
    {
        public JSON_RaidRescueMember[] sos;
        public int refresh_wait_sec;
    }
}

public partial class ReqRaidBeatList
{
    public class Response
    {
        public int round;
        public int[] beat_stamp_index;
    }
}

public class Json_RaidRankRewardInfoData
{
    public int rank;
    public int score;
}

public partial class ReqRaidRankingReward
{
    public class Response
    {
        public int status;
        public int period_id;
        public RewardResponse beat;
        public RewardResponse rescue;
        public GuildRewardResponse my_guild_info;
    }

    /// <summary>
    /// Used once for beating and once for rescuing, so each ranking has its own place and reward.
    /// </summary>
    public class RewardResponse
    {
        public Json_RaidRankRewardInfoData my_info;
        public string reward_id;
    }

    /// <summary>
    /// Carries two reward ids, one of them marked as the guild's, beside a single ranking place,
    /// for beating.
    /// </summary>
    public class GuildRewardResponse
    {
        public JSON_ViewGuild guild;
        public Json_RaidRankRewardInfoData beat;
        public string guild_reward_id;
        public string reward_id;
    }
}

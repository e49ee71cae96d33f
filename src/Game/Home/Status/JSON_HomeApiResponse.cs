namespace VIDA;

/// <summary>What the town has to know on each arrival. Numbers that are -1 unless sent leave the player as he is.</summary>
public class JSON_HomeApiResponse
{
    public Player? player;
    public FlowNode_ReqSeasonPassHome.Json_SeasonPassHomeInfo? season_pass;
    public LoginNewsInfo.JSON_PubInfo? pubinfo;
    public JSON_PlayerCoinBuyUseBonusState[]? bonus_stats;
    public JSON_PlayerCoinBuyUseBonusRewardState[]? bonus_rewards;
    public Json_AutoRepeatQuestData? auto_repeat;
    public JSON_PartyOverWrite[]? party_decks;
    public int gvg_rate = -1;
    public int gvg_league_disp;
    public int worldraid_last_boss_status;
    public JSON_GenesisCMS? genesis;
    public JSON_MultiTowerCMS? multi_tower;
    public Json_HotDealInfo[]? hot_deals;
    public int adventure_status;
    public int is_guild_master_delegated;

    /// <summary>Who has said yes to being friends, and the guild that has let the player in, since the town was last seen.</summary>
    public string[]? new_friends;
    [Words(OrTyped = true)] public string? joined_guild;

    public class Player
    {
        public int areamail_enabled;
        public int present_granted;
        public int multi_inv;
        public string? invited_by;
        public int charge_bonus;
        public int colo_reward;
        public int duel_reward;
        public int pointquest_reward;
        public int applied_member_num = -1;
        public int drawcard_enabled;
        public int kiln_waits;

        /// <summary>The kiln's tabs that hold nothing more for this player.</summary>
        public string[]? kiln_spent;
        public int gemshop_waits;

        /// <summary>Whether play money is left that will soon be gone.</summary>
        public int buttons_lapse;

        /// <summary>Whether the guild waits for the player's call, and whether the ranked season's missions pay something.</summary>
        public int guild_waits, ranked_waits;

        /// <summary>The places for which a rune lies in the box, as bits.</summary>
        public int rune_places;
        public int gvg_reward;
        public int guild_role_reward_status = -1;
        public int rank;
    }
}

/// <summary>When the towers for several players are open, in place of what master data says.</summary>
public class JSON_MultiTowerCMS
{
    public int use_cms;
    public JSON_MultiTowerData[]? multi_tower_list;
}

public class JSON_MultiTowerData
{
    public string begin_at;
    public string end_at;
    public string tower_id;
    public int is_valid;
}

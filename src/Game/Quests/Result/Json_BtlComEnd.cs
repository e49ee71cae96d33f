namespace VIDA;

/// <summary>The answer to the end of a battle: what the player has now, and what is told about it.</summary>
public class Json_BtlComEnd : Json_PlayerDataAll
{
    public JSON_QuestProgress[] quests;
    public Json_BtlQuestRanking quest_ranking;
    public Json_FirstClearItem[] fclr_items;
    public Json_BtlRewardConceptCard[] cards;
    public int is_mail_cards;
    public int is_quest_out_of_period;
    public Json_BtlInspSlot[] sins;
    public Json_BtlInsp[] levelup_sins;
    public int guildraid_bp_charge;
    public int added_season_points;
    public Json_RuneData[] runes_detail;
    public Json_PointQuestResult point_quest;

    // Of matches between players: wins in a row, and where the ladder's match has led.
    public int wincnt, win_bonus, key, rankup, floor, arravied;
}

public class Json_BtlQuestRanking
{
    public int is_new_score;
    public int is_join_reward;
    public int rank;
}

public class Json_FirstClearItem
{
    public string iname;
    public int num;
}

/// <summary>How a battle of a point event was scored; rates in percent.</summary>
public class Json_PointQuestResult
{
    public int win;
    public Json_PointQuestMission[] missions;
    public int sel_elem;
    public int elem;
    public int artifact;
    public int sex;
    public int birth;
    public int action_num;
    public int dead_num;
    public int party_num;
    public int unit_bonus;
    public int concept_bonus;
    public int this_time;
    public int best;
    public int total;
    public int total_before;
    public int event_best;
    public int is_best_updated;
    public int is_event_best_updated;
}

public class Json_PointQuestMission
{
    public int type;
    public string val;
    public int point;
}

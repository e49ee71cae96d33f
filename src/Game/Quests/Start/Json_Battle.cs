/*
 * Holds the data that the server sends for a battle, as plain fields, and works out from them
 * which quest is fought. Json_Battle is the envelope that OnSuccess checks, and its Json_BtlInfo
 * goes on to StartScene and the battle. Numbers serve as switches here: 0 mostly stands for "not
 * set", and the Is properties of Json_BtlInfo read them that way.
 */
namespace VIDA;

/// <summary>The server's answer to the start of a quest: everything a battle is built from.</summary>
public partial class Json_Battle
{
    /// <summary>
    /// Needed to abandon the battle, and kept in GlobalVars.BtlID when a resume is refused.
    /// </summary>
    public long btlid;
    /// <summary>
    /// May be null: StartScene then keeps the quest that was chosen.
    /// </summary>
    public Json_BtlInfo? btlinfo;
    public Json_Unit[]? coloenemyunits;
    public JSON_GuildRaidDeck? forced_deck;

    /// <summary>The server refuses to let the battle go on.</summary>
    public int is_rehash;
    /// <summary>
    /// Any value but 0 ends the start, but is_rehash is looked at first.
    /// </summary>
    public int is_timeover;
    /// <summary>
    /// Counts only above 0 and in a raid quest, where it is cast to RaidRescueMemberType.
    /// </summary>
    public int rescue_member_relation;
    public JSON_TrophyProgress[]? guild_trophies;
}

/// <summary>The server's answer to a continue of a battle with other players.</summary>
public partial class Json_BattleCont
{
    public long btlid;
    public Json_BtlInfo? btlinfo;
    public Json_PlayerData? player;
}

public partial class Json_BtlInfo
{
    public string qid;
    public Json_BtlUnit[]? units;
    public Json_Support? help;
    public BattleCore.Json_BtlDrop[]? drops;
    public Json_BtlSteal[]? steals;
    public Json_BtlReward[]? rewards;
    public string key;
    public int seed;
    public int[]? atkmags;
    public string[]? campaigns;
    public long start_at;
    public int multi_floor;
    public int roomid;
    public Json_BtlInfoRankingQuest? quest_ranking;
    public Json_BtlOrdeal[]? ordeals;
    public JSON_RankMatchRank? myRank;
    public JSON_RankMatchRank? enemyRank;
    public RandDeckResult[]? lot_enemies;
    public int area_id;
    public int boss_id;
    /// <summary>
    /// For a lap boss it must be at least 1, or OnSuccess fails the start.
    /// </summary>
    public int round;
    public JSON_RaidBossInfo? boss_info;
    public Json_BtlInspSlot[]? sins;
    public Json_BaseEnemy[]? enemies;
    public Json_Item[]? items;
    public int auto_repeat_check;
    /// <summary>
    /// Chooses the table in which boss_id is looked up: 0 for raid bosses, any other value for
    /// guild raid bosses.
    /// </summary>
    public int battle_type;
    public int turn;
    public string[]? expansions;
    public JSON_WorldRaidBossReqData? worldraid;

    public bool IsMultiTowerQuest => multi_floor != 0;
    /// <summary>
    /// Looks at boss_id alone, so it is true for guild raid bosses too.
    /// </summary>
    public bool IsRaidQuest => boss_id != 0;
    /// <summary>
    /// An empty array counts as no ordeal.
    /// </summary>
    public bool IsOrdeal => ordeals is { Length: > 0 };
    public bool IsAutoRepeatQuestMeasuring => auto_repeat_check == 1;

    /// <summary>Drawn enemies that a special kind of battle brings by itself.</summary>
    public virtual RandDeckResult[]? GetDeck() => null;

    /// <summary>The quest that is fought: the floor of a tower, the boss's, or the one named.</summary>
    public virtual QuestParam? GetQuestParam()
    {
        var game = GameManager.Instance;
        // A floor that isn't found falls through to the boss and then to qid.
        if (multi_floor != 0 && game.GetMTFloorParam(qid, multi_floor) is { } floor) return floor.GetQuestParam();
        if (boss_id == 0) return game.FindQuest(qid);
        // With boss_id 7 and battle_type 0, raid boss 7 names the quest; with battle_type 1, guild
        // raid boss 7 does. An unknown boss passes a null name to FindQuest.
        return game.FindQuest(battle_type == 0 ? game.MasterParam.GetRaidBoss(boss_id)?.QuestIName : game.GetGuildRaidBossParam(boss_id)?.QuestIName);
    }
}

public sealed class Json_BtlUnit
{
    /// <summary>
    /// The unique ID of one of the player's units; Owned skips values of 0 or less.
    /// </summary>
    public int iid;
}

public sealed class Json_BtlSteal
{
    public string iname;
    public int gold;
    public int num;
}

public sealed class Json_BtlReward
{
    public int gold;
}

public sealed class Json_BtlInfoRankingQuest
{
    public int type;
    public int schedule_id;
}

/// <summary>
/// One team of an ordeal. Its help is used only if units is there.
/// </summary>
public sealed class Json_BtlOrdeal
{
    public Json_BtlUnit[]? units;
    public Json_Support? help;
}

public sealed class JSON_RankMatchRank
{
    public int score;
    public int type;
}

/// <summary>A drawn enemy: which candidate goes to which place.</summary>
public sealed class RandDeckResult
{
    public int id;
    public int set_id;
}

public sealed class Json_BtlInspSlot
{
    public int uiid;
    public Json_BtlInspArtifactSlot[]? artifact;
}

public sealed class Json_BtlInspArtifactSlot
{
    public int iid;
    public int slot;
}

public sealed class Json_BtlInsp
{
    public int uiid;
    public Json_BtlInspArtifact[]? artifact;
}

public sealed class Json_BtlInspArtifact
{
    public int iid;
}

public class Json_BaseEnemy
{
    public int eid;
    public int boss_flg;
    public int hp;
}

/// <summary>
/// Adds no fields, so it fits wherever a Json_BaseEnemy is expected, such as in enemies.
/// </summary>
public sealed class Json_GenesisEnemy : Json_BaseEnemy;

public sealed class Json_AdvanceEnemy : Json_BaseEnemy;

public sealed class JSON_RaidBossInfo
{
    public int no;
    /// <summary>
    /// GetQuestParam reads the boss_id of Json_BtlInfo, not this one.
    /// </summary>
    public int boss_id;
    public int round;
    public int current_hp;
    public long start_time;
    public int is_reward;
    /// <summary>
    /// Separate from is_timeover in Json_Battle, which is the one that ends a start.
    /// </summary>
    public int is_timeover;
    public int is_rescue_damage_zero;
    public int is_beat_resucue;
}

/*
 * Builds the web requests for the bosses and star rewards of both kinds of map event. Each class
 * does no more than hand a path and named fields to the WebAPI constructor. Where the two kinds
 * share an answer or a body that takes work to build, an abstract base holds it, and the advance
 * and genesis classes differ in their path alone. Boss states and star claims take no callback, as
 * flow nodes read their Response in Take; the battle and skip requests get a callback from their
 * caller.
 */
using static VIDA.Network;

namespace VIDA;

// The requests of the events with maps. Both kinds ask for the same under paths of their own.

/// <summary>How the boss of a difficulty is.</summary>
public abstract class MapEventBossState(string path, string area_id, QuestDifficulties difficulty) : WebAPI(path, ("area_id", area_id), ("difficulty", (int)difficulty))
{
    public class Response
    {
        public int hp, round;
    }
}

public class ReqAdvanceRaidboss(string area_id, QuestDifficulties difficulty) : MapEventBossState("advance/raidboss", area_id, difficulty);

public class ReqGenesisRaidboss(string area_id, QuestDifficulties difficulty) : MapEventBossState("genesis/raidboss", area_id, difficulty);

public class ReqAdvanceBossBtlReq(string area_id, string qid, QuestDifficulties difficulty, ResponseCallback response)
    : WebAPI("advance/raidboss/btl/req", response, ("area_id", area_id), ("qid", qid), ("difficulty", (int)difficulty));

public class ReqGenesisBossBtlReq(string area_id, string qid, QuestDifficulties difficulty, ResponseCallback response)
    : WebAPI("genesis/raidboss/btl/req", response, ("area_id", area_id), ("qid", qid), ("difficulty", (int)difficulty));

/// <summary>
/// The btlid alone names the battle to go on with; area, quest and difficulty are sent only when it
/// starts.
/// </summary>
public class ReqAdvanceBossBtlResume(long btlid, ResponseCallback response) : WebAPI("advance/raidboss/btl/resume", response, ("btlid", btlid));

public class ReqGenesisBossBtlResume(long btlid, ResponseCallback response) : WebAPI("genesis/raidboss/btl/resume", response, ("btlid", btlid));

/// <summary>How a battle against a boss ended. One that is given up unseen has no record.</summary>
public abstract class MapEventBossBtlEnd(string path, long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string? trophyprog, string? bingoprog)
    : WebAPI(path, response, ("btlid", btlid), ("status", ConvBtlResultTypesToStatus(result)), Ready(trophyprog), Ready(bingoprog), ("btlendparam", Told(battle)))
{
    /// <summary>
    /// Works without a battle too: enemies, inputs and both mission lists are then empty. Enemies
    /// are the units from NpcStartIndex on, and eid counts from there, not from the start of
    /// AllUnits. With NpcStartIndex 3, the unit at index 3 is sent with eid 0.
    /// </summary>
    private static RequestEnd Told(BattleCore? battle)
    {
        var record = battle?.GetQuestRecord();
        return new()
        {
            enemies = [.. (battle?.AllUnits.Skip(battle.NpcStartIndex) ?? [])
                .Select(static (unit, i) => new Json_BaseEnemy { eid = i, boss_flg = unit.IsRaidBoss ? 1 : 0, hp = (int)unit.CurrentStatus.param.hp })],
            inputs = [.. (record?.used_items ?? []).Select(static used => new RequestEndInput { use = used.Key, n = used.Value })],
            missions = Bits(record?.bonusFlags),
            missions_log = Bits(record?.allBonusFlags),
            auto_status = AutoStatus(record),
        };

        // Spreads a bit mask into a 0 or 1 for each bonus, lowest bit first; the shift binds
        // tighter than the mask. With bonusCount 3, flags of 5 become 1, 0, 1. Without a record
        // the list is empty.
        int[] Bits(int? flags) => [.. Enumerable.Range(0, record?.bonusCount ?? 0).Select(i => (flags ?? 0) >> i & 1)];
    }

    public class RequestEnd
    {
        public Json_BaseEnemy[] enemies;
        public RequestEndInput[] inputs;
        /// <summary>
        /// Both have bonusCount entries in the same order; missions is read from bonusFlags,
        /// missions_log from allBonusFlags.
        /// </summary>
        public int[] missions, missions_log;
        public string auto_status;
    }

    /// <summary>So many of an item were used.</summary>
    public class RequestEndInput
    {
        public string use;
        public int n;
    }

    public class Response : Json_BtlComEnd
    {
        /// <summary>
        /// One class serves both kinds of event, so a reader has to allow for null in either list.
        /// </summary>
        public Json_Gift[]? advance_boss_reward, genesis_boss_reward;
    }
}

public class ReqAdvanceBossBtlEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : MapEventBossBtlEnd("advance/raidboss/btl/end", btlid, result, battle, response, trophyprog, bingoprog);

public class ReqGenesisBossBtlEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string? trophyprog = null, string? bingoprog = null)
    : MapEventBossBtlEnd("genesis/raidboss/btl/end", btlid, result, battle, response, trophyprog, bingoprog);

/// <summary>Beats a mastered boss so many times without a battle.</summary>
public class ReqAdvanceBossBtlSkip(string area_id, string qid, QuestDifficulties difficulty, int ticket, ResponseCallback response)
    : WebAPI("advance/raidboss/skip", response, ("area_id", area_id), ("qid", qid), ("difficulty", (int)difficulty), ("ticket", ticket));

/// <summary>
/// Carries the fields of the request that starts a battle, and the ticket count besides, but no
/// btlid, as no battle is entered.
/// </summary>
public class ReqGenesisBossBtlSkip(string area_id, string qid, QuestDifficulties difficulty, int ticket, ResponseCallback response)
    : WebAPI("genesis/raidboss/skip", response, ("area_id", area_id), ("qid", qid), ("difficulty", (int)difficulty), ("ticket", ticket));

/// <summary>Claims a reward for stars.</summary>
public abstract class MapEventRewardStarMission(string path, string area_id, QuestDifficulties difficulty, int star_index)
    : WebAPI(path, ("area_id", area_id), ("difficulty", (int)difficulty), ("star_index", star_index))
{
    /// <summary>
    /// Derives from the player's data so that MapEventRewardNode can merge the whole answer in one
    /// step before it reads the lists below.
    /// </summary>
    public class Response : Json_PlayerDataAll
    {
        public ReqBtlCom.AdvanceStar[]? advance_stars;
        public ReqBtlCom.GenesisStar[]? genesis_stars;
        public Json_Gift[]? reward;
        /// <summary>
        /// Null and empty differ here: an empty list makes MapEventRewardNode call
        /// OnDirtyConceptCardData, while null doesn't.
        /// </summary>
        public JSON_ConceptCard[]? cards;
    }
}

public class ReqAdvanceRewardStarMission(string area_id, QuestDifficulties difficulty, int star_index)
    : MapEventRewardStarMission("advance/reward/star_mission", area_id, difficulty, star_index);

public class ReqGenesisRewardStarMission(string area_id, QuestDifficulties difficulty, int star_index)
    : MapEventRewardStarMission("genesis/reward/star_mission", area_id, difficulty, star_index);

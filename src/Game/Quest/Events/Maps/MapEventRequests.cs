/*
 * Builds the web requests of events with a map, shapes their answers, and holds two flow nodes
 * that send some of them. Static factories pass a path and a run of JSON pairs to the one private
 * constructor, which puts the event kind's own root before the path. A node's Ask gives the
 * request, or null when there is nothing to ask for; Take then spreads the answer through shared
 * state such as MapEventBossInfo.State and GlobalVars.LastReward. Ask relies on choices made
 * earlier, the selected quest or the selected star reward, so those must be set before the request
 * pin.
 */
namespace VIDA;

/// <summary>The requests of an event with a map.</summary>
public class ReqMapEvent : WebAPI
{
    /// <summary>
    /// The members are comma-separated JSON pairs without braces around them, so a factory must
    /// leave no comma at either end.
    /// </summary>
    private ReqMapEvent(bool genesis, string path, string members, Network.ResponseCallback response) =>
        (name, body, callback) = ($"{MapEvents.PathOf(genesis)}/{path}", GetRequestString(members), response);

    public static ReqMapEvent BossState(QuestParam boss, Network.ResponseCallback response) => new(boss.IsGenesis, "raidboss", Place(boss), response);

    public static ReqMapEvent BossStart(QuestParam boss, Network.ResponseCallback response) =>
        new(boss.IsGenesis, "raidboss/btl/req", $"{Place(boss)},{KeyValueToString("qid", boss.iname)}", response);

    /// <summary>
    /// The battle id alone names the fight here; no area, difficulty or quest is sent.
    /// </summary>
    public static ReqMapEvent BossResume(bool genesis, long btlid, Network.ResponseCallback response) =>
        new(genesis, "raidboss/btl/resume", $"\"btlid\":{btlid}", response);

    /// <summary>
    /// Without a battle the lists go out empty, while the id and the status are still sent. The
    /// progress strings must be finished JSON pairs; null or empty ones are dropped.
    /// </summary>
    public static ReqMapEvent BossEnd(
        bool genesis, long btlid, BtlResultTypes result, BattleCore? battle, Network.ResponseCallback response, params string?[] progress)
    {
        var record = battle?.GetQuestRecord();
        // The numbering starts after the skip, so an eid is a place among the enemies, not in
        // AllUnits. With NpcStartIndex 4, the unit at index 5 gets eid 1.
        var enemies = (battle?.AllUnits.Skip(battle.NpcStartIndex) ?? [])
            .Select(static (unit, i) => $"{{\"eid\":{i},\"boss_flg\":{(unit.IsRaidBoss ? 1 : 0)},\"hp\":{(int)unit.CurrentStatus.param.hp}}}");
        var inputs = (record?.used_items ?? []).Select(static used => $"{{{KeyValueToString("use", used.Key)},\"n\":{used.Value}}}");
        string[] end =
        [
            List("enemies", enemies), List("inputs", inputs), Bits("missions", record?.bonusFlags), Bits("missions_log", record?.allBonusFlags),
            KeyValueToString("auto_status", AutoStatus(record)),
        ];
        // The progress pairs stand beside btlid and status at the top level, while the lists above
        // are nested in btlendparam.
        string?[] members =
            [$"\"btlid\":{btlid}", KeyValueToString("status", ConvBtlResultTypesToStatus(result)), .. progress, $"\"btlendparam\":{{{string.Join(',', end)}}}"];
        return new(genesis, "raidboss/btl/end", string.Join(',', members.Where(static member => !string.IsNullOrEmpty(member))), response);

        // Writes the lowest bit first, one entry per bonus mission: a count of 3 with flags 5
        // gives [1,0,1]. Without a record the count is 0 and the list is empty.
        string Bits(string key, int? flags) => List(key, Enumerable.Range(0, record?.bonusCount ?? 0).Select(i => $"{flags >> i & 1}"));
        static string List(string key, IEnumerable<string> values) => $"\"{key}\":[{string.Join(',', values)}]";
    }

    /// <summary>Beats a mastered boss so many times without a battle.</summary>
    public static ReqMapEvent BossSkip(QuestParam boss, int runs, Network.ResponseCallback response) =>
        new(boss.IsGenesis, "raidboss/skip", $"{Place(boss)},{KeyValueToString("qid", boss.iname)},{KeyValueToString("ticket", runs)}", response);

    /// <param name="stage">Any quest of the event and difficulty.</param>
    public static ReqMapEvent StarReward(QuestParam stage, int index, Network.ResponseCallback response) =>
        new(stage.IsGenesis, "reward/star_mission", $"{Place(stage)},{KeyValueToString("star_index", index)}", response);

    /// <summary>
    /// Area and difficulty together name the place on the map; the difficulty goes out as its
    /// number, so the enum's values are part of the protocol.
    /// </summary>
    private static string Place(QuestParam quest) => $"{KeyValueToString("area_id", quest.ChapterID)},{KeyValueToString("difficulty", (int)quest.difficulty)}";

    public class BossResponse
    {
        public int hp, round;
    }

    public class EndResponse : Json_BtlComEnd
    {
        public Json_Gift[]? advance_boss_reward, genesis_boss_reward;
    }

    public class StarResponse : Json_PlayerDataAll
    {
        public ReqBtlCom.AdvanceStar[]? advance_stars;
        public ReqBtlCom.GenesisStar[]? genesis_stars;
        public Json_Gift[]? reward;
    }
}

/// <summary>Asks how the chosen boss is, and tells its window.</summary>
[NodeType("MapEvent/Req/Raidboss", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[Pin(102, "NotOpen", PinTypes.Output, 102)]
public class FlowNode_ReqMapEventBoss : FlowNode_QuestService<ReqMapEvent.BossResponse>
{
    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>
    /// An unknown quest id gives no request at all.
    /// </summary>
    protected override WebAPI? Ask() => Hub.FindQuest(GlobalVars.SelectedQuestID) is { } boss ? ReqMapEvent.BossState(boss, ResponseCallback) : null;

    protected override void Take(ReqMapEvent.BossResponse state) => MapEventBossInfo.State = state;

    /// <summary>
    /// These codes mean that the event cannot be entered now, so they leave by their own pin; other
    /// codes fall to OnRetry.
    /// </summary>
    protected override Action On(Network.EErrCode code) =>
        code is Network.EErrCode.Advance_NotOpen or Network.EErrCode.Advance_KeyClose or Network.EErrCode.Genesis_OutOfPeriod ? Leave(102) : OnRetry;
}

[NodeType("MapEvent/Req/RewardStarMission", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public class FlowNode_ReqMapEventStarReward : FlowNode_QuestService<ReqMapEvent.StarResponse>
{
    /// <summary>
    /// Must be set before the request pin fires, since Ask reads it without a check.
    /// </summary>
    public QuestEventMap? Map;

    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>
    /// The first stage will do, because the request takes just the event kind, area and difficulty
    /// from it. A map without stages gives no request.
    /// </summary>
    protected override WebAPI? Ask() =>
        Map!.Stages is [var stage, ..] ? ReqMapEvent.StarReward(stage, Map.Manager.SelectedStarRewardIndex, ResponseCallback) : null;

    protected override void Take(ReqMapEvent.StarResponse body)
    {
        Answer.Merge(body);
        MapEvents.SetStarMissionInfo(body.genesis_stars, body.advance_stars);
        // Set last, from the same answer, so that the window of gifts shows this claim.
        GlobalVars.LastReward.Set(MapEvents.Bundle(body.reward));
    }
}

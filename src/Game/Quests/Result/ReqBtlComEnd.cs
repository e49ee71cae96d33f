using Jx;

namespace VIDA;

/// <summary>Tells the server how a battle ended.</summary>
public class ReqBtlComEnd : WebAPI
{
    public ReqBtlComEnd(
        long btlid, int time, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions, int[]? missions_log,
        string?[]? fuid, Dictionary<string, int>? usedItems, Network.ResponseCallback response, BtlEndTypes apiType, string? trophyprog = null,
        string? bingoprog = null, int elem = 0, string? rankingQuestEndParam = null, bool is_rehash = false, bool? is_skip = null,
        BattleCore.Record? record = null, int time_per_lap = 0, int actions = 0, string? point_quest_request = null)
    {
        (name, callback) = ($"btl/{apiType}/end", response);
        body = GetRequestString(makeBody(
            false, btlid, time, result, beats, itemSteals, goldSteals, missions, missions_log, fuid, usedItems, apiType, trophyprog, bingoprog,
            elem, rankingQuestEndParam, is_rehash, is_skip, record, time_per_lap, actions, point_quest_request));
    }

    /// <summary>The end of an arena battle.</summary>
    public ReqBtlComEnd(
        string req_fuid, int opp_rank, int my_rank, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions,
        int[]? missions_log, string?[]? fuid, Dictionary<string, int>? usedItems, Network.ResponseCallback response, BtlEndTypes apiType,
        string? trophyprog = null, string? bingoprog = null)
    {
        (name, callback) = ("btl/colo/exec", response);
        string end = makeBody(
            true, 0, 0, result, beats, itemSteals, goldSteals, missions, missions_log, fuid, usedItems, apiType, trophyprog, bingoprog,
            0, null, false, null, null, 0, 0, null);
        body = GetRequestString(
            $"{KeyValueToString("fuid", req_fuid)},{KeyValueToString("opp_rank", opp_rank)},{KeyValueToString("my_rank", my_rank)},{end}");
    }

    public static string CreateRankingQuestEndParam(int main_score, int sub_score) =>
        $"\"score\":{{{KeyValueToString("main_score", main_score)},{KeyValueToString("sub_score", sub_score)}}}";

    private static string makeBody(
        bool is_arena, long btlid, int time, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions,
        int[]? missions_log, string?[]? fuid, Dictionary<string, int>? usedItems, BtlEndTypes apiType, string? trophyprog, string? bingoprog,
        int elem, string? rankingQuestEndParam, bool is_rehash, bool? is_skip, BattleCore.Record? record, int time_per_lap, int actions,
        string? point_quest_request)
    {
        bool won = result == BtlResultTypes.Win;
        if (won) (beats, itemSteals, goldSteals, missions, missions_log) = (beats ?? [], itemSteals ?? [], goldSteals ?? [], missions ?? [], missions_log ?? []);
        if (result != BtlResultTypes.Cancel) usedItems ??= [];

        string end = Join(
            KeyValueToString("time", time),
            KeyValueToString("turn", $"{actions}"),
            KeyValueToString("result", result == BtlResultTypes.Draw ? "" : ConvBtlResultTypesToStatus(result)),
            List("beats", beats),
            itemSteals is null && goldSteals is null ? null : $"\"steals\":{{{Join(List("items", itemSteals), List("golds", goldSteals))}}}",
            List("missions", missions),
            List("missions_log", missions_log),
            usedItems is null ? null : $"\"inputs\":[{string.Join(',', usedItems.Select(static item => $"{{{KeyValueToString("use", item.Key)},{KeyValueToString("n", item.Value)}}}"))}]",
            apiType == BtlEndTypes.multi ? KeyValueToString("token", JsonEscape.Escape(GlobalVars.SelectedMultiPlayRoomName)) : null,
            string.IsNullOrEmpty(rankingQuestEndParam) ? null : rankingQuestEndParam,
            is_rehash && result == BtlResultTypes.Cancel ? KeyValueToString("is_rehash", 1) : null,
            is_skip is { } skip ? KeyValueToString("is_skip", skip) : null,
            won ? Inspirations("sins", record?.mInspSkillInsList, true) : null,
            won ? Inspirations("use_sins", record?.mInspSkillUseList, false) : null,
            KeyValueToString("auto_status", AutoStatus(record)),
            time_per_lap > 0 ? KeyValueToString("time_per_lap", time_per_lap) : null);

        return Join(
            is_arena ? null : KeyValueToString("btlid", btlid),
            $"\"btlendparam\":{{{end}}}",
            point_quest_request is null ? null : $"\"point_quest_param\":{point_quest_request}",
            fuid is null || apiType != BtlEndTypes.multi ? null : $"\"fuids\":[{string.Join(", ", fuid.OfType<string>().Select(static id => $"\"{id}\""))}]",
            string.IsNullOrEmpty(trophyprog) ? null : trophyprog,
            string.IsNullOrEmpty(bingoprog) ? null : bingoprog,
            elem == 0 ? null : KeyValueToString("support_elem", $"{elem}"));
    }

    private static string? Inspirations(string key, List<BattleCore.Record.InspSkill>? skills, bool withSlots)
    {
        if (skills is not { Count: > 0 }) return null;
        return $"\"{key}\":[{string.Join(',', skills.Select(One))}]";

        string One(BattleCore.Record.InspSkill skill) =>
            $"{{{KeyValueToString("uiid", skill.mUnitData.UniqueID)},\"artifact\":[{string.Join(',', skill.mUnitInspList.Select(Artifact))}]}}";

        string Artifact(Unit.UnitInsp insp) =>
            $"{{{Join(KeyValueToString("iid", (long)insp.mArtifact.UniqueID), withSlots ? KeyValueToString("slot", insp.mSlotNo) : null)}}}";
    }

    private static string? List(string key, int[]? values) => values is null ? null : $"\"{key}\":[{string.Join(',', values)}]";

    private static string Join(params string?[] members) => string.Join(',', members.Where(static member => member is not null));
}

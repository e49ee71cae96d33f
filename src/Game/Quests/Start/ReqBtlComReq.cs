/*
 * Builds the requests that open a battle or resume one left open. The constructor collects
 * ready-made JSON members in a list, joins them with commas and passes the result to
 * GetRequestString; the multi flag picks both the endpoint and the members that go with it.
 * Battles of a room take their token from GlobalVars, so the room must be selected before the
 * request is made.
 */
using System.Globalization;
using Jx;

namespace VIDA;

/// <summary>Asks for a battle of a quest, alone or with the players of a room.</summary>
public class ReqBtlComReq : WebAPI
{
    public ReqBtlComReq(
        string iname, string? fuid, SupportData? support, Network.ResponseCallback response, bool multi, int partyIndex, bool isHost,
        float latitude, float longitude, int plid, int seat, RankingQuestParam? rankingQuest, bool isAutoRepeat)
    {
        List<string> members = [KeyValueToString("iname", iname)];
        // A negative index leaves the member out, while 0 is sent as a real party.
        if (partyIndex >= 0) members.Add(KeyValueToString("partyid", partyIndex));
        if (multi)
        {
            members.Add(KeyValueToString("token", JsonEscape.Escape(GlobalVars.SelectedMultiPlayRoomName)));
            members.Add(KeyValueToString("host", isHost ? "1" : "0"));
            members.Add(KeyValueToString("plid", plid.ToString(CultureInfo.InvariantCulture)));
            members.Add(KeyValueToString("seat", seat.ToString(CultureInfo.InvariantCulture)));
        }
        else members.Add(KeyValueToString("req_at", Network.GetServerTime()));
        // Ranking brings its own leading comma, so it can be empty without leaving a stray one
        // behind Help.
        members.Add($"\"btlparam\":{{{Help(fuid, support)}{(multi ? "" : Ranking(rankingQuest))}}}");
        if (isAutoRepeat) members.Add(KeyValueToString("auto_repeat_check", 1));
        // The invariant culture keeps the decimal point; written as 35,5 a latitude of 35.5 would
        // break the JSON.
        members.Add(string.Create(CultureInfo.InvariantCulture, $"\"location\":{{\"lat\":{latitude},\"lng\":{longitude}}}"));
        (name, body, callback) = (multi ? "btl/multi/req" : "btl/com/req", GetRequestString(string.Join(',', members)), response);
    }

    /// <summary>Which unit of which friend comes along.</summary>
    internal static string Help(string? fuid, SupportData? support)
    {
        string friend = KeyValueToString("fuid", EscapeString(fuid ?? ""));
        // Without a unit only the friend's id goes out, and that is empty if there is no friend.
        return support?.Unit is not { } unit ? $"\"help\":{{{friend}}}"
            : $"\"help\":{{{friend},{KeyValueToString("elem", (int)unit.SupportElement)},{KeyValueToString("iname", support.UnitID)}}}";
    }

    private static string Ranking(RankingQuestParam? quest) => quest is null ? ""
        : $",\"quest_ranking\":{{{KeyValueToString("schedule_id", quest.schedule_id)},{KeyValueToString("type", (int)quest.type)}}}";
}

/// <summary>Asks for a battle that was left open.</summary>
public class ReqBtlComResume(long btlid, Network.ResponseCallback response) : WebAPI("btl/com/resume", response, ("btlid", btlid));

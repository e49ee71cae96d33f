using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Ranked matches: as any other between two players, or against a wind-up crew when nobody has come.
internal static partial class Battles
{
    [Answers("vs/rankmatch/req")]
    public static object StartRanked(Call call)
    {
        if (!call.Has("npc_id")) return StartMatchIn(call, PhotonRoomData.RoomType.RankMatch, PlayerPartyTypes.RankMatch, room => Against(room.Entrants.First(other => other != call.Who.Player)));
        var ground = Tables.World.Find<JSON_QuestParam>(call.Text("iname"));
        Call.Check(ground is { type: (int)QuestTypes.RankMatch }, EErrCode.VS_NotQuestData);
        long other = call.Number("npc_id");
        Call.Check(Array.Exists(Tables.World.Quests.VersusRankNPCParty, party => party.id == other), EErrCode.IllegalParam);
        var crew = Rivals.PartyOf(call.Player, PlayerPartyTypes.RankMatch);
        return OpenMatch(call, ground.iname, DrawSeed(call), [.. crew.Select(static unit => new Json_BtlUnit { iid = (int)unit.iid })], Against(-other));

        string Against(long opponent)
        {
            RankMatches.Begin(call, opponent);
            return $"{opponent}";
        }
    }

    [Answers("vs/rankmatch/end")]
    public static object EndRanked(Call call)
    {
        var battle = Current(call, EErrCode.QuestEnd);
        var info = battle.btlinfo!;
        Call.Check(Tables.World.Find<JSON_QuestParam>(info.qid) is { type: (int)QuestTypes.RankMatch }, EErrCode.QuestEnd);
        string result = call.Read<EndRequest>().btlendparam.result;
        Call.Check(Enum.GetNames<BtlResultTypes>().Contains(result, StringComparer.OrdinalIgnoreCase), EErrCode.IllegalParam);
        long other = long.Parse(info.key, System.Globalization.CultureInfo.InvariantCulture);
        if (result == "cancel" && IsVoid(call, battle)) RankMatches.Forget(call, other);
        else RankMatches.End(call, other, result);
        if (result == "cancel") TellOfRetreat(call, info.roomid);
        Close(call);
        return new Json_BtlComEnd();
    }
}

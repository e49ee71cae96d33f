/*
 * Leads the player from the state of the season into a ranked room. The status and start requests
 * store schedule, quest and standing, the make request asks for a room, and the join node creates
 * one or enters one through Room. Start comes first, because it brings the score, class and met
 * opponents that joining sends. It also empties the room name that creating uses, so it must not
 * run between making and creating a room.
 */
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks about the season, and for the player's place in it.</summary>
[Pin(1, "Request", Input), Pin(Failure, "Failure", Output), Pin(301, "No Match Version", Output), Pin(302, "Maintenance", Output)]
public abstract class RankMatchRequestNode : RoomRequestNode
{
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiVersionMismatch => 301, MultiMaintenance or VsMaintenance => 302, _ => null,
    };

    /// <summary>
    /// Without an opening both times fall to 0, while RankMatchBegin and the quest id keep their
    /// former values.
    /// </summary>
    protected static void TakeOpening(ReqRankMatchStatus.EnableTimeSchedule? opening)
    {
        (Hub.RankMatchExpiredTime, Hub.RankMatchNextTime) = (opening?.expired ?? 0, opening?.next ?? 0);
        if (opening is null) return;
        Hub.RankMatchBegin = GetServerTime() < opening.expired;
        SelectedQuestID = opening.iname;
    }
}

public class FlowNode_MP_API_RankMatchStatus : RankMatchRequestNode
{
    public override void OnActivate(int pinID)
    {
        // Needed because FlowNode_MP_VersusType only raises this flag, so a CPU battle before
        // would still count.
        Hub.IsVSCpuBattle = false;
        Ask(new ReqRankMatchStatus());
    }

    protected override bool Take(WWWResult www)
    {
        // No readable body returns false before anything in Hub is changed.
        if (ReadBody<ReqRankMatchStatus.Response>(www) is not { } answer) return false;
        (Hub.RankMatchScheduleId, Hub.RankMatchRankingStatus) = (answer.schedule_id, (ReqRankMatchStatus.RankingStatus)answer.ranking_status);
        TakeOpening(answer.enabletime);
        return true;
    }
}

/// <summary>Brings where the player stands. What was known before stays as the old values, which the result screen counts up from.</summary>
public class FlowNode_MP_API_RankMatchStart : RankMatchRequestNode
{
    public override void OnActivate(int pinID)
    {
        // Clears the CPU flag, and then the old room and resume ids, so that nothing of the last
        // match reaches the next one.
        Hub.IsVSCpuBattle = false;
        (SelectedMultiPlayRoomName, VersusRoomReuse, ResumeMultiplayPlayerID, ResumeMultiplaySeatID) = ("", false, 0, 0);
        Ask(new ReqRankMatchStart());
    }

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqRankMatchStart.Response>(www) is not { } answer) return false;
        // A reply without streakwin counts as a streak of 0.
        Hub.Player.SetRankMatchInfo(answer.rank, answer.score, (RankMatchClass)answer.type, answer.bp, answer.streakwin?.num ?? 0, answer.wincnt, answer.losecnt, 0);
        (Hub.RankMatchScheduleId, SelectedMultiPlayPhotonAppID, Hub.RankMatchMatchedEnemies, IsVersusDraftMode) = (answer.schedule_id, answer.app_id, answer.enemies, false);
        TakeOpening(answer.enabletime);
        // A missing or empty version keeps the one already in Hub.
        if (!string.IsNullOrEmpty(answer.btl_ver)) Hub.BattleVersion = answer.btl_ver;
        return true;
    }
}

[Pin(1, "Make Room", Input), Pin(Failure, "Failure", Output), Pin(301, "Failed Make Room", Output), Pin(302, "Out of Date", Output), Pin(303, "Out of Period", Output)]
[Pin(304, "No Match Version", Output), Pin(305, "Maintenance", Output)]
public class FlowNode_MP_API_RankMatchMakeRoom : RoomRequestNode
{
    public override void OnActivate(int pinID) => Ask(new ReqRankMatchMake());

    /// <summary>
    /// Has its own table because its pins differ from those of RankMatchRequestNode: 301 is a
    /// failed room here, and a version mismatch is 304.
    /// </summary>
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomFailedMakeRoom => 301, OutOfDateQuest => 302, VS_EnableTimeOutOfPriod or VS_RankOutOfPeriod => 303, MultiVersionMismatch => 304, MultiMaintenance or VsMaintenance => 305, _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

[Pin(PIN_IN_CREATE_RANK_MATCH, "Create Rank Match", Input), Pin(PIN_IN_JOIN_RANK_MATCH, "Join Rank Match", Input)]
public class FlowNode_MP_JoinRankMatch : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_RANK_MATCH = 1, PIN_IN_JOIN_RANK_MATCH = 2, RANKMATCH_PLAYER_MAX = 2;

    private const int RANKMATCH_LEVEL_RANGE = -1;

    public override void OnActivate(int pinID)
    {
        var player = Hub.Player;
        // Joining names neither room nor quest, but hands over level, score, class and the
        // opponents met today. The quest check therefore guards only the creating of a room.
        if (pinID == PIN_IN_JOIN_RANK_MATCH)
        {
            Run(Await(Room.JoinRankMatchRoom(PhotonPlayerData.Create(), player.Lv, player.RankMatchScore, player.RankMatchClass, RANKMATCH_LEVEL_RANGE, Hub.RankMatchMatchedEnemies), false));
        }
        else if (Hub.FindQuest(SelectedQuestID) is not { IsMultiPvP: true, map.Count: > 0 }) Run([Fail(PIN_OUT_ILLEGAL_QUEST)]);
        else
        {
            // The key is worked out here from the kind, since the ranked start does not set
            // MultiPlayVersusKey. The creator's level, score and class go with the room, matching
            // what a joining player sends.
            Run(Await(Room.CreateRoom(RANKMATCH_PLAYER_MAX, SelectedMultiPlayRoomName, PhotonManager.LobbyType.RankMatch, PhotonRoomData.Create()!, PhotonPlayerData.Create(),
                Hub.GetVersusKey(VERSUS_TYPE.RankMatch), playerLv: player.Lv, uid: PhotonPlayerData.OwnUID, score: player.RankMatchScore, rankClass: player.RankMatchClass), true));
        }
    }
}

/*
 * Leads a player from the first question about the season into a ranked room for two. The status
 * and start nodes ask the server, and their Take methods store the answer in Hub and the global
 * variables; both pass the opening to TakeOpening, which selects the quest. The make-room node
 * gives its answer to TakeAddress. FlowNode_MP_JoinRankMatch then creates or joins a room from
 * that shared state, so SelectedQuestID must name a ranked quest before a room is created.
 */
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks about the season, and for the player's place in it.</summary>
[Pin(PIN_IN_REQUEST, "Request", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public abstract class RankMatchRequestNode : RoomRequestNode
{
    /// <summary>
    /// The numbers belong to this family of nodes: 301 means a version mismatch here, but a failed
    /// room in FlowNode_MP_API_RankMatchMakeRoom.
    /// </summary>
    public const int PIN_IN_REQUEST = 1, PIN_OUT_NO_MATCH_VERSION = 301, PIN_OUT_MAINTENANCE = 302;

    /// <summary>
    /// Three different maintenance codes end at one pin. Null says that this node has no pin of its
    /// own for the refusal.
    /// </summary>
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    /// <summary>
    /// Without an opening both times become 0, which RankMatchWindow reads as no known ground, and
    /// the quest selected before stays selected.
    /// </summary>
    internal static void TakeOpening(ReqRankMatchStatus.EnableTimeSchedule? opening)
    {
        (Hub.RankMatchExpiredTime, Hub.RankMatchNextTime) = (opening?.expired ?? 0, opening?.next ?? 0);
        if (opening is null) return;
        SelectedQuestID = opening.iname;
        Hub.CheckRankMatchBegin();
    }
}

public class FlowNode_MP_API_RankMatchStatus : RankMatchRequestNode
{
    public override void OnActivate(int pinID)
    {
        Hub.IsVSCpuBattle = false;
        Ask(new ReqRankMatchStatus());
    }

    /// <summary>
    /// The schedule id stored here is what the start node later compares with its own answer to
    /// notice a change of season.
    /// </summary>
    protected override bool Take(WWWResult www)
    {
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
        Hub.IsVSCpuBattle = false;
        SelectedMultiPlayRoomName = "";
        VersusRoomReuse = false;
        ResumeMultiplayPlayerID = 0;
        ResumeMultiplaySeatID = 0;
        Ask(new ReqRankMatchStart());
    }

    /// <summary>
    /// An answer that can't be read changes nothing, since the check comes before the first
    /// assignment.
    /// </summary>
    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqRankMatchStart.Response>(www) is not { } answer) return false;
        TakeStanding();
        // The second call pushes the new standing into the old values too. With 1200 points known
        // from season 4 and 1000 now in season 5, one call would leave 1200 to count from; two
        // leave 1000. The comparison must come before the next line overwrites the known id.
        if (answer.schedule_id != Hub.RankMatchScheduleId) TakeStanding(); // what was known is of another season: nothing has been lost since
        Hub.RankMatchScheduleId = answer.schedule_id;
        SelectedMultiPlayPhotonAppID = answer.app_id;
        Hub.RankMatchMatchedEnemies = answer.enemies;
        IsVersusDraftMode = false;
        TakeOpening(answer.enabletime);
        // An empty version keeps the one already known.
        if (!string.IsNullOrEmpty(answer.btl_ver)) Hub.BattleVersion = answer.btl_ver;
        return true;

        void TakeStanding() =>
            Hub.Player.SetRankMatchInfo(answer.rank, answer.score, (RankMatchClass)answer.type, answer.bp, answer.streakwin?.num ?? 0, answer.wincnt, answer.losecnt, 0);
    }
}

[Pin(PIN_IN_REQUEST, "Make Room", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_FAILED_MAKE_ROOM, "Failed Make Room", Output)]
[Pin(PIN_OUT_OUT_OF_DATE_QUEST, "Out of Date", Output), Pin(PIN_OUT_OUT_OF_PERIOD, "Out of Period", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_RankMatchMakeRoom : RoomRequestNode
{
    /// <summary>
    /// Out of date and out of period are separate: the first concerns the quest, the second gathers
    /// two refusals about time.
    /// </summary>
    public const int PIN_IN_REQUEST = 1, PIN_OUT_FAILED_MAKE_ROOM = 301, PIN_OUT_OUT_OF_DATE_QUEST = 302, PIN_OUT_OUT_OF_PERIOD = 303;
    public const int PIN_OUT_NO_MATCH_VERSION = 304, PIN_OUT_MAINTENANCE = 305;

    public override void OnActivate(int pinID) => Ask(new ReqRankMatchMake());

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomFailedMakeRoom => PIN_OUT_FAILED_MAKE_ROOM,
        OutOfDateQuest => PIN_OUT_OUT_OF_DATE_QUEST,
        VS_EnableTimeOutOfPriod or VS_RankOutOfPeriod => PIN_OUT_OUT_OF_PERIOD,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www, isOwn: true);
}

[Pin(PIN_IN_CREATE_RANK_MATCH, "Create Rank Match", Input), Pin(PIN_IN_JOIN_RANK_MATCH, "Join Rank Match", Input)]
public class FlowNode_MP_JoinRankMatch : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_RANK_MATCH = 1, PIN_IN_JOIN_RANK_MATCH = 2, RANKMATCH_PLAYER_MAX = 2;

    private const int RANKMATCH_LEVEL_RANGE = -1;

    public override void OnActivate(int pinID)
    {
        // Joining needs no quest check. Creating does: the quest must exist, be a ranked one and
        // have at least one map, otherwise the run consists of the single step IllegalQuest gives.
        if (pinID == PIN_IN_JOIN_RANK_MATCH) Run(State_JoinRankMatch(Hub.Player));
        else if (Hub.FindQuest(SelectedQuestID) is not { IsRankMatch: true, map.Count: > 0 }) Run([IllegalQuest()]);
        else Run(State_CreateRankMatch(Hub.Player));
    }

    /// <summary>
    /// The room is requested inside the function given to Create, so level, score and class are
    /// read only when Create calls it.
    /// </summary>
    private IEnumerable<int?> State_CreateRankMatch(PlayerData self) => Create(player => Room.CreateRoom(
        RANKMATCH_PLAYER_MAX, SelectedMultiPlayRoomName, PhotonManager.LobbyType.RankMatch, PhotonRoomData.Create()!, player,
        Hub.GetVersusKey(VERSUS_TYPE.RankMatch), playerLv: self.Lv, uid: PhotonPlayerData.OwnUID, score: self.RankMatchScore, rankClass: self.RankMatchClass));

    /// <summary>
    /// The matched enemies come from the start node's answer, so that request has to come before
    /// joining.
    /// </summary>
    private IEnumerable<int?> State_JoinRankMatch(PlayerData player) =>
        Join(Room.JoinRankMatchRoom(PhotonPlayerData.Create(), player.Lv, player.RankMatchScore, player.RankMatchClass, RANKMATCH_LEVEL_RANGE, Hub.RankMatchMatchedEnemies));
}

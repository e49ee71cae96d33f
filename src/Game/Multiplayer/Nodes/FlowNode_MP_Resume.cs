/*
 * Brings a player back into a running battle in two visits. First a coop, versus or tower input
 * sets the mode flags and sends that mode's resume request, and OnSuccess stores the room, quest,
 * player id and seat in GlobalVars and the battle in MultiBtlInfo. Once the room has been entered,
 * "Resume Load MultiQuest" starts the scene from that stored battle. Other inputs go to the base
 * class.
 */
using System.Globalization;
using static VIDA.Network;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks where the battle is that the player fell out of, and starts its scene once they are back in the room.</summary>
[Pin(PIN_IN_RESUME_LOAD_MULTI_QUEST, "Resume Load MultiQuest", Input), Pin(PIN_IN_RESUME_MULTI_COOP, "Resume Multi Coop", Input)]
[Pin(PIN_IN_RESUME_MULTI_VERSUS, "Resume Multi Versus", Input), Pin(PIN_IN_RESUME_MULTI_TOWER, "Resume Multi Tower", Input)]
[Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output), Pin(PIN_OUT_CLOSED_ROOM, "Closed Room", Output)]
[Pin(PIN_OUT_IS_MAINTENANCE, "Is Maintenance", Output), Pin(PIN_OUT_IS_VOID, "Is Void", Output)]
public class FlowNode_MP_Resume : FlowNode_StartQuest
{
    public const int PIN_IN_RESUME_LOAD_MULTI_QUEST = 11, PIN_IN_RESUME_MULTI_COOP = 21, PIN_IN_RESUME_MULTI_VERSUS = 22, PIN_IN_RESUME_MULTI_TOWER = 23;
    public const int PIN_OUT_SUCCESS = 31, PIN_OUT_FAILURE = 32, PIN_OUT_VERSION_MISMATCH = 5000, PIN_OUT_IS_MAINTENANCE = 6000, PIN_OUT_CLOSED_ROOM = 7000, PIN_OUT_IS_VOID = 8000;

    /// <summary>
    /// Static, so the answer outlives the node that received it and is there for the second visit.
    /// </summary>
    public static Json_BtlInfo_Multi? MultiBtlInfo { get; private set; }

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_RESUME_MULTI_COOP or PIN_IN_RESUME_MULTI_VERSUS or PIN_IN_RESUME_MULTI_TOWER)
        {
            bool versus = pinID == PIN_IN_RESUME_MULTI_VERSUS, tower = pinID == PIN_IN_RESUME_MULTI_TOWER;
            Enabled = true;
            Hub.IsMultiPlay = true;
            Hub.IsMultiVersus = versus;
            // The quest type decides this and overrides the pin below: a versus resume of a
            // RankMatch quest gets the RankMatch room type.
            Hub.IsRankMatch = GlobalVars.QuestType == QuestTypes.RankMatch;
            GlobalVars.SelectedMPRoomType = Hub.IsRankMatch ? PhotonRoomData.RoomType.RankMatch : versus ? PhotonRoomData.RoomType.Versus
                : tower ? PhotonRoomData.RoomType.Tower : PhotonRoomData.RoomType.Coop;
            long btlid = GlobalVars.BtlID;
            // Entered before the request goes out; OnSuccess leaves it on success and on a
            // differing battle version.
            CriticalSection.Enter(CriticalSections.SceneChange);
            ExecRequest(versus ? new ReqVersusResume(btlid, ResponseCallback) : tower ? new ReqMultiTwResume(btlid, ResponseCallback) : new ReqMultiPlayResume(btlid, ResponseCallback));
        }
        else if (pinID != PIN_IN_RESUME_LOAD_MULTI_QUEST) base.OnActivate(pinID);
        else if (MultiBtlInfo is null || PhotonManager.Instance.GetCurrentRoom() is { battle: false }) Finish(PIN_OUT_FAILURE);
        else
        {
            Enabled = true;
            (SetRestorePoint, RestorePoint) = (true, BattleKind.Of(Hub.FindQuest(MultiBtlInfo.qid)!.type).Room);
            CriticalSection.Enter(CriticalSections.SceneChange);
            // The battle id is read into the argument before the next line sets it to 0.
            StartTask(StartScene(new() { btlid = GlobalVars.BtlID, btlinfo = MultiBtlInfo }));
            GlobalVars.BtlID.Set(0);
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError && ErrCode == EErrCode.DiffBattleVersion)
        {
            CriticalSection.Leave(CriticalSections.SceneChange);
            Tell(PIN_OUT_FAILURE)();
            return;
        }
        // An unlisted error gives null here and goes on to ReadBody.
        if (IsError && OutputOf(ErrCode) is { } output)
        {
            RemoveAPI();
            ResetError();
            GiveUp(output);
            return;
        }
        // One response type serves all three modes. Player id and seat arrive as text, and
        // TryParse writes them straight into the globals: "3" and "2" become 3 and 2, and the join
        // node then takes seat 2. Text that is no whole number writes 0, which the join node
        // treats as not resuming, and the request fails.
        if (ReadBody<ReqVersusResume.Response>(www) is not { btlinfo: { } info } answer ||
            !int.TryParse(info.plid, CultureInfo.InvariantCulture, out GlobalVars.ResumeMultiplayPlayerID) ||
            !int.TryParse(info.seat, CultureInfo.InvariantCulture, out GlobalVars.ResumeMultiplaySeatID))
        {
            OnFailed();
            return;
        }
        (GlobalVars.SelectedQuestID, GlobalVars.SelectedMultiPlayPhotonAppID, GlobalVars.SelectedMultiPlayRoomName) = (answer.quest.iname, answer.app_id, answer.token);
        (GlobalVars.SelectedMultiPlayRoomID, MultiBtlInfo) = (info.roomid, info);
        // An unknown or missing type leaves the earlier one in place.
        if (Enum.TryParse(answer.type, true, out VERSUS_TYPE kind)) GlobalVars.SelectedMultiPlayVersusType = kind;
        // A quest that isn't a tower floor leaves the tower selection as it was.
        if (Hub.GetMTFloorParam(info.qid) is { } floor) (GlobalVars.SelectedMultiTowerID, GlobalVars.SelectedMultiTowerFloor) = (floor.tower_id, info.floor);
        RemoveAPI();
        CriticalSection.Leave(CriticalSections.SceneChange); // the way into the room has its own
        Finish(PIN_OUT_SUCCESS);
    }

    /// <summary>
    /// Refusals that have a pin of their own; null leaves the error to the caller.
    /// </summary>
    private static int? OutputOf(EErrCode refusal) => refusal switch
    {
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance => PIN_OUT_IS_MAINTENANCE,
        EErrCode.MultiVersionMismatch => PIN_OUT_VERSION_MISMATCH,
        EErrCode.RoomNoRoom or EErrCode.VS_NoRoom or EErrCode.MT_AlreadyFinish => PIN_OUT_CLOSED_ROOM,
        EErrCode.QuestEnd => PIN_OUT_IS_VOID,
        _ => null,
    };
}

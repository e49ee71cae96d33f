/*
 * Brings a player back into a battle in two passes. Pin 21 asks the server about the battle id;
 * OnSuccess keeps the answer in MultiBtlInfo and puts room name, player id and seat into the
 * globals that the joining nodes read. Pin 11 comes after the player has rejoined and starts the
 * scene from the kept answer. Other pins go to the base class.
 */
using System.Globalization;
using static VIDA.Network;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks where the battle is that the player fell out of, and starts its scene once they are back in the room.</summary>
[Pin(PIN_IN_RESUME_LOAD_MULTI_QUEST, "Resume Load MultiQuest", Input), Pin(PIN_IN_RESUME_MULTI_COOP, "Resume Multi Coop", Input)]
[Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output), Pin(PIN_OUT_CLOSED_ROOM, "Closed Room", Output)]
public class FlowNode_MP_Resume : FlowNode_StartQuest
{
    public const int PIN_IN_RESUME_LOAD_MULTI_QUEST = 11, PIN_IN_RESUME_MULTI_COOP = 21, PIN_OUT_SUCCESS = 31, PIN_OUT_FAILURE = 32, PIN_OUT_CLOSED_ROOM = 7000;

    /// <summary>
    /// Null until a resume has been answered; pin 11 then fails.
    /// </summary>
    public static Json_BtlInfo_Multi? MultiBtlInfo { get; private set; }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_RESUME_MULTI_COOP)
        {
            Enabled = GameManager.Instance.IsMultiPlay = true;
            ExecRequest(new RoomRequest("btl/multi/resume", new { btlid = GlobalVars.BtlID.Get() }, ResponseCallback));
        }
        else if (pinID != PIN_IN_RESUME_LOAD_MULTI_QUEST) base.OnActivate(pinID);
        else if (MultiBtlInfo is null || PhotonManager.Instance.GetCurrentRoom() is { battle: false }) Finish(PIN_OUT_FAILURE);
        else
        {
            Enabled = true;
            CriticalSection.Enter(CriticalSections.SceneChange);
            StartTask(StartScene(new() { btlid = GlobalVars.BtlID, btlinfo = MultiBtlInfo }));
            // Cleared only after the scene has been given the id.
            GlobalVars.BtlID.Set(0);
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        // A room that is gone is an outcome of its own: the error is cleared here and the flow
        // goes on by its own pin instead of through OnFailed.
        if (IsError && ErrCode == EErrCode.RoomNoRoom)
        {
            RemoveAPI();
            ResetError();
            Finish(PIN_OUT_CLOSED_ROOM);
            return;
        }
        // TryParse writes straight into the globals and leaves 0 where it fails. A seat of 0 means
        // to the joining nodes that there is no seat to return to.
        if (ReadBody<ReqMultiPlayResume.Response>(www) is not { btlinfo: { } info } answer ||
            !int.TryParse(info.plid, CultureInfo.InvariantCulture, out GlobalVars.ResumeMultiplayPlayerID) ||
            !int.TryParse(info.seat, CultureInfo.InvariantCulture, out GlobalVars.ResumeMultiplaySeatID))
        {
            OnFailed();
            return;
        }
        (GlobalVars.SelectedQuestID, GlobalVars.SelectedMultiPlayPhotonAppID, GlobalVars.SelectedMultiPlayRoomName) = (answer.quest.iname, answer.app_id, answer.token);
        (GlobalVars.SelectedMultiPlayRoomID, MultiBtlInfo) = (info.roomid, info);
        RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }
}

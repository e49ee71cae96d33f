using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks whether a season of ranked matches runs, and what is drafted.</summary>
public class FlowNode_MP_API_PvPLobby : VersusRequestNode
{
    public override void OnActivate(int pinID) => Ask(new ReqVersusLobby());

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqVersusLobby.Response>(www) is not { } answer) return false;
        (Hub.RankMatchScheduleId, Hub.RankMatchRankingStatus) = (answer.rankmatch_schedule_id, (ReqRankMatchStatus.RankingStatus)answer.rankmatch_ranking_status);
        RankMatchRequestNode.TakeOpening(answer.rankmatch_enabletime);
        (Hub.VSDraftType, Hub.mVersusEnableId) = ((VersusDraftType)answer.draft_type, answer.draft_schedule_id);
        return true;
    }
}

/// <summary>
/// Looks once more whether matches are open, before one begins. Two who have met already may fight to the end. The moment decides which
/// bonuses count.
/// </summary>
[Pin(1, "Request", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_API_PvPCheckEnableTime : RoomRequestNode
{
    public const int PIN_OUT_SUCCESS = 11, PIN_OUT_FAILURE = 12;

    public override void OnActivate(int pinID) => Ask(new ReqVersusFreematchStatus());

    protected override int? OutputOf(EErrCode refusal) =>
        refusal == VS_EnableTimeOutOfPriod && PhotonManager.Instance.GetCurrentRoomPlayerList().Count > 1 ? PIN_OUT_SUCCESS : PIN_OUT_FAILURE;

    protected override int? Answered(WWWResult www)
    {
        VersusFreeMatchTime = GetServerTime();
        return PIN_OUT_SUCCESS;
    }
}

/// <summary>Tells the server what the host has changed about a room for friends.</summary>
[Pin(PIN_OUT_NO_ROOM, "No Room", Output)]
public class FlowNode_MP_API_VersusUpdateRoom : VersusRequestNode
{
    public const int PIN_OUT_NO_ROOM = 303;

    public override void OnActivate(int pinID) => Ask(new ReqVersusRoomUpdate(SelectedMultiPlayRoomID, EditMultiPlayRoomComment, SelectedQuestID));

    protected override int? OutputOf(EErrCode refusal) => refusal is RoomNoRoom or VS_NoRoom ? PIN_OUT_NO_ROOM : base.OutputOf(refusal);
}

/// <summary>Goes to the room into which an accepted link leads.</summary>
public class FlowNode_MP_API_VersusJoinRoomLine : FlowNode_MP_API_VersusJoinRoom
{
    public override void OnActivate(int pinID)
    {
        SelectedMultiPlayRoomID = FlowNode_OnUrlSchemeLaunch.LINEParam_decided.roomid;
        base.OnActivate(pinID);
    }
}

/// <summary>Has the room for a friend wait for the player. Nobody has asked for that, so nobody is told if it can't.</summary>
public class FlowNode_MP_API_VersusPreparationLine : VersusRequestNode
{
    public override void OnActivate(int pinID) => Ask(new ReqVersusLine(SelectedMultiPlayRoomName) { IsQuiet = true });

    protected override int? OutputOf(EErrCode refusal) => base.OutputOf(refusal) ?? Failure;
}

/// <summary>Opens that room once more, under the name and number that the friend knows.</summary>
public class FlowNode_MP_API_VersusMakeRoomLine : FlowNode_MP_API_VersusMakeRoom
{
    public override void OnActivate(int pinID)
    {
        VersusRoomReuse = false;
        Ask(new ReqVersusLineMake(SelectedMultiPlayRoomName));
    }

    protected override bool Take(WWWResult www) => true;
}

/// <summary>Keeps the room's record and the player's choice in step.</summary>
[Pin(PIN_IN_UPDATE, "Update", Input), Pin(PIN_IN_REFRESH, "Reflesh", Input), Pin(PIN_IN_AUDIENCE_ON, "AudienceOn", Input), Pin(PIN_IN_AUDIENCE_OFF, "AudienceOff", Input)]
[Pin(PIN_OUT_FINISH, "Finish", Output)]
public class FlowNode_MP_VersusUpdateRoom : RoomNode
{
    public const int PIN_IN_UPDATE = 1, PIN_IN_REFRESH = 2, PIN_IN_AUDIENCE_ON = 11, PIN_IN_AUDIENCE_OFF = 12, PIN_OUT_FINISH = 101;

    public override void OnActivate(int pinID)
    {
        if (RoomData is { } room)
        {
            if (pinID == PIN_IN_REFRESH) SelectedQuestID = room.questIname;
            else if (pinID != PIN_IN_UPDATE || Room.IsHost())
            {
                if (pinID == PIN_IN_UPDATE) room.questIname = SelectedQuestID ?? "";
                else room.audienceAllowed = pinID == PIN_IN_AUDIENCE_ON;
                Room.SetRoomData(room);
            }
        }
        ActivateOutputLinks(PIN_OUT_FINISH);
    }
}

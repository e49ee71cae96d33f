/*
 * Sends the requests of versus matches for a flow graph, and turns the answers into output pins
 * and into the global choices that later steps read. OnActivate prepares those choices and hands a
 * request to Ask; a refusal is matched to a pin by OutputOf, and a reply is read by Take. Making a
 * room and listing machine opponents both send SelectedQuestID, so an earlier step such as the
 * start request has to settle it.
 */
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(PIN_IN_REQUEST, "Request", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "NoMatchVersion", Output), Pin(PIN_OUT_MULTI_MAINTENANCE, "MultiMaintenance", Output)]
public abstract class VersusRequestNode : RoomRequestNode
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_NO_MATCH_VERSION = 301, PIN_OUT_MULTI_MAINTENANCE = 302;

    /// <summary>
    /// Null means that no pin here fits the refusal. Subclasses test their own codes first and fall
    /// back to this, so their pin numbers must stay clear of 301 and 302.
    /// </summary>
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiVersionMismatch or VS_Version => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => PIN_OUT_MULTI_MAINTENANCE,
        _ => null,
    };
}

/// <summary>Forgets the last match, and asks on which ground the next is fought. In the belfry that is known already.</summary>
public class FlowNode_MP_API_VersusStart : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        FlowNode_MP_VersusInitVersus.Forget();
        if (IsVersusDraftMode && SelectedMultiPlayVersusType == VERSUS_TYPE.Free) MultiPlayVersusKey = VersusMatchingParam.CalcHash("draft");
        Ask(new ReqVersusStart());
    }

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqVersusStart.Response>(www) is not { } answer) return false;
        SelectedMultiPlayPhotonAppID = answer.app_id;
        // An answer without a version leaves the one in Hub as it was.
        if (!string.IsNullOrEmpty(answer.btl_ver)) Hub.BattleVersion = answer.btl_ver;
        // Kinds other than Friend and Free keep the quest they had, such as the vstower_id stored
        // by FlowNode_MP_API_VersusStatus. That node also fills Hub.VSDraftQuestId, so it has to
        // run before a draft starts.
        SelectedQuestID = SelectedMultiPlayVersusType switch
        {
            VERSUS_TYPE.Friend => answer.maps.friend,
            VERSUS_TYPE.Free => IsVersusDraftMode ? Hub.VSDraftQuestId : answer.maps.free,
            _ => SelectedQuestID,
        };
        return true;
    }
}

[Pin(PIN_OUT_FAILED_MAKE_ROOM, "FailedMakeRoom", Output), Pin(PIN_OUT_VERSUS_NOT_PHOTON_ID, "VersusNotPhotonID", Output)]
public class FlowNode_MP_API_VersusMakeRoom : VersusRequestNode
{
    public const int PIN_OUT_FAILED_MAKE_ROOM = 303, PIN_OUT_VERSUS_NOT_PHOTON_ID = 304;

    public override void OnActivate(int pinID)
    {
        SelectedMultiPlayRoomComment = LocalizedText.Get("sys.DEFAULT_ROOM_COMMENT");
        EditMultiPlayRoomPassCode = SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? MultiPlayAPIRoom.LOCKED : "0";
        // FlowNode_MP_API_VersusStart gives friends the ordinary map even in draft mode, so the
        // draft's quest replaces it here, before the request carries it off.
        if (SelectedMultiPlayVersusType == VERSUS_TYPE.Friend && IsVersusDraftMode) SelectedQuestID = Hub.VSDraftQuestId;
        Ask(new ReqVersusMake(SelectedMultiPlayVersusType, SelectedMultiPlayRoomComment, SelectedQuestID));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomFailedMakeRoom => PIN_OUT_FAILED_MAKE_ROOM,
        VS_NotPhotonAppID => PIN_OUT_VERSUS_NOT_PHOTON_ID,
        _ => base.OutputOf(refusal),
    };

    protected override bool Take(WWWResult www) => TakeAddress(www, isOwn: true);
}

[Pin(PIN_OUT_NO_ROOM, "No Room", Output), Pin(PIN_OUT_VERSUS_NOT_PHOTON_ID, "No Photon ID", Output), Pin(PIN_OUT_VERSUS_NOT_LINE_ROOM, "No LINE Room", Output)]
public class FlowNode_MP_API_VersusJoinRoom : VersusRequestNode
{
    public const int PIN_OUT_NO_ROOM = 303, PIN_OUT_VERSUS_NOT_PHOTON_ID = 304, PIN_OUT_VERSUS_NOT_LINE_ROOM = 305;

    public override void OnActivate(int pinID)
    {
        // Both bounds are valid numbers. One outside them ends in Failure without a request being
        // sent.
        if (SelectedMultiPlayRoomID is < PhotonRoomData.ROOMID_VALIDATE_MIN or > PhotonRoomData.ROOMID_VALIDATE_MAX) Finish(Failure);
        else Ask(new ReqVersusRoomJoin(SelectedMultiPlayRoomID));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomNoRoom or VS_NoRoom => PIN_OUT_NO_ROOM,
        VS_NotPhotonAppID => PIN_OUT_VERSUS_NOT_PHOTON_ID,
        VS_NotLINERoomInfo => PIN_OUT_VERSUS_NOT_LINE_ROOM,
        _ => base.OutputOf(refusal),
    };

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

[Pin(0, "Request", Input), Pin(1, "Success", Output)]
public class FlowNode_VersusCpu : RequestNode<Json_VersusCpu>
{
    protected override WebAPI Ask() => new ReqVersusCpuList(SelectedQuestID);

    protected override void Take(Json_VersusCpu body) => Hub.Deserialize(body);
}

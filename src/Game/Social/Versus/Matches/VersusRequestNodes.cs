/*
 * Asks the server for what a versus match needs: app id and quest, a room, the way into a room, or
 * the CPU opponents. Each node sends its request through Ask, and its Take stores the reply and
 * returns whether that worked. The quest id which the start node stores is sent by the room and
 * CPU requests, so the start comes first.
 */
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(1, "Request", Input), Pin(Failure, "Failure", Output), Pin(301, "NoMatchVersion", Output), Pin(302, "MultiMaintenance", Output), Pin(303, "No Room", Output)]
public abstract class VersusRequestNode : RoomRequestNode
{
    /// <summary>
    /// Folds related codes into one pin; null means that the code has no pin of its own here.
    /// </summary>
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiVersionMismatch or VS_Version => 301,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => 302,
        RoomNoRoom or VS_NoRoom or RoomFailedMakeRoom => 303,
        _ => null,
    };
}

/// <summary>Forgets the last match, and asks on which ground the next is fought.</summary>
public class FlowNode_MP_API_VersusStart : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        FlowNode_MP_VersusInitVersus.Forget();
        // Must follow Forget, which sets the key from the kind and would overwrite the draft key.
        if (IsVersusDraftMode && SelectedMultiPlayVersusType == VERSUS_TYPE.Free) MultiPlayVersusKey = VersusMatchingParam.CalcHash("draft");
        Ask(new ReqVersusStart());
    }

    protected override bool Take(WWWResult www)
    {
        // Only a friend match takes the friend ground; the other kinds share the free one.
        if (ReadBody<ReqVersusStart.Response>(www) is not { } answer) return false;
        (SelectedMultiPlayPhotonAppID, SelectedQuestID) = (answer.app_id, SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? answer.maps.friend : answer.maps.free);
        return true;
    }
}

public class FlowNode_MP_API_VersusMakeRoom : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        SelectedMultiPlayRoomComment = LocalizedText.Get("sys.DEFAULT_ROOM_COMMENT");
        EditMultiPlayRoomPassCode = SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? MultiPlayAPIRoom.LOCKED : "0";
        Ask(new ReqVersusMake(SelectedMultiPlayVersusType, SelectedMultiPlayRoomComment, SelectedQuestID));
    }

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

public class FlowNode_MP_API_VersusJoinRoom : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        // An id outside the range ends in Failure without a request; the two bounds themselves are
        // accepted.
        if (SelectedMultiPlayRoomID is < PhotonRoomData.ROOMID_VALIDATE_MIN or > PhotonRoomData.ROOMID_VALIDATE_MAX) Finish(Failure);
        else Ask(new ReqVersusRoomJoin(SelectedMultiPlayRoomID));
    }

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

public class FlowNode_VersusCpu : VersusRequestNode
{
    public override void OnActivate(int pinID) => Ask(new ReqVersusCpuList(SelectedQuestID));

    protected override bool Take(WWWResult www) => ReadBody<Json_VersusCpu>(www) is { } answer && Hub.Deserialize(answer);
}

using System.Globalization;
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Opens a room on the chosen floor.</summary>
[Pin(1, "Make Room", Input), Pin(Failure, "Failure", Output), Pin(301, "Illegal Comment", Output), Pin(302, "Failed Make Room", Output)]
[Pin(303, "Rune Storage FUll", Output), Pin(304, "Out of Date", Output), Pin(305, "Fail Room ID", Output), Pin(306, "No Match Version", Output), Pin(307, "Maintenance", Output)]
public class FlowNode_MP_API_TowerMakeRoom : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        PlayerPrefsUtility.ResetMultiTowerPlacement();
        string comment = FlowNode_MP_API_CoopMakeRoom.SavedComment;
        if (!MyMsgInput.isLegal(comment))
        {
            Finish(301);
            return;
        }
        (ResumeMultiplayPlayerID, ResumeMultiplaySeatID, SelectedMultiPlayRoomComment) = (0, 0, comment);
        if (int.TryParse(FlowNode_Variable.Get(MultiPlayRoomCreateController.LockVariable), CultureInfo.InvariantCulture, out int code)) EditMultiPlayRoomPassCode = $"{code}";
        (SelectedMultiPlayBtlSpeed, SelectedMultiPlayHiSpeed) = (Speed, Speed > 1);
        MultiInvitationSendWindow.ClearInvited();
        Ask(new ReqMultiTwRoomMake(SelectedMultiTowerID, comment, EditMultiPlayRoomPassCode, SelectedMultiTowerFloor, Speed));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomIllegalComment => 301, RoomFailedMakeRoom => 302, Rune_IsRuneStorageFull => 303, OutOfDateQuest => 304, VS_FailRoomID => 305, MultiVersionMismatch => 306,
        MultiMaintenance or MultiVersionMaintenance => 307, _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www, isOwn: true);
}

/// <summary>Asks to be let into a room: one of the list, one whose number the player knows, or that of a friend who calls.</summary>
[Pin(1, "Join Room", Input), Pin(2, "Join Room by ID", Input), Pin(3, "Join Room List", Input), Pin(4, "Join Room Invitation", Input), Pin(Failure, "Failure", Output)]
[Pin(301, "No Room", Output), Pin(302, "Cannot Challenge", Output), Pin(303, "Repelled Block List", Output), Pin(304, "No Match Version", Output)]
[Pin(305, "Maintenance", Output), Pin(306, "Rune Storage FUll", Output)]
public class FlowNode_MP_API_TowerJoinRoom : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        PlayerPrefsUtility.ResetMultiTowerPlacement();
        (ResumeMultiplayPlayerID, ResumeMultiplaySeatID, SelectedQuestID) = (0, 0, "");
        bool isKnown = pinID is 2 or 4 ? SelectedMultiPlayRoomID is >= PhotonRoomData.ROOMID_VALIDATE_MIN and <= PhotonRoomData.ROOMID_VALIDATE_MAX
            : MultiPlayRoomList.Exists(static room => room.roomid == SelectedMultiPlayRoomID);
        if (isKnown) Ask(new ReqMultiTwRoomJoin(SelectedMultiPlayRoomID, isLocked: pinID == 2, isInvited: pinID == 4));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomNoRoom => 301, RepelledBlockList => 303, MultiVersionMismatch => 304, MultiMaintenance or MultiVersionMaintenance => 305, Rune_IsRuneStorageFull => 306, _ => null,
    };

    protected override int? Answered(WWWResult www)
    {
        if (!TakeAddress(www) || Hub.GetMTFloorParam(SelectedQuestID) is not { } floor) return null;
        if (floor.floor > Hub.GetMTChallengeFloor())
        {
            SelectedQuestID = "";
            return 302;
        }
        SelectedMultiTowerFloor = floor.floor;
        return Granted;
    }
}

[Pin(1, "Get Room List", Input), Pin(Failure, "Failure", Output), Pin(301, "Player Lv Short", Output), Pin(302, "Repelled Block List", Output)]
[Pin(303, "No Match Version", Output), Pin(304, "Maintenance", Output)]
public class FlowNode_MP_API_TowerGetRoomList : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        MultiPlayRoomList.Clear();
        Ask(new ReqMultiTwRoom(SelectedMultiTowerID));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomPlayerLvShort => 301, RepelledBlockList => 302, MultiVersionMismatch => 303, MultiMaintenance or MultiVersionMaintenance => 304, _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMPRoom.Response>(www) is not { } answer) return false;
        MultiPlayRoomList.AddRange(answer.rooms ?? []);
        return true;
    }
}

/// <summary>Asks how far the player has come. Who has chosen no tower gets the first.</summary>
[Pin(1, "Request", Input), Pin(Failure, "Failure", Output), Pin(301, "No Match Version", Output), Pin(302, "Out of Date", Output)]
public class FlowNode_MP_API_TowerStatus : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        if (string.IsNullOrEmpty(SelectedMultiTowerID)) SelectedMultiTowerID = Hub.GetQuestTypeList(QuestTypes.MultiTower).Find(static quest => quest.map.Count == 0)?.iname;
        Ask(new ReqMultiTwStatus(SelectedMultiTowerID));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch { MultiVersionMismatch => 301, OutOfDateQuest => 302, _ => null };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMultiTwStatus.Response>(www) is not { } answer) return false;
        SelectedMultiPlayPhotonAppID = answer.appid;
        if (!string.IsNullOrEmpty(answer.btl_ver)) Hub.BattleVersion = answer.btl_ver;
        Hub.Deserialize(answer);
        return true;
    }
}

/// <summary>Pays for the way to the floor that was chosen in <see cref="MultiTowerSkipFloorSel"/>.</summary>
[Pin(1, "Request", Input), Pin(Failure, "Failure", Output), Pin(301, "Not Exist Floor", Output), Pin(302, "No Match Version", Output)]
[Pin(303, "Can not Skip Floor", Output), Pin(304, "Out of Date", Output)]
public class FlowNode_MP_API_TowerSkipFloor : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        if (MultiTowerSkipFloorSel.Instance.OrNull() is { SelectFloor: > 0 } chosen) Ask(new ReqMultiTwSkip(SelectedMultiTowerID, chosen.SelectFloor));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        NotExist_floor => 301, MultiVersionMismatch => 302, MT_CanNotSkipFloor => 303, OutOfDateQuest => 304, _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMultiTwSkip.Response>(www) is not { } answer) return false;
        Hub.Deserialize(answer.floors);
        if (answer.player?.player is { } purse) Hub.Deserialize(purse);
        return true;
    }
}

using static VIDA.PhotonPlayerData;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(PIN_IN_ENTER_LOBBY, "EnterLobby", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_EnterLobby : RoomNode
{
    public const int PIN_IN_ENTER_LOBBY = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 20;

    /// <summary>With both, it succeeds only when a fresh list of rooms has come.</summary>
    public bool IsAutoJoin, IsWaitRefreshRoom;

    public override void OnActivate(int pinID) => Run(State_ConnectLobby());

    private IEnumerable<int?> State_ConnectLobby()
    {
        if (!Room.IsInLobby)
        {
            Room.Disconnect();
            while (!Room.IsDisconnected) yield return null;
            Room.ResetLastError();
            Room.ResetIsRefreshRoomList();
            Room.StartConnect(GlobalVars.SelectedMultiPlayPhotonAppID);
        }
        while (Room.CurrentState == PhotonManager.State.Connecting) yield return null;
        foreach (int? step in State_WaitRoomRefresh()) yield return step;
    }

    private IEnumerable<int?> State_WaitRoomRefresh()
    {
        while (IsAutoJoin && IsWaitRefreshRoom && Room is { IsInLobby: true, IsRefreshRoomList: false }) yield return null;
        if (!Room.IsInLobby) Room.Disconnect();
        yield return Room.IsInLobby ? PIN_OUT_SUCCESS : PIN_OUT_FAILURE;
    }
}

[Pin(0, "Disconnect", Input), Pin(10, "Success", Output)]
public class FlowNode_MP_Disconnect : RoomNode
{
    public override void OnActivate(int pinID)
    {
        Room.Disconnect();
        ActivateOutputLinks(10);
    }
}

[Pin(1, "Reset", Input), Pin(11, "Done", Output)]
public class FlowNode_MP_Reset : RoomNode
{
    public override void OnActivate(int pinID)
    {
        Room.Reset();
        ActivateOutputLinks(11);
    }
}

[Pin(1, "Check", Input), Pin(101, "Is in Room", Output), Pin(102, "Is Not in Room", Output)]
public class FlowNode_MP_IsInRoom : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(PhotonManager.IsInRoom ? 101 : 102);
}

[Pin(0, "Check", Input), Pin(100, "Yes", Output), Pin(101, "No", Output)]
public class FlowNode_MP_IsRoomHost : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(Room.IsHost() ? 100 : 101);
}

/// <summary>Whoever sees a battle end closes the room, also when the host is back in it already.</summary>
[Pin(1, "部屋オープン", Input), Pin(10, "完了", Output)]
public class FlowNode_MP_ReopenRoom : RoomNode
{
    public override void OnActivate(int pinID)
    {
        if (Room.GetCurrentRoom() is { open: false } && Room.IsHost()) Room.OpenRoom();
        ActivateOutputLinks(10);
    }
}

[Pin(1, "Test", Input), Pin(10, "Allowed", Output), Pin(11, "Denied", Output), Pin(100, "Failure", Output)]
public class FlowNode_MP_IsAllowedAuto : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(RoomData is { } room ? room.autoAllowed ? 10 : 11 : 100);
}

[Pin(1, "Coop", Input), Pin(2, "Versus", Input), Pin(3, "Tower", Input), Pin(4, "RankMatch", Input), Pin(11, "Out", Output)]
public class FlowNode_MP_SelectRoomType : RoomNode
{
    public override void OnActivate(int pinID)
    {
        GlobalVars.SelectedMPRoomType = (PhotonRoomData.RoomType)(pinID - 1);
        ActivateOutputLinks(11);
    }
}

[Pin(1, "Test", Input), Pin(11, "Coop", Output), Pin(12, "Versus", Output), Pin(13, "Tower", Output), Pin(14, "RankMatch", Output)]
public class FlowNode_MP_WhatRoomType : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(11 + (int)GlobalVars.SelectedMPRoomType);
}

[Pin(1, "Ready", Input), Pin(2, "Wait", Input), Pin(3, "Edit", Input), Pin(11, "Select Floor", Input)]
[Pin(101, "Change to Ready", Output), Pin(102, "Change to Wait", Output), Pin(103, "Change to Edit", Output), Pin(104, "Change to Select floor", Output)]
public class FlowNode_MP_Ready : RoomNode
{
    public override void OnActivate(int pinID)
    {
        if (Self is null) return;
        var (state, output) = pinID switch { 1 => (PlayerState.Ready, 101), 2 => (PlayerState.None, 102), 3 => (PlayerState.Edit, 103), _ => (PlayerState.FloorSelect, 104) };
        Publish(state);
        ActivateOutputLinks(output);
    }
}

/// <summary>Shows the others the player's party as it is now.</summary>
[Pin(1, "Update", Input), Pin(11, "Success", Output), Pin(12, "Failure", Output)]
public class FlowNode_MP_UpdateSelfPlayer : RoomNode
{
    public override void OnActivate(int pinID)
    {
        if (Self is { } before)
        {
            var now = Create(before.photonPlayerID, before.seat);
            now.UpdateUnitPlacement(false);
            Room.SetPlayerData(now);
        }
        ActivateOutputLinks(Self is null ? 12 : 11);
    }
}

[Pin(PIN_IN_CHECK_START, "Check Black List", Input), Pin(PIN_OUT_EXIST, "Is Exist", Output), Pin(PIN_OUT_NOT_EXIST, "Not Exist", Output)]
public class FlowNode_MP_CheckBlackListInRoom : RoomNode
{
    public const int PIN_IN_CHECK_START = 1, PIN_OUT_EXIST = 101, PIN_OUT_NOT_EXIST = 102;

    public override void OnActivate(int pinID) => ActivateOutputLinks(Room.IsConnected && Blocked.Any() ? PIN_OUT_EXIST : PIN_OUT_NOT_EXIST);
}

[Pin(10, "ブロックリストをキック", Input), Pin(1010, "完了", Output)]
public class FlowNode_KickBlockListMember : RoomNode
{
    public override void OnActivate(int pinID)
    {
        foreach (var player in Blocked) Room.KickPlayer(player);
        ActivateOutputLinks(1010);
    }
}

[Pin(1, "Update", Input), Pin(11, "Success", Output), Pin(12, "Failure", Output)]
public class FlowNode_MP_UpdateRoomSettings : RoomNode
{
    public override void OnActivate(int pinID)
    {
        if (!Room.IsHost() || RoomData is not { } room || GlobalVars.EditMultiPlayRoomComment is not { } comment || !MyMsgInput.isLegal(comment))
        {
            ActivateOutputLinks(12);
            return;
        }
        (room.passCode, room.comment, GlobalVars.SelectedMultiPlayRoomComment) = (GlobalVars.EditMultiPlayRoomPassCode ?? "", comment, comment);
        Room.SetRoomData(room);
        FlowNode_MP_API_CoopMakeRoom.SavedComment = comment;
        ActivateOutputLinks(11);
    }
}

/// <summary>Back from a battle, the room is made ready for the next.</summary>
[Pin(1, "Exec", Input), Pin(10, "Success", Output), Pin(11, "Failure", Output)]
public class FlowNode_MP_AutoRejoinRoom : RoomNode
{
    public override void OnActivate(int pinID)
    {
        if (RoomData is not { } room || Blocked.Any())
        {
            ActivateOutputLinks(11);
            return;
        }
        if (Room.IsHost() && Self is { } self)
        {
            // Whoever has taken the room over moves to its first seat. Left free, it would make the next one who comes in the host.
            self.seat = 1;
            Room.SetPlayerData(self);
            Room.OpenRoom();
            (room.started, room.supports, GlobalVars.EditMultiPlayRoomPassCode) = (false, null!, room.passCode);
            if (room.type == PhotonRoomData.RoomType.Tower) FlowNode_MP_MultiTowerUpdateRoom.MoveTo(room, Math.Min(room.floor + 1, Hub.GetMTChallengeFloor()));
            else Room.SetRoomData(room);
        }
        foreach (var gone in Room.StartedPlayers.Where(static one => !one.data.isSupportAI && !Room.GetCurrentRoomPlayerList().Exists(one.IsEqual)))
            NotifyList.Push(LocalizedText.Get("sys.ROOM_WITHOUT", gone.data.playerName));
        (GlobalVars.ResumeMultiplayPlayerID, GlobalVars.ResumeMultiplaySeatID, GlobalVars.SelectedMultiPlayRoomComment) = (0, 0, room.comment);
        Room.SetPlayerRejoin();
        ActivateOutputLinks(10);
    }
}

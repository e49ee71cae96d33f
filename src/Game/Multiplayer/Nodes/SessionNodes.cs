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

[Pin(PIN_IN_DISCONNECT, "Disconnect", Input), Pin(PIN_OUT_SUCCESS, "Success", Output)]
public class FlowNode_MP_Disconnect : RoomNode
{
    public const int PIN_IN_DISCONNECT = 0, PIN_OUT_SUCCESS = 10;

    public override void OnActivate(int pinID)
    {
        Room.Disconnect();
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

[Pin(PIN_IN_RESET, "Reset", Input), Pin(PIN_OUT_DONE, "Done", Output)]
public class FlowNode_MP_Reset : RoomNode
{
    public const int PIN_IN_RESET = 1, PIN_OUT_DONE = 11;

    public override void OnActivate(int pinID)
    {
        Room.Reset();
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUT_IS_IN_ROOM, "Is in Room", Output), Pin(PIN_OUT_IS_NOT_IN_ROOM, "Is Not in Room", Output)]
public class FlowNode_MP_IsInRoom : RoomNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_IS_IN_ROOM = 101, PIN_OUT_IS_NOT_IN_ROOM = 102;

    public override void OnActivate(int pinID) => ActivateOutputLinks(PhotonManager.IsInRoom ? PIN_OUT_IS_IN_ROOM : PIN_OUT_IS_NOT_IN_ROOM);
}

[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_IsRoomHost : RoomNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 100, PIN_OUT_NO = 101;

    public override void OnActivate(int pinID) => ActivateOutputLinks(Room.IsHost() ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Whoever sees a battle end closes the room, also when the host is back in it already.</summary>
[Pin(PIN_IN_REOPEN, "部屋オープン", Input), Pin(PIN_OUT_DONE, "完了", Output)]
public class FlowNode_MP_ReopenRoom : RoomNode
{
    public const int PIN_IN_REOPEN = 1, PIN_OUT_DONE = 10;

    public override void OnActivate(int pinID)
    {
        if (Room.GetCurrentRoom() is { open: false } && Room.IsHost()) Room.OpenRoom();
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_TEST, "Test", Input), Pin(PIN_OUT_ALLOWED, "Allowed", Output)]
[Pin(PIN_OUT_DENIED, "Denied", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_IsAllowedAuto : RoomNode
{
    public const int PIN_IN_TEST = 1, PIN_OUT_ALLOWED = 10, PIN_OUT_DENIED = 11, PIN_OUT_FAILURE = 100;

    public override void OnActivate(int pinID) => ActivateOutputLinks(RoomData is { } room ? room.autoAllowed ? PIN_OUT_ALLOWED : PIN_OUT_DENIED : PIN_OUT_FAILURE);
}

[Pin(PIN_IN_COOP, "Coop", Input), Pin(PIN_IN_VERSUS, "Versus", Input), Pin(PIN_IN_TOWER, "Tower", Input)]
[Pin(PIN_IN_RANK_MATCH, "RankMatch", Input), Pin(PIN_OUT_DONE, "Out", Output)]
public class FlowNode_MP_SelectRoomType : RoomNode
{
    public const int PIN_IN_COOP = 1, PIN_IN_VERSUS = 2, PIN_IN_TOWER = 3, PIN_IN_RANK_MATCH = 4, PIN_OUT_DONE = 11;

    public override void OnActivate(int pinID)
    {
        GlobalVars.SelectedMPRoomType = (PhotonRoomData.RoomType)(pinID - PIN_IN_COOP);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_TEST, "Test", Input), Pin(PIN_OUT_COOP, "Coop", Output), Pin(PIN_OUT_VERSUS, "Versus", Output)]
[Pin(PIN_OUT_TOWER, "Tower", Output), Pin(PIN_OUT_RANK_MATCH, "RankMatch", Output)]
public class FlowNode_MP_WhatRoomType : RoomNode
{
    public const int PIN_IN_TEST = 1, PIN_OUT_COOP = 11, PIN_OUT_VERSUS = 12, PIN_OUT_TOWER = 13, PIN_OUT_RANK_MATCH = 14;

    public override void OnActivate(int pinID) => ActivateOutputLinks(PIN_OUT_COOP + (int)GlobalVars.SelectedMPRoomType);
}

[Pin(PIN_IN_READY, "Ready", Input), Pin(PIN_IN_WAIT, "Wait", Input), Pin(PIN_IN_EDIT, "Edit", Input), Pin(PIN_IN_SELECT_FLOOR, "Select Floor", Input)]
[Pin(PIN_OUT_CHANGE_TO_READY, "Change to Ready", Output), Pin(PIN_OUT_CHANGE_TO_WAIT, "Change to Wait", Output)]
[Pin(PIN_OUT_CHANGE_TO_EDIT, "Change to Edit", Output), Pin(PIN_OUT_CHANGE_TO_SELECT_FLOOR, "Change to Select floor", Output)]
public class FlowNode_MP_Ready : RoomNode
{
    public const int PIN_IN_READY = 1, PIN_IN_WAIT = 2, PIN_IN_EDIT = 3, PIN_IN_SELECT_FLOOR = 11;
    public const int PIN_OUT_CHANGE_TO_READY = 101, PIN_OUT_CHANGE_TO_WAIT = 102, PIN_OUT_CHANGE_TO_EDIT = 103, PIN_OUT_CHANGE_TO_SELECT_FLOOR = 104;

    public override void OnActivate(int pinID)
    {
        if (Self is null) return;
        var (state, output) = pinID switch
        {
            PIN_IN_READY => (PlayerState.Ready, PIN_OUT_CHANGE_TO_READY),
            PIN_IN_WAIT => (PlayerState.None, PIN_OUT_CHANGE_TO_WAIT),
            PIN_IN_EDIT => (PlayerState.Edit, PIN_OUT_CHANGE_TO_EDIT),
            _ => (PlayerState.FloorSelect, PIN_OUT_CHANGE_TO_SELECT_FLOOR),
        };
        Publish(state);
        ActivateOutputLinks(output);
    }
}

/// <summary>Hears a guest's two buttons, “I’m ready” and “Wait”: each lies where the other has just been clicked.</summary>
public class FlowNode_MP_ReadyButtons : FlowNode_MP_Ready
{
    /// <summary>In seconds. Whoever clicks again so soon still means the first.</summary>
    private const float SecondClick = 1;

    private (int Pin, float At) last = (0, float.NegativeInfinity);

    public override void OnActivate(int pinID)
    {
        if (pinID != last.Pin && Clock.UnscaledNow - last.At < SecondClick) return;
        last = (pinID, Clock.UnscaledNow);
        base.OnActivate(pinID);
    }
}

/// <summary>Shows the others the player's party as it is now.</summary>
[Pin(PIN_IN_UPDATE, "Update", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_UpdateSelfPlayer : RoomNode
{
    public const int PIN_IN_UPDATE = 1, PIN_OUT_SUCCESS = 11, PIN_OUT_FAILURE = 12;

    public override void OnActivate(int pinID)
    {
        if (Self is { } before)
        {
            var now = Create(before.photonPlayerID, before.seat);
            now.UpdateUnitPlacement(false);
            Room.SetPlayerData(now);
        }
        ActivateOutputLinks(Self is null ? PIN_OUT_FAILURE : PIN_OUT_SUCCESS);
    }
}

[Pin(PIN_IN_CHECK_START, "Check Black List", Input), Pin(PIN_OUT_EXIST, "Is Exist", Output), Pin(PIN_OUT_NOT_EXIST, "Not Exist", Output)]
public class FlowNode_MP_CheckBlackListInRoom : RoomNode
{
    public const int PIN_IN_CHECK_START = 1, PIN_OUT_EXIST = 101, PIN_OUT_NOT_EXIST = 102;

    public override void OnActivate(int pinID) => ActivateOutputLinks(Room.IsConnected && Blocked.Any() ? PIN_OUT_EXIST : PIN_OUT_NOT_EXIST);
}

[Pin(PIN_IN_KICK, "ブロックリストをキック", Input), Pin(PIN_OUT_DONE, "完了", Output)]
public class FlowNode_KickBlockListMember : RoomNode
{
    public const int PIN_IN_KICK = 10, PIN_OUT_DONE = 1010;

    public override void OnActivate(int pinID)
    {
        foreach (var player in Blocked) Room.KickPlayer(player);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_UPDATE, "Update", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_UpdateRoomSettings : RoomNode
{
    public const int PIN_IN_UPDATE = 1, PIN_OUT_SUCCESS = 11, PIN_OUT_FAILURE = 12;

    public override void OnActivate(int pinID)
    {
        if (!Room.IsHost() || RoomData is not { } room || GlobalVars.EditMultiPlayRoomComment is not { } comment || !MyMsgInput.isLegal(comment))
        {
            ActivateOutputLinks(PIN_OUT_FAILURE);
            return;
        }
        (room.passCode, room.comment, GlobalVars.SelectedMultiPlayRoomComment) = (GlobalVars.EditMultiPlayRoomPassCode ?? "", comment, comment);
        Room.SetRoomData(room);
        FlowNode_MP_API_CoopMakeRoom.SavedComment = comment;
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Back from a battle, the room is made ready for the next.</summary>
[Pin(PIN_IN_EXEC, "Exec", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_AutoRejoinRoom : RoomNode
{
    public const int PIN_IN_EXEC = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 11;

    public override void OnActivate(int pinID)
    {
        if (RoomData is not { } room || Blocked.Any())
        {
            ActivateOutputLinks(PIN_OUT_FAILURE);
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
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/*
 * Turns flow pins into room calls for the common tower: one node creates, joins or resumes a room,
 * the other lets the host move or lock it. Both read their input from GlobalVars, so the room
 * name, quest, floor and pass code must be set before a pin fires.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(PIN_IN_CREATE_TOWER, "Create Tower", Input), Pin(PIN_IN_JOIN_TOWER, "Join Tower", Input), Pin(PIN_IN_JOIN_RANDOM_TOWER, "Join Tower Random", Input)]
[Pin(PIN_IN_RESUME_TOWER, "Resume Tower", Input)]
public class FlowNode_MP_JoinTower : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_TOWER = 1, PIN_IN_JOIN_TOWER = 2, PIN_IN_JOIN_RANDOM_TOWER = 3, PIN_IN_RESUME_TOWER = 4;

    public override void OnActivate(int pinID)
    {
        string room = SelectedMultiPlayRoomName ?? "";
        // Without a tower quest this pin falls through to the next check, which fails as well and
        // ends in IllegalQuest.
        if (pinID == PIN_IN_JOIN_TOWER && Hub.FindQuest(SelectedQuestID) is { IsMultiTower: true })
        {
            Run(Join(room.Length > 0 && Room.JoinDirectRoom(room, PhotonPlayerData.Create(), false))); // the room knows its floor
            return;
        }
        // Creating, random joining and resuming need a real floor: the quest must have a map, and
        // its parameters supply tower_id and floor.
        if (Hub.FindQuest(SelectedQuestID) is not { IsMultiTower: true, map.Count: > 0 } quest || Hub.GetMTFloorParam(quest.iname) is not { } floor)
        {
            Run([IllegalQuest()]);
            return;
        }
        if (pinID == PIN_IN_CREATE_TOWER)
        {
            Run(Create(player => Room.CreateRoom(quest.playerNum, room, PhotonManager.LobbyType.Tower, PhotonRoomData.Create()!, player, floor.tower_id, floor.floor, uid: player.UID)));
            return;
        }
        var self = PhotonPlayerData.Create();
        // An empty room name stops the chain before any room call is made.
        Run(Join(pinID == PIN_IN_JOIN_RANDOM_TOWER
            ? Room.JoinTowerRoomRandom(self, floor.tower_id, floor.floor, self.UID)
            : room.Length > 0 && Room.CanResumeMultiTower() && Room.JoinDirectRoom(room, self, ResumeMultiplayPlayerID != 0)));
    }
}

/// <summary>The host moves the room to another floor, or locks it.</summary>
[Pin(PIN_IN_UPDATE_FLOOR, "Update Floor", Input), Pin(PIN_IN_UPDATE_PASS, "Update Pass", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public class FlowNode_MP_MultiTowerUpdateRoom : RoomNode
{
    public const int PIN_IN_UPDATE_FLOOR = 1, PIN_IN_UPDATE_PASS = 2, PIN_OUT_SUCCESS = 101, PIN_OUT_FAILURE = 102;

    public override void OnActivate(int pinID)
    {
        if (!Room.IsHost() || RoomData is not { } room)
        {
            ActivateOutputLinks(PIN_OUT_FAILURE);
            return;
        }
        // The pass code "0" stands for an unlocked room.
        if (pinID == PIN_IN_UPDATE_PASS) Room.UpdateRoomLock(EditMultiPlayRoomPassCode != "0");
        else MoveTo(room, SelectedMultiTowerFloor);
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }

    public static void MoveTo(PhotonRoomData room, int floor)
    {
        (room.floor, SelectedMultiTowerFloor) = (floor, floor);
        // Floor 12 of tower T gives T_12, which has to be the iname of that floor's quest, as
        // joining looks the floor up by it.
        SelectedQuestID = room.questIname = $"{SelectedMultiTowerID}_{floor}";
        Room.SetRoomData(room);
        Room.UpdateRoomFloor(floor);
    }
}

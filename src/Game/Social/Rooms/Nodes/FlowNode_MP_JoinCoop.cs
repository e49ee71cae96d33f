/*
 * Creates or joins a room, waits for the join to settle, and seats the player, ending with the pin
 * that tells the outcome. FlowNode_MP_JoinCoop checks the quest and sends the request; Await then
 * yields null while there is something to wait for, and a pin number once it is decided. TakeSeat
 * picks the seat, compares battle versions, publishes the player's data and copies the room's
 * settings into the globals.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Puts the player into a room and onto a seat. A mode says how it asks for the room.</summary>
[Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output), Pin(PIN_OUT_FAILURE_IN_LOBBY, "Failure in Lobby", Output)]
[Pin(PIN_OUT_ILLEGAL_QUEST, "Illegal Quest", Output), Pin(PIN_OUT_FAILURE_FULL_MEMBER, "Failure Full Member", Output)]
[Pin(PIN_OUT_FAILURE_BATTLE_VERSION, "Failure Battle Ver", Output)]
public abstract class FlowNode_MP_JoinRoom_base : RoomNode
{
    public const int PIN_OUT_SUCCESS = 8000, PIN_OUT_FAILURE = 9002, PIN_OUT_FAILURE_IN_LOBBY = 9003, PIN_OUT_ILLEGAL_QUEST = 9004;
    public const int PIN_OUT_FAILURE_FULL_MEMBER = 9005, PIN_OUT_FAILURE_BATTLE_VERSION = 9006;

    /// <param name="asked">Whether the request went out.</param>
    protected IEnumerable<int?> Await(bool asked, bool creates)
    {
        while (asked && Room.CurrentState == PhotonManager.State.JoiningRoom) yield return null;
        if (!PhotonManager.IsInRoom)
        {
            // Outside the lobby, or after a creation that was sent, this is 9002. Still in the
            // lobby, a sent join gives 9005 if the room was full; the rest, such as a request that
            // never went out, gives 9003.
            yield return Fail(!Room.IsInLobby || asked && creates ? PIN_OUT_FAILURE
                : asked && Room.LastError == PhotonManager.ErrorCause.RoomIsFull ? PIN_OUT_FAILURE_FULL_MEMBER : PIN_OUT_FAILURE_IN_LOBBY);
        }

        // Who came first chooses first.
        while (PhotonManager.IsInRoom && ResumeMultiplaySeatID < 1 &&
            Others.Any(static one => one.data.seat < 1 && one.photonPlayerID < Room.GetSelfPlayerParameter()!.photonPlayerID)) yield return null;
        // Reached once everyone with a lower id has a seat, at once when resuming with a known
        // seat, or when the room was lost during the wait; so TakeSeat looks for the room again.
        yield return TakeSeat();
    }

    protected int Fail(int pin)
    {
        PhotonManager.SendTracewell($"{GetType().Name}:{pin}", PhotonManager.CreateSendTracewellMessage("Create/Join Room Failure.", Room.LastError, Room.LastReturnCode));
        // These two pins cut the connection; the other failures leave it up, so the player can try
        // another room.
        if (pin is PIN_OUT_FAILURE or PIN_OUT_FAILURE_BATTLE_VERSION) Room.Disconnect();
        return pin;
    }

    private int TakeSeat()
    {
        if (Room.GetCurrentRoom() is not { data: { } room } place || Room.GetSelfPlayerParameter() is not { } self) return Fail(PIN_OUT_FAILURE);
        // A resuming player gets the old seat back. Anyone else gets the lowest free one: with
        // seats 1 and 3 taken of 4, that is 2. FirstOrDefault gives 0 when none is free, which the
        // next check turns into a failure.
        int seat = ResumeMultiplaySeatID > 0 ? ResumeMultiplaySeatID
            : Enumerable.Range(1, place.playerCountMax).Except(Others.Select(static one => one.data.seat)).FirstOrDefault();
        if (seat == 0) return Fail(PIN_OUT_FAILURE);
        if (!PhotonManager.IsVersionCheckOff && room.btlver != (Hub.BattleVersion ?? "")) return Fail(PIN_OUT_FAILURE_BATTLE_VERSION);
        (self.data.photonPlayerID, self.data.seat) = (self.photonPlayerID, seat);
        self.data.UpdateUnitPlacement(true);
        // Id and seat must be filled in before this, because players with higher ids wait in Await
        // until they see a seat of at least 1 here.
        Room.SetPlayerData(self.data);
        (SelectedMultiPlayHiSpeed, SelectedMultiPlayBtlSpeed, SelectedPvPPlayBtlSpeed) = (room.btlSpd > 1, room.btlSpd, room.btlSpd);
        (SelectedMultiPlayAutoAllowed, SelectedMultiPlayRoomName) = (room.autoAllowed, place.name);
        return PIN_OUT_SUCCESS;
    }
}

[Pin(PIN_IN_CREATE_COOP, "Create Coop", Input), Pin(PIN_IN_JOIN_COOP, "Join Coop", Input)]
public class FlowNode_MP_JoinCoop : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_COOP = 1, PIN_IN_JOIN_COOP = 2;

    /// <summary>
    /// A pin other than the create pin counts as a join. A join without a room name is not sent,
    /// and Await then goes straight to its failure.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        // The quest must be a co-op one with at least one map; otherwise no request goes out.
        if (Hub.FindQuest(SelectedQuestID) is not { IsMultiCoop: true, map.Count: > 0 } quest) Run([Fail(PIN_OUT_ILLEGAL_QUEST)]);
        else if (pinID == PIN_IN_CREATE_COOP)
            Run(Await(Room.CreateRoom(quest.playerNum, SelectedMultiPlayRoomName, PhotonManager.LobbyType.Coop, PhotonRoomData.Create()!, PhotonPlayerData.Create()), true));
        else
            Run(Await(!string.IsNullOrEmpty(SelectedMultiPlayRoomName) && Room.JoinDirectRoom(SelectedMultiPlayRoomName, PhotonPlayerData.Create(), ResumeMultiplayPlayerID != 0), false));
    }
}

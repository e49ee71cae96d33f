/*
 * Carries a create or join request through to a seat: Create or Join hands over to Enter, which
 * waits while the room is being joined, then State_DecideSeat waits for its turn and TakeSeat
 * claims and publishes the seat. The steps yield null to wait a frame and a pin to finish; they
 * count on a yielded pin ending the run, so no return follows it. A resuming player brings its
 * seat in ResumeMultiplaySeatID and skips the queue.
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

    /// <summary>Whoever leaves the hall while a room is on its way would stay there unseen, and keep others waiting. A battle has started its room by then.</summary>
    protected override void OnDestroy()
    {
        // A current room that is still null counts as not started, so a join under way is cut off
        // too.
        if (PhotonManager.GetInstanceIfInitialized() is { } room && room.GetCurrentRoom() is not { start: true }) room.Disconnect();
    }

    /// <summary>Waits for a room that the player makes.</summary>
    /// <param name="ask">Whether the request went out.</param>
    protected IEnumerable<int?> Create(Func<PhotonPlayerData, bool> ask)
    {
        var player = PhotonPlayerData.Create();
        if (GameLoop.IsLate) yield return null;
        foreach (int? step in Enter(ask(player), Failure)) yield return step;
    }

    /// <summary>Waits for somebody else's room.</summary>
    protected IEnumerable<int?> Join(bool asked) => Enter(asked, () => Room.LastError == PhotonManager.ErrorCause.RoomIsFull ? FailureFullMember() : FailureJoin());

    protected int Failure() => Fail(nameof(Failure), PIN_OUT_FAILURE);

    /// <summary>In the lobby, another room can be asked for.</summary>
    protected int FailureJoin() => Fail(nameof(FailureJoin), Room.IsInLobby ? PIN_OUT_FAILURE_IN_LOBBY : PIN_OUT_FAILURE);

    protected int FailureFullMember() => Fail(nameof(FailureFullMember), PIN_OUT_FAILURE_FULL_MEMBER);

    protected int IllegalQuest() => Fail(nameof(IllegalQuest), PIN_OUT_ILLEGAL_QUEST);

    private int FailureBattleVersion() => Fail(nameof(FailureBattleVersion), PIN_OUT_FAILURE_BATTLE_VERSION);

    private static bool BattleversionFind(PhotonRoomData room) => PhotonManager.IsVersionCheckOff || room.btlver == (Hub.BattleVersion ?? "");

    /// <summary>
    /// The turnedDown handler is called after the wait, so it reads LastError once the request has
    /// been settled. It decides just for a player who is back in the lobby; anyone else outside a
    /// room gets the plain failure.
    /// </summary>
    private IEnumerable<int?> Enter(bool asked, Func<int> turnedDown)
    {
        if (!asked) yield return FailureJoin();
        while (Room.CurrentState == PhotonManager.State.JoiningRoom) yield return null;
        if (!PhotonManager.IsInRoom) yield return Room.IsInLobby ? turnedDown() : Failure();

        foreach (int? step in State_DecideSeat()) yield return step;
    }

    /// <summary>Who came first chooses first.</summary>
    private IEnumerable<int?> State_DecideSeat()
    {
        // Of the players 3, 5 and 8, number 8 waits until 3 and 5 have seats, so newcomers don't
        // pick the same one. Leaving the room ends the wait.
        while (PhotonManager.IsInRoom && ResumeMultiplaySeatID < 1 &&
            Others.Any(static one => one.data.seat < 1 && one.photonPlayerID < Room.GetSelfPlayerParameter()!.photonPlayerID)) yield return null;
        yield return TakeSeat();
    }

    private int TakeSeat()
    {
        if (Room.GetCurrentRoom() is not { data: { } room } place || Room.GetSelfPlayerParameter() is not { } self) return Failure();
        // The lowest free seat: with four places and others on 1 and 3, that is 2. Players without
        // a seat hold a value below 1, which takes nothing from the range. A full room gives 0.
        int seat = ResumeMultiplaySeatID > 0 ? ResumeMultiplaySeatID
            : Enumerable.Range(1, place.playerCountMax).Except(Others.Select(static one => one.data.seat)).FirstOrDefault();
        if (seat == 0) return Failure();
        if (!BattleversionFind(room)) return FailureBattleVersion();
        (self.data.photonPlayerID, self.data.seat) = (self.photonPlayerID, seat);
        self.data.UpdateUnitPlacement(true);
        // Sent once seat and placement are both set, since the others' wait ends as soon as they
        // see the seat.
        Room.SetPlayerData(self.data);
        (SelectedMultiPlayHiSpeed, SelectedMultiPlayBtlSpeed, SelectedPvPPlayBtlSpeed) = (room.btlSpd > 1, room.btlSpd, room.btlSpd);
        (SelectedMultiPlayAutoAllowed, SelectedMultiPlayRoomName) = (room.autoAllowed, place.name);
        return PIN_OUT_SUCCESS;
    }

    private int Fail(string how, int pin)
    {
        PhotonManager.SendTracewell($"{GetType().Name}:{how}", PhotonManager.CreateSendTracewellMessage("Create/Join Room Failure.", Room.LastError, Room.LastReturnCode));
        // A full room, a failure in the lobby and an illegal quest keep the connection.
        if (pin is PIN_OUT_FAILURE or PIN_OUT_FAILURE_BATTLE_VERSION) Room.Disconnect();
        return pin;
    }
}

/*
 * Runs the start as a handshake over player states. After the host closes the room,
 * State_ClosedRoom has each player publish Start, State_StartGame exchanges and compares player
 * lists, and State_StartGameConfirm waits for StartConfirm from everybody before Leave gives the
 * success pin. Until that confirmation, a changed number of players or a differing list ends in
 * Reopen, which gives the failure pin. A resuming player skips the comparison. Yielding null waits
 * a frame, and a yielded pin is meant to end the run.
 */
using static VIDA.PhotonPlayerData;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Turns a room of ready players into a battle: the host closes it, and all make sure that they see the same players in it.</summary>
[NodeType("MultiPlay/Start")]
[Pin(PIN_IN_START_HOST, "Start Host", Input), Pin(PIN_IN_CLOSED_ROOM, "Closed Room", Input), Pin(PIN_IN_RESUME_START, "ResumeStart", Input)]
[Pin(PIN_IN_CALLED_OFF, "Called Off", Input)]
[Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_FAILURE, "Failure", Output)]
public partial class FlowNode_MP_Start : RoomNode
{
    public const int PIN_IN_START_HOST = 1, PIN_IN_CLOSED_ROOM = 2, PIN_IN_RESUME_START = 3, PIN_IN_CALLED_OFF = 4, PIN_OUT_SUCCESS = 101, PIN_OUT_FAILURE = 102;

    /// <summary>
    /// Support AIs are left out, so no wait depends on a state or message from them.
    /// </summary>
    private static IEnumerable<PhotonPlayerData> People => Room.GetCurrentRoomPlayerList().Select(static one => one.data).Where(static one => !one.isSupportAI);

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_START_HOST) Run(State_StartHost());
        else if (pinID == PIN_IN_RESUME_START) Run(State_ResumeStart());
        else if (pinID == PIN_IN_CLOSED_ROOM) Run(State_ClosedRoom(Room.GetCurrentRoom()?.playerCount));
        else if (pinID == PIN_IN_CALLED_OFF) ActivateOutputLinks(Reopen()); // the server lets nobody set out who was left alone
    }

    private static IEnumerable<int?> State_StartHost()
    {
        if (RoomData is null || !Room.IsHost()) yield return PIN_OUT_FAILURE;
        // Each of the others must be exactly Ready; the host's own state isn't asked. If CloseRoom
        // fails, the room is opened again.
        yield return Others.All(static one => one.data.state == PlayerState.Ready) && Room.CloseRoom() ? PIN_OUT_SUCCESS : Reopen();
    }

    /// <summary>Waits until everybody knows of the start, and goes on with <see cref="State_StartGame"/>.</summary>
    private static IEnumerable<int?> State_ClosedRoom(int? count)
    {
        if (RoomData is null) yield return PIN_OUT_FAILURE;
        while (IsAsBefore(count) && People.Any(static one => one.state != PlayerState.Start))
        {
            // Some players may already be at Start while others are still Ready, so both are
            // allowed; for anything else the host calls the start off.
            if (Room.IsHost() && Others.Any(static one => one.data.state is not (PlayerState.Ready or PlayerState.Start))) yield return Reopen();
            if (Self!.state != PlayerState.Start) Publish(PlayerState.Start);
            yield return null;
        }
        if (!IsAsBefore(count)) yield return Reopen();
        foreach (int? step in State_StartGame(count)) yield return step;
    }

    /// <summary>Everybody compares what they see of the room with what the others see, and goes on with <see cref="State_StartGameConfirm"/>.</summary>
    private static IEnumerable<int?> State_StartGame(int? count)
    {
        var sendData = SendCheck();
        // Seeded with the own list, so HasAll waits just for the others.
        Dictionary<int, PlayerListCheckData?> receiveList = new() { [sendData.senderPlayerID] = sendData };
        while (IsAsBefore(count) && !HasAll(receiveList)) yield return null;
        // An unreadable message is held as null and never equals the own list, so it calls the
        // start off too.
        if (!IsAsBefore(count) || !receiveList.Values.All(check => IsSame(check?.playerList, sendData.playerList))) yield return Reopen();
        // Saved before the confirmation, for State_ResumeStart to load should the player have to
        // come back.
        Room.SaveStartingPlayers();
        Publish(PlayerState.StartConfirm);
        foreach (int? step in State_StartGameConfirm()) yield return step;
    }

    private static IEnumerable<int?> State_StartGameConfirm()
    {
        while (PhotonManager.IsInRoom && People.Any(static one => one.state == PlayerState.Start)) yield return null;
        // Nobody is at Start any more, but someone may have moved to another state, so all must be
        // at StartConfirm.
        yield return RoomData is not null && People.All(static one => one.state == PlayerState.StartConfirm) ? Leave() : Reopen();
    }

    private static IEnumerable<int?> State_ResumeStart()
    {
        if (RoomData is null) yield return PIN_OUT_FAILURE;
        Publish(PlayerState.StartConfirm);
        Room.StartedPlayers.Clear();
        Room.StartedPlayers.AddRange(Room.LoadStartingPlayers()?.players ?? Room.GetCurrentRoomPlayerList());
        Room.SetPlayerResume(GlobalVars.ResumeMultiplayPlayerID, GlobalVars.ResumeMultiplaySeatID);
        yield return Leave();
    }

    private static bool IsAsBefore(int? count) => Room.GetCurrentRoom() is { data: not null, start: true } room && room.playerCount == count;

    private static PlayerListCheckData SendCheck()
    {
        if (Room.IsHost())
        {
            RoomData!.started = true;
            Room.SetRoomData(RoomData);
        }
        // Ordered by seat, because IsSame compares the lists position by position and mustn't
        // depend on the order of the room's list.
        var check = new PlayerListCheckData
        {
            senderPlayerID = Room.GetSelfPlayerParameter()!.photonPlayerID,
            playerList = [.. Room.GetCurrentRoomPlayerList().Select(static one => one.data).OrderBy(static one => one.seat)],
        };
        Room.SendRoomMessage(GameUtility.Object2Binary(check), PhotonManager.SendEventCode.Sync);
        return check;
    }

    /// <summary>Anything else that waits is left over from the last battle.</summary>
    private static bool HasAll(Dictionary<int, PlayerListCheckData?> checks)
    {
        // Received lists stay in checks between frames, since Events is emptied after each look.
        foreach (var message in Room.Events.Where(static message => message.code == PhotonManager.SendEventCode.Sync))
            checks[message.photonPlayerID] = GameUtility.Binary2Object(out PlayerListCheckData? check, message.binary) ? check : null;
        Room.Events.Clear();
        return People.All(one => checks.ContainsKey(one.photonPlayerID));
    }

    /// <summary>
    /// Length is compared first, as Zip stops at the shorter list: three players against four would
    /// otherwise match on the first three.
    /// </summary>
    private static bool IsSame(PhotonPlayerData[]? theirs, PhotonPlayerData[] own) => theirs?.Length == own.Length && own.Zip(theirs).All(static two => two.First.IsSameAs(two.Second));

    private static int Leave()
    {
        (GlobalVars.SelectedQuestID, GlobalVars.SelectedFriendID) = (RoomData!.questIname, null);
        GlobalVars.SelectedSupport.Set(null);
        return PIN_OUT_SUCCESS;
    }

    /// <summary>
    /// The host alone touches the room, but everybody gets the failure pin, so callers can yield
    /// the result to end the run.
    /// </summary>
    private static int Reopen()
    {
        if (RoomData is not { } room || !Room.IsHost()) return PIN_OUT_FAILURE;
        Room.OpenRoom();
        room.started = false;
        Room.SetRoomData(room);
        return PIN_OUT_FAILURE;
    }
}

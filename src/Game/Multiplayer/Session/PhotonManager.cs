/*
 * Holds the connection to the room service and turns what arrives into state, errors and events.
 * StartConnect makes the client, Update takes its frames one by one, and Dispatch hands each to
 * the handler for its verb. Operations go out through Send and report a refusal through Fail.
 * Disconnect merely begins the end: client and CurrentState are reset in OnDisconnected, once
 * Update has seen that the client ended.
 */
using Jx;
using Vrn.Auth;

namespace VIDA;

/// <summary>
/// The way to the room service, and a mirror of what is there. Nothing here waits: an operation says whether it could ask, and
/// callers watch <see cref="CurrentState"/> and <see cref="LastError"/> for the outcome.
/// </summary>
public partial class PhotonManager : MonoSingleton<PhotonManager>
{
    public const string GAME_VERSION = "1.0";
    /// <summary>
    /// In milliseconds, so 30 seconds.
    /// </summary>
    public const int DisConnectTimeOut = 30000;

    private RoomClient? client;
    private bool isDispatching = true;
    /// <summary>
    /// True from Disconnect until OnDisconnected; it tells a requested end from a lost connection.
    /// </summary>
    private bool isClosing;

    public event Action? onDisconnected, onLeaveRoom, onChangeRoomProperty, onChangeRoomList;
    public event Action<PhotonPlayerParameter>? onJoinPlayer, onLeavePlayer, onChangePlayerProperty;

    /// <summary>
    /// The usual way is None, Connecting, InLobby, JoiningRoom, InRoom, LeavingRoom and back to
    /// InLobby. A refusal also leads to InLobby, and the end of the connection to None.
    /// </summary>
    public enum State { None, Connecting, InLobby, JoiningRoom, InRoom, LeavingRoom }

    public enum ErrorCause
    {
        None, Unknown, IllegalState, TimeOut, LostConnection, FullClients, DuplicatedRoomName, RoomIsFull, RoomIsNotExist, RoomIsClose, FailedRaiseEvent,
    }

    public enum LobbyType { Coop, VS, Tower, RankMatch }

    /// <summary>Asking this makes no manager.</summary>
    public static bool IsInRoom => GetInstanceIfInitialized() is { IsConnected: true, CurrentState: State.InRoom };

    public ErrorCause LastError { get; private set; }
    public short LastReturnCode { get; private set; }
    public State CurrentState { get; private set; }
    public bool IsRoomExitWait { get; set; }
    /// <summary>
    /// True from StartConnect on, even before the service has answered. While closing, both this
    /// and IsDisconnected are false.
    /// </summary>
    public bool IsConnected => client is not null && !isClosing;
    public bool IsDisconnected => client is null;
    public bool IsInLobby => IsConnected && CurrentState == State.InLobby;
    public bool IsRoomExit => IsInRoom || IsRoomExitWait;

    private static GameManager Hub => GameManager.Instance;

    public static void Log(string title, string message, bool includeRelease = false)
    {
        if (includeRelease || GameUtility.IsDebugBuild) EngineLog.Info($"{title}: {message}");
    }

    /// <summary>
    /// Success doesn't clear an error, so call this before an operation whose outcome is read from
    /// LastError.
    /// </summary>
    public void ResetLastError() => (LastError, LastReturnCode) = (ErrorCause.None, 0);

    public bool StartConnect(string? appID)
    {
        // Also refuses while an earlier connection is still closing, since the state returns to
        // None only in OnDisconnected.
        if (CurrentState != State.None) return Fail(ErrorCause.IllegalState);
        if (!Uri.TryCreate(Network.Host, UriKind.Absolute, out var server) || Session.DefaultSession?.AccessToken is not { } token) return Fail(ErrorCause.Unknown);
        client = new RoomClient(server, token, appID ?? "", GAME_VERSION, TimeSpan.FromMilliseconds(DisConnectTimeOut));
        (CurrentState, isClosing) = (State.Connecting, false);
        return true;
    }

    /// <summary>The state changes only when the service has said goodbye.</summary>
    public void Disconnect()
    {
        Events.Clear();
        // Nothing is open, so there is no goodbye to wait for.
        if (CurrentState == State.None) return;
        (selfPlayer, isClosing) = (null, true);
        client?.Close();
    }

    public void Reset()
    {
        // Returns early when nothing is open, which is why selfPlayer is cleared once more below.
        // Reset doesn't wait for the goodbye either: the mirror is emptied now, and the state
        // follows later.
        Disconnect();
        (selfPlayer, IsRefreshRoomList) = (null, false);
        Forget();
        StartedPlayers.Clear();
        (GlobalVars.ResumeMultiplayPlayerID, GlobalVars.ResumeMultiplaySeatID) = (0, 0);
        Hub.ForgetCompany();
    }

    /// <summary>While this is off, what arrives waits.</summary>
    public void EnableKeepAlive(bool enable)
    {
        if (enable != isDispatching) Log("PhotonManager::KeepAlive", "Change to: " + enable);
        isDispatching = enable;
    }

    protected override void Initialize() => Objects.Keep(GameObject);

    protected override void Release() => client?.Close();

    protected override void Update()
    {
        // Both conditions are tested again for each frame, so a handler that turns dispatching off
        // stops the loop after its own frame. While closing, frames are still taken but dropped.
        while (isDispatching && client?.Take() is { } frame)
            if (!isClosing) Dispatch(frame);
        // Looked at after the waiting frames, so a last refusal is handled before the end. With
        // dispatching off, a lost connection goes unnoticed too.
        if (isDispatching && client?.End is { } end) OnDisconnected(end);
    }

    internal void Dispatch(RoomFrame frame)
    {
        // A verb without a case is ignored. Entered and ChangeMember must bring a member, since
        // the first one is read unchecked.
        switch (frame.Verb)
        {
            case RoomVerb.Welcome: OnConnectedToMaster(); break;
            case RoomVerb.JoinLobby: OnJoinedLobby(); break;
            case RoomVerb.Listing: OnRoomListUpdate(frame.Rooms ?? []); break;
            case RoomVerb.Refused: OnRefused(frame.Asked, (RoomRefusal)frame.Code); break;
            case RoomVerb.Joined: OnJoinedRoom(frame); break;
            case RoomVerb.Entered: OnPlayerEntered(frame.Members![0]); break;
            case RoomVerb.Gone: OnPlayerLeft(frame.Number); break;
            case RoomVerb.ChangeMember: OnPlayerPropertiesUpdate(frame.Members![0]); break;
            case RoomVerb.ChangeRoom: OnRoomPropertiesUpdate(frame); break;
            case RoomVerb.Leave: OnLeftRoom(); break;
            case RoomVerb.Raise: OnEvent(frame); break;
        }
    }

    private void OnDisconnected(RoomClient.Ending end)
    {
        // Remembered before the next line clears the flag.
        bool asked = isClosing;
        (client, isClosing, CurrentState) = (null, false, State.None);
        // SendRoomMessage disconnects and then sets FailedRaiseEvent; that cause survives the
        // goodbye it asked for. Another requested end gives Unknown, and an unasked one gets its
        // cause from the ending.
        if (!asked || LastError != ErrorCause.FailedRaiseEvent)
            LastError = asked ? ErrorCause.Unknown : end switch { RoomClient.Ending.TimedOut => ErrorCause.TimeOut, RoomClient.Ending.Crowded => ErrorCause.FullClients, _ => ErrorCause.Unknown };
        Log(nameof(PhotonManager), "Connected failed: " + end, includeRelease: true);
        // Last, so that a listener finds the state at None and may connect again. A requested end
        // raises no event.
        if (!asked) onDisconnected?.Invoke();
    }

    private void OnRefused(RoomVerb asked, RoomRefusal why)
    {
        (CurrentState, LastReturnCode) = (State.InLobby, (short)why);
        // The condition covers both NoSuchRoom and NoMatch: for a Join either gives
        // RoomIsNotExist, for a Create it falls through to Unknown.
        LastError = why switch
        {
            RoomRefusal.NameTaken => ErrorCause.DuplicatedRoomName,
            RoomRefusal.NoSuchRoom or RoomRefusal.NoMatch when asked != RoomVerb.Create => ErrorCause.RoomIsNotExist,
            RoomRefusal.Closed => ErrorCause.RoomIsClose,
            RoomRefusal.Full => ErrorCause.RoomIsFull,
            _ => ErrorCause.Unknown,
        };
        string what = asked switch { RoomVerb.Create => "Create room", RoomVerb.Join => "Join room", _ => "Join random room" };
        Log(nameof(PhotonManager), $"{what} fail: error => {why}", includeRelease: true);
    }

    /// <summary>
    /// False without a client. True means that the frame was accepted for sending, not that the
    /// service agreed.
    /// </summary>
    private bool Send(RoomFrame frame) => client?.Send(frame) == true;

    /// <summary>
    /// Returns false so that a caller can set the cause and give up in one expression.
    /// </summary>
    private bool Fail(ErrorCause cause)
    {
        LastError = cause;
        return false;
    }
}

using Jx;
using Vrn;
using Vrn.App.NetworkHelper;
using Vrn.Network;

namespace VIDA;

/// <summary>
/// The queue of requests to the game server, and what every screen asks about the connection: whether something is under way,
/// the last error, the server's time. A request stays at the head until its handler calls <see cref="RemoveAPI"/>.
/// </summary>
public sealed partial class Network : MonoSingleton<Network>
{
    public delegate void ResponseCallback(WWWResult www);

    public enum RequestResults
    {
        Success = 0,
        Failure = 1,
        Retry = 2,
        Back = 3,
        Timeout = 4,
        Maintenance = 5,
        VersionMismatch = 6,
        InvalidSession = 7,
        IllegalParam = 8,
        ServerNotify = 9,
        ServerNotifyAndGoToHome = 10,
        ServerNotifyAndReloadScene = 11,
    }

    public enum EConnectMode
    {
        Online = 0,
        Offline = 1,
    }

    public static RequestResults RequestResult = RequestResults.Success;

    /// <summary>How many seconds a blocking request may take. The window stands still meanwhile, mostly while it closes.</summary>
    public static float WEBAPI_TIMEOUT_SEC = 5;

    public static EConnectMode Mode = EConnectMode.Offline;

    private readonly List<WebAPI> mRequests = new(4);
    private WebAPI? mCurrentRequest;
    private int mTicket = 1;
    private bool mBusy;
    private bool mError;
    private bool mImmediateMode;
    private bool mIsMarkedBusy;

    /// <summary>Counts requests; every request text carries it.</summary>
    public static int TicketID { get => Instance.mTicket; set => Instance.mTicket = value; }

    public static bool IsBusy { get => Instance.mBusy || WebQueue.defaultQueue is { isRunning: true }; set => Instance.mBusy = value; }
    public static bool IsError { get => Instance.mError || VrncBridge.HasUnhandledTasks; set => Instance.mError = value; }
    public static bool IsConnecting => IsBusy || Instance.mRequests.Count > 0;
    public static bool IsImmediateMode => Instance.mImmediateMode;

    /// <summary>The request under way is one of those that never disturb the player.</summary>
    internal static bool IsPolling => Instance.mCurrentRequest is { IsPoll: true };

    /// <summary>One of those comes before or after something for which the player waits.</summary>
    internal static bool IsPollingMeanwhile => Instance.mIsMarkedBusy && Instance.mRequests.Exists(static request => request.IsPoll);

    /// <summary>Whether it tells of missions besides.</summary>
    internal static bool CarriesMissions => Instance.mCurrentRequest?.body is not { } body || body.Contains("progs\"", StringComparison.OrdinalIgnoreCase);

    /// <summary>The server understood and said no, as it would again.</summary>
    internal static bool IsRefused => IsError && ErrCode > EErrCode.Success;

    internal static bool IsAskingQuietly => Instance.mCurrentRequest is { IsQuiet: true };

    public static void RequestAPI(WebAPI api, bool highPriority = false)
    {
        DebugUtility.Log("Request WebAPI: " + Host + api.name);
        var requests = Instance.mRequests;
        requests.Insert(highPriority ? 0 : requests.Count, api);
        MarkBusy();
    }

    /// <summary>Ends the request that was last sent. Every handler of an answer calls this once.</summary>
    public static void RemoveAPI()
    {
        VrncBridge.Reset();
        var self = Instance;
        if (self.mImmediateMode)
        {
            self.mImmediateMode = false;
            return;
        }
        if (self.mRequests.Count == 0)
        {
            DebugUtility.LogWarning("Instance.mRequestsVrn.Count <= 0");
            return;
        }
        self.mRequests.Remove(self.mCurrentRequest!);
        self.mCurrentRequest = null;
        MarkBusy();
    }

    /// <summary>Sends a request and waits for it. One that nobody completed may take the normal way after all.</summary>
    public static void RequestAPIImmediate(WebAPI api, bool autoRetry)
    {
        var self = Instance;
        self.mImmediateMode = true;
        VrncBridge.SendImmediate(api);
        if (!self.mImmediateMode) return;
        self.mImmediateMode = false;
        if (!autoRetry) return;
        self.mTicket--;
        ResetError();
        RequestAPI(api, highPriority: true);
    }

    public static void Reset()
    {
        var self = Instance;
        self.mTicket = 1;
        self.mRequests.Clear();
        self.mIsMarkedBusy = false;
        VrncBridge.Reset();
    }

    public static void ResetError() => IsError = MenteCheckFlag = false;

    /// <summary>Has the failed requests sent again.</summary>
    public static void SetRetry() => VrncBridge.Retry();

    /// <summary>Takes the SDK's answer: keeps error and server time, then hands it to whoever asked.</summary>
    public static void ConnectingResponse(WebResponse response, ResponseCallback? callback)
    {
        ErrCode = response.ErrorCode;
        ErrMsg = response.ErrorMessage;
        IsError = ErrCode != EErrCode.Success;
        if (IsError) MultiMessage = response.MultiLanguage_Message;
        if (TellsOfCrash(ErrMsg))
        {
            ErrCode = EErrCode.Unknown;
            ErrMsg = MessageOf(EErrCode.Unknown);
        }
        else if (ErrCode == EErrCode.Failed) ErrMsg = Unreached;
        else if (IsError) ErrMsg = MessageOf(ErrCode);
        bool isRefused = ErrCode == EErrCode.IllegalParam && callback is not null; // who asked may know a way back
        if (!isRefused && FlowNode_Network.HasCommonError(response.Result))
        {
            if (RequestResult >= RequestResults.ServerNotify && callback?.Target is FlowNode_Network node && node) node.OnNotice();
            return;
        }
        if (callback is null) return;
        SetServerTime(response.ServerTime);
        bool mayBeBehind = IsRefused && !IsPolling && !IsAskingQuietly && !IsImmediateMode;
        var hub = mayBeBehind && GameManager.GetInstanceIfInitialized() is { mHasLoggedIn: true } player ? player : null;
        int recounts = hub?.Recounts ?? 0;
        try
        {
            callback(response.Result);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            FlowNode_Network.Failed(); // or the request would be sent again for ever
        }
        if (response.Mail is var (undated, dated, teaching)) GameManager.GetInstanceIfInitialized()?.Player.CountMail(undated, dated, teaching);
        if (hub?.Recounts == recounts) hub.Recount();
    }

    /// <summary>Hands a failure to whoever polled, and lets all other requests go on. False if it was no poll that failed.</summary>
    internal static bool EndPoll()
    {
        if (Instance.mCurrentRequest is not { IsPoll: true, callback: { } callback }) return false;
        VrncBridge.Reset();
        SetServerMetaDataAsError();
        callback(new WWWResult(""));
        WebQueue.defaultQueue?.Pause(false);
        return true;
    }

    protected override void Initialize()
    {
        Reset();
        Objects.Keep(GameObject);
    }

    protected override void Update()
    {
        if (IsBusy || IsError || IsForceBusy || mRequests.Count == 0) return;
        var head = mRequests[0];
        if (head.reqtype == WebAPI.RequestType.REQ_STREAM) StartTask(Connecting(head));
        else ConnectingVrn(head);
    }

    private void ConnectingVrn(WebAPI api)
    {
        mTicket++;
        mError = false;
        ErrCode = EErrCode.Success;
        mCurrentRequest = api;
        VrncBridge.Send(api, silent: false);
    }

    private static void MarkBusy()
    {
        var self = Instance;
        bool isBusy = self.mRequests.Exists(static request => !request.IsQuiet);
        if (isBusy == self.mIsMarkedBusy) return;
        self.mIsMarkedBusy = isBusy;
        if (isBusy) CriticalSection.Enter(CriticalSections.Network);
        else CriticalSection.Leave(CriticalSections.Network);
    }

    /// <summary>The program around the client says so before that starts.</summary>
    public static Hosting Hosting
    {
        get;
        set
        {
            field = value;
            HostingChanged?.Invoke();
        }
    } = Hosting.Operated;

    /// <summary>The player has let friends in.</summary>
    public static event Action? HostingChanged;

    internal static bool IsAtFriends => Hosting == Hosting.AtFriends;

    /// <summary>Says why the friend's game lets nobody in, if it is there and doesn't.</summary>
    public static Func<string?>? Refusal { get; set; }

    internal static string Unreached => Refusal?.Invoke() ?? LocalizedText.Get(IsAtFriends ? "embed.FRIEND_AWAY" : "embed.NETWORKERR");

    /// <summary>What the server said of the present error, or else what the game knows of its code.</summary>
    public static string ErrorText => string.IsNullOrEmpty(ErrMsg) ? MessageOf(ErrCode) : ErrMsg;

    /// <summary>A server that breaks down may answer with the line of its status instead of a code.</summary>
    internal static bool TellsOfCrash(string? message) => message?.Contains("500 Internal", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Codes without words of their own get those for any request that can't be granted.</summary>
    internal static string MessageOf(EErrCode code) =>
        LocalizedText.Get($"errorcode.{(int)code}_MESSAGE", out bool known) is var words && known ? words : LocalizedText.Get($"errorcode.{(int)EErrCode.IllegalParam}_MESSAGE");
}

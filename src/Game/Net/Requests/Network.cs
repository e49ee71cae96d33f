using Jx;

namespace VIDA;

/// <summary>
/// The queue of requests to the game server, and what every screen asks about the connection: whether something is under way,
/// the last error, the server's time.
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
    public static EConnectMode Mode = EConnectMode.Offline;

    private readonly List<WebAPI> mRequests = new(4);
    private int mTicket = 1;
    private bool mError;
    private EErrCode mErrCode = EErrCode.Success;
    private string mErrMsg;

    /// <summary>Counts requests; every request text carries it.</summary>
    public static int TicketID { get => Instance.mTicket; set => Instance.mTicket = value; }
    public static bool IsError { get => Instance.mError; set => Instance.mError = value; }
    public static EErrCode ErrCode { get => Instance.mErrCode; set => Instance.mErrCode = value; }

    /// <summary>The text for the last error, in the player's language.</summary>
    public static string ErrMsg { get => Instance.mErrMsg; set => Instance.mErrMsg = value; }

    public static bool IsConnecting => Instance.mRequests.Count > 0;

    public static void RequestAPI(WebAPI api, bool highPriority = false) =>
        Instance.mRequests.Insert(highPriority ? 0 : Instance.mRequests.Count, api);

    protected override void Initialize() => Objects.Keep(GameObject);
}

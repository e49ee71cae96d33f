namespace VIDA;

/// <summary>The identity of this installation, which the hub keeps for everybody.</summary>
public partial class GameManager
{
    private const int AuthSeed = 0x5445;

    /// <summary>The advertising identifier, or a fresh one where the platform has none.</summary>
    public static string deviceID = "";

    public MyGUID? mMyGuid;

    /// <summary>A player has signed in during this run.</summary>
    public bool mHasLoggedIn;

    /// <summary>How this account stands to the maker's branded one, and where that is linked.</summary>
    public ReqDravoAuth.eAuthStatus AuthStatus;
    public string? DravoAuthHost;

    public string? DeviceId => mMyGuid?.device_id;
    public string? SecretKey => mMyGuid?.secret_key;
    public string? UdId => mMyGuid?.udid;
    public bool IsDeviceId => DeviceId is not null;

    public static string GetIDFA() => deviceID;

    public static void SetDeviceID(string id)
    {
        DebugUtility.Log(">>>>>>>>>>>>>>>>>>>> GameManager: SetDeviceID" + deviceID);
        deviceID = id;
    }

    public bool InitAuth() => (mMyGuid ??= new MyGUID()).Init(AuthSeed, deviceID);

    public void SaveAuth(string device) => SaveAuth(device, SecretKey);

    public void SaveAuth(string device, string? secretKey)
    {
        mMyGuid!.SaveAuth(AuthSeed, secretKey, device, UdId);
        if (!mMyGuid.IsStored) Troubles.Note(Trouble.PlayerUnsaved);
    }

    public void SaveAuthWithKey(string device, string secretKey)
    {
        mMyGuid!.SetSecretKey(secretKey);
        SaveAuth(device);
    }

    public void ResetAuth()
    {
        mMyGuid!.ResetCache();
        Network.SessionID = "";
    }
}

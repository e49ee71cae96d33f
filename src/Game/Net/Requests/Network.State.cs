using Vrn;
using Vrn.DOM.Json;
using Environment = Vrn.App.Environment;

namespace VIDA;

public partial class Network
{
    /// <summary>The production servers. The program lays the address of its own server over them at start.</summary>
    public static readonly string DefaultHost = "https://api.tessaril.example/";
    public static readonly string AlternateHost = "https://api2.tessaril.example/";
    public static readonly string DefaultDLHost = DefaultHost;
    public static readonly string DefaultSiteHost = "https://www.tessaril.example/";
    public static readonly string DefaultNewsHost = DefaultSiteHost;
    public static string OfficialUrl = "https://www.tessaril.example/official";

    private static string? _updatedMasterDigest, _updatedQuestDigest, _updatedEnvFlg2;

    private EErrCode mErrCode = EErrCode.Success;
    private string? mErrMsg;
    private bool mMenteCheckFlag, mRetry, mNoVersion, mForceBusy, mAbort;
    private bool mIndicator = true;
    private string mSessionID = "", mVersion = "", mAssets = "", mAssetsEx = "";
    private string mDefaultHostConfigured = DefaultHost;
    private MultiLanguage_Message? mMultiLanguage_Message;

    public static EErrCode ErrCode { get => Instance.mErrCode; set => Instance.mErrCode = value; }

    /// <summary>The text for the last error, in the player's language.</summary>
    public static string? ErrMsg { get => Instance.mErrMsg; set => Instance.mErrMsg = value; }

    /// <summary>The next requests ask whether the server is under maintenance.</summary>
    public static bool MenteCheckFlag { get => Instance.mMenteCheckFlag; set => Instance.mMenteCheckFlag = value; }

    public static bool IsRetry { get => Instance.mRetry; set => Instance.mRetry = value; }

    /// <summary>Whether the player may see that something is under way.</summary>
    public static bool IsIndicator { get => Instance.mIndicator; set => Instance.mIndicator = value; }

    /// <summary>The server doesn't know this version of the program.</summary>
    public static bool IsNoVersion { get => Instance.mNoVersion; set => Instance.mNoVersion = value; }

    /// <summary>Holds all requests back.</summary>
    public static bool IsForceBusy { get => Instance.mForceBusy; set => Instance.mForceBusy = value; }

    public static bool Aborted { get => Instance.mAbort; set => Instance.mAbort = value; }
    public static string SessionID { get => Instance.mSessionID; set => Instance.mSessionID = value; }
    public static string Version { get => Instance.mVersion; set => Instance.mVersion = value; }
    public static string AssetVersion { get => Instance.mAssets; set => Instance.mAssets = value; }
    public static string AssetVersionEx { get => Instance.mAssetsEx; set => Instance.mAssetsEx = value; }

    /// <summary>What the server says about its maintenance.</summary>
    public static MultiLanguage_Message? MultiMessage
    {
        get => Instance.mMultiLanguage_Message;
        set
        {
            DebugUtility.Log("setting iInstance.mMultiLanguage_Message");
            Instance.mMultiLanguage_Message = value;
        }
    }

    public static Environment GetEnvironment => SDK.Configuration.GetEnv<Environment>();
    public static Environment.EnvironmentFlagBit GetEnvironmentFlagBitSafely => GetEnvironment.EnvironmentFlag;
    public static string? Host => GetEnvironment.ServerUrl;
    public static string? DLHost => GetEnvironment.DLHost;
    public static string? SiteHost => GetEnvironment.SiteHost;
    public static string? NewsHost => GetEnvironment.NewsHost;
    public static string? Pub => GetEnvironment.Pub;
    public static string? PubU => GetEnvironment.PubU;

    // A digest can be renewed during a run, but not given to a server that has none.
    public static string? MasterDigest
    {
        get => _updatedMasterDigest ?? GetEnvironment.MasterDigest;
        set => Renew(ref _updatedMasterDigest, GetEnvironment.MasterDigest, value);
    }

    public static string? QuestDigest
    {
        get => _updatedQuestDigest ?? GetEnvironment.QuestDigest;
        set => Renew(ref _updatedQuestDigest, GetEnvironment.QuestDigest, value);
    }

    public static string? EnvFlg2
    {
        get => _updatedEnvFlg2 ?? GetEnvironment.EnvFlg2;
        set => Renew(ref _updatedEnvFlg2, GetEnvironment.EnvFlg2, value);
    }

    /// <summary>The error for which the game stops. Its window opens later, when requests that were waiting have brought codes of their own.</summary>
    internal static (EErrCode Code, string? Text, MultiLanguage_Message? Told) StoppedBy { get; private set; }

    internal static void KeepError() => StoppedBy = (ErrCode, ErrMsg, MultiMessage);

    public static void SetDefaultHostConfigured(string host) => Instance.mDefaultHostConfigured = host;
    public static string GetDefaultHostConfigured() => Instance.mDefaultHostConfigured;
    public static void SetServerMaintainenceMessage(MultiLanguage_Message? msg) => MultiMessage = msg;

    public static void SetServerMetaDataAsError() => SetServerMetaDataAsError(EErrCode.Failed, Unreached);

    public static void SetServerMetaDataAsError(EErrCode code, string? message)
    {
        ErrCode = code;
        ErrMsg = message;
        IsError = true;
        MultiMessage = null; // it told of an earlier one
    }

    public static void SetServerInvalidDeviceError() => SetServerMetaDataAsError(EErrCode.Authorize, LocalizedText.Get("sys.AUTHORIZEERR"));
    public static void SetServerSessionExpired() => SetServerMetaDataAsError(EErrCode.DmmSessionExpired, LocalizedText.Get("embed.DMM_EXPIRED"));

    private static void Renew(ref string? renewed, string? own, string? value)
    {
        if (!string.IsNullOrEmpty(own)) renewed = value;
    }

    /// <summary>A message in several languages. Servers only send English.</summary>
    public sealed class MultiLanguage_Message(Document answer)
    {
        public string English = answer.Root.GetValueByPointer("/multi_msg/en", "") ?? "";
        public string French = "", German = "", Spanish = "";
    }
}

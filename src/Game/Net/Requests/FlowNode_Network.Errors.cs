using static VIDA.Network;

namespace VIDA;

public partial class FlowNode_Network
{
    public enum PredefinedGlobalEvents
    {
        REFRESH_COIN_STATUS = 0,
        REFRESH_GOLD_STATUS = 1,
        UNLOAD_MENU = 2,
        ERROR_NETWORK = 3,
        BACK_NETWORK = 4,
        MAINTENANCE_NETWORK = 5,
        REFRESH_PLAYER_STATUS = 6,
        ERROR_APP_QUIT = 7,
        VERSION_MISMATCH_NETWORK = 8,
        SERVER_NOTIFY = 9,
    }

    public const string RetryWindowPrefabPath = "e/UI/NetworkRetryWindow";

    /// <summary>Deals with errors that every screen treats alike; true if this was one.</summary>
    public static bool HasCommonError(WWWResult www)
    {
        if (!IsError || IsPolling) return false;
        DebugUtility.LogError("NetworkError: " + (ErrCode is EErrCode.Failed or EErrCode.TimeOut ? $"{ErrCode} : {ErrMsg}" : www.text));
        if (TellsOfCrash(ErrMsg))
        {
            Failed();
            return true;
        }
        VIDA_InputField.ResetInput();
        switch (ErrCode)
        {
            case EErrCode.Unknown or EErrCode.AssetVersion or EErrCode.IllegalParam: Failed(); break;
            case EErrCode.Version: Version(); break;
            case EErrCode.NoVersionDbg or EErrCode.NoVersion:
                IsNoVersion = true;
                Version();
                break;
            case EErrCode.NoSID or EErrCode.OrvauthNoSid: SessionID(); break;
            case EErrCode.Maintenance: Maintenance(); break;
            case EErrCode.Failed or EErrCode.TimeOut: Retry(); break;
            case EErrCode.ServerNotify or EErrCode.ServerNotifyAndGoToHome or EErrCode.ServerNotifyAndReloadScene: ServerNotify(ErrCode); break;
            case EErrCode.ReturnForceTitle: Relogin(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Whether the server can never grant the request. Whoever asked tells the player, and goes <see cref="Back"/>.</summary>
    public static bool IsSenseless => IsError && !IsPolling && ErrCode == EErrCode.IllegalParam;

    /// <summary>Shows the reason of the present error, which <see cref="Back"/> leaves to whoever goes back. What the game has asked by itself needs no words.</summary>
    public static void TellWhy()
    {
        if (!IsAskingQuietly) UIUtility.SystemMessage(ErrorText, null, systemModal: true);
    }

    public static void Failed()
    {
        if (!IsError) (ErrCode, ErrMsg, MultiMessage) = (EErrCode.Unknown, null, null); // the answer was good, but the game can't use it
        EndUnlessImmediate(RequestResults.Timeout, PredefinedGlobalEvents.ERROR_NETWORK);
    }

    public static void TimeOut() => EndUnlessImmediate(RequestResults.Timeout, null);
    public static void Maintenance() => EndUnlessImmediate(RequestResults.Maintenance, PredefinedGlobalEvents.MAINTENANCE_NETWORK);
    public static void Version() => EndUnlessImmediate(RequestResults.VersionMismatch, PredefinedGlobalEvents.VERSION_MISMATCH_NETWORK);
    public static void SessionID() => End(RequestResults.InvalidSession, PredefinedGlobalEvents.ERROR_NETWORK);
    public static void IllegalParam() => End(RequestResults.IllegalParam, null);
    public static void ErrorAppQuit() => End(RequestResults.InvalidSession, PredefinedGlobalEvents.ERROR_APP_QUIT);

    public static void Relogin()
    {
        if (GameManager.GetInstanceIfInitialized() is { mHasLoggedIn: true } hub) hub.mRelogin = true;
        SessionID();
    }

    public static void ServerNotify(EErrCode code)
    {
        ReturnRiders();
        End(code switch
        {
            EErrCode.ServerNotifyAndReloadScene => RequestResults.ServerNotifyAndReloadScene,
            EErrCode.ServerNotifyAndGoToHome => RequestResults.ServerNotifyAndGoToHome,
            _ => RequestResults.ServerNotify,
        }, PredefinedGlobalEvents.SERVER_NOTIFY);
    }

    /// <summary>Gives the request up. Whoever hears of it can still read the error.</summary>
    public static void Back()
    {
        RequestResult = RequestResults.Back;
        if (IsImmediateMode) return;
        ReturnRiders();
        RemoveAPI();
        Raise(PredefinedGlobalEvents.BACK_NETWORK);
        ResetError();
    }

    /// <summary>Ends a refused request without a word.</summary>
    public static void Forget()
    {
        ReturnRiders();
        RemoveAPI();
        ResetError();
    }

    /// <summary>For screens that ask without a node and can do without the answer: they stay as they are after a refusal, which is told.</summary>
    public static void BackOrRetry()
    {
        if (!IsRefused)
        {
            Retry();
            return;
        }
        TellWhy();
        Back();
    }

    /// <summary>For what the game asks by itself: a refusal goes without a word. True if the request has ended.</summary>
    public static bool ForgetOrRetry()
    {
        if (!IsRefused)
        {
            Retry();
            return false;
        }
        Forget();
        return true;
    }

    /// <summary>Keeps the request and asks the player whether to try again.</summary>
    public static void Retry()
    {
        if (IsRefused)
        {
            Failed(); // it would be refused for ever
            return;
        }
        RequestResult = RequestResults.Retry;
        if (IsImmediateMode) return;
        if (!IsError) SetServerMetaDataAsError(); // the answer made no sense; without an error the request would go out again behind the window
        CloseWebView();
        if (Resources.Load<GameObject>(RetryWindowPrefabPath) is not { } template)
        {
            DebugUtility.LogError($"The window {RetryWindowPrefabPath} is missing.");
            return;
        }
        var window = Objects.Copy(template).Get<NetworkRetryWindow>()!;
        window.Delegate = RetryEvent;
        window.Body = ErrMsg;
    }

    public static void RetryEvent(bool retry)
    {
        if (retry)
        {
            ResetError();
            SetRetry();
            return;
        }
        RemoveAPI();
        ResetError();
        FlowNode_LoadScene.LoadBootScene();
    }

    public static void CloseWebView() => GlobalEvent.Invoke("WEBVIEW_DELETE", 1);

    // A blocking request's caller decides what to do itself.
    private static void EndUnlessImmediate(RequestResults result, PredefinedGlobalEvents? notice)
    {
        if (IsImmediateMode) RequestResult = result;
        else End(result, notice);
    }

    private static void End(RequestResults result, PredefinedGlobalEvents? notice)
    {
        RequestResult = result;
        RemoveAPI();
        ResetError();
        if (notice is not { } e) return;
        KeepError();
        Raise(e);
    }

    // The server took nothing of a refused request, so neither the missions that rode along.
    private static void ReturnRiders()
    {
        if (IsError && !IsPolling && GameManager.GetInstanceIfInitialized() is { } hub && (CarriesMissions || !hub.HasRiders)) hub.ServerSyncTrophyExecUndo();
    }

    private static void Raise(PredefinedGlobalEvents e) => GlobalEvent.Invoke(e.ToString());
}

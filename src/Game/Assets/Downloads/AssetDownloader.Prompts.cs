/*
 * Holds the dialogs around a download, in two styles. The popups return at once and report through
 * mDLPopupStatus, on which InternalDownloadAssets waits as long as it is Waiting. The coroutines
 * instead yield until their window is answered, gone or out of time, and then call a listener.
 * After a failure, ConfirmRetry and ConfirmRetryUnmanaged put WhyStopped into a retry window,
 * whose answer either starts the work again or loads the boot scene.
 */
using System.Collections;

namespace VIDA;

// What the player is told and asked around a download.
public partial class AssetDownloader
{
    private const int PromptPriority = 99;

    // The disk was at fault, and looking after the connection won't help.
    private static bool mStorageFailed;

    /// <summary>Asks for leave to download what is queued.</summary>
    public static void StandardDLPopup() => UIUtility.ConfirmBox(SizePrompt, static _ => mDLPopupStatus = DownloadPopupStatus.Accepted,
        static _ => StandardDLCancelPopup(), systemModal: true, systemModalPriority: PromptPriority);

    /// <summary>
    /// Going on leads back to StandardDLPopup without touching mDLPopupStatus, so a waiting
    /// download keeps waiting while the player moves between the two boxes.
    /// </summary>
    public static void StandardDLCancelPopup() => UIUtility.ConfirmBox("Are you sure you want to cancel download and return to titlescreen?", static _ =>
    {
        // A refusal also releases the wait in InternalDownloadAssets, which then runs to its end
        // without fetching.
        mDLPopupStatus = DownloadPopupStatus.Refused;
        FlowNode_LoadScene.LoadBootScene();
    }, static _ => StandardDLPopup(), systemModal: true, systemModalPriority: PromptPriority, yesText: "To the title", noText: "Go on");

    /// <summary>Whether sizes are asked for before anything is fetched: never, since they are shown with what is queued.</summary>
    public static bool IsEnableShowSizeBeforeDownloading(bool usePlayerPrefs) => false;

    /// <summary>Tells how much is queued and waits for the player, or for so many seconds.</summary>
    public static IEnumerator StartConfirmDownloadContent(Action<GameObject?>? okEventListener, Action? timeoutEventListener, float timeoutSec)
    {
        // An empty queue counts as agreement, with no window shown.
        if (!HasRequests)
        {
            okEventListener?.Invoke(null);
            yield break;
        }
        // Timed only with both a listener and a positive time. CheckUpdates passes null and 0 and
        // so waits for as long as the window stands.
        var (answered, isTimed) = (false, timeoutEventListener is not null && timeoutSec > 0);
        string message = LocalizedText.Get("embed.CONFIRM_BEFORE_DOWNLOAD_ASSETS_OK_ONLY", InMegabytes(CalcDownloadSize()));
        if (isTimed) message += " " + LocalizedText.Get("embed.DOWNLOAD_PATIENCE", timeoutSec);
        var window = EmbedSystemMessage.Create(message, _ => answered = true);
        // Infinity less a frame's time is still infinity, so an untimed wait can't run out.
        double left = isTimed ? timeoutSec : double.PositiveInfinity;
        while (!answered && window.Exists() && left > 0)
        {
            left -= Clock.UnscaledDelta;
            yield return null;
        }
        if (window.Exists()) Objects.Destroy(window.GameObject);
        // An answer wins even in the frame in which the time runs out, and a window that closed
        // with time left counts as a yes. Only silence until left reaches 0 leads to the timeout.
        if (answered || left > 0) okEventListener?.Invoke(null);
        else timeoutEventListener?.Invoke();
    }

    /// <summary>Fetches what is queued, if anything is, under a window that tells how far it is.</summary>
    public static IEnumerator DownloadInWindow()
    {
        if (isDone) yield break;
        StartDownload(checkUpdates: false);
        ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        while (!isDone) yield return null;
        ProgressWindow.Close();
    }

    /// <summary>
    /// Worked out anew for each box, so it shows the queue as it stands then. Unmanaged files
    /// aren't part of this figure, unlike that of CalcDownloadSize.
    /// </summary>
    private static string SizePrompt => LocalizedText.Get("Download.DOWNLOAD_PROMPT_MESSAGE", CurrentQueueSize);

    private static void AskForDownload()
    {
        // Set first, because each branch below has to replace it, at once or from a callback,
        // before the download moves on.
        mDLPopupStatus = DownloadPopupStatus.Waiting;
        if (!GameUtility.Config_ToggleDownloadPrompt.Value || currentQueueSize <= agreedSize) // a look for news brings none by itself
        {
            // Agreement is used up as it is spent: of 50 MB agreed, a queue of 30 MB leaves 20 MB
            // for the next. With prompts turned off the queue may exceed it, and Max then keeps it
            // at 0.
            agreedSize = Math.Max(0, agreedSize - currentQueueSize);
            mDLPopupStatus = DownloadPopupStatus.Accepted;
        }
        else if (GameManager.GetInstanceIfInitialized() is { } hub && (hub.IsRankMatch || hub.IsMultiVersus))
        {
            // The same number goes into the text and into the timer. When it runs out during a
            // ranked or versus match, silence is a refusal: the error is set, the connection
            // dropped and both match flags cleared.
            float patience = GameSettings.Instance.UlmyRankMatch_DownloadTimeout;
            UIUtility.TimedSystemMessage(LocalizedText.Get("Download.TIMEOUT_PROMPT_MESSAGE", CurrentQueueSize, patience),
                static _ => mDLPopupStatus = DownloadPopupStatus.Accepted, _ =>
                {
                    mDLPopupStatus = DownloadPopupStatus.Refused;
                    Instance.SetError(Network.EErrCode.TimeOut, "sys.DOWNLOAD_TIMEOUT_MESSAGE");
                    PhotonManager.Instance.Disconnect();
                    hub.IsRankMatch = hub.IsMultiVersus = false;
                }, systemModal: true, systemModalPriority: PromptPriority, timeoutIn: patience);
        }
        else
        {
            // Accepting is the only answer this message reports, and it has no time limit.
            UIUtility.SystemMessage(SizePrompt, static _ => mDLPopupStatus = DownloadPopupStatus.Accepted, systemModal: true, systemModalPriority: PromptPriority);
        }
    }

    /// <summary>
    /// Starts the whole coroutine anew with a run made for repetition, and mCoroutine then points
    /// to the new task.
    /// </summary>
    private IEnumerator ConfirmRetry(DownloadRun run) => AskToRetry(WhyStopped, () => mCoroutine = StartTask(InternalDownloadAssets(run.Again())));

    private IEnumerator ConfirmRetryUnmanaged() => AskToRetry(WhyStopped, StartDownloadUnmanagedData);

    /// <summary>
    /// The disk goes first, whatever state the connection is in, which matches the title that
    /// AskToRetry sets.
    /// </summary>
    private static string WhyStopped => mStorageFailed ? LocalizedText.Get("embed.DLERR_STORAGE") : Network.IsAtFriends ? Network.Unreached : LocalizedText.Get("embed.DLERR");

    /// <summary>
    /// Finishes when the window is up; the answer arrives later through its Delegate. Callers that
    /// depend on the answer have to wait for it themselves.
    /// </summary>
    private static IEnumerator AskToRetry(string why, Action again)
    {
        while (Network.IsConnecting) yield return null;
        if (EmbedDialogs.Make<NetworkRetryWindow>(FlowNode_Network.RetryWindowPrefabPath) is not { } window) yield break;
        window.Body = why;
        if (mStorageFailed) window.Trouble = "embed.DLERR_STORAGE_TITLE";
        window.Delegate = retry =>
        {
            Objects.Destroy(window.GameObject);
            if (retry) again();
            else FlowNode_LoadScene.LoadBootScene();
        };
    }
}

/*
 * Measures what a quest would need and gets the player's consent before any of it is fetched. A
 * quest's assets go into the real download queues through PrepareQuest, the size of those queues
 * is put into a question, and Emptying clears them again before the caller's listener runs. What
 * survives is agreedSize, which AskForDownload later spends so that the same bytes aren't asked
 * about twice. StartFileSizeRequest is a separate way to a size: it sends HEAD requests for the
 * addresses in m_FileSizeRequest. The coroutines need a task to run them, and the quest methods
 * start one on Instance.
 */
using System.Collections;

namespace VIDA;

// Asking before anything is fetched, with its size. Callers look at IsEnableShowSizeBeforeDownloading first.
public partial class AssetDownloader
{
    /// <summary>
    /// So many HEAD requests are in flight at once: 23 addresses go out as 10, 10 and 3 when none
    /// fails.
    /// </summary>
    private const int FileSizeRequestLimit = 10;

    /// <summary>
    /// An address leaves this list only when its request succeeded, so what is left after a round
    /// is what must be asked again.
    /// </summary>
    private static readonly List<string> m_FileSizeRequest = [];

    /// <summary>Asks until the player agrees.</summary>
    public static IEnumerator StartConfirmWindowYesNo(string msg)
    {
        // A window that vanishes without an answer leaves agreed false, so it is opened again too.
        for (bool agreed = false; !agreed;) yield return Ask(msg, yes => agreed = yes);
    }

    /// <summary>Without somebody to hear a refusal, the player is told that there is no way around it, and asked again.</summary>
    public static IEnumerator StartConfirmDownloadContentYesNo(Action<GameObject?>? okEventListener, Action<GameObject?>? cancelEventListener)
    {
        // Only queued bundles raise the question. With none, the loop is skipped and
        // okEventListener runs at once.
        bool agreed = !HasRequests;
        while (!agreed)
        {
            yield return Ask(LocalizedText.Get("embed.CONFIRM_BEFORE_DOWNLOAD_ASSETS", InMegabytes(CalcDownloadSize())), yes => agreed = yes);
            if (agreed) break;
            if (cancelEventListener is not null)
            {
                // Reached for a no and for a window that closed unanswered. okEventListener is not
                // called after this.
                cancelEventListener(null);
                yield break;
            }
            bool read = false;
            var notice = EmbedSystemMessage.Create(LocalizedText.Get("embed.MSG_MUST_DOWNLOAD_ASSET"), _ => read = true);
            while (!read && notice.Exists()) yield return null;
        }
        okEventListener?.Invoke(null);
    }

    /// <summary>
    /// The size in the question is that of the queues, so PrepareQuest has to finish before the
    /// question is put.
    /// </summary>
    public static void StartConfirmDownloadQuestContentYesNo(
        List<UnitData>? entryUnits, List<ItemData>? itemData, QuestParam questParam, Action<GameObject?>? okEventListener, Action<GameObject?>? cancelEventListener) =>
        Instance.StartTask(InTurn(PrepareQuest(entryUnits, itemData, questParam),
            StartConfirmDownloadContentYesNo(Emptying(okEventListener, forgetApproval: false), Emptying(cancelEventListener, forgetApproval: true))));

    public static void StartConfirmDownloadQuestContent(
        List<UnitData>? entryUnits, List<ItemData>? itemData, QuestParam questParam, Action<GameObject?>? okEventListener, Action? timeoutEventListener, float timeoutSec) =>
        Instance.StartTask(InTurn(PrepareQuest(entryUnits, itemData, questParam),
            StartConfirmDownloadContent(Emptying(okEventListener, forgetApproval: false), timeoutEventListener, timeoutSec)));

    /// <summary>Queues all that a battle of these units will show.</summary>
    public static IEnumerator PrepareQuest(List<UnitData>? entryUnits, List<ItemData>? itemData, QuestParam questParam)
    {
        // Loading takes frames, so it stays outside the approval scope. Inside the scope nothing
        // yields, and no other task can queue something while the flag is up.
        yield return BadStatusEffects.LoadQuestAssetEffects();
        using (new ApproveAssetDownloadScope())
        {
            DownloadUtility.PrepareInventoryAssets(itemData?.ToArray());
            entryUnits?.ForEach(static unit => DownloadUtility.DownloadUnit(unit, dlStatusEffects: true));
            DownloadUtility.PrepareQuestAllAssets(questParam, dsStatusEffects: true);
        }
        BadStatusEffects.UnloadEffects();
    }

    public static void AddFileSizeRequest(string url) => m_FileSizeRequest.Add(url);

    /// <summary>Asks the server how long the files are, some at a time. Those that fail are asked for again if the player likes.</summary>
    public IEnumerator StartFileSizeRequest(Action<long> completeAllReqeust)
    {
        long total = 0;
        while (m_FileSizeRequest.Count > 0)
        {
            // ToList matters: the query would otherwise make new HttpCall objects at each pass,
            // and those waited for wouldn't be those sent.
            var calls = m_FileSizeRequest.Take(FileSizeRequestLimit).Select(static url => new HttpCall("HEAD", url)).ToList();
            calls.ForEach(static call => call.Send());
            while (!calls.TrueForAll(static call => call.IsDone)) yield return null;
            foreach (var call in calls.Where(static call => call.Error is null))
            {
                // A reply without a readable length counts as 0 bytes but still leaves the list,
                // or the outer loop would ask for it without end.
                total += long.TryParse(call.Header("Content-Length"), out long length) ? length : 0;
                m_FileSizeRequest.Remove(call.Address);
            }
            // Read before the calls are disposed of, since it needs their errors.
            bool goOn = calls.TrueForAll(static call => call.Error is null);
            calls.ForEach(static call => call.Dispose());
            // AskToRetry returns once its window is up, not once it is answered, hence the wait
            // for goOn below.
            if (!goOn) yield return AskToRetry(Network.Unreached, () => goOn = true);
            while (!goOn) yield return null;
        }
        completeAllReqeust(total);
    }

    private IEnumerator ConfirmLists(DownloadRun run)
    {
        if (run.NewAssetList) AddFileSizeRequest(DownloadURL + Folder + FileAssetListName);
        if (run.NewUnmanagedList) AddFileSizeRequest(ExDownloadURL + FileUnManagedAssetListName);
        // The total serves this question only; Queue overwrites it with the size of the bundles.
        yield return StartFileSizeRequest(static total => totalDownloadSize = total);
        yield return ConfirmSize(totalDownloadSize);
    }

    private static IEnumerator ConfirmSize(long bytes)
    {
        if (bytes > 0) yield return StartConfirmWindowYesNo(LocalizedText.Get("embed.CONFIRM_BEFORE_DOWNLOAD_REQUIRED_ASSETS", InMegabytes(bytes)));
    }

    private static string InMegabytes(long bytes) => $"{Megabytes(bytes)}\u00A0MB";

    /// <summary>
    /// Ends on an answer or when the window is gone. In the second case hear isn't called, so
    /// callers have to start from "no".
    /// </summary>
    private static IEnumerator Ask(string question, Action<bool> hear)
    {
        bool answered = false;
        var window = EmbedWindowYesNo.Create(question, yes =>
        {
            answered = true;
            hear(yes);
        });
        window?.ShowDLCToggle();
        do yield return null;
        while (!answered && window.Exists());
    }

    // The queue was only filled to measure it; the battle queues for itself, and asks only for what comes on top.
    private static Action<GameObject?> Emptying(Action<GameObject?>? listener, bool forgetApproval) => dialog =>
    {
        // Must come before the clearing, which sets currentQueueSize to 0. After a yes to 30 MB, a
        // later queue of up to 30 MB passes AskForDownload without a prompt; after a refusal
        // nothing is remembered and the items lose their approval marks.
        agreedSize = forgetApproval ? 0 : currentQueueSize;
        ClearDownloadRequests(forgetApproval);
        listener?.Invoke(dialog);
    };

    /// <summary>
    /// Both iterators exist from the start, but the body of the second runs only when it is
    /// reached, so its look at HasRequests sees what the first has queued.
    /// </summary>
    private static IEnumerator InTurn(IEnumerator first, IEnumerator second)
    {
        yield return first;
        yield return second;
    }
}

/*
 * Runs a download node from its activation to one of its output pins. The download pin goes
 * straight to Fetch; the confirm pin first adds up what is missing and shows a box, whose answer
 * leads to Fetch or to the cancel pin. Fetch queues the assets, brings the texts up to date if
 * that hasn't happened yet, then downloads managed assets and after them those fetched by name.
 * Enabled stays set all the while, also while the box is open, and Finish clears it. The fields
 * must be set before activation, as the tasks read them while they run.
 */
using System.Collections;
using System.Diagnostics;

namespace VIDA;

/// <summary>Fetches groups of assets, and on the way brings texts up to date. Code drives it too: set the fields, activate <see cref="PIN_IN_DOWNLOAD"/>, wait while it is enabled.</summary>
[NodeType("System/DownloadAssets", DefaultNodeColor)]
[Pin(PIN_IN_DOWNLOAD, "Download", PinTypes.Input, 0)]
[Pin(PIN_IN_CONFIRM, "Confirm", PinTypes.Input, 1)]
[Pin(PIN_OUT_STARTED, "Download started", PinTypes.Output, 10)]
[Pin(PIN_OUT_COMPLETE, "Download complete", PinTypes.Output, 11)]
[Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 99)]
[Pin(PIN_OUT_CANCELLED, "Cancel", PinTypes.Output, 12)]
public partial class FlowNode_DownloadAssets : FlowNode
{
    public const int PIN_IN_DOWNLOAD = 0, PIN_IN_CONFIRM = 1;
    public const int PIN_OUT_STARTED = 10, PIN_OUT_COMPLETE = 11, PIN_OUT_ERROR = 99, PIN_OUT_CANCELLED = 100;
    /// <summary>
    /// Time that CollectMissing may work before it gives the frame back.
    /// </summary>
    private const int PatienceMs = 10;
    /// <summary>
    /// Set to "1" when the player agrees, and cleared in End whether the download worked or not.
    /// </summary>
    private const string PermitVariable = "IS_EXTERNAL_API_PERMIT";

    /// <summary>Asks the server what changed, instead of fetching only what is missing here.</summary>
    public bool UpdateFileList;

    public string[] AssetPaths = [], DownloadQuests = [], DownloadUnits = [], DownloadArtifacts = [];
    public DownloadAssets Download;

    /// <summary>Keys of what the player reads before, after, and when everything is there already.</summary>
    public string? ConfirmText, CompleteText, AlreadyDownloadText;

    /// <summary>
    /// AddTutorial may overwrite this while assets are queued.
    /// </summary>
    public bool ProgressBar;
    /// <summary>
    /// Goes straight to the complete pin while the tutorial is unfinished.
    /// </summary>
    public bool SkipIfTutIncomplete;

    /// <summary>Waits through errors, which the player is asked about; otherwise they end the node.</summary>
    public bool AutoRetry = true;

    /// <summary>
    /// Carries the missing assets from Confirm over the player's answer to AddAssets, which empties
    /// it.
    /// </summary>
    private List<AssetList.Item>? mQueue;

    /// <summary>
    /// With AutoRetry this stays false whatever happens, so the waiting loops go on through errors.
    /// </summary>
    private bool Failed => AssetDownloader.HasError && !AutoRetry;

    /// <summary>
    /// Tests the lowest bit: flags of 7 count as complete, 6 do not. Without a game manager the
    /// comparison is with null and gives false.
    /// </summary>
    internal static bool IsTutorialComplete => (GameManager.GetInstanceIfInitialized()?.Player.TutorialFlags & 1) == 1;

    public override void OnActivate(int pinID)
    {
        // A second activation during a run is ignored, so two tasks can't share the queue.
        if (pinID is not (PIN_IN_DOWNLOAD or PIN_IN_CONFIRM) || Enabled) return;
        // With nothing to download by, the node counts as complete at once and is never enabled.
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles.Value || (SkipIfTutIncomplete && !IsTutorialComplete))
        {
            ActivateOutputLinks(PIN_OUT_COMPLETE);
            return;
        }
        Enabled = true;
        StartTask(pinID == PIN_IN_CONFIRM ? Confirm() : Fetch());
    }

    /// <summary>Asks before everything is fetched that isn't here yet.</summary>
    private IEnumerator Confirm()
    {
        // Held over the whole search, which can take many frames, and left before the box opens.
        CriticalSection.Enter(CriticalSections.Default);
        mQueue = [];
        if (Download == DownloadAssets.Everything) yield return CollectMissing(mQueue);
        CriticalSection.Leave(CriticalSections.Default);
        // Widened before adding, since the total can pass the 2147483647 that an int holds.
        long size = mQueue.Sum(static item => (long)item.Size);
        if (size > 0)
        {
            string text = LocalizedText.Get(ConfirmText ?? "", GameUtility.ByteSizeToString(size, forceMB: true, ceiling: true));
            UIUtility.ConfirmBox(text, OnDownloadStart, OnDownloadCancel);
            // The task ends here but the node stays enabled; the box's two callbacks carry on.
            yield break;
        }
        // Nothing to fetch, so Fetch is skipped and with it the update of the texts.
        Tell(AlreadyDownloadText);
        Finish(PIN_OUT_COMPLETE);
    }

    private static IEnumerator CollectMissing(List<AssetList.Item> missing)
    {
        var watch = Stopwatch.StartNew();
        foreach (var item in AssetManager.AssetList.Assets)
        {
            if ((item.Flags & AssetBundleFlags.TutorialMovie) != 0) continue;
            if (!item.Exist) missing.Add(item);
            // Checked after each item that isn't a tutorial movie. Once 10 ms are used up, the
            // search rests until the next frame and the watch starts anew.
            if (watch.ElapsedMilliseconds < PatienceMs) continue;
            yield return null;
            watch.Restart();
        }
    }

    private void OnDownloadStart(GameObject? dialog)
    {
        FlowNode_Variable.Set(PermitVariable, "1");
        StartTask(Fetch());
        ActivateOutputLinks(PIN_OUT_STARTED);
    }

    private void OnDownloadCancel(GameObject? dialog) => Finish(PIN_OUT_CANCELLED);

    private IEnumerator Fetch()
    {
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        // The scope covers the queueing alone, including the frames it waits, and is closed before
        // the download starts.
        using (new AssetDownloader.ApproveAssetDownloadScope()) yield return AddAssets();
        if (!AssetDownloader.isDone && ProgressBar) ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        if (!AssetDownloader.HasDownloadedText)
        {
            AssetDownloader.StartTextDownload(UpdateFileList);
            while (!AssetDownloader.isComputed && !Failed) yield return WaitFor.EndOfFrame;
            // Without the texts the assets aren't started; End reports the error.
            if (Failed)
            {
                End();
                yield break;
            }
        }
        AssetDownloader.StartDownload(UpdateFileList, dispProgressBar: ProgressBar, autoUpdateProgressText: UpdateFileList);
        bool byName = AssetDownloader.HasUnManagedAssetRequest;
        // Worked out once before the wait, so that the end of the bar stays put while the sizes
        // loaded grow.
        int total = AssetDownloader.Megabytes(AssetDownloader.CalcDownloadSize());
        while (!AssetDownloader.isManagedAssetsDone && !Failed)
        {
            ProgressWindow.SetLoadProgress(AssetDownloader.Progress, AssetDownloader.CurrentDownloadSize, total);
            yield return WaitFor.EndOfFrame;
        }
        if (byName && !Failed) yield return FetchByName(total);
        End();
    }

    private IEnumerator FetchByName(int total)
    {
        // Uses the window of the first part again if it is still there, and opens a new one
        // otherwise.
        if (ProgressBar && ProgressWindow.IsInstance)
        {
            ProgressWindow.SetActiveWindow(true);
            ProgressWindow.SetActiveCompleteCount(true);
            ProgressWindow.SetAutoUpdateProgressText(false);
        }
        else if (ProgressBar)
        {
            ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        }
        AssetDownloader.StartDownloadUnmanagedData();
        while (!AssetDownloader.isUnManagedAssetsDone && !Failed)
        {
            // The total covers both parts, so their sizes are added: 80 managed and 10 by name
            // show as 90 of 120.
            ProgressWindow.SetLoadProgress(AssetDownloader.UnManagedProgress, AssetDownloader.CurrentDownloadSize + AssetDownloader.UnManagedCurrentDownloadSize, total);
            yield return WaitFor.EndOfFrame;
        }
        if (ProgressBar) ProgressWindow.Close();
    }

    private void End()
    {
        // Read before Reset, which may clear the error that the choice of pin depends on.
        bool failed = Failed;
        if (failed) AssetDownloader.Reset();
        else Tell(CompleteText);
        FlowNode_Variable.Set(PermitVariable, "");
        Finish(failed ? PIN_OUT_ERROR : PIN_OUT_COMPLETE);
    }

    private void Finish(int pinID)
    {
        // Cleared before the pin fires, so that a linked node can activate this one again at once.
        Enabled = false;
        ActivateOutputLinks(pinID);
    }

    private static void Tell(string? key)
    {
        if (!string.IsNullOrEmpty(key)) UIUtility.SystemMessage(LocalizedText.Get(key), null);
    }
}

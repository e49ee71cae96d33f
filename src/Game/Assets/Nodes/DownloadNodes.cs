/*
 * Nodes of a flow graph that clear downloads, wait for loading and keep the player's download
 * settings. A node acts in OnActivate on the input pin it knows, ignores other numbers, and passes
 * control on through ActivateOutputLinks. Those that answer at once do so within that call. The
 * waiting ones set Enabled and finish later, from a task or from Update, and then switch Enabled
 * off again. The choices are kept in PlayerPrefsUtility and GameUtility, so they outlast the node.
 */
using System.Collections;

namespace VIDA;

/// <summary>Deletes everything that was downloaded.</summary>
[NodeType("System/ClearCache", DefaultNodeColor)]
[Pin(PINID_CLEAR, "In", PinTypes.Input, 0)]
[Pin(PINID_OUT, "Out", PinTypes.Output, 0)]
[Pin(PINID_FINISHED, "Finished", PinTypes.Output, 0)]
public class FlowNode_ClearCache : FlowNode
{
    private const int PINID_CLEAR = 0, PINID_OUT = 100, PINID_FINISHED = 101;

    public override void OnActivate(int pinID)
    {
        // Enabled doubles as the mark of a running clear. A second signal is dropped, so the
        // critical section is entered once for the one Leave at the end of the task.
        if (pinID != PINID_CLEAR || Enabled) return;
        CriticalSection.Enter(CriticalSections.Default);
        Enabled = true;
        StartTask(ClearCacheAsync());
        // Goes out without waiting for the deletion; what needs an empty cache belongs behind
        // PINID_FINISHED.
        ActivateOutputLinks(PINID_OUT);
    }

    /// <summary>
    /// The order matters: downloads end first so that nothing writes into the cache, then the
    /// sounds let go of their files, then the bundles are closed, and only then are files deleted.
    /// The notice is loaded before UnloadAll, while the lists and bundles can still be used.
    /// </summary>
    private IEnumerator ClearCacheAsync()
    {
        var canvas = UIUtility.PushCanvas();
        if (AssetManager.Load<GameObject>("UI/ExecutingClearCache") is { } notice) Objects.Copy(notice, canvas.Transform);
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        // Open files can't be deleted everywhere.
        MySound.Instance.PrepareToClearCache();
        while (!MySound.Instance.IsReadyToClearCache()) yield return WaitFor.EndOfFrame;
        // Also forgets the file lists, so the next lookup reads them from disk again instead of
        // trusting entries for deleted files.
        AssetManager.UnloadAll();
        // The deletion runs in the background, and the task goes on only when it has ended. Sounds
        // come back after that, not before.
        yield return new BackgroundWork(AssetDownloader.ClearCache);
        MySound.RestoreFromClearCache();
        CriticalSection.Leave(CriticalSections.Default);
        if (canvas.Exists()) UIUtility.PopCanvas();
        Enabled = false;
        ActivateOutputLinks(PINID_FINISHED);
    }
}

/// <summary>Deletes the downloaded files of some groups.</summary>
[NodeType("System/DestroyAsset", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_DestroyAsset : FlowNode
{
    public AssetBundleFlags flags;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        AssetDownloader.DestroyAssetStart(flags);
        // Follows as soon as the call above returns; this node doesn't wait for anything itself.
        ActivateOutputLinks(1);
    }
}

/// <summary>Goes on once nothing was loading for a moment.</summary>
[NodeType("System/WaitAssets", DefaultNodeColor)]
[Pin(PINID_START, "Start", PinTypes.Input, 0)]
[Pin(PINID_FINISHED, "Finished", PinTypes.Output, 0)]
public class FlowNode_WaitAssets : FlowNode
{
    private const int PINID_START = 0, PINID_FINISHED = 10;
    private const float MIN_WAIT_TIME = 0.1f;

    private float mWaitTime;

    public override void OnActivate(int pinID)
    {
        // Another start during the wait begins the full time again.
        if (pinID == PINID_START) (Enabled, mWaitTime) = (true, MIN_WAIT_TIME);
    }

    protected override void Update()
    {
        // Any asynchronous load in AssetManager sets the time back to the full 0.1 seconds, so a
        // short gap between two loads doesn't count as the end. With idle frames of 0.03 seconds
        // it goes 0.07, 0.04, 0.01, -0.02 and fires on the fourth. Unscaled time is used, so
        // slowing the game doesn't stretch the wait. Downloads aren't counted by IsLoading.
        mWaitTime = AssetManager.IsLoading ? MIN_WAIT_TIME : mWaitTime - Clock.UnscaledDelta;
        if (mWaitTime > 0) return;
        Enabled = false;
        ActivateOutputLinks(PINID_FINISHED);
    }
}

/// <summary>Waits for what the background download of this tutorial step brings.</summary>
[NodeType("System/CheckBGDL", DefaultNodeColor)]
[Pin(PIN_IN_BEGIN_CHECK, "Begin Check", PinTypes.Input, 0)]
[Pin(PIN_IN_IS_ENABLED, "BG Dl enabled?", PinTypes.Input, 0)]
[Pin(PIN_OUT_FINISHED, "Background DL Finished", PinTypes.Output, 10)]
[Pin(PIN_OUT_ENABLED, "Background DL Enabled", PinTypes.Output, 10)]
[Pin(PIN_OUT_DISABLED, "Background DL Disabled", PinTypes.Output, 10)]
public class FlowNode_BackgroundDLFinished : FlowNode
{
    public const int PIN_IN_BEGIN_CHECK = 0, PIN_IN_IS_ENABLED = 1, PIN_OUT_FINISHED = 10, PIN_OUT_ENABLED = 11, PIN_OUT_DISABLED = 12;

    public bool check;

    /// <summary>
    /// Without asset bundles there is nothing to wait for, and the downloader isn't even asked.
    /// </summary>
    private static bool IsComplete => !GameUtility.Config_UseAssetBundles.Value || BackgroundDownloader.Instance.IsCurrentStepComplete;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_IS_ENABLED)
        {
            ActivateOutputLinks(BackgroundDownloader.Instance.IsEnabled ? PIN_OUT_ENABLED : PIN_OUT_DISABLED);
        }
        else if (pinID == PIN_IN_BEGIN_CHECK)
        {
            DebugUtility.LogWarning("Starting check");
            // A step that is complete already answers within this call; otherwise Update asks
            // again until it is.
            if (IsComplete) ActivateOutputLinks(PIN_OUT_FINISHED);
            else check = Enabled = true;
        }
    }

    protected override void Update()
    {
        if (!check || !IsComplete) return;
        // Cleared before the output fires, so that a graph leading back to this node can start a
        // new check without having it wiped out afterwards.
        check = Enabled = false;
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}

/// <summary>Switches downloads on for the tutorial, once.</summary>
[NodeType("System/Enable Tutorial Download", DefaultNodeColor)]
[Pin(0, "Enable", PinTypes.Input, 0)]
[Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_EnableDownload : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // The four settings change together, and only while this one is on. Since it is switched
        // off here, later passes leave the others as they are. The output fires in both cases.
        if (GameUtility.Config_InternalGameplayUlmy.Value)
        {
            GameUtility.Config_InternalGameplayUlmy.Value = false;
            GameUtility.Config_TutorialDownloads.Value = true;
            GameUtility.Config_UseAssetBundles.Value = true;
            GameUtility.Config_UseLocalData.Value = false;
        }
        ActivateOutputLinks(10);
    }
}

/// <summary>Lets the tutorial's question about downloads come only once on a device.</summary>
[NodeType("System/CheckDownloadPopup", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 0)]
[Pin(PIN_OUT_SHOW, "Show Popup", PinTypes.Output, 1)]
[Pin(PIN_OUT_SKIP, "Skip Popup", PinTypes.Output, 2)]
public class FlowNode_CheckDownloadPopup : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_SHOW = 1, PIN_OUT_SKIP = 2;

    private const string Asked = "TUT_DOWNLOAD_POPUP_FLAG";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        bool first = PlayerPrefsUtility.GetInt(Asked) == 0;
        // Noted before the popup shows, whatever the player answers there: the first check leads
        // to PIN_OUT_SHOW, later ones to PIN_OUT_SKIP as long as the flag is kept.
        PlayerPrefsUtility.SetInt(Asked, 1);
        ActivateOutputLinks(first ? PIN_OUT_SHOW : PIN_OUT_SKIP);
    }
}

/// <summary>
/// Sends the graph on by AssetManager.UseDLC, which reads true whatever was assigned, so the way
/// leads through PIN_OUTPUT_TRUE.
/// </summary>
[NodeType("VIDA/CheckUseDLC", DefaultNodeColor)]
[Pin(PIN_INPUT_START_CHECK, "Check", PinTypes.Input, 101)]
[Pin(PIN_OUTPUT_TRUE, "True", PinTypes.Output, 1001)]
[Pin(PIN_OUTPUT_FALSE, "False", PinTypes.Output, 1002)]
public class FlowNode_CheckUseDLC : FlowNode
{
    private const int PIN_INPUT_START_CHECK = 101, PIN_OUTPUT_TRUE = 1001, PIN_OUTPUT_FALSE = 1002;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_START_CHECK) ActivateOutputLinks(AssetManager.UseDLC ? PIN_OUTPUT_TRUE : PIN_OUTPUT_FALSE);
    }
}

/// <summary>Keeps the choice whether the world is downloaded.</summary>
[NodeType("VIDA/SaveUseDLC", DefaultNodeColor)]
[Pin(PIN_INPUT_SAVE, "Save", PinTypes.Input, 101)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1001)]
public class FlowNode_SaveUseDLC : FlowNode
{
    private const int PIN_INPUT_SAVE = 101, PIN_OUTPUT_END = 1001;

    public int NewValue;
    public bool IsWritePrefs = true;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_SAVE) return;
        // The setter discards the value; what lasts of the choice is the number written to the
        // preferences below.
        AssetManager.UseDLC = NewValue > 0;
        if (IsWritePrefs)
        {
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_USE_DLC, NewValue, true);
            // Only an entry that exists is overwritten, with the same number as the choice. A
            // player without one doesn't get it here.
            if (PlayerPrefsUtility.HasKey(PlayerPrefsUtility.PREFS_KEY_TUTORIAL_CLEARED)) PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_TUTORIAL_CLEARED, NewValue, true);
        }
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}

/// <summary>Reads that choice; whoever played before has made it.</summary>
[NodeType("VIDA/InitUseDLC", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 101)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1001)]
public class FlowNode_InitUseDLC : FlowNode
{
    private const int PIN_INPUT_START = 101, PIN_OUTPUT_END = 1001;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_START) return;
        // The default of -1 tells "never chosen" from a saved 0, which is a choice and must not be
        // replaced.
        int saved = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_USE_DLC, -1);
        if (saved >= 0)
        {
            AssetManager.UseDLC = saved > 0;
        }
        else
        {
            GameManager.Instance.InitAuth();
            AssetManager.UseDLC = GameManager.Instance.IsDeviceId;
            // Stores what the getter says, which is true, so 1 is written and the next start takes
            // the branch above.
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_USE_DLC, AssetManager.UseDLC ? 1 : 0, true);
        }
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}

/*
 * Downloads tutorial assets in numbered steps while the game goes on. StartBackgroundDownload
 * turns the name of a step into the number required and starts Download, which queues the assets,
 * waits for them and records the number reached. If more was required meanwhile, Finish starts the
 * next round. GetRequiredAssets stands apart: it queues what one step needs at once and leaves the
 * download to its caller. Both ways put their assets in the shared AssetDownloader queue.
 */
using System.Collections;

namespace VIDA;

/// <summary>Fetches what the next steps of the tutorial need while the player plays the current one.</summary>
public class BackgroundDownloader : Component
{
    private const string Switch = "ENABLE_BGDL";
    private const int LeastMemoryMb = 1024;

    private static BackgroundDownloader? instance;

    /// <summary>
    /// The step last finished and the one the player needs. Work is left while the first is lower.
    /// </summary>
    private int currentDownloadStep, requiredDownloadStep;
    /// <summary>
    /// isQueued is set while a round waits for its download, and keeps a second round from starting
    /// beside it.
    /// </summary>
    private bool isQueued, isEnabled;

    public static BackgroundDownloader Instance
    {
        get
        {
            // Made on first use, and made again if the kept object has since been destroyed.
            if (instance.Exists()) return instance;
            var o = new GameObject(nameof(BackgroundDownloader));
            Objects.Keep(o);
            return instance = o.Add<BackgroundDownloader>();
        }
    }

    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            // The choice is stored too, and from then on goes before the memory test in Awake.
            isEnabled = value;
            PlayerPrefsUtility.SetInt(Switch, value ? 1 : 0);
        }
    }

    /// <summary>
    /// Switched off counts as complete, so that nobody waits for a download that won't come.
    /// </summary>
    public bool IsCurrentStepComplete => !isEnabled || currentDownloadStep >= requiredDownloadStep;

    public void StartBackgroundDownload(string step)
    {
        if (!isEnabled) return;
        // Raised even while a round is running. With step 2 loading, "tut002a" sets 4 and starts
        // nothing; when 2 is finished, 2 < 4 starts the round for 4.
        UpdateDownloadStep(step);
        if (IsCurrentStepComplete || isQueued) return;
        Note($"Checking step {currentDownloadStep}/{requiredDownloadStep}");
        StartTask(Download(requiredDownloadStep));
    }

    /// <summary>Queues what a step can't do without. Only the way out of the second battle wants a progress bar.</summary>
    public bool GetRequiredAssets(string step)
    {
        // Names without a case queue just the guide after the switch and return false.
        switch (step)
        {
            case "tutorial_start":
                Prepare(UlmyHighlightObject.Guide, "UI/QuestAssets", "SkillSplash/splash_base", "UlmyDevelopment/Tutorial/Tutorial_Guidance",
                    "StreamingAssets/BGM_0011.acb", "StreamingAssets/BGM_0011.awb", "StreamingAssets/BGM_0001.acb", "StreamingAssets/BGM_0001.awb",
                    "UI/BtnLog", "UI/BtnLogAuto", "UI/BackLog");
                PrepareGroups("Effects/");
                // A battle id that is set calls for the jump animations, and id 200 for its music
                // too. Without one the opening scene is queued.
                long battle = GlobalVars.BtlID.Get();
                if (battle != 0)
                {
                    PrepareJumps();
                    if (battle == 200) PrepareMusic("BGM_0028");
                }
                else
                {
                    Prepare("tutorial_start", "UI/FullScreenMovieDemo");
                    DebugUtility.LogWarning("Downloaded tutorial start");
                }
                break;
            case "op0002exit":
                Prepare(UlmyHighlightObject.Guide);
                PrepareGroups("Effects/");
                Prepare("Events/QE00_opening02", "Event2dAssets/EventBackGround", "UI/FullScreenMovieDemo", "UI/BtnLog", "UI/BtnLogAuto", "UI/BackLog");
                break;
            case "op0005exit":
                Prepare("op0005exit");
                PrepareMusic("BGM_0002", "BGM_0000", "VO_uroboros");
                Prepare("UI/QuestAssets", "SkillSplash/splash_base", "UlmyDevelopment/Tutorial/Tutorial_Guidance");
                PrepareJumps();
                PrepareOwnUnits();
                PrepareGroups("UI/", "ItemIcon/", "Effects/", "JIN_");
                break;
            case "op0006exit":
                Prepare("op0006exit");
                break;
        }
        Prepare(UlmyHighlightObject.Guide);
        // AddTutorial puts this into the node's ProgressBar.
        return step == "op0002exit";
    }

    protected override void Awake()
    {
        int stored = PlayerPrefsUtility.GetInt(Switch, -1);
        // -1 means nothing is stored, and the memory decides: 1024 MB is not enough, 1025 is.
        // Otherwise a stored 1 is on and any other value from 0 up is off.
        isEnabled = stored < 0 ? DeviceFacts.MemoryMb > LeastMemoryMb : stored == 1;
    }

    /// <summary>
    /// Several names can lead to one step, and none leads to 3. An unknown name keeps the step
    /// required so far.
    /// </summary>
    private void UpdateDownloadStep(string step) => requiredDownloadStep = step switch
    {
        "tutorial_start" => 1,
        "QE_OP_0002" or "tut001a" => 2,
        "QE_OP_0003" or "tut002a" => 4,
        "QE_OP_0004" or "tut003a" => 5,
        "QE_OP_0006" => 6,
        "op0006exit" or "tut004a" => 7,
        _ => requiredDownloadStep,
    };

    private IEnumerator Download(int step)
    {
        // Without asset bundles the round ends and leaves both step numbers as they are.
        if (!GameUtility.Config_UseAssetBundles.Value) yield break;
        // Queueing and starting are held together in one critical section, which is left before
        // the long wait.
        CriticalSection.Enter(CriticalSections.Default);
        Queue(step);
        Start();
        CriticalSection.Leave(CriticalSections.Default);
        // Nothing had to be fetched, so the step is finished without a wait or a window.
        if (AssetDownloader.isDone)
        {
            Finish("");
            yield break;
        }
        isQueued = true;
        Note($"Started Step {step}");
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        string part = "";
        if (step == 1)
        {
            // The first battle's map comes after what the first scene needs.
            if (GameManager.Instance.FindQuest("QE_OP_0002") is { } quest) DownloadUtility.DownloadQuestMaps(quest, false);
            // A second start, since the map was queued after the first one had ended.
            Start();
            // The window says "2/2" only if the player is still at the first scene.
            if (GameManager.Instance.GetNextTutorialStep() == "tutorial_start") ProgressWindow.SetTexts("2/2", "");
            part = "B";
            Note($"Started Step {step}{part}");
            while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        }
        ProgressWindow.Close();
        Finish(part);

        // Runs below normal priority because the player is playing meanwhile.
        static void Start() => AssetDownloader.StartDownload(checkUpdates: false, threadPriority: ThreadPriority.BelowNormal, dispProgressBar: true);

        void Finish(string suffix)
        {
            // Both values are set before the check below, which compares the new step with the one
            // required by now.
            isQueued = false;
            currentDownloadStep = step;
            Note($"Finished Step {step}{suffix}");
            if (!IsCurrentStepComplete) StartTask(Download(requiredDownloadStep)); // the player was quicker
        }
    }

    /// <summary>
    /// Later steps include the groups of earlier ones, so a player who skips a step still gets its
    /// assets. The packs tested with == belong to one step alone: step 5 runs the blocks for 2, 4
    /// and 5 but takes op0006exit and not op0002exit or op0005exit. Step 1 adds nothing here.
    /// </summary>
    private static void Queue(int step)
    {
        if (step >= 2)
        {
            if (step == 2) Prepare("op0002exit", "StreamingAssets/tut001b.acb", "StreamingAssets/tut001b.awb");
            PrepareMusic("BGM_0002");
            Prepare("UI/BtnLog", "UI/BtnLogAuto", "UI/BackLog");
            if (GameManager.Instance.HasTutorialDLAssets())
            {
                PrepareMusic("BGM_0028", "BGM_0006", "BGM_0000", "BGM_0027");
                PrepareGroups("ItemIcon/", "ChallengeReward/");
                PrepareOwnUnits();
            }
        }
        if (step >= 4)
        {
            if (step == 4) Prepare("op0005exit");
            Prepare("town001");
            PrepareGroups("AbilityIcon/", "JobIconM/", "MenuChar/", "VO_");
            // No bonus or no unit list gives an empty list.
            PrepareUnits(GameManager.Instance.Player.LoginBonus28days?.bonus_units ?? []);
        }
        if (step >= 5)
        {
            if (step == 5) Prepare("op0006exit");
            PrepareGroups("AreaMaps/", "JobIcon/", "UI/");
            PrepareUnits("UN_V2_ORIN", "UN_V2_ELSPETH", "UN_V2_SUZU", "UN_V2_HARKEN", "UN_V2_BRAMM", "UN_V2_LINYA");
        }
        if (step >= 6) PrepareGroups("Portraits/");
        // The full set of tutorial assets and the beginner page are left for the last step.
        if (step < 7) return;
        if (GameManager.Instance.HasTutorialDLAssets()) GameManager.Instance.DownloadTutorialAssets();
        Prepare("BeginnerTop");
    }

    private static void Prepare(params string[] paths) => Array.ForEach(paths, AssetManager.PrepareAssets);

    /// <summary>
    /// Each sheet name is turned into its files by CueSheet, and all of them are queued together.
    /// </summary>
    private static void PrepareMusic(params string[] sheets) => Prepare([.. sheets.SelectMany(static sheet => DownloadUtility.CueSheet(sheet))]);

    private static void PrepareJumps() => Prepare("CHM/F_cmn_jumploop0", "CHM/M_cmn_jumploop0", "CHM/MM_cmn_jumploop0");

    /// <summary>
    /// Does nothing unless the game manager has tutorial assets to offer, so callers needn't test
    /// for that.
    /// </summary>
    private static void PrepareGroups(params string[] folders)
    {
        if (GameManager.Instance.HasTutorialDLAssets()) Array.ForEach(folders, GameManager.Instance.DownloadTutorialAssetsByFolder);
    }

    private static void PrepareUnits(params string[] units)
    {
        foreach (string unit in units) DownloadUtility.DownloadUnit(GameManager.Instance.MasterParam.FindUnitParam(unit), null);
    }

    private static void PrepareOwnUnits()
    {
        // Units may be missing before the player has any, which counts as an empty list.
        foreach (var unit in GameManager.Instance.Player.Units ?? []) DownloadUtility.DownloadUnit(unit.UnitParam, unit.Jobs);
    }

    private static void Note(string what) => DebugUtility.LogWarning($"################ Background Downloader: {what} ###################");
}

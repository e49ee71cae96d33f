using System.Collections;

namespace VIDA;

/// <summary>Decides after the login where the player goes: back into a battle, on in the tutorial, or home.</summary>
[NodeType("System/ResumeTutorial", DefaultNodeColor)]
[Pin(PIN_IN_TRY, "Try", PinTypes.Input)]
[Pin(PIN_IN_NEXT_STEP, "Next Step", PinTypes.Input)]
[Pin(PIN_IN_CLEAR_MULTI, "ClearResumeMulti", PinTypes.Input)]
[Pin(PIN_IN_CLEAR_TOWER, "ResumeTowerError", PinTypes.Input)]
[Pin(PIN_IN_MOVIE_ENDED, "DebugEndMovieLoad", PinTypes.Input)]
[Pin(PIN_IN_CLEAR_VERSUS, "ClearResumeVersus", PinTypes.Input)]
[Pin(PIN_IN_GO_HOME, "GotoHome", PinTypes.Input)]
[Pin(PIN_IN_CLEAR_MULTI_TOWER, "ClearResumeMultiTower", PinTypes.Input)]
[Pin(PIN_IN_CLEAR_QUEST, "ResumeNormalQuest Cancel", PinTypes.Input)]
[Pin(PIN_OUT_START_QUEST, "Start Quest", PinTypes.Output)]
[Pin(PIN_OUT_RESUME, "Resume Quest", PinTypes.Output)]
[Pin(PIN_OUT_SKIPPED, "Tutorial Skipped", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_TOWER, "Resume Tower", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_MULTI, "Resume Multi", PinTypes.Output)]
[Pin(PIN_OUT_MOVIE_LOAD, "DebugMovieLoad", PinTypes.Output)]
[Pin(PIN_OUT_TUTORIAL_CLEARED, "ClearTutorial", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_MULTI_CANCEL, "Resume Multi Cancel", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_VERSUS, "Resume Versus", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_RANK_MATCH, "Resume Rank Match", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_VERSUS_CANCEL, "Resume Versus Cancel", PinTypes.Output)]
[Pin(PIN_OUT_DRAVO_WISH, "DravoChainWish", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_MULTI_TOWER, "Resume MultiTower", PinTypes.Output)]
[Pin(PIN_OUT_RESUME_MULTI_TOWER_CANCEL, "ResumeMultiTower Cancel", PinTypes.Output)]
public partial class FlowNode_ResumeTutorial : FlowNode
{
    public const int PIN_IN_TRY = 0, PIN_IN_NEXT_STEP = 1, PIN_IN_CLEAR_MULTI = 7, PIN_IN_CLEAR_TOWER = 8, PIN_IN_MOVIE_ENDED = 10;
    public const int PIN_IN_CLEAR_VERSUS = 16, PIN_IN_GO_HOME = 17, PIN_IN_CLEAR_MULTI_TOWER = 20, PIN_IN_CLEAR_QUEST = 22;
    public const int PIN_OUT_START_QUEST = 2, PIN_OUT_SKIPPED = 4, PIN_OUT_MOVIE_LOAD = 11, PIN_OUT_TUTORIAL_CLEARED = 12;
    public const int PIN_OUT_DRAVO_WISH = 18;
    public const int PIN_OUT_RESUME = 3, PIN_OUT_RESUME_TOWER = 5, PIN_OUT_RESUME_MULTI = 6, PIN_OUT_RESUME_MULTI_CANCEL = 13;
    public const int PIN_OUT_RESUME_VERSUS = 14, PIN_OUT_RESUME_VERSUS_CANCEL = 15, PIN_OUT_RESUME_MULTI_TOWER = 19, PIN_OUT_RESUME_MULTI_TOWER_CANCEL = 21;
    public const int PIN_OUT_RESUME_RANK_MATCH = 23;

    private const string SceneSuffix = "_Ulmy", EndOfOpening = "op0006exit", HomeScene = "Home";
    private const int MostSkipped = 20;
    private const float FadeSeconds = 1;

    /// <summary>The tutorial ends without having been played.</summary>
    private bool mSkipTutorial;

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_TRY: Try(); break;
            case PIN_IN_NEXT_STEP:
                Hub.ReachTutorialStep(GlobalVars.LastPlayedQuest); // a restart in the midst of a battle forgets which one it is
                Hub.CompleteTutorialStep();
                PlayTutorial();
                break;
            case PIN_IN_CLEAR_MULTI: ClearMultiResumeData(); break;
            case PIN_IN_CLEAR_TOWER: ClearTowerResumeData(); break;
            case PIN_IN_MOVIE_ENDED: PlayTutorial(); break;
            case PIN_IN_CLEAR_VERSUS: ClearVersusResumeData(); break;
            case PIN_IN_GO_HOME: LoadStartScene(fromTutorial: false); break;
            case PIN_IN_CLEAR_MULTI_TOWER: ClearMultiTowerResumeData(); break;
            case PIN_IN_CLEAR_QUEST: ClearResumeData(rehash: true); break;
        }
    }

    public void OnPlayTutorial(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_MOVIE_LOAD);

    public void OnSkipTutorial(GameObject? dialog)
    {
        mSkipTutorial = true;
        CompleteTutorial();
    }

    public void PlayTutorial()
    {
        if (Hub.GetNextTutorialStep() is not { } step)
        {
            CompleteTutorial();
            return;
        }
        if (BackgroundDownloader.Instance.IsEnabled) ProgressWindow.Close();
        if (Hub.FindQuest(step) is not null)
        {
            (GlobalVars.SelectedQuestID, GlobalVars.SelectedFriendID) = (step, "");
            ActivateOutputLinks(PIN_OUT_START_QUEST);
            return;
        }
        string scene = step;
        if (step.IndexOf(SceneSuffix, StringComparison.Ordinal) is >= 0 and int end)
        {
            scene = step[..end];
            DebugUtility.LogWarning($"Ulmy Tutorial: {step}, going to scene: {scene}");
            Hub.CompleteTutorialStep();
        }
        StartTask(LoadSceneAsync(scene));
    }

    /// <summary>Passes over the opening; what follows it is still to be played.</summary>
    public void SkipTutorial()
    {
        mSkipTutorial = true;
        for (int i = 0; i < MostSkipped; i++)
        {
            string? step = Hub.GetNextTutorialStep();
            DebugUtility.Log("next tutorial step " + step);
            if (step is null or EndOfOpening) break;
            Hub.CompleteTutorialStep();
        }
        ActivateOutputLinks(PIN_OUT_SKIPPED);
    }

    public void CompleteTutorial()
    {
        GameUtility.Config_TutorialDownloads.Value = false;
        Hub.UpdateTutorialFlags(1);
        StartTask(WaitCompleteTutorialAsync());
    }

    public void LoadStartScene(bool fromTutorial)
    {
        DebugUtility.Log("LoadStartScene : fromTutorial = " + fromTutorial);
        StartTask(LoadSceneAsync(HomeScene));
    }

    private void Try()
    {
        Enabled = true;
        if (GlobalVars.BtlID != 0)
        {
            if (Hub.IsTutorial) ActivateOutputLinks(PIN_OUT_RESUME);
            else AskToResume();
            return;
        }
        BattleCore.RemoveSuspendData();
        if (Hub.IsTutorial)
        {
            Hub.UpdateTutorialStep();
            bool skips = Hub.TutorialStep == 0 ? PlayerPrefsUtility.GetInt("TUT_SKIP_FLAG", -1) != 0 : GameManager.IsDebugQuestClear;
            if (skips) SkipTutorial();
            else PlayTutorial();
            return;
        }
        GlobalVars.IsTutorialEnd = true;
        if (Hub.AuthStatus == ReqDravoAuth.eAuthStatus.Synchronized) LoadStartScene(fromTutorial: false);
        else ActivateOutputLinks(PIN_OUT_DRAVO_WISH);
    }

    private IEnumerator WaitCompleteTutorialAsync()
    {
        while (Network.IsConnecting || Network.ErrCode == Network.EErrCode.Maintenance) yield return null;
        GlobalVars.IsTutorialEnd = true;
        ActivateOutputLinks(PIN_OUT_TUTORIAL_CLEARED);
        if (mSkipTutorial)
        {
            mSkipTutorial = false;
            ActivateOutputLinks(PIN_OUT_SKIPPED);
            yield break;
        }
        Hub.Player.ForceFirstLogin();
        LoadStartScene(fromTutorial: true);
    }

    private IEnumerator LoadSceneAsync(string sceneName)
    {
        if (!AssetDownloader.isDone && !BackgroundDownloader.Instance.IsCurrentStepComplete)
            ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        while (!AssetDownloader.isDone) yield return null;
        if (GameUtility.Config_UseAssetBundles.Value && AssetManager.IsAssetBundle(sceneName))
        {
            AssetManager.PrepareAssets(sceneName);
            AssetDownloader.StartDownload(checkUpdates: false);
            if (!AssetDownloader.isDone) ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
            while (!AssetDownloader.isDone) yield return null;
            ProgressWindow.Close();
        }
        if (!FadeController.Instance.IsScreenFaded(0))
        {
            FadeController.Instance.FadeTo(Color.Black with { A = 0 }, 0, 0);
            GameUtility.FadeOut(FadeSeconds);
        }
        var scene = AssetManager.LoadSceneAsync(sceneName, additive: false);
        while (GameUtility.IsScreenFading) yield return null;
        if (scene is null)
        {
            DebugUtility.LogError("There is no scene " + sceneName);
            yield break;
        }
        while (!scene.canBeActivated) yield return null;
        Enabled = false;
        scene.ActivateScene();
    }
}

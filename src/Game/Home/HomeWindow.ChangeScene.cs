namespace VIDA;

public partial class HomeWindow
{
    private const float FadeInTime = 0.5f;

    private static bool mHasPacked;

    /// <summary>Covers the screen, swaps the rooms and uncovers it again. Steps that need not wait share a frame.</summary>
    private sealed class State_ChangeScene : State<HomeWindow>
    {
        private GameObject? mNewScene;
        private bool waitCriticalSection;
        private eChangeSceneState mChangeSceneState;
        private SceneRequest? req;
        private AsyncOperation? UnloadUnusedAssetTask;

        private enum eChangeSceneState
        {
            StartFadeout,
            WaitCriticalSection,
            WaitAnyDownload,
            WaitDownloadNextScene,
            WaitFadeout,
            WaitUnloadUnusedAsset_PreLoad,
            StartLoadNextScene,
            WaitLoadNextScene,
            DestroyCurrentScene,
            StartActivateNextScene,
            WaitActivateNextScene,
            StartUnloadUnusedAsset_PostLoad,
            WaitUnloadUnusedAsset_PostLoad,
            FadeInStart,
            FadeInWait,
            TransitionNextState,
            TransitionTutorialState,
        }

        public override void Begin(HomeWindow self)
        {
            GlobalVars.OverWritePartyType.Set(eOverWritePartyType.None);
            waitCriticalSection = CriticalSection.IsActive;
            if (!waitCriticalSection) CriticalSection.Enter(CriticalSections.SceneChange);
        }

        public override void Update(HomeWindow self)
        {
            while (Step(self) is { } next)
            {
                mChangeSceneState = next;
                if (next < eChangeSceneState.TransitionNextState) continue;
                self.mDesirdSceneSet = false;
                if (next == eChangeSceneState.TransitionNextState) self.Arrive();
                else self.mStateMachine!.GotoState<State_Tutorial>();
                return;
            }
        }

        /// <summary>What comes next, or nothing while this step has to wait.</summary>
        private eChangeSceneState? Step(HomeWindow self)
        {
            switch (mChangeSceneState)
            {
                case eChangeSceneState.StartFadeout:
                    self.mFadingOut = true;
                    self.Fire(PIN_OUT_FADE_OUT);
                    return eChangeSceneState.WaitCriticalSection;
                case eChangeSceneState.WaitCriticalSection:
                    if (waitCriticalSection)
                    {
                        if (CriticalSection.IsActive) return null;
                        CriticalSection.Enter(CriticalSections.SceneChange);
                    }
                    return eChangeSceneState.WaitAnyDownload;
                case eChangeSceneState.WaitAnyDownload:
                    if (!AssetDownloader.isDone) return null;
                    return Fetch(self) ? eChangeSceneState.WaitDownloadNextScene : eChangeSceneState.WaitFadeout;
                case eChangeSceneState.WaitDownloadNextScene:
                    if (!AssetDownloader.isDone) return null;
                    ProgressWindow.Close();
                    return eChangeSceneState.WaitFadeout;
                case eChangeSceneState.WaitFadeout:
                    if (self.mFadingOut) return null;
                    UnloadUnusedAssetTask = AssetManager.UnloadUnusedAssets();
                    AssetBundleUnloader.ReserveUnloadForce();
                    return eChangeSceneState.WaitUnloadUnusedAsset_PreLoad;
                case eChangeSceneState.WaitUnloadUnusedAsset_PreLoad:
                    return !UnloadUnusedAssetTask!.IsDone || AssetBundleUnloader.IsForceUnloadNow ? null : eChangeSceneState.StartLoadNextScene;
                case eChangeSceneState.StartLoadNextScene:
                    if (self.mDesiredSceneIsHome) PlayHomeMusic();
                    self.mLastSceneName = self.mDesiredSceneName;
                    req = AssetManager.LoadSceneAsync(self.mDesiredSceneName, additive: true);
                    return req is null ? GiveUp(self) : eChangeSceneState.WaitLoadNextScene;
                case eChangeSceneState.WaitLoadNextScene:
                    if (!req!.canBeActivated) return null;
                    self.SendEventBeforeChangeScene();
                    return eChangeSceneState.DestroyCurrentScene;
                case eChangeSceneState.DestroyCurrentScene:
                    if (GameManager.Instance.IsImportantJobRunning) return null;
                    if (self.UnloadTrigger.Length > 0) GlobalEvent.Invoke(self.UnloadTrigger, this);
                    return eChangeSceneState.StartActivateNextScene;
                case eChangeSceneState.StartActivateNextScene:
                    SceneAwakeObserver.AddListener(OnSceneAwake);
                    req!.ActivateScene();
                    return eChangeSceneState.WaitActivateNextScene;
                case eChangeSceneState.WaitActivateNextScene:
                    if (!req!.isDone) return null;
                    if (!mNewScene)
                    {
                        SceneAwakeObserver.RemoveListener(OnSceneAwake);
                        DebugUtility.LogError($"The scene {self.mDesiredSceneName} has no {nameof(SceneRoot)}.");
                    }
                    CriticalSection.Leave(CriticalSections.SceneChange);
                    return eChangeSceneState.StartUnloadUnusedAsset_PostLoad;
                case eChangeSceneState.StartUnloadUnusedAsset_PostLoad:
                    if (CriticalSection.IsActive) return null;
                    UnloadUnusedAssetTask = AssetManager.UnloadUnusedAssets(packs: !mHasPacked); // the start leaves much behind
                    mHasPacked = true;
                    return eChangeSceneState.WaitUnloadUnusedAsset_PostLoad;
                case eChangeSceneState.WaitUnloadUnusedAsset_PostLoad:
                    return UnloadUnusedAssetTask!.IsDone ? eChangeSceneState.FadeInStart : null;
                case eChangeSceneState.FadeInStart:
                    bool guided = GameManager.Instance.IsTutorial;
                    if (guided) self.Fire(PIN_OUT_HOME_LEAVE);
                    self.Fire(PIN_OUT_FADE_IN);
                    FadeController.Instance.FadeTo(Color.Clear, FadeInTime, 0);
                    if (guided) return eChangeSceneState.TransitionTutorialState;
                    // A room hears taps from the moment it shows. Home has its news to tell first.
                    return self.mDesiredSceneIsHome ? eChangeSceneState.FadeInWait : eChangeSceneState.TransitionNextState;
                default:
                    return FadeController.Instance.IsFading(0) ? null : eChangeSceneState.TransitionNextState;
            }
        }

        /// <summary>Whether something of the new room still has to come from the server.</summary>
        private static bool Fetch(HomeWindow self)
        {
            if (!AssetManager.IsAssetBundle(self.mDesiredSceneName)) return false;
            AssetManager.PrepareAssets(self.mDesiredSceneName);
            if (self.mDesiredSceneIsHome) Array.ForEach(FlowNode_PlayBGM.GetHomeBGM(), static file => AssetManager.PrepareAssets(file));
            if (AssetDownloader.isDone) return false;
            ProgressWindow.OpenGenericDownloadWindow(false, true);
            AssetDownloader.StartDownload(false);
            return true;
        }

        // The room that was there stays.
        private eChangeSceneState GiveUp(HomeWindow self)
        {
            DebugUtility.LogError($"There is no scene {self.mDesiredSceneName}.");
            self.mNetworkIndicator.OrNull()?.HideLoadingScreen();
            CriticalSection.Leave(CriticalSections.SceneChange);
            return eChangeSceneState.StartUnloadUnusedAsset_PostLoad;
        }

        private void OnSceneAwake(GameObject root)
        {
            self.mCurrentSceneParentObject = mNewScene = root;
            SceneAwakeObserver.RemoveListener(OnSceneAwake);
        }
    }
}

using System.Collections;

namespace VIDA;

public partial class EventScript
{
    /// <summary>
    /// A part of the story that plays now: loads what its commands need, then updates the active ones. Its owner destroys it once it no
    /// longer plays, which takes the scene down.
    /// </summary>
    public partial class Sequence : Component
    {
        private const float RetryForward = 1;

        private static string? lastScriptID;

        [NonSerialized] public EventAction[] Actions = [];
        [NonSerialized] public ScriptSequence? ParentSequence;
        [NonSerialized] public List<GameObject> SpawnedObjects = [];

        /// <summary>Goes on by itself in battles that nobody steers.</summary>
        [NonSerialized] public bool IsAutoForward;

        private bool mReady;
        private float mTimerAutoForward;
        private int mCurIdxAutoForward = -1;
        private GameObject? mScene;

        public bool IsPlaying => !mReady || Array.Exists(Actions, static action => action.enabled);

        /// <summary>The scene that a command loaded; the one before it goes.</summary>
        public GameObject? Scene
        {
            get => mScene.OrNull();
            set
            {
                Objects.Destroy(mScene);
                mScene = value;
            }
        }

        private IEnumerable<EventAction> Unskipped => Actions.Where(static action => !action.Skip);

        public void OnClick() => Forward();

        protected override void Start() => StartTask(Begin());

        protected override void Update()
        {
            if (!mReady) return;
            if (mForceSkip)
            {
                UpdateForceSkip();
                return;
            }
            int last = -1;
            for (int i = 0; i < Actions.Length; i++)
            {
                if (!Actions[i].enabled) continue;
                Actions[i].Update();
                last = i;
            }
            if (IsAutoForward && !IsAutoButtonShown && SceneBattle.Instance.OrNull()?.Battle is { IsAutoBattle: true } or { IsMultiPlay: true })
                AutoForward(last);
        }

        protected override void OnDestroy()
        {
            if (!mReady) EventAction.IsPreloading = false;
            Scene = null;
            Event2dAction_OperateStandChara.DiscardAll();
            EventDialogBubble.DiscardAll();
            EventDialogBubbleCustom.DiscardAll();
            EventStandCharaController2.DiscardAll();
            foreach (var action in Actions) Objects.DestroyNow(action);
            DestroyCanvas();
            DestroyFrame();
            DestroyBackLogCanvas();
        }

        /// <summary>Whether any command took it.</summary>
        private bool Forward()
        {
            bool taken = false;

            // A command that this wakes is not to be passed by the same tap.
            foreach (var action in Array.FindAll(Actions, static action => action.enabled)) taken |= action.Forward();
            return taken;
        }

        private void AutoForward(int last)
        {
            if (last != mCurIdxAutoForward) (mCurIdxAutoForward, mTimerAutoForward) = (last, GameSettings.Instance.Quest.WaitTimeScriptEventForward);
            if (mTimerAutoForward <= 0) return;
            mTimerAutoForward -= Clock.Delta;
            if (mTimerAutoForward <= 0 && !Forward()) mTimerAutoForward = RetryForward;
        }

        private IEnumerator Begin()
        {
            while (IsMenuOpen) yield return null;
            SetStage(); // the sequence before this one may have taken it along since this one was started
            Canvas!.Get<Button>()!.Clicked.Add(OnClick);
            yield return PreloadAssetsAsync();
        }

        private IEnumerator PreloadAssetsAsync()
        {
            DebugUtility.Log("PreloadAssetsAsync Start");
            EventAction.IsPreloading = true;
            if (GameUtility.Config_UseAssetBundles.Value && lastScriptID != GameObject.Name) yield return Download(GameObject.Name);
            foreach (var action in Unskipped.Where(static action => action.IsPreloadAssets)) yield return StartTask(action.PreloadAssets());
            if (GameObject.Name.EndsWith("2d", StringComparison.Ordinal)) CreateFrame();
            EventAction.IsPreloading = false;
            DebugUtility.Log("PreloadAssetsAsync End");
            mReady = true;
            foreach (var action in Unskipped) action.PreStart();
            Unskipped.FirstOrDefault()?.enabled = true;
        }

        private IEnumerator Download(string script)
        {
            while (!AssetDownloader.isDone) yield return null;
            AskForStreams(Unskipped);
            AssetDownloader.StartDownloadUnmanagedData();
            while (!AssetDownloader.isDone) yield return null;
            AssetManager.PrepareAssets(EventScriptDir + script);
            AssetDownloader.StartDownload(checkUpdates: false);
            while (!AssetDownloader.isDone) yield return null;
            lastScriptID = script;
            ReportTutorialStep(script);
        }
    }

    /// <summary>While a new player reads, what he needs next is fetched.</summary>
    internal static void ReportTutorialStep(string script)
    {
        if ((GameManager.Instance.Player.TutorialFlags & 1) == 0) BackgroundDownloader.Instance.StartBackgroundDownload(script);
    }
}

/*
 * Loads the scene that SceneType and SceneName pick. OnActivate settles the name, enters the
 * critical section and starts Fetch, which downloads first, or Load directly; both lead to
 * Activate, which waits, shows the scene, leaves the section and fires Finished. Enabled doubles
 * as the busy flag. A boot scene skips these steps and starts the game over.
 */
using System.Collections;
using Vrn.App;

namespace VIDA;

/// <summary>Loads a scene and keeps the buttons quiet until it stands. Enabled while it loads.</summary>
[NodeType("Scene/LoadScene", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_OUT_STARTED, "Started", PinTypes.Output, 2)]
[Pin(PIN_OUT_BOOTED, "Booted", PinTypes.Output, 21)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output, 3)]
public class FlowNode_LoadScene : FlowNode
{
    public const int PIN_IN_START = 100, PIN_OUT_STARTED = 20, PIN_OUT_BOOTED = 21, PIN_OUT_FINISHED = 1;

    public const string StartSceneName = "1_CheckVersion";

    public SceneTypes SceneType;
    public string SceneName = "";

    /// <summary>The scene shows no earlier than this many seconds after the start.</summary>
    public float WaitTime;
    /// <summary>
    /// Set when the load begins, after a download, so the time spent downloading doesn't count
    /// toward WaitTime.
    /// </summary>
    private float mLoadStartTime;
    private SceneRequest? mOp;

    public enum SceneTypes
    {
        Additive = 0,
        HomeTown = 1,
        Replace = 2,
        BootScene = 3,
    }

    /// <summary>Starts the game over from the question for the server's version.</summary>
    public static void LoadBootScene()
    {
        if (BootLoader.BootStates == BootState.SUCCESS) BootLoader.Reboot();
        GameSettings.Reset();
        SceneManager.Load(StartSceneName);
    }

    public override void OnActivate(int pinID)
    {
        // Ignoring a second start while one runs keeps Enter and Leave of the critical section in
        // pairs.
        if (pinID != PIN_IN_START || Enabled) return;
        if (SceneType == SceneTypes.BootScene)
        {
            LoadBootScene();
            ActivateOutputLinks(PIN_OUT_BOOTED);
            return;
        }
        // Without a home world the name is empty, and the node stops below before it touches
        // Enabled or the critical section.
        string name = SceneType == SceneTypes.HomeTown ? HomeUnitController.GetHomeWorld()?.home ?? "" : SceneName;
        if (name == "Title" && GameUtility.Config_InternalGameplayUlmy.Value) name += "_Tut";
        if (string.IsNullOrEmpty(name))
        {
            DebugUtility.LogError("No Scene to load");
            return;
        }
        Enabled = true;
        CriticalSection.Enter(CriticalSections.SceneChange);
        ActivateOutputLinks(PIN_OUT_STARTED);
        DebugUtility.Log($"LoadScene [{name}]");
        if (AssetManager.UseDLC && AssetManager.IsAssetBundle(name)) StartTask(Fetch(name));
        else Load(name);
    }

    private void Load(string name)
    {
        // Only Replace takes the place of the current scene; the other types are added to it.
        mOp = AssetManager.LoadSceneAsync(name, SceneType != SceneTypes.Replace);
        mLoadStartTime = Clock.Now;
        StartTask(Activate());
    }

    /// <summary>A scene that isn't on the device yet comes first.</summary>
    private IEnumerator Fetch(string name)
    {
        while (!AssetDownloader.isDone) yield return null;
        // Runs only after earlier downloads have ended; the confirmation and the download then
        // come before Load.
        AssetManager.PrepareAssets(name);
        yield return AssetDownloader.StartConfirmDownloadContent(null, null, 0);
        yield return AssetDownloader.DownloadInWindow();
        Load(name);
    }

    /// <summary>
    /// With a WaitTime of 2 and a load ready after 0.5 seconds, it sleeps about 1.5 more. A null
    /// mOp passes each wait on it, so the node still finishes and leaves the critical section.
    /// </summary>
    private IEnumerator Activate()
    {
        while (mOp?.canBeActivated == false) yield return WaitFor.EndOfFrame;
        while (Clock.Now - mLoadStartTime < WaitTime) yield return WaitFor.Seconds(WaitTime - (Clock.Now - mLoadStartTime));
        // Only an added scene is waited for after this; a replacing one lets Finished fire
        // straight away.
        mOp?.ActivateScene();
        while (mOp is { isAdditive: true, isDone: false }) yield return WaitFor.EndOfFrame;
        // The section is left and Enabled cleared before the pin fires, so that nodes behind it
        // can start this one again.
        CriticalSection.Leave(CriticalSections.SceneChange);
        mOp = null;
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}

/*
 * Keeps track of the current scene, scales the GUI, fades the screen and counts who wants it
 * awake. SetCurrentScene stores what the marker objects tell, and GetCurrentScene lets a running
 * battle override it. The three sleep methods change one shared counter and then pass the outcome
 * to the viewport through UpdateSetting.
 */
namespace VIDA;

/// <summary>What kind of scene shows, how it fades, and who keeps the screen awake.</summary>
public static partial class GameUtility
{
    private const float GuiWidth = 960;

    private static EScene mCurrentScene;
    private static readonly Color mFadeInColor = new(0, 0, 0, 0);
    private static int mNeverSleepCount;
    private static Action<string, string, LogKind>? mLogCallbacks;

    public static bool IsScreenFading => FadeController.Instance.IsFading(0);

    /// <summary>
    /// The GUI is always measured as 960 wide: a viewport of 1920 by 1080 gives a scale of 2 and a
    /// scaled size of 960 by 540.
    /// </summary>
    public static float GUIScale => Viewport.Width / GuiWidth;
    public static float ScaledScreenWidth => Viewport.Width / GUIScale;
    public static float ScaledScreenHeight => Viewport.Height / GUIScale;

    public static void ScaleGUI(float scale = 1) => DebugGui.Scale = GUIScale * scale;

    /// <summary>
    /// The battle's value is stored too, so it outlasts the battle until SetCurrentScene runs
    /// again.
    /// </summary>
    public static EScene GetCurrentScene()
    {
        if (SceneBattle.Instance) mCurrentScene = GameManager.Instance.IsMultiPlay ? EScene.BATTLE_MULTI : EScene.BATTLE;
        return mCurrentScene;
    }

    /// <summary>Called by each scene's root; marker objects tell the scenes apart.</summary>
    public static void SetCurrentScene()
    {
        // UNKNOWN during a battle is only a placeholder, since GetCurrentScene asks the battle
        // itself. Otherwise the first marker found decides, so the order matters if several exist.
        mCurrentScene =
            SceneBattle.Instance ? EScene.UNKNOWN
            : Objects.Find("VIDA_HOME_MULTIPLAY") ? EScene.HOME_MULTI
            : Objects.Find("VIDA_HOME_MULTITOWER") ? EScene.MULTI_TOWER
            : Objects.Find("VIDA_MAINMENU") ? EScene.HOME
            : Objects.Find("VIDA_TITLE") ? EScene.TITLE
            : EScene.UNKNOWN;
    }

    /// <summary>
    /// Keeps the camera that Camera.Main names and destroys the others with its tag, along with
    /// their objects. Cameras with other tags stay, and without a main camera nothing is touched.
    /// </summary>
    public static void RemoveDuplicatedMainCamera()
    {
        const string tag = "MainCamera";
        if (Camera.Main is not { } main) return;
        foreach (var camera in Objects.All<Camera>().Reverse())
            if (camera != main && camera.GameObject.Tag == tag) Objects.DestroyNow(camera.GameObject);
    }

    /// <summary>Makes the screen visible.</summary>
    public static void FadeIn(float time) => FadeController.Instance.FadeTo(mFadeInColor, time, 0);

    public static void FadeOut(float time) => FadeController.Instance.FadeTo(Color.Black, time, 0);

    /// <summary>Keeps the screen on until <see cref="SetDefaultSleepSetting"/> is called as often.</summary>
    public static void SetNeverSleep()
    {
        mNeverSleepCount++;
        UpdateSetting();
    }

    public static void SetDefaultSleepSetting()
    {
        // Stops at 0, so that a release too many doesn't swallow the next request. After two
        // requests and one release the count is 1 and the screen stays on.
        mNeverSleepCount = Math.Max(mNeverSleepCount - 1, 0);
        UpdateSetting();
    }

    /// <summary>
    /// Drops all open requests at once, however many there are.
    /// </summary>
    public static void ForceSetDefaultSleepSetting()
    {
        mNeverSleepCount = 0;
        UpdateSetting();
    }

    public static void RegisterLogCallback(Action<string, string, LogKind> callback)
    {
        mLogCallbacks += callback;
        EngineLog.Received += HandleLog;
    }

    public static void UnregisterLogCallback(Action<string, string, LogKind> callback)
    {
        mLogCallbacks -= callback;
        EngineLog.Received -= HandleLog;
    }

    private static void HandleLog(string text, string stack, LogKind kind) => mLogCallbacks?.Invoke(text, stack, kind);

    private static void UpdateSetting() => Viewport.KeepAwake = mNeverSleepCount > 0;

    public enum EScene
    {
        UNKNOWN = 0,
        BATTLE = 1,
        BATTLE_MULTI = 2,
        HOME = 3,
        HOME_MULTI = 4,
        TITLE = 5,
        MULTI_TOWER = 6,
    }
}

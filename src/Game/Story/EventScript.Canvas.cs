namespace VIDA;

// What all scripts share while one of them plays: the canvas that takes the taps, the log of lines, and the buttons.
public partial class EventScript
{
    private const int BackLogOrder = 32767;

    private static Canvas? mCanvas, mBackLogCanvas;
    private static RectTransform? mEventRootTransform;
    private static GameObject? mFrame, mButtonLog, mButtonAuto;
    private static EventBackLog? mBackLog;
    private static float mCurrMessageAutoTimer;
    private static bool mMessageAuto;

    public static event Action<bool>? OnAutoFlagChanged;
    public static event Action? OnBackLogButtonClicked;

    public static Canvas? Canvas => mCanvas.OrNull();
    public static Canvas? BackLogCanvas => mBackLogCanvas.OrNull();

    /// <summary>Commands put their pictures and bubbles here.</summary>
    public static RectTransform? EventRootTransform => mEventRootTransform.OrNull();

    public static GameObject? ButtonLog => mButtonLog = mButtonLog.OrNull() ?? Hidden("UI/BtnLog", EventRootTransform);
    public static GameObject? ButtonAuto => mButtonAuto = mButtonAuto.OrNull() ?? Hidden("UI/BtnLogAuto", EventRootTransform);
    public static EventBackLog? BackLog => mBackLog = mBackLog.OrNull() ?? Hidden("UI/BackLog", BackLogCanvas?.Transform)?.Get<EventBackLog>();

    public static bool BackLogCanOpen
    {
        get => BackLog is { CanOpen: true };
        set => BackLog?.CanOpen = value;
    }

    /// <summary>Lines go on by themselves.</summary>
    public static bool IsMessageAuto
    {
        get => mMessageAuto;
        set
        {
            if (mMessageAuto == value) return;
            if (value) GameUtility.SetNeverSleep();
            else GameUtility.SetDefaultSleepSetting();
            (mMessageAuto, mCurrMessageAutoTimer) = (value, 0);
            OnAutoFlagChanged?.Invoke(value);
        }
    }

    /// <summary>Its buttons lie where others have theirs, which then make room.</summary>
    public static bool AreButtonsShown => mButtonLog.OrNull() is { Active: true };

    private static bool IsAutoButtonShown => mButtonAuto.OrNull() is { Active: true };

    /// <summary>Counts one more frame that a line has stood; true when it has stood long enough.</summary>
    public static bool MessageAutoForward()
    {
        if (!mMessageAuto) return false;
        mCurrMessageAutoTimer += Clock.Delta;
        if (mCurrMessageAutoTimer < GameSettings.Instance.Message_AutoForwardSec) return false;
        mCurrMessageAutoTimer = 0;
        return true;
    }

    /// <summary>Gives a line that begins its whole time, also when the last one was tapped away early.</summary>
    internal static void RestartMessageAuto() => mCurrMessageAutoTimer = 0;

    public static void CreateCanvas()
    {
        if (mCanvas) return;
        var o = new GameObject("EventCanvas", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack), typeof(NullGraphic));
        o.Add<Button>().Look = ControlLook.None;
        o.Add<KeyPress>().TakesSpace = true;
        (mCanvas, mEventRootTransform) = (o.Get<Canvas>(), (RectTransform)o.Transform);
        if (!SetCanvasBounds.IsWideScreen)
        {
            var panel = mEventRootTransform = new GameObject("CanvasBoundsPanel").Add<RectTransform>();
            panel.SetParent(o.Transform, keepWorld: false);
            (panel.AnchorMin, panel.AnchorMax, panel.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
            o.Add<SetCanvasBounds>().Panel = panel;
        }
        IsMessageAuto = false;
    }

    public static void CreateBackLogCanvas()
    {
        if (mBackLogCanvas) return;
        mBackLogCanvas = new GameObject("EventBackLogCanvas", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler)).Get<Canvas>()!;
        mBackLogCanvas.SortingOrder = BackLogOrder;
        mBackLogCanvas.GameObject.SetActive(false);
    }

    public static void DestroyCanvas()
    {
        GameUtility.DestroyGameObject(mCanvas);
        IsMessageAuto = false;
        mCanvas = null;
        mEventRootTransform = null;
        mButtonLog = null;
        mButtonAuto = null;
    }

    public static void DestroyBackLogCanvas()
    {
        GameUtility.DestroyGameObject(mBackLogCanvas);
        (mBackLogCanvas, mBackLog) = (null, null);
    }

    public static void DestroyFrame()
    {
        GameUtility.DestroyGameObject(mFrame);
        mFrame = null;
    }

    public static void ActiveButtons(bool enable)
    {
        GameUtility.SetGameObjectActive(enable ? ButtonLog : mButtonLog, enable);
        GameUtility.SetGameObjectActive(enable ? ButtonAuto : mButtonAuto, enable);
        SetButtonFront();
    }

    public static void SetButtonFront()
    {
        foreach (var button in (GameObject?[])[mButtonLog, mButtonAuto, EventQuit.Find()?.GameObject])
            if (button.OrNull() is { Active: true }) button!.Transform.SiblingIndex = int.MaxValue;
    }

    public static void AddBackLog(string name, string text) => BackLog?.Add(name, text);
    public static void OpenBackLog() => mBackLog.OrNull()?.Open();
    public static void CloseBackLog() => mBackLog.OrNull()?.Close();

    /// <summary>A line that is still being typed completes itself first, which lets the log open.</summary>
    internal static void PressLogButton()
    {
        OnBackLogButtonClicked?.Invoke();
        OpenBackLog();
    }

    /// <summary>Bars beside the picture, on screens that are wider than it.</summary>
    private static void CreateFrame()
    {
        if (SetCanvasBounds.GetSafeArea(bgScale: true).Width >= Viewport.Width && SetCanvasBounds.GetAddFrame().X < 1) return;
        if (AssetManager.Load<GameObject>("UI/DemoFrame") is not { } template) return;
        DestroyFrame();
        mFrame = Objects.Copy(template);
    }

    private static GameObject? Hidden(string path, Transform? parent)
    {
        if (parent is null || AssetManager.Load<GameObject>(path) is not { } template) return null;
        var copy = Objects.Copy(template, parent);
        copy.SetActive(false);
        return copy;
    }
}

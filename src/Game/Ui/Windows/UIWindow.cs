namespace VIDA;

/// <summary>A window that opens and closes with a motion. While it moves it takes no touches; closed, it is switched off.</summary>
[Needs(typeof(Animator), typeof(CanvasGroup))]
public class UIWindow : Component
{
    public string OpenState = "open";
    public string WaitState = "loop";
    public string CloseState = "close";
    [NonSerialized] public Action<UIWindow>? OnWindowClose;
    [NonSerialized] public Action<UIWindow>? OnWindowOpen;

    private bool mClose;
    private bool mUpdateAnimatorState;
    private bool mWaitForAnimatorStateChange;

    private Animator Motion => this.Get<Animator>()!;

    public bool IsOpened => GameObject.ActiveInHierarchy && Motion.State().Is(WaitState);

    public bool IsClosed => GameObject.ActiveInHierarchy && Motion.State() is var state && state.Is(CloseState) && state.Time >= 1;

    public static bool CheckOpened(GameObject o) => Find(o) is { IsOpened: true };

    public static bool CheckClosed(GameObject o) => Find(o) is { IsClosed: true };

    public void Open()
    {
        if (!mClose) return;
        mClose = false;
        mWaitForAnimatorStateChange = true;
        if (GameObject.ActiveInHierarchy)
        {
            Motion.SetBool("close", false);
            return;
        }
        TakeTouches(false);
        GameObject.SetActive(true);
        mUpdateAnimatorState = true;
    }

    public void Close()
    {
        if (!GameObject.ActiveInHierarchy || mClose) return;
        TakeTouches(false);
        mClose = true;
        Motion.SetBool("close", true);
        mWaitForAnimatorStateChange = true;
    }

    protected override void Awake()
    {
        if (GameObject.ActiveInHierarchy)
        {
            TakeTouches(false);
            mWaitForAnimatorStateChange = true;
        }
        else
        {
            mClose = true;
        }
    }

    protected override void Update()
    {
        if (mUpdateAnimatorState)
        {
            mUpdateAnimatorState = false;
            Motion.SetBool("close", mClose);
            return;
        }
        if (!mWaitForAnimatorStateChange) return;
        if (mClose && IsClosed)
        {
            mWaitForAnimatorStateChange = false;
            GameObject.SetActive(false);
            OnWindowClose?.Invoke(this);
        }
        else if (!mClose && IsOpened)
        {
            mWaitForAnimatorStateChange = false;
            TakeTouches(true);
            OnWindowOpen?.Invoke(this);
        }
    }

    private static UIWindow? Find(GameObject o)
    {
        var window = o.Get<UIWindow>();
        if (window is null) EngineLog.Error($"{o} has no UIWindow component.");
        return window;
    }

    private void TakeTouches(bool on) => this.Get<CanvasGroup>()!.BlocksRaycasts = on;
}

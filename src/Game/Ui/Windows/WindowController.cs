namespace VIDA;

/// <summary>Opens and closes a window by its animator, and reports when it has.</summary>
[Pin(10, "Open", PinTypes.Input)]
[Pin(20, "Close", PinTypes.Input)]
[Pin(5, "Lock", PinTypes.Input)]
[Pin(6, "Unlock", PinTypes.Input)]
[Pin(11, "Opened", PinTypes.Output)]
[Pin(21, "Closed", PinTypes.Output)]
public class WindowController : UiBehaviour, IFlowInterface
{
    /// <summary>Called with the window's object and whether it is open now.</summary>
    [NonSerialized] public Action<GameObject, bool>? OnWindowStateChange;
    public Transform? Body;

    /// <summary>The animator's number that is 1 while the window is to be open; if empty, <see cref="StateBool"/> serves.</summary>
    public string StateInt = "st";
    public string StateBool = "";
    public bool InvertState;
    public bool StartOpened;

    /// <summary>Takes touches only while it is open.</summary>
    public bool UpdateCollision;

    /// <summary>Puts the body aside while it is closed.</summary>
    public bool AutoSwap;

    /// <summary>Switches the canvas above together with the window.</summary>
    public bool ToggleCanvas;

    /// <summary>The animator's states to wait for; if empty, an event of the motion says so.</summary>
    public string OpenedState = "opened";
    public string ClosedState = "closed";

    private bool mDesiredState;
    private Animator? mAnimator;
    private bool mOpened;
    private bool mPollState;
    private CanvasGroup? mCanvasGroup;
    private bool mSwappedOut;
    private bool mJustOpened, mJustClosed;

    public bool IsOpened => mOpened;
    public bool IsClosed => !mOpened;
    public bool IsOpening => mDesiredState && !mOpened;
    public bool IsClosing => !mDesiredState && mOpened;

    public static void OpenIfAvailable(Component c) => c.Get<WindowController>()?.Open();

    public static void CloseIfAvailable(Component c) => c.Get<WindowController>()?.Close();

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case 10: Open(); break;
            case 20: Close(); break;
            case 5: SetCollision(false); break;
            case 6: SetCollision(true); break;
        }
    }

    public void Open()
    {
        if (mDesiredState || mOpened) return;
        if (mSwappedOut) BringBack();
        mPollState = mDesiredState = true;
        ShowCanvas(true);
        SetCollision(false);
        Animate(true);
    }

    public void Close()
    {
        if (mDesiredState && mOpened) Leave();
    }

    /// <summary>Closes also a window that is still opening.</summary>
    public void ForceClose()
    {
        if (mDesiredState) Leave();
    }

    /// <summary>Opens also a window that is still closing; then nobody is told.</summary>
    public void ForceOpen()
    {
        if (!IsClosing)
        {
            Open();
            return;
        }
        mPollState = false;
        mDesiredState = true;
        SetCollision(true);
        Animate(true);
    }

    public void SetCollision(bool collide)
    {
        if (UpdateCollision && mCanvasGroup) mCanvasGroup!.BlocksRaycasts = collide;
    }

    /// <summary>Called by the motion.</summary>
    public void OnOpen() => mJustOpened |= string.IsNullOrEmpty(OpenedState);

    /// <summary>Called by the motion.</summary>
    public void OnClose() => mJustClosed |= string.IsNullOrEmpty(ClosedState);

    protected override void Awake()
    {
        mAnimator = this.InChildren<Animator>(inactive: true);
        mCanvasGroup = this.Get<CanvasGroup>();
        SetCollision(false);
        mDesiredState = StartOpened;
        if (!StartOpened) ShowCanvas(false);
    }

    protected override void Start()
    {
        mPollState = true;
        Animate(mDesiredState);
        if (!mDesiredState) PutAside();
    }

    protected override void Update()
    {
        if (mAnimator.OrNull() is not { } animator) return;
        var state = animator.State();
        if (!string.IsNullOrEmpty(OpenedState)) mJustOpened = state.Is(OpenedState);
        if (!string.IsNullOrEmpty(ClosedState)) mJustClosed = state.Is(ClosedState);
        if (!mPollState) return;
        if (mDesiredState && mJustOpened)
        {
            mOpened = true;
            mPollState = mJustOpened = false;
            SetCollision(true);
            Report(11);
        }
        else if (!mDesiredState && mJustClosed)
        {
            mOpened = mPollState = mJustClosed = false;
            Report(21);
            PutAside();
            ShowCanvas(false);
        }
    }

    protected override void OnDestroy()
    {
        if (mSwappedOut && Body) Objects.Destroy(Body!.GameObject);
    }

    private void Leave()
    {
        mPollState = true;
        mDesiredState = false;
        SetCollision(false);
        Animate(false);
    }

    private void Report(int pinID)
    {
        OnWindowStateChange?.Invoke(GameObject, mOpened);
        FlowNode_GameObject.ActivateOutputLinks(this, pinID);
    }

    private void Animate(bool visible)
    {
        if (!mAnimator) return;
        if (!string.IsNullOrEmpty(StateInt)) mAnimator!.SetInt(StateInt, visible ? 1 : 0);
        else mAnimator!.SetBool(StateBool, visible ^ InvertState);
    }

    private void ShowCanvas(bool on)
    {
        if (!ToggleCanvas || this.InParents<Canvas>(inactive: true) is not { } canvas) return;
        CanvasStack.Switch(canvas, on);
    }

    private void PutAside()
    {
        if (!AutoSwap || !Body || mSwappedOut) return;
        Body!.SetParent(UIUtility.Pool, keepWorld: false);
        mSwappedOut = true;
    }

    private void BringBack()
    {
        if (Body) Body!.SetParent(Transform, keepWorld: false);
        mSwappedOut = false;
    }
}

namespace VIDA;

/// <summary>
/// The game's input: whichever mouse button went down first is the finger, the right one beside it a second finger. Escape goes
/// back. Any part of the program can lock it while something must not be interrupted.
/// </summary>
public partial class VIDA_TouchInputModule : PointerModule
{
    private const float DoubleTapTime = 0.3f;

    private static int mLockCount;

    /// <summary>Two fingers hold the same object.</summary>
    public static bool IsMultiTouching;

    /// <summary>Screens where a second finger would only do harm switch this off.</summary>
    public static bool TakesSecondFinger = true;

    /// <summary>Called with the place of a double tap.</summary>
    [NonSerialized] public Action<Vector2> OnDoubleTap = static _ => { };
    private float mDoubleTap1stReleasedTime = -1;
    private int pressing_button_index = -1;

    /// <summary>The mouse was pressed, released or held in this frame.</summary>
    public bool IsHandling { get; set; }

    public static void LockInput()
    {
        mLockCount++;
        Apply();
    }

    /// <summary>Takes one lock away, or all.</summary>
    public static void UnlockInput(bool forceReset = false)
    {
        mLockCount = forceReset ? 0 : mLockCount - 1;
        Apply();
    }

    /// <summary>Locks or unlocks for somebody who notes whether they hold a lock already.</summary>
    public static void HoldInput(ref bool held, bool hold)
    {
        if (hold == held) return;
        held = hold;
        if (hold) LockInput();
        else UnlockInput();
    }

    public override void Process()
    {
        IsHandling = false;
        if (!Enabled) return;
        ProcessMouse();
        if (IsHandling || !DeviceInput.Back || UlmyHighlightObject.Instance()) return;
        BackHandler.Invoke();
        DeviceInput.Reset();
    }

    public override string ToString() => "Input: Faked\n" + string.Join('\n', Pointers.Select(p => $"{p.Id}: {p.Position} {p.Hit.Object}"));

    protected override void OnDisable()
    {
        base.OnDisable();
        pressing_button_index = -1; // nobody sees it go up meanwhile, and the next click would be taken for the end of this one
    }

    private static void Apply()
    {
        if (EventSystem.Current.OrNull()?.Module is { } module) module.Enabled = mLockCount == 0;
    }

    private void ProcessMouse()
    {
        bool pressed = false, released = false;
        for (int i = 0; i < DeviceInput.Buttons && pressing_button_index < 0; i++)
        {
            if (!DeviceInput.Down(i)) continue;
            pressing_button_index = i;
            pressed = true;
        }
        if (pressing_button_index >= 0 && DeviceInput.Up(pressing_button_index))
        {
            pressing_button_index = -1;
            released = true;
        }
        var finger = Pointer(PointerInfo.Left, out _, out _);
        if (pressed)
        {
            mPressTime = Clock.UnscaledNow;
            PressOnce(finger);
        }
        if (released) Tap(finger);
        IsHandling = pressed || released || DeviceInput.AnyHeld;
        IsMultiTouching = false;
        if (!DeviceInput.AnyHeld) return;
        Move(finger);
        Drag(finger);
        LookCloser(finger);
        if (!finger.PressHit.IsValid) return;
        var second = Pointer(PointerInfo.Right, out bool down, out _);
        if (down) second.PressHit = second.Hit;
        IsMultiTouching = TakesSecondFinger && DeviceInput.Held(1) && second.PressHit.Object == finger.PressHit.Object;
    }

    private void Tap(PointerInfo finger)
    {
        float now = Clock.UnscaledNow;
        bool twice = mDoubleTap1stReleasedTime >= 0 && now - mDoubleTap1stReleasedTime < DoubleTapTime;
        mDoubleTap1stReleasedTime = twice ? -1 : now;
        if (twice) OnDoubleTap(finger.Position);
        var idle = ThingThatIgnores(finger);
        Release(finger);
        if (idle is BaseIcon { HasTooltip: true } icon) icon.Tell();
        else (idle as ILookedAt)?.LookCloser();
    }
}

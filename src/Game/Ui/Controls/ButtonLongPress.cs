/*
 * Turns a held button into a series of onLongPress calls. Pointer down starts the hold, Update
 * compares the time held with the moment the next call is due, and pointer up resets both
 * counters.
 */
namespace VIDA;

/// <summary>Repeats its action while it is held, faster after a while. A click by itself does nothing.</summary>
public class ButtonLongPress : VIDA_Button
{
    public float NORMAL_PRESS_TIME = 0.5f;
    public float FAST_PRESS_TIME = 0.1f;
    public int FAST_COUNT = 3;
    public BoundEvent onLongPress = new();

    private float pressingSeconds;
    private int pressingCount;
    private bool isPressing;

    public override void OnPointerDown(PointerInfo p)
    {
        // A press refused here never starts a hold, even if the button becomes usable while the
        // finger stays down.
        if (IsBlocked || !Enabled || !IsInteractable()) return;
        base.OnPointerDown(p);
        isPressing = true;
    }

    public override void OnPointerUp(PointerInfo p)
    {
        base.OnPointerUp(p);
        isPressing = false;
        pressingSeconds = pressingCount = 0;
    }

    public override void OnPointerClick(PointerInfo p)
    {
    }

    protected override void Update()
    {
        if (!isPressing) return;
        pressingSeconds += Clock.Delta;
        // Due time is counted from the start of the press. With the defaults, calls fall due at 0,
        // 0.5, 1.0, 1.5, then 1.6 and 1.7 seconds.
        float due = NORMAL_PRESS_TIME * Math.Min(pressingCount, FAST_COUNT) + FAST_PRESS_TIME * Math.Max(pressingCount - FAST_COUNT, 0);
        if (pressingSeconds < due) return;
        onLongPress.Invoke();
        PlaySound();
        pressingCount++;
    }
}

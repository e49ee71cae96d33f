namespace VIDA;

/// <summary>A number that counts up or down to its new value. Digits stand in groups of three.</summary>
public class CountingText : Label
{
    /// <summary>Seconds that a change takes.</summary>
    public float Duration = 0.6f;

    private long? shown;
    private long target;
    private float speed;

    protected override string ShownText =>
        long.TryParse(Text, out long value) ? Written.Number(shown ?? value) : Text;

    protected override void OnEnable()
    {
        base.OnEnable();
        shown = null; // what changed out of sight is simply true by now
    }

    protected override void Update()
    {
        if (!long.TryParse(Text, out long value) || shown == value) return;
        if (shown is not { } now)
        {
            shown = target = value;
            return;
        }
        if (target != value) (target, speed) = (value, Math.Max(Math.Abs(value - now) / Duration, 1));
        long step = Math.Max((long)(speed * Clock.UnscaledDelta), 1);
        shown = now < value ? Math.Min(now + step, value) : Math.Max(now - step, value);
        MarkDirty();
        UiLayout.MarkDirty((RectTransform)Transform); // longer numbers need more room
    }
}

namespace VIDA;

/// <summary>Tells all about itself when a finger rests on it, wherever it is shown.</summary>
public interface ILookedAt
{
    /// <summary>Answers the window that opened, if there is anything to tell.</summary>
    GameObject? LookCloser();
}

// Things can be looked at closely.
public partial class VIDA_TouchInputModule
{
    private const float LookSeconds = 0.5f;

    private readonly List<Graphic> mUnderFinger = [];
    private float mPressTime;

    /// <summary>Letting go afterwards is no click.</summary>
    private void LookCloser(PointerInfo finger)
    {
        if (!finger.CanClick || Clock.UnscaledNow - mPressTime < LookSeconds) return;
        mPressTime = float.PositiveInfinity; // once for each press
        if (Vector2.Distance(finger.Position, finger.PressPosition) > System.DragThreshold || TakesHolds(finger.Pressed.OrNull())) return;
        mUnderFinger.Clear();
        Canvases.Seen(finger.Position, mUnderFinger);
        if (mUnderFinger.Select(static graphic => graphic.InParents<ILookedAt>()).FirstOrDefault(static thing => thing is not null)?.LookCloser() is not null) finger.CanClick = false;
    }

    /// <summary>A thing of which a click asks nothing but what it is.</summary>
    private BaseIcon? ThingThatIgnores(PointerInfo finger) =>
        finger.CanClick && Clock.UnscaledNow - mPressTime is >= 0 and < LookSeconds && Vector2.Distance(finger.Position, finger.PressPosition) <= System.DragThreshold
        && finger.Pressed.OrNull()?.Get<BaseIcon>() is { } icon && UiEvents.Handler<IPointerClick>(finger.Hit.Object) is null ? icon : null;

    private static bool TakesHolds(GameObject? pressed) => pressed is not null && Array.Exists(pressed.GetAll<IPointerDown>(), static taker =>
        taker is ButtonHoldObserver or RepeatingPress or ExpItemTouchController || taker is IHoldGesture and not BaseIcon { HasTooltip: false });
}

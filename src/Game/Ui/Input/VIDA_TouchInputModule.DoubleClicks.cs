namespace VIDA;

// A double click means one thing.
public partial class VIDA_TouchInputModule
{
    private const float SecondPressTime = 0.25f;

    private (float Time, Vector2 Place, int Window) mLastClick = (float.NegativeInfinity, default, 0);
    private int mPressedWindow;

    /// <summary>
    /// Presses what lies under the finger, unless the click just before has put another window there: who clicks twice from habit means the first,
    /// and would else close what they have not read, or open what they never saw.
    /// </summary>
    private void PressOnce(PointerInfo finger)
    {
        mPressedWindow = finger.Hit.Object.OrNull()?.Transform.InParents<Canvas>(inactive: true)?.Root.InstanceId ?? 0;
        bool isSecond = Clock.UnscaledNow - mLastClick.Time < SecondPressTime && Vector2.Distance(finger.Position, mLastClick.Place) <= System.DragThreshold;
        if (isSecond && mPressedWindow != mLastClick.Window) finger.PressHit = default;
        else Press(finger);
    }

    private void NoteClick(PointerInfo finger) => mLastClick = (Clock.UnscaledNow, finger.Position, mPressedWindow);
}

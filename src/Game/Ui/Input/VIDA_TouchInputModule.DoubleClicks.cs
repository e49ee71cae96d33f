namespace VIDA;

// A double click means one thing.
public partial class VIDA_TouchInputModule
{
    private const float SecondPressTime = 0.25f;

    private (float Time, Vector2 Place, (int Window, int Button) Pressed) mLastClick = (float.NegativeInfinity, default, default);
    private (int Window, int Button) mPressed;

    /// <summary>
    /// Presses what lies under the finger, unless the click just before has put another window there, or has taken away a list that lay over another
    /// button: who clicks twice from habit means the first, and would else close what they have not read, or press what they never saw.
    /// </summary>
    private void PressOnce(PointerInfo finger)
    {
        var hit = finger.Hit.Object.OrNull()?.Transform;
        mPressed = (hit?.InParents<Canvas>(inactive: true)?.Root.InstanceId ?? 0, hit?.InParents<Selectable>(inactive: true)?.InstanceId ?? 0);
        bool isSecond = Clock.UnscaledNow - mLastClick.Time < SecondPressTime && Vector2.Distance(finger.Position, mLastClick.Place) <= System.DragThreshold;
        if (isSecond && mPressed != mLastClick.Pressed)
        {
            finger.PressHit = default;
            return;
        }
        Press(finger);
        NoteClick(finger); // lists that drop down choose as they are pressed
    }

    private void NoteClick(PointerInfo finger) => mLastClick = (Clock.UnscaledNow, finger.Position, mPressed);
}

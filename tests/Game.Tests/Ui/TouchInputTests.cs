/*
 * Taps through the touch module like a player and counts which buttons hear it. Window and Button
 * build targets that fill their window, so a tap at Middle hits the topmost one, and a button may
 * destroy itself when clicked. The tests check which clicks must be dropped: one that lands too
 * soon on what was just uncovered, and one during which input was locked.
 */
using System.Numerics;

namespace VIDA.Tests.Ui;

public class TouchInputTests : GameTest
{
    private const int Quick = 1, Slow = 12; // frames of a thirtieth of a second
    private static readonly Vector2 Middle = new(200, 200);

    private readonly Visitor visitor;
    private int below, above;

    public TouchInputTests()
    {
        new GameObject("Events").Add<VIDA_TouchInputModule>();
        visitor = new Visitor();
    }

    /// <summary>
    /// The first tap removes the upper button, and the second falls on the lower one. After 1 frame
    /// it is dropped; after 12, or 0.4 seconds, it counts, whether or not both share a window.
    /// </summary>
    [Theory]
    [InlineData(Quick, false, 0)]
    [InlineData(Slow, false, 1)]
    [InlineData(Quick, true, 0)]
    [InlineData(Slow, true, 1)]
    public void The_second_click_is_not_for_what_the_first_has_uncovered(int pause, bool inOneWindow, int heard)
    {
        var window = Window(0, () => below++);
        // Added later to the same window, the second button lies above the first.
        if (inOneWindow) Button(window, () => above++, closes: true);
        else Window(1, () => above++, closes: true);

        visitor.Tap(Middle);
        visitor.Frames(pause);
        visitor.Tap(Middle);

        Assert.Equal((1, heard), (above, below));
    }

    [Fact]
    public void A_button_that_stays_hears_every_click()
    {
        Window(0, () => below++);
        // No pause is needed here: the target stays the same, so nothing was uncovered.
        for (int i = 0; i < 5; i++) visitor.Tap(Middle);
        Assert.Equal(5, below);
    }

    [Fact]
    public void A_click_that_a_lock_cut_short_does_not_cost_the_next_one()
    {
        Window(0, () => below++);
        // Runs in the middle of the tap and locks the input between press and release, which loses
        // this click.
        visitor.IsHeard = static () =>
        {
            VIDA_TouchInputModule.LockInput(); // while the button is down
            return true;
        };
        visitor.Tap(Middle);
        VIDA_TouchInputModule.UnlockInput();
        visitor.IsHeard = static () => true;
        Assert.Equal(0, below);

        // Must be heard at once; no trace of the interrupted press may remain.
        visitor.Tap(Middle);
        Assert.Equal(1, below);
    }

    private static GameObject Window(int order, Action click, bool closes = false)
    {
        var window = new GameObject("Window", typeof(Canvas), typeof(Raycaster));
        window.Get<Canvas>()!.SortingOrder = order;
        Button(window, click, closes);
        return window;
    }

    private static void Button(GameObject window, Action click, bool closes)
    {
        var button = new GameObject("Button", typeof(RectTransform), typeof(Image)).Add<Button>();
        button.Transform.SetParent(window.Transform, keepWorld: false);
        var place = (RectTransform)button.Transform;
        (place.AnchorMin, place.AnchorMax, place.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        button.Clicked.Add(() =>
        {
            click();
            if (closes) Objects.Destroy(button.GameObject);
        });
    }
}

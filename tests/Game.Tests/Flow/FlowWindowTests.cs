/*
 * Covers two kinds of window: a flow node that takes requests by pin and answers them in a later
 * frame, and a hint of which one shows at a time. Window() builds the node with recorders on its
 * outputs, and looking at Recorder.Seen before and after Frame() shows when an answer came as well
 * as in what order.
 */
using System.Collections;

namespace VIDA.Tests;

public sealed class FlowWindowTests : GameTest
{
    public FlowWindowTests() => Recorder.Seen.Clear();

    [Fact]
    public void Requests_are_answered_in_the_next_frame_in_their_order()
    {
        var node = Window();
        Frame();
        Assert.Equal(["50:1"], Recorder.Seen);

        node.Activate(100);
        node.Activate(300);
        Assert.Single(Recorder.Seen);
        Frame();
        // 190 and 191 both answer request 100, but 390, the answer to the request behind it, comes
        // between them.
        Assert.Equal(["50:1", "190:1", "390:1", "191:1"], Recorder.Seen);

        node.Activate(200);
        Frame();
        Assert.Equal(["290:1", "291:1"], Recorder.Seen[^2..]);
        Assert.False(node.m_RootWindowParam.window!.Transform.Child(0).GameObject.Active);
    }

    [Fact]
    public void Tasks_of_the_window_come_before_its_requests()
    {
        var node = Window();
        Frame();
        node.Root!.AddTask(Wait());
        node.Activate(300);
        // The two yields of the task hold the request back for three frames; the fourth brings the
        // answer.
        Frame(3);
        Assert.DoesNotContain("390:1", Recorder.Seen);
        Frame();
        Assert.Contains("390:1", Recorder.Seen);

        static IEnumerator Wait()
        {
            yield return null;
            yield return null;
        }
    }

    [Fact]
    public void One_hint_shows_at_a_time_and_the_last_takes_the_canvas_along()
    {
        var template = Templates.Make("hint", o =>
        {
            var hint = o.Add<NavigationWindow>();
            (hint.Text, hint.DestroyDelay) = (o.Below("text").Add<Label>(), 0.25f);
        }, typeof(RectTransform)).Get<NavigationWindow>();

        NavigationWindow.Show(template, "first", NavigationWindow.Alignment.TopRight);
        Frame();
        var rect = (RectTransform)Objects.First<NavigationWindow>()!.Transform;
        // TopRight means pivot (1, 1) and a distance of 20 inward on both axes.
        Assert.Equal((Vector2.One, new Vector2(-20)), (rect.Pivot, rect.AnchoredPosition));

        NavigationWindow.Show(template, "second", NavigationWindow.Alignment.Bottom);
        // Five frames are 0.5 s, enough for the first hint to pass its DestroyDelay of 0.25 s.
        Frame(5);
        Assert.Equal("second", Assert.Single(Objects.All<NavigationWindow>()).Text!.Text);
        NavigationWindow.DiscardByTxt("first");
        NavigationWindow.DiscardByTxt("second");
        Frame(6);
        Assert.Null(Objects.Find("NavigationCanvas"));
    }

    private static FlowCommonWindow Window()
    {
        var template = Templates.Make("node", o =>
        {
            var window = o.Below("window");
            window.Below("root");
            o.Add<FlowCommonWindow>().m_RootWindowParam.window = window;
        });
        // The copy is made while the game plays, so hooks that were held back in the template can
        // run on it.
        var node = Objects.Copy(template).Get<FlowCommonWindow>()!;
        foreach (int pin in new[] { 50, 190, 191, 290, 291, 390 }) node.To(pin, Recorder.New(pin.ToString()), 1);
        return node;
    }
}

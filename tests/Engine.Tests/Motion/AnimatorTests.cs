/*
 * Plays motion graphs on a window and reads the alpha, position and state they produce. The
 * constructor leaves the window inactive with a graph that runs from rest over opening and opened
 * to closing and back, and each test switches it on or first swaps the graph. Time moves by Frame,
 * which is 0.1 seconds here, or directly by Advance.
 */
using Engine.Tests.Ui;

namespace Engine.Tests.Motion;

public class AnimatorTests : UiTest
{
    private readonly Animator animator;
    private readonly CanvasGroup group;

    public AnimatorTests()
    {
        var window = Box(Screen(), "window", 0, 0, 100, 100).GameObject;
        // Switched off before the components are added, so nothing wakes until a test has prepared
        // it.
        window.SetActive(false);
        group = window.Add<CanvasGroup>();
        animator = window.Add<Animator>();
        // A bar in a state's name separates names that all match it in Is. Go waits for a
        // parameter, Then for the end of the clip, and "kill" has no value because it is a
        // trigger.
        animator.Graph = new MotionGraph()
            .State("rest|closed", new MotionClip().Fade(0, 0, 0))
            .State("opening", new MotionClip().Fade(0, 1, 0.5f, Ease.Linear))
            .State("opened|loop", new MotionClip().Fade(1, 1, 0))
            .State("closing", new MotionClip().Fade(1, 0, 0.2f, Ease.Linear))
            .Go("opening", "open", true, from: "rest").Then("opening", "opened")
            .Go("closing", "open", false, from: "opened").Then("closing", "rest")
            .Go("closing", "kill", from: "opened");
    }

    [Fact]
    public void A_window_opens_and_closes_by_its_parameter()
    {
        Assert.Equal(1, group.Alpha);
        animator.GameObject.SetActive(true);
        // A state without length counts as finished, so its Time is 1 from the start.
        Assert.Equal((0, true, 1), (group.Alpha, animator.State().Is("closed"), animator.State().Time)); // before any picture
        animator.SetBool("open", true);
        Frame(3);
        Assert.True(animator.State().Is("opening"));
        // The first frame enters the state and the other two advance it: 0.2 of 0.5 seconds is
        // 0.4. Time is thus a share of the clip, not seconds.
        Assert.Equal((0.4f, 0.4f), (group.Alpha, animator.State().Time));
        Frame(4);
        Assert.True(animator.State().Is("loop"));

        group.Alpha = 0.7f; // a held pose is left alone
        Frame();
        Assert.Equal(0.7f, group.Alpha);
        animator.SetBool("open", false);
        Frame(5);
        Assert.True(animator.State().Is("rest"));
        Assert.Equal(0, group.Alpha);
    }

    [Fact]
    public void Switched_off_it_forgets_and_a_trigger_counts_once()
    {
        animator.GameObject.SetActive(true);
        animator.SetBool("open", true);
        // The trigger is set long before a transition can use it and waits until "opened" is
        // reached, where it leads to "closing" although "open" is still true.
        animator.SetTrigger("kill");
        animator.Advance(0);
        animator.Advance(0.5f);
        animator.Advance(0);
        Assert.True(animator.State().Is("closing"));
        // Closing ends in rest, and "open" leads up again. The window then stays open, because the
        // trigger was used up.
        Frame(10);
        Assert.True(animator.State().Is("opened"));

        animator.GameObject.SetActive(false);
        animator.GameObject.SetActive(true);
        // Switching off drops the parameters as well as the state, so "open" is false again and
        // the pose is that of rest.
        Assert.Equal((false, true, 0), (animator.GetBool("open"), animator.State().Is("rest"), group.Alpha));
        animator.SetInt("nonsense", 3);
        Assert.Equal(0, animator.GetInt("nonsense"));
    }

    [Fact]
    public void Parameters_that_others_set_while_they_wake_count()
    {
        var probe = animator.GameObject.Add<Probe>();
        probe.Act = hook =>
        {
            if (hook == "Awake") animator.SetBool("open", true);
        };
        animator.GameObject.SetActive(true);
        Frame();
        Assert.True(animator.State().Is("opening"));
    }

    [Fact]
    public void Game_time_may_stand_still()
    {
        // The scale is shared by everything that runs, hence the finally.
        Clock.Scale = 0;
        try
        {
            animator.GameObject.SetActive(true);
            animator.Play("opening");
            Frame(3);
            Assert.Equal(0, group.Alpha);
            animator.Unscaled = true;
            Frame(3);
            // Three unscaled frames are 0.3 of 0.5 seconds, which gives 0.6.
            Assert.Equal(0.6f, group.Alpha, 0.001f);
        }
        finally
        {
            Clock.Scale = 1;
        }
    }

    [Fact]
    public void Loops_count_on_and_calls_come_once_a_round()
    {
        var caller = animator.GameObject.Add<Caller>();
        animator.Graph = new MotionGraph().State("run", new MotionClip().Last(0.4f).Call("Beat", 0.25f, "x"), loop: true);
        animator.GameObject.SetActive(true);
        for (int i = 0; i < 12; i++) animator.Advance(0.1f);
        // Twelve steps of 0.1 make 1.2 seconds, three rounds of 0.4. Time keeps counting whole
        // rounds, and rounding hides the error of the summed floats.
        Assert.Equal((3, 3f), (caller.Beats, MathF.Round(animator.State().Time, 3)));
    }

    [Fact]
    public void Motions_survive_a_file_and_don_t_fight_the_layout()
    {
        var row = (RectTransform)animator.Transform;
        animator.Graph = new MotionGraph().State("rise", new MotionClip()
            .Move(new(0, -12), new(0, 0), 1, Ease.Linear).Show(false, "part").Show(true, "part", 0.5f));
        var part = Box(row, "part", 0, 0, 10, 10).GameObject;
        // The copy replaces the built graph, so everything below depends on the clips coming
        // through the copying intact.
        animator.Graph = Objects.Copy(animator.Graph);
        animator.GameObject.SetActive(true);
        Assert.Equal((-12, 0, false), (row.LocalPosition.Y + 375, row.AnchoredPosition.Y, part.Active));
        row.AnchoredPosition = new(0, 100);
        animator.Advance(0.5f);
        // The window rests at a local height of -375, which the 375 takes off. Halfway the motion
        // adds -6 to the layout's 100, giving 94, while AnchoredPosition keeps the plain 100.
        Assert.Equal((94, 100, true), (row.LocalPosition.Y + 375, row.AnchoredPosition.Y, part.Active));
    }

    private sealed class Caller : Component
    {
        public int Beats;

        /// <summary>
        /// Adds the argument's length, so a call that arrived with an empty text would not count.
        /// </summary>
        public void Beat(string argument) => Beats += argument.Length;
    }
}

/*
 * Exercises nodes that act on other objects: switching them on and off, moving them out of their
 * screen and back, locking input, and setting or watching an animator. The constructor makes a
 * fresh target in the emptied world, and recorders named after the output pins show which way a
 * node was left.
 */
namespace VIDA.Tests;

public sealed class ObjectNodeTests : GameTest
{
    private readonly GameObject target;

    public ObjectNodeTests()
    {
        Recorder.Seen.Clear();
        target = new GameObject("target");
    }

    [Fact]
    public void Groups_of_objects_are_switched_and_absent_ones_passed_over()
    {
        var node = Graphs.Node<FlowNode_ToggleGameObjectGroup>(1, 2, 3);
        node.Target = [null, target];
        node.Activate(11);
        Assert.False(target.Active);
        node.Activate(10);
        node.Activate(5);
        Assert.True(target.Active);
        // Pin 11 switches off and leaves by 3, pin 10 switches on and leaves by 2; output 1
        // follows in both cases and is the sole answer to pin 5, which changes nothing.
        Assert.Equal(["3:1", "1:1", "2:1", "1:1", "1:1"], Recorder.Seen);
    }

    [Fact]
    public void A_part_lifted_out_returns_to_its_place_or_goes_with_its_screen()
    {
        var screen = new GameObject("screen");
        screen.Below("a");
        target.Transform.SetParent(screen.Transform);
        screen.Below("b");
        var node = Graphs.Node<FlowNode_SwapUI>(10);
        (node.Target, node.Deactivate) = (target, true);

        node.Activate(2);
        // A second lift must do nothing, or the place to return to would be lost.
        node.Activate(2);
        Assert.Equal((UIUtility.Pool.GameObject, false), (target.Transform.Parent!.GameObject, target.Active));
        // The count stays at 3 because something keeps the place between "a" and "b"; that is how
        // the part finds index 1 again.
        Assert.Equal(3, screen.Transform.ChildCount);
        node.Activate(1);
        Frame();
        Assert.Equal((1, true), (target.Transform.SiblingIndex, target.Active));

        node.Activate(2);
        // The part now hangs under the pool and not under the screen, so it would outlive the
        // screen unless it were destroyed along with it.
        Objects.Destroy(screen);
        Frame(2);
        Assert.False(target.Exists());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Input_locks_count()
    {
        var system = new GameObject("events", typeof(EventSystem)).Add<VIDA_TouchInputModule>();
        var node = Graphs.Node<FlowNode_ToggleInput>();
        Frame();
        // These three leave the module disabled; it takes the further 12 to enable it.
        foreach (int pin in new[] { 10, 10, 11 }) node.Activate(pin);
        Assert.False(system.Enabled);
        node.Activate(12);
        Assert.True(system.Enabled);
    }

    [Fact]
    public void Animator_nodes_set_parameters_and_wait_for_states()
    {
        var animator = target.Add<Animator>();
        var clip = new AnimationClip { Length = 0.3f };
        animator.Graph = new MotionGraph().State("closed", clip).State("opened", clip).Go("opened", "open", 1).Go("closed", "open", 0);
        var set = Graphs.Node<FlowNode_AnimatorSetBool>(1, 2, 3);
        var poll = Graphs.Node<FlowNode_AnimatorPoll>(1, 2);
        (set.PropertyName, set.Target, poll.Target, poll.StateName) = ("open", target, target, "opened");
        Frame();

        poll.Activate(10);
        Frame(2);
        Assert.Empty(Recorder.Seen);
        set.Activate(12);
        set.Activate(10);
        Frame(2);
        // Both nodes have recorders called "1" and "2", so their answers mix here and are told
        // apart by order alone.
        Assert.Equal(["2:1", "1:1", "1:1", "1:1"], Recorder.Seen);

        Recorder.Seen.Clear();
        target.SetActive(false);
        // With the target inactive the poll gives up by output 2 at once, without a frame.
        poll.Activate(10);
        Assert.Equal(["2:1"], Recorder.Seen);
    }
}

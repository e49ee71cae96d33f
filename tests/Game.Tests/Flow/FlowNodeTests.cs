/*
 * Pins down how activation travels between flow nodes: from an output pin, through links kept on
 * the source node, to an input pin of the destination. Recorder nodes write their name and pin
 * into one static list, so its order is the order of the calls; the constructor empties it because
 * it outlives a test. The nested classes at the end serve as a relaying node, a node that runs by
 * frame and a component that nodes stand for.
 */
namespace VIDA.Tests;

public sealed class FlowNodeTests : GameTest
{
    public FlowNodeTests() => Recorder.Seen.Clear();

    [Fact]
    public void An_output_fires_its_own_links_in_order_and_skips_destroyed_ones()
    {
        var gone = Recorder.New("gone");
        var source = Recorder.New("source")
            .To(1, gone, 1).To(1, Recorder.New("a"), 5).To(2, Recorder.New("b"), 7).To(1, Recorder.New("c"), 3);
        // Destroyed after it was linked, so the walk meets a link whose destination is gone.
        Objects.DestroyNow(gone);

        source.ActivateOutputLinks(1);

        Assert.Equal(["a:5", "c:3"], Recorder.Seen);
    }

    [Fact]
    public void A_chain_ends_before_the_next_link_and_may_add_links_to_the_walk()
    {
        var source = Recorder.New("source");
        var late = Recorder.New("late");
        // To() replaces OutputLinks with a longer array, so the walk reaches "late" only if it
        // looks at OutputLinks afresh as it goes. "source:9" precedes "b:2" because what "a" sets
        // off runs inside the call that activates it.
        source.To(1, Recorder.New("a", _ =>
        {
            source.Activate(9);
            source.To(1, late, 4);
        }), 1).To(1, Recorder.New("b"), 2);

        source.ActivateOutputLinks(1);

        Assert.Equal(["a:1", "source:9", "b:2", "late:4"], Recorder.Seen);
    }

    [Fact]
    public void Firing_through_ten_nodes_allocates_nothing()
    {
        var end = new GameObject("end").Add<Forward>();
        var first = end;
        for (int i = 0; i < 10; i++) first = new GameObject("n").Add<Forward>().To(1, first, 1);
        // An unmeasured run first, so that one-time work such as JIT compilation does not count;
        // it is also why the end node has counted 2.
        first.Activate(1);

        long before = GC.GetAllocatedBytesForCurrentThread();
        first.Activate(1);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(2, end.Count);
    }

    [Fact]
    public void Pins_come_by_priority_and_are_linked_once_from_the_side_of_the_output()
    {
        var a = Recorder.New("a");
        var b = Recorder.New("b");
        // Lower priority comes first: pin 3 has 0, the others 1. FindPin gives a place in this
        // list, hence 1 for pin 2, and -1 for an unknown pin.
        Assert.Equal([3, 2, 1], a.Pins.Select(p => p.PinID));
        Assert.Equal((1, -1, "Three", ""), (a.FindPin(2), a.FindPin(8), a.GetPinNameForPinID(3), a.GetPinNameForPinID(8)));

        // In the order 3, 2, 1 these places hold input 1 and output 2. The link is asked of a but
        // stored on b, which has the output; a repeat and a pair of two inputs add nothing.
        var (input, output) = (a.Pins[2], a.Pins[1]);
        a.LinkPin(input, b, output);
        a.LinkPin(input, b, output);
        a.LinkPin(input, b, input);

        Assert.Empty(a.OutputLinks);
        var link = Assert.Single(b.OutputLinks);
        Assert.Equal((a, 2, 1), (link.Dest, link.SrcPinID, link.DestPinID));
        Assert.Throws<ArgumentOutOfRangeException>(() => b.RemoveOutputLink(1));
        b.RemoveOutputLink(0);
        Assert.Empty(b.OutputLinks);
    }

    [Fact]
    public void A_screen_component_fires_through_the_nodes_above_it_that_stand_for_it()
    {
        var top = new GameObject("top");
        var hidden = Below(top, "hidden");
        var screen = Below(hidden, "screen").Add<Screen>();
        // Four nodes have the same target, but the sibling is not on the way up from the screen
        // and must stay silent.
        foreach (var o in new[] { screen.GameObject, hidden, top, Below(top, "sibling") })
        {
            var node = o.Add<FlowNode_GameObject>();
            node.Target = screen;
            node.To(3, Recorder.New("from " + o.Name), 1);
        }

        FlowNode_GameObject.ActivateOutputLinks(screen, 3);
        Assert.Equal(["from screen:1", "from hidden:1", "from top:1"], Recorder.Seen);

        Recorder.Seen.Clear();
        // This also makes the screen below it inactive, so top alone is left to fire.
        hidden.SetActive(false);
        FlowNode_GameObject.ActivateOutputLinks(screen, 3);
        Assert.Equal(["from top:1"], Recorder.Seen);
        Assert.Equal(["In", "Out"], top.Get<FlowNode_GameObject>()!.Pins.Select(p => p.Name));

        top.Get<FlowNode_GameObject>()!.Activate(7);
        Assert.Equal(7, screen.Last);
    }

    [Fact]
    public void A_node_is_at_rest_until_it_works_but_a_persistent_one_runs()
    {
        var both = new GameObject("o", typeof(Recorder), typeof(Ticker));
        Frame();
        Assert.False(both.Get<Recorder>()!.Enabled);
        Assert.Equal(1, both.Get<Ticker>()!.Count);
    }

    [Fact]
    public void A_copied_graph_links_its_own_nodes()
    {
        var top = new GameObject("top");
        var inner = Below(top, "inner").Add<Recorder>();
        top.Add<Recorder>().To(1, inner, 2).To(1, Recorder.New("outside"), 3);

        // The link to "inner" must turn to the copy's own child, while the one that leads out of
        // the copied tree keeps its destination.
        var copy = Objects.Copy(top);
        copy.Get<Recorder>()!.ActivateOutputLinks(1);

        Assert.Same(copy.Transform.Child(0).Get<Recorder>(), copy.Get<Recorder>()!.OutputLinks[0].Dest);
        Assert.Equal(["inner:2", "outside:3"], Recorder.Seen);
    }

    private static GameObject Below(GameObject parent, string name)
    {
        var made = new GameObject(name);
        made.Transform.SetParent(parent.Transform);
        return made;
    }

    public class Forward : FlowNode
    {
        public int Count;

        public override void OnActivate(int pinID)
        {
            Count++;
            ActivateOutputLinks(1);
        }
    }

    public class Ticker : FlowNodePersistent
    {
        public int Count;

        public override void OnActivate(int pinID)
        {
        }

        protected internal override void Update() => Count++;
    }

    [Pin(7, "In", PinTypes.Input)]
    [Pin(3, "Out", PinTypes.Output)]
    public class Screen : Component, IFlowInterface
    {
        public int Last;

        public void Activated(int pinID) => Last = pinID;
    }
}

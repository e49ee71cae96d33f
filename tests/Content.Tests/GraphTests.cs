/*
 * Bakes the two Tree methods at the end into a temporary folder, loads the outer one and drives it
 * by button events; the other tests build nodes in memory and check the rules for linking them.
 * Paths.Data is shared by all tests, so Dispose puts the old value back before it deletes the
 * folder.
 */
using Content.Tool;
using VIDA;

namespace Content.Tests;

public sealed class GraphTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril").FullName;
    private readonly string installed = Paths.Data;

    public void Dispose()
    {
        Paths.Data = installed;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_baked_screen_opens_another_and_hears_when_it_is_done()
    {
        var baker = new Baker(folder + "/Resources");
        baker.Bake(typeof(GraphTests).Assembly);
        // The whole assembly is baked, but only problems that name these tests count.
        Assert.DoesNotContain(baker.Problems, static p => p.Contains(nameof(GraphTests)));
        Paths.Data = folder;
        Application.IsPlaying = true;
        int done = 0;
        var listener = ButtonEvent.AddListener("GRAPH_DONE", (_, _) => done++);

        var outer = Objects.Copy(Resources.Load<GameObject>("Graph/Outer")!);
        ButtonEvent.Invoke("GRAPH_GO", null);

        // No frame passes after Invoke, so the whole chain, from creating the inner screen to its
        // closing, must have run within it.
        Assert.Equal(1, done);
        Assert.NotNull(Objects.Find("inner(Clone)"));
        Objects.DestroyNow(outer);
        ButtonEvent.RemoveListener(listener);
    }

    [Fact]
    public void A_pin_that_could_be_several_is_refused()
    {
        var top = new GameObject("top");
        var shown = top.Node<FlowNode_ToggleGameObject>();
        Assert.Throws<ArgumentException>(() => top.Event("GRAPH_SHOW").Link(shown));
        Assert.Throws<ArgumentException>(() => top.Event("GRAPH_SHOW").Link(shown, "Show"));
        // A refused link must leave nothing behind.
        Assert.Empty(top.Event("GRAPH_SHOW").OutputLinks);
        Objects.DestroyNow(top);
    }

    [Fact]
    public void What_follows_a_message_does_not_follow_the_same_words_elsewhere()
    {
        var top = new GameObject("top");
        top.Message("Gone").Link("Done", top.Exit("Closed"));
        // The second call with the same words must give a node without the first one's link.
        Assert.Empty(top.Message("Gone").OutputLinks);
        Objects.DestroyNow(top);
    }

    [Tree("Graph/Outer")]
    private static GameObject Outer()
    {
        var top = new GameObject("outer");
        // Takes the entry and exit of Inner as pins, which the links below call by name.
        var inner = top.Node<FlowNode_GUI>(static n => n.LoadImmediately = true).SubPins(Inner, "Open", "Closed");
        top.Event("GRAPH_GO").Link(inner, "Create").Link("Created", inner, "Open");
        inner.Link("Closed", top.Node<FlowNode_TriggerButtonEvent>(static n => n.EventName = "GRAPH_DONE"));
        return top;
    }

    [Tree("Graph/Inner")]
    private static GameObject Inner()
    {
        var top = new GameObject("inner");
        // Leads straight to the exit, so the screen closes as soon as it is opened.
        top.Entry("Open").Link(top.Exit("Closed"));
        return top;
    }
}

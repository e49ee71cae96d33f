/*
 * Tests nodes that host a copy of another object's graph and, built on them, nodes that open and
 * close screens. The template holds an entry "Open" wired straight to an exit "Closed", so one
 * activation of the host goes into the copy and comes back out. Host() gives the node sub pins
 * whose names match the template's entries and exits, and links recorders to the exit and to
 * outputs 1 and 2, on which the screen nodes report creation and destruction.
 */
namespace VIDA.Tests;

public sealed class ScreenTests : GameTest
{
    /// <summary>
    /// Field initializers run before the base constructor, so the template is made before GameTest
    /// resets the loop and has to survive that reset.
    /// </summary>
    private readonly GameObject template = Templates.Make("Shop", shop =>
    {
        var open = shop.Add<FlowNode_Input>();
        open.PinName = "Open";
        var closed = shop.Add<FlowNode_Output>();
        closed.PinName = "Closed";
        open.To(1, closed, 1);
    });

    public ScreenTests() => Recorder.Seen.Clear();

    [Fact]
    public void Entries_lead_into_the_copy_and_exits_back()
    {
        var host = Host<FlowNode_ExternalLink>();
        Frame();
        Assert.Equal("Shop(Clone)", host.Instance!.Name);

        // Sub pin 41873 is called "Open" and enters the copy there; the copy's "Closed" comes out
        // at 512, where the recorder is linked.
        host.Activate(41873);
        Assert.Equal(["closed:1"], Recorder.Seen);

        var exit = host.Instance.Get<FlowNode_Output>()!;
        host.CreateInstance();
        // This exit belongs to the replaced copy, so it must no longer reach the host.
        exit.Activate(1);
        Assert.Single(Recorder.Seen);
        Frame();
        Assert.Equal(1, host.Transform.ChildCount);
    }

    [Fact]
    public void Pins_follow_the_template()
    {
        var host = Host<FlowNode_ExternalLink>();
        host.SubPins = [.. host.SubPins, new() { PinID = 9, PinName = "Gone", PinType = PinTypes.Output }];
        // Sub pins take priorities from 1000 upwards in the order of the list.
        Assert.Equal([(41873, 1000), (512, 1001), (9, 1002)], host.Pins.Select(p => (p.PinID, p.Priority)));

        host.RefreshPins(Templates.Make("other", o =>
        {
            o.Add<FlowNode_Input>().PinName = "Open";
            o.Add<FlowNode_Output>().PinName = "Retry";
        }));

        // Pins are matched by name: "Open" keeps its number and so its links, "Closed" and "Gone"
        // drop out, and "Retry" gets a number of its own.
        Assert.Equal([("Open", PinTypes.Input), ("Retry", PinTypes.Output)], host.SubPins.Select(p => (p.PinName, p.PinType)));
        Assert.Equal(41873, host.SubPins[0].PinID);
        Assert.InRange(host.SubPins[1].PinID, 1, 65534);
    }

    [Fact]
    public void A_screen_opens_once_and_tells_when_it_is_gone_whoever_closed_it()
    {
        var gui = Host<FlowNode_GUI>();
        gui.Activate(100);
        // Opening while a copy exists adds nothing, hence a single "created".
        gui.Activate(100);
        Assert.Equal(["created:1"], Recorder.Seen);

        // Destroyed from outside, not by pin 101: the node must still report it, and the 101 that
        // follows must not report it twice.
        Objects.Destroy(gui.Instance);
        Frame(2);
        gui.Activate(101);
        Assert.Equal(["created:1", "destroyed:1"], Recorder.Seen);
        Assert.Null(gui.Instance);

        gui.Activate(100);
        // Closed by the node itself, the screen is reported without waiting for a frame.
        gui.Activate(101);
        Assert.Equal(["created:1", "destroyed:1", "created:1", "destroyed:1"], Recorder.Seen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_modal_screen_gets_a_canvas_that_goes_with_it()
    {
        var gui = Host<FlowNode_GUI>();
        gui.Modal = true;
        gui.Activate(100);

        var holder = Objects.Find("ModalCanvas")!;
        Assert.Null(holder.Transform.Parent);
        Assert.Equal(holder.Get<Canvas>(), CanvasStack.Top);
        // Just the screen is destroyed; the canvas made to hold it has to follow and leave the
        // stack.
        Objects.Destroy(holder.Transform.Child(0).GameObject);
        Frame(3);

        Assert.Null(Objects.Find("ModalCanvas"));
        Assert.Null(CanvasStack.Top);
        Assert.Equal(["created:1", "destroyed:1"], Recorder.Seen);
    }

    [Fact]
    public void A_missing_screen_is_reported_and_stays_closed()
    {
        var gui = Host<FlowNode_GUISelect>();
        gui.Target = null;
        gui.AddResourcePath = ["UI/No", "UI/None"];
        // The path is picked by pin minus 1000: 1001 takes the second, "UI/None", and 1002 lies
        // beyond the two entries.
        gui.Activate(1001);
        Frame(3);

        Assert.Equal(["Error: Failed to load 'UI/None'"], Errors);
        Assert.Empty(Recorder.Seen);
        Assert.Throws<IndexOutOfRangeException>(() => gui.Activate(1002));
    }

    [Fact]
    public void An_opened_screen_finds_the_values_it_was_given()
    {
        Objects.DestroyNow(template);
        var gui = Host<FlowNode_GUIEx>();
        gui.Target = Templates.Make("Row", row => row.Below("inner", typeof(SerializeValueBehaviour)));
        gui.m_ValueList.SetField("x", 1);
        gui.m_ButtonEventArg = true;
        var sent = new SerializeValueList();
        sent.SetField("y", "two");
        FlowNode_ButtonEvent.currentValue = sent;

        gui.Activate(100);

        // The node's own list and the one sent with the button event both arrive, although the
        // component sits on a child of the opened screen.
        var list = gui.Instance!.InChildren<SerializeValueBehaviour>()!.m_List;
        Assert.Equal((1, "two"), (list.GetInt("x"), list.GetString("y")));
    }

    private T Host<T>() where T : FlowNode_ExternalLink
    {
        var host = new GameObject("host").Add<T>();
        host.Target = template;
        host.SubPins =
        [
            new() { PinID = 41873, PinName = "Open", PinType = PinTypes.Input },
            new() { PinID = 512, PinName = "Closed", PinType = PinTypes.Output },
        ];
        host.To(512, Recorder.New("closed"), 1).To(1, Recorder.New("created"), 1).To(2, Recorder.New("destroyed"), 1);
        return host;
    }
}

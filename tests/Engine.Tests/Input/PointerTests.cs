/*
 * Checks which pointer events reach a component and in what order, and how drags, the wheel,
 * disabled parts and canvas groups affect clicks. The nested `Log` records events as words; tests
 * play a gesture and compare what `Take` returns.
 */
namespace Engine.Tests.Input;

public class PointerTests : InputTest
{
    [Fact]
    public void A_click_runs_from_enter_to_exit_and_counts()
    {
        var log = Box(Root, "log", 0, 0, 100, 100).GameObject.Add<Log>();
        Click(50, 50);
        // `BeginDrag` and `EndDrag` arrive even though the pointer does not move: the press brings
        // the first and the release the second.
        Assert.Equal("Enter Down BeginDrag Up Click EndDrag Exit", log.Take());
        Click(50, 50);
        Assert.Equal(2, log.Clicks);
        // Half a second of frames separates the clicks, so the count starts again at 1.
        Frame(5);
        Click(50, 50);
        Assert.Equal(1, log.Clicks);
    }

    [Fact]
    public void Letting_go_elsewhere_is_a_drop_and_no_click()
    {
        var log = Box(Root, "log", 0, 0, 100, 100).GameObject.Add<Log>();
        var other = Box(Root, "other", 200, 0, 100, 100).GameObject.Add<Log>();
        Drag(new(50, 50), new(250, 50));
        // `BeginDrag` appears twice, once for the press and once for the move. The release goes to
        // the pressed object as `Up` without `Click`, while the object under the pointer gets
        // `Drop`.
        Assert.Equal("Enter Down BeginDrag Exit BeginDrag Drag Up EndDrag", log.Take());
        Assert.Equal("Enter Drop Exit", other.Take());
    }

    [Fact]
    public void Scrolling_by_a_button_does_not_press_it()
    {
        var list = Box(Root, "list", 0, 0, 100, 200).GameObject.Add<ScrollView>();
        list.Inertia = false;
        list.Content = (RectTransform)Box(list, "content", 0, -200, 100, 400).Transform;
        var button = Box(list.Content, "button", 0, 200, 100, 50).GameObject.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        // Five units are too few to start a drag, so the button is clicked and the list stays put.
        Drag(new(50, 10), new(50, 15));
        Assert.Equal((1, -200), (clicks, list.Content.AnchoredPosition.Y));

        Press(50, 10);
        Assert.Equal(ControlState.Pressed, button.State);
        // This move of 30 starts the drag and takes the press from the button. Scrolling counts
        // from here, so the next 20 bring the content from -200 to -180.
        Move(50, 40);
        Move(50, 60);
        Assert.NotEqual(ControlState.Pressed, button.State);
        Release();
        Assert.Equal((1, -180), (clicks, list.Content.AnchoredPosition.Y));
    }

    [Fact]
    public void Switching_off_drops_a_press_in_progress()
    {
        var button = Box(Root, "button", 0, 0, 100, 100).GameObject.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        // Either part, the event system or its module, must drop the press by itself when it is
        // disabled.
        foreach (Component part in new Component[] { Events, Events.Module ?? (Component)Events.GameObject.Get<PointerModule>()! })
        {
            Press(50, 50);
            part.Enabled = false;
            Assert.NotEqual(ControlState.Pressed, button.State);
            Frame();
            // Enabled just before the release, whose frame already finds the button up; a frame in
            // between would see it held and might start a new press.
            part.Enabled = true;
            Release();
            Assert.Equal(0, clicks);
        }
        Click(50, 50);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_wheel_reaches_the_nearest_that_wants_it()
    {
        var outer = Box(Root, "outer", 0, 0, 100, 100).GameObject.Add<Log>();
        Box(outer, "inner", 0, 0, 50, 50).GameObject.Add<Button>();
        Devices.Position = new(10, 10);
        Devices.Wheel = new(0, 1);
        Frame();
        // The inner button has no use for the wheel, so the event climbs to its parent.
        Assert.Equal("Scroll", outer.Take());
    }

    [Fact]
    public void Locked_groups_switch_controls_off()
    {
        var group = Box(Root, "group", 0, 0, 100, 100).GameObject.Add<CanvasGroup>();
        var button = Box(group, "button", 0, 0, 100, 100).GameObject.Add<Button>();
        button.Clicked.Add(() => Seen.Add("click"));
        group.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        Click(50, 50);
        // A group of its own that ignores its parents frees the button from both `Interactable`
        // and the later `BlocksRaycasts`. Only the first of the three clicks is lost.
        button.GameObject.Add<CanvasGroup>().IgnoreParentGroups = true;
        Click(50, 50);
        group.BlocksRaycasts = false;
        Click(50, 50);
        Assert.Equal(["click", "click"], Seen);
    }

    /// <summary>Writes down the events that reach it, but for the selection.</summary>
    private sealed class Log : EventReceiver
    {
        private readonly List<string> events = [];

        public int Clicks { get; private set; }

        /// <summary>
        /// Empties the list as well, so the next call returns only what came after this one.
        /// </summary>
        public string Take()
        {
            string all = string.Join(' ', events);
            events.Clear();
            return all;
        }

        public override void OnPointerEnter(PointerInfo p) => events.Add("Enter");
        public override void OnPointerExit(PointerInfo p) => events.Add("Exit");
        public override void OnPointerDown(PointerInfo p) => events.Add("Down");
        public override void OnPointerUp(PointerInfo p) => events.Add("Up");
        public override void OnBeginDrag(PointerInfo p) => events.Add("BeginDrag");
        public override void OnDrag(PointerInfo p) => events.Add("Drag");
        public override void OnEndDrag(PointerInfo p) => events.Add("EndDrag");
        public override void OnDrop(PointerInfo p) => events.Add("Drop");
        public override void OnScroll(PointerInfo p) => events.Add("Scroll");

        public override void OnPointerClick(PointerInfo p)
        {
            events.Add("Click");
            // Holds the count of the latest click, not a sum over clicks.
            Clicks = p.ClickCount;
        }
    }
}

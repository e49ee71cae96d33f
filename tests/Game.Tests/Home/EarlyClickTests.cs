/*
 * Follows clicks on the home screen while a Network critical section is held, and the offers and
 * news that might open in the meantime. A test enters the section, clicks, leaves it and then
 * reads which recorders fired. Button() makes a clickable button on its own canvas together with a
 * flow node that hears its event and may be marked as a door. Clicks, sections and recorded lines
 * are kept in static state, so it is cleared around the tests.
 */
namespace VIDA.Tests;

public sealed class EarlyClickTests : GameTest
{
    public EarlyClickTests()
    {
        ButtonEvent.Reset();
        Recorder.Seen.Clear();
        _ = new GameObject("events", typeof(EventSystem));
        new GameObject("home").Add<HomeWindow>().mDesiredSceneIsHome = true;
        Frame();
    }

    public override void Dispose()
    {
        // Some cases end with the section still entered, and a click may still be waiting; both
        // are dropped before the base class resets the loop.
        CriticalSection.ForceReset();
        ButtonEvent.Reset();
        base.Dispose();
    }

    [Theory]
    [InlineData(true, "B:1")]
    [InlineData(false, "")]
    public void While_the_town_asks_its_server_the_last_click_on_a_door_waits_and_any_other_is_lost(bool isDoor, string expected)
    {
        // Set 200 apart, so that neither button covers the other.
        var (first, second) = (Button("A", 0, isDoor), Button("B", 200, isDoor));
        CriticalSection.Enter(CriticalSections.Network);
        Click(first);
        Click(second);
        Frame(2);
        Assert.Empty(Recorder.Seen);
        CriticalSection.Leave(CriticalSections.Network);
        Frame(2);
        Assert.Equal(expected, string.Join(' ', Recorder.Seen));
    }

    [Fact]
    public void A_click_that_waits_is_forgotten_when_something_opens_over_its_button()
    {
        var door = Button("A", 0, isDoor: true);
        CriticalSection.Enter(CriticalSections.Network);
        Click(door);
        // Same place, but its canvas sorts by the length of the name, 4 against 1, and so lies on
        // top when the wait ends.
        Button("Over", 0, isDoor: false);
        CriticalSection.Leave(CriticalSections.Network);
        Frame(2);
        Assert.Empty(Recorder.Seen);
    }

    [Theory]
    [InlineData(3, false, "Ask:10")]
    [InlineData(6, false, "Ask:11")] // by now somebody may be about to click on a door
    [InlineData(3, true, "Ask:11")]
    public void An_offer_opens_only_while_nobody_can_have_reached_for_a_door(int framesAfterTheNews, bool hasClicked, string expected)
    {
        var news = new GameObject("news", typeof(Canvas), typeof(CanvasStack));
        Frame(10);
        Objects.DestroyNow(news);
        // One frame fewer, because the Frame() after the question makes up the count. The limit
        // falls somewhere between three and six frames.
        Frame(framesAfterTheNews - 1);
        CriticalSection.Enter(CriticalSections.Network);
        if (hasClicked) Click(Button("A", 0, isDoor: true));
        var ask = new GameObject("ask").Add<FlowNode_IsHomeAtRest>();
        // Both recorders share a name and get the output's number as their input, so "Ask:10"
        // means at rest and "Ask:11" not.
        foreach (int pin in new[] { 10, 11 }) ask.To(pin, Recorder.New("Ask"), pin);
        ask.Activate(0);
        Frame();
        Assert.Equal(expected, string.Join(' ', Recorder.Seen));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "A:1")]
    public void News_that_have_just_loaded_open_only_if_nobody_has_clicked_on_a_door(bool hasClicked, string expected)
    {
        string installed = Paths.Data;
        Paths.Data = Path.GetFullPath($"{Paths.Cache}/../early{hasClicked}"); // a folder's files are listed once
        try
        {
            var paper = Templates.Make("news");
            Directory.CreateDirectory(Path.Combine(Paths.Data, "Resources"));
            // Any problem the writer reports fails the test through Assert.Fail.
            File.WriteAllBytes(Path.Combine(Paths.Data, "Resources", "news.tree"), ObjectFileWriter.Write([paper], Assert.Fail));
            // The news must now come from the file just written, not from this object.
            Objects.DestroyNow(paper);
            var (home, door) = (HomeWindow.Current!, Button("A", 0, isDoor: true));
            home.LoginInfoPath = "news";
            home.ChangeNewsState();
            CriticalSection.Enter(CriticalSections.Network);
            if (hasClicked) Click(door);
            Frame(5);
            // Waits at most about 5 s and steps frames meanwhile, so that the loaded file can be
            // taken up. With a click made there is nothing to wait for, and the five frames above
            // have to do.
            for (int left = 500; left > 0 && !hasClicked && !Objects.Find("news(Clone)").Exists(); left--) // another thread reads the file
            {
                Thread.Sleep(10);
                Frame();
            }
            Assert.Equal(!hasClicked, Objects.Find("news(Clone)").Exists());
            // News held back by a click must not be marked as shown.
            Assert.Equal(!hasClicked, GlobalVars.IsLoginInfoNotified.Get());
            // Now the click that waited is carried out, which is why "A:1" is expected although no
            // one clicks again.
            CriticalSection.Leave(CriticalSections.Network);
            Frame(2);
            Assert.Equal(expected, string.Join(' ', Recorder.Seen));
        }
        finally
        {
            // Paths.Data is static and would otherwise lead later tests into this folder.
            Paths.Data = installed;
        }
    }

    private ButtonEvent Button(string name, float x, bool isDoor)
    {
        var canvas = new GameObject(name, typeof(RectTransform), typeof(Canvas), typeof(Raycaster));
        canvas.Get<Canvas>()!.SortingOrder = name.Length;
        var button = new GameObject(name, typeof(RectTransform), typeof(Image), typeof(Button));
        button.Transform.SetParent(canvas.Transform, keepWorld: false);
        button.Transform.Position = new(x + 50, 50, 0);
        var sender = button.Add<ButtonEvent>();
        sender.events.Add(new ButtonEvent.Event { eventName = name });
        // EventName and IsDoor are set in a template, so they are already in place when the copy's
        // hooks run.
        var way = Templates.Make("way", template =>
        {
            var heard = template.Add<FlowNode_ButtonEvent>();
            (heard.EventName, heard.IsDoor) = (name, isDoor);
        });
        Objects.Copy(way).Get<FlowNode_ButtonEvent>()!.To(1, Recorder.New(name), 1);
        return sender;
    }

    private static void Click(ButtonEvent button)
    {
        var place = button.Transform.Position;
        // Handed straight to the button, past the raycast, but with its real position, so that
        // what lies there can be looked up later.
        button.OnPointerClick(new PointerInfo(0) { Position = new(place.X, place.Y) });
    }
}

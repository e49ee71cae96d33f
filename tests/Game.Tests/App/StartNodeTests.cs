/*
 * Checks the steps and nodes that lead a player into the game: tutorial order, hours and dates,
 * birthdays, polling and names. Most tests make a node with Graphs.Node, activate an input pin and
 * compare Recorder.Seen, where an output shows up as its pin followed by ":1". That list is static
 * and is cleared before each test; the network mode is put back afterwards.
 */
namespace VIDA.Tests;

public sealed class StartNodeTests : GameTest
{
    private readonly Network.EConnectMode mode = Network.Mode;

    public StartNodeTests()
    {
        Recorder.Seen.Clear();
        Network.Mode = Network.EConnectMode.Online; // or the device's clock counts
    }

    public override void Dispose()
    {
        Network.Mode = mode;
        base.Dispose();
    }

    [Fact]
    public void Tutorial_steps_go_forward_only_and_can_be_cut()
    {
        var steps = GameSettings.Instance.Tutorial_Steps;
        var hub = GameManager.Instance;
        try
        {
            GameSettings.Instance.Tutorial_Steps = ["first", "ShowDirectionSelect", "second", "op0002exit", "last"];
            hub.CompleteTutorialStep();
            hub.SetTutorialStep("op0002exit");
            // "first" lies before the step just set, so this call must not lead the player back.
            hub.SetTutorialStep("first");
            Assert.Equal("op0002exit", hub.GetNextTutorialStep());
            Assert.True(hub.BattleGuidanceComplete());

            // The range takes its first name and what lies between, but keeps its last:
            // "ShowDirectionSelect" and "second" go, "op0002exit" stays.
            hub.RemoveTutorialSteps("ShowDirectionSelect", "op0002exit");
            Assert.Equal(["first", "op0002exit", "last"], GameSettings.Instance.Tutorial_Steps);

            // Nothing is cleared, so the player is led from the beginning.
            hub.UpdateTutorialStep();
            Assert.Equal("first", hub.GetNextTutorialStep());
        }
        finally
        {
            // The settings are one shared instance, so the real steps must return even after a
            // failure.
            GameSettings.Instance.Tutorial_Steps = steps;
        }
    }

    /// <summary>
    /// When the start is later than the end, the window runs over midnight: 23:30 and 1:30 lie
    /// within 22 to 2, and 12:30 doesn't. The clock is set to half past the given hour.
    /// </summary>
    [Theory]
    [InlineData("22:00:00", "02:00:00", 23, true)]
    [InlineData("22:00:00", "02:00:00", 1, true)]
    [InlineData("22:00:00", "02:00:00", 12, false)]
    [InlineData("10:00:00", "14:00:00", 12, true)]
    [InlineData("10:00:00", "14:00:00", 15, false)]
    public void A_window_of_hours_may_cross_midnight(string start, string end, int hour, bool during)
    {
        Network.SetServerTime(TimeManager.FromDateTime(new DateTime(2026, 5, 4, hour, 30, 0)));
        var node = Graphs.Node<FlowNode_IsDuringHourTime>(10, 11);
        (node.mStartTime, node.mEndTime) = (start, end);
        node.Activate(0);
        Assert.Equal([during ? "10:1" : "11:1"], Recorder.Seen);
    }

    [Fact]
    public void A_date_tells_every_relation_that_holds()
    {
        Network.SetServerTime(TimeManager.FromDateTime(new DateTime(2026, 10, 16, 8, 0, 0)));
        var node = Graphs.Node<FlowNode_Date>(500, 501, 502, 503, 1000, 1001, 1002, 1003, 1004, 1005);
        node.Activate(100);
        node.Activate(100);
        node.CompareHour = 9;
        node.Activate(102);
        // Three activations give seven entries, so one activation may fire several pins, and their
        // order counts as well.
        Assert.Equal(["502:1", "500:1", "503:1", "500:1", "1001:1", "1002:1", "1003:1"], Recorder.Seen);
    }

    /// <summary>
    /// 29 February passes in the leap year 2000 and fails in 2001. The first day of 1899 is a real
    /// date and is refused all the same, and an empty month ends at the refusing pin.
    /// </summary>
    [Theory]
    [InlineData("2000", "2", "29", true)]
    [InlineData("2001", "2", "29", false)]
    [InlineData("1899", "1", "1", false)]
    [InlineData("1990", "13", "1", false)]
    [InlineData("1990", "", "1", false)]
    public void Only_real_days_of_the_past_are_birthdays(string year, string month, string day, bool valid)
    {
        var node = Graphs.Node<FlowNode_OnEndEditBirthday>(0, 1);
        (node.TargetYear, node.TargetMonth, node.TargetDay) = (Field(year), Field(month), Field(day));
        Frame();
        // Only the day's field reports the end of editing; the year and the month are already
        // filled in when the node looks at all three.
        node.TargetDay.EditEnded.Invoke(day);
        Assert.Equal([valid ? "0:1" : "1:1"], Recorder.Seen);

        static InputField Field(string text)
        {
            var field = new GameObject("field").Add<InputField>();
            field.SetRaw(text);
            return field;
        }
    }

    [Fact]
    public void The_system_is_polled_until_it_is_quiet()
    {
        var node = Graphs.Node<FlowNode_PollSystem>(0, 1);
        node.Activate(8000);
        node.Activate(1500);
        // Two things keep the system busy here, a critical section and an interrupt block. Leaving
        // the section alone must not be enough: the node stays silent for two more frames and
        // fires pin 1 only after the block is gone too.
        CriticalSection.Enter(CriticalSections.Default);
        var block = BlockInterrupt.Create(BlockInterrupt.EType.ALL);
        node.Activate(11);
        Frame(2);
        CriticalSection.Leave(CriticalSections.Default);
        Frame(2);
        Assert.Empty(Recorder.Seen);
        block.Destroy();
        Frame();
        Assert.Equal(["1:1"], Recorder.Seen);
    }

    /// <summary>
    /// An empty name passes while one made only of blanks, here a plain and a full-width one,
    /// doesn't. Digits are allowed in "R2", but what looks like a date, a telephone number or a
    /// mail address is refused, and so is an emoji.
    /// </summary>
    [Theory]
    [InlineData("Alma", true)]
    [InlineData("", true)]
    [InlineData("2026-12", false)]
    [InlineData("  　", false)]
    [InlineData("Al😀", false)]
    [InlineData("03-1234-5678 call", false)]
    [InlineData("a@b.dot", false)]
    [InlineData("R2", true)]
    public void Names_must_be_fit_for_others(string name, bool legal) => Assert.Equal(legal, MyMsgInput.isLegal(name));
}

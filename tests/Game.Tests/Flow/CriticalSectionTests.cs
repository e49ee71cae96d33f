/*
 * Checks the counters behind CriticalSection, which mark the game as busy, and the graph node that
 * waits for them to run out. Each section has a counter of its own, and controls hear of a change
 * through a UIValidator, here one that writes down the masks it is told.
 */
namespace VIDA.Tests;

public sealed class CriticalSectionTests : GameTest
{
    private readonly Validator validator;

    public CriticalSectionTests()
    {
        validator = new GameObject("button").Add<Validator>();
        validator.Mask = (CriticalSections)15;
    }

    [Fact]
    public void Sections_count_and_tell_the_controls_only_when_busy_or_idle_begins()
    {
        CriticalSection.Enter(CriticalSections.Default | CriticalSections.SceneChange);
        CriticalSection.Enter(CriticalSections.Default);
        CriticalSection.Leave(CriticalSections.Default);
        CriticalSection.Leave(CriticalSections.Default);
        CriticalSection.Enter((CriticalSections)16);
        // The 0 dates from the setup. Default and SceneChange together make 5, and the second
        // Enter of Default tells nothing. Its last Leave gives 4, and 16 lies outside the four
        // sections.
        Assert.Equal([0, 5, 4], validator.Told);

        CriticalSection.ForceReset();
        Assert.False(CriticalSection.IsActive);
        // A Leave without an Enter counts below zero, so the next Enter brings the counter back to
        // zero and the section is still idle.
        CriticalSection.Leave(CriticalSections.Network);
        CriticalSection.Enter(CriticalSections.Network);
        Assert.False(CriticalSection.IsActive);
        Assert.Equal(3, validator.Told.Count);
    }

    [Fact]
    public void A_waiting_node_fires_in_the_first_update_with_nothing_going_on()
    {
        Recorder.Seen.Clear();
        var node = new GameObject("wait").Add<FlowNode_CriticalSection>().To(11, Recorder.New("done"), 1).To(10, Recorder.New("out"), 1);
        CriticalSection.Enter(CriticalSections.ExDownload);
        node.Activate(2);
        Frame(2);
        Assert.Empty(Recorder.Seen);

        CriticalSection.Leave(CriticalSections.ExDownload);
        Frame(2);
        Assert.Equal(["done:1"], Recorder.Seen);
        // Pin 0 enters the Default section and goes on through 10, where pin 2 had waited to leave
        // through 11.
        node.Activate(0);
        Assert.Equal(CriticalSections.Default, CriticalSection.GetActive());
        Assert.Equal(["done:1", "out:1"], Recorder.Seen);
    }

    public class Validator : UIValidator
    {
        public readonly List<int> Told = [];

        public override void UpdateInteractable(CriticalSections activeMask) => Told.Add((int)activeMask);
    }
}

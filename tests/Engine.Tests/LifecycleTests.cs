/*
 * Checks the order in which components get their hooks while objects wake, run, fail and go. A
 * Probe notes each hook in Seen as "name.Hook" and then passes the hook's name to its Act, through
 * which a test steps in at that moment. Frame runs the loop, and the tests then compare Seen or
 * the caught Errors.
 */
namespace Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    [Fact]
    public void A_tree_wakes_top_first_and_is_enabled_only_when_all_of_it_is_awake()
    {
        var top = Sleeping("top", "child");

        top.SetActive(true);
        Frame();

        Assert.Equal(
            ["top.Awake", "child.Awake", "top.OnEnable", "child.OnEnable", "top.Start", "child.Start",
             "top.Update", "child.Update", "top.LateUpdate", "child.LateUpdate"], Seen);
    }

    [Fact]
    public void What_switches_itself_off_while_waking_is_never_enabled()
    {
        var top = Sleeping("top", "child");
        top.Get<Probe>()!.Act = hook =>
        {
            // Act is set while the tree still sleeps; on an active object Awake would already be
            // over.
            if (hook == "Awake") top.Get<Probe>()!.Enabled = false;
        };

        top.SetActive(true);
        Frame();

        Assert.DoesNotContain("top.OnEnable", Seen);
        Assert.DoesNotContain("top.Start", Seen);
        Assert.Contains("child.Update", Seen);
    }

    [Fact]
    public void An_object_made_during_updates_is_drawn_started_but_updated_a_frame_later()
    {
        var maker = new GameObject("maker").Add<Probe>();
        maker.Act = hook =>
        {
            if (hook != "Update") return;
            // Clearing Act first keeps later updates from making more objects.
            maker.Act = null;
            new GameObject("made", typeof(Probe));
        };

        Frame();
        Assert.Equal(["made.Awake", "made.OnEnable", "made.Start", "made.LateUpdate"], Seen.Where(s => s.StartsWith("made")));
        Frame();
        Assert.Contains("made.Update", Seen);
    }

    [Fact]
    public void A_removed_tree_says_goodbye_as_a_whole_before_it_is_absent()
    {
        var top = new GameObject("top", typeof(Probe));
        var child = new GameObject("child", typeof(Probe));
        child.Transform.SetParent(top.Transform);
        bool present = false;
        // The child's OnDestroy comes after the top's, so finding the top present here shows that
        // the tree becomes absent only after its last goodbye.
        child.Get<Probe>()!.Act = hook => present |= hook == "OnDestroy" && (bool)top;
        Frame();
        Seen.Clear();

        Objects.Destroy(top);
        // Destroy only marks the tree; the next frame removes it.
        Assert.True(top);
        Frame();

        Assert.Equal(["top.OnDisable", "child.OnDisable", "top.OnDestroy", "child.OnDestroy"],
            Seen.Where(s => s.Contains("OnD")));
        Assert.True(present);
        Assert.True(top == null && child == null && !child!.Get<Probe>()!.OrNull()!);
    }

    [Fact]
    public void An_exception_in_a_hook_stops_nothing_else()
    {
        var bad = new GameObject("bad").Add<Probe>();
        bad.Act = hook => throw new InvalidOperationException(hook);
        new GameObject("good", typeof(Probe));

        Frame();

        Assert.Contains("good.LateUpdate", Seen);
        // Awake and OnEnable ran inside Add, before Act was set, so only Start, Update and
        // LateUpdate throw.
        Assert.Equal(3, Errors.Count);
    }

    [Fact]
    public void Early_components_update_before_all_others()
    {
        // The late one is made first, so order of creation alone would fail the test.
        new GameObject("late", typeof(Probe));
        new GameObject("early", typeof(EarlyProbe));

        Frame();

        Assert.True(Seen.IndexOf("early.Update") < Seen.IndexOf("late.Update"));
    }

    [Fact]
    public void Quitting_reaches_sleeping_components_and_then_removes_everything()
    {
        var hidden = new GameObject("hidden", typeof(Probe));
        hidden.SetActive(false);

        Application.Quit();
        Frame();

        Assert.True(Seen.IndexOf("hidden.OnAppQuit") < Seen.IndexOf("hidden.OnDestroy"));
        Assert.True(GameLoop.Ended);
    }

    /// <summary>
    /// Returns an inactive parent and child that have had no hook yet. The parent is switched off
    /// before its probe is added, and the child is attached before it gets its own, since a probe
    /// on an active object wakes at once.
    /// </summary>
    private static GameObject Sleeping(string top, string child)
    {
        var o = new GameObject(top);
        o.SetActive(false);
        o.Add<Probe>();
        var below = new GameObject(child);
        below.Transform.SetParent(o.Transform);
        below.Add<Probe>();
        return o;
    }
}

[Early]
public sealed class EarlyProbe : Probe;

/*
 * Checks when scenes come and go around a frame. The constructor writes two small scene files with
 * play switched off, then switches it on for the tests. Load, LoadAsync and Unload only place
 * requests, which Frame carries out, so most tests look at the objects before and after a frame.
 */
namespace Engine.Tests;

public sealed class SceneTests : EngineTest
{
    private readonly TempData data = new();

    public SceneTests()
    {
        Application.IsPlaying = false;
        data.Write("Scenes/One.scene", new GameObject("one", typeof(Probe)), new GameObject("two", typeof(Probe)));
        data.Write("Scenes/Map.scene", new GameObject("map", typeof(Probe)));
        Application.IsPlaying = true;
    }

    public override void Dispose()
    {
        base.Dispose();
        data.Dispose();
    }

    [Fact]
    public void A_scene_takes_the_place_of_all_others_but_spares_what_is_kept()
    {
        SceneManager.Load("One");
        // The load waits for the frame; nothing is there yet.
        Assert.Null(Objects.Find("one"));
        Frame();
        Objects.Keep(Objects.Find("two")!);
        Seen.Clear();
        Objects.Find("one")!.Get<Probe>()!.Act = hook =>
        {
            // Made while its scene is being removed, this object must go too before the new scene
            // wakes.
            if (hook == "OnDestroy") _ = new GameObject("late", typeof(Probe));
        };

        SceneManager.Load("One");
        Frame();

        string[] expected = [
            "one.OnDisable", "one.OnDestroy", "late.Awake", "late.OnEnable", "late.OnDisable", "late.OnDestroy",
            "one.Awake", "two.Awake", "one.OnEnable", "two.OnEnable",
        ];
        Assert.Equal(expected, Seen.Take(expected.Length));
        // The kept "two" and the new "one" and "two"; the late one is gone.
        Assert.Equal(3, Objects.All<Probe>().Length);
        Assert.Equal("One", SceneManager.ActiveScene);
    }

    [Fact]
    public void A_held_load_waits_and_holds_up_no_other()
    {
        var held = SceneManager.LoadAsync("One", additive: true)!;
        held.AllowActivation = false;
        var other = SceneManager.LoadAsync("Map", additive: true)!;
        // A load that may not activate stops at 0.9, so this waits until only activation is left.
        Until(() => other.IsDone && held.Progress >= 0.9f);
        Assert.False(held.IsDone);
        Assert.Null(Objects.Find("one"));

        held.AllowActivation = true;
        Frame();
        Assert.True(held.IsDone);
        Assert.NotNull(Objects.Find("one"));
        Assert.NotNull(Objects.Find("map"));
    }

    [Fact]
    public void Unloading_takes_the_oldest_that_stands_and_never_one_on_its_way()
    {
        SceneManager.Unload("Map");
        SceneManager.Load("Map", additive: true);
        // Map is only on its way, so this unload and the one before the load both leave it alone.
        SceneManager.Unload("Map");
        Frame();
        var first = Objects.Find("map");
        Assert.NotNull(first);

        SceneManager.Load("Map", additive: true);
        var end = SceneManager.Unload("Map");
        // The standing Map is already taken by the call above, and the newer one has not arrived,
        // so this finds nothing to remove.
        SceneManager.Unload("Map");
        Assert.False(end.IsDone);
        Frame();

        Assert.True(end.IsDone);
        // A destroyed object equals null through its operator although the reference is still set,
        // so Assert.Null would not do.
        Assert.True(first == null);
        Assert.NotNull(Objects.Find("map"));
    }

    [Fact]
    public void An_unknown_scene_is_reported()
    {
        Assert.Null(SceneManager.LoadAsync("Nowhere"));
        Assert.Contains("Nowhere", Assert.Single(Errors));
    }

    private static void Until(Func<bool> condition)
    {
        // The limit ends the wait after at least 20 seconds, and the assertion below then fails.
        for (int frame = 0; frame < 20_000 && !condition(); frame++) // another thread reads the files, and a busy machine lets it wait
        {
            Frame();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}

/*
 * Checks full-screen fades, the tint of the scene and the flow node that darkens the screen, by
 * reading colours and recorded pins between frames of 0.1 s. Two tests drive the shared
 * FadeController directly, the third goes through the node.
 */
namespace VIDA.Tests;

public sealed class FadeTests : GameTest
{
    [Fact]
    public void A_first_fade_to_black_starts_clear_and_goes_on_while_the_game_stands_still()
    {
        var fader = FadeController.Instance;
        // With the scale at 0, three frames must still bring the fade about 0.3 s into its 0.5 s,
        // so it cannot run on scaled time.
        Clock.Scale = 0;
        fader.FadeTo(Color.Black, 0.5f, 0);
        Assert.Equal(0, fader.GetCurrentColor(0).A);
        Frame(3);
        Assert.InRange(fader.GetCurrentColor(0).A, 0.3f, 0.7f);
        Frame(4);
        Assert.Equal((false, true), (fader.IsFading(0), fader.IsScreenFaded(0)));

        // A fade of no length ends at once: the canvas is off without a frame in between.
        fader.FadeTo(default, 0, 0);
        Assert.False(fader.InChildren<Canvas>()!.Enabled);
        Clock.Scale = 1;
    }

    [Fact]
    public void The_scene_is_tinted_but_for_excluded_units()
    {
        var (near, far) = (new GameObject("near").Add<TacticsUnitController>(), new GameObject("far").Add<TacticsUnitController>());
        FadeController.Instance.BeginSceneFade(Color.Red, 0, [far], null);
        Assert.Equal((Color.Red, Color.Red, Color.White), (CameraHook.ColorMod, near.ColorMod, far.ColorMod));

        FadeController.Instance.ReleaseFadeUnits();
        FadeController.Instance.ResetSceneFade(0.2f);
        Frame(4);
        Assert.Equal((Color.White, Color.White), (CameraHook.ColorMod, near.ColorMod));
    }

    [Fact]
    public void A_fade_node_fires_when_the_screen_is_dark()
    {
        Recorder.Seen.Clear();
        var node = Graphs.Node<FlowNode_Fade>(1);
        node.Activate(100);
        // At 0.9 s it is still too early; by 1.3 s output 1 has fired.
        Frame(9);
        Assert.Empty(Recorder.Seen);
        Frame(4);
        Assert.Equal(["1:1"], Recorder.Seen);
        Assert.True(FadeController.Instance.IsScreenFaded(0));
    }
}

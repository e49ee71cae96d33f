namespace VIDA.Tests.Battle.Figures;

public class AnimationPlayerTests : FigureTest
{
    private readonly Listener player;

    public AnimationPlayerTests()
    {
        player = new GameObject("Player", typeof(ClipPlayer)).Add<Listener>();
        GameLoop.Step(0.05);
    }

    [Fact]
    public void OneClipFadesIntoAnother()
    {
        player.AddAnimation("A", Clip(5));
        player.AddAnimation("B", Clip(5));
        player.PlayAnimation("A", true);
        player.PlayAnimation("B", true, 0.25f);
        Step(0.15f);
        Assert.True(player.IsAnimationPlaying("A"));
        Step(0.2f);
        Assert.False(player.IsAnimationPlaying("A"));
        Assert.Equal(1, player.GetTargetWeight("B"));
    }

    [Theory]
    [InlineData(0.4f, 0.4f, false, "start end")]
    [InlineData(0.21f, 0.46f, false, "start tick tick tick tick tick end")]
    [InlineData(3, 3, false, "start end")] // past the end counts at the end
    [InlineData(0.02f, 0.02f, true, "start end start end")] // and again in the next round
    public void EventsHappenWhenTheirTimeIsPassed(float start, float end, bool loop, string expected)
    {
        player.AddAnimation("A", Clip(1, new Mark { Start = start, End = end }));
        player.PlayAnimation("A", loop);
        Step(1.35f);
        Assert.Equal(expected, string.Join(' ', player.Heard));
    }

    [Fact]
    public void AClipHoldsItsEnd()
    {
        player.AddAnimation("A", Clip(1));
        player.PlayAnimation("A", false);
        Assert.Equal(1, player.GetRemainingTime("A"));
        Step(2);
        Assert.Equal((0f, 1f), (player.GetRemainingTime("A"), player.GetNormalizedTime("A")));
        Assert.True(player.IsAnimationPlaying("A"));
    }

    [Fact]
    public void TheFigureFollowsTheRootOfItsClip()
    {
        var clip = Clip(1);
        (clip.rootBoneName, clip.rootTranslationZ) = ("Root", AnimationCurve.Linear(0, 0, 1, 2));
        (player.RootMotionBoneName, player.RootMotionMode) = ("Root", AnimationPlayer.RootMotionModes.Velocity);
        player.AddAnimation("A", clip);
        player.PlayAnimation("A", true);
        Step(1.5f);
        Assert.Equal(3, player.Transform.Position.Z, 0.001);
    }

    [Fact]
    public void AMissingClipLastsNoTime()
    {
        player.LoadAnimationAsync("A", "CHM/nobody_nothing");
        Step(0.1f);
        Assert.False(player.IsLoading);
        player.PlayAnimation("A", false);
        Assert.Equal((0f, 1f), (player.GetRemainingTime("A"), player.GetNormalizedTime("A")));
        Assert.Contains(Errors, static line => line.Contains("Failed to load animation > CHM/nobody_nothing"));
    }

    [Fact]
    public void ClipsStillArriveAfterAnError()
    {
        Clock.Stepped = false; // files take their time
        player.SetLoadError();
        player.LoadAnimationAsync("A", "CHM/nobody_nothing");
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                GameLoop.Step(0.01);
                return !player.IsLoading;
            },
            5000));
    }

    private sealed class Mark : AnimEvent;

    private sealed class Listener : AnimationPlayer
    {
        public List<string> Heard { get; } = [];

        public override void OnEventStart(AnimEvent e, float weight) => Heard.Add("start");
        public override void OnEvent(AnimEvent e, float time, float weight) => Heard.Add("tick");
        public override void OnEventEnd(AnimEvent e, float weight) => Heard.Add("end");
    }
}

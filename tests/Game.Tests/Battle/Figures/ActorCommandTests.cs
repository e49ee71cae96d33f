namespace VIDA.Tests.Battle.Figures;

/// <summary>What a story's commands do with figures.</summary>
public class ActorCommandTests : FigureTest
{
    [Fact]
    public void A_guest_is_not_taken_for_the_fighter_of_the_same_unit()
    {
        LoadMaster();
        var (guest, fighter) = (Figure(new(1, 0, 0)), Figure(unit: Rovan(EUnitSide.Player)));
        guest.UniqueName = "UN_ROVAN";
        guest.CollideGround = fighter.CollideGround = true;

        Play(new EventAction_SwitchGroundCollied { ActorID = "UN_ROVAN", GroundSnap = false }, 0);
        Assert.Equal((false, true), (guest.CollideGround, fighter.CollideGround));

        Play(new EventAction_MoveActor2 { ActorID = "UN_ROVAN", m_WayPoints = [new(5, 0, 0)], LockMotion = true }, 2);
        Assert.Equal((new Vector3(5, 0, 0), default), (guest.Transform.Position, fighter.Transform.Position));
    }

    [Theory]
    [InlineData(true, false, 2)] // slides from where it stands
    [InlineData(false, true, 2)]
    [InlineData(false, false, 6)] // appears at the first point
    public void A_walk_begins_where_the_script_says(bool slides, bool fromPlace, float x)
    {
        var figure = Figure(new(2, 0, 0));
        figure.UniqueName = "actor";
        Play(new EventAction_MoveActor2 { ActorID = "actor", m_WayPoints = [new(6, 0, 0), new(8, 0, 0)], LockMotion = slides, m_StartActorPos = fromPlace }, 0.15f);
        Assert.InRange(figure.Transform.Position.X, x, x + 1);
    }

    [Fact]
    public void A_turn_without_time_is_done_at_once()
    {
        var figure = Figure();
        figure.UniqueName = "actor";
        Play(new EventAction_LookAt2 { TargetID = "actor", LookAtPosition = new(3, 0, 0), Time = 0 }, 0);
        Assert.Equal(90, figure.Transform.EulerAngles.Y, 0.01);
    }

    [Fact]
    public void A_figure_stays_where_a_motion_took_its_body()
    {
        var figure = Figure(new(2, 0, 0));
        var bone = new GameObject("Root").Transform;
        bone.SetParent(figure.Transform, keepWorld: false);
        (bone.LocalPosition, bone.LocalRotation) = (new(1, 0.3f, 2), Angles.Euler(0, 90, 0));
        (figure.RootMotionBoneName, figure.CollideGround) = ("Root", false);
        new AnimationData { Id = "IDLE", ApplyRootBoneAtEnd = true }.Settle(figure);
        Assert.Equal(new Vector3(3, 0, 2), figure.Transform.Position);
        Assert.Equal(90, figure.Transform.EulerAngles.Y, 0.01);
        Assert.Equal(new Vector3(3, 0.3f, 2), bone.Position);
    }

    private static void Play(EventAction command, float seconds)
    {
        command.enabled = true;
        for (float played = 0; played < seconds && command.enabled; played += 0.05f)
        {
            Step(0.05f);
            command.Update();
        }
        if (seconds == 0) Assert.False(command.enabled);
    }
}

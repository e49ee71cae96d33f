namespace VIDA.Tests.Battle.Figures;

public class ProjectileTests : FigureTest
{
    private int hits;

    [Theory]
    [InlineData(5, 0, 0, false, 1)] // straight
    [InlineData(0, 0, 0.5f, false, 0.5f)] // hits where it is
    [InlineData(0.1f, 0.4f, 0, false, 0.4f)] // jumps ahead
    [InlineData(5, 0, 0, true, 1.27f)] // over a hill one unit high
    public void AShotHitsOnceWhenItIsDue(float speed, float teleportTime, float delay, bool arrow, float due)
    {
        var shot = new GameObject("Shot").Add<MapProjectile>();
        (shot.GoalPosition, shot.Speed, shot.TeleportTime, shot.HitDelay) = (new(5, 0, 0), speed, teleportTime, delay);
        (shot.IsArrow, shot.TopHeight) = (arrow, 2);
        shot.OnHit = _ => hits++;
        Step(due - 0.1f);
        Assert.Equal(0, hits);
        if (arrow) Assert.InRange(shot.Transform.Position.Y, 0.1f, 2);
        Step(0.3f);
        Assert.Equal(1, hits);
    }
}

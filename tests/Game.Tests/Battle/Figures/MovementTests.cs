namespace VIDA.Tests.Battle.Figures;

public class MovementTests : FigureTest
{
    [Fact]
    public void AFigureRunsItsRouteAndTurnsAtTheEnd()
    {
        var figure = Figure(new(0.5f, 0, 0.5f));
        float seconds = figure.StartMove([new(0.5f, 0, 0.5f), new(4.5f, 0, 0.5f), new(4.5f, 0, 2.5f)], 270);
        Assert.Equal(1.5f, seconds);
        Assert.True(figure.isMoving);
        Step(seconds + 0.1f);
        Assert.Equal(new Vector3(4.5f, 0, 2.5f), figure.Transform.Position);
        Step(0.3f);
        Assert.True(figure.isIdle);
        Assert.Equal(270, figure.Transform.EulerAngles.Y, 0.01);
    }

    [Theory]
    [InlineData(-1, 0.8f)] // falls
    [InlineData(1, 0.9f)] // climbs
    [InlineData(-0.3f, 0.3f)] // hops
    public void EdgesAreJumped(float rise, float seconds)
    {
        Ground(x => x < 2 ? 1 : 1 + rise);
        var figure = Figure(new(1.9f, 1, 0.5f));
        var field = new GridMap<int>(8, 8);
        figure.WalkableField = field;
        Assert.True(figure.TriggerFieldAction(Vector3.UnitX));
        Assert.True(figure.IsPlayingFieldAction);
        Step(seconds);
        Assert.True(figure.isIdle);
        Assert.True(Vector3.Distance(new(2.3f, 1 + rise, 0.5f), figure.Transform.Position) < 0.001f);

        field.fill(-1);
        figure.Transform.Position = new(1.9f, 1, 0.5f);
        Assert.False(figure.TriggerFieldAction(Vector3.UnitX));
    }

    [Theory]
    [InlineData(0, EUnitDirection.PositiveX)]
    [InlineData(44, EUnitDirection.PositiveX)]
    [InlineData(46, EUnitDirection.PositiveY)]
    [InlineData(180, EUnitDirection.NegativeX)]
    [InlineData(320, EUnitDirection.NegativeY)]
    [InlineData(326, EUnitDirection.PositiveX)]
    public void WaysHaveAFacing(float degrees, EUnitDirection expected)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Assert.Equal((int)expected, TacticsUnitController.CalcUnitDirection(cos, sin));
    }

    [Fact]
    public void AShakeEndsWhereItBegan()
    {
        var figure = Figure();
        figure.InitShake(new(1, 2, 3), Vector3.UnitZ);
        figure.ShakeStart = true;
        var offsets = new List<float>();
        for (int i = 0; i < 9; i++)
        {
            figure.AdvanceShake();
            offsets.Add(MathF.Round((figure.Transform.LocalPosition.X - 1) * 80));
            if (i == 2) Assert.Equal(0.375f, figure.GetShakeProgress());
        }
        Assert.Equal([1, 1, -1, -1, 1, 1, -1, -1, 0], offsets);
        Assert.True(figure.IsShakeEnd());
    }

    [Fact]
    public void TheDeadAreGoneWhenTheyHaveFallen()
    {
        var figure = Figure();
        figure.PlayDead();
        Step(0.4f);
        Assert.True(figure.Exists());
        Step(0.3f);
        Assert.False(figure.Exists());
        Assert.Empty(TacticsUnitController.Instances);
    }
}

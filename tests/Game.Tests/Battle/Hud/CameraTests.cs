namespace VIDA.Tests.Battle.Hud;

public class CameraTests : GameTest
{
    [Theory]
    [InlineData(-45, 0, 0, 7.07f, -7.07f)]
    [InlineData(-45, 90, 7.07f, 7.07f, 0)]
    [InlineData(270, 90, 0, 10, 0)]
    public void A_camera_stands_around_its_point(float pitch, float yaw, float x, float y, float z)
    {
        var (place, rotation) = TargetCamera.CalcCameraPosition(Vector3.Zero, new(pitch, yaw, 0), 10);
        Near(new(x, y, z), place);
        Near(Vector3.Normalize(-place), Vector3.Transform(Vector3.UnitZ, rotation));
    }

    [Fact]
    public void It_takes_its_values_from_where_it_is()
    {
        var o = new GameObject("Camera", typeof(Camera));
        o.Transform.Position = new(0, 10, -10);
        o.Transform.Rotation = Angles.Look(new(0, -1, 1));
        var orbit = o.Add<TargetCamera>();
        Assert.Equal(-45, orbit.Pitch, 0.01f);
        Assert.Equal(0, orbit.Yaw, 0.01f);
        Near(new(0, 2.93f, -2.93f), orbit.TargetPosition);
        orbit.Yaw = 90;
        Near(new(0, 2.93f, -2.93f), orbit.Transform.Position + orbit.Transform.Forward * 10);
    }

    [Fact]
    public void What_hides_the_map_is_left_out_while_the_camera_is_behind_it()
    {
        var group = new TacticsSceneCamera.AllRangeObj.GroupObj { data = new() { min = 90, max = 180 } };
        foreach (var (angle, shown) in new[] { (90f, true), (90.5f, false), (100f, false), (90.5f, true), (89f, true), (90.5f, false) })
        {
            group.Look(angle);
            Assert.Equal((angle, shown), (angle, group.alpha > 0));
        }
    }

    [Fact]
    public void Mist_goes_off_as_far_as_the_camera_steps_back()
    {
        var air = new GameObject("Air");
        air.Transform.LocalScale = new(1000);
        var mist = air.Add<AmbientLightSettings>();
        (mist.FogStartDistance, mist.FogEndDistance) = (22, 48);
        var hook = new GameObject("Camera", typeof(Camera), typeof(TargetCamera)).Add<CameraHook>();
        for (int i = 0; i < 15; i++) GameLoop.Step(0.1);
        Assert.Equal([22, 22, 32], new float[] { 10, 18, 28 }.Select(distance =>
        {
            hook.Get<TargetCamera>()!.CameraDistance = distance;
            hook.BeforeRender();
            return MathF.Round(Shader.Globals.GetVector("_fogParam").X);
        }));
    }

    [Fact]
    public void The_camera_sets_off_and_arrives_gently()
    {
        var (place, speed, steps) = (Vector4.Zero, Vector4.Zero, new List<float>());
        for (int i = 0; i < 24; i++)
        {
            GameLoop.Step(1 / 30.0);
            float before = place.X;
            place = SceneBattle.Glide(place, new(10), ref speed);
            steps.Add(place.X - before);
        }
        Assert.InRange(place.X, 9.9f, 10);
        Assert.True(steps[0] < steps.Max() / 2 && steps[^1] < steps.Max() / 20);
    }

    private static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");
}

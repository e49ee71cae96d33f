namespace VIDA.Tests.Battle.Orders;

public class TouchTests : GameTest
{
    /// <summary>The left button gives orders, a short click with the right one takes them back, and holding or dragging that one looks round.</summary>
    [Theory]
    [InlineData(0, 1, 0, 1, 0)]
    [InlineData(0, 20, 0, 1, 0)]
    [InlineData(1, 1, 0, 0, 1)]
    [InlineData(1, 6, 0, 0, 1)]
    [InlineData(1, 20, 0, 0, 0)]
    [InlineData(1, 6, 90, 0, 0)]
    public void Each_button_has_its_own_click(int button, int frames, float way, int orders, int takenBack)
    {
        var devices = new ScriptedDevices { Position = new(400, 300) };
        DeviceInput.Source = devices;
        new GameObject("Events").Add<VIDA_TouchInputModule>();
        var touch = new GameObject("Area", typeof(Canvas), typeof(Raycaster), typeof(NullGraphic)).Add<TouchController>();
        int heard = 0, back = 0;
        touch.OnClick = _ => heard++;
        touch.OnOtherClick = () => back++;
        Step();

        devices.Held[button] = true;
        for (int i = 0; i < frames; i++)
        {
            Step();
            devices.Position += new Vector2(way / frames, 0);
        }
        devices.Held[button] = false;
        Step();

        Assert.Equal((orders, takenBack), (heard, back));
    }

    private static void Step() => GameLoop.Step(1 / 30.0);
}

/*
 * Sets up scripted devices, an event system and a root canvas, and offers helpers that play
 * pointer gestures. Each `Press`, `Move` and `Release` changes the devices and then runs one
 * frame, so that the event system sees each step separately.
 */
using Engine.Tests.Ui;

namespace Engine.Tests.Input;

/// <summary>A screen with an event system whose devices the test moves.</summary>
public abstract class InputTest : UiTest
{
    protected InputTest()
    {
        DeviceInput.Source = Devices;
        // Only the module is added by hand; the event system is expected to come with it.
        Events = new GameObject("Events").Add<PointerModule>().GameObject.Get<EventSystem>()!;
        Root = Screen();
    }

    protected ScriptedDevices Devices { get; } = new();
    protected EventSystem Events { get; }
    protected Canvas Root { get; }

    protected void Press(float x, float y)
    {
        Devices.Position = new(x, y);
        Devices.Held[0] = true;
        Frame();
    }

    protected void Move(float x, float y)
    {
        Devices.Position = new(x, y);
        Frame();
    }

    protected void Release()
    {
        Devices.Held[0] = false;
        Frame();
    }

    protected void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    protected void Drag(params Vector2[] way)
    {
        // The first point is where the press happens, so `way` must hold at least one; each
        // further point costs a frame.
        Press(way[0].X, way[0].Y);
        foreach (var point in way.AsSpan(1)) Move(point.X, point.Y);
        Release();
    }
}

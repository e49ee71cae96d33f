using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// Notices clicks that begin and end between two frames, as taps on a touchpad do. The library only tells which buttons are down now;
/// but every button event also overwrites its current gesture, so a gesture that no mouse can make serves as a seal.
/// </summary>
internal sealed unsafe class QuickClicks
{
    private const Gesture Seal = Gesture.PinchOut;
    private const uint SetGesture = 17; // a kind of recorded event that the library plays back

    private bool wasSealed, wasHeld;

    /// <summary>Whether there was such a click since the last frame. To be asked once a frame.</summary>
    public bool Happened()
    {
        bool held = false;
        for (var button = MouseButton.Left; button <= MouseButton.Back; button++) held |= Raylib.IsMouseButtonDown(button);
        bool missed = wasSealed && !held && !wasHeld && Raylib.GetGestureDetected() != Seal;

        var seal = new AutomationEvent { Type = SetGesture };
        seal.Params[0] = (int)Seal;
        Raylib.PlayAutomationEvent(seal);
        (wasSealed, wasHeld) = (Raylib.GetGestureDetected() == Seal, held);
        return missed;
    }
}

namespace VIDA;

/// <summary>On a state of a window's motion: tells a controller that waits for no named state that the window is open, or closed.</summary>
public class WindowControllerEvent : StateHook
{
    public EventTypes Type;

    public enum EventTypes
    {
        Opened = 0,
        Closed = 1,
    }

    public override void OnEntered(Animator animator, MotionState state)
    {
        if (animator.Get<WindowController>() is not { } window) return;
        if (Type == EventTypes.Opened) window.OnOpen();
        else window.OnClose();
    }
}

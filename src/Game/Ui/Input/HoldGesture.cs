namespace VIDA;

/// <summary>Something that can be pressed and held.</summary>
public interface IHoldGesture
{
    void OnPointerHoldStart();

    /// <summary>Comes with every release, also of a press that was too short.</summary>
    void OnPointerHoldEnd();
}

/// <summary>Raises events when its object is held.</summary>
public class HoldGesture : Component, IHoldGesture, IPointerDown
{
    public BoundEvent OnHoldStart = new();
    public BoundEvent OnHoldEnd = new();

    public void OnPointerDown(PointerInfo p) => HoldGestureObserver.StartHoldGesture(this);

    public void OnPointerHoldStart() => OnHoldStart.Invoke();

    public void OnPointerHoldEnd() => OnHoldEnd.Invoke();
}

namespace VIDA;

/// <summary>A picture of a thing that tells more about it while it is held.</summary>
public class BaseIcon : Component, IGameParameter, IHoldGesture, IPointerDown
{
    public virtual bool HasTooltip => true;

    protected Vector2 PlaceOnCanvas
    {
        get
        {
            var (place, scale) = (Transform.Position, this.InParents<CanvasScaler>(inactive: true)?.Transform.LocalScale ?? Vector3.One);
            return new(place.X / scale.X, place.Y / scale.Y);
        }
    }

    public virtual void UpdateValue()
    {
    }

    public virtual void OnPointerDown(PointerInfo p) => HoldGestureObserver.StartHoldGesture(this);

    public virtual void OnPointerHoldStart()
    {
        if (HasTooltip) ShowTooltip(PlaceOnCanvas);
    }

    public virtual void OnPointerHoldEnd()
    {
    }

    /// <summary>Tells the same until the next press.</summary>
    public void Tell() => ShowTooltipByTap(PlaceOnCanvas);

    public virtual void ShowTooltip(Vector2 screen)
    {
    }

    public virtual void ShowTooltipByTap(Vector2 screen)
    {
    }
}

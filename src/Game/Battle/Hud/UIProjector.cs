namespace VIDA;

/// <summary>Keeps something on the screen over something in the world.</summary>
public partial class UIProjector : Component
{
    public RectTransform? UIObject;
    public bool AutoDestroyUIObject;
    public Vector3 LocalOffset;

    public void SetCanvas(Canvas canvas) => throw new NotImplementedException();
}

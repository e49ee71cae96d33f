namespace VIDA;

/// <summary>Lets the picture of a camera flash. Without the camera's passes there is nothing to flash.</summary>
public partial class FlashEffect : Component
{
    public float Strength = 1;
    public float Duration = 0.3f;

    protected override void Start() => Objects.Destroy(this);
}

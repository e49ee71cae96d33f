namespace VIDA;

/// <summary>Shakes the main camera once, as soon as it is there.</summary>
public class TriggerCameraShake : Component
{
    public float Duration = 0.3f;
    public float FrequencyX = 10;
    public float FrequencyY = 10;
    public float AmplitudeX = 1;
    public float AmplitudeY = 1;

    protected override void Start()
    {
        if (Camera.Main is { } camera)
        {
            var shake = camera.GameObject.Add<CameraShakeEffect>();
            shake.Duration = Duration;
            (shake.FrequencyX, shake.FrequencyY) = (FrequencyX, FrequencyY);
            (shake.AmplitudeX, shake.AmplitudeY) = (AmplitudeX, AmplitudeY);
        }
        Objects.Destroy(this);
    }
}

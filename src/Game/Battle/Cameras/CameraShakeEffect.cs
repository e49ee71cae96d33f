namespace VIDA;

/// <summary>Shakes the camera beside it, less and less.</summary>
public class CameraShakeEffect : Component, ICameraHooks
{
    public float Duration = 0.3f;
    public float FrequencyX = 10;
    public float FrequencyY = 10;
    public float AmplitudeX = 1;
    public float AmplitudeY = 1;

    private readonly float mSeedX = Random.Shared.NextSingle();
    private readonly float mSeedY = Random.Shared.NextSingle();
    private float mTime;
    private Quaternion mRest;

    // Of several shakes the first gives the camera its pose back, since nobody may lead it meanwhile.
    private bool IsFirst => this.Get<CameraShakeEffect>() == this;

    public void BeforeCull()
    {
        if (IsFirst) mRest = Transform.Rotation;
        float left = 1 - Math.Clamp(Duration > 0 ? mTime / Duration : 1, 0, 1);
        float x = left * MathF.Sin((Clock.Now + mSeedX) * FrequencyX * MathF.PI) * AmplitudeX;
        float y = left * MathF.Sin((Clock.Now + mSeedY) * FrequencyY * MathF.PI) * AmplitudeY;
        Transform.Rotation *= Angles.Euler(0, x, 0) * Angles.Euler(y, 0, 0);
    }

    public void AfterRender()
    {
        if (IsFirst) Transform.Rotation = mRest;
    }

    protected override void Update()
    {
        mTime += Clock.Delta;
        if (mTime >= Duration) Objects.Destroy(this);
    }
}

namespace VIDA;

/// <summary>A gem that flies out of somebody and then to somebody else. Its owner uses it again and again.</summary>
public class GemParticle : Component
{
    public GemParticle? TemplateSource;
    public Transform? TargetObject;
    public Vector3 TargetOffset;
    public float Speed = 5;

    /// <summary>How much slower it gets each second while it flies out.</summary>
    public float Damping = 12;

    /// <summary>Seconds of flying out.</summary>
    public float Delay = 0.8f;
    public float Accel = 20;

    private float mSpeed;
    private float mDamping;
    private float mDelay;
    private float mAccel;
    private Action? mOnUpdate;

    public void Reset()
    {
        mDelay = Vary(Delay);
        mSpeed = Vary(Speed);
        mDamping = Vary(Damping);
        mAccel = Vary(Accel);
        mOnUpdate = MoveToMidPoint;
        var systems = Systems(this);
        foreach (var system in systems) system.Emitting = true;
        if (TemplateSource.OrNull() is not { } template) return;
        foreach (var (system, original) in systems.Zip(Systems(template))) system.Looping = original.Looping;

        static float Vary(float value) => value * float.Lerp(0.9f, 1.1f, Random.Shared.NextSingle());
    }

    protected override void Start() => Reset();

    protected override void Update()
    {
        if (mOnUpdate is null) return;
        mOnUpdate();
        Transform.Position += Transform.Forward * mSpeed * Clock.Delta;
    }

    private void MoveToMidPoint()
    {
        mSpeed = Math.Max(mSpeed - mDamping * Clock.Delta, 0);
        mDelay -= Clock.Delta;
        if (mDelay <= 0) mOnUpdate = MoveToGoal;
    }

    private void MoveToGoal()
    {
        if (TargetObject.OrNull() is not { } target)
        {
            StopPartical();
            return;
        }
        mSpeed += mAccel * Clock.Delta;
        var way = target.Position + TargetOffset - Transform.Position;
        if (way.Length() <= mSpeed * Clock.Delta) StopPartical();
        else Transform.Rotation = Angles.Look(way);
    }

    private void StopPartical()
    {
        GameUtility.StopEmitters(GameObject);
        mSpeed = 0;
        mOnUpdate = DelayedDeactivate;
    }

    private void DelayedDeactivate()
    {
        if (Systems(this).Any(static system => system.GameObject.ActiveInHierarchy && system.Count > 0)) return;
        mOnUpdate = null;
        GameObject.SetActive(false);
    }

    private static IEnumerable<ParticleSystem> Systems(GemParticle gem) => gem.AllInChildren<ParticleSystem>(inactive: true);
}

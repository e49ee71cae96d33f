/*
 * Simulates particles in the plane of a canvas. Start resets the clock, and Update picks a time
 * step by updateMode and hands it to AdvanceTime, which moves the clock, ages and moves what
 * flies, lets Emit add new particles and marks the graphic for redrawing. Living particles stay in
 * mParticles; those that run out go to mDeadParticles, where Spawn takes them up again. The
 * methods on emitters reach through ForAll to the systems that AllInChildren finds, while the
 * others act on this one alone.
 */
namespace VIDA;

/// <summary>Particles that lie among the other things of a canvas.</summary>
public partial class UIParticleSystem : Graphic
{
    public ParticleUpdateMode updateMode;
    public EmitterTypes emitterType = EmitterTypes.Sphere;
    public ConeEmitter coneEmitter = new(-20, 20);
    public SphereEmitter sphereEmitter = new(0, 10);
    public BoxEmitter boxEmitter = new(64, 64);
    public ParticleRenderMode RenderMode;
    public StretchBillboard m_StretchBillboard = new(1, 0);
    public float duration = 1;
    /// <summary>
    /// Particles per second of the system's own time, which playbackSpeed has already scaled.
    /// </summary>
    public float emissionRate = 10;

    /// <summary>Above 0 particles fall.</summary>
    public float gravityMultipler;
    public bool loop = true;
    /// <summary>
    /// Caps the living particles; Emit drops what goes beyond it instead of making it wait.
    /// </summary>
    public int maxParticles = 100;
    public float playbackSpeed = 1;
    public ColorRange startColor = new(Color.White, Color.White);
    /// <summary>
    /// Holds back the first round only: the clock starts at minus this value, but a loop returns to
    /// 0.
    /// </summary>
    public float startDelay;
    public FloatRange startLifetime = new(5, 5);
    public FloatRange startRotation;

    /// <summary>Half the edge of a particle.</summary>
    public FloatRange startSize = new(1, 1);
    public FloatRange startSpeed = new(5, 5);
    /// <summary>
    /// In degrees. It turns the cone as a whole, but for a box only the flight and not the area,
    /// and a sphere ignores it.
    /// </summary>
    public float emitterRotation;
    public FloatRange angularVelocity;
    public bool angularVelocityEnable;

    // Each counts from a particle's birth, at 0, to its end, at 1, and only when it is switched on.
    public AnimationCurve? rotationOverLifetime;
    /// <summary>
    /// Needs rotationOverLifetime to be set, as Move reads it without a check. The curve then
    /// replaces the spin from angularVelocity, because it sets the rotation anew from startRotation
    /// at each step.
    /// </summary>
    public bool rotationOverLifetimeEnable;
    public Gradient? colorOverLifetime;
    public bool colorOverLifetimeEnable;
    public AnimationCurve? sizeOverLifetime;
    public bool sizeOverLifetimeEnable;
    public TextureSheetAnimation textureSheetAnimation = new(1, 1);
    public bool textureSheetAnimationEnable;
    public ParticleBurst burst = new(0);
    public bool burstEnable;
    public VelocityOverLifetime velocityOverLifetime = new();
    public bool velocityOverLifetimeEnable;

    [NonSerialized] public bool IsPlaying;
    [NonSerialized] public bool emit = true;

    private readonly List<Particle> mParticles = [];
    /// <summary>
    /// Waiting for reuse, to spare allocations. Only Move fills it.
    /// </summary>
    private readonly List<Particle> mDeadParticles = [];
    private float mPrevTime;
    private float mTime;
    /// <summary>
    /// Particles owed but not yet spawned. The fraction carries over between steps, so that a low
    /// rate still emits at a high frame rate.
    /// </summary>
    private float mSpawnCount;

    public int particleCount => mParticles.Count;
    /// <summary>
    /// A jump fires no bursts that lie before the new time, as the next step takes that time as its
    /// beginning.
    /// </summary>
    public float PlaybackTime { get => mTime; set => mTime = value; }
    public override Texture? MainTexture => Material?.MainTexture;

    /// <summary>
    /// A looping system counts as alive for good. One that doesn't loop ends when its clock has
    /// reached duration and the last particle is gone.
    /// </summary>
    public bool IsAlive() => mParticles.Count > 0 || mTime < duration || loop;

    public void ResetParticleSystem()
    {
        IsPlaying = emit = true;
        mTime = -startDelay;
        mParticles.Clear();
    }

    public void ResumeEmitters() => ForAll(static system => system.IsPlaying = true);

    public void PauseEmitters() => ForAll(static system => system.IsPlaying = false);

    /// <summary>Empties them all; they wait until they are resumed.</summary>
    public void ResetEmitters() => ForAll(static system =>
    {
        // This switches IsPlaying on, so the pause has to come after it. A paused Update never
        // reaches MarkDirty, hence the direct Rebuild.
        system.ResetParticleSystem();
        system.IsPlaying = false;
        system.Rebuild();
    });

    /// <summary>Sends out no more; what flies flies on.</summary>
    public void StopEmitters() => ForAll(static system => system.emit = system.loop = false);

    /// <summary>
    /// Lets the pointer through to whatever lies beneath.
    /// </summary>
    public override bool HitTest(Vector2 pointer) => false;

    protected override void Start() => ResetParticleSystem();

    protected override void Update()
    {
        if (!IsPlaying || !Application.IsPlaying) return;
        AdvanceTime(updateMode switch
        {
            ParticleUpdateMode.UnscaledTime => Clock.UnscaledDelta,
            ParticleUpdateMode.GameTime => Clock.Delta,
            ParticleUpdateMode.FixedTime => Clock.FixedDelta,
            _ => 0,
        });
    }

    /// <summary>
    /// Can be called directly to drive the system by hand, since IsPlaying is checked only in
    /// Update.
    /// </summary>
    public void AdvanceTime(float dt)
    {
        dt *= playbackSpeed;
        mPrevTime = mTime;
        mTime += dt;
        // With a duration of 1, a step from 0.9 to 1.1 sets a looping clock back to 0 and drops
        // the surplus. Without a loop the clock stops at 1 and keeps 0.9 as its beginning, so that
        // bursts in between still fire.
        if (mTime >= duration) (mPrevTime, mTime) = loop ? (0, 0) : (mPrevTime, duration);
        // Runs backwards because Move may remove the particle at this index. It comes before Emit,
        // so a new particle isn't moved in the step of its birth.
        for (int i = mParticles.Count - 1; i >= 0; i--) Move(i, dt);
        if (emit) Emit(dt);
        MarkDirty();
    }

    private void Move(int index, float dt)
    {
        var particle = mParticles[index];
        particle.lifetime -= dt;
        // Leaves before AgeOf divides by startLifetime, so a particle born with a lifetime of 0
        // ends here without a division by zero.
        if (particle.lifetime <= 0)
        {
            mParticles.RemoveAt(index);
            mDeadParticles.Add(particle);
            return;
        }
        particle.position += particle.velocity * dt;
        particle.rotation += particle.angularVelocity * dt;
        if (gravityMultipler > 0) particle.velocity += Physics.Gravity * dt;
        particle.visualVelocity = new(particle.velocity.X, particle.velocity.Y);
        float age = AgeOf(particle);
        if (velocityOverLifetimeEnable)
        {
            // Added to the place and to visualVelocity but not to velocity, so the curve's push
            // doesn't pile up from step to step.
            var more = new Vector2(velocityOverLifetime.X.Evaluate(age) * velocityOverLifetime.ScaleX, velocityOverLifetime.Y.Evaluate(age) * velocityOverLifetime.ScaleY);
            particle.position += new Vector3(more * dt, 0);
            particle.visualVelocity += more;
        }
        if (rotationOverLifetimeEnable) particle.rotation = particle.startRotation + rotationOverLifetime!.Evaluate(age);
    }

    private void Emit(float dt)
    {
        // The beginning counts and the end doesn't, so a point on the border of two steps fires
        // once: with steps 0.4 to 0.5 and 0.5 to 0.6, a point at 0.5 fires in the second.
        foreach (var point in burstEnable ? burst.Points : [])
            if (mPrevTime <= point.Time && point.Time < mTime) mSpawnCount += point.Count;
        if (mTime >= 0 && mTime < duration) mSpawnCount += dt * emissionRate;
        // At a rate of 10 and steps of 0.05, 0.5 is owed after the first step and nothing spawns;
        // after the second it is 1, and one particle does.
        int count = (int)mSpawnCount;
        for (int i = 0; i < count && mParticles.Count < maxParticles; i++) Spawn();
        mSpawnCount -= count; // what found no room is lost
    }

    private void Spawn()
    {
        // A reused particle still carries the values of its last life, so what must start afresh
        // has to be set below.
        var particle = new Particle();
        if (mDeadParticles.Count > 0)
        {
            particle = mDeadParticles[^1];
            mDeadParticles.RemoveAt(mDeadParticles.Count - 1);
        }
        particle.randomSeed = Random.Shared.Next(ushort.MaxValue);
        particle.lifetime = particle.startLifetime = startLifetime.Evaluate();
        particle.color = startColor.Evaluate();
        particle.rotation = particle.startRotation = startRotation.Evaluate();
        particle.size = startSize.Evaluate();
        particle.angularVelocity = angularVelocityEnable ? angularVelocity.Evaluate() : 0;
        (particle.position, particle.velocity) = PlaceAndWay();
        // The way has length 1, so the rolled speed is the particle's speed.
        particle.velocity *= startSpeed.Evaluate();
        mParticles.Add(particle);
    }

    /// <summary>
    /// Gives the starting place relative to the emitter, and the flight as a direction of length 1.
    /// </summary>
    private (Vector3 Place, Vector3 Way) PlaceAndWay()
    {
        if (emitterType == EmitterTypes.Cone)
        {
            var way = Direction(coneEmitter.Angle.Evaluate() + emitterRotation);
            return (way * coneEmitter.Radius.Evaluate(), coneEmitter.RandomDirection ? AnyDirection() : way);
        }
        if (emitterType == EmitterTypes.Sphere)
        {
            var way = AnyDirection();
            var place = (sphereEmitter.RandomDirection ? AnyDirection() : way) * sphereEmitter.Radius.Evaluate();
            return (place, sphereEmitter.Inverse ? -way : way);
        }
        var random = Random.Shared;
        return (new((random.NextSingle() - 0.5f) * boxEmitter.Width, (random.NextSingle() - 0.5f) * boxEmitter.Height, 0),
            boxEmitter.RandomDirection ? AnyDirection() : Direction(emitterRotation));
    }

    private static Vector3 AnyDirection() => Direction(360 * Random.Shared.NextSingle());

    private static Vector3 Direction(float degrees)
    {
        // 0 degrees is straight up, and positive angles turn to the left: 90 gives (-1, 0, 0).
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(-sin, cos, 0);
    }

    /// <summary>
    /// Runs from 0 to 1: with 4 of 5 seconds left it is 0.2.
    /// </summary>
    private static float AgeOf(Particle particle) => 1 - particle.lifetime / particle.startLifetime;

    private void ForAll(Action<UIParticleSystem> act)
    {
        foreach (var system in this.AllInChildren<UIParticleSystem>()) act(system);
    }
}

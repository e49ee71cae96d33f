namespace Engine;

/// <summary>Many small pictures that fly, grow and fade. It starts by itself whenever its object is activated.</summary>
public sealed class ParticleSystem : Renderer
{
    private static readonly List<ParticleSystem> Moving = [];

    public bool Looping = true;

    /// <summary>Seconds of one round.</summary>
    public float Duration = 5;
    public float Delay;
    public float Speed = 1;

    /// <summary>Whether new particles come.</summary>
    public bool Emitting = true;

    /// <summary>New particles each second.</summary>
    public float Rate = 10;
    public Burst[] Bursts = [];
    public int Most = 200;

    public EmitterShape Shape;
    public float Radius = 0.2f;

    /// <summary>How far a cone opens, in degrees to each side.</summary>
    public float Angle = 20;
    public Vector3 Box = Vector3.One;

    public Range Lifetime = 1;
    public Range StartSpeed = 1;
    public Range StartSize = 0.2f;
    public Range StartRotation;

    /// <summary>Degrees each second.</summary>
    public Range Spin;
    public Color ColorFrom = Color.White;
    public Color ColorTo = Color.White;

    /// <summary>Share of <see cref="Physics.Gravity"/>.</summary>
    public float Gravity;

    /// <summary>Share of the speed that is lost each second.</summary>
    public float Drag;

    /// <summary>Factor over the life of a particle, from 0 to 1; none for no change.</summary>
    public AnimationCurve? SizeOverLife;
    public Gradient? ColorOverLife;

    /// <summary>Columns and rows of a texture that holds several pictures.</summary>
    public int TilesX = 1, TilesY = 1;

    /// <summary>How often the pictures run through in a life; 0 gives each particle one of them.</summary>
    public float Cycles = 1;

    /// <summary>Draws particles out along their flight, by this many seconds of it; 0 for upright pictures.</summary>
    public float Stretch;

    /// <summary>Lays the pictures on the ground, instead of turning them to the camera.</summary>
    public bool Lying;

    /// <summary>Whether what flies stays behind when the object moves.</summary>
    public bool InWorld;

    private readonly ParticleCloud cloud = new();
    private bool fresh;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the beginning; without looping it stays at <see cref="Duration"/>.</summary>
    public float Time { get; set; }

    /// <summary>Particles in the air.</summary>
    public int Count => cloud.Count;

    public override Bounds Bounds => cloud.Bounds(Place);

    private Matrix4x4 Place => InWorld ? Matrix4x4.Identity : Transform.ToWorldMatrix;

    /// <summary>Whether anything is to be seen or still to come, here or below.</summary>
    public bool IsAlive(bool children = true)
    {
        if (Count > 0 || IsPlaying && (Looping || Time < Duration)) return true;
        if (!children) return false;
        foreach (var system in Owner.AllInChildren<ParticleSystem>())
            if (system.IsAlive(false)) return true;
        return false;
    }

    /// <summary>Starts or goes on, with all systems below.</summary>
    public void Play()
    {
        foreach (var system in Owner.AllInChildren<ParticleSystem>())
        {
            if (!system.IsPlaying && !system.Looping && system.Time >= system.Duration) system.Time = -system.Delay;
            system.IsPlaying = true;
        }
    }

    /// <summary>Sends out no more, here and below; what flies flies on.</summary>
    public void Stop()
    {
        foreach (var system in Owner.AllInChildren<ParticleSystem>()) system.IsPlaying = false;
    }

    /// <summary>Removes what flies, here and below.</summary>
    public void Clear()
    {
        foreach (var system in Owner.AllInChildren<ParticleSystem>()) system.cloud.Clear();
    }

    /// <summary>Lets time pass.</summary>
    public void Advance(float seconds)
    {
        seconds *= Speed;
        cloud.Move(this, seconds);
        if (!IsPlaying) return;
        float before = Time;
        Time += seconds;
        if (Emitting) cloud.Emit(this, Owed(before, Time, seconds), Transform.ToWorldMatrix);
        if (Time < Duration) return;
        if (Looping) Time = Duration > 0 ? Time % Duration : 0;
        else Time = Duration;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Moving.Add(this);
        cloud.Clear();
        Time = -Delay;
        IsPlaying = fresh = true;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Moving.Remove(this);
    }

    /// <summary>Moves all systems on by one frame.</summary>
    internal static void AdvanceAll()
    {
        for (int i = 0; i < Moving.Count; i++)
        {
            // The first picture shows the very beginning.
            Moving[i].Advance(Moving[i].fresh ? 0 : Clock.Delta);
            Moving[i].fresh = false;
        }
    }

    internal override void Gather(DrawQueue queue, Camera camera)
    {
        if (Count > 0) Gather(queue, cloud.Build(this, Place, camera), Transform.Position);
    }

    internal override void DrawPart(GraphicsCard? card, Mesh mesh, int part, Material material) => card?.Draw(new()
    {
        Mesh = mesh,
        Part = part,
        Material = material,
        Values = Values,
        Place = Matrix4x4.Identity,
    });

    // Bursts whose moment lies in this step, and the steady stream.
    private float Owed(float from, float to, float seconds)
    {
        if (to < 0 || !Looping && from >= Duration) return 0;
        float owed = seconds * Rate;
        foreach (var burst in Bursts)
        {
            bool now = burst.Time >= from && burst.Time < to, again = Looping && burst.Time < to - Duration;
            if (now || again) owed += burst.Count;
        }
        return owed;
    }
}

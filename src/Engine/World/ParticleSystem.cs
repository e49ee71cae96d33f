namespace Engine;

/// <summary>Many small pictures that fly, grow and fade.</summary>
public sealed class ParticleSystem : Renderer
{
    public bool Looping = true;
    /// <summary>Seconds of one round.</summary>
    public float Duration = 5;
    public float Speed = 1;
    /// <summary>Whether new particles come.</summary>
    public bool Emitting = true;

    public bool IsPlaying { get; private set; }
    /// <summary>Seconds since the beginning; without looping it stays at <see cref="Duration"/>.</summary>
    public float Time { get; set; }
    /// <summary>Particles in the air.</summary>
    public int Count => 0;
    public override Bounds Bounds => default;

    /// <summary>Whether anything is to be seen or still to come, here or below.</summary>
    public bool IsAlive(bool children = true) => false;

    /// <summary>Starts or goes on, with all systems below.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Sends out no more; what flies flies on.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Removes what flies.</summary>
    public void Clear()
    {
    }
}

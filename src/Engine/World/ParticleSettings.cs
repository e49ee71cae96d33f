namespace Engine;

/// <summary>Values from which each particle draws its own.</summary>
[Serializable]
public struct Range(float min, float max)
{
    public float Min = min;
    public float Max = max;

    public readonly float Pick(Random random) => Min + (Max - Min) * random.NextSingle();

    public static implicit operator Range(float value) => new(value, value);
}

/// <summary>Particles that come at once.</summary>
[Serializable]
public struct Burst(float time, int count)
{
    public float Time = time;
    public int Count = count;
}

public enum EmitterShape
{
    /// <summary>Along z, spread by an angle, from a disc.</summary>
    Cone,

    /// <summary>Away from the middle.</summary>
    Sphere,

    /// <summary>Along z, from anywhere in a box.</summary>
    Box,
}

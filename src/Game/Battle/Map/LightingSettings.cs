namespace VIDA;

// What tools that work out a map's light read from it. The game pays no heed to any of it.

/// <summary>How dark corners become.</summary>
public class LightFilterSettings : Component
{
    public float AOSampleRadius = 2, AOExponent = 3, AOStrength = 1;

    /// <summary>From the darkest corner to open ground.</summary>
    public Gradient? AOGradient;
    public bool UseAmbientOcclusion = true;

    /// <summary>Those that hold now. A scene without any gets some.</summary>
    public static LightFilterSettings Current =>
        Objects.First<LightFilterSettings>() ?? new GameObject(nameof(LightFilterSettings)).Add<LightFilterSettings>();

    protected override void Awake()
    {
        Enabled = false;
        GameObject.Tag = LightMultipler.Tag;
        if (AOGradient is not { Keys.Length: >= 2 }) AOGradient = new(new(0, Color.Black), new(1, Color.White));
    }
}

/// <summary>Whether a thing throws shadows, and takes them.</summary>
public class FastlitLightingSettings : Component
{
    public bool Occlude = true, BakeOcclusion = true;
}

/// <summary>Marks a light that counts.</summary>
public class FastlitLightSettings : Component;

/// <summary>Marks a scene whose light is worked out.</summary>
public class FastlitSettings : Component;

/// <summary>Marks a thing whose edges catch the light.</summary>
public class EdgeLightSettings : Component;

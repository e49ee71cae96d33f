namespace Engine;

/// <summary>Shaders for graphics that do more than show their picture.</summary>
public static class UiShaders
{
    /// <summary>Adds light to what lies behind.</summary>
    public const string Light = "Custom/Particle/UnlitAdd NoZTest (TwoSided)";

    /// <summary>A story's portrait, with a face drawn into the body.</summary>
    public const string Portrait = "UI/Custom/EventStandChara";

    /// <summary>A story's backdrop.</summary>
    public const string Backdrop = "UI/Custom/EventDefault";

    /// <summary>Global switches that take the colours out of a story's pictures.</summary>
    public const string Monochrome = "EVENT_MONOCHROME_ON", Sepia = "EVENT_SEPIA_ON";

    internal static void Define()
    {
        Shader.Define(Light, 3000);
        Shader.Define("Custom/Particle/UnlitAlpha NoZTest (TwoSided)", 3000);
        Shader.Define(Portrait, 3000);
        Shader.Define(Backdrop, 3000);
    }
}

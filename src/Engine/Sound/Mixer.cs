namespace Engine;

/// <summary>Brings all voices together. <see cref="Fill"/> runs on the sound thread and neither allocates nor waits.</summary>
internal static class Mixer
{
    public const int Rate = 44100;

    private static readonly Voice[] Voices = [.. Enumerable.Range(0, 48).Select(_ => new Voice())];

    /// <summary>Somebody hears the mix and calls <see cref="Fill"/>. Else time alone moves the voices, so that sounds still end.</summary>
    public static bool IsHeard { get; set; }

    /// <summary>A voice for a new sound, or null when too many sound already.</summary>
    public static Voice? Free() => Array.Find(Voices, static v => v.IsSilent);

    /// <summary>Makes the next piece of sound: left and right in turn.</summary>
    public static void Fill(Span<float> buffer)
    {
        buffer.Clear();
        foreach (var voice in Voices) voice.Mix(buffer, Rate);
        foreach (ref float f in buffer) f = Soften(f);
    }

    public static void Advance(double seconds)
    {
        if (IsHeard) return;
        foreach (var voice in Voices) voice.Skip(seconds);
    }

    // Bends the loudest peaks instead of cutting them.
    private static float Soften(float f)
    {
        const float knee = 0.8f;
        float loud = MathF.Abs(f);
        return loud <= knee ? f : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((loud - knee) / (1 - knee)), f);
    }
}

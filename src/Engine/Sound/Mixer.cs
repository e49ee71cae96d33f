namespace Engine;

/// <summary>Brings all voices together. <see cref="Fill"/> runs on the sound thread and neither allocates nor waits.</summary>
internal static class Mixer
{
    public const int Rate = 44100;

    private const double LongestPause = 0.5; // seconds between two calls of a device that still works

    private const int Most = 48; // sounds at once
    private const float Ceiling = 0.8f;
    private const float Hush = 1 / (0.03f * Rate); // how much quieter each sample gets until nothing is heard
    private const int Hushed = 130; // milliseconds until that, with what the device has in stock

    // Those that must make room need a moment to fade.
    private static readonly Voice[] Voices = [.. Enumerable.Range(0, Most + 16).Select(_ => new Voice())];

    private static readonly float Fall = Share(0.15f), Turn = Share(0.001f);
    private static float loudest, gain = 1, presence = 1;

    /// <summary>Somebody hears the mix and calls <see cref="Fill"/>. Else time alone moves the voices, so that sounds still end.</summary>
    public static bool IsHeard { get; set; }

    /// <summary>The game was put aside. Its sounds go on as time does, but nobody wants to hear them.</summary>
    public static bool IsAside { get; set; }

    private static volatile bool waits;
    private static volatile int fills;
    private static int fillsSeen;
    private static double unheard;

    /// <summary>A voice for a new sound. When too many sound already, the oldest that would end by itself ends now.</summary>
    public static Voice? Free()
    {
        if (Voices.Count(static v => !v.IsSilent && !v.IsEnding) >= Most)
            Voices.Where(static v => !v.IsSilent && !v.IsEnding && !v.Loops).MinBy(static v => v.Started)?.End();
        return Array.Find(Voices, static v => v.IsSilent);
    }

    /// <summary>Makes the next piece of sound: left and right in turn.</summary>
    public static void Fill(Span<float> buffer)
    {
        fills++;
        buffer.Clear();
        if (waits && presence == 0) return;
        foreach (var voice in Voices) voice.Mix(buffer, Rate);
        Limit(buffer);
    }

    /// <summary>Does something that stops all threads. What sounds would break off with a crack, so it fades before, and goes on from there after.</summary>
    public static void Silently(Action work)
    {
        waits = true;
        if (IsHeard) Thread.Sleep(Hushed);
        work();
        waits = false;
    }

    public static void Advance(double seconds)
    {
        foreach (var voice in Voices) voice.Rest();
        // A device may also vanish while it plays; then nobody calls any more.
        unheard = fills == fillsSeen ? unheard + seconds : 0;
        fillsSeen = fills;
        if (IsHeard && unheard < LongestPause) return;
        foreach (var voice in Voices) voice.Skip(seconds);
    }

    // Turns everything down while it is too loud together, within a millisecond, and up again more slowly.
    private static void Limit(Span<float> buffer)
    {
        float step = IsAside || waits ? -Hush : Hush;
        for (int i = 0; i + 1 < buffer.Length; i += 2)
        {
            loudest = MathF.Max(MathF.Max(MathF.Abs(buffer[i]), MathF.Abs(buffer[i + 1])), loudest * (1 - Fall));
            gain += (MathF.Min(1, Ceiling / loudest) - gain) * Turn;
            presence = Math.Clamp(presence + step, 0, 1);
            buffer[i] = Soften(buffer[i] * gain) * presence;
            buffer[i + 1] = Soften(buffer[i + 1] * gain) * presence;
        }
    }

    // Bends what is left of the sharpest peaks instead of cutting it.
    private static float Soften(float f)
    {
        float loud = MathF.Abs(f);
        return loud <= Ceiling ? f : MathF.CopySign(Ceiling + (1 - Ceiling) * MathF.Tanh((loud - Ceiling) / (1 - Ceiling)), f);
    }

    /// <summary>How much of the way to a goal one sample goes, for a way that takes so many seconds.</summary>
    public static float Share(float seconds) => 1 - MathF.Exp(-1 / (seconds * Rate));
}

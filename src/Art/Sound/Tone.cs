namespace Art.Sound;

/// <summary>The few numbers and conversions that everything else shares.</summary>
internal static class Tone
{
    public const int Rate = 44100;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>Adds one sound to another, starting at a sample; what runs over the end is dropped.</summary>
    public static void Mix(float[] target, float[] sound, int at, double gain = 1)
    {
        int from = Math.Max(0, -at), to = Math.Min(sound.Length, target.Length - at);
        for (int i = from; i < to; i++) target[at + i] += (float)(sound[i] * gain);
    }
}

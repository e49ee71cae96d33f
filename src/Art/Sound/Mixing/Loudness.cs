/*
 * Measures how loud a sound is, in decibels, over its whole length or at its loudest moment.
 * Blocks weights both channels and returns the power of overlapping stretches; Of averages these
 * through Gated, while Loudest takes the highest. Averages are taken on plain power, and ToUnits
 * converts only for comparisons and results.
 */
namespace Art.Sound.Mixing;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770): weighted like the ear, pauses left out.</summary>
internal static class Loudness
{
    public static double Of(Stereo sound) => Gated(Blocks(sound, 0.4, 0.1));

    /// <summary>For short effects: the loudest 100 ms, which is what a tap is remembered by.</summary>
    public static double Loudest(Stereo sound) => ToUnits(Blocks(sound, 0.1, 0.02).DefaultIfEmpty(1e-12).Max());

    public static double Loudest(float[] sound) => Loudest(Both(sound));

    /// <summary>
    /// Both channels get the same samples, so the power doubles and reads about 3 dB above one
    /// channel alone.
    /// </summary>
    private static Stereo Both(float[] sound)
    {
        var both = new Stereo(sound.Length);
        Tone.Mix(both.Left, sound, 0);
        Tone.Mix(both.Right, sound, 0);
        return both;
    }

    private static List<double> Blocks(Stereo sound, double seconds, double step)
    {
        var power = new double[sound.Length + 1];
        foreach (var channel in new[] { sound.Left, sound.Right })
        {
            var head = Filter.HighShelf(1682, 4);
            var low = Filter.HighPass(38, 0.5);
            double sum = 0;
            for (int i = 0; i < channel.Length; i++)
            {
                double value = low.Next(head.Next(channel[i]));
                // sum restarts for each channel while power adds both running totals, so one
                // subtraction gives a block's energy.
                power[i + 1] += sum += value * value;
            }
        }
        // A sound shorter than a block yields one block, still divided by the full block length:
        // 50 ms measured over 100 ms reads 3 dB lower.
        int length = Math.Min(Tone.Samples(seconds), sound.Length);
        var blocks = new List<double>();
        for (int start = 0; start + length <= sound.Length; start += Tone.Samples(step))
            blocks.Add((power[start + length] - power[start]) / Tone.Samples(seconds));
        return blocks;
    }

    private static double Gated(List<double> blocks)
    {
        var loud = blocks.Where(power => ToUnits(power) > -70).ToList();
        if (loud.Count == 0) return -70;
        double floor = ToUnits(loud.Average()) - 10;
        return ToUnits(loud.Where(power => ToUnits(power) > floor).Average());
    }

    private static double ToUnits(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);
}

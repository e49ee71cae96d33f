namespace Art.Sound.Mixing;

/// <summary>The last hand on the mix: gentle glue, one loudness for all pieces, and a ceiling nothing passes.</summary>
internal static class Master
{
    /// <summary>Music lies under blows and voices; a jingle stands above it.</summary>
    public const double MusicLoudness = -23, JingleLoudness = -19, Ceiling = -1.5;

    public static void Finish(Stereo mix, double loudness = MusicLoudness)
    {
        foreach (var channel in new[] { mix.Left, mix.Right }) HighPassRound(channel);
        mix.Scale(Tone.Gain(loudness - Loudness.Of(mix)));
        Compress(mix, loudness + 2);
        mix.Scale(Tone.Gain(loudness - Loudness.Of(mix)));
        Limit(mix, Tone.Gain(Ceiling));
    }

    /// <summary>Removes what lies below hearing. It runs round once before, so that the seam stays whole.</summary>
    private static void HighPassRound(float[] channel)
    {
        var filter = Filter.HighPass(32);
        for (int i = Math.Max(0, channel.Length - Tone.Rate); i < channel.Length; i++) filter.Next(channel[i]);
        filter.Run(channel);
    }

    /// <summary>Takes back half of what rises above the threshold, slowly enough to leave every attack alone.</summary>
    private static void Compress(Stereo mix, double threshold)
    {
        double rise = Math.Exp(-1 / (0.03 * Tone.Rate)), fall = Math.Exp(-1 / (0.3 * Tone.Rate)), power = 0;
        for (int pass = 0; pass < 2; pass++)
            for (int i = pass == 0 ? Math.Max(0, mix.Length - 2 * Tone.Rate) : 0; i < mix.Length; i++)
            {
                double now = (mix.Left[i] * mix.Left[i] + mix.Right[i] * mix.Right[i]);
                double keep = now > power ? rise : fall;
                power = now + (power - now) * keep;
                if (pass == 0) continue;
                double over = 10 * Math.Log10(power + 1e-12) - threshold;
                double gain = over > 0 ? Tone.Gain(-over / 2) : 1;
                mix.Left[i] *= (float)gain;
                mix.Right[i] *= (float)gain;
            }
    }

    /// <summary>Turns down just before a peak comes and up again after it; the ear doesn't notice, the file doesn't clip.</summary>
    public static void Limit(Stereo mix, double ceiling)
    {
        if (mix.Peak <= ceiling) return;
        int reach = Tone.Samples(0.004), length = mix.Length;
        var gain = new double[length];
        Array.Fill(gain, 1);
        for (int i = 0; i < length; i++)
        {
            double peak = Math.Max(Math.Abs(mix.Left[i]), Math.Abs(mix.Right[i]));
            if (peak <= ceiling) continue;
            for (int k = i - reach; k <= i + reach; k++)
            {
                int at = (k + length) % length;
                gain[at] = Math.Min(gain[at], ceiling / peak);
            }
        }
        double sum = 0;
        for (int k = -reach; k <= reach; k++) sum += gain[(k + length) % length];
        for (int i = 0; i < length; i++)
        {
            float smooth = (float)(sum / (2 * reach + 1));
            mix.Left[i] *= smooth;
            mix.Right[i] *= smooth;
            sum += gain[(i + reach + 1) % length] - gain[(i - reach + length) % length];
        }
    }
}

/*
 * Shapes sound one sample at a time. The factory methods work out the coefficients for a kind of
 * filter, and Next or Run applies them. The two memories carry over between calls, so each channel
 * or separate sound needs a filter of its own.
 */
namespace Art.Sound;

/// <summary>A second-order filter, the usual five numbers and two memories.</summary>
internal sealed class Filter
{
    private readonly double b0, b1, b2, a1, a2;
    private double first, second;

    private Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        // Dividing by a0 here spares Next a division for each sample.
        this.b0 = b0 / a0;
        this.b1 = b1 / a0;
        this.b2 = b2 / a0;
        this.a1 = a1 / a0;
        this.a2 = a2 / a0;
    }

    public double Next(double x)
    {
        double y = b0 * x + first;
        // The order matters: first needs the old second, which the next line replaces.
        first = b1 * x - a1 * y + second;
        second = b2 * x - a2 * y;
        return y;
    }

    /// <summary>
    /// Overwrites the array it is given and returns that same array.
    /// </summary>
    public float[] Run(float[] sound)
    {
        for (int i = 0; i < sound.Length; i++) sound[i] = (float)Next(sound[i]);
        return sound;
    }

    public static Filter LowPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        return new((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        return new((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lets one band through; its middle keeps its strength.</summary>
    public static Filter Band(double hertz, double q)
    {
        var (cos, alpha) = Angle(hertz, q);
        return new(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lifts one band. Narrow ones ring on, which is how a wooden body answers.</summary>
    public static Filter Peak(double hertz, double q, double decibels)
    {
        var (cos, alpha) = Angle(hertz, q);
        // Divided by 40, not 20, because the lift counts twice at the centre: 12 dB gives about 2,
        // and 2 times 2 is the wanted gain of 4.
        double lift = Math.Pow(10, decibels / 40);
        return new(1 + alpha * lift, -2 * cos, 1 - alpha * lift, 1 + alpha / lift, -2 * cos, 1 - alpha / lift);
    }

    public static Filter HighShelf(double hertz, double decibels, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        double lift = Math.Pow(10, decibels / 40), bend = 2 * Math.Sqrt(lift) * alpha;
        return new(
            lift * (lift + 1 + (lift - 1) * cos + bend), -2 * lift * (lift - 1 + (lift + 1) * cos),
                lift * (lift + 1 + (lift - 1) * cos - bend),
            lift + 1 - (lift - 1) * cos + bend, 2 * (lift - 1 - (lift + 1) * cos), lift + 1 - (lift - 1) * cos - bend);
    }

    private static (double Cos, double Alpha) Angle(double hertz, double q)
    {
        // The cap keeps the angle below pi, beyond which the sine turns negative and the filter
        // would grow without end. At a rate of 48000, 30000 Hz is treated as 21600.
        double angle = 2 * Math.PI * Math.Min(hertz, Tone.Rate * 0.45) / Tone.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }
}

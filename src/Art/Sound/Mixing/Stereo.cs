/*
 * Holds the pair of sample buffers that the mixing steps share; Add and Scale change them in
 * place, while Cut returns a new pair.
 */
namespace Art.Sound.Mixing;

/// <summary>Two channels of equal length.</summary>
internal sealed class Stereo(int length)
{
    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => Left.Length;

    public void Add(Stereo other, double gain = 1)
    {
        Tone.Mix(Left, other.Left, 0, gain);
        Tone.Mix(Right, other.Right, 0, gain);
    }

    public void Scale(double gain)
    {
        for (int i = 0; i < Length; i++) (Left[i], Right[i]) = ((float)(Left[i] * gain), (float)(Right[i] * gain));
    }

    /// <summary>
    /// Scans both channels at each read, and throws on zero length because Max has no value for an
    /// empty array.
    /// </summary>
    public double Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));

    public Stereo Cut(int start, int length)
    {
        var cut = new Stereo(length);
        Tone.Mix(cut.Left, Left, -start);
        Tone.Mix(cut.Right, Right, -start);
        return cut;
    }
}

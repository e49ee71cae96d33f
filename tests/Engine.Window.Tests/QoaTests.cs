/*
 * Encodes a noisy stereo signal with Qoa.Write, then decodes the bytes with both Raylib and Wave
 * and demands equal samples. The decoders are compared with each other and not with the input,
 * because QOA is lossy.
 */
using Raylib_cs;

namespace Engine.Window.Tests;

public unsafe class QoaTests
{
    [Fact]
    public void Other_readers_hear_the_same()
    {
        var random = new Random(3);
        short[] samples = [.. Enumerable.Range(0, 24_010).Select(i => (short)(9000 * Math.Sin(i * i * 1e-6) + random.Next(-2000, 2000)))];
        byte[] file = Qoa.Write(samples, 2, 44100);

        var theirs = Raylib.LoadWaveFromMemory(".qoa", file);
        var own = new Wave(file);
        var frame = new short[Qoa.FrameLength * 2];

        Assert.Equal((own.Length, own.Channels, own.Rate), ((int)theirs.SampleCount, (int)theirs.Channels, (int)theirs.SampleRate));
        for (int i = 0; i * Qoa.FrameLength < own.Length; i++)
        {
            // ReadFrame counts samples per channel, hence the doubling; the last frame may be
            // short, so only that many are compared.
            int count = own.ReadFrame(i, frame) * 2;
            Assert.Equal(new ReadOnlySpan<short>((short*)theirs.Data + i * Qoa.FrameLength * 2, count), frame.AsSpan(0, count));
        }
        Raylib.UnloadWave(theirs);
    }
}

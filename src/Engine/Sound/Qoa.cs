using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// Sound in the QOA format: 3.2 bits a sample. Frames of 5,120 samples stand for themselves; slices of 20 hold a loudness and
/// what a small filter, which learns as it goes, did not foresee. Written by hand, since the engine runs without any sound library.
/// </summary>
internal static class Qoa
{
    public const int FrameLength = 5120;

    private const int SliceLength = 20, HeadSize = 8, FrameHead = 8, FilterSize = 16, MostChannels = 2;
    private const uint Magic = 0x716F6166;

    private static readonly int[] Scales = [.. Enumerable.Range(1, 16).Select(i => (int)Math.Round(Math.Pow(i, 2.75)))];

    /// <summary>What each of the eight codes means at each of the sixteen loudnesses.</summary>
    private static readonly int[][] Steps = [.. Scales.Select(scale => (double[])[0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7])
        .Select((shares, i) => shares.Select(share => (int)Math.Round(share * Scales[i], MidpointRounding.AwayFromZero)).ToArray())];

    /// <summary>The code for a difference of -8 to 8 steps.</summary>
    private static ReadOnlySpan<byte> Codes => [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    /// <summary>Bytes of a frame that is full.</summary>
    public static int FrameSize(int channels) => FrameHead + channels * (FilterSize + FrameLength / SliceLength * 8);

    /// <summary>What a file holds; throws <see cref="InvalidDataException"/> when it is broken.</summary>
    public static (int Channels, int Rate, int Length) ReadHead(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeadSize + FrameHead || BinaryPrimitives.ReadUInt32BigEndian(file) != Magic) throw new InvalidDataException("This is no QOA sound.");
        uint length = BinaryPrimitives.ReadUInt32BigEndian(file[4..]), facts = BinaryPrimitives.ReadUInt32BigEndian(file[8..]);
        var (channels, rate) = ((int)(facts >> 24), (int)(facts & 0xFFFFFF));
        if (channels is < 1 or > MostChannels || rate is < 8000 or > 96000 || length is 0 or > int.MaxValue) throw new InvalidDataException("This kind of QOA sound is not read.");
        long frames = (length + FrameLength - 1) / FrameLength, rest = length - (frames - 1) * FrameLength;
        long last = FrameHead + channels * (FilterSize + (rest + SliceLength - 1) / SliceLength * 8);
        if (HeadSize + (frames - 1) * FrameSize(channels) + last > file.Length) throw new InvalidDataException("The QOA sound ends too early.");
        return (channels, rate, (int)length);
    }

    /// <summary>Reads one frame into samples of all channels in turn, and says how many there are of each.</summary>
    public static int ReadFrame(ReadOnlySpan<byte> file, int channels, int frame, Span<short> into)
    {
        var from = file[(HeadSize + frame * FrameSize(channels))..];
        int count = Math.Min(FrameLength, (int)BinaryPrimitives.ReadUInt16BigEndian(from[4..]));
        from = from[FrameHead..];
        Span<Filter> filters = stackalloc Filter[MostChannels];
        for (int c = 0; c < channels; c++) filters[c] = Filter.Read(from[(c * FilterSize)..]);
        from = from[(channels * FilterSize)..];
        count = Math.Min(count, from.Length / (channels * 8) * SliceLength); // a damaged file may promise more, and the sound thread must not fail
        for (int at = 0; at < count; at += SliceLength)
        {
            for (int c = 0; c < channels; c++)
            {
                ulong slice = BinaryPrimitives.ReadUInt64BigEndian(from);
                from = from[8..];
                int[] steps = Steps[slice >> 60];
                slice <<= 4;
                int end = Math.Min(at + SliceLength, count);
                for (int i = at; i < end; i++, slice <<= 3)
                {
                    int difference = steps[slice >> 61], sample = Math.Clamp(filters[c].Foresee() + difference, short.MinValue, short.MaxValue);
                    filters[c].Learn(sample, difference);
                    into[i * channels + c] = (short)sample;
                }
            }
        }
        return count;
    }

    /// <summary>Writes samples of all channels in turn.</summary>
    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int rate)
    {
        int length = samples.Length / channels;
        var bytes = new MemoryStream();
        Put(bytes, (ulong)Magic << 32 | (uint)length);
        var filters = new Filter[channels];
        Array.Fill(filters, Filter.Start);
        for (int from = 0; from < length; from += FrameLength)
        {
            int count = Math.Min(FrameLength, length - from), slices = (count + SliceLength - 1) / SliceLength;
            int size = FrameHead + channels * (FilterSize + slices * 8);
            Put(bytes, (ulong)channels << 56 | (ulong)rate << 32 | (ulong)count << 16 | (uint)size);
            foreach (var filter in filters) filter.Write(bytes);
            for (int at = from; at < from + count; at += SliceLength)
                for (int c = 0; c < channels; c++) Put(bytes, WriteSlice(samples, channels, c, at, Math.Min(at + SliceLength, from + count), ref filters[c]));
        }
        return bytes.ToArray();
    }

    // Tries all loudnesses and keeps the one that comes nearest.
    private static ulong WriteSlice(ReadOnlySpan<short> samples, int channels, int channel, int from, int to, ref Filter filter)
    {
        ulong best = 0;
        long least = long.MaxValue;
        var start = filter;
        for (int scale = 0; scale < Scales.Length; scale++)
        {
            var trial = start;
            ulong slice = (ulong)scale;
            long error = 0;
            for (int i = from; i < to && error < least; i++)
            {
                int sample = samples[i * channels + channel], foreseen = trial.Foresee();
                int steps = (int)Math.Round((sample - foreseen) / (double)Scales[scale]);
                if (steps == 0) steps = sample < foreseen ? -1 : 1; // no code stands still
                byte code = Codes[Math.Clamp(steps, -8, 8) + 8];
                int difference = Steps[scale][code], heard = Math.Clamp(foreseen + difference, short.MinValue, short.MaxValue);
                long miss = sample - heard;
                error += miss * miss + trial.Strain;
                trial.Learn(heard, difference);
                slice = slice << 3 | code;
            }
            if (error >= least) continue;
            (least, best, filter) = (error, slice << (SliceLength - (to - from)) * 3, trial);
        }
        return best;
    }

    private static void Put(MemoryStream to, ulong value)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, value);
        to.Write(bytes);
    }

    /// <summary>Foresees a sample from the last four.</summary>
    private struct Filter
    {
        private int h0, h1, h2, h3, w0, w1, w2, w3;

        public static Filter Start => new() { w2 = -(1 << 13), w3 = 1 << 14 };

        /// <summary>Weights that grow too large would run away; the writer avoids what leads there.</summary>
        public readonly long Strain
        {
            get
            {
                long over = ((long)w0 * w0 + (long)w1 * w1 + (long)w2 * w2 + (long)w3 * w3 >> 18) - 0x8FF;
                return over > 0 ? over * over : 0;
            }
        }

        public static Filter Read(ReadOnlySpan<byte> from)
        {
            return new()
            {
                h0 = At(from, 0), h1 = At(from, 1), h2 = At(from, 2), h3 = At(from, 3),
                w0 = At(from, 4), w1 = At(from, 5), w2 = At(from, 6), w3 = At(from, 7),
            };

            static int At(ReadOnlySpan<byte> from, int i) => BinaryPrimitives.ReadInt16BigEndian(from[(i * 2)..]);
        }

        public readonly void Write(MemoryStream to)
        {
            Put(to, Pack(h0, h1, h2, h3));
            Put(to, Pack(w0, w1, w2, w3));

            static ulong Pack(int a, int b, int c, int d) => (ulong)(ushort)a << 48 | (ulong)(ushort)b << 32 | (ulong)(ushort)c << 16 | (ushort)d;
        }

        public readonly int Foresee() => w0 * h0 + w1 * h1 + w2 * h2 + w3 * h3 >> 13;

        public void Learn(int sample, int difference)
        {
            int step = difference >> 4;
            w0 += h0 < 0 ? -step : step;
            w1 += h1 < 0 ? -step : step;
            w2 += h2 < 0 ? -step : step;
            w3 += h3 < 0 ? -step : step;
            h0 = h1;
            h1 = h2;
            h2 = h3;
            h3 = sample;
        }
    }
}

using System.Buffers;
using System.Text;
using MessagePack;

namespace VIDA.Formatters;

/// <summary>The keys of a record: encoded once for writing, and found by their bytes when read.</summary>
internal sealed class KeyTable(params string[] keys)
{
    private readonly byte[][] names = [.. keys.Select(Encoding.ASCII.GetBytes)];
    private readonly byte[][] encoded = [.. keys.Select(Encode)];

    /// <summary>A key as it is written.</summary>
    public ReadOnlySpan<byte> this[int index] => encoded[index];

    /// <summary>
    /// Reads a key and tells its place, or -1. Records arrive in their own order, some with gaps, so the search goes on from
    /// the place after the last.
    /// </summary>
    public int Read(ref MessagePackReader reader, ref int next)
    {
        if (!reader.TryReadStringSpan(out var key)) key = ReadWhole(ref reader);
        for (int place = next; place < names.Length; place++)
            if (key.SequenceEqual(names[place])) return Found(place, ref next);
        for (int place = 0; place < next; place++)
            if (key.SequenceEqual(names[place])) return Found(place, ref next);
        return -1;
    }

    // Tables are made while something else is being written, when the serializer's own buffer is in use.
    private static byte[] Encode(string key)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.Write(key);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    private static int Found(int place, ref int next)
    {
        next = place + 1;
        return place;
    }

    // The key is nil, or lies across two pieces of the input.
    private static byte[]? ReadWhole(scoped ref MessagePackReader reader) => reader.ReadStringSequence()?.ToArray();
}

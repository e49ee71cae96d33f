using System.Buffers;
using MessagePack;

namespace Server.Http;

/// <summary>Packed bytes that were compressed in parts. A reader joins them, so a long part can be compressed once and sent with ever new neighbours.</summary>
internal static class Lz4Parts
{
    /// <summary>How the format marks what was compressed as a whole, and the list of lengths before several parts.</summary>
    public const sbyte Whole = 99, Several = 98;

    private const int LengthSize = 5;

    /// <param name="packed">What the serializer made with compression.</param>
    public static ReadOnlyMemory<byte>[] Join(byte[] before, byte[] packed, byte[] after)
    {
        var (size, middle) = Open(packed);
        byte[] first = Plain(before), last = Plain(after);
        var head = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(head);
        writer.WriteArrayHeader(4);
        writer.WriteExtensionFormatHeader(new ExtensionHeader(Several, 3 * LengthSize));
        writer.WriteInt32(before.Length);
        writer.WriteInt32(size);
        writer.WriteInt32(after.Length);
        writer.Write(first);
        writer.WriteBinHeader(middle.Length);
        writer.Flush();
        return [head.WrittenMemory, middle, MessagePackSerializer.Serialize(last)];
    }

    private static (int Size, ReadOnlyMemory<byte> Block) Open(byte[] packed)
    {
        var reader = new MessagePackReader(packed);
        // Short ones stay as they are.
        if (reader.NextMessagePackType != MessagePackType.Extension) return (packed.Length, Plain(packed));
        reader.ReadExtensionFormatHeader();
        int size = reader.ReadInt32();
        return (size, packed.AsMemory((int)reader.Consumed));
    }

    /// <summary>A block that only quotes: its length, 15 in the first half byte and the rest in bytes up to 255, then the text.</summary>
    private static byte[] Plain(byte[] text)
    {
        const int most = 15, full = 255;
        if (text.Length < most) return [(byte)(text.Length << 4), .. text];
        int rest = text.Length - most;
        return [most << 4, .. Enumerable.Repeat((byte)full, rest / full), (byte)(rest % full), .. text];
    }
}

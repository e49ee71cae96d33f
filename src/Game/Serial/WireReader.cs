/*
 * Static checks put in front of MessagePackReader, so that a value is taken just when its code on
 * the wire fits the declared type. A method peeks at the next type or code without consuming it,
 * then either reads or throws what Wrong builds from that code. SkipBlank passes over a map whose
 * content does not matter. The two Fill methods pour a sequence that was read into a collection
 * that already exists, and keep that instance.
 */
using System.Buffers;
using MessagePack;

namespace VIDA.Formatters;

/// <summary>Reads values in the forms that their declared type may have. The package's own methods would take wider ones too.</summary>
internal static class WireReader
{
    public static bool ReadBoolean(ref MessagePackReader reader) =>
        reader.NextMessagePackType == MessagePackType.Boolean ? reader.ReadBoolean() : throw Wrong(reader);

    /// <summary>
    /// Codes up to MaxFixInt are the numbers 0 to 127 themselves. The signed forms are refused even
    /// where their value would fit.
    /// </summary>
    public static byte ReadByte(ref MessagePackReader reader) =>
        reader.NextCode is <= MessagePackCode.MaxFixInt or MessagePackCode.UInt8 ? reader.ReadByte() : throw Wrong(reader);

    /// <summary>
    /// UInt16 passes this check, so 40000 gets through to ReadInt16 and overflows there.
    /// </summary>
    public static short ReadInt16(ref MessagePackReader reader) =>
        IsInteger(reader) && reader.NextCode is not (MessagePackCode.UInt32 or MessagePackCode.UInt64 or MessagePackCode.Int32 or MessagePackCode.Int64)
            ? reader.ReadInt16()
            : throw Wrong(reader);

    public static int ReadInt32(ref MessagePackReader reader) =>
        IsInteger(reader) && reader.NextCode is not (MessagePackCode.UInt64 or MessagePackCode.Int64) ? reader.ReadInt32() : throw Wrong(reader);

    public static uint ReadUInt32(ref MessagePackReader reader) =>
        reader.NextCode is <= MessagePackCode.MaxFixInt or MessagePackCode.UInt8 or MessagePackCode.UInt16 or MessagePackCode.UInt32
            ? reader.ReadUInt32()
            : throw Wrong(reader);

    public static long ReadInt64(ref MessagePackReader reader) => IsInteger(reader) ? reader.ReadInt64() : throw Wrong(reader);

    /// <summary>
    /// Whole numbers are converted, but Float64 is refused.
    /// </summary>
    public static float ReadSingle(ref MessagePackReader reader) =>
        IsInteger(reader) || reader.NextCode == MessagePackCode.Float32 ? reader.ReadSingle() : throw Wrong(reader);

    public static string? ReadString(ref MessagePackReader reader) =>
        reader.NextMessagePackType is MessagePackType.String or MessagePackType.Nil ? reader.ReadString() : throw Wrong(reader);

    /// <summary>
    /// Text is turned away first, since ReadBytes would take it as bytes. Nil gives null.
    /// </summary>
    public static byte[]? ReadBytes(ref MessagePackReader reader) =>
        reader.NextMessagePackType == MessagePackType.String ? throw Wrong(reader) : reader.ReadBytes()?.ToArray();

    public static DateTime ReadDateTime(ref MessagePackReader reader) => reader.ReadDateTime();

    /// <summary>Passes over a value that travels as an empty map.</summary>
    public static void SkipBlank(ref MessagePackReader reader)
    {
        // Nil has its own message, and the reader has not moved when either exception is thrown.
        if (reader.IsNil) throw new MessagePackSerializationException("typecode is null, struct not supported");
        if (reader.NextMessagePackType != MessagePackType.Map) throw Wrong(reader);
        reader.Skip();
    }

    /// <summary>Takes what fits of a sequence into one of a fixed length.</summary>
    public static void Fill<T>(T[] to, T[]? from)
    {
        // Clearing first leaves defaults behind a short source: 3 values into 5 places leave the
        // last 2 empty, and null leaves all 5 so.
        Array.Clear(to);
        from?.AsSpan(0, Math.Min(from.Length, to.Length)).CopyTo(to);
    }

    public static void Fill<T>(List<T> to, List<T>? from)
    {
        // The source must be another list than the target, or this would empty both.
        to.Clear();
        to.AddRange(from ?? []);
    }

    private static bool IsInteger(in MessagePackReader reader) => reader.NextMessagePackType == MessagePackType.Integer;

    private static MessagePackSerializationException Wrong(in MessagePackReader reader) =>
        new($"code is invalid. code:{reader.NextCode} format:{MessagePackCode.ToFormatName(reader.NextCode)}");
}

using System.Buffers;
using MessagePack;

namespace VIDA.Formatters;

/// <summary>Reads values in the forms that their declared type may have. The package's own methods would take wider ones too.</summary>
internal static class WireReader
{
    public static bool ReadBoolean(ref MessagePackReader reader) => reader.ReadBoolean();

    public static byte ReadByte(ref MessagePackReader reader) =>
        reader.NextCode is <= MessagePackCode.MaxFixInt or MessagePackCode.UInt8 ? reader.ReadByte() : throw Wrong(reader, "byte");

    public static short ReadInt16(ref MessagePackReader reader) =>
        reader.NextCode is MessagePackCode.UInt32 or MessagePackCode.UInt64 or MessagePackCode.Int32 or MessagePackCode.Int64
            ? throw Wrong(reader, "short")
            : reader.ReadInt16();

    public static int ReadInt32(ref MessagePackReader reader) =>
        reader.NextCode is MessagePackCode.UInt64 or MessagePackCode.Int64 ? throw Wrong(reader, "int") : reader.ReadInt32();

    public static uint ReadUInt32(ref MessagePackReader reader) =>
        reader.NextCode is <= MessagePackCode.MaxFixInt or MessagePackCode.UInt8 or MessagePackCode.UInt16 or MessagePackCode.UInt32
            ? reader.ReadUInt32()
            : throw Wrong(reader, "uint");

    public static long ReadInt64(ref MessagePackReader reader) => reader.ReadInt64();

    public static float ReadSingle(ref MessagePackReader reader) =>
        reader.NextCode == MessagePackCode.Float64 ? throw Wrong(reader, "float") : reader.ReadSingle();

    public static string? ReadString(ref MessagePackReader reader) => reader.ReadString();

    public static byte[]? ReadBytes(ref MessagePackReader reader) =>
        reader.NextMessagePackType == MessagePackType.String ? throw Wrong(reader, "byte[]") : reader.ReadBytes()?.ToArray();

    public static DateTime ReadDateTime(ref MessagePackReader reader) => reader.ReadDateTime();

    /// <summary>Passes over a value that travels as an empty map.</summary>
    public static void SkipBlank(ref MessagePackReader reader)
    {
        if (reader.NextMessagePackType != MessagePackType.Map) throw Wrong(reader, "map");
        reader.Skip();
    }

    /// <summary>Takes what fits of a sequence into one of a fixed length.</summary>
    public static void Fill<T>(T[] to, T[]? from)
    {
        Array.Clear(to);
        from?.AsSpan(0, Math.Min(from.Length, to.Length)).CopyTo(to);
    }

    public static void Fill<T>(List<T> to, List<T>? from)
    {
        to.Clear();
        to.AddRange(from ?? []);
    }

    private static MessagePackSerializationException Wrong(in MessagePackReader reader, string wanted) =>
        new($"{MessagePackCode.ToFormatName(reader.NextCode)} stands where a {wanted} belongs.");
}

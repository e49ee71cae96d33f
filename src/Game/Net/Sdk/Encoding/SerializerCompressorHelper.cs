/*
 * Encode and Decode choose among the stream methods below by three settings: MessagePack or raw
 * bytes, LZ4 or not, and records or JSON text. The caller must decode with the settings used to
 * encode, as nothing here records them. Failure differs by direction: Encode logs and returns
 * null, while Decode lets the exception reach the caller.
 */
using Engine;
using MessagePack;
using VIDA.Formatters;

namespace Vrn.Network.Encoding;

/// <summary>Turns records, or JSON text, into MessagePack with or without compression, and back.</summary>
public static class SerializerCompressorHelper
{
    /// <summary>Null, with a line in the log, if the value can't be written.</summary>
    public static byte[]? Encode<T>(T value, bool serializeWithMessagePack, CompressMode compressMode, bool useFromJson = false)
    {
        try
        {
            if (!serializeWithMessagePack) return compressMode == CompressMode.Lz4 ? [] : (byte[]?)(object?)value;
            using var output = new MemoryStream();
            if (useFromJson)
            {
                // With useFromJson the value must be a string; for another type the cast throws,
                // which ends as a log line and null.
                if (compressMode == CompressMode.Lz4) LZ4SerializeFromJson(output, (string)(object)value!);
                else SerializeFromJson(output, (string)(object)value!);
            }
            else if (compressMode == CompressMode.Lz4) LZ4Serialize(output, value);
            else Serialize(output, value);
            return output.ToArray();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
            return null;
        }
    }

    public static T Decode<T>(
        byte[] bytes, bool deserializeWithMessagePack, CompressMode decompressMode, bool useToJson = false, bool printExceptions = true)
    {
        // Without MessagePack the same array comes back uncopied and T must be able to hold a byte
        // array. The cast stands outside the try, so its failure isn't logged.
        if (!deserializeWithMessagePack) return (T)(object)bytes;
        try
        {
            // A publicly visible buffer lets MessagePack read the array directly instead of
            // copying the stream first.
            using var input = new MemoryStream(bytes, 0, bytes.Length, writable: false, publiclyVisible: true);
            bool lz4 = decompressMode == CompressMode.Lz4;
            if (useToJson) return (T)(object)(lz4 ? LZ4DeserializeToJson(input) : DeserializeToJson(input));
            return lz4 ? LZ4Deserialize<T>(input) : Deserialize<T>(input);
        }
        catch (Exception e) when (printExceptions)
        {
            // With printExceptions false the filter doesn't match, and the exception passes on
            // without a log line.
            EngineLog.Exception(e);
            throw;
        }
    }

    public static void Serialize<T>(Stream output, T value) => MessagePackSerializer.Serialize(output, value, ResolverChain.Options);
    public static void LZ4Serialize<T>(Stream output, T value) => MessagePackSerializer.Serialize(output, value, ResolverChain.Lz4Options);
    public static T Deserialize<T>(Stream input) => MessagePackSerializer.Deserialize<T>(input, ResolverChain.Options);
    public static T LZ4Deserialize<T>(Stream input) => MessagePackSerializer.Deserialize<T>(input, ResolverChain.Lz4Options);

    public static void SerializeFromJson(Stream output, string json) => output.Write(MessagePackSerializer.ConvertFromJson(json, ResolverChain.Options));
    public static void LZ4SerializeFromJson(Stream output, string json) => output.Write(MessagePackSerializer.ConvertFromJson(json, ResolverChain.Lz4Options));
    public static string DeserializeToJson(Stream input) => MessagePackSerializer.ConvertToJson(Whole(input), ResolverChain.Options);
    public static string LZ4DeserializeToJson(Stream input) => MessagePackSerializer.ConvertToJson(Whole(input), ResolverChain.Lz4Options);

    /// <summary>
    /// The stream must know its length and stand at its start: from position 4 of 10 bytes, 10
    /// would be asked for with 6 left, and ReadExactly throws.
    /// </summary>
    private static byte[] Whole(Stream input)
    {
        byte[] all = new byte[input.Length];
        input.ReadExactly(all);
        return all;
    }
}

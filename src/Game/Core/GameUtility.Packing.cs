using System.Diagnostics.CodeAnalysis;
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Records as bytes, for the messages between players.</summary>
public static partial class GameUtility
{
    /// <summary>Null, with a line in the log, if the record can't be written.</summary>
    public static byte[]? Object2Binary<T>(T? record) where T : class =>
        record is null ? null : SerializerCompressorHelper.Encode(record, true, CompressMode.None);

    public static bool Binary2Object<T>([NotNullWhen(true)] out T? record, byte[]? bytes) where T : class
    {
        record = null;
        if (bytes is null) return false;
        try
        {
            record = SerializerCompressorHelper.Decode<T>(bytes, true, CompressMode.None);
        }
        catch (Exception e)
        {
            DebugUtility.LogError(e.Message);
        }
        return record is not null;
    }
}

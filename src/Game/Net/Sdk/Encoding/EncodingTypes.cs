/*
 * Names the ways to serialize and compress a body, and builds content types by joining a base type
 * and marks for format and encryption with plus signs.
 */
namespace Vrn.Network.Encoding;

/// <summary>How requests and answers travel, and the content types that say so.</summary>
public static class EncodingTypes
{
    public enum ESerializeCompressMethod
    {
        JSON = 0,
        TYPED_MESSAGE_PACK = 1,
        TYPED_MESSAGE_PACK_LZ4 = 2,
    }

    public const string BASE = "application/octet-stream";
    public const string BCT_JSON_SERIALIZED = "jhotuhiahanoatuhinga";
    public const string BCT_MESSAGE_PACK_SERIALIZED = "karerepokai";
    public const string BCT_AES_ENCRYPTED = "fakamunatanga";
    public const string BCT_JSON_AES = BASE + "+" + BCT_JSON_SERIALIZED + "+" + BCT_AES_ENCRYPTED;
    public const string BCT_MESSAGEPACK = BASE + "+" + BCT_MESSAGE_PACK_SERIALIZED;
    public const string BCT_MESSAGEPACK_AES = BCT_MESSAGEPACK + "+" + BCT_AES_ENCRYPTED;

    /// <summary>The cipher key of this answer holds neither token nor device id.</summary>
    public const string BCT_NO_EXTRA_KEY_SALT = "noeks";

    /// <summary>
    /// JSON and plain MessagePack both give None, so the mode alone doesn't tell them apart;
    /// IsJsonSerializeCompressSelected does.
    /// </summary>
    public static CompressMode GetCompressModeFromSerializeCompressMethod(ESerializeCompressMethod method) =>
        method == ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4 ? CompressMode.Lz4 : CompressMode.None;

    public static bool IsJsonSerializeCompressSelected(ESerializeCompressMethod method) => method == ESerializeCompressMethod.JSON;
}

/// <summary>
/// Lz4 is 0 and therefore the default of an unset field; no compression has to be asked for by
/// name.
/// </summary>
public enum CompressMode
{
    Lz4 = 0,
    None = 1,
}

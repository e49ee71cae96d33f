using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Server.Http;

/// <summary>
/// Records as JSON, fields only. What is absent is left out: the client's reader takes no null for texts and lists, and an
/// empty record would count as one that is there.
/// </summary>
internal static class RecordText
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyFields } },
    };

    /// <summary>For requests. What a record of the server's own names, and doesn't allow to be null, must be there.</summary>
    public static readonly JsonSerializerOptions Strict = new(Options)
    {
        RespectNullableAnnotations = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyFields, NeedsItsParts } },
    };

    public static byte[] Write(object record) => JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), Options);

    public static T Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("There is no record.");

    private static void NeedsItsParts(JsonTypeInfo info)
    {
        bool isOurs = info.Type.Assembly == typeof(RecordText).Assembly;
        foreach (var part in info.Properties)
        {
            if (part.PropertyType.IsValueType) continue;
            if (!isOurs) part.IsSetNullable = true; // the client's records leave out what is empty
            else part.IsRequired |= part.AssociatedParameter is { IsNullable: false, HasDefaultValue: false };
        }
    }

    private static void OnlyFields(JsonTypeInfo info)
    {
        if (info.Type.Namespace != nameof(VIDA)) return;
        for (int i = info.Properties.Count - 1; i >= 0; i--)
            if (info.Properties[i].AttributeProvider is not System.Reflection.FieldInfo) info.Properties.RemoveAt(i);
    }
}

/*
 * Sets up the JSON serializer so that it sees records by their public fields. Shape replaces the
 * serializer's own list of properties with one built by Property from FieldsOf, which also tells
 * the handwritten writer what to write, so both agree on names and order. Present supplies empty
 * values for null when writing, and the converters at the end settle how texts and real numbers
 * look.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>
/// Plain records as compact JSON: every public field in the order of declaration, enums as numbers, floats with a decimal
/// point. An anonymous object is written with its properties. What is absent is written as an empty text, list or record; what is missing or null leaves a field as it is.
/// </summary>
public static partial class RecordJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        Converters = { new RealConverter(), new TextConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { Shape } },
    };

    /// <summary>Throws <see cref="JsonException"/> when the text is no record of that kind.</summary>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    /// <summary>
    /// The text null is valid JSON but gives no object, so it throws like a malformed one.
    /// </summary>
    public static object Read(string text, Type type) =>
        JsonSerializer.Deserialize(text, type, Options) ?? throw new JsonException("The text holds no record.");

    private static void Shape(JsonTypeInfo info)
    {
        // Plain types and anonymous ones keep the properties that the serializer found itself.
        if (info.Kind != JsonTypeInfoKind.Object || TypeModel.IsPlain(info.Type) || IsAnonymous(info.Type)) return;
        info.Properties.Clear();
        foreach (var field in FieldsOf(info.Type)) info.Properties.Add(Property(info, field));
    }

    private static JsonPropertyInfo Property(JsonTypeInfo info, FieldInfo field)
    {
        var type = field.FieldType;
        // As a nullable one, a number can be null in the text without becoming 0.
        var member = info.CreateJsonPropertyInfo(type.IsValueType ? typeof(Nullable<>).MakeGenericType(type) : type, field.Name);
        member.Get = owner => Present(type, field.GetValue(owner));
        // With a field that starts at 5, a null in the text arrives here as null and leaves the 5.
        // For a missing member this isn't called at all.
        member.Set = (owner, value) =>
        {
            if (value is not null) field.SetValue(owner, value);
        };
        return member;
    }

    /// <summary>
    /// A null text passes through, as Append and TextConverter turn it into an empty one. Other
    /// classes need a public constructor without parameters, or this throws.
    /// </summary>
    private static object? Present(Type type, object? value)
    {
        if (value is not null || type == typeof(string)) return value;
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 0);
        return Activator.CreateInstance(type);
    }

    private static bool IsAnonymous(Type type) => type.Name.StartsWith("<>", StringComparison.Ordinal);

    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        // Takes one class at a time; the call for the base class brings in the inherited fields,
        // so none comes twice.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        var inherited = type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType) ? FieldsOf(parent) : [];
        // Base fields come first, then the class's own by metadata token, since reflection
        // promises no order. A field of the class's own type throws: Present would fill its null
        // with a new record, whose own field would be null again, and so on.
        return inherited.Concat(type.GetFields(own).OrderBy(static f => f.MetadataToken)
            .Where(static f => !f.IsInitOnly && !f.IsDefined(typeof(NonSerializedAttribute)) && IsWritten(f.FieldType))
            .Select(f => f.FieldType != type ? f : throw new NotSupportedException($"{type.Name}.{f.Name} would hold records without end.")));
    }

    private static bool IsWritten(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || TypeModel.IsPlain(type)) return true;
        // Lists and arrays count by their element, but a list of lists is left out.
        if (TypeModel.ElementOf(type) is { } element) return !typeof(IList).IsAssignableFrom(element) && IsWritten(element);
        // Leaves out abstract classes and interfaces, references to engine objects, delegates, and
        // system types not accepted above.
        return !type.IsAbstract && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type) &&
               type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;
    }

    private sealed class TextConverter : JsonConverter<string>
    {
        /// <summary>
        /// Without this the serializer would write null itself and not call Write.
        /// </summary>
        public override bool HandleNull => true;

        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) => writer.WriteStringValue(value ?? "");
    }

    private sealed class RealConverter : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type == typeof(float) || type == typeof(double);

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            type == typeof(float) ? new Converter<float>(static (ref r) => r.GetSingle()) : new Converter<double>(static (ref r) => r.GetDouble());

        /// <summary>
        /// A delegate of its own, because the reader must be passed by reference, which Func can't
        /// do.
        /// </summary>
        private delegate T ReadValue<T>(ref Utf8JsonReader reader);

        private sealed class Converter<T>(ReadValue<T> read) : JsonConverter<T> where T : struct, IFormattable
        {
            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => read(ref reader);

            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
            {
                string text = value.ToString(null, CultureInfo.InvariantCulture);
                int exponent = text.IndexOf('E');
                // Keeps whole numbers recognisable as real: 3 becomes 3.0 and 1E+20 becomes
                // 1.0E+20, while 1.5E-07 stays. WriteRawValue checks the text, so NaN, which has
                // no form in JSON, throws.
                if (!text.Contains('.')) text = text.Insert(exponent < 0 ? text.Length : exponent, ".0");
                writer.WriteRawValue(text);
            }
        }
    }
}

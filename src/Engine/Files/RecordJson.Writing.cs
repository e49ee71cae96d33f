/*
 * Turns a record into JSON text without the serializer where it can. Append picks the form by type
 * and calls itself through AppendAll for lists and AppendMembers for records. What MembersOf has
 * no members for goes to JsonSerializer with the same Options that reading uses.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

// Written by hand: the serializer takes milliseconds to get to know a class, and most are written for the first time while a frame waits.
public static partial class RecordJson
{
    /// <summary>
    /// Null is remembered too, for types that are left to the serializer.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Member[]?> Members = new();

    public static string Write(object record)
    {
        var text = new StringBuilder();
        Append(text, record.GetType(), record);
        return text.ToString();
    }

    private static void Append(StringBuilder text, Type type, object? value)
    {
        // Only a field declared as object is written by its value's own type; otherwise the
        // declared type decides which members appear.
        if (type == typeof(object) && value is not null) type = value.GetType();
        // Stands before the null test so that a null text becomes an empty one. Floats match none
        // of the tests for simple values and reach the serializer, whose RealConverter gives them
        // their decimal point.
        if (type == typeof(string)) text.Append('"').Append(JavaScriptEncoder.UnsafeRelaxedJsonEscaping.Encode((string?)value ?? "")).Append('"');
        else if (value is null) text.Append("null");
        else if (type.IsEnum) Append(text, Enum.GetUnderlyingType(type), Convert.ChangeType(value, Enum.GetUnderlyingType(type), CultureInfo.InvariantCulture));
        else if (value is bool flag) text.Append(flag ? "true" : "false");
        else if (value is int or long or short or byte or uint or ulong or ushort or sbyte) text.Append(CultureInfo.InvariantCulture, $"{value}");
        else if (value is IEnumerable items and not (IDictionary or byte[])) AppendAll(text, type, items);
        else if (Members.GetOrAdd(type, MembersOf) is { } members) AppendMembers(text, members, value);
        else text.Append(JsonSerializer.Serialize(value, type, Options));
    }

    private static void AppendAll(StringBuilder text, Type type, IEnumerable items)
    {
        var element = TypeModel.ElementOf(type) ?? typeof(object);
        // Also tells whether something was written: no items leave the opening bracket for the
        // end, while 1 and 2 give [1 and ,2 and then the closing one.
        char before = '[';
        foreach (var item in items)
        {
            Append(text.Append(before), element, item);
            before = ',';
        }
        text.Append(before == '[' ? "[]" : "]");
    }

    private static void AppendMembers(StringBuilder text, Member[] members, object record)
    {
        char before = '{';
        foreach (var member in members)
        {
            text.Append(before).Append('"').Append(member.Name).Append("\":");
            Append(text, member.Type, member.Get(record));
            before = ',';
        }
        text.Append(before == '{' ? "{}" : "}");
    }

    /// <summary>Null for what isn't made of members: the serializer knows how to write that.</summary>
    private static Member[]? MembersOf(Type type)
    {
        // These values skip Present, so a null list in an anonymous object is written as null.
        if (IsAnonymous(type)) return [.. type.GetProperties().Select(static property => new Member(property.Name, property.PropertyType, property.GetValue))];
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true || TypeModel.IsPlain(type) || type.IsDefined(typeof(JsonConverterAttribute))) return null;
        return [.. FieldsOf(type).Select(field => new Member(field.Name, field.FieldType, owner => Present(field.FieldType, field.GetValue(owner))))];
    }

    private sealed record Member(string Name, Type Type, Func<object, object?> Get);
}

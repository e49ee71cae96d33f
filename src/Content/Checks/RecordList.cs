/*
 * Writes down the shape of the records for which the game's assembly has MessagePack formatters,
 * as text that can be compared. Make finds them through the formatter interfaces and sorts them.
 * Entry describes one, taking its keys from its WireAttribute or, failing that, from KeysOf, which
 * serializes an empty record and reads the keys back. Find and IsTaken deal with the member behind
 * a key, and NameOf puts types into words. Write saves the result of Make over the list in the
 * tests.
 */
using System.Reflection;
using System.Text;
using MessagePack;
using MessagePack.Formatters;
using VIDA.Formatters;

namespace Content.Checks;

/// <summary>
/// Lists every record that travels as MessagePack. The tests hold what the game writes against that list, so whoever changes a record sees what travels
/// otherwise now.
/// </summary>
internal static class RecordList
{
    private const string Title = "# Every record that travels as MessagePack: name, form, then its keys in order with their types.\n";
    private const string Blank = "{}", BlankItems = "[{}]";

    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Write() => File.WriteAllText(Path.Combine(Paths.Data, "..", "..", "tests", "Game.Tests", "Serial", "records.txt"), Make());

    public static string Make()
    {
        var records = from formatter in typeof(WebAPI).Assembly.GetTypes()
                      from form in formatter.GetInterfaces()
                      where form.IsGenericType && form.GetGenericTypeDefinition() == typeof(IMessagePackFormatter<>)
                      let type = form.GetGenericArguments()[0]
                      where type is { IsEnum: false, IsArray: false, IsGenericType: false, IsGenericParameter: false }
                      select (Name: NameOf(type), Type: type);
        // Ordinal order on lower-case names keeps the list independent of the machine's culture
        // and of the order in which reflection gives the types.
        return Title + string.Concat(records.OrderBy(static record => record.Name.ToLowerInvariant(), StringComparer.Ordinal).Select(static record => Entry(record.Name, record.Type)));
    }

    private static string Entry(string name, Type type)
    {
        var mark = type.GetCustomAttributesData().FirstOrDefault(static data => data.AttributeType.Name == "WireAttribute");
        string[] keys = [.. (mark?.ConstructorArguments[0].Value as IEnumerable<CustomAttributeTypedArgument> ?? []).Select(static key => (string)key.Value!)];
        bool byPosition = mark?.NamedArguments.Any(static one => one is { MemberName: "ByPosition", TypedValue.Value: true }) == true;
        // Without keys from the attribute, the serializer is asked. If it gives none either, the
        // form is "empty", even where ByPosition is set.
        if (keys.Length == 0) keys = KeysOf(type);
        var entry = new StringBuilder($"{name} {(keys.Length == 0 ? "empty" : byPosition ? "array" : "map")}{(type.IsValueType ? " struct" : "")}\n");
        foreach (string key in keys)
        {
            // A key may carry a marker behind the member's name: "items[{}]" is looked up as
            // "items" and listed with " blank-items".
            string form = key.EndsWith(BlankItems, StringComparison.Ordinal) ? " blank-items" : key.EndsWith(Blank, StringComparison.Ordinal) ? " blank" : "";
            var member = Find(type, key.Split('[', '{')[0]);
            entry.Append($"  {member.Name}: {NameOf(member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType)}{(IsTaken(member) ? "" : " readonly")}{form}\n");
        }
        return entry.ToString();
    }

    /// <summary>Those that an empty one is written with.</summary>
    private static string[] KeysOf(Type type)
    {
        // Needs a type that can be made without arguments and is written as a map, since
        // ReadMapHeader throws on an array. Skip passes over each value, so that the next
        // ReadString meets a key.
        var reader = new MessagePackReader(MessagePackSerializer.Serialize(type, Activator.CreateInstance(type), ResolverChain.Options));
        string[] keys = new string[reader.ReadMapHeader()];
        for (int i = 0; i < keys.Length; i++)
        {
            keys[i] = reader.ReadString()!;
            reader.Skip();
        }
        return keys;
    }

    private static MemberInfo Find(Type type, string name)
    {
        // Goes up one type at a time because reflection doesn't show a base type's private members
        // on a derived type. The nearest declaration wins.
        for (var at = type; at is not null; at = at.BaseType)
            if (at.GetMember(name, MemberTypes.Field | MemberTypes.Property, Instance | BindingFlags.DeclaredOnly) is [var member, ..]) return member;
        throw new MissingMemberException(type.Name, name);
    }

    /// <summary>Whether it takes over what is read.</summary>
    private static bool IsTaken(MemberInfo member) => member is not PropertyInfo property ||
        (property.SetMethod is { IsPrivate: false, IsFamily: false } setter && !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit)));

    private static string NameOf(Type type)
    {
        if (type.IsArray) return NameOf(type.GetElementType()!) + "[]";
        if (type.IsGenericType) return $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(NameOf))}>";
        if (type.DeclaringType is { } outer) return $"{NameOf(outer)}.{type.Name}";
        // Enums are sorted out first, as GetTypeCode gives the code of the number beneath: an enum
        // over int would be listed as "int".
        return type.IsEnum ? type.Name : Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => "bool",
            TypeCode.Byte => "byte",
            TypeCode.Int16 => "short",
            TypeCode.Int32 => "int",
            TypeCode.UInt32 => "uint",
            TypeCode.Int64 => "long",
            TypeCode.Single => "float",
            TypeCode.String => "string",
            _ => type.Name,
        };
    }
}

using System.Buffers.Binary;
using System.Reflection;
using System.Text;
using MessagePack;
using VIDA.Formatters;

namespace VIDA.Tests.Serial;

/// <summary>
/// Holds every record against the list of what travels: names, order, types and forms. The writer here shares nothing with the
/// game's: what it writes has to be what the game writes, and the game has to read it, also with the freedoms that a writer has.
/// </summary>
public class RecordTableTests
{
    /// <summary>Records in records are filled so far down.</summary>
    private const int Depth = 2;

    private static readonly Dictionary<string, Entry> Table = ReadTable();

    private sealed record Key(string Name, string Type, bool ReadOnly, bool Blank, bool BlankItems);

    private sealed record Entry(string Name, string Form, bool IsStruct, List<Key> Keys);

    [Fact]
    public void Records_travel_as_listed()
    {
        var wrong = new List<string>();
        foreach (var (type, name) in Records())
        {
            if (!Table.TryGetValue(name, out var entry)) wrong.Add($"{name} is not listed");
            else if (Check(type, entry) is { } why) wrong.Add($"{name}: {why}");
        }
        Assert.True(wrong.Count == 0, $"{string.Join('\n', wrong)}\nIf that is meant, \"./play check --write\" lists the records anew.");
        Assert.Empty(Table.Keys.Except(Records().Select(static record => record.Name)));
    }

    private static IEnumerable<(Type Type, string Name)> Records() =>
        from type in GeneratedResolverGetFormatterHelper.Types
        where !type.IsArray && !type.IsEnum && !type.IsGenericType
        select (type, NameOf(type));

    private static Dictionary<string, Entry> ReadTable()
    {
        var table = new Dictionary<string, Entry>();
        Entry? last = null;
        foreach (string line in TestData.Text("records.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            string[] words = line.Trim().Split(' ');
            if (line[0] != ' ') table.Add(words[0], last = new Entry(words[0], words[1], words.Contains("struct"), []));
            else last!.Keys.Add(new Key(words[0].TrimEnd(':'), words[1], words.Contains("readonly"), words.Contains("blank"), words.Contains("blank-items")));
        }
        return table;
    }

    private static string? Check(Type type, Entry entry)
    {
        foreach (var key in entry.Keys)
        {
            if (Find(type, key.Name) is not { } member) return $"{key.Name} is missing";
            if (!key.Blank && NameOf(TypeOf(member)) != key.Type) return $"{key.Name} is a {NameOf(TypeOf(member))}, not a {key.Type}";
            if (key.ReadOnly && IsKept(member)) return $"{key.Name} is taken over from what is read";
        }

        // Classes that name their keys live in a battle or on a screen; alone their properties fail.
        if (type.GetCustomAttribute<WireAttribute>() is { Keys.Length: > 0 } named)
        {
            var listed = entry.Keys.Select(static key => key.Name + (key.Blank ? "{}" : key.BlankItems ? "[{}]" : ""));
            return named.Keys.SequenceEqual(listed) && named.ByPosition == (entry.Form == "array") ? null : "its keys or its form differ";
        }
        var check = typeof(RecordTableTests).GetMethod(nameof(CheckBytes), BindingFlags.Static | BindingFlags.NonPublic)!;
        return (string?)check.MakeGenericMethod(type).Invoke(null, [type, entry]);
    }

    private static string? CheckBytes<T>(Type type, Entry entry) where T : new()
    {
        object sample = Fill(new T(), entry, Depth);
        byte[] expected = Encode(sample, entry, plain: true);
        byte[] actual = MessagePackSerializer.Serialize((T)sample, ResolverChain.Options);
        if (!actual.AsSpan().SequenceEqual(expected)) return Difference(sample, entry, expected, actual);

        object back = MessagePackSerializer.Deserialize<T>(actual, ResolverChain.Options)!;
        object foreign = MessagePackSerializer.Deserialize<T>(Encode(sample, entry, plain: false), ResolverChain.Options)!;
        object empty = MessagePackSerializer.Deserialize<T>(new byte[] { entry.Form == "array" ? (byte)0x90 : (byte)0x80 }, ResolverChain.Options)!;
        foreach (var key in entry.Keys.Where(k => !k.ReadOnly && !k.Blank))
        {
            byte[] wanted = Encode(Get(sample, key.Name), plain: true);
            if (!wanted.SequenceEqual(Encode(Get(back, key.Name), plain: true))) return $"{key.Name} is lost";
            if (!wanted.SequenceEqual(Encode(Get(foreign, key.Name), plain: true))) return $"{key.Name} of another writer is lost";
            if (Get(empty, key.Name) is { } left && !left.Equals(Activator.CreateInstance(left.GetType()))) return $"{key.Name} stays {left}";
        }
        return null;
    }

    /// <summary>Mostly somebody has given the record a new field.</summary>
    private static string Difference(object sample, Entry entry, byte[] expected, byte[] actual)
    {
        string[] unlisted = [.. sample.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Select(static field => field.Name).Except(entry.Keys.Select(static key => key.Name))];
        if (unlisted.Length > 0) return $"records.txt lacks {string.Join(", ", unlisted)}";
        int same = expected.AsSpan().CommonPrefixLength(actual), start = expected.Length;
        string name = Enumerable.Reverse(entry.Keys).First(key => (start -= Encode(sample, key, entry.Form, plain: true).Length) <= same || key == entry.Keys[0]).Name;
        return $"{name} is written as {Start(actual)} instead of {Start(expected)}";

        string Start(byte[] bytes) => Convert.ToHexString(bytes.AsSpan(same)[..Math.Min(8, bytes.Length - same)]);
    }

    private static object Fill(object record, Entry entry, int depth)
    {
        foreach (var key in entry.Keys.Where(static k => !k.ReadOnly)) Set(record, key.Name, Sample(TypeOf(Find(record.GetType(), key.Name)!), depth));
        return record;
    }

    /// <summary>Values whose bytes can be told from those of a neighbouring type.</summary>
    private static object? Sample(Type type, int depth) => type switch
    {
        _ when type.IsArray && depth > 0 => ArrayOf(type.GetElementType()!, depth),
        _ when type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) && depth > 0 =>
            Activator.CreateInstance(type, ArrayOf(type.GetGenericArguments()[0], depth)),
        _ when depth > 0 && IsPlainRecord(type) => Fill(Activator.CreateInstance(type)!, Table[NameOf(type)], depth - 1),
        _ when type == typeof(int) => -70000,
        _ when type == typeof(long) => 5_000_000_000,
        _ when type == typeof(short) => (short)-200,
        _ when type == typeof(byte) => (byte)200,
        _ when type == typeof(uint) => 4_000_000_000,
        _ when type == typeof(float) => 1.5f,
        _ when type == typeof(bool) => true,
        _ when type == typeof(string) => "né",
        _ when type == typeof(DateTime) => new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc),
        _ when type.IsEnum => Enum.ToObject(type, 1),
        _ => null,
    };

    private static Array ArrayOf(Type item, int depth)
    {
        var array = Array.CreateInstance(item, 2);
        for (int i = 0; i < array.Length; i++) array.SetValue(Sample(item, depth - 1), i);
        return array;
    }

    // Those that name their keys live in a battle or on a screen.
    private static bool IsPlainRecord(Type type) => Table.TryGetValue(NameOf(type), out _) && type.GetConstructor([]) is not null &&
        type.GetCustomAttribute<WireAttribute>() is not { Keys.Length: > 0 };

    /// <param name="plain">As the game writes. Otherwise the keys come backwards, in a longer form and after one that nobody knows.</param>
    private static byte[] Encode(object record, Entry entry, bool plain)
    {
        var bytes = new List<byte>();
        int count = entry.Keys.Count;
        if (entry.Form == "array") bytes.Add((byte)(0x90 + count));
        else if (!plain) bytes.AddRange([0xdf, .. Big((ulong)count + 1, 4), 0xa1, (byte)'?', 0x92, 0x81, 0xa1, (byte)'x', 0xc0, 0xca, 0, 0, 0, 0]);
        else if (count < 16) bytes.Add((byte)(0x80 + count));
        else bytes.AddRange([0xde, (byte)(count >> 8), (byte)count]);
        foreach (var key in plain || entry.Form == "array" ? entry.Keys : Enumerable.Reverse(entry.Keys)) bytes.AddRange(Encode(record, key, entry.Form, plain));
        return [.. bytes];
    }

    private static byte[] Encode(object record, Key key, string form, bool plain)
    {
        byte[] name = form == "array" ? []
            : plain ? Encode(key.Name)
            : [0xda, .. Big((ulong)Encoding.UTF8.GetByteCount(key.Name), 2), .. Encoding.UTF8.GetBytes(key.Name)];
        return [.. name, .. key.Blank ? [0x80] : Encode(Get(record, key.Name), plain)];
    }

    private static byte[] Encode(object? value, bool plain) => value switch
    {
        null => [0xc0],
        false => [0xc2],
        true => [0xc3],
        string text => Encode(text),
        float number => [0xca, .. Big(BitConverter.SingleToUInt32Bits(number), 4)],
        DateTime time when time < DateTime.UnixEpoch => [0xc7, 12, 0xff, 0, 0, 0, 0, .. Big((ulong)(long)(time - DateTime.UnixEpoch).TotalSeconds, 8)],
        DateTime time => [0xd6, 0xff, .. Big((ulong)(time - DateTime.UnixEpoch).TotalSeconds, 4)],
        Enum e => Encode(Convert.ToInt64(e)),
        byte[] raw => [0xc4, (byte)raw.Length, .. raw],
        System.Collections.ICollection { Count: < 16 } all => [(byte)(0x90 + all.Count), .. all.Cast<object?>().SelectMany(item => Encode(item, plain))],
        _ when Table.TryGetValue(NameOf(value.GetType()), out var entry) => Encode(value, entry, plain),
        _ => Encode(Convert.ToInt64(value)),
    };

    private static byte[] Encode(string text)
    {
        byte[] utf8 = Encoding.UTF8.GetBytes(text);
        return utf8.Length < 32 ? [(byte)(0xa0 + utf8.Length), .. utf8] : [0xd9, (byte)utf8.Length, .. utf8];
    }

    private static byte[] Encode(long number) => number switch
    {
        >= -32 and < 128 => [(byte)number],
        >= 0 and <= byte.MaxValue => [0xcc, (byte)number],
        >= 0 and <= ushort.MaxValue => [0xcd, .. Big((ulong)number, 2)],
        >= 0 and <= uint.MaxValue => [0xce, .. Big((ulong)number, 4)],
        >= 0 => [0xcf, .. Big((ulong)number, 8)],
        >= sbyte.MinValue => [0xd0, (byte)number],
        >= short.MinValue => [0xd1, .. Big((ulong)number, 2)],
        >= int.MinValue => [0xd2, .. Big((ulong)number, 4)],
        _ => [0xd3, .. Big((ulong)number, 8)],
    };

    private static byte[] Big(ulong value, int bytes)
    {
        byte[] all = new byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(all, value);
        return all[^bytes..];
    }

    private static MemberInfo? Find(Type type, string name) =>
        (MemberInfo?)type.GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) ??
        type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    private static bool IsKept(MemberInfo member) => member is PropertyInfo { SetMethod: { IsPrivate: false } setter } &&
        !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit));

    private static Type TypeOf(MemberInfo member) => member is FieldInfo f ? f.FieldType : ((PropertyInfo)member).PropertyType;

    private static object? Get(object o, string name) => Find(o.GetType(), name) is FieldInfo f ? f.GetValue(o) : ((PropertyInfo)Find(o.GetType(), name)!).GetValue(o);

    private static void Set(object o, string name, object? value)
    {
        if (Find(o.GetType(), name) is FieldInfo f) f.SetValue(o, value);
        else ((PropertyInfo)Find(o.GetType(), name)!).SetValue(o, value);
    }

    private static string NameOf(Type type)
    {
        if (type.IsArray) return NameOf(type.GetElementType()!) + "[]";
        if (type.IsGenericType) return $"{type.Name[..type.Name.IndexOf('`')]}<{NameOf(type.GetGenericArguments()[0])}>";
        if (type.DeclaringType is { } outer) return $"{NameOf(outer)}.{type.Name}";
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

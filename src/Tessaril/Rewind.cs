using System.Reflection;
using System.Runtime.CompilerServices;
using VIDA;

namespace Tessaril;

/// <summary>
/// Remembers what the game's static fields hold, with all objects behind them, and puts it back, so that the next run in this process
/// begins as in a new one. Features needn't know of it. The engine's own state goes with <see cref="GameLoop.Reset"/>.
/// </summary>
internal sealed class Rewind
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly List<(FieldInfo Field, object? Value)> statics = [];
    private readonly List<(object Owner, FieldInfo[] Fields, object?[] Values)> objects = [];
    private readonly List<(Array Now, Array Then)> arrays = [];

    public Rewind()
    {
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var next = new Stack<object>();
        foreach (var field in typeof(GameManager).Assembly.GetTypes().Where(static type => !type.ContainsGenericParameters).SelectMany(Statics).Distinct())
        {
            object? value = field.GetValue(null);
            if (!field.IsInitOnly) statics.Add((field, value));
            Follow(value);
        }
        while (next.TryPop(out object? found))
        {
            if (found is Array array)
            {
                arrays.Add((array, (Array)array.Clone()));
                if (HoldsObjects(array.GetType().GetElementType()!))
                    foreach (object? item in array) Follow(item);
                continue;
            }
            var fields = FieldsOf(found.GetType());
            object?[] values = Array.ConvertAll(fields, field => field.GetValue(found));
            objects.Add((found, fields, values));
            foreach (object? value in values) Follow(value);
        }

        void Follow(object? value)
        {
            if (value is null || !HoldsObjects(value.GetType())) return;
            if (value is not ValueType)
            {
                if (Changes(value.GetType()) && seen.Add(value)) next.Push(value);
                return;
            }
            foreach (var field in FieldsOf(value.GetType()).Where(static field => HoldsObjects(field.FieldType))) Follow(field.GetValue(value));
        }
    }

    public void Restore()
    {
        foreach (var (field, value) in statics) field.SetValue(null, value);
        foreach (var (owner, fields, values) in objects)
            for (int i = 0; i < fields.Length; i++) fields[i].SetValue(owner, values[i]);
        foreach (var (now, then) in arrays) Array.Copy(then, now, then.Length);
    }

    // Those of closed generic bases too, such as the one instance of a manager.
    private static IEnumerable<FieldInfo> Statics(Type type)
    {
        if (type.IsDefined(typeof(CompilerGeneratedAttribute))) yield break;
        for (var at = type; at is not null && at.Assembly == typeof(GameManager).Assembly; at = at.BaseType)
        {
            var fields = at.GetFields(Own | BindingFlags.Static).Where(static field => !field.IsLiteral && !field.FieldType.IsPointer).ToArray();
            if (fields.Length > 0) RuntimeHelpers.RunClassConstructor(at.TypeHandle);
            foreach (var field in fields) yield return field;
        }
    }

    private static readonly Dictionary<Type, FieldInfo[]> Known = [];

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (Known.TryGetValue(type, out var known)) return known;
        List<FieldInfo> fields = [];
        for (var at = type; at is not null; at = at.BaseType) fields.AddRange(at.GetFields(Own | BindingFlags.Instance).Where(static field => !field.FieldType.IsPointer));
        return Known[type] = [.. fields];
    }

    private static bool HoldsObjects(Type type) => !type.IsPrimitive && !type.IsEnum && !type.IsPointer && type != typeof(string) && type != typeof(decimal) && type != typeof(DateTime);

    // What the system keeps for itself, such as types, threads and patterns, stays as it is.
    private static bool Changes(Type type) => !type.IsSubclassOf(typeof(Delegate)) && (type.IsArray || type.Namespace?.StartsWith("System.Collections", StringComparison.Ordinal) == true ||
        type.Assembly == typeof(GameManager).Assembly || type.Assembly == typeof(GameLoop).Assembly);
}

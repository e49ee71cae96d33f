using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>One stored field of a class.</summary>
public sealed class StoredField(string name, FieldInfo field)
{
    public string Name { get; } = name;
    public FieldInfo Field { get; } = field;
    public Type Type => Field.FieldType;

    /// <summary>Whether players read it (<see cref="WordsAttribute"/>).</summary>
    public bool IsWords { get; } = field.IsDefined(typeof(WordsAttribute));

    public object? Get(object owner) => Field.GetValue(owner);
    public void Set(object owner, object? value) => Field.SetValue(owner, value);
}

/// <summary>
/// The stored fields of a class: public instance fields and those marked <see cref="StoredAttribute"/>, less those marked
/// not serialised; base class first, then in order of declaration. Copying, records, scene files and the baker all ask here.
/// </summary>
public sealed class TypeModel
{
    private static readonly ConcurrentDictionary<Type, TypeModel> Known = new();

    private readonly Type type;
    private readonly StoredField[] fillable;
    private Action<object, object>? copy;
    private int copies;
    private bool isPrepared;

    private TypeModel(Type type)
    {
        this.type = type;
        Fields = [.. Read(type)];
        fillable = [.. Fields.Where(static f => NeedsFilling(f.Type))];
    }

    public IReadOnlyList<StoredField> Fields { get; }

    public static TypeModel Of(Type type) => Known.GetOrAdd(type, static type => new TypeModel(type));

    /// <summary>Whether values of a type can be stored at all.</summary>
    public static bool IsStorable(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || IsPlain(type)) return true;
        if (typeof(EngineObject).IsAssignableFrom(type)) return true;
        if (ElementOf(type) is { } element) return ElementOf(element) is null && IsStorable(element);
        return IsRecord(type);
    }

    /// <summary>A class or struct whose stored fields travel inside its owner's.</summary>
    public static bool IsRecord(Type type) =>
        type.IsDefined(typeof(SerializableAttribute), inherit: false) && !type.IsPrimitive && !type.IsEnum && !type.IsAbstract && !type.IsInterface &&
        type != typeof(string) && !IsPlain(type) && ElementOf(type) is null &&
        !typeof(Delegate).IsAssignableFrom(type) && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;

    /// <summary>What an array or list holds, else null.</summary>
    public static Type? ElementOf(Type type)
    {
        if (type.IsArray) return type.GetArrayRank() == 1 ? type.GetElementType() : null;
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>Engine values that are copied whole.</summary>
    public static bool IsPlain(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Quaternion) ||
        type == typeof(Color) || type == typeof(Color32) || type == typeof(Rect);

    public T New<T>() where T : class => (T)Activator.CreateInstance(type, nonPublic: true)!;

    /// <summary>Copies all stored fields. Absent texts, lists and records become empty ones.</summary>
    public void CopyFields(object from, object to)
    {
        // Most classes are copied once or twice, where compiling would cost more than it saves. It takes longer than a frame may wait.
        const int worthCompiling = 8;
        if (++copies == worthCompiling) Task.Run(() => copy = BuildCopy(compiled: true));
        (copy ??= BuildCopy(compiled: false))(from, to);
    }

    /// <summary>Does ahead, on any thread, what the first object of this class would have to wait for.</summary>
    internal void Prepare()
    {
        if (isPrepared || type.IsAbstract) return;
        isPrepared = true;
        foreach (var field in Fields)
        {
            Form.Of(field.Type);
            if (ElementOf(field.Type) is { } element) Cloner.Prepare(element); // the empty lists below copy none
        }
        CopyFields(New<object>(), New<object>()); // one copy compiles all that the next ones need
    }

    /// <summary>Puts empty texts, lists and records where an object has none, as in everything loaded or copied.</summary>
    public void FillDefaults(object o)
    {
        foreach (var field in fillable)
        {
            var value = field.Get(o);
            if (value is null)
            {
                field.Set(o, Empty(field.Type));
            }
            else if (IsRecord(field.Type))
            {
                Of(field.Type).FillDefaults(value);
                if (field.Type.IsValueType) field.Set(o, value);
            }
        }
    }

    private static object? Empty(Type type)
    {
        if (type == typeof(string)) return "";
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 0);
        if (ElementOf(type) is not null) return Activator.CreateInstance(type);
        if (Cloner.HoldsItself(type)) return null; // an empty one would hold another without end
        var record = Of(type).New<object>();
        Of(type).FillDefaults(record);
        return record;
    }

    private Action<object, object> BuildCopy(bool compiled)
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var source = Expression.Variable(type);
        var target = Expression.Variable(type);
        var steps = new List<Expression>
        {
            Expression.Assign(source, Expression.Convert(from, type)),
            Expression.Assign(target, Expression.Convert(to, type)),
        };
        foreach (var field in Fields)
            steps.Add(Expression.Assign(Expression.Field(target, field.Field), Cloner.Of(Expression.Field(source, field.Field))));
        return Expression.Lambda<Action<object, object>>(Expression.Block([source, target], steps), from, to)
            .Compile(preferInterpretation: !compiled);
    }

    private static bool NeedsFilling(Type type)
    {
        if (type.IsValueType) return IsRecord(type) && Of(type).fillable.Length > 0;
        return !typeof(EngineObject).IsAssignableFrom(type);
    }

    private static IEnumerable<StoredField> Read(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType))
        {
            foreach (var field in Of(parent).Fields) yield return field;
        }
        foreach (var field in type.GetFields(own).OrderBy(static f => f.MetadataToken))
        {
            if (field.IsInitOnly || field.IsDefined(typeof(NonSerializedAttribute))) continue;
            if (!field.IsPublic && !field.IsDefined(typeof(StoredAttribute))) continue;
            if (!IsStorable(field.FieldType)) continue;
            yield return new StoredField(PlainName(field.Name), field);
        }
    }

    // The field behind a property is called "<Name>k__BackingField".
    private static string PlainName(string name) => name[0] == '<' ? name[1..name.IndexOf('>')] : name;
}

/*
 * Keeps pairs of type and value on a screen object, at most one for each type. The static Bind
 * writes a pair through Create and Add. The static lookups pick the nearest DataSource from the
 * given object upwards, and the private Find goes on from there through the ancestors until a pair
 * fits. The caller's default is used when no source or no fitting pair turns up.
 */
namespace VIDA;

/// <summary>
/// Binds data to an object of the screen. Widgets below ask for the nearest binding of a type, so that a screen fills a row
/// by binding what it shows. Bindings are keyed by the type named at the binding, and an empty one hides those above.
/// </summary>
public sealed class DataSource : Component
{
    private readonly List<DataPair> mData = [];

    public static DataSource Create(GameObject obj) => obj.RequireComponent<DataSource>();

    public static void Bind<T>(GameObject obj, T data, bool is_clear = false) => Bind(obj, typeof(T), data, is_clear);

    public static void Bind(GameObject obj, Type type, object? data, bool is_clear = false)
    {
        var source = Create(obj);
        // Drops the pairs of all types on this object, not just the one about to be bound.
        if (is_clear) source.Clear();
        source.Add(type, data);
    }

    public static void Clear(GameObject? go) => go.OrNull()?.Get<DataSource>()?.Clear();

    public static T? FindDataOfClass<T>(GameObject root, T? defaultValue)
    {
        var source = root.InParents<DataSource>(inactive: true);
        return source is null ? defaultValue : source.FindDataOfClass(defaultValue);
    }

    public static object? FindDataOfClass(GameObject root, Type type, object? defaultValue)
    {
        var source = root.InParents<DataSource>(inactive: true);
        return source is null ? defaultValue : source.FindDataOfClass(type, defaultValue);
    }

    /// <summary>Also finds data bound as a derived type, or that happens to be one.</summary>
    public static T? FindDataOfClassAs<T>(GameObject root, T? defaultValue)
    {
        var source = root.InParents<DataSource>(inactive: true);
        return source is null ? defaultValue : source.FindDataOfClassAs(defaultValue);
    }

    public static T?[] FindDataOfClassChildren<T>(GameObject root, T? defaultValue)
    {
        // Each source found gives one entry, and its search also climbs, so a child without the
        // type can repeat an ancestor's value. With no source the array holds just the default, so
        // it is never empty.
        var sources = root.AllInChildren<DataSource>(inactive: true);
        return sources.Length == 0 ? [defaultValue] : Array.ConvertAll(sources, s => s.FindDataOfClass(defaultValue));
    }

    public static object?[] FindDataOfClassChildren(GameObject root, Type type, object? defaultValue)
    {
        var sources = root.AllInChildren<DataSource>(inactive: true);
        return sources.Length == 0 ? [defaultValue] : Array.ConvertAll(sources, s => s.FindDataOfClass(type, defaultValue));
    }

    public void Add(Type type, object? data)
    {
        // Binding a type again replaces its pair in place, so the order that FindDataOfClassAs
        // searches by stays the same.
        int index = mData.FindIndex(p => p.Type == type);
        if (index < 0) mData.Add(new(type, data));
        else mData[index] = new(type, data);
    }

    public void Clear() => mData.Clear();

    public T? FindDataOfClass<T>(T? defaultValue) =>
        Find(static (pair, type) => pair.Type == type, typeof(T), out object? data) ? (T?)data : defaultValue;

    public object? FindDataOfClass(Type type, object? defaultValue) =>
        Find(static (pair, type) => pair.Type == type, type, out object? data) ? data : defaultValue;

    /// <summary>
    /// Null bound as a derived type still fits by its type, and then gives default rather than
    /// defaultValue.
    /// </summary>
    public T? FindDataOfClassAs<T>(T? defaultValue) =>
        Find(static (pair, type) => type.IsAssignableFrom(pair.Type) || type.IsInstanceOfType(pair.Data), typeof(T), out object? data)
            ? data is T found ? found : default
            : defaultValue;

    private bool Find(Func<DataPair, Type, bool> fits, Type type, out object? data)
    {
        // The climb steps to Parent first because InParents also looks at the object it starts
        // from, and would find this same source again.
        for (var source = this; source is not null; source = source.Transform.Parent?.InParents<DataSource>())
        {
            foreach (var pair in source.mData)
            {
                if (!fits(pair, type)) continue;
                data = pair.Data;
                return true;
            }
        }
        data = null;
        return false;
    }

    public readonly record struct DataPair(Type Type, object? Data);
}

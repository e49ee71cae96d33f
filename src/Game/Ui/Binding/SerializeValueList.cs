/*
 * Keeps a list of SerializeValue entries that are looked up by key, for code that hands mixed
 * values and UI objects around. Typed getters go through a linear search that stops at the first
 * match, so order decides between equal keys. The Set methods for fields, globals and objects
 * write into the entry found, or else append one through the matching Add method. NewField and Add
 * append without looking, which is how duplicate keys can arise.
 */
using System.Diagnostics.CodeAnalysis;

namespace VIDA;

/// <summary>Named values in order. Of equal keys the first counts; a missing one reads as the caller's default.</summary>
[Serializable]
public sealed partial class SerializeValueList
{
    [Stored] private List<SerializeValue> m_Fields = [];

    public SerializeValueList()
    {
    }

    /// <summary>Copies the values of another list.</summary>
    public SerializeValueList(SerializeValueList src) => Write(src);

    /// <summary>Works on the given list itself.</summary>
    public SerializeValueList(List<SerializeValue> fields) => m_Fields = fields;

    /// <summary>
    /// The array is copied into a new list, but the entries stay shared: a write to one shows on
    /// both sides.
    /// </summary>
    public SerializeValueList(SerializeValue[] fields) => m_Fields = [.. fields];

    /// <summary>
    /// Hands out the live list, so adding or removing there changes this object too.
    /// </summary>
    public List<SerializeValue> list => m_Fields;
    public int Count => m_Fields.Count;

    public SerializeValue[] ToArray() => [.. m_Fields];

    /// <summary>
    /// An empty or null key finds nothing here, even if an entry without a key is stored. HasField
    /// skips this check and can answer true for such an entry.
    /// </summary>
    public SerializeValue? GetField(string? key) => string.IsNullOrEmpty(key) ? null : Find(key);

    public bool TryGetField(string? key, [NotNullWhen(true)] out SerializeValue? value) => (value = GetField(key)) is not null;

    public bool HasField(string? key) => Find(key) is not null;

    public SerializeValue[] GetFields(int group) => [.. m_Fields.Where(f => f.group == group)];

    /// <summary>
    /// A null key counts as an empty one: keys "a", null, "", "a" give "a" and "".
    /// </summary>
    public string[] GetKeys() => [.. m_Fields.Select(f => f.key ?? "").Distinct()];

    public int[] GetGroups() => [.. m_Fields.Select(f => f.group).Distinct()];

    /// <summary>
    /// The caller's default serves only a missing key. An entry that holds something other than T
    /// gives T's own default instead.
    /// </summary>
    public T? GetObject<T>(string? key, T? defaultValue = default) =>
        GetField(key) is { } found ? found.v_Object is T value ? value : default : defaultValue;

    public T? GetEnum<T>(string? key, T? defaultValue = null) where T : struct, Enum =>
        GetField(key) is { } found ? found.GetEnum<T>() : defaultValue;

    /// <summary>A component of the named object, or of the nearest above it.</summary>
    public T? GetComponent<T>(string? key, T? defaultValue = null) where T : class =>
        GetGameObject(key) is { } o ? o.Get<T>() ?? o.InParents<T>() : defaultValue;

    /// <summary>Data bound to the named object.</summary>
    public T? GetDataSource<T>(string? key, T? defaultValue = default) =>
        GetComponent<DataSource>(key) is { } source ? DataSource.FindDataOfClass(source.GameObject, defaultValue) : defaultValue;

    public T? GetContentParam<T>(string? key, T? defaultValue = null) where T : ContentSource.Param =>
        GetComponent<ContentNode>(key) is { } node ? node.GetParam<T>() : defaultValue;

    public bool IsActive(string? key) => GetGameObject(key)?.Active ?? false;

    /// <summary>Sets a value under its own key.</summary>
    public void SetField(SerializeValue value)
    {
        // An existing entry is overwritten in place, so references to it stay valid; a new one is
        // a copy of the argument. Values without a key are never found, so each call appends
        // another.
        if (GetField(value.key) is { } found) found.Write(value);
        else AddField(value);
    }

    public void SetGlobal(string? key, string fieldName, object? obj)
    {
        if (GetField(key) is { } found) found.v_Global = obj;
        else AddGlobal(key, fieldName, obj);
    }

    public void SetObject(string? key, object? obj)
    {
        if (GetField(key) is { } found) found.v_Object = obj;
        else AddObject(key, obj);
    }

    public void SetUIOn(string? key, bool value)
    {
        // Unlike SetObject, this adds nothing when the key is missing.
        if (GetField(key) is { } found) found.v_UIOn = value;
    }

    public Selectable? SetInteractable(string? key, bool value)
    {
        var control = GetField(key)?.v_UISelectable;
        if (control is not null) control.Interactable = value;
        return control;
    }

    public GameObject? SetActive(string? key, bool sw)
    {
        var o = GetGameObject(key);
        o?.SetActive(sw);
        return o;
    }

    public GameObject? SetActive(string? key, bool sw, string label)
    {
        // Only an entry of type UILabel takes the text; for others the label is ignored and just
        // the active state changes.
        if (GetField(key) is { type: SerializeValue.Type.UILabel } found) found.v_UIText = label;
        return SetActive(key, sw);
    }

    public void SetActive(int group, bool sw)
    {
        // GetFields returns a separate array, so the loop holds even if a activated object changes
        // this list.
        foreach (var field in GetFields(group)) field.v_GameObject?.SetActive(sw);
    }

    // Adding answers with the value that stands under the key already, and null if there was none.

    public SerializeValue? AddField(SerializeValue value) => GetField(value.key) ?? Added(new SerializeValue(value));

    public SerializeValue? AddField(SerializeValue.Type type, string? key) => GetField(key) ?? Added(new SerializeValue(type, key));

    public SerializeValue? AddField(SerializeValue.Type type, string? key, GameObject? obj) => AddField(key, obj);

    public SerializeValue? AddGlobal(string? key, string fieldName, object? obj) =>
        GetField(key) ?? Added(new SerializeValue(SerializeValue.Type.Global, key, fieldName) { v_Global = obj });

    public SerializeValue? AddObject(string? key, object? obj) =>
        GetField(key) ?? Added(new SerializeValue(SerializeValue.Type.Object, key) { v_Object = obj });

    /// <summary>Appends a value whatever its key.</summary>
    public SerializeValue NewField(SerializeValue value)
    {
        // No copy and no search: the caller's own object goes in, and behind an equal key it stays
        // hidden from lookups by key.
        m_Fields.Add(value);
        return value;
    }

    public SerializeValue NewField(SerializeValue.Type type, string? key) => NewField(new SerializeValue(type, key));

    /// <summary>Appends the very values of another list.</summary>
    public void Add(SerializeValueList other) => m_Fields.AddRange(other.m_Fields);

    public void RemoveFieldAt(int index) => m_Fields.RemoveAt(index);

    public void RemoveField(SerializeValue value) => m_Fields.Remove(value);

    public void RemoveField(string? key)
    {
        // Takes out one entry at most. A later one with the same key then becomes the one that
        // lookups find.
        if (GetField(key) is { } found) m_Fields.Remove(found);
    }

    /// <summary>Restores the authored values.</summary>
    public void Initialize()
    {
        foreach (var field in m_Fields) field.Reset();
    }

    /// <summary>
    /// Resets the entries but removes none, so Count stays as it was.
    /// </summary>
    public void Clear() => Initialize();

    public void Release()
    {
    }

    /// <summary>Sets each value of another list in this one.</summary>
    public void Write(SerializeValueList? src)
    {
        if (src?.m_Fields is not { } fields) return;
        // Loops over a snapshot because SetField may append to m_Fields, which can be the very
        // list being read, as when a list is written to itself.
        foreach (var field in fields.ToArray()) SetField(field);
    }

    private SerializeValue? Find(string? key) => m_Fields.Find(f => f.key == key);

    private SerializeValue? Added(SerializeValue value)
    {
        m_Fields.Add(value);
        // Null tells the caller that the value is new; the Add methods return the existing entry
        // otherwise.
        return null;
    }

    [Serializable]
    public sealed class Group
    {
        public int index;
        public List<SerializeValue> list = [];
    }
}

using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vrn.DOM.FastJSON;

/// <summary>Plain values over a document. Objects are converted at once, arrays when they are first walked.</summary>
public static class Json
{
    public static object? Deserialize(IValue v) =>
        v.IsObject() ? new Dictionary(v.GetObject()) : v.IsArray() ? new List(v.GetArray()) : MiniJSON.Json.Leaf(v);
}

/// <summary>The converted members of an object. It can't be changed: writing through the indexer fails, the rest does nothing.</summary>
public sealed class Dictionary : IDictionary<string, object?>
{
    private readonly Dictionary<string, object?> values;

    public Dictionary(IObject source)
    {
        values = new Dictionary<string, object?>(source.MemberCount);
        foreach (var member in source) values.Add(member.Name, Json.Deserialize(member.Value));
    }

    public int Count => values.Count;
    public ICollection<string> Keys => values.Keys;
    public ICollection<object?> Values => values.Values;
    public bool IsReadOnly => true;

    public object? this[string name]
    {
        get => values[name];
        set => throw new NotSupportedException();
    }

    public bool ContainsKey(string name) => values.ContainsKey(name);
    public bool TryGetValue(string name, [MaybeNullWhen(false)] out object? value) => values.TryGetValue(name, out value);
    public bool Contains(KeyValuePair<string, object?> item) => false;

    public void Add(string name, object? value)
    {
    }

    public void Add(KeyValuePair<string, object?> item)
    {
    }

    public void Clear()
    {
    }

    public bool Remove(string name) => false;
    public bool Remove(KeyValuePair<string, object?> item) => false;

    public void CopyTo(KeyValuePair<string, object?>[] array, int index)
    {
    }

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>The elements of an array, converted when they are first needed together. It can't be changed.</summary>
public sealed class List(IArray value) : IList<object?>
{
    private object?[]? _elements;

    public int Count => value.Length;
    public bool IsReadOnly => true;

    public object? this[int index]
    {
        get => _elements is null ? Json.Deserialize(value[index]) : _elements[index];
        set => throw new NotSupportedException();
    }

    public object?[]? GetElements(bool create)
    {
        if (create) _elements ??= [.. value.Select(Json.Deserialize)];
        return _elements;
    }

    public int IndexOf(object? item) => System.Array.FindIndex(GetElements(true)!, e => Equals(e, item));
    public bool Contains(object? item) => IndexOf(item) >= 0;

    public void Add(object? item)
    {
    }

    public void Clear()
    {
    }

    public void Insert(int index, object? item)
    {
    }

    public void RemoveAt(int index)
    {
    }

    public bool Remove(object? item) => false;

    public void CopyTo(object?[] array, int index)
    {
    }

    public IEnumerator<object?> GetEnumerator() => ((IEnumerable<object?>)GetElements(true)!).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

using System.Collections;
using System.Text.Json;

namespace rapidjson;

/// <summary>The elements of an array as they were when it was asked for.</summary>
public sealed class Array : IEnumerable<Value>
{
    private readonly Document doc;
    private readonly JsonElement[] elements;

    internal Array(Document doc, JsonElement array) => (this.doc, elements) = (doc, [.. array.EnumerateArray()]);

    public int Length => elements.Length;
    public Value this[int index] => new(doc, elements[index]);

    public IEnumerator<Value> GetEnumerator()
    {
        foreach (var element in elements) yield return new Value(doc, element);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>The members of an object, in the order of the document.</summary>
public sealed class Object : IEnumerable<KeyValuePair<string, Value>>
{
    private readonly Document doc;
    private readonly JsonElement root;

    internal Object(Document doc, JsonElement root) => (this.doc, this.root, MemberCount) = (doc, root, root.GetPropertyCount());

    public int MemberCount { get; }
    public Value this[string name] => TryGetValue(name, out var value) ? value : throw new KeyNotFoundException();

    public bool HasMember(string name) => TryGetValue(name, out _);

    public bool TryGetValue(string name, out Value value)
    {
        doc.CheckDisposed();
        bool found = root.TryGetProperty(name, out var member);
        value = found ? new Value(doc, member) : default;
        return found;
    }

    public IEnumerator<KeyValuePair<string, Value>> GetEnumerator()
    {
        doc.CheckDisposed();
        foreach (var member in root.EnumerateObject())
        {
            yield return new(member.Name, new Value(doc, member.Value));
            doc.CheckDisposed();
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

using System.Collections;

namespace Vrn.DOM.Json;

/// <summary>A received JSON text, read in place.</summary>
public sealed class Document : IDocument
{
    private readonly rapidjson.Document document;

    private Document(rapidjson.Document document) => (this.document, Root) = (document, new Value(document.Root));

    public Value Root { get; private set; }
    IValue IDocument.Root => Root;

    public static Document Parse(byte[] bytes) => new(rapidjson.Document.Parse(bytes));
    public static Document Parse(string text) => new(rapidjson.Document.Parse(text));
    public static Document ParseFromFile(string path) => new(rapidjson.Document.ParseFromFile(path));

    public void SetRoot(Value value) => Root = value;
    public void Dispose() => document.Dispose();
}

public readonly struct Value(rapidjson.Value value) : IValue
{
    public bool IsNull() => value.IsNull();
    public bool IsObject() => value.IsObject();
    public bool IsArray() => value.IsArray();
    public bool IsBool() => value.IsBool();
    public bool IsString() => value.IsString();
    public bool IsInt() => value.IsInt();
    public bool IsUInt() => value.IsUInt();
    public bool IsLong() => value.IsLong();
    public bool IsULong() => value.IsULong();
    public bool IsFloat() => value.IsFloat();
    public bool IsDouble() => value.IsDouble();

    public bool ToBool() => value.ToBool();
    public override string ToString() => value.ToString();
    public int ToInt() => value.ToInt();
    public uint ToUInt() => value.ToUInt();
    public long ToLong() => value.ToLong();
    public ulong ToULong() => value.ToULong();
    public float ToFloat() => value.ToFloat();
    public double ToDouble() => value.ToDouble();

    public Object GetObject() => new(value.GetObject());
    public Array GetArray() => new(value.GetArray());
    public Value this[int index] => new(value[index]);
    public Value this[string name] => new(value[name]);

    IObject IValue.GetObject() => GetObject();
    IArray IValue.GetArray() => GetArray();
    IValue IValue.this[int index] => this[index];
    IValue IValue.this[string name] => this[name];

    /// <summary>What a JSON pointer leads to, or the given value if nothing of that type is there.</summary>
    public bool GetValueByPointer(string pointer, bool otherwise) => value.GetValueByPointer(pointer, otherwise);
    public string? GetValueByPointer(string pointer, string? otherwise) => value.GetValueByPointer(pointer, otherwise);
    public int GetValueByPointer(string pointer, int otherwise) => value.GetValueByPointer(pointer, otherwise);
    public uint GetValueByPointer(string pointer, uint otherwise) => value.GetValueByPointer(pointer, otherwise);
    public long GetValueByPointer(string pointer, long otherwise) => value.GetValueByPointer(pointer, otherwise);
    public ulong GetValueByPointer(string pointer, ulong otherwise) => value.GetValueByPointer(pointer, otherwise);
    public float GetValueByPointer(string pointer, float otherwise) => value.GetValueByPointer(pointer, otherwise);
    public double GetValueByPointer(string pointer, double otherwise) => value.GetValueByPointer(pointer, otherwise);

    public static explicit operator bool(Value v) => v.ToBool();
    public static explicit operator string(Value v) => v.ToString();
    public static explicit operator int(Value v) => v.ToInt();
    public static explicit operator uint(Value v) => v.ToUInt();
    public static explicit operator long(Value v) => v.ToLong();
    public static explicit operator ulong(Value v) => v.ToULong();
    public static explicit operator float(Value v) => v.ToFloat();
    public static explicit operator double(Value v) => v.ToDouble();
}

public readonly struct Member(string name, Value value) : IMember
{
    public string Name => name;
    public Value Value => value;
    IValue IMember.Value => value;
}

public readonly struct Array(rapidjson.Array value) : IArray
{
    public int Length => value.Length;
    public Value this[int index] => new(value[index]);
    IValue IArray.this[int index] => this[index];

    public IEnumerator<Value> GetEnumerator()
    {
        foreach (var element in value) yield return new Value(element);
    }

    IEnumerator<IValue> IEnumerable<IValue>.GetEnumerator()
    {
        foreach (var element in this) yield return element;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public readonly struct Object(rapidjson.Object value) : IObject
{
    public int MemberCount => value.MemberCount;
    public Value this[string name] => new(value[name]);
    IValue IObject.this[string name] => this[name];

    public bool HasMember(string name) => value.HasMember(name);

    public bool TryGetValue(string name, out Value found)
    {
        bool has = value.TryGetValue(name, out var inner);
        found = new Value(inner);
        return has;
    }

    bool IObject.TryGetValue(string name, out IValue found)
    {
        bool has = TryGetValue(name, out Value own);
        found = own;
        return has;
    }

    public IEnumerator<Member> GetEnumerator()
    {
        foreach (var (name, member) in value) yield return new Member(name, new Value(member));
    }

    IEnumerator<IMember> IEnumerable<IMember>.GetEnumerator()
    {
        foreach (var member in this) yield return member;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

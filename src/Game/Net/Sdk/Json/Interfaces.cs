namespace Vrn.DOM;

/// <summary>Kinds of values. Each number kind is one bit, so that a test can take several at once.</summary>
[Flags]
public enum ValueType : uint
{
    Null = 0,
    Object = 1,
    Array = 2,
    Bool = 4,
    String = 8,
    Int32 = 0x100,
    UInt32 = 0x200,
    Int64 = 0x400,
    UInt64 = 0x800,
    Integer = 0xF00,
    Float = 0x20000,
    Double = 0x40000,
    Number = 0x60000,
}

/// <summary>A JSON value, read from a text or built by hand. A test tells which conversions give the value exactly.</summary>
public interface IValue
{
    bool IsNull();
    bool IsObject();
    bool IsArray();
    bool IsBool();
    bool IsString();
    bool IsInt();
    bool IsUInt();
    bool IsLong();
    bool IsULong();
    bool IsFloat();
    bool IsDouble();
    IObject GetObject();
    IArray GetArray();
    bool ToBool();
    string ToString();
    int ToInt();
    uint ToUInt();
    long ToLong();
    ulong ToULong();
    float ToFloat();
    double ToDouble();
    IValue this[int index] { get; }
    IValue this[string name] { get; }
}

public interface IMember
{
    string Name { get; }
    IValue Value { get; }
}

public interface IObject : IEnumerable<IMember>
{
    int MemberCount { get; }
    bool HasMember(string name);
    bool TryGetValue(string name, out IValue value);
    IValue this[string name] { get; }
}

public interface IArray : IEnumerable<IValue>
{
    int Length { get; }
    IValue this[int index] { get; }
}

public interface IDocument : IDisposable
{
    IValue Root { get; }
}

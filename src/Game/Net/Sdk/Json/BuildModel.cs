/*
 * Builds JSON trees in memory behind the IValue, IObject and IArray interfaces. A Value is a
 * struct with a kind and its content, either in a reference or in 64 bits; the implicit operators
 * set both together, and the Set methods go through them. Array and Object are classes that hold
 * Values in lists, so copies of a Value share one container while numbers and flags are copied.
 * Document only carries the root.
 */
using System.Collections;

namespace Vrn.DOM.Generic;

/// <summary>A value that code builds. The conversions don't convert: test the kind first.</summary>
public struct Value : IValue
{
    private object? reference;
    /// <summary>
    /// Holds a bool as 0 or 1, integers as they are, and float and double as the bit pattern of a
    /// double.
    /// </summary>
    private long bits;
    /// <summary>
    /// Null is 0, so a default Value is a proper JSON null, which SetNull and failed look-ups use.
    /// </summary>
    private ValueType valueType;

    public void SetNull() => this = default;

    /// <summary>
    /// The returned object is the one this value now holds, so members added to it later appear
    /// here too.
    /// </summary>
    public Object SetObject()
    {
        var made = new Object();
        this = made;
        return made;
    }

    public Array SetArray()
    {
        var made = new Array();
        this = made;
        return made;
    }

    public void Set(bool value) => this = value;
    public void Set(string? value) => this = value;
    public void Set(int value) => this = value;
    public void Set(uint value) => this = value;
    public void Set(long value) => this = value;
    public void Set(ulong value) => this = value;
    public void Set(float value) => this = value;
    public void Set(double value) => this = value;

    public readonly bool IsNull() => valueType == ValueType.Null;
    public readonly bool IsObject() => valueType == ValueType.Object;
    public readonly bool IsArray() => valueType == ValueType.Array;
    public readonly bool IsBool() => valueType == ValueType.Bool;
    public readonly bool IsString() => valueType == ValueType.String;
    public readonly bool IsInt() => Is(ValueType.Int32);
    public readonly bool IsUInt() => Is(ValueType.UInt32);
    /// <summary>
    /// Int32 and UInt32 count as well, because both fit a long and are stored widened: uint
    /// 4000000000 reads back as 4000000000.
    /// </summary>
    public readonly bool IsLong() => Is(ValueType.Int32 | ValueType.UInt32 | ValueType.Int64);
    /// <summary>
    /// Signed kinds are left out, even for positive numbers, since a stored -1 would read as
    /// 18446744073709551615.
    /// </summary>
    public readonly bool IsULong() => Is(ValueType.UInt32 | ValueType.UInt64);
    public readonly bool IsFloat() => Is(ValueType.Float);
    public readonly bool IsDouble() => Is(ValueType.Number);

    public readonly bool ToBool() => (byte)bits != 0;
    /// <summary>
    /// Gives null for a value that isn't a string: the number 5 gives null, not its digits.
    /// </summary>
    public override readonly string ToString() => (reference as string)!;
    public readonly int ToInt() => (int)bits;
    public readonly uint ToUInt() => (uint)bits;
    public readonly long ToLong() => bits;
    public readonly ulong ToULong() => (ulong)bits;
    public readonly float ToFloat() => (float)ToDouble();
    /// <summary>
    /// Reads the bits as a double pattern, so only Float and Double make sense here: an Int32 of 1
    /// would come out as about 4.9E-324.
    /// </summary>
    public readonly double ToDouble() => BitConverter.Int64BitsToDouble(bits);

    /// <summary>
    /// Gives null for another kind, as GetArray does, so the indexers below throw a
    /// NullReferenceException on a value of the wrong kind.
    /// </summary>
    public readonly Object GetObject() => (reference as Object)!;
    public readonly Array GetArray() => (reference as Array)!;
    public readonly Value this[int index] => GetArray()[index];
    public readonly Value this[string name] => GetObject()[name];

    readonly IObject IValue.GetObject() => GetObject();
    readonly IArray IValue.GetArray() => GetArray();
    readonly IValue IValue.this[int index] => this[index];
    readonly IValue IValue.this[string name] => this[name];

    /// <summary>Built values know no pointers: the given value comes back.</summary>
    public readonly T GetValueByPointer<T>(string pointer, T otherwise) => otherwise;

    public static implicit operator Value(Object value) => new() { reference = value, valueType = ValueType.Object };
    public static implicit operator Value(Array value) => new() { reference = value, valueType = ValueType.Array };
    public static implicit operator Value(bool value) => new() { bits = value ? 1 : 0, valueType = ValueType.Bool };
    /// <summary>
    /// A null string keeps the kind String: IsNull is false and ToString gives null.
    /// </summary>
    public static implicit operator Value(string? value) => new() { reference = value, valueType = ValueType.String };
    public static implicit operator Value(int value) => new() { bits = value, valueType = ValueType.Int32 };
    public static implicit operator Value(uint value) => new() { bits = value, valueType = ValueType.UInt32 };
    public static implicit operator Value(long value) => new() { bits = value, valueType = ValueType.Int64 };
    /// <summary>
    /// The cast keeps the bits, so 18446744073709551615 is held as -1 and ToULong turns it back.
    /// </summary>
    public static implicit operator Value(ulong value) => new() { bits = (long)value, valueType = ValueType.UInt64 };
    public static implicit operator Value(float value) => new() { bits = BitConverter.DoubleToInt64Bits(value), valueType = ValueType.Float };
    public static implicit operator Value(double value) => new() { bits = BitConverter.DoubleToInt64Bits(value), valueType = ValueType.Double };

    public static explicit operator bool(Value v) => v.ToBool();
    public static explicit operator string(Value v) => v.ToString();
    public static explicit operator int(Value v) => v.ToInt();
    public static explicit operator uint(Value v) => v.ToUInt();
    public static explicit operator long(Value v) => v.ToLong();
    public static explicit operator ulong(Value v) => v.ToULong();
    public static explicit operator float(Value v) => v.ToFloat();
    public static explicit operator double(Value v) => v.ToDouble();

    /// <summary>
    /// True if the kind is among the given bits. Null has no bit and can't be tested this way,
    /// hence the comparison in IsNull.
    /// </summary>
    private readonly bool Is(ValueType kinds) => (valueType & kinds) != 0;
}

public readonly struct Member(string name, Value value) : IMember
{
    public string Name => name;
    public Value Value => value;
    IValue IMember.Value => value;
}

public class Array : IArray, IEnumerable<Value>
{
    private readonly List<Value> values = [];

    public int Length => values.Count;

    /// <summary>
    /// Reading gives a copy of the struct, so a Set call on the result doesn't change the array;
    /// assign the value back. Writing replaces an existing place and throws past the end, where Add
    /// is needed.
    /// </summary>
    public Value this[int index]
    {
        get => values[index];
        set => values[index] = value;
    }

    IValue IArray.this[int index] => values[index];

    public virtual void Add(Value value) => values.Add(value);

    public IEnumerator<Value> GetEnumerator() => values.GetEnumerator();
    IEnumerator<IValue> IEnumerable<IValue>.GetEnumerator() => values.Select(static v => (IValue)v).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>Members in the order in which they were added. A name may come twice; look-ups find the first.</summary>
public class Object : IObject, IEnumerable<Member>
{
    private readonly List<Member> members = [];

    public int MemberCount => members.Count;

    /// <summary>Writing appends, also when the name is there already.</summary>
    public Value this[string name]
    {
        get => TryGetValue(name, out Value value) ? value : throw new KeyNotFoundException();
        // After writing 1 and then 2 under the same name, MemberCount is 2 and reading gives 1.
        set => Add(name, value);
    }

    IValue IObject.this[string name] => this[name];

    public void Add(string name, Value value) => members.Add(new Member(name, value));

    /// <summary>
    /// Walks the members from the start, comparing names exactly, case included; -1 means the name
    /// is absent.
    /// </summary>
    public int IndexOf(string name) => members.FindIndex(m => m.Name == name);
    public bool HasMember(string name) => IndexOf(name) >= 0;

    public bool TryGetValue(string name, out Value value)
    {
        int index = IndexOf(name);
        // A missing name gives a JSON null, the same as a stored null, so only the returned flag
        // tells them apart.
        value = index < 0 ? default : members[index].Value;
        return index >= 0;
    }

    bool IObject.TryGetValue(string name, out IValue value)
    {
        bool found = TryGetValue(name, out Value own);
        value = own;
        return found;
    }

    public IEnumerator<Member> GetEnumerator() => members.GetEnumerator();
    IEnumerator<IMember> IEnumerable<IMember>.GetEnumerator() => members.Select(static m => (IMember)m).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public sealed class Document(Value root) : IDocument
{
    public Value Root => root;
    IValue IDocument.Root => root;

    /// <summary>
    /// The tree is plain managed memory, so there is nothing to release and Root stays usable.
    /// </summary>
    public void Dispose()
    {
    }
}

using System.Text.Json;

namespace rapidjson;

/// <summary>A light view of one value. It may be copied and kept, but not read after its document was disposed.</summary>
public readonly struct Value
{
    private readonly Document? doc;
    private readonly JsonElement element;

    internal Value(Document doc, JsonElement element) => (this.doc, this.element) = (doc, element);

    private JsonElement Element
    {
        get
        {
            (doc ?? throw new NullReferenceException()).CheckDisposed();
            return element;
        }
    }

    /// <summary>A number written without point and exponent.</summary>
    private bool IsWhole => Element.ValueKind == JsonValueKind.Number && element.GetRawText().AsSpan().IndexOfAny('.', 'e', 'E') < 0;

    public bool IsAllocated() => doc is not null;
    public bool IsNull() => doc is null || Element.ValueKind == JsonValueKind.Null;
    public bool IsObject() => Element.ValueKind == JsonValueKind.Object;
    public bool IsArray() => Element.ValueKind == JsonValueKind.Array;
    public bool IsBool() => Element.ValueKind is JsonValueKind.True or JsonValueKind.False;
    public bool IsString() => Element.ValueKind == JsonValueKind.String;
    public bool IsInt() => IsWhole && element.TryGetInt32(out _);
    public bool IsUInt() => IsWhole && element.TryGetUInt32(out _);
    public bool IsLong() => IsWhole && element.TryGetInt64(out _);
    public bool IsULong() => IsWhole && element.TryGetUInt64(out _);
    public bool IsFloat() => IsDouble() && float.IsFinite(element.GetSingle());
    public bool IsDouble() => Element.ValueKind == JsonValueKind.Number && !IsWhole;

    public bool ToBool() => IsBool() ? element.GetBoolean() : throw new InvalidCastException();
    public override string ToString() => IsString() ? element.GetString()! : throw new InvalidCastException();
    public int ToInt() => IsInt() ? element.GetInt32() : throw new InvalidCastException();
    public uint ToUInt() => IsUInt() ? element.GetUInt32() : throw new InvalidCastException();
    public long ToLong() => IsLong() ? element.GetInt64() : throw new InvalidCastException();
    public ulong ToULong() => IsULong() ? element.GetUInt64() : throw new InvalidCastException();
    public float ToFloat() => (float)ToDouble();
    public double ToDouble() => Element.ValueKind == JsonValueKind.Number ? element.GetDouble() : throw new InvalidCastException();

    public static explicit operator bool(Value v) => v.ToBool();
    public static explicit operator string(Value v) => v.ToString();
    public static explicit operator int(Value v) => v.ToInt();
    public static explicit operator uint(Value v) => v.ToUInt();
    public static explicit operator long(Value v) => v.ToLong();
    public static explicit operator ulong(Value v) => v.ToULong();
    public static explicit operator float(Value v) => v.ToFloat();
    public static explicit operator double(Value v) => v.ToDouble();

    public Value this[string name] => GetObject().TryGetValue(name, out var found) ? found : throw new KeyNotFoundException(name);

    public Value this[int index]
    {
        get
        {
            if (index < 0) throw new IndexOutOfRangeException();
            return GetArray()[index];
        }
    }

    public Object GetObject() => IsObject() ? new Object(doc!, element) : throw new InvalidOperationException("Not Object Type.");
    public Array GetArray() => IsArray() ? new Array(doc!, element) : throw new InvalidOperationException("Not Array Type.");

    /// <summary>Finds what a JSON pointer such as "/reason/email" leads to.</summary>
    public bool TryGetValueByPointer(string pointer, out Value value)
    {
        var at = Element;
        value = default;
        foreach (string step in Steps(pointer))
        {
            if (at.ValueKind == JsonValueKind.Object && at.TryGetProperty(step, out var member)) at = member;
            else if (at.ValueKind == JsonValueKind.Array && Position(step) is { } i && i < at.GetArrayLength()) at = at[i];
            else return false;
        }
        value = new Value(doc!, at);
        return true;
    }

    public int GetValueByPointer(string pointer, int otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsInt() ? v.ToInt() : otherwise;
    public uint GetValueByPointer(string pointer, uint otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsUInt() ? v.ToUInt() : otherwise;
    public long GetValueByPointer(string pointer, long otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsLong() ? v.ToLong() : otherwise;
    public ulong GetValueByPointer(string pointer, ulong otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsULong() ? v.ToULong() : otherwise;
    public float GetValueByPointer(string pointer, float otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsFloat() ? v.ToFloat() : otherwise;
    public double GetValueByPointer(string pointer, double otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsDouble() ? v.ToDouble() : otherwise;
    public bool GetValueByPointer(string pointer, bool otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsBool() ? v.ToBool() : otherwise;
    public string? GetValueByPointer(string pointer, string? otherwise) => TryGetValueByPointer(pointer, out var v) && v.IsString() ? v.ToString() : otherwise;

    private static IEnumerable<string> Steps(string pointer)
    {
        if (pointer.Length == 0) return [];
        string bare = pointer.Replace("~0", "").Replace("~1", "");
        if (pointer[0] != '/' || bare.Contains('~')) throw new InvalidPointerError(pointer);
        return pointer[1..].Split('/').Select(static step => step.Replace("~1", "/").Replace("~0", "~"));
    }

    private static int? Position(string step) =>
        step == "0" || step is [>= '1' and <= '9', ..] && step.All(char.IsAsciiDigit) && step.Length < 10 ? int.Parse(step) : null;
}

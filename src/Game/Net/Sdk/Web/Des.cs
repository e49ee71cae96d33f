/*
 * Converts JSON values to typed ones, either directly through the static converters or through a
 * chain. Add and Arr line converters up on the instance, and Deserialize runs them: the first gets
 * the source, and an array converter takes the one after it for its elements. To skips the chain
 * and looks a converter up by type. Ins is shared and holds the chain between those calls, so one
 * chain must be run before the next is begun.
 */
using System.Globalization;
using VIDA;
using Vrn.Core;
using Vrn.DOM;
using Vrn.Network.Data;

namespace Vrn.Network.Parser;

/// <summary>
/// Reads typed values out of JSON. Converters are chained: one for a container takes the next for its elements.
/// <c>Des.Ins.Arr&lt;int&gt;().Add(Des.ToInt).Deserialize&lt;int[]&gt;(value)</c>
/// </summary>
public sealed class Des
{
    public static readonly Des Ins = new();

    /// <summary>
    /// To unboxes what these return, so an entry must yield exactly its key type: an int under
    /// typeof(long) would throw. A type that is not listed throws as a missing key.
    /// </summary>
    private static readonly Dictionary<Type, Func<IValue, object?>> defaultConverters = new()
    {
        [typeof(DateTime)] = static v => ToDateTime(v),
        [typeof(string)] = static v => ToString(v),
        [typeof(bool)] = static v => ToBool(v),
        [typeof(sbyte)] = static v => ToSByte(v),
        [typeof(byte)] = static v => ToByte(v),
        [typeof(short)] = static v => ToShort(v),
        [typeof(ushort)] = static v => ToUShort(v),
        [typeof(int)] = static v => ToInt(v),
        [typeof(uint)] = static v => ToUInt(v),
        [typeof(long)] = static v => ToLong(v),
        [typeof(ulong)] = static v => ToULong(v),
        [typeof(float)] = static v => ToFloat(v),
        [typeof(double)] = static v => ToDouble(v),
    };

    private readonly Support.ConverterChain<IValue, object?> chain = new();

    public Des Add<T>(Func<IValue, T> converter)
    {
        chain.Add(v => converter(v));
        return this;
    }

    /// <summary>
    /// Add the element's converter after this call, since ToArray takes whatever comes next in the
    /// chain.
    /// </summary>
    public Des Arr<T>() => Add(ToArray<T>);

    /// <summary>
    /// The cast unboxes and does not convert: a chain of ToInt read as long throws.
    /// </summary>
    public T Deserialize<T>(IValue source) => (T)chain.Run(source)!;

    public static T To<T>(IValue value) => (T)defaultConverters[typeof(T)](value)!;

    /// <summary>
    /// JSON null becomes DateTime.MinValue; text that is no date throws.
    /// </summary>
    public static DateTime ToDateTime(IValue value) =>
        value.IsNull() ? DateTime.MinValue : DateTime.Parse(value.ToString(), GameUtility.dateTimeCultureSetting);

    /// <summary>
    /// The small types are cut down from an int. Without overflow checks a value out of range
    /// wraps: 200 becomes -56 here, and 300 becomes 44 in ToByte.
    /// </summary>
    public static sbyte ToSByte(IValue value) => (sbyte)value.ToInt();
    public static byte ToByte(IValue value) => (byte)value.ToInt();
    public static short ToShort(IValue value) => (short)value.ToInt();
    public static ushort ToUShort(IValue value) => (ushort)value.ToInt();
    public static int ToInt(IValue value) => value.ToInt();
    public static uint ToUInt(IValue value) => value.ToUInt();
    public static long ToLong(IValue value) => value.ToLong();
    public static ulong ToULong(IValue value) => value.ToULong();
    public static float ToFloat(IValue value) => value.ToFloat();
    public static double ToDouble(IValue value) => value.ToDouble();
    public static string ToString(IValue value) => value.ToString();
    public static bool ToBool(IValue value) => value.ToBool();

    public T[] ToArray<T>(IValue value)
    {
        // Taken once, before the elements, because Next removes it from the chain. For [1, 2, 3]
        // the same ToInt is used three times.
        var element = chain.Next();
        return [.. value.GetArray().Select(v => (T)element(v)!)];
    }

    /// <summary>The entity whose key the value holds, as a number or text.</summary>
    public static T? ToEntity<T>(IValue value) where T : class, IEntity =>
        value.IsNull() ? null : EntityRepository.Get<T>(value.IsLong() ? value.ToLong().ToString(CultureInfo.InvariantCulture) : value.ToString());

    public static T? ToEntity<T>(object? value) where T : class, IEntity => value is null ? null : EntityRepository.Get<T>(value.ToString()!);

    /// <summary>
    /// The JSON object is handed over as the only constructor argument, so T needs a constructor
    /// that accepts it.
    /// </summary>
    public static T? ToObject<T>(IValue value) where T : class => value.IsNull() ? null : AssemblySupport.CreateInstance<T>([value.GetObject()]);

    /// <summary>The same tree with every leaf as text.</summary>
    public static DOM.Generic.Value ToStringTree(IValue value)
    {
        if (value.IsObject()) return ToStringTree(value.GetObject());
        if (value.IsArray()) return ToStringTree(value.GetArray());
        // Strings are kept as they are because serializing would put quotes around them. Other
        // leaves become their JSON text: the number 5 becomes "5".
        return value.IsString() ? value.ToString() : DOM.MiniJSON.Json.Serialize(DOM.MiniJSON.Json.Leaf(value));
    }

    public static DOM.Generic.Object ToStringTree(IObject value)
    {
        var tree = new DOM.Generic.Object();
        foreach (var member in value) tree.Add(member.Name, ToStringTree(member.Value));
        return tree;
    }

    public static DOM.Generic.Array ToStringTree(IArray value)
    {
        var tree = new DOM.Generic.Array();
        foreach (var element in value) tree.Add(ToStringTree(element));
        return tree;
    }
}

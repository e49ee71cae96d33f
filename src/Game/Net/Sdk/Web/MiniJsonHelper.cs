/*
 * Converts between typed values and the plain trees that travel as JSON. Deserializer and
 * Serializer both collect converters in a ConverterChain and run them in the order added, where an
 * array takes one further converter and a map two. A map is written as parallel "keys" and
 * "values" lists and read back by position. Each shared instance keeps its chain from the first
 * Add until the run, so a chain must be finished before another is begun on it.
 */
using System.Collections;
using System.Globalization;
using VIDA;
using Vrn.Core;
using Vrn.Network.Data;

namespace Vrn.Network
{
    /// <summary>Something that travels as a map of plain values.</summary>
    public interface IRequestObject
    {
        Dictionary<string, object?> GetPayload();
    }
}

namespace Vrn.Network.Support
{
    /// <summary>Converters in the order in which they are used: a container's own takes the next for its elements.</summary>
    internal sealed class ConverterChain<TFrom, TTo>
    {
        private readonly Stack<Func<TFrom, TTo>> stack = new();
        /// <summary>
        /// Holds converters while the chain is being built; Run moves them to the stack, from which
        /// Next serves them.
        /// </summary>
        private readonly List<Func<TFrom, TTo>> functions = [];

        public void Add(Func<TFrom, TTo> converter) => functions.Add(converter);

        /// <summary>
        /// Each converter is handed out once. A container must therefore take all it needs before
        /// its loop and keep them; with none left, Pop throws.
        /// </summary>
        public Func<TFrom, TTo> Next() => stack.Pop();

        public TTo Run(TFrom source)
        {
            // Pushed from last to first, so that the first added is on top: after Add(A) and
            // Add(B), Next gives A, then B.
            for (int i = functions.Count - 1; i >= 0; i--) stack.Push(functions[i]);
            // Empties the list before any converter runs, so the next chain on a shared instance
            // does not inherit these.
            functions.Clear();
            return Next()(source);
        }
    }
}

namespace Vrn.Network.Support.MiniJsonHelper
{
    /// <summary>Reads typed values out of a tree of plain ones. A map travels as a list of keys and one of values.</summary>
    public sealed class Deserializer
    {
        public static readonly Deserializer Instance = new();

        private readonly ConverterChain<object?, object?> chain = new();

        public Deserializer Add<T>(Func<object?, T> converter)
        {
            chain.Add(source => converter(source));
            return this;
        }

        public Deserializer WithArray<T>() => Add(ToArray<T>);
        public Deserializer WithArray<T>(Func<object?, T> element) => WithArray<T>().Add(element);
        /// <summary>
        /// Two more converters must follow, the key's first and then the value's.
        /// </summary>
        public Deserializer WithDict<K, V>() where K : notnull => Add(ToDictionary<K, V>);
        public Deserializer WithDict<K, V>(Func<object?, K> key, Func<object?, V> value) where K : notnull => WithDict<K, V>().Add(key).Add(value);

        public T Deserialize<T>(object? source) => (T)chain.Run(source)!;

        /// <summary>
        /// A plain cast, without conversion: a boxed 64-bit 5 read as int throws. Use ToIntegerType
        /// for the smaller types.
        /// </summary>
        public static T? To<T>(object? source) => (T?)source;
        public static T? ToObject<T>(object? source) where T : class => source is null ? null : AssemblySupport.CreateInstance<T>([source]);
        public static T? ModelObject<T>(object? source) where T : class => ToObject<T>(source);

        /// <summary>
        /// Null gives DateTime.MinValue, the counterpart of Serializer.FromDateTime. Anything else
        /// must be a string.
        /// </summary>
        public static DateTime ToDateTime(object? source) =>
            source is null ? DateTime.MinValue : DateTime.Parse((string)source, GameUtility.dateTimeCultureSetting);

        /// <summary>
        /// Integers are turned into culture-free text, so 12 and "12" look up the same key. Other
        /// types, doubles included, throw.
        /// </summary>
        public static T? ToModelObjectCache<T>(object? source) where T : class, IEntity => source switch
        {
            null => null,
            string key => EntityRepository.Get<T>(key),
            int or uint or long or ulong => EntityRepository.Get<T>(Convert.ToString(source, CultureInfo.InvariantCulture)!),
            _ => throw new InvalidCastException(),
        };

        /// <summary>Whole numbers come as 64-bit ones; others may be whole, too.</summary>
        public static class ToIntegerType
        {
            /// <summary>
            /// Two casts are needed: the first unboxes, which works only for the exact type long,
            /// and the second narrows. Null throws, and without overflow checks a value out of
            /// range wraps, as 200 does to -56.
            /// </summary>
            public static sbyte int8(object? source) => (sbyte)(long)source!;
            public static short int16(object? source) => (short)(long)source!;
            public static int int32(object? source) => (int)(long)source!;
            public static long int64(object? source) => (long)source!;
            public static byte uint8(object? source) => (byte)(long)source!;
            public static ushort uint16(object? source) => (ushort)(long)source!;
            public static uint uint32(object? source) => (uint)(long)source!;
            public static ulong uint64(object? source) => (ulong)(long)source!;
        }

        public static class ToNumberType
        {
            public static float float32(object? source) => (float)float64(source);
            /// <summary>
            /// Takes both forms a number may come in: 3.5 as a double, 3 as a long that is then
            /// widened. float32 relies on this, too.
            /// </summary>
            public static double float64(object? source) => source is double number ? number : (long)source!;
        }

        public T[] ToArray<T>(object? source)
        {
            var items = (IList)source!;
            var element = chain.Next();
            return [.. items.Cast<object?>().Select(item => (T)element(item)!)];
        }

        public Dictionary<K, V> ToDictionary<K, V>(object? source) where K : notnull
        {
            var map = (IDictionary<string, object?>)source!;
            var (keys, values) = ((IList)map["keys"]!, (IList)map["values"]!);
            // The tuple is evaluated from left to right, so the key's converter is taken first, as
            // WithDict adds it. Both are taken even for an empty map.
            var (key, value) = (chain.Next(), chain.Next());
            var made = new Dictionary<K, V>(keys.Count);
            // Pairs by position: keys ["a", "b"] with values [1, 2] give a = 1 and b = 2. A
            // repeated key or a missing value throws, while surplus values are ignored.
            for (int i = 0; i < keys.Count; i++) made.Add((K)key(keys[i])!, (V)value(values[i])!);
            return made;
        }
    }

    /// <summary>Writes typed values as a tree of plain ones.</summary>
    public sealed class Serializer
    {
        public static readonly Serializer Instance = new();

        private readonly ConverterChain<object?, object?> chain = new();

        public Serializer Add<T>(Func<T, object?> converter)
        {
            chain.Add(value => converter((T)value!));
            return this;
        }

        /// <summary>
        /// Typed by the read-only interface, so arrays and lists can both be serialized by it.
        /// </summary>
        public Serializer WithArray<T>() => Add<IReadOnlyList<T>>(FromArray);
        public Serializer WithArray<T>(Func<T, object?> element) => WithArray<T>().Add(element);
        public Serializer WithDict<K, V>() where K : notnull => Add<IReadOnlyDictionary<K, V>>(FromDictionary);
        public Serializer WithDict<K, V>(Func<K, object?> key, Func<V, object?> value) where K : notnull => WithDict<K, V>().Add(key).Add(value);

        public object? Serialize<T>(T source) => chain.Run(source);

        public static object? From<T>(T value) => value;
        /// <summary>
        /// Gives the object's own payload as it is; converters in the chain are not applied to its
        /// members.
        /// </summary>
        public static object FromObject<T>(T source) where T : IRequestObject => source.GetPayload();

        /// <summary>
        /// MinValue stands for no date and is written as null. The "u" format adds a Z without
        /// converting, so the time must be made UTC first: 09:00 local at UTC+9 becomes 00:00:00Z.
        /// </summary>
        public static object? FromDateTime(DateTime date) =>
            date == DateTime.MinValue ? null : date.ToUniversalTime().ToString("u", CultureInfo.InvariantCulture);

        public object FromArray<T>(IReadOnlyList<T> list)
        {
            var element = chain.Next();
            // ToArray runs the conversion now, while the chain belongs to this call; a lazy query
            // would run whenever the tree is read.
            return list.Select(item => element(item)).ToArray();
        }

        public object FromDictionary<K, V>(IReadOnlyDictionary<K, V> map) where K : notnull
        {
            // Keys and values are listed in separate passes, so the map must enumerate both in the
            // same order, as Dictionary does.
            var (key, value) = (chain.Next(), chain.Next());
            return new Dictionary<string, object?>
            {
                ["keys"] = map.Keys.Select(k => key(k)).ToArray(),
                ["values"] = map.Values.Select(v => value(v)).ToArray(),
            };
        }
    }
}

/*
 * Hands out the formatters that GeneratedResolverGetFormatterHelper finds for a type. The lookup
 * by Type happens once per T, in the static field of the nested generic class, and later calls
 * only read that field. A type the helper does not know yields null, which lets ResolverChain go
 * on to its next resolver.
 */
using MessagePack;
using MessagePack.Formatters;

namespace VIDA.Formatters;

/// <summary>Knows the formatters of the game's own records, enumerations and sequences.</summary>
public sealed class GeneratedResolver : IFormatterResolver
{
    public static readonly GeneratedResolver Instance = new();

    /// <summary>
    /// Private, so that Instance stays the single object; the cache is static and would be shared
    /// by others anyway.
    /// </summary>
    private GeneratedResolver()
    {
    }

    public IMessagePackFormatter<T>? GetFormatter<T>() => FormatterCache<T>.formatter;

    private static class FormatterCache<T>
    {
        /// <summary>
        /// The runtime keeps a separate copy of this field for each T and fills it under its own
        /// lock, so no further locking is needed here. A null result is kept too, so an unknown
        /// type is not looked up again.
        /// </summary>
        internal static readonly IMessagePackFormatter<T>? formatter =
            (IMessagePackFormatter<T>?)GeneratedResolverGetFormatterHelper.GetFormatter(typeof(T));
    }
}

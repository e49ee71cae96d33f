using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace VIDA.Formatters;

/// <summary>
/// Where every encoding and decoding of the program finds its formatters: the first resolver that knows a type decides.
/// The chain is fixed once it has been asked.
/// </summary>
public sealed class ResolverChain : IFormatterResolver
{
    private static IFormatterResolver[] resolvers =
        [GeneratedResolver.Instance, BuiltinResolver.Instance, AttributeFormatterResolver.Instance, PrimitiveObjectResolver.Instance];

    private static bool asked;

    private ResolverChain()
    {
    }

    public static MessagePackSerializerOptions Options { get; } = MessagePackSerializerOptions.Standard.WithResolver(new ResolverChain());

    public static MessagePackSerializerOptions Lz4Options { get; } = Options.WithCompression(MessagePackCompression.Lz4Block);

    /// <summary>Replaces the standard chain. Fails once a formatter was handed out.</summary>
    public static void Register(params IFormatterResolver[] chain)
    {
        if (asked) throw new InvalidOperationException("The resolvers must be registered before the first use.");
        resolvers = chain;
    }

    public IMessagePackFormatter<T>? GetFormatter<T>() => Cache<T>.Formatter;

    private static class Cache<T>
    {
        internal static readonly IMessagePackFormatter<T>? Formatter = Find();

        private static IMessagePackFormatter<T>? Find()
        {
            asked = true;
            foreach (var resolver in resolvers)
                if (resolver.GetFormatter<T>() is { } formatter) return formatter;
            return null;
        }
    }
}

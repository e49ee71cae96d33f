/*
 * Reads one member, "body", from a packed answer and passes over the rest. Read asks for a
 * Found<T>, which Reader<T> answers by walking the outer map, while the usual resolvers read T
 * itself.
 */
using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;
using VIDA.Formatters;

namespace VIDA;

/// <summary>Finds the body of a packed answer, compressed or not.</summary>
internal static class PackedBody
{
    public static T? Read<T>(byte[] answer) where T : class => MessagePackSerializer.Deserialize<Found<T>>(answer, Reader<T>.Options).Body;

    private readonly record struct Found<T>(T? Body);

    [ExcludeFormatterFromSourceGeneratedResolver]
    private sealed class Reader<T> : IMessagePackFormatter<Found<T>> where T : class
    {
        /// <summary>
        /// Built once for each T. Reader&lt;T&gt; is registered by hand for Found&lt;T&gt;, and
        /// other types fall through to ResolverChain.
        /// </summary>
        public static readonly MessagePackSerializerOptions Options =
            ResolverChain.Lz4Options.WithResolver(CompositeResolver.Create([new Reader<T>()], [ResolverChain.Options.Resolver]));

        public Found<T> Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
        {
            T? body = null;
            // Each turn must consume a key and its value, or the next key would be read from the
            // wrong place. Without a "body" the result is null.
            for (int members = reader.ReadMapHeader(); members > 0; members--)
            {
                if (reader.ReadString() == "body") body = options.Resolver.GetFormatterWithVerify<T?>().Deserialize(ref reader, options);
                else reader.Skip();
            }
            return new(body);
        }

        public void Serialize(ref MessagePackWriter writer, Found<T> value, MessagePackSerializerOptions options) => throw new NotSupportedException();
    }
}

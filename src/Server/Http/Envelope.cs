/*
 * Holds one answer and writes it in two forms: ToJson makes JSON text, EnvelopeFormatter makes
 * MessagePack. Both use the same keys, but JSON leaves out a null mail or body, while MessagePack
 * writes all seven entries. There the body comes first, so that it begins at a fixed offset and
 * can be found without reading the rest.
 */
using System.Buffers;
using System.Text.Json;
using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;
using VIDA.Formatters;

namespace Server.Http;

/// <summary>What every answer looks like from outside.</summary>
internal sealed record Envelope(Network.EErrCode Status, string? Message, long Time, int Ticket, object? Body)
{
    /// <summary>What waits in the letterbox of whoever asked, as <see cref="Features.Mail.Waiting"/> counts it.</summary>
    public int[]? Mail { get; init; }

    public byte[] ToJson()
    {
        var buffer = new ArrayBufferWriter<byte>();
        // Disposing the writer flushes it, so the buffer may be read only after this block.
        using (var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = RecordText.Options.Encoder }))
        {
            writer.WriteStartObject();
            writer.WriteNumber("stat", (int)Status);
            // A null message becomes an empty string here, but nil in the other form.
            writer.WriteString("stat_msg", Message ?? "");
            writer.WriteString("stat_code", "");
            writer.WriteNumber("time", Time);
            writer.WriteNumber("ticket", Ticket);
            if (Mail is not null)
            {
                writer.WritePropertyName("mail");
                JsonSerializer.Serialize(writer, Mail, RecordText.Options);
            }
            if (Body is not null)
            {
                writer.WritePropertyName("body");
                JsonSerializer.Serialize(writer, Body, Body.GetType(), RecordText.Options);
            }
            writer.WriteEndObject();
        }
        return buffer.WrittenSpan.ToArray();
    }
}

/// <summary>Writes an answer as the client's typed records read it: the body first, then the rest.</summary>
[ExcludeFormatterFromSourceGeneratedResolver]
internal sealed class EnvelopeFormatter : IMessagePackFormatter<Envelope?>
{
    /// <summary>
    /// The envelope's own formatter is asked first, and types it doesn't cover fall through to
    /// ResolverChain.
    /// </summary>
    public static readonly MessagePackSerializerOptions Options = ResolverChain.Options.WithResolver(
        CompositeResolver.Create([new EnvelopeFormatter()], [ResolverChain.Options.Resolver]));

    /// <summary>Where the body begins.</summary>
    public const int BodyAt = 6;

    /// <summary>
    /// Lz4Block makes a single block with its length in front, the form that Lz4Parts.Open takes
    /// apart.
    /// </summary>
    public static readonly MessagePackSerializerOptions Lz4Options = Options.WithCompression(MessagePackCompression.Lz4Block);

    public void Serialize(ref MessagePackWriter writer, Envelope? value, MessagePackSerializerOptions options)
    {
        ArgumentNullException.ThrowIfNull(value);
        // Seven entries fit a one-byte header, and "body" takes five bytes, one for its length and
        // four letters: 1 + 5 = 6, which is BodyAt. Another first key, or more than 15 entries,
        // would move the body.
        writer.WriteMapHeader(7);
        writer.Write("body");
        if (value.Body is null) writer.WriteNil();
        else MessagePackSerializer.Serialize(value.Body.GetType(), ref writer, value.Body, ResolverChain.Options);
        writer.Write("stat");
        writer.Write((int)value.Status);
        writer.Write("stat_msg");
        writer.Write(value.Message);
        writer.Write("stat_code");
        writer.WriteNil();
        writer.Write("time");
        writer.Write(value.Time);
        writer.Write("ticket");
        writer.Write(value.Ticket);
        writer.Write("mail");
        // Written even when null, because the header has promised seven entries.
        MessagePackSerializer.Serialize(ref writer, value.Mail, ResolverChain.Options);
    }

    public Envelope Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => throw new NotSupportedException();
}

using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using MessagePack;
using Microsoft.AspNetCore.Http;
using VIDA.Formatters;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Server.Http;

/// <summary>How one request travelled, which is how its answer goes back.</summary>
internal sealed record Payload(bool Packed, bool Compressed, bool Encrypted, byte[] Key, bool PlainKey)
{
    /// <summary>No honest body shrinks by more when it is packed, unless it is small anyway.</summary>
    private const int MostShrinking = 8, SmallPlain = 64 << 10;

    /// <summary>Reads the headers. Token and device are part of the key unless the name is one of those that go without.</summary>
    public static Payload Of(HttpRequest request, string? token, string? device)
    {
        string name = request.Path.Value ?? "/", type = request.ContentType ?? "";
        // The version check is always plain, whatever its headers say: the client doesn't know the server yet.
        bool encrypted = type.Contains(BCT_AES_ENCRYPTED, StringComparison.Ordinal) && name != "/chkver2";
        bool login = name.StartsWith("/login", StringComparison.Ordinal);
        bool plainKey = token is null || !EncryptionHelper.TakesExtraSalt(name);
        var key = EncryptionHelper.KeyTypeOf(name);
        return new Payload(
            type.Contains(BCT_MESSAGE_PACK_SERIALIZED, StringComparison.Ordinal),
            request.Headers.AcceptEncoding == "lz4",
            encrypted,
            encrypted ? EncryptionHelper.Key(key, name, plainKey ? null : token, plainKey || login ? null : device) : [],
            plainKey);
    }

    /// <summary>The body as JSON. Throws one of several exceptions when it is broken: see <see cref="IsBroken"/>.</summary>
    public JsonDocument? Read(byte[] body)
    {
        if (body.Length == 0) return null;
        if (Encrypted) body = EncryptionHelper.Decrypt(body, Key);
        if (Packed) CheckSize(body);
        try
        {
            return JsonDocument.Parse(Packed ? Encoding.UTF8.GetBytes(MessagePackSerializer.ConvertToJson(body, ResolverChain.Lz4Options)) : body);
        }
        catch (ArgumentException e) // half a character
        {
            throw new JsonException("The body holds broken text.", e);
        }
    }

    /// <summary>Small bodies may promise to become huge, and the memory would be taken before anybody asks who sends them.</summary>
    private static void CheckSize(byte[] body)
    {
        var reader = new MessagePackReader(body);
        long size = 0;
        if (reader.NextMessagePackType == MessagePackType.Array && reader.ReadArrayHeader() == 0) return;
        if (reader.NextMessagePackType != MessagePackType.Extension) return;
        var header = reader.ReadExtensionFormatHeader();
        if (header.TypeCode == Lz4Parts.Whole) size = reader.ReadInt32();
        for (long end = reader.Consumed + header.Length; header.TypeCode == Lz4Parts.Several && reader.Consumed < end;) size += reader.ReadInt32();
        if (size < 0 || size > Math.Max(SmallPlain, MostShrinking * (long)body.Length)) throw new MessagePackSerializationException($"The body would unpack to {size} bytes.");
    }

    public static bool IsBroken(Exception e) => e is JsonException or CryptographicException or MessagePackSerializationException;

    public byte[] Pack(Envelope envelope) => Packed
        ? MessagePackSerializer.Serialize(envelope, Compressed ? EnvelopeFormatter.Lz4Options : EnvelopeFormatter.Options)
        : envelope.ToJson();

    /// <summary>The body alone, for answers that are sent many times.</summary>
    public byte[] PackBody(object body) => Packed
        ? MessagePackSerializer.Serialize(body.GetType(), body, Compressed ? ResolverChain.Lz4Options : ResolverChain.Options)
        : RecordText.Write(body);

    /// <summary>An envelope around such a body, in parts, so that nobody needs a copy of the long one.</summary>
    public ReadOnlyMemory<byte>[] Wrap(Envelope empty, byte[] body)
    {
        if (!Packed) return [(byte[])[.. empty.ToJson().AsSpan()[..^1], .. ",\"body\":"u8], body, (byte[])[(byte)'}']];
        byte[] around = MessagePackSerializer.Serialize(empty, EnvelopeFormatter.Options);
        byte[] before = around[..EnvelopeFormatter.BodyAt], after = around[(EnvelopeFormatter.BodyAt + 1)..];
        return Compressed ? Lz4Parts.Join(before, body, after) : [before, body, after];
    }

    /// <summary>Sends parts as one answer, sealed on the way, with a small piece in memory at a time.</summary>
    public async Task Send(HttpResponse response, ReadOnlyMemory<byte>[] parts, CancellationToken gone)
    {
        const int block = 16, piece = 64 << 10;
        long length = parts.Sum(static part => (long)part.Length);
        Describe(response);
        response.ContentLength = Encrypted ? block + (length / block + 1) * block : length;
        using var aes = Aes.Create();
        if (Encrypted)
        {
            aes.Key = Key;
            await response.Body.WriteAsync(aes.IV, gone).ConfigureAwait(false);
        }
        using var cipher = aes.CreateEncryptor();
        var way = Encrypted ? new CryptoStream(response.Body, cipher, CryptoStreamMode.Write, leaveOpen: true) : response.Body;
        foreach (var part in parts)
        {
            for (int sent = 0; sent < part.Length; sent += piece)
            {
                await way.WriteAsync(part.Slice(sent, Math.Min(piece, part.Length - sent)), gone).ConfigureAwait(false);
                await Task.Yield(); // lets short requests in between
            }
        }
        if (way is CryptoStream sealing) await sealing.FlushFinalBlockAsync(gone).ConfigureAwait(false);
    }

    public byte[] Seal(byte[] body) => Encrypted ? EncryptionHelper.Encrypt(body, Key)! : body;

    public void Describe(HttpResponse response)
    {
        string type = Packed ? BCT_MESSAGEPACK : Encrypted ? BASE + "+" + BCT_JSON_SERIALIZED : "application/json; charset=utf-8";
        if (Encrypted) type += "+" + BCT_AES_ENCRYPTED + (PlainKey ? "+" + BCT_NO_EXTRA_KEY_SALT : "");
        response.ContentType = type;
        response.Headers.ContentEncoding = Packed && Compressed ? "lz4" : "identity";
    }
}

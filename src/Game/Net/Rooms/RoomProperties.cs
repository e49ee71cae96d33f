using System.Text.Json;
using System.Text.Json.Serialization;

namespace VIDA;

/// <summary>Named values of a room, a member or an event: texts, flags, whole numbers and bytes.</summary>
[JsonConverter(typeof(Converter))]
public sealed class RoomProperties : Dictionary<string, object>
{
    public T? Get<T>(string key, T? otherwise = default) => this.GetValueOrDefault(key) is T value ? value : otherwise;

    /// <summary>The record in the bytes under a key; none where they are missing or broken.</summary>
    public T? Record<T>(string key) where T : class => Get<byte[]>(key) is { } bytes && GameUtility.Binary2Object(out T? record, bytes) ? record : null;

    public RoomProperties Take(IEnumerable<KeyValuePair<string, object>>? changes)
    {
        foreach (var (key, value) in changes ?? []) this[key] = value;
        return this;
    }

    public bool Has(RoomProperties wanted) => wanted.All(pair => Equals(this.GetValueOrDefault(pair.Key), pair.Value));

    // Bytes travel as a list of one text, which tells them from a text.
    private sealed class Converter : JsonConverter<RoomProperties>
    {
        public override RoomProperties Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var all = new RoomProperties();
            foreach (var member in JsonElement.ParseValue(ref reader).EnumerateObject())
            {
                all[member.Name] = member.Value.ValueKind switch
                {
                    JsonValueKind.String => member.Value.GetString()!,
                    JsonValueKind.Number => member.Value.GetInt32(),
                    JsonValueKind.Array => member.Value.EnumerateArray().Single().GetBytesFromBase64(),
                    _ => member.Value.GetBoolean(),
                };
            }
            return all;
        }

        public override void Write(Utf8JsonWriter writer, RoomProperties all, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (key, value) in all)
            {
                writer.WritePropertyName(key);
                JsonSerializer.Serialize(writer, value is byte[] bytes ? new[] { bytes } : value, options);
            }
            writer.WriteEndObject();
        }
    }
}

using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vrn.DOM.MiniJSON;

/// <summary>Trees of plain values: dictionaries, lists, texts, 64-bit numbers, booleans and nulls.</summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Copies a value whole, so that the result outlives its document.</summary>
    public static object? Deserialize(IValue v)
    {
        if (v.IsObject())
        {
            var members = new Dictionary<string, object?>(v.GetObject().MemberCount);
            foreach (var member in v.GetObject()) members.Add(member.Name, Deserialize(member.Value));
            return members;
        }
        return v.IsArray() ? v.GetArray().Select(Deserialize).ToList() : Leaf(v);
    }

    /// <summary>Writes a tree as compact JSON text.</summary>
    public static string Serialize(object? tree) => JsonSerializer.Serialize(tree, Options);

    internal static object? Leaf(IValue v) =>
        v.IsString() ? v.ToString() : v.IsLong() ? v.ToLong() : v.IsDouble() ? v.ToDouble() : v.IsBool() ? v.ToBool() : null;
}

/*
 * Turns a flat JSON object into nested dictionaries by walking each key step by step, while
 * ValueOf converts the values. For example, "a~b": 1 and "a~c": 2 become one entry "a" that holds
 * b = 1 and c = 2.
 */
using System.Text.Json;

namespace VIDA;

/// <summary>Reads files whose keys are paths with "~" between the steps, and gives the tree that they describe.</summary>
public static class LoginBonusJsonParser
{
    /// <summary>Null for a text that holds no such tree.</summary>
    public static Dictionary<string, object>? Deserialize(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            using var document = JsonDocument.Parse(text);
            if (document.RootElement.ValueKind != JsonValueKind.Object) return null;
            var root = new Dictionary<string, object>();
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                string[] path = entry.Name.Split('~');
                var place = root;
                foreach (string step in path[..^1])
                {
                    if (!place.TryGetValue(step, out object? next)) place[step] = next = new Dictionary<string, object>();
                    // A step that already holds a plain value cannot have children: "a": 1
                    // followed by "a~b": 2 makes the whole result null.
                    if (next is not Dictionary<string, object> inner) return null;
                    place = inner;
                }
                place[path[^1]] = ValueOf(entry.Value);
            }
            return root;
        }
        catch (JsonException e)
        {
            DebugUtility.LogException(e);
            return null;
        }
    }

    /// <summary>
    /// Keys inside nested objects are taken as they are, without splitting at "~". A number is an
    /// int if it fits, as 5 does, and otherwise a double, as 1.5 is; null becomes an empty text.
    /// </summary>
    private static object ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Object => value.EnumerateObject().ToDictionary(entry => entry.Name, entry => ValueOf(entry.Value)),
        JsonValueKind.Array => value.EnumerateArray().Select(ValueOf).ToList(),
        JsonValueKind.Number => value.TryGetInt32(out int number) ? number : (object)value.GetDouble(),
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
        _ => "",
    };
}

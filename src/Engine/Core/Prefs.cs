using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small settings by name, kept in one file. A value of another kind than asked for counts as absent, but stays for the version that knows it.
/// </summary>
public static class Prefs
{
    private static readonly Lock Gate = new();
    private static Dictionary<string, object>? values;
    private static bool changed;

    private static string File => Path.Combine(Paths.Persistent, "settings.json");

    public static bool Has(string key)
    {
        lock (Gate) return Values().ContainsKey(key);
    }

    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);
    public static string GetString(string key, string otherwise = "") => Get(key, otherwise);
    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);
    public static void SetString(string key, string value) => Set(key, value);

    public static void Delete(string key)
    {
        lock (Gate) changed |= Values().Remove(key);
    }

    public static void DeleteAll()
    {
        lock (Gate)
        {
            Values().Clear();
            changed = true;
        }
    }

    /// <summary>Writes the file if anything changed. A failure is logged; the game goes on with what it has in memory.</summary>
    public static void Save()
    {
        lock (Gate)
        {
            if (!changed) return;
            try
            {
                WholeFile.Write(File, Write(Values()));
                changed = false;
                Troubles.TakeBack(Trouble.SettingsUnsaved);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                EngineLog.Error($"Settings can't be saved: {e.Message}");
                Troubles.Note(Trouble.SettingsUnsaved);
            }
        }
    }

    /// <summary>Forgets what is in memory, so that the next question reads the file.</summary>
    internal static void Reload()
    {
        lock (Gate) (values, changed) = (null, false);
    }

    private static T Get<T>(string key, T otherwise)
    {
        lock (Gate) return Values().TryGetValue(key, out object? value) && value is T t ? t : otherwise;
    }

    private static void Set(string key, object value)
    {
        lock (Gate)
        {
            if (Values().TryGetValue(key, out object? old) && old.Equals(value)) return;
            Values()[key] = value;
            changed = true;
        }
    }

    private static Dictionary<string, object> Values()
    {
        if (values is not null) return values;
        values = [];
        try
        {
            if (!System.IO.File.Exists(File)) return values;
            using var document = JsonDocument.Parse(System.IO.File.ReadAllBytes(File));
            foreach (var entry in document.RootElement.EnumerateObject()) values[entry.Name] = Read(entry.Value);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            EngineLog.Error($"The settings file can't be read; going on with defaults: {e.Message}");
            Troubles.Note(Trouble.SettingsUnreadable);
            Rescue();
        }
        return values;
    }

    private static object Read(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Number when value.TryGetInt32(out int whole) && !value.GetRawText().Contains('.') => whole,
        JsonValueKind.Number => value.GetSingle(),
        _ => value.Clone(),
    };

    // Whole numbers and fractions are told apart by the decimal point.
    private static byte[] Write(Dictionary<string, object> all)
    {
        var bytes = new MemoryStream();
        using (var writer = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in all.OrderBy(e => e.Key, StringComparer.Ordinal))
            {
                writer.WritePropertyName(key);
                if (value is string text) writer.WriteStringValue(text);
                else if (value is int whole) writer.WriteNumberValue(whole);
                else if (value is JsonElement other) other.WriteTo(writer);
                else
                {
                    string number = ((float)value).ToString("R", CultureInfo.InvariantCulture);
                    if (!float.IsFinite((float)value)) number = "0.0";
                    else if (number.AsSpan().IndexOfAny('.', 'E') < 0) number += ".0";
                    writer.WriteRawValue(number);
                }
            }
            writer.WriteEndObject();
        }
        return bytes.ToArray();
    }

    /// <summary>Puts a broken file aside, so that the player's settings are not lost with the next save.</summary>
    private static void Rescue()
    {
        try
        {
            System.IO.File.Copy(File, File + ".broken", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The broken settings file can't be put aside: {e.Message}");
        }
    }
}

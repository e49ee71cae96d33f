/*
 * Keeps JSON values by key in memory, with user_info.json under the cache folder as their lasting
 * copy. The first GetValue or SetValue loads the file into info, and from then on both work on
 * that dictionary. A change reaches the disk when Save runs, called directly or through isSave.
 * Trouble with the file ends here as an empty dictionary, a false result or a log line.
 */
using System.Text.Json;
using Jx;
using File = System.IO.File;

namespace VIDA;

/// <summary>Small facts about the player that must last beyond a reset of the settings, in a file of their own.</summary>
public sealed class UserInfoManager : MonoSingleton<UserInfoManager>
{
    private Dictionary<string, JsonElement>? info;

    private static string Folder => Paths.Cache + "/user";
    private static string FilePath => Folder + "/user_info.json";

    public string InfoFilePath
    {
        get
        {
            try
            {
                Directory.CreateDirectory(Folder);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                DebugUtility.LogWarning(e.Message); // saving will fail and say so
            }
            return FilePath;
        }
    }

    public object? GetValue(string key)
    {
        info ??= Load();
        // A missing key gives null, and so does a stored null, array or object, so a caller can't
        // tell these apart.
        if (!info.TryGetValue(key, out var value)) return null;
        return value.ValueKind switch
        {
            JsonValueKind.String => value.GetString(),
            JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
            JsonValueKind.Number => value.TryGetInt64(out long whole) ? whole : value.GetDouble(),
            _ => null,
        };
    }

    public void SetValue(string key, object? value, bool isSave = false)
    {
        info ??= Load();
        // The value becomes JSON at once, so a later change to the object passed in doesn't reach
        // the store.
        info[key] = JsonSerializer.SerializeToElement(value);
        if (isSave) Save();
    }

    /// <summary>
    /// Reads the file without touching info. A missing or unreadable file, broken JSON and a bare
    /// JSON null all give an empty dictionary.
    /// </summary>
    public Dictionary<string, JsonElement> Load()
    {
        if (!File.Exists(FilePath)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(FilePath)) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            return [];
        }
    }

    public bool Save()
    {
        try
        {
            // InfoFilePath is used here rather than FilePath because its getter creates the folder
            // that the write needs.
            WholeFile.Write(InfoFilePath, JsonSerializer.SerializeToUtf8Bytes(info ?? []));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Removes the file. What is in memory stays.</summary>
    public void Delete()
    {
        try
        {
            File.Delete(FilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The file about the player can't be removed: {e.Message}");
        }
    }

    protected override void Initialize() => Objects.Keep(GameObject);
}

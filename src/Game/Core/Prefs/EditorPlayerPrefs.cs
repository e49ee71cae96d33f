namespace VIDA;

/// <summary>The store of a tool that plays without a server. The game lends it none, so there it keeps nothing.</summary>
public static class EditorPlayerPrefs
{
    /// <summary>Where a tool wants the keys kept.</summary>
    public static IDictionary<string, object>? Store { get; set; }

    public static void DeleteAll() => Store?.Clear();

    public static int CountKeys() => Store?.Count ?? 0;

    public static void DeleteKey(string key) => Store?.Remove(key);

    /// <summary>Writing the store to a file is up to whoever lent it.</summary>
    public static void Flush()
    {
    }

    public static bool HasKey(string key) => Store?.ContainsKey(key) == true;

    public static void SetInt(string key, int value) => Set(key, value);

    public static int GetInt(string key) => Get(key) as int? ?? 0;

    public static void SetString(string key, string value) => Set(key, value);

    public static string? GetString(string key) => Get(key) as string;

    private static object? Get(string key) => Store != null && Store.TryGetValue(key, out object? value) ? value : null;

    private static void Set(string key, object value)
    {
        if (Store != null) Store[key] = value;
    }
}

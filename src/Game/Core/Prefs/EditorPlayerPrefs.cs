namespace VIDA;

/// <summary>A store of the authoring tool. The game has none, so here it stays empty.</summary>
public static class EditorPlayerPrefs
{
    public static void DeleteAll()
    {
    }

    public static int CountKeys() => 0;

    public static void DeleteKey(string key)
    {
    }

    public static void Flush()
    {
    }

    public static bool HasKey(string key) => false;

    public static void SetInt(string key, int value)
    {
    }

    public static int GetInt(string key) => 0;

    public static void SetString(string key, string value)
    {
    }

    public static string? GetString(string key) => null;
}

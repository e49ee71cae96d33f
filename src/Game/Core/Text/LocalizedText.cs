using System.Text;

namespace VIDA;

/// <summary>
/// The words of the game. A key names a table and a text in it ("sys.CMD_OK"); a table is read when its first text is asked
/// for. What is loaded serves every look-up, so whoever changes the language drops the tables.
/// </summary>
public static partial class LocalizedText
{
    public const int BYTE_SIZE_FOR_AUTO_UNLOAD = 307200;

    private static readonly List<TextTable> mTables = [];

    /// <summary>Whether tables come with the downloads or only with the program.</summary>
    public static bool UseAssetManager { get; set; } = true;

    public static List<TextTable> Tables => mTables;

    public static string? LanguageCode
    {
        get => GameUtility.Config_Language;
        set => GameUtility.Config_Language = value;
    }

    public static string Get(string key) => Get(key, out _);

    public static string Get(string key, out bool success)
    {
        success = false;
        int dot = string.IsNullOrEmpty(key) ? -1 : key.IndexOf('.');
        if (dot < 0) return key;
        var textID = key.AsSpan(dot + 1);
        if ((FindTable(key.AsSpan(0, dot)) ?? LoadForKey(key[..dot])) is not { } table) return key;
        string? text = table.Find(textID);
        success = !string.IsNullOrEmpty(text) && !textID.SequenceEqual(text);
        return GameUtility.ShowEnumOnly ? key : text ?? textID.ToString();
    }

    /// <summary>A text with values put in; as it stands when they don't fit. Whole numbers stand in groups of three digits, unless the text says how.</summary>
    public static string Get(string formatKey, params object?[] args)
    {
        string format = Get(formatKey);
        try
        {
            return string.Format(Amounts, format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }

    /// <summary>A text of one table, read in the given language unless the table is loaded already.</summary>
    public static string UlmyGet(string language, string tableID, string textID)
    {
        if (string.IsNullOrEmpty(textID)) return textID;
        if (string.IsNullOrEmpty(tableID)) return tableID;
        string? text = (FindTable(tableID) ?? LoadForLanguage(language, tableID)).Find(textID);
        return string.IsNullOrEmpty(text) || text == textID || GameUtility.ShowEnumOnly ? tableID + "." + textID : text;
    }

    public static string UlmyGet(string language, string tableID, string textID, out bool success)
    {
        success = false;
        string text = UlmyGet(language, tableID, textID);
        if (string.IsNullOrEmpty(textID) || string.IsNullOrEmpty(tableID)) return text;

        // A file with line ends of two characters leaves one of them behind, which alone is an empty text.
        if (text.StartsWith('\r')) return tableID + "." + textID;
        success = FindTable(tableID)?.Find(textID) is { Length: > 0 } found && found != textID;
        return text;
    }

    /// <summary>Loads a table and keeps it until it is dropped by name.</summary>
    public static void LoadTable(string tableID, bool forceReload = false)
    {
        var table = FindTable(tableID);
        if (table is null || forceReload) table = Load(tableID, table);
        if (table is not null) table.DonotUnload = true;
    }

    public static void UnloadTable(string tableID)
    {
        if (FindTable(tableID) is { } table) mTables.Remove(table);
    }

    public static void UnloadAll() => mTables.Clear();

    public static void UnloadAllTables() => UnloadAll();

    public static string[] GetTextIDs(string tableID) => FindTable(tableID) is { } table ? [.. table.Items.Keys] : [];

    public static string? GetResourcePath(string key)
    {
        int dot = key.IndexOf('.');
        return dot < 0 ? null : ComposeTablePath(key[..dot]);
    }

    public static string ComposeTablePath(string tableID) => PathOf(LanguageCode, tableID);

    public static int GetAllTextByteSize()
    {
        int size = 0;
        foreach (var table in mTables)
            if (!table.DonotUnload) size += table.ByteSize;
        return size;
    }

    private static TextTable? FindTable(ReadOnlySpan<char> id)
    {
        foreach (var table in mTables)
            if (id.SequenceEqual(table.TableID)) return table;
        return null;
    }

    private static TextTable? LoadForKey(string tableID)
    {
        var table = Load(tableID, null);
        if (table is not null) KeepBudget(table);
        return table;
    }

    private static TextTable? Load(string tableID, TextTable? table)
    {
        if (table is null) mTables.Add(table = new TextTable(tableID));
        else table.Items.Clear();
        string path = ComposeTablePath(tableID);
        if (ReadFile(path) is not { } text)
        {
            DebugUtility.LogWarning($"Failed to load text '{path}'");
            mTables.Remove(table);
            return null;
        }
        table.ByteSize = Encoding.UTF8.GetByteCount(text);
        table.Read(text, "\n\r");
        return table;
    }

    /// <summary>Loads a table outside the budget; an empty one when there is no file.</summary>
    private static TextTable LoadForLanguage(string language, string tableID)
    {
        var table = new TextTable(tableID);
        string path = PathOf(language, tableID);
        if (ReadFile(path) is not { } text)
        {
            EngineLog.Error($"Failed to load text '{path}'");
            return table;
        }
        EngineLog.Warning($"Ulmy: Loading text table '{tableID}'");
        table.Read(text, "\n");
        mTables.Add(table);
        return table;
    }

    /// <summary>Drops the oldest tables that nobody pinned, until the rest is small enough.</summary>
    private static void KeepBudget(TextTable latest)
    {
        while (GetAllTextByteSize() > BYTE_SIZE_FOR_AUTO_UNLOAD)
        {
            if (mTables.Find(t => !t.DonotUnload && t != latest) is not { } oldest)
            {
                EngineLog.Warning("It needs to extend to buffer size. : " + $"{BYTE_SIZE_FOR_AUTO_UNLOAD:#,0} Bytes");
                return;
            }
            mTables.Remove(oldest);
            EngineLog.Info($"Unload text table '{oldest.TableID}'");
        }
    }

    private static string? ReadFile(string path) =>
        UseAssetManager ? AssetManager.LoadTextData(path) : Resources.Load<TextAsset>(path).OrNull()?.Text;

    // A name that is no language of the game must not cost the player every word of it.
    private static string PathOf(string? language, string tableID)
    {
        bool known = language is GameUtility.Lang_en or GameUtility.Lang_fr or GameUtility.Lang_de or GameUtility.Lang_es;
        return $"Loc/{(known ? language : GameUtility.Lang_en)}/{tableID}";
    }
}

namespace VIDA;

/// <summary>What the tables of the quest document have in common: how they are filled, named and searched.</summary>
public static class QuestRows
{
    /// <summary>Null while there is no hub, as on the server.</summary>
    public static GameManager? Hub => GameManager.GetInstanceIfInitialized();

    /// <summary>One record for every row; an absent row leaves its record blank.</summary>
    public static List<T> All<T, TRow>(TRow[]? rows, Action<T, TRow> read) where T : new() => [.. MasterRows.Each(rows, (T record, TRow row) =>
    {
        if (row != null) read(record, row);
    })];

    /// <summary>The records that took their row.</summary>
    public static List<T> Kept<T, TRow>(TRow[]? rows, Func<T, TRow, bool> read) where T : new() =>
        [.. MasterRows.Accepted(rows ?? [], (T record, TRow row) => row != null && read(record, row))];

    /// <summary>Replaces a table; without rows it stays as it was.</summary>
    public static void Fill<T, TRow>(ref List<T>? table, TRow[]? rows, Action<T, TRow> read) where T : new()
    {
        if (rows != null) table = All(rows, read);
    }

    /// <summary>Replaces an index, also where there are no rows. The first record of a key wins; one without a key is left out.</summary>
    public static void Index<T, TRow>(ref ParamDictionary<string, T>? index, TRow[]? rows, Func<TRow, string?> key, Action<T, TRow> read)
        where T : new()
    {
        index = new ParamDictionary<string, T>();
        foreach (var row in rows ?? [])
            if (row != null && key(row) is { } found) index.AddSafe(found, MasterRows.One(row, read));
    }

    public static T? Find<T>(ParamDictionary<string, T>? index, string? key) where T : class =>
        !string.IsNullOrEmpty(key) && index != null && index.TryGetValue(key, out var found) ? found : null;

    /// <summary>A record that another one names, looked up when it is first needed. A miss is tried again.</summary>
    public static T? Linked<T>(ref T? known, string? id, Func<GameManager, string, T?> find) where T : class =>
        known ??= string.IsNullOrEmpty(id) || Hub is not { } hub ? null : find(hub, id);

    /// <summary>A name or description from the document's text table.</summary>
    public static string Text(string language, Type type, string id, string suffix = "NAME") =>
        LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, type.GenerateLocalizedID(id, suffix));

    /// <summary>An absent text is the earliest date; one that is no date is logged and refused.</summary>
    public static bool TryDate(string? text, out DateTime date)
    {
        if (MasterDate.TryParse(text, out date) || string.IsNullOrEmpty(text)) return true;
        DebugUtility.LogError($"String '{text}' was not recognized as a valid DateTime.");
        return false;
    }

    /// <summary>The dates of all texts that are not empty, or null if one of them is no date.</summary>
    public static List<DateTime>? Dates(string[] texts)
    {
        var dates = new List<DateTime>();
        foreach (string text in texts.Where(static text => !string.IsNullOrEmpty(text)))
        {
            if (!TryDate(text, out var date)) return null;
            dates.Add(date);
        }
        return dates;
    }

    /// <summary>Hours and minutes around a colon. The hours may run past a day; what is no number counts as 0.</summary>
    public static TimeSpan? HoursAndMinutes(string? text) =>
        text?.Split(':') is [var hours, var minutes, ..] ? new TimeSpan(Number(hours), Number(minutes), 0) : null;

    public static int Number(string text) => int.TryParse(text, out int number) ? number : 0;

    /// <summary>The number of a sex by its name, in any case.</summary>
    public static int GenderIndex(string value)
    {
        if (Enum.TryParse(value, ignoreCase: true, out ESex sex)) return (int)sex;
        DebugUtility.LogException(new ArgumentException($"Requested value '{value}' was not found."));
        return 0;
    }

    /// <summary>Notes a table or record that is not there, and answers with none.</summary>
    public static T? Missing<T>(string what) where T : class
    {
        DebugUtility.Log("<color=yellow>QuestParam/" + what);
        return null;
    }

    public static T? NoData<T>(string table) where T : class => Missing<T>(table + " no data!</color>");
}

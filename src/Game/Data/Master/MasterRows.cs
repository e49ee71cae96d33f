namespace VIDA;

/// <summary>Arrays and indexes of master records, filled from the rows of the data file. Without rows they stay as they were.</summary>
internal static class MasterRows
{
    /// <summary>One record for every row.</summary>
    public static void ToArray<T, TRow>(ref T[]? table, TRow[]? rows, Action<T, TRow> read) where T : new()
    {
        if (rows != null) table = Each(rows, read);
    }

    /// <summary>One record for every row, by its key. The first of a key wins.</summary>
    public static void ToIndex<T, TRow>(ref Dictionary<string, T>? index, TRow[]? rows, Func<TRow, string> key, Action<T, TRow> read)
        where T : new()
    {
        if (rows == null) return;
        index ??= new Dictionary<string, T>(rows.Length);
        index.Clear();
        foreach (var row in rows) index.TryAdd(key(row), One(row, read));
    }

    public static void ToIndex<T, TRow>(ref ParamDictionary<string, T>? index, TRow[]? rows, Func<TRow, string> key, Action<T, TRow> read)
        where T : new()
    {
        if (rows == null) return;
        index ??= new ParamDictionary<string, T>(rows.Length);
        index.Clear();
        foreach (var row in rows) index.AddSafe(key(row), One(row, read));
    }

    public static T[] Each<T, TRow>(TRow[]? rows, Action<T, TRow> read) where T : new() =>
        rows == null ? [] : Array.ConvertAll(rows, row => One(row, read));

    /// <summary>The records that took their row.</summary>
    public static T[] Accepted<T, TRow>(TRow[] rows, Func<T, TRow, bool> read) where T : new()
    {
        var records = new List<T>(rows.Length);
        foreach (var row in rows)
        {
            var record = new T();
            if (read(record, row)) records.Add(record);
        }
        return [.. records];
    }

    public static T One<T, TRow>(TRow row, Action<T, TRow> read) where T : new()
    {
        var record = new T();
        read(record, row);
        return record;
    }

    /// <summary>A record of the hub's store by key. Null while there is no hub or no table; an unknown key is an error.</summary>
    public static T? Find<T>(Func<MasterParam, Dictionary<string, T>?> table, string? key) where T : class
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return null;
        if (table(hub.MasterParam) is not { } records)
        {
            DebugUtility.Log($"<color=yellow>{typeof(T).Name}/GetParam no data!</color>");
            return null;
        }
        return key != null && records.TryGetValue(key, out var found) ? found : throw new KeyNotFoundException<T>(key ?? "");
    }
}

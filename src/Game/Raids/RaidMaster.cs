namespace VIDA;

public static partial class RaidMaster
{
    /// <summary>Adds to the table what the rows hold; what stands there stays.</summary>
    public static void Deserialize<T, TRow>(ref List<T>? list, TRow?[]? json)
        where T : RaidMasterParam<TRow>, new()
        where TRow : JSON_RaidMasterParam
    {
        if (json == null) return;
        list ??= new List<T>(json.Length);
        foreach (var row in json)
        {
            if (row == null) continue;
            var record = new T();
            if (record.Deserialize(row)) list.Add(record);
        }
    }

    /// <summary>The rows of a nested table; absent ones are skipped.</summary>
    internal static List<T> Entries<T, TRow>(TRow?[]? json, Func<T, TRow, bool> read) where T : new() where TRow : class
    {
        var entries = new List<T>();
        foreach (var row in json ?? [])
        {
            if (row == null) continue;
            var entry = new T();
            if (read(entry, row)) entries.Add(entry);
        }
        return entries;
    }
}

namespace VIDA;

/// <summary>How tables of master records are filled from the records of the data file.</summary>
internal static class RecordTable
{
    /// <summary>Keeps the list object and every record. Without data the table stays as it was.</summary>
    public static void Refill<T, TJson>(ref List<T>? table, TJson[]? json, Func<T, TJson, bool> read) where T : new()
    {
        if (json == null) return;
        table ??= new List<T>(json.Length);
        table.Clear();
        foreach (var source in json)
        {
            var record = new T();
            read(record, source);
            table.Add(record);
        }
    }

    /// <summary>Makes a new list of the records that could be read. Without data the table stays as it was.</summary>
    public static void Replace<T, TJson>(ref List<T>? table, TJson[]? json, Func<T, TJson, bool> read) where T : new()
    {
        if (json == null) return;
        table = new List<T>(json.Length);
        foreach (var source in json)
        {
            var record = new T();
            if (read(record, source)) table.Add(record);
        }
    }
}

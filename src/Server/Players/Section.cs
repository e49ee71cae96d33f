using Server.Http;

namespace Server.Players;

/// <summary>One kind of thing that a player owns, as the records that the client gets.</summary>
internal interface ISection
{
    /// <summary>Its name in answers and in the file.</summary>
    string Name { get; }

    /// <summary>What a body's member of that name holds.</summary>
    Type AnswerType { get; }

    bool IsChanged { get; }
    void Load(string key, byte[] value);

    /// <summary>Rows to write; null where one is to go.</summary>
    IEnumerable<(string Key, byte[]? Value)> Changes();
    void Settle();
    void Clear();

    /// <summary>The changed records, or all, as an answer carries them.</summary>
    object ToAnswer(bool all);
}

/// <summary>Records by key. Ask for one with <see cref="Change"/> before changing it, so that it is saved and sent.</summary>
internal sealed class Section<T>(string name, Func<T, object> keyOf) : ISection where T : class
{
    private readonly SortedDictionary<string, T> all = new(StringComparer.Ordinal);
    private readonly SortedSet<string> changed = new(StringComparer.Ordinal);

    public string Name => name;
    public Type AnswerType => typeof(T[]);
    public bool IsChanged => changed.Count > 0;
    public int Count => all.Count;
    public IEnumerable<T> All => all.Values;

    public T? Find(object key) => all.GetValueOrDefault(key.ToString()!);

    public T? Change(object key)
    {
        var found = Find(key);
        if (found is not null) changed.Add(key.ToString()!);
        return found;
    }

    public T Add(T record)
    {
        string key = keyOf(record).ToString()!;
        all[key] = record;
        changed.Add(key);
        return record;
    }

    public bool Remove(object key)
    {
        if (!all.Remove(key.ToString()!)) return false;
        changed.Add(key.ToString()!);
        return true;
    }

    public void Load(string key, byte[] value) => all[key] = RecordText.Read<T>(value);

    public IEnumerable<(string, byte[]?)> Changes() =>
        changed.Select(key => (key, all.TryGetValue(key, out var record) ? RecordText.Write(record) : null));

    public void Settle() => changed.Clear();

    public void Clear()
    {
        changed.UnionWith(all.Keys);
        all.Clear();
    }

    public object ToAnswer(bool whole) => whole ? all.Values.ToArray() : changed.Where(all.ContainsKey).Select(key => all[key]).ToArray();
}

/// <summary>A record of which a player has exactly one.</summary>
internal sealed class Single<T>(string name) : ISection where T : class, new()
{
    private T record = new();

    public string Name => name;
    public Type AnswerType => typeof(T);
    public bool IsChanged { get; private set; }

    /// <summary>For reading only.</summary>
    public T Now => record;

    public T Change()
    {
        IsChanged = true;
        return record;
    }

    public void Load(string key, byte[] value) => record = RecordText.Read<T>(value);
    public IEnumerable<(string, byte[]?)> Changes() => IsChanged ? [("", RecordText.Write(record))] : [];
    public void Settle() => IsChanged = false;
    public void Clear() => (record, IsChanged) = (new T(), true);
    public object ToAnswer(bool all) => record;
}

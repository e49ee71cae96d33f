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

    /// <summary>Reads a record and forgets it.</summary>
    void Check(byte[] value);

    /// <summary>Rows to write; null where one is to go.</summary>
    IEnumerable<(string Key, byte[]? Value)> Changes();
    void Settle();
    void Clear();

    /// <summary>
    /// Names of fields that hold a moment from or until which something goes on. When the clock moves, so do they. What ends with a day, a week or a
    /// month isn't among them.
    /// </summary>
    string[] Moments { get; }

    /// <summary>The marks that a record was loaded with.</summary>
    Mark[] MarksOf(string key);

    /// <summary>The marks of records that have others than when this was last asked.</summary>
    IEnumerable<(string Key, Mark[] Marks)> TakeMarks();

    /// <summary>The changed records, or all, as an answer carries them.</summary>
    object ToAnswer(bool all);
}

/// <summary>Records by key. Ask for one with <see cref="Change"/> before changing it, so that it is saved and sent.</summary>
internal sealed class Section<T>(string name, Func<T, object> keyOf) : ISection where T : class
{
    private readonly SortedDictionary<string, T> all = new(StringComparer.Ordinal);
    private readonly SortedSet<string> changed = new(StringComparer.Ordinal);
    private readonly Marked marked = new();

    public string Name => name;
    public Type AnswerType => typeof(T[]);
    public bool IsChanged => changed.Count > 0;

    /// <summary>What a record counts on boards.</summary>
    public Func<T, IEnumerable<Mark>>? Marks { private get; init; }
    public string[] Moments { get; init; } = [];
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

    public void Load(string key, byte[] value)
    {
        var record = all[key] = RecordText.Read<T>(value);
        if (Marks is not null) marked.Note(key, [.. Marks(record)]);
    }

    public void Check(byte[] value) => RecordText.Read<T>(value);

    public Mark[] MarksOf(string key) => marked.Of(key);

    public IEnumerable<(string, Mark[])> TakeMarks() => Marks is null ? [] : marked.Take(changed.Select(key => (key, all.TryGetValue(key, out var record) ? Marks(record).ToArray() : [])));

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
    private readonly Marked marked = new();
    private T record = new();

    public string Name => name;
    public Type AnswerType => typeof(T);
    public bool IsChanged { get; private set; }

    /// <summary>What the record counts on boards.</summary>
    public Func<T, IEnumerable<Mark>>? Marks { private get; init; }
    public string[] Moments { get; init; } = [];

    /// <summary>For reading only.</summary>
    public T Now => record;

    public T Change()
    {
        IsChanged = true;
        return record;
    }

    public void Load(string key, byte[] value)
    {
        record = RecordText.Read<T>(value);
        if (Marks is not null) marked.Note("", [.. Marks(record)]);
    }

    public void Check(byte[] value) => RecordText.Read<T>(value);

    public Mark[] MarksOf(string key) => marked.Of(key);

    public IEnumerable<(string, Mark[])> TakeMarks() => Marks is null ? [] : marked.Take([("", [.. Marks(record)])]);

    public IEnumerable<(string, byte[]?)> Changes() => IsChanged ? [("", RecordText.Write(record))] : [];
    public void Settle() => IsChanged = false;
    public void Clear() => (record, IsChanged) = (new T(), true);
    public object ToAnswer(bool all) => record;
}

/// <summary>The marks that records are known to have on the boards, so that only changes are written.</summary>
internal sealed class Marked
{
    private readonly Dictionary<string, Mark[]> known = [];

    public Mark[] Of(string key) => known.GetValueOrDefault(key, []);

    public void Note(string key, Mark[] marks) => known[key] = marks;

    public IEnumerable<(string Key, Mark[] Marks)> Take(IEnumerable<(string Key, Mark[] Marks)> now)
    {
        foreach (var (key, marks) in now)
        {
            if (marks.AsSpan().SequenceEqual(known.GetValueOrDefault(key))) continue;
            known[key] = marks;
            yield return (key, marks);
        }
    }
}

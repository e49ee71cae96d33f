using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Server.Players;

/// <summary>Sections that are loaded and saved together. Each property that is a section counts, so a feature adds its own with one line.</summary>
internal abstract class Holdings
{
    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> Properties = new();

    protected Holdings(long id)
    {
        Id = id;
        Sections = Properties.GetOrAdd(GetType(), static type => [.. type.GetProperties().Where(static p => typeof(ISection).IsAssignableFrom(p.PropertyType))])
            .Select(p => (ISection)p.GetValue(this)!).ToDictionary(static s => s.Name);
    }

    public long Id { get; }

    /// <summary>The last transaction that needed them.</summary>
    public long LastTurn { get; set; }

    public Dictionary<string, ISection> Sections { get; }

    /// <summary>Empty ones for an id as it stands in the file.</summary>
    public static Holdings Of(long id) => id == Commons.Owner ? new Commons() : new PlayerState(id);

    /// <summary>Takes up a stored record. Those of sections that there are no more stay unread.</summary>
    /// <exception cref="DamagedRecordException"/>
    public void Load(string section, string key, byte[] value) => Read(section, key, known => known.Load(key, value));

    /// <summary>Makes sure that this would go well.</summary>
    /// <exception cref="DamagedRecordException"/>
    public void Check(string section, string key, byte[] value) => Read(section, key, known => known.Check(value));

    private void Read(string section, string key, Action<ISection> read)
    {
        if (!Sections.TryGetValue(section, out var known)) return;
        try
        {
            read(known);
        }
        catch (JsonException e) // anything else is a fault of the game's, and the save is as good as before
        {
            throw new DamagedRecordException(Id, section, key, e);
        }
    }
}

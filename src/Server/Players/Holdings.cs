using System.Collections.Concurrent;
using System.Reflection;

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
}

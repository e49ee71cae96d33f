/*
 * Gives screens a shared, cached copy of the saved filter switches. Load calls the Read of the
 * derived class the first time and then returns the same object until Save lowers the flag. The
 * flag and the cache are static in a generic class, so each derived type has its own pair.
 */
namespace VIDA;

/// <summary>The switches of a list that many screens ask for. They are read once until somebody saves them.</summary>
public abstract partial class CachedFilterPrefs<TSelf> where TSelf : CachedFilterPrefs<TSelf>, new()
{
    private static TSelf? cache;
    private static bool is_use_cache;
    /// <summary>
    /// Set by Load; an object made with new alone has none, and its value methods would fail.
    /// </summary>
    protected FilterUtility.FilterPrefs? prefs_data;

    protected abstract FilterUtility.FilterPrefs Read();

    /// <summary>
    /// Callers share the returned object, so a SetValue is seen by the others even before it is
    /// saved.
    /// </summary>
    public static TSelf Load()
    {
        if (is_use_cache && cache != null) return cache;
        cache = new TSelf();
        cache.prefs_data = cache.Read();
        is_use_cache = true;
        return cache;
    }

    public static void Save(TSelf data)
    {
        // Only the flag is lowered; the next Load then makes a new object and reads the stored
        // switches again.
        is_use_cache = false;
        FilterUtility.FilterPrefs.Save(data.prefs_data!, true);
    }

    public bool GetValue(string majorKey, string minorKey) => prefs_data!.GetValue(majorKey, minorKey);

    public void SetValue(string majorKey, string minorKey, bool value) => prefs_data!.SetValue(majorKey, minorKey, value);

    public void AllOff(string majorKey) => prefs_data!.SetValueAll(majorKey, false);

    public bool IsDisableFilterAll() => prefs_data!.IsDisableFilterAll();

    public bool IsDisableFilterAll(string majorKey) => prefs_data!.IsDisableFilterAll(majorKey);

    public bool IsEnableFilterAll() => prefs_data!.IsEnableFilterAll();

    /// <summary>
    /// Take this list before a change and give it to IsDiff afterwards; the comparison goes by
    /// position as well as value.
    /// </summary>
    public List<bool> CreateFlagList() => [.. (prefs_data?.FilterPrefsDataList ?? []).Select(data => data.Value)];

    /// <summary>Whether the switches stand otherwise than they did.</summary>
    public bool IsDiff(List<bool> flags) => !CreateFlagList().SequenceEqual(flags);
}

public partial class FilterConceptCardPrefs : CachedFilterPrefs<FilterConceptCardPrefs>
{
    protected override FilterUtility.FilterPrefs Read() => FilterUtility.Load_ConceptCardFilter();
}

public partial class FilterRunePrefs : CachedFilterPrefs<FilterRunePrefs>
{
    public static FilterUtility.FilterPrefs GetFilterPrefs() => Load().prefs_data!;

    protected override FilterUtility.FilterPrefs Read() => FilterUtility.Load_RuneFilter();
}

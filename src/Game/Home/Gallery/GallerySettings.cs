using System.Text.Json;

namespace VIDA;

/// <summary>How one of the galleries is sorted, and which rarities it shows.</summary>
public sealed class GallerySettings
{
    /// <summary>Asking for all of these is as good as asking for none: nothing is left out.</summary>
    private static readonly int[] AllOnFilter = [0, 1, 2, 3, 4];
    private static readonly JsonSerializerOptions StoredForm = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public SortType sortType;
    public bool isRarityAscending = true;
    public bool isNameAscending = true;
    public int[] rareFilters = [];

    public enum SortType
    {
        Rarity = 0,
        Name = 1,
    }

    public static GallerySettings CreateDefaultSettings() => new();

    /// <summary>What can't be read is replaced by the defaults.</summary>
    public static GallerySettings Load(string key)
    {
        try
        {
            if (PlayerPrefsUtility.GetString(key) is { Length: > 0 } text && JsonSerializer.Deserialize<GallerySettings>(text, StoredForm) is { rareFilters: not null } stored)
                return stored;
        }
        catch (JsonException e)
        {
            DebugUtility.LogException(e);
        }
        var settings = CreateDefaultSettings();
        settings.Save(key);
        return settings;
    }

    public void Save(string key) => PlayerPrefsUtility.SetString(key, JsonSerializer.Serialize(this, StoredForm), true);

    public GallerySettings Clone() =>
        new() { sortType = sortType, isRarityAscending = isRarityAscending, isNameAscending = isNameAscending, rareFilters = [.. rareFilters] };

    public bool IsSameSortSetting(GallerySettings other) =>
        (sortType, isRarityAscending, isNameAscending) == (other.sortType, other.isRarityAscending, other.isNameAscending);

    public bool IsSameFilter(GallerySettings? other) => IsSameFilter(rareFilters, other?.rareFilters);

    public static bool IsSameFilter(int[]? a, int[]? b) => a is not null && b is not null && a.Order().SequenceEqual(b.Order());

    public bool IsFilterTotallyOn() => IsSameFilter(rareFilters, AllOnFilter);

    public bool IsFilterTotallyOff() => rareFilters.Length == 0;

    public bool LeavesOut => !IsFilterTotallyOff() && !IsFilterTotallyOn();

    public bool LetsThrough(int rarity) => !LeavesOut || rareFilters.Contains(rarity);

    /// <summary>Takes the settings that a gallery left for the dialog that it opens.</summary>
    internal static GallerySettings? TakeOver()
    {
        if (FlowNode_ButtonEvent.currentValue is not SerializeValueList values) return null;
        FlowNode_ButtonEvent.currentValue = null;
        return values.GetObject<GallerySettings>("settings");
    }
}

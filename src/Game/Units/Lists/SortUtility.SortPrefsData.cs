/*
 * Keeps an ordered row of switches and a direction, and stores both as JSON under one preference
 * key. Load fills a new object from the record, the setters change it in memory, and only Save
 * writes it back. A subclass with more to store hands its own record type to Read and overrides
 * Write, as SortRunePrefs does. Several switches can be on at once; FindFirstOn takes the
 * earliest, so the order in the list matters.
 */
namespace VIDA;

public static partial class SortUtility
{
    /// <summary>One switch of the player's sort settings.</summary>
    public partial class SortPrefsData
    {
        public bool m_Value;
        public string m_MajorKey;
        public string m_MinorKey;

        public string Key => SortPrefs.MakeKey(m_MajorKey, m_MinorKey);
    }

    /// <summary>Switches and a direction, kept among the preferences.</summary>
    public class SortPrefs(string prefsKey)
    {
        public List<SortPrefsData> SortPrefsDataList { get; } = [];
        public bool IsAscending { get; private set; }
        /// <summary>
        /// Tells a player who has stored nothing from one who has, so that a loader can set
        /// defaults. It is false until Read has run.
        /// </summary>
        public bool PrefsKeyWasNotFound { get; private set; }

        public static string MakeKey(string majorKey, string minorKey) => FilterUtility.FilterPrefs.MakeKey(majorKey, minorKey);

        public static SortPrefs Load(string prefsKey)
        {
            var prefs = new SortPrefs(prefsKey);
            prefs.Read<JSON_SortDataList>();
            return prefs;
        }

        public static void Save(SortPrefs sortPrefs) => sortPrefs.Write();

        public void SetAscending(bool value) => IsAscending = value;

        public bool IsDisableSortAll() => FindFirstOn() is null;

        public SortPrefsData? FindFirstOn() => SortPrefsDataList.Find(static data => data.m_Value);

        /// <summary>A switch that is asked for the first time is added.</summary>
        public bool GetValue(string majorKey, string minorKey, bool defaultValue = false)
        {
            if (Find(majorKey, minorKey) is { } known) return known.m_Value;
            SortPrefsDataList.Add(new SortPrefsData { m_MajorKey = majorKey, m_MinorKey = minorKey, m_Value = defaultValue });
            return defaultValue;
        }

        /// <summary>
        /// Unlike GetValue, this adds nothing: a pair of keys that isn't known is ignored.
        /// </summary>
        public void SetValue(string majorKey, string minorKey, bool value) => Find(majorKey, minorKey)?.m_Value = value;

        /// <summary>A place behind the last switch is ignored.</summary>
        public void SetValue(int index, bool value) => SortPrefsDataList.ElementAtOrDefault(index)?.m_Value = value;

        public void SetValueAll(bool value) => SortPrefsDataList.ForEach(data => data.m_Value = value);

        public void SetValueAll(string majorKey, bool value) => SortPrefsDataList.FindAll(data => data.m_MajorKey == majorKey).ForEach(data => data.m_Value = value);

        public void RemoveKeys(Predicate<SortPrefsData> match) => SortPrefsDataList.RemoveAll(match);

        /// <summary>
        /// Copies the values, so later changes to the switches don't reach the snapshot. IsDiff
        /// compares by position, and a switch added since then counts as a difference too.
        /// </summary>
        public SortTempDiff CreateTempDiffData() => new(IsAscending, [.. SortPrefsDataList.Select(static data => data.m_Value)]);

        /// <summary>Whether the player has chosen another order since.</summary>
        public bool IsDiff(SortTempDiff before) => IsAscending != before.IsAscending || !CreateTempDiffData().ToggleValues.SequenceEqual(before.ToggleValues);

        protected T? Read<T>() where T : JSON_SortDataList, new()
        {
            var json = PlayerPrefsUtility.GetRecord<T>(prefsKey);
            PrefsKeyWasNotFound = json is null;
            // A record without a list leaves the switches and the direction as they were, though
            // it still counts as found.
            if (json?.list is null) return json;
            IsAscending = json.is_ascending;
            foreach (var entry in json.list)
            {
                // GetValue adds the switch with the stored value as its default. If a key occurs
                // twice, the first entry wins; a key that can't be split is skipped.
                if (FilterUtility.FilterPrefs.SplitKey(entry.key) is { } keys) GetValue(keys.Major, keys.Minor, entry.value == 1);
            }
            return json;
        }

        protected virtual void Write() => Write(new JSON_SortDataList());

        protected void Write(JSON_SortDataList json)
        {
            // Fills the shared part of a record that a subclass may have begun, and leaves the
            // subclass's own fields alone.
            json.list = [.. SortPrefsDataList.Select(static data => new JSON_SortData { key = data.Key, value = data.m_Value ? 1 : 0 })];
            json.is_ascending = IsAscending;
            PlayerPrefsUtility.SetString(prefsKey, RecordJson.Write(json), true);
        }

        private SortPrefsData? Find(string majorKey, string minorKey) => SortPrefsDataList.Find(data => data.m_MajorKey == majorKey && data.m_MinorKey == minorKey);
    }

    /// <summary>How a sort's settings stood at some moment.</summary>
    public record SortTempDiff(bool IsAscending, List<bool> ToggleValues);

    public class JSON_SortData
    {
        public string? key;
        /// <summary>
        /// 1 is on and 0 is off; when read, anything but 1 is off.
        /// </summary>
        public int value;
    }

    public class JSON_SortDataList
    {
        public JSON_SortData[]? list;
        public bool is_ascending;
    }
}

namespace VIDA;

/// <summary>The switches that narrow lists, and how they are kept.</summary>
public static partial class FilterUtility
{
    public const char PREFS_KEY_SEPARATOR = ':';

    /// <summary>One switch: a condition of a group.</summary>
    public partial class FilterPrefsData
    {
        public bool m_Value;
        public string m_MajorKey;
        public string m_MinorKey;

        public bool Value { get => m_Value; set => m_Value = value; }
        public string MajorKey { get => m_MajorKey; set => m_MajorKey = value; }
        public string MinorKey { get => m_MinorKey; set => m_MinorKey = value; }
        public string Key => FilterPrefs.MakeKey(m_MajorKey, m_MinorKey);

        public void Serialize(out JSON_FilterData json) => json = new JSON_FilterData { key = Key, Value = m_Value };

        public bool Deserialize(JSON_FilterData json)
        {
            if (FilterPrefs.SplitKey(json.key) is not { } keys) return false;
            (m_MajorKey, m_MinorKey, m_Value) = (keys.Major, keys.Minor, json.Value);
            return true;
        }
    }

    public partial class JSON_FilterData
    {
        public string key;
        public int value;

        internal bool Value { get => value == 1; set => this.value = value ? 1 : 0; }
    }

    public partial class JSON_FilterDataList
    {
        public JSON_FilterData[] list;
    }

    /// <summary>What a switch shows in its window.</summary>
    /// <param name="RuneSetEffectType">The set of runes that it stands for, counted from 1.</param>
    public record FilterBindData(string Name, byte RuneSetEffectType = 0, int Rarity = 0, ArtifactTypes EquipType = default)
    {
        public int RuneSetEffectIconIndex => RuneSetEffectType - 1;
    }

    /// <summary>The switches of one kind of list, in the order in which they are kept.</summary>
    public partial class FilterPrefs
    {
        private string m_PrefsKey;
        private readonly List<FilterPrefsData> m_FilterPrefsDataList = [];

        public List<FilterPrefsData> FilterPrefsDataList => m_FilterPrefsDataList;

        public static string MakeKey(string majorKey, string minorKey) => majorKey + PREFS_KEY_SEPARATOR + minorKey;

        /// <summary>What a stored key was made of. One that is damaged is noted in the log.</summary>
        internal static (string Major, string Minor)? SplitKey(string? key)
        {
            if (key?.Split(PREFS_KEY_SEPARATOR) is [var major, var minor, ..]) return (major, minor);
            DebugUtility.LogError(string.IsNullOrEmpty(key) ? "ヤバイ！ キーが空！" : "ヤバイ！ 区切り記号が見つからなかった！");
            return null;
        }

        public static FilterPrefs Load(string prefsKey)
        {
            var prefs = new FilterPrefs { m_PrefsKey = prefsKey };
            foreach (var entry in PlayerPrefsUtility.GetRecord<JSON_FilterDataList>(prefsKey)?.list ?? [])
            {
                var data = new FilterPrefsData();
                if (data.Deserialize(entry)) prefs.m_FilterPrefsDataList.Add(data);
            }
            return prefs;
        }

        /// <param name="allOnIsAllOff">Groups that are all on are switched off: neither leaves anything out.</param>
        public static void Save(FilterPrefs filterPrefs, bool allOnIsAllOff)
        {
            if (allOnIsAllOff)
            {
                foreach (var data in filterPrefs.m_FilterPrefsDataList)
                {
                    if (filterPrefs.IsEnableFilterAll(data.MajorKey)) filterPrefs.SetValueAll(data.MajorKey, false);
                }
            }
            Save(filterPrefs);
        }

        public static void Save(FilterPrefs filterPrefs)
        {
            JSON_FilterData[] list = [.. filterPrefs.m_FilterPrefsDataList.Select(data =>
            {
                data.Serialize(out var json);
                return json;
            })];
            PlayerPrefsUtility.SetString(filterPrefs.m_PrefsKey, RecordJson.Write(new JSON_FilterDataList { list = list }), true);
        }

        /// <summary>A switch that is asked for and missing is added.</summary>
        public bool GetValue(string majorKey, string minorKey, bool defaultValue = false)
        {
            if (Find(majorKey, minorKey) is { } found) return found.Value;
            m_FilterPrefsDataList.Add(new FilterPrefsData { MajorKey = majorKey, MinorKey = minorKey, Value = defaultValue });
            return defaultValue;
        }

        public void SetValue(string majorKey, string minorKey, bool value) => Find(majorKey, minorKey)?.Value = value;

        public void SetValueAll(string majorKey, bool value)
        {
            foreach (var data in Group(majorKey)) data.Value = value;
        }

        public void SetValueAll(bool value)
        {
            foreach (var data in m_FilterPrefsDataList) data.Value = value;
        }

        public bool IsEnableFilterAll(string majorKey) => Group(majorKey).All(data => data.Value);

        public bool IsEnableFilterAll() => m_FilterPrefsDataList.TrueForAll(data => data.Value);

        /// <summary>The group leaves nothing out.</summary>
        public bool IsDisableFilterAll(string majorKey) => !Group(majorKey).Any(data => data.Value);

        public bool IsDisableFilterAll() => !m_FilterPrefsDataList.Exists(data => data.Value);

        public void RemoveKeys(Predicate<FilterPrefsData> match) => m_FilterPrefsDataList.RemoveAll(match);

        private FilterPrefsData? Find(string majorKey, string minorKey) =>
            m_FilterPrefsDataList.Find(data => data.MajorKey == majorKey && data.MinorKey == minorKey);

        private IEnumerable<FilterPrefsData> Group(string majorKey) => m_FilterPrefsDataList.Where(data => data.MajorKey == majorKey);
    }
}

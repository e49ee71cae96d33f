/*
 * Keeps the player's order for runes among the preferences and sorts runes by a given order.
 * Load_RuneSortFromCache reads the settings once and then hands out the same shared object, until
 * Save_RuneSortForCache drops it and writes. Load_RuneSort matches the stored switches to the
 * conditions in MasterParam. SortRune reads no settings; its caller passes the order and the
 * direction.
 */
namespace VIDA;

public static partial class SortUtility
{
    private static SortRunePrefs? s_RunePrefsCache;

    /// <summary>The order that the player has chosen for runes.</summary>
    public static SortRuneConditionParam? RuneSortCondition =>
        Load_RuneSortFromCache().FindFirstOn() is { } first ? MasterParam.Current?.FindSortRuneConditionParam(first) : null;

    public static SortRuneConditionParam[] RuneSortConditions => [.. (MasterParam.Current?.mSortRuneParams ?? []).SelectMany(static sort => sort.conditions ?? [])];

    public static SortRunePrefs Load_RuneSortFromCache() => s_RunePrefsCache ??= Load_RuneSort();

    public static void Save_RuneSortForCache(SortRunePrefs prefs)
    {
        // Dropped so that the next load reads back what is written here, in whichever object the
        // changes were made.
        s_RunePrefsCache = null;
        // With all three off, all are turned on again, in the caller's object too.
        if (prefs.IsParamSortAllOff) prefs.m_IsBaseParam = prefs.m_IsEvoParam = prefs.m_IsSetParam = true;
        SortPrefs.Save(prefs);
    }

    /// <summary>Reads the settings and brings them in line with the orders that there are.</summary>
    public static SortRunePrefs Load_RuneSort()
    {
        var prefs = SortRunePrefs.Load(PlayerPrefsUtility.SORT_RUNE);
        if (prefs.PrefsKeyWasNotFound)
        {
            prefs.SetAscending(true);
            prefs.m_IsBaseParam = prefs.m_IsEvoParam = prefs.m_IsSetParam = true;
        }
        var conditions = RuneSortConditions;
        // Called only for its side effect: a condition without a switch gets one that is off, and
        // known switches keep their value.
        foreach (var condition in conditions) prefs.GetValue(condition.parent.iname, condition.cnds_iname);
        prefs.RemoveKeys(data => !conditions.Any(condition => condition.PrefsKey == data.Key));
        // Comes after the removal, which may have taken the only switch that was on. The first
        // switch then steps in; if there are no conditions, nothing happens.
        if (prefs.IsDisableSortAll()) prefs.SetValue(0, true);
        return prefs;
    }

    /// <summary>Entries whose rune is gone are dropped.</summary>
    /// <param name="isBaseParamSort">Kept with the order, like the next two; runes are compared by the same values whatever they say.</param>
    public static void SortRune(eRuneSortType type, bool isAscending, bool isBaseParamSort, bool isEvoParamSort, bool isSetParamSort, List<BindRuneData> runes)
    {
        // Copied to an array before the list is cleared, because the query reads from that same
        // list. Equal runes keep their order when ascending, while the reversal below turns them
        // round as well.
        BindRuneData[] sorted = [.. runes.Where(static entry => entry?.Rune != null).OrderBy(entry => entry.Rune!.GetSortData(type, isAscending), Comparer<List<long>>.Create(CompareKeys))];
        runes.Clear();
        runes.AddRange(sorted);
        if (!isAscending) runes.Reverse();
    }

    private static int CompareKeys(List<long> keys, List<long> others)
    {
        // The first difference decides, so [3, 5] comes before [3, 7]. Lists that agree up to the
        // end of the shorter one count as equal.
        for (int i = 0; i < Math.Min(keys.Count, others.Count); i++)
            if (keys[i] != others[i]) return keys[i].CompareTo(others[i]);
        return 0;
    }

    public class SortRunePrefs(string prefsKey) : SortPrefs(prefsKey)
    {
        public bool m_IsBaseParam, m_IsEvoParam, m_IsSetParam;

        public bool IsParamSortAllOff => !m_IsBaseParam && !m_IsEvoParam && !m_IsSetParam;

        public static new SortRunePrefs Load(string prefsKey)
        {
            var prefs = new SortRunePrefs(prefsKey);
            // Read fills the switches and the direction; only the three flags are left to copy.
            // Without a record they stay false.
            if (prefs.Read<JSON_SortDataListRune>() is { } json)
                (prefs.m_IsBaseParam, prefs.m_IsEvoParam, prefs.m_IsSetParam) = (json.is_base_param, json.is_evo_param, json.is_set_param);
            return prefs;
        }

        /// <summary>
        /// Lets SortPrefs.Save, which knows only the base class, store the three flags too.
        /// </summary>
        protected override void Write() => Write(new JSON_SortDataListRune { is_base_param = m_IsBaseParam, is_evo_param = m_IsEvoParam, is_set_param = m_IsSetParam });
    }

    public class JSON_SortDataListRune : JSON_SortDataList
    {
        public bool is_base_param, is_evo_param, is_set_param;
    }
}

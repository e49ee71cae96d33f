namespace VIDA;

public static partial class FilterUtility
{
    public static FilterPrefs Load_UnitFilter(string prefsKey = PlayerPrefsUtility.FILTER_UNIT) => Load(
        prefsKey,
        Master?.FilterUnitParams?.SelectMany(group => group.conditions ?? [], (group, condition) => (group.iname, condition.cnds_iname)));

    public static FilterPrefs Load_ConceptCardFilter() => Load(
        PlayerPrefsUtility.FILTER_CONCEPT_CARD,
        Master?.FilterConceptCardParams?.SelectMany(group => group.conditions ?? [], (group, condition) => (group.iname, condition.cnds_iname)));

    public static FilterPrefs Load_RuneFilter() => Load(
        PlayerPrefsUtility.FILTER_RUNE,
        Master?.FilterRuneParams?.SelectMany(group => group.conditions ?? [], (group, condition) => (group.iname, condition.cnds_iname)));

    private static MasterParam? Master => MasterParam.Current;

    /// <summary>Forgets switches that are no more, and adds new ones, switched off.</summary>
    internal static FilterPrefs Load(string prefsKey, IEnumerable<(string Major, string Minor)>? conditions)
    {
        var prefs = FilterPrefs.Load(prefsKey);
        if (Master == null)
        {
            DebugUtility.LogError("GameManager が null です。GameManager が生成されてから使用してください。");
            return prefs;
        }
        var known = (conditions ?? []).ToList();
        prefs.RemoveKeys(data => !known.Contains((data.MajorKey, data.MinorKey)));
        foreach (var (major, minor) in known) prefs.GetValue(major, minor);
        return prefs;
    }
}

/*
 * Holds a group of card filter switches and the conditions it owns. The plain Deserialize copies
 * the row and links each condition to this group; the overload with a language then runs
 * localizeFields, which translates the group and passes on to its conditions. The static overloads
 * do the same for a whole array.
 */
namespace VIDA;

/// <summary>A group of switches that narrow a list of cards.</summary>
public partial class FilterConceptCardParam
{
    public string localizedNameID;
    public string localizedTabNameID;
    public string iname;
    public string tab_name;
    public string name;
    public eConceptCardFilterTypes filter_type;
    public FilterConceptCardConditionParam[]? conditions;

    public static int GetUnitGenderIndex(string value) => QuestRows.GenderIndex(value);

    public bool IsEnableFilterType(eConceptCardFilterTypes type) => filter_type == type;

    public void Deserialize(string language, JSON_FilterConceptCardParam? json)
    {
        if (json == null) return;
        // Reading comes before translating, since the text IDs are built from iname.
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_FilterConceptCardParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        tab_name = json.tab_name;
        name = json.name;
        filter_type = (eConceptCardFilterTypes)json.filter_type;
        MasterRows.ToArray(ref conditions, json.cnds, (FilterConceptCardConditionParam condition, JSON_FilterConceptCardConditionParam row) =>
        {
            // The link back to the group is needed by PrefsKey, which joins the group's iname with
            // the condition's.
            condition.parent = this;
            condition.Deserialize(row);
        });
    }

    public void init()
    {
        localizedNameID = typeof(FilterConceptCardParam).GenerateLocalizedID(iname, "NAME");
        localizedTabNameID = typeof(FilterConceptCardParam).GenerateLocalizedID(iname, "TAB");
    }

    /// <summary>
    /// Replaces the raw names with text. Call it once after each Deserialize: the conditions build
    /// their IDs from their raw names, which this call overwrites.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        tab_name = MasterText.Get(language, localizedTabNameID);
        foreach (var condition in conditions ?? []) condition.localizeFields(language);
    }

    public static void Deserialize(string language, ref FilterConceptCardParam[]? ref_params, JSON_FilterConceptCardParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(language, row));

    public static void Deserialize(ref FilterConceptCardParam[]? ref_params, JSON_FilterConceptCardParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}

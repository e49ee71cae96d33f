namespace VIDA;

/// <summary>A group of switches that narrow a list of units.</summary>
public partial class FilterUnitParam
{
    public string localizedNameID;
    public string localizedTabNameID;
    public string iname;
    public string tab_name;
    public string name;
    public eFilterUnitTypes filter_type;
    public FilterUnitConditionParam[]? conditions;

    public static int GetUnitGenderIndex(string value) => QuestRows.GenderIndex(value);

    public bool IsEnableFilterType(eFilterUnitTypes type) => filter_type == type;

    public void Deserialize(string language, JSON_FilterUnitParam? json)
    {
        if (json == null) return;
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_FilterUnitParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        tab_name = json.tab_name;
        name = json.name;
        filter_type = (eFilterUnitTypes)json.filter_type;
        MasterRows.ToArray(ref conditions, json.cnds, (FilterUnitConditionParam condition, JSON_FilterUnitConditionParam row) =>
        {
            condition.parent = this;
            condition.Deserialize(row);
        });
    }

    public void init()
    {
        localizedNameID = typeof(FilterUnitParam).GenerateLocalizedID(iname, "NAME");
        localizedTabNameID = typeof(FilterUnitParam).GenerateLocalizedID(iname, "TAB");
    }

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        tab_name = MasterText.Get(language, localizedTabNameID);
        foreach (var condition in conditions ?? []) condition.localizeFields(language);
    }

    public static void Deserialize(string language, ref FilterUnitParam[]? ref_params, JSON_FilterUnitParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(language, row));

    public static void Deserialize(ref FilterUnitParam[]? ref_params, JSON_FilterUnitParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}

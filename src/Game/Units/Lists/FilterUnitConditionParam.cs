namespace VIDA;

public partial class FilterUnitConditionParam
{
    public FilterUnitParam parent;
    public string localizedNameID;
    public string cnds_iname;
    public string name;
    public int rarity_ini;
    public EBirth birth;
    public ESex sex;
    public string[]? af_tags;
    public string[]? unit_groups;
    public string[]? job_groups;
    public UnitGroupParam?[]? unit_group_params;
    public JobGroupParam?[]? job_group_params;

    public string PrefsKey => FilterUtility.FilterPrefs.MakeKey(parent.iname, cnds_iname);

    public void Deserialize(JSON_FilterUnitConditionParam? json)
    {
        if (json == null) return;
        cnds_iname = json.cnds_iname;
        name = json.name;
        rarity_ini = json.rarity_ini;
        birth = (EBirth)json.birth;
        sex = (ESex)json.sex;
        af_tags = Filled(json.af_tags);
        unit_groups = Filled(json.un_groups);
        job_groups = Filled(json.job_groups);
        if (GameManager.GetInstanceIfInitialized()?.MasterParam is not { } master) return;
        unit_group_params = unit_groups?.Select(master.GetUnitGroup).ToArray();
        job_group_params = job_groups?.Select(master.GetJobGroup).ToArray();
    }

    public void localizeFields(string language)
    {
        localizedNameID = typeof(FilterUnitConditionParam).GenerateLocalizedID(cnds_iname + "_" + name, "NAME");
        name = MasterText.Get(language, localizedNameID);
    }

    private static string[]? Filled(string[]? names) => names is { Length: > 0 } ? [.. names] : null;
}

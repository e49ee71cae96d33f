/*
 * Holds a group of artifact filter switches, read from master data, with a Condition for each
 * switch. Deserialize copies the raw row; the overload with a language then calls localizeFields,
 * which replaces the names with translated text here and in the conditions. GetParam finds a group
 * by its iname in MasterParam.Current. Each Condition builds its PrefsKey from the group's iname
 * and its own, which ties it to a stored switch.
 */
namespace VIDA;

/// <summary>A group of switches that narrow a list of artifacts.</summary>
public partial class FilterArtifactParam
{
    /// <summary>
    /// Both text IDs stay unset until init has run, which happens on the way through
    /// localizeFields.
    /// </summary>
    public string localizedNameID;
    public string localizedTabNameID;
    private string mIname;
    private string mTabName;
    private string mName;
    private eFilterType mFilterType;
    private Condition[]? mConds;

    public enum eFilterType
    {
        None = 0,
        Rarity = 1,
        EquipType = 2,
        ArmsType = 3,
    }

    public string Iname => mIname;
    public string TabName => mTabName;
    public string Name => mName;
    public eFilterType FilterType => mFilterType;
    /// <summary>
    /// Each read copies the array into a new list, so changing that list does not change the group.
    /// </summary>
    public List<Condition> CondList => [.. mConds ?? []];

    public static int GetUnitGenderIndex(string value) => QuestRows.GenderIndex(value);

    /// <summary>The group of that name. One that is unknown is noted.</summary>
    public static FilterArtifactParam? GetParam(string iname)
    {
        // Without master data the answer is null and nothing is logged. A missing array of groups
        // counts as empty, so there the group is noted as unknown.
        if (MasterParam.Current is not { } master) return null;
        var found = Array.Find(master.FilterArtifactParams ?? [], group => group.Iname == iname);
        if (found is null) DebugUtility.Log($"<color=yellow>FilterArtifactParam/GetParam valid data not found! iname={iname}</color>");
        return found;
    }

    public void Deserialize(string language, JSON_FilterArtifactParam? json)
    {
        if (json == null) return;
        // The raw row has to be read first, because the text IDs are built from mIname and the
        // conditions must exist to be translated.
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_FilterArtifactParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mTabName = json.tab_name;
        mName = json.name;
        mFilterType = (eFilterType)json.filter_type;
        // An empty list is stored as null, which CondList and localizeFields both treat as no
        // conditions.
        mConds = json.cnds is { Length: > 0 } ? Array.ConvertAll(json.cnds, row => new Condition(this, row)) : null;
    }

    public void init()
    {
        localizedNameID = typeof(FilterArtifactParam).GenerateLocalizedID(mIname, "NAME");
        localizedTabNameID = typeof(FilterArtifactParam).GenerateLocalizedID(mIname, "TAB");
    }

    /// <summary>
    /// Overwrites the names taken from the row. The IDs depend on mIname and not on those names, so
    /// a repeated call, say with another language, looks up the same IDs.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        mName = MasterText.Get(language, localizedNameID);
        mTabName = MasterText.Get(language, localizedTabNameID);
        foreach (var condition in mConds ?? []) condition.localizeFields(language);
    }

    /// <summary>
    /// Reads the rows with translation; the overload below keeps the names just as they stand in
    /// the rows.
    /// </summary>
    public static void Deserialize(string language, JSON_FilterArtifactParam[]? json, ref FilterArtifactParam[]? ref_params) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(language, row));

    public static void Deserialize(JSON_FilterArtifactParam[]? json, ref FilterArtifactParam[]? ref_params) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));

    /// <summary>One switch.</summary>
    public class Condition(FilterArtifactParam parent, JSON_FilterArtifactParam.Condition json)
    {
        public string localizedNameID;

        public string CndsName { get; } = json.cnds_name;
        public string Name { get; private set; } = json.name;
        public int Rarity { get; } = json.rarity;
        public ArtifactTypes EquipType { get; } = (ArtifactTypes)json.equip_type;
        /// <summary>
        /// Null stands for a row that names no arms types; an empty array is never stored.
        /// </summary>
        public string[]? ArmsType { get; } = json.arms_type is { Length: > 0 } ? [.. json.arms_type] : null;
        public string PrefsKey => FilterUtility.FilterPrefs.MakeKey(parent.Iname, CndsName);

        public void localizeFields(string language)
        {
            localizedNameID = typeof(Condition).GenerateLocalizedID(CndsName, "NAME");
            Name = MasterText.Get(language, localizedNameID);
        }
    }
}

/*
 * Holds a group of rune filter switches and the conditions it owns. Deserialize copies the row and
 * links the conditions; with a language given, localizeFields then adds the translated text. Raw
 * and shown tab names are kept apart, while the group's name is replaced.
 */
namespace VIDA;

/// <summary>A group of switches that narrow a list of runes.</summary>
public partial class FilterRuneParam
{
    public string localizedTabNameID;
    public string iname;
    public string tab_name;
    public string name;
    public string tab_display_name;
    public eRuneFilterTypes filter_type;
    public FilterRuneConditionParam[]? conditions;

    public bool IsEnableFilterType(eRuneFilterTypes type) => filter_type == type;

    public void Deserialize(string language, JSON_FilterRuneParam? json)
    {
        if (json == null) return;
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_FilterRuneParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        tab_name = json.tab_name;
        name = json.name;
        // The raw tab name serves as the shown one until localizeFields puts a translation in its
        // place.
        tab_display_name = json.tab_name;
        filter_type = (eRuneFilterTypes)json.filter_type;
        MasterRows.ToArray(ref conditions, json.cnds, (FilterRuneConditionParam condition, JSON_FilterRuneConditionParam row) =>
        {
            // Without this link PrefsKey of the condition could not reach the group's iname.
            condition.parent = this;
            condition.Deserialize(row);
        });
    }

    /// <summary>
    /// Makes only the ID of the tab name; the one for name is built on the spot in localizeFields.
    /// </summary>
    public void init()
    {
        localizedTabNameID = typeof(FilterRuneParam).GenerateLocalizedID(iname, "TABNAME");
    }

    /// <summary>
    /// Needs iname from Deserialize. It leaves tab_name untouched, so code that groups by the raw
    /// name is not affected by the language.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, typeof(FilterRuneParam).GenerateLocalizedID(iname, "NAME"));
        tab_display_name = MasterText.Get(language, localizedTabNameID);
        foreach (var condition in conditions ?? []) condition.localizeFields(language);
    }

    public static void Deserialize(string language, ref FilterRuneParam[]? ref_params, JSON_FilterRuneParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(language, row));

    public static void Deserialize(ref FilterRuneParam[]? ref_params, JSON_FilterRuneParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}

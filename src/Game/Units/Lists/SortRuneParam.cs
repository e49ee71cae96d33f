/*
 * Turns rows of rune sort settings into tabs that own their conditions. The static overloads fill
 * a whole array and call an instance overload for each row. With a language, the texts of the row
 * are copied first and then replaced by localized ones. Their ids are made from iname, so
 * localizeFields has to come after the row has been read.
 */
namespace VIDA;

/// <summary>A tab of ways to sort runes.</summary>
public partial class SortRuneParam
{
    public string localizedNameID;
    public string localizedTabNameID;
    public string iname;
    public string tab_name;
    public string name;
    public SortRuneConditionParam[]? conditions;

    public void Deserialize(string language, JSON_SortRuneParam? json)
    {
        if (json == null) return;
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_SortRuneParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        tab_name = json.tab_name;
        name = json.name;
        MasterRows.ToArray(ref conditions, json.cnds, (SortRuneConditionParam condition, JSON_SortRuneConditionParam row) =>
        {
            // The condition needs its tab for PrefsKey, which joins the tab's iname with its own
            // cnds_iname.
            condition.parent = this;
            condition.Deserialize(row);
        });
    }

    public void init()
    {
        localizedNameID = typeof(SortRuneParam).GenerateLocalizedID(iname, "NAME");
        localizedTabNameID = typeof(SortRuneParam).GenerateLocalizedID(iname, "TAB");
    }

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        tab_name = MasterText.Get(language, localizedTabNameID);
        // Conditions may still be null here, which counts as a tab without any.
        foreach (var condition in conditions ?? []) condition.localizeFields(language);
    }

    public static void Deserialize(string language, ref SortRuneParam[]? ref_params, JSON_SortRuneParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(language, row));

    public static void Deserialize(ref SortRuneParam[]? ref_params, JSON_SortRuneParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}

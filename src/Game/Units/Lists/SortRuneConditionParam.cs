/*
 * Holds one way to sort runes, filled from its row by Deserialize and then given its localized
 * name by localizeFields, which needs cnds_iname. SortRuneParam sets parent, and PrefsKey can't be
 * read before that.
 */
namespace VIDA;

public partial class SortRuneConditionParam
{
    public SortRuneParam parent;
    public string localizedNameID;
    public string cnds_iname;
    public string name;
    public eRuneSortType sort_type;

    public string PrefsKey => SortUtility.SortPrefs.MakeKey(parent.iname, cnds_iname);

    public void Deserialize(JSON_SortRuneConditionParam? json)
    {
        if (json == null) return;
        cnds_iname = json.cnds_iname;
        name = json.name;
        sort_type = (eRuneSortType)json.sort_type;
    }

    public void localizeFields(string language)
    {
        localizedNameID = typeof(SortRuneConditionParam).GenerateLocalizedID(cnds_iname, "NAME");
        name = MasterText.Get(language, localizedNameID);
    }
}

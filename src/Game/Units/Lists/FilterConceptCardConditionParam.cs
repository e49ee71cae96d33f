/*
 * Holds one switch of a card filter. The owning FilterConceptCardParam sets parent before reading
 * the row, and PrefsKey needs that parent.
 */
namespace VIDA;

public partial class FilterConceptCardConditionParam
{
    public FilterConceptCardParam parent;
    public string localizedNameID;
    public string cnds_iname;
    public string name;
    public int rarity;
    public EBirth birth;
    public string card_group;

    public string PrefsKey => FilterUtility.FilterPrefs.MakeKey(parent.iname, cnds_iname);

    public void Deserialize(JSON_FilterConceptCardConditionParam? json)
    {
        if (json == null) return;
        cnds_iname = json.cnds_iname;
        name = json.name;
        rarity = json.rarity;
        birth = (EBirth)json.birth;
        card_group = json.card_group;
    }

    public void localizeFields(string language)
    {
        // The ID contains the raw name, as in "A_B" for cnds_iname "A" and name "B", so it must be
        // built before the next line overwrites name.
        localizedNameID = typeof(FilterConceptCardConditionParam).GenerateLocalizedID(cnds_iname + "_" + name, "NAME");
        name = MasterText.Get(language, localizedNameID);
    }
}

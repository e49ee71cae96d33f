/*
 * Holds one switch of a rune filter, linked by parent to its FilterRuneParam, whose iname goes
 * into PrefsKey.
 */
namespace VIDA;

public partial class FilterRuneConditionParam
{
    public FilterRuneParam parent;
    public string localizedNameID;
    public string cnds_iname;
    public string name;
    public string display_name;
    public byte rarity;
    public byte slot_index;
    public byte set_eff;
    public byte evo_status;

    public string PrefsKey => FilterUtility.FilterPrefs.MakeKey(parent.iname, cnds_iname);

    public void Deserialize(JSON_FilterRuneConditionParam? json)
    {
        if (json == null) return;
        cnds_iname = json.cnds_iname;
        name = json.name;
        rarity = (byte)json.rarity;
        slot_index = (byte)json.slot_index;
        set_eff = (byte)json.set_eff;
        evo_status = (byte)json.evo_status;
    }

    public void localizeFields(string language)
    {
        localizedNameID = typeof(FilterRuneConditionParam).GenerateLocalizedID(cnds_iname, "NAME");
        // The text goes to display_name, and name keeps the raw value from the row. Without this
        // call display_name stays unset, as Deserialize does not fill it.
        display_name = MasterText.Get(language, localizedNameID);
    }
}

/*
 * Reads one kind of ground from its record and, if a language is given, replaces its name with the
 * text for that language. The record must come first, since the text's key is built from iname.
 */
namespace VIDA;

/// <summary>A kind of ground.</summary>
public partial class GeoParam
{
    public string localizedNameID;
    public string iname;
    public string name;
    public int cost;
    public bool DisableStopped;

    public bool Deserialize(string language, JSON_GeoParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_GeoParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        // At least 1, so that no ground is free: 0 and -2 both become 1, while 3 stays 3.
        cost = Math.Max(json.cost, 1);
        DisableStopped = json.stop != 0;
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(GeoParam).GenerateLocalizedID(iname, "NAME");
    }

    public void localizeFields(string language)
    {
        // Builds the key anew, as the lookup below depends on it.
        init();
        name = MasterText.Get(language, localizedNameID);
    }
}

/*
 * Holds one achievement, copied from the nested fields object of its JSON row; a null row returns
 * false and changes nothing, and AchievementID hands out the googleplay value.
 */
namespace VIDA;

/// <summary>An achievement on the platform's games service.</summary>
public partial class AchievementParam
{
    public int id;
    public string iname;
    public string ios;
    public string googleplay;

    public string AchievementID => googleplay;

    public bool Deserialize(JSON_AchievementParam? json)
    {
        if (json == null) return false;
        id = json.fields.id;
        iname = json.fields.iname;
        ios = json.fields.ios;
        googleplay = json.fields.googleplay;
        return true;
    }
}

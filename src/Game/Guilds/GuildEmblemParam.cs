/*
 * Fills an emblem's record from a row of master data; the dates go through MasterDate.Parse and
 * the rest is copied as it stands. A null row returns false and leaves the record alone.
 */
namespace VIDA;

/// <summary>A picture that guilds carry.</summary>
public partial class GuildEmblemParam
{
    public string localizedNameID;

    public bool Deserialize(JSON_GuildEmblemParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Name = json.name;
        ConditionsType = json.cnds_type;
        ConditionsValue = json.cnds_val;
        Image = json.image;
        StartAt = MasterDate.Parse(json.start_at, DateTime.MinValue);
        EndAt = MasterDate.Parse(json.end_at, DateTime.MinValue);
        return true;
    }
}

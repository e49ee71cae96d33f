/*
 * Copies the name and type of a mission from its JSON record; a null record returns false and
 * leaves the former values standing.
 */
namespace VIDA;

/// <summary>A mission of ranked matches.</summary>
public partial class VersusRankMissionParam
{
    public string IName { get; private set; }
    public RankMatchMissionType Type { get; private set; }

    public bool Deserialize(JSON_VersusRankMissionParam? json)
    {
        if (json == null) return false;
        IName = json.iname;
        Type = (RankMatchMissionType)json.type;
        return true;
    }
}

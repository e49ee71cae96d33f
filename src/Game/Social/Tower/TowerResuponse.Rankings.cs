/*
 * Turns a ranking reply into the two lists that the ranking screen reads, then passes the player's
 * own part on to another Deserialize.
 */
namespace VIDA;

// Who has climbed in the fewest turns, and who has lost the fewest units.
public partial class TowerResuponse
{
    public TowerRankParam[] SpdRank = [], TecRank = [];

    public sealed record TowerRankParam(string name, int lv, int rank, int score, UnitData? unit, string? selected_award);

    public void Deserialize(ReqTowerRank.JSON_TowerRankResponse? json)
    {
        if (json == null) return;
        // A list that the reply leaves out keeps its former lines, and an empty one clears them.
        if (json.speed != null) SpdRank = Array.ConvertAll(json.speed, Line);
        if (json.technical != null) TecRank = Array.ConvertAll(json.technical, Line);
        Deserialize(json.rank);
    }

    private static TowerRankParam Line(ReqTowerRank.JSON_TowerRankParam json) => new(json.name, json.lv, json.rank, json.score, FriendData.UnitOf(json.unit), json.selected_award);
}

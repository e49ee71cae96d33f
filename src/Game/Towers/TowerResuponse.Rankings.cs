namespace VIDA;

// Who has climbed in the fewest turns, and who has lost the fewest units.
public partial class TowerResuponse
{
    public TowerRankParam[] SpdRank = [], TecRank = [];

    /// <summary>The same for the floor that was asked about last, and what it has cost the player.</summary>
    public TowerRankParam[] FloorSpdRank = [], FloorTecRank = [];
    public TowerScore.ViewParam FloorScores = new();

    public sealed record TowerRankParam(string name, int lv, int rank, int score, UnitData? unit, string? selected_award, ViewGuildData? ViewGuild);

    public void Deserialize(ReqTowerRank.JSON_TowerRankResponse? json)
    {
        if (json == null) return;
        if (json.speed != null) SpdRank = Array.ConvertAll(json.speed, Line);
        if (json.technical != null) TecRank = Array.ConvertAll(json.technical, Line);
        Deserialize(json.rank);
    }

    public void OnFloorRanking(ReqTowerFloorRanking.Json_Response? json)
    {
        (FloorSpdRank, FloorTecRank, FloorScores) = (Array.ConvertAll(json?.speed ?? [], Line), Array.ConvertAll(json?.technical ?? [], Line), new());
        if (json?.score is not { } own) return;
        FloorScores = new()
        {
            TurnNum = own.turn_num, DiedNum = own.died_num, RetireNum = own.retire_num, RecoveryNum = own.recovery_num,
            FloorResetNum = own.reset_num, ChallengeNum = own.challenge_num, LoseNum = own.lose_num,
        };
    }

    private static TowerRankParam Line(ReqTowerRank.JSON_TowerRankParam json) =>
        new(json.name, json.lv, json.rank, json.score, FriendData.UnitOf(json.unit), json.selected_award, ViewGuildData.From(json.guild));
}

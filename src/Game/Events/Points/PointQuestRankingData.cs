namespace VIDA;

/// <summary>A player's place in an event, with the quest that has brought them the most.</summary>
public class PointQuestRankingData
{
    public string Name { get; private set; } = "";
    public int Lv { get; private set; }
    public UnitData? Unit { get; private set; }
    public string SelectedAward { get; private set; } = "";

    /// <summary>Below 1 for who has no place yet.</summary>
    public int Rank { get; private set; }
    public int Score { get; private set; }
    public string TargetQuest { get; private set; } = "";

    public bool Deserialize(JSON_PointQuestRankingData? json)
    {
        if (json is null) return false;
        Name = json.name;
        Lv = json.lv;
        SelectedAward = json.selected_award;
        Rank = json.rank;
        Score = json.score;
        TargetQuest = json.target_quest;
        Unit = FriendData.UnitOf(json.unit) ?? Unit;
        return true;
    }
}

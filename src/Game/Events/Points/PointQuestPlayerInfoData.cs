namespace VIDA;

/// <summary>How the player stands in an event, as everybody sees it.</summary>
public class PointQuestPlayerInfoData
{
    public string Name { get; private set; } = "";
    public int Level { get; private set; }
    public UnitData? Unit { get; private set; }
    public int TotalPoint { get; private set; }

    /// <summary>Below 1 for who has no place yet.</summary>
    public int Rank { get; set; }

    public bool Deserialize(JSON_PointQuestPlayerInfoData? json)
    {
        if (json is null) return false;
        Name = json.name;
        Level = json.lv;
        TotalPoint = json.total_point;
        Rank = json.rank;
        Unit = FriendData.UnitOf(json.unit);
        return true;
    }
}

/// <summary>How far the player or the guild is on the way to a reward.</summary>
public sealed record PointQuestRewardStatus(string Iname, PointQuestManager.RewardStatus Status)
{
    public bool IsAchievement => Status == PointQuestManager.RewardStatus.ACHIEVEMENT;
    public bool IsReceived => Status == PointQuestManager.RewardStatus.RECEIVED;

    public static PointQuestRewardStatus[] ListOf(JSON_PointQuestRewardStatusData[]? statuses) =>
        [.. (statuses ?? []).Where(static one => one is not null).Select(static one => new PointQuestRewardStatus(one.iname, (PointQuestManager.RewardStatus)one.status))];
}

/// <summary>The most that a battle of a quest has brought the player.</summary>
public sealed record PointQuestBestPoint(string QuestName, int BestPoint);

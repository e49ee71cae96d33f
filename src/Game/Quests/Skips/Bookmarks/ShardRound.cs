namespace VIDA;

/// <summary>The day's round for shards.</summary>
public static class ShardRound
{
    /// <summary>How many quests the player could skip now.</summary>
    public static int Waiting => GameManager.Instance.mQuests.Count(static quest => quest is { IsStoryAll: true, difficulty: QuestDifficulties.Elite } && quest.CanBeSkipped
        && quest.IsAvailable() && quest.CheckEnableChallange() && GameManager.Instance.Player.GetItemAmount(quest.ticket) > 0);
}

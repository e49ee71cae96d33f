namespace VIDA;

/// <summary>Marks the way to the day's round for shards while some of its quests can be skipped: their tries are gone at midnight.</summary>
public class ShardRound : Component, IGameParameter
{
    public GameObject Mark;

    /// <summary>How many quests the player could skip now.</summary>
    public static int Waiting => GameManager.Instance.mQuests.Count(static quest => quest is { IsStoryAll: true, difficulty: QuestDifficulties.Elite } && quest.CanBeSkipped
        && quest.IsAvailable() && quest.CheckEnableChallange() && GameManager.Instance.Player.GetItemAmount(quest.ticket) > 0);

    public void UpdateValue() => Mark.SetActive(Waiting > 0);
}

namespace VIDA;

/// <summary>A quest that a lent unit opens once it likes the player enough.</summary>
public class RentalQuestInfo(string questId, int point)
{
    private QuestParam? mQuest;

    public string QuestId { get; } = questId;

    /// <summary>The favour that unlocks the quest.</summary>
    public int Point { get; } = point;
    public QuestParam? Quest => mQuest ??= string.IsNullOrEmpty(QuestId) ? null : GameManager.GetInstanceIfInitialized()?.FindQuest(QuestId);
}

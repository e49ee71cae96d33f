namespace VIDA;

// Where a first victory leads.
public partial class QuestParam
{
    /// <summary>The player has just won it for the first time.</summary>
    public bool IsNewlyWon => iname == GlobalVars.LastPlayedQuest && IsPlayQuestFirstClear(this, GlobalVars.LastQuestState);

    /// <summary>The next one to win in its chapter or, after the last of those, where the story goes on.</summary>
    public QuestParam? FindNext() =>
        Array.Find(Hub.Player.AvailableQuests, other => other.ChapterID == ChapterID && other.difficulty == difficulty && IsToWin(other) && other.CanEnter())
        ?? (IsStory && difficulty == QuestDifficulties.Normal && FlowNode_SelectLatestChapter.FindLatestQuest() is { } onwards && IsToWin(onwards) ? onwards : null);

    private static bool IsToWin(QuestParam quest) => quest is { IsScenario: false, state: not QuestStates.Cleared };
}

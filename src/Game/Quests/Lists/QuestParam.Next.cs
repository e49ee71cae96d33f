namespace VIDA;

// Where a first victory leads.
public partial class QuestParam
{
    private const double FarthestReach = 1.5;

    /// <summary>The player has just won it for the first time.</summary>
    public bool IsNewlyWon => iname == GlobalVars.LastPlayedQuest && IsPlayQuestFirstClear(this, GlobalVars.LastQuestState);

    /// <summary>The last battle was lost here.</summary>
    public bool IsNewlyLost => iname == GlobalVars.LastPlayedQuest && GlobalVars.LastQuestResult == BattleCore.QuestResult.Lose;

    /// <summary>The next one to win in its chapter or, after the last of those, where the story goes on.</summary>
    public QuestParam? FindNext() =>
        Array.Find(Hub.Player.AvailableQuests, other => other.ChapterID == ChapterID && other.difficulty == difficulty && IsToWin(other) && other.CanEnter() && other.IsWithinReach)
        ?? (IsStory && difficulty == QuestDifficulties.Normal && FlowNode_SelectLatestChapter.FindLatestQuest() is { } onwards && IsToWin(onwards) ? onwards : null);

    /// <summary>Beside the story, the steps from one quest to the next can be too high: those that are won already then do a crew more good.</summary>
    public bool IsWithinReach => IsStory || lv <= FarthestReach * CrewLevel;

    /// <summary>The ticket for a summon that a dark star still pays where the crew is so far above the quest that nobody falls.</summary>
    public ItemParam? SureTicket => 2 * lv > CrewLevel ? null : (bonusObjective ?? []).Index()
        .Where(star => star.Item.Type == EMissionType.NoDeath && !IsMissionClear(star.Index)).Select(static star => Hub.MasterParam.GetItemParam(star.Item.item, false))
        .FirstOrDefault(item => item is { type: EItemType.Ticket } && item.iname != ticket);

    /// <summary>That of the best four.</summary>
    private static double CrewLevel => Hub.Player.Units!.Select(static unit => unit.Lv).OrderDescending().Take(4).Average();

    private static bool IsToWin(QuestParam quest) => quest is { IsScenario: false, state: not QuestStates.Cleared };
}

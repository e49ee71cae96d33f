/*
 * Keeps the progress of each quest and the list of those that can be played now. Quest objects
 * come from Hub and hold their own state, daily counts and mission flags, which the methods here
 * change in place. The available list is cached: a change that may open or close quests has to
 * call SetQuestListDirty, and the next reading of AvailableQuests filters again. Opened archives
 * are kept apart, each with its own end.
 */
namespace VIDA;

// What the player has done in quests.
public partial class PlayerData
{
    private readonly List<QuestParam> mAvailableQuests = [];
    /// <summary>
    /// True from the start, so the first reading fills the list.
    /// </summary>
    private bool mQuestListDirty = true;
    internal List<OpenedQuestArchive> mQuestArchives = [];

    public long QuestArchivesFreeEndTime;

    /// <summary>Quests whose conditions hold. Found anew only after something changed.</summary>
    public QuestParam[] AvailableQuests
    {
        get
        {
            if (mQuestListDirty)
            {
                // Lowered before the search, so a quest condition that itself reads this property
                // does not start the search again.
                mQuestListDirty = false;
                mAvailableQuests.Clear();
                mAvailableQuests.AddRange(Hub.Quests.Where(quest => quest.IsQuestCondition()));
            }
            // A fresh array each time, so callers cannot disturb the cache; in a loop it is
            // cheaper to fetch it once.
            return [.. mAvailableQuests];
        }
    }

    public List<OpenedQuestArchive> OpenedQuestArchives => mQuestArchives;
    public bool CanOpenArchiveForFree => QuestArchivesFreeEndTime < Network.GetServerTime();

    public bool IsQuestAvailable(string questID) => IsQuestAvailable(Hub.FindQuest(questID));

    /// <summary>
    /// The date is asked at each call, because time passing does not mark the cached list as dirty.
    /// </summary>
    public bool IsQuestAvailable(QuestParam? param) => param != null && param.IsDateUnlock() && AvailableQuests.Contains(param);

    public bool IsQuestCleared(string questID) => Hub.FindQuest(questID) is { state: QuestStates.Cleared };

    public QuestParam[] GetClearedQuests() => Array.FindAll(Hub.Quests, quest => quest.state == QuestStates.Cleared);

    public void SetQuestListDirty() => mQuestListDirty = true;

    public void SetQuestState(string name, QuestStates state)
    {
        if (Hub.FindQuest(name) is not { } quest) return;
        quest.state = state;
        SetQuestListDirty();
    }

    /// <summary>
    /// Only a new quest moves on, so a cleared one is never set back to challenged.
    /// </summary>
    public void MarkQuestChallenged(string name)
    {
        if (Hub.FindQuest(name) is { state: QuestStates.New }) SetQuestState(name, QuestStates.Challenged);
    }

    public void MarkQuestCleared(string name) => SetQuestState(name, QuestStates.Cleared);

    public void ResetQuestStates()
    {
        // Sets the states directly and marks the list once, instead of once per quest through
        // SetQuestState.
        foreach (var quest in Hub.Quests) quest.state = QuestStates.New;
        SetQuestListDirty();
    }

    /// <summary>A new day: what may be played so often a day may be played again.</summary>
    public void ResetQuestChallenges()
    {
        // A quest whose dayReset is 0 or less keeps its count.
        foreach (var quest in Hub.Quests)
            if (IsResetToday(quest)) quest.dailyCount = 0;
        SetQuestListDirty();
    }

    /// <summary>
    /// dailyReset is a counter of its own, so ResetQuestChallenges leaves it alone.
    /// </summary>
    public void ResetQuestChallengeResets()
    {
        foreach (var quest in Hub.Quests)
            if (IsResetToday(quest)) quest.dailyReset = 0;
        SetQuestListDirty();
    }

    /// <summary>
    /// Packs the missions into bits, the first lowest: true, false, true gives 1 + 4 = 5. Null
    /// gives 0 and changes nothing. An int has room for 32 missions, beyond which the shift would
    /// start over at bit 0.
    /// </summary>
    public void SetQuestMissionFlags(string name, bool[]? missions)
    {
        int bits = 0;
        for (int i = 0; i < (missions?.Length ?? 0); i++)
            if (missions![i]) bits |= 1 << i;
        SetQuestMissionFlags(name, bits);
    }

    public void SetQuestMissionFlags(string name, int missions)
    {
        // Flags are only ever added here: 2 from before and 5 now make 7, so a worse run takes no
        // mission away.
        if (Hub.FindQuest(name) is { } quest) quest.clear_missions |= missions;
    }

    public void SetQuestChallengeNumDaily(string name, int num) => Hub.FindQuest(name)?.SetChallangeCount(num);

    /// <summary>
    /// The quest's chapter counts the try as well, so a limit on either sees it.
    /// </summary>
    public void IncrementQuestChallangeNumDaily(string name)
    {
        if (Hub.FindQuest(name) is not { } quest) return;
        SetQuestChallengeNumDaily(name, quest.GetChallangeCount() + 1);
        quest.Chapter?.IncrementChallangeCount();
    }

    /// <summary>Rounds of the quest that repeats count as tries when the crew sets out for them.</summary>
    public void CountRepeats(int rounds)
    {
        string quest = AutoRepeatQuestProgress.QuestIname;
        // One at a time, so that 3 rounds add 3 to the quest and 3 to its chapter; the extra story
        // counter below takes them in one sum.
        for (int i = 0; i < rounds; i++) IncrementQuestChallangeNumDaily(quest);
        if (Hub.FindQuest(quest)?.IsStoryExtra == true) StoryExChallengeCount.Count(rounds);
    }

    /// <summary>
    /// Null and empty entries count as met, but an ID that Hub does not know counts as not cleared
    /// and fails the whole condition.
    /// </summary>
    public bool IsClearUnclockConditions_Quest(string[]? quest_inames) =>
        quest_inames == null || quest_inames.All(quest => string.IsNullOrEmpty(quest) || IsQuestCleared(quest));

    /// <summary>Where the world map opens: the first story quest that is still to do, or the last one.</summary>
    public QuestParam? FindLastStoryQuest()
    {
        string last = PlayerPrefsUtility.GetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID);
        // The part of the story chosen last narrows the search. An unknown quest or a negative
        // part becomes 0, which lets every part through.
        int part = Math.Max(Hub.FindQuest(last)?.Chapter?.sectionParam?.storyPart ?? 0, 0);
        var quests = AvailableQuests.Where(quest =>
            quest.IsStory && (part == 0 || quest.Chapter?.sectionParam is not { } section || section.storyPart == part)).ToList();
        int first = quests.FindIndex(quest => !string.IsNullOrEmpty(quest.ChapterID));
        // No quest here belongs to a chapter. Past this line the list has at least one entry,
        // which quests[^1] below relies on.
        if (first < 0) return null;
        return quests.Skip(first + 1).FirstOrDefault(quest => quest.state != QuestStates.Cleared) ?? quests[^1];
    }

    public bool IsQuestArchiveOpenByArea(string area_iname) => Hub.FindArchiveByArea(area_iname) is { } archive && IsQuestArchiveOpen(archive.iname);

    public bool IsQuestArchiveOpen(string? iname) => GetOpenedQuestArchive(iname) != null;

    /// <summary>Of several entries, only the first counts.</summary>
    public OpenedQuestArchive? GetOpenedQuestArchive(string? iname) => string.IsNullOrEmpty(iname)
        ? null
        : mQuestArchives.Find(archive => archive.iname == iname) is { } found && found.end_at > TimeManager.ServerTime ? found : null;

    // A quest without a period is renewed with each day.
    private static bool IsResetToday(QuestParam quest) =>
        quest.dayReset > 0 && (quest.end == quest.start || quest.dayReset >= TimeManager.FromUnixTime(quest.end - quest.start).Day);
}

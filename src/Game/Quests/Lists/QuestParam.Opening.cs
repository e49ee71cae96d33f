namespace VIDA;

/// <summary>When a quest opens, and what must be done before.</summary>
public partial class QuestParam
{
    private static bool IsBeginnerPlayer => GameManager.Instance.Player.IsBeginner();

    public bool IsDateUnlock(long serverTime = -1)
    {
        if (IsGenesis) return GameManager.Instance.MasterParam.GetGenesisParam() is { } genesis && genesis.IsWithinPeriod();
        if (IsPointQuest && !DragonGodParam.IsChallengePeriod()) return false; // while it runs, only its own quests are open
        if (IsBeginner && !IsBeginnerPlayer) return false;
        return IsJigen ? start <= OrNow(serverTime) && OrNow(serverTime) < end : !hidden;
    }

    public bool IsReplayDateUnlock(long serverTime = -1) => !replayLimit || IsDateUnlock(serverTime);

    public bool IsQuestCondition() => !(IsBeginner && !IsBeginnerPlayer) && Unfinished().Count == 0;

    public List<QuestParam>? DetectNotClearConditionQuests() => cond_quests is null || IsBeginner && !IsBeginnerPlayer ? null : Unfinished();

    /// <summary>The names of the quests that must be won before, a line each. Elite quests say so, since their names are those of the story's.</summary>
    public string NamesBefore => string.Join('\n', (DetectNotClearConditionQuests() ?? []).Select(static quest =>
        quest.difficulty == QuestDifficulties.Normal ? quest.name : $"{quest.name} · {GuildTrophyObjective.GetQuestDifficultName(quest.difficulty)}"));

    /// <summary>What whoever can't play it is told: that its days are others, or what comes first.</summary>
    /// <param name="otherwise">Key of the text for all other reasons.</param>
    public string WhyClosed(string otherwise = "sys.DISABLE_QUEST_CHALLENGE") => !IsDateUnlock() ? LocalizedText.Get("sys.DISABLE_QUEST_DATE_UNLOCK")
        : NamesBefore is { Length: > 0 } before ? LocalizedText.Get("sys.EVENT_MAP_LOCKED", before) : LocalizedText.Get(otherwise);

    public bool IsTargetOfConditionQuests(QuestParam? quest) => IsTargetOfConditionQuests(quest?.iname);
    public bool IsTargetOfConditionQuests(string? quest_iname) => !string.IsNullOrEmpty(quest_iname) && cond_quests?.Contains(quest_iname) == true;

    public bool IsAvailable() => GameManager.Instance.Player.IsQuestAvailable(iname);

    public bool IsOpenUnitHave() => string.IsNullOrEmpty(OpenUnit) || GameManager.Instance.Player.FindUnitDataByUnitID(OpenUnit) is not null;

    public bool IsCharacterQuest() => type == QuestTypes.Character && world == "WD_CHARA";

    /// <summary>Whether nothing is missing that a listed quest may ask for: its key, a strong crew, or somebody's company.</summary>
    public bool CanEnter() => !(IsKeyQuest && !IsKeyUnlock()) && !(IsCombatPowerQuest && !UnLockCombatPowerQuest()) && !(IsStoryExtra && !IsOpenUnitHave());

    /// <summary>The first new quest that waited for this one.</summary>
    public static QuestParam? GetOpenNewQuest(QuestParam? quest, IEnumerable<QuestParam>? available_quests) => quest is null
        ? null
        : available_quests?.FirstOrDefault(other => other.state == QuestStates.New && other.IsTargetOfConditionQuests(quest));

    public static QuestParam? GetLatestAvailableNewQuest(QuestParam? last_quest, QuestStates last_quest_state, IEnumerable<QuestParam>? available_quests) =>
        IsPlayQuestFirstClear(last_quest, last_quest_state) ? GetOpenNewQuest(last_quest, available_quests) : null;

    public static bool IsPlayQuestFirstClear(QuestParam? quest, QuestStates state) => quest is { state: QuestStates.Cleared } && state != QuestStates.Cleared;

    // Quests that no longer exist ask for nothing.
    private List<QuestParam> Unfinished() => [.. (cond_quests ?? []).Select(GameManager.Instance.FindQuest).OfType<QuestParam>()
        .Where(static quest => quest.state != QuestStates.Cleared)];
}

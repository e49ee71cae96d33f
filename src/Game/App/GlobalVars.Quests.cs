/*
 * Holds the quest, chapter and event that the player chose, and how the last quest ended. Marked
 * GlobalVar fields return to their defaults at a reset and the others carry over, so a new value
 * that must not outlive a login needs the attribute and has to be a public field.
 */
namespace VIDA;

// Quest, story and event selection.
public static partial class GlobalVars
{
    [ResetOnLogin] public static GlobalVar<int> SelectedStoryPart = new();
    [ResetOnLogin] public static GlobalVar<string?> HomeBgSection = new();
    public static QuestTypes QuestType;
    public static QuestDifficulties QuestDifficulty;
    [ResetOnLogin] public static List<QuestDifficulties> GenesisAvailableDifficulties = [];
    [ResetOnLogin] public static GlobalVar<string?> LastPlayedQuest = new();
    [ResetOnLogin] public static GlobalVar<QuestStates> LastQuestState = new();
    /// <summary>
    /// Without a default of its own, it resets to the enum value 0.
    /// </summary>
    [ResetOnLogin] public static GlobalVar<BattleCore.QuestResult> LastQuestResult = new();
    public static EventBoardParam? SelectedEventBoardParam;
    [ResetOnLogin] public static GlobalVar<string?> ReplaySelectedChapter = new();
    [ResetOnLogin] public static GlobalVar<string?> ReplaySelectedSection = new();
    [ResetOnLogin] public static GlobalVar<string?> ReplaySelectedQuestID = new();
    [ResetOnLogin] public static GlobalVar<string?> ReplaySelectedNextQuestID = new();
    public static string? SelectedTowerID;
    public static string? SelectedFloorID;
    /// <summary>
    /// Starts at EventQuest, the value 0, so that also stands for no request yet.
    /// </summary>
    public static EventQuestListType ReqEventPageListType;
    public static bool KeyQuestTimeOver;
    public static RankingQuestParam? SelectedRankingQuestParam;
    public static bool RankingQuestSelected;
    public static bool AllBeginnerQuestCompleted;
    public static bool RestoreBeginnerQuest;
    public static bool IsSkipQuestDemo;
    [ResetOnLogin] public static GlobalVar<string?> SelectedPointQuestArea = new();
    public static string? CommonMaterialQuestItemID;
    /// <summary>
    /// Starts as true and returns to true, so the request is needed again after a reset.
    /// </summary>
    [ResetOnLogin] public static GlobalVar<bool> IsNeedRequestBtlCom = new(true);
    /// <summary>
    /// Not a GlobalVar, so the reset takes its value type branch and writes false; an initial value
    /// given here would be ignored by it.
    /// </summary>
    [ResetOnLogin] public static bool IsInvalidSkillRequested;
}

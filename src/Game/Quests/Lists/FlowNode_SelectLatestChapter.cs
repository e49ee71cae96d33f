namespace VIDA;

/// <summary>Chooses the chapter that the quest list opens with.</summary>
[NodeType("System/Quest/SelectLatestChapter", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_SelectLatestChapter : FlowNode
{
    public const int DEFSTARTSECTION = 1;

    private static readonly string[] DailyChapters = ["AR_SUN", "AR_MON", "AR_TUE", "AR_WED", "AR_THU", "AR_FRI", "AR_SAT"];

    public SelectModes Selection;

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        switch (Selection)
        {
            case SelectModes.Latest: SelectLatestChapter(); break;
            case SelectModes.DailyChapter: Select(SectionParam.DAILY_SECTION_INAME, DailyChapters[(int)TimeManager.FromUnixTime(Network.GetServerTime()).DayOfWeek]); break;
            case SelectModes.DailySection: Select(EventSection(), ""); break;
            case SelectModes.CharacterQuestSection: Select("WD_CHARA", ""); break;
            case SelectModes.LatestStory1: SelectLatestChapterOfPart(1); break;
            case SelectModes.LatestStory2: SelectLatestChapterOfPart(2); break;
            case SelectModes.LatestInterlude: SelectLatestChapterOfPart(100); break;
            default: return;
        }
        ActivateOutputLinks(100);
    }

    public static void SelectLatestChapter()
    {
        if (FindLatestQuest() is { } quest) SelectChapterOf(quest);
    }

    /// <summary>Where the story goes on: in the part played last while that is unfinished, else in the first other that isn't finished.</summary>
    public static QuestParam? FindLatestQuest()
    {
        var last = Hub.FindQuest(PlayerPrefsUtility.GetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID));
        int part = last?.Chapter?.sectionParam?.storyPart is >= 1 and var found && last.IsQuestCondition() ? found : DEFSTARTSECTION;
        var quest = GetLastChapterQuest(part);
        if (quest is not { state: QuestStates.Cleared }) return quest;
        return Hub.mWorlds.Select(static section => section.storyPart).Where(other => other >= 1 && other != part).Distinct().Order()
            .Select(GetLastChapterQuest).FirstOrDefault(static next => next is { state: not QuestStates.Cleared }) ?? quest;
    }

    public static void SelectLatestChapterOfPart(int part)
    {
        if (GetLastChapterQuest(part) is { } quest) SelectChapterOf(quest);
    }

    /// <summary>The first story quest still to be done in a part, or the last one of it.</summary>
    public static QuestParam? GetLastChapterQuest(int storyPart)
    {
        var story = Hub.mQuests.FindAll(quest => quest.IsStory && (storyPart < 1 || quest.Chapter?.sectionParam is not { } section || section.storyPart == storyPart));
        return story.Find(static quest => quest.state != QuestStates.Cleared) ?? story.LastOrDefault();
    }

    private static void SelectChapterOf(QuestParam quest)
    {
        if (Hub.mAreas.Find(area => area.iname == quest.ChapterID) is not { } chapter) return;
        Select(chapter.section, quest.ChapterID);
        if (chapter.sectionParam is { } section) GlobalVars.SelectedStoryPart.Set(section.storyPart);
        GlobalVars.SelectedQuestID = null;
    }

    private static void Select(string section, string chapter)
    {
        GlobalVars.SelectedSection.Set(section);
        GlobalVars.SelectedChapter.Set(chapter);
    }

    private static string EventSection() => GlobalVars.ReqEventPageListType switch
    {
        GlobalVars.EventQuestListType.Seiseki => SectionParam.SEISEKI_SECTION_INAME,
        GlobalVars.EventQuestListType.Babel => SectionParam.BABEL_SECTION_INAME,
        _ => SectionParam.DAILY_SECTION_INAME,
    };

    public enum SelectModes
    {
        Latest = 0,
        DailyChapter = 1,
        DailySection = 2,
        CharacterQuestSection = 3,
        LatestStory1 = 10,
        LatestStory2 = 11,
        LatestInterlude = 12,
    }
}

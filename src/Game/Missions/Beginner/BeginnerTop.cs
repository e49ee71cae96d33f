namespace VIDA;

/// <summary>For new players: tips to read on one tab, quests to practise on the other.</summary>
[Pin(PIN_START, "Start", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 2)]
[Pin(PIN_TIPS, "Open Tab Basic", PinTypes.Input, 3)]
[Pin(PIN_PRACTICE, "Open Tab Practice", PinTypes.Input, 4)]
[Pin(5, "Open Tab Banner", PinTypes.Input, 5)]
[Pin(PIN_SELECT_TIPS, "Select Tips", PinTypes.Input, 10)]
[Pin(PIN_SELECT_PRACTICE, "Select Practice", PinTypes.Input, 11)]
[Pin(12, "Select Banner", PinTypes.Input, 12)]
[Pin(PIN_RESET, "Reset Status", PinTypes.Input, 100)]
[Pin(PIN_TIPS_DETAIL, "Tips Detail", PinTypes.Output, 10000)]
[Pin(PIN_GOTO_QUEST, "Go To Quest", PinTypes.Output, 10001)]
public class BeginnerTop : Screen
{
    public const int PIN_START = 1, PIN_REFRESH = 2, PIN_TIPS = 3, PIN_PRACTICE = 4, PIN_SELECT_TIPS = 10, PIN_SELECT_PRACTICE = 11, PIN_RESET = 100, PIN_TIPS_DETAIL = 10000, PIN_GOTO_QUEST = 10001;

    public Toggle? ToggleTips, TogglePractice;
    public GameObject? BadgeTips, BadgePractice, BasicPanel, PracticePanel;
    public Transform? BasicHolder, PracticeHolder;
    public TipsItem? BasicTemplate;
    public TipsQuestItem? PracticeTemplate;

    /// <summary>A row above the others, for a lesson that isn't one of the beginners' quests.</summary>
    public TipsQuestItem? Lesson;
    public string LessonQuest = "";

    private List<TipsItem> mTipsItems = [];
    private TabType mCurrentTabType;

    public enum TabType { Basic, Practice, Banners }

    internal static bool HasUnreadTips => Array.Exists(Hub.MasterParam.Tips ?? [], static tip => !tip.hide && !Hub.mTips.Contains(tip.iname));
    internal static bool HasOpenPractice => PracticeQuests.Any(static quest => quest.state != QuestStates.Cleared);

    private static IEnumerable<QuestParam> PracticeQuests => Hub.Player.AvailableQuests.Where(static quest => quest.type == QuestTypes.Beginner && quest.IsDateUnlock());
    private static SerializeValueList? Pressed => FlowNode_ButtonEvent.currentValue as SerializeValueList;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_START:
                PlayerPrefsUtility.SetInt("BEGINNER_TOP_HAS_VISITED", 1);
                Network.RequestAPI(new ReqGetTipsAlreadyRead(OnTipsAnswer));
                break;
            case PIN_REFRESH when mCurrentTabType == TabType.Basic: RefreshTips(); break;
            case PIN_TIPS: OpenTab(TabType.Basic); break;
            case PIN_PRACTICE: OpenTab(TabType.Practice); break;
            case PIN_SELECT_TIPS when Chosen<TipsParam>() is { } tip:
                GlobalVars.SelectTips = tip.iname;
                Fire(PIN_TIPS_DETAIL);
                break;
            case PIN_SELECT_PRACTICE when !GlobalVars.RestoreBeginnerQuest && Chosen<QuestParam>() is { } quest:
                (GlobalVars.SelectedQuestID, GlobalVars.RestoreBeginnerQuest) = (quest.iname, true);
                Fire(PIN_GOTO_QUEST);
                break;
            case 12: MissionLinks.Open(Pressed?.GetString("url")); break;
            case PIN_RESET: GlobalVars.RestoreBeginnerQuest = false; break;
        }
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(BasicTemplate, false);
        GameUtility.SetGameObjectActive(PracticeTemplate, false);
        GlobalVars.SelectTips = null;
    }

    protected override void OnDestroy() => GlobalVars.SelectTips = null;

    private static T? Chosen<T>() where T : class => Pressed?.GetGameObject("item") is { } item ? DataSource.FindDataOfClass<T>(item, null) : null;

    private void OnTipsAnswer(WWWResult www)
    {
        var taken = Answer.Take<Json_Tips>(www, static body =>
        {
            if (body.tips is { } read) Hub.mTips = [.. read];
        });
        if (taken is null || !this) return;
        BuildRows();
        OpenTab(GlobalVars.RestoreBeginnerQuest ? TabType.Practice : TabType.Basic);
        GlobalVars.RestoreBeginnerQuest = false;
    }

    private void BuildRows()
    {
        mTipsItems = BasicTemplate.Repeat((Hub.MasterParam.Tips ?? []).OrderBy(static tip => tip.order), into: BasicHolder);
        RefreshTips();
        PracticeTemplate.Repeat(PracticeQuests, Fill, PracticeHolder);
        if (Lesson && Hub.FindQuest(LessonQuest) is { } lesson)
        {
            DataSource.Bind(Lesson!.GameObject, lesson);
            Fill(Lesson, lesson);
            GameParameter.UpdateAll(Lesson.GameObject);
        }
        GameUtility.SetGameObjectActive(BadgePractice, HasOpenPractice);

        static void Fill(TipsQuestItem row, QuestParam quest)
        {
            (row.Title, row.Name, row.IsCompleted) = (quest.title, quest.name, quest.state == QuestStates.Cleared);
            row.UpdateContent();
        }
    }

    private void RefreshTips()
    {
        foreach (var row in mTipsItems)
        {
            var tip = DataSource.FindDataOfClass<TipsParam>(row.GameObject, null)!;
            row.IsCompleted = Hub.mTips.Contains(tip.iname);
            row.IsHidden = tip.hide && !row.IsCompleted;
            row.Title = row.IsHidden ? tip.cond_text : tip.title;
            row.UpdateContent();
        }
        GameUtility.SetGameObjectActive(BadgeTips, HasUnreadTips);
    }

    private void OpenTab(TabType tab)
    {
        mCurrentTabType = tab;
        (tab == TabType.Basic ? ToggleTips : TogglePractice).OrNull()?.IsOn = true;
        GameUtility.SetGameObjectActive(BasicPanel, tab == TabType.Basic);
        GameUtility.SetGameObjectActive(PracticePanel, tab == TabType.Practice);
    }
}

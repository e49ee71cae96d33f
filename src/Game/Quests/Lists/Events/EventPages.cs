using ListType = VIDA.GlobalVars.EventQuestListType;

namespace VIDA;

/// <summary>The room of event quests shows one of three pages: chapters, archives, or the quests of one chapter.</summary>
[Pin(PinOpen, "Open where the player was led", PinTypes.Input, 0)]
[Pin(PinTurn, "The page asked for", PinTypes.Input, 1)]
[Pin(PinQuests, "The chosen chapter", PinTypes.Input, 2)]
[Pin(PinBack, "Back", PinTypes.Input, 3)]
[Pin(PinNear, "What is near by", PinTypes.Input, 4)]
[Pin(PinRanked, "What is ranked", PinTypes.Input, 5)]
[Pin(PinFresh, "What is open by now", PinTypes.Input, 6)]
[Pin(PinNewDay, "A new day", PinTypes.Output, 101)]
[Pin(PinLeft, "Left", PinTypes.Output, 100)]
public class EventPages : DayScreen
{
    public const int PinOpen = 0, PinTurn = 1, PinQuests = 2, PinBack = 3, PinNear = 4, PinRanked = 5, PinFresh = 6, PinLeft = 100, PinNewDay = 101;
    private const string ShowChapter = "SHOW_CHAPTER";

    public GameObject Front, ChapterPage, QuestPage;

    /// <summary>When chapters come and go: the plan of the whole week belongs to its own page, the short list to the others.</summary>
    public GameObject Week, Days;
    public EventQuestList Chapters;
    public QuestArchiveListWindow Archives;
    public QuestListV2 Quests;

    /// <summary>Opens the chapter's own page, if it has one.</summary>
    public WebHelpButton? Tips;

    /// <summary>A tab for each of <see cref="TabPages"/>.</summary>
    public Toggle[] Tabs = [];
    public ListType[] TabPages = [];

    /// <summary>The tabs for quests that depend on where the player is, and for those that are ranked now.</summary>
    public Toggle? Near, Ranked;

    /// <summary>Tells above the quests which chapter they belong to.</summary>
    public ChapterCard? About;

    /// <summary>The page of ranked quests, which come from many chapters.</summary>
    private static bool IsRanked => GlobalVars.ReqEventPageListType == ListType.RankingQuest;

    private static ChapterParam? Chosen => GameManager.Instance.FindArea(GlobalVars.SelectedChapter);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PinOpen: Open(); break;
            case PinTurn: ShowFront(EventQuestList.PinPageAskedFor); break;
            case PinQuests: ShowQuests(); break;
            case PinNear: ShowFront(EventQuestList.PinNearBy); break;
            case PinRanked: ShowRanked(); break;
            case PinFresh when !Front.Active: break; // whoever has chosen a chapter is told when he sets out
            case PinFresh when Archives.GameObject.Active: Archives.Activated(QuestArchiveListWindow.INPUT_PIN_REFRESH); break;
            case PinFresh: Chapters.Activated(EventQuestList.PinRefreshInPlace); break;
            case PinBack when IsRanked:
                GlobalVars.ReqEventPageListType = ListType.DailyAndEnhance;
                ShowFront(EventQuestList.PinPageAskedFor);
                break;
            case PinBack when QuestPage.Active || Chosen is { children.Count: > 0 }: ShowFront(EventQuestList.PinBack); break;
            case PinBack:
                GlobalVars.SelectedSection.Set(null);
                Fire(PinLeft);
                break;
        }
    }

    protected override void BeginDay() => Fire(PinNewDay);

    private void Open()
    {
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        if (GlobalVars.RankingQuestSelected)
        {
            ShowRanked(); // back from one of them
            return;
        }
        if (GlobalVars.SelectedSection.Get() is not (SectionParam.DAILY_SECTION_INAME or SectionParam.SEISEKI_SECTION_INAME or SectionParam.BABEL_SECTION_INAME))
        {
            QuestParam.GotoEventListChapter();
            GlobalVars.ReqEventPageListType = ListType.DailyAndEnhance;
        }
        Chapters.TakeSelection();
        if (FlowNode_Variable.Get(ShowChapter) == "0" && Chosen is { children.Count: 0 }) ShowQuests();
        else ShowFront(EventQuestList.PinPageAskedFor);
    }

    private void ShowRanked()
    {
        GlobalVars.SelectedChapter.Set("");
        GlobalVars.ReqEventPageListType = ListType.RankingQuest;
        Chapters.Activated(EventQuestList.PinRanking);
    }

    private void ShowFront(int pin)
    {
        bool isNear = pin == EventQuestList.PinNearBy || (pin == EventQuestList.PinBack && Chosen?.IsGpsQuest() == true);
        bool isArchive = !isNear && GlobalVars.ReqEventPageListType == ListType.EventQuestArchive;
        FlowNode_Variable.Set(ShowChapter, "1");
        QuestPage.SetActive(false);
        Ranked.OrNull()?.GameObject.SetActive(GameManager.Instance.AvailableRankingQuesstParams.Count > 0);
        Front.SetActive(true);
        ChapterPage.SetActive(!isArchive);
        Archives.GameObject.SetActive(isArchive);
        Week.SetActive(!isNear && GlobalVars.ReqEventPageListType == ListType.EventQuest);
        Days.SetActive(!Week.Active);
        if ((isNear ? Near : Tabs.ElementAtOrDefault(Array.IndexOf(TabPages, GlobalVars.ReqEventPageListType))) is { } tab) tab.IsOn = true;
        if (isArchive) Archives.Activated(QuestArchiveListWindow.INPUT_PIN_REFRESH);
        else Chapters.Activated(pin);
    }

    private void ShowQuests()
    {
        FlowNode_Variable.Set(ShowChapter, "0");
        Front.SetActive(false);
        QuestPage.SetActive(true);
        DataSource.Bind(QuestPage, Chosen);
        GlobalVars.RankingQuestSelected = IsRanked;
        Quests.Activated(QuestListV2.PIN_IN_NORMAL);
        if (!QuestPage.Active) return; // there was nothing to play
        GameUtility.SetGameObjectActive(Tips, Quests.GetHelpURL(out _, out _));
        if (IsRanked && About) About!.Show(LocalizedText.Get("sys.QUESTTYPE_RANKING"), LocalizedText.Get("sys.RANKING_ABOUT"));
        GameParameter.UpdateAll(QuestPage);
        Quests.CheckChapterState();
    }
}

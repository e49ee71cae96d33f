namespace VIDA;

/// <summary>Says which list lies over the world map: the sections, the chapters of one, or the quests of a chapter.</summary>
[Pin(10, "初期化", PinTypes.Input, 10)]
[Pin(20, "「章」 表示", PinTypes.Input, 20)]
[Pin(30, "「幕」 表示", PinTypes.Input, 30)]
[Pin(40, "「クエスト」 表示", PinTypes.Input, 40)]
[Pin(100, "「部」選択UIを表示するべき", PinTypes.Output, 100)]
[Pin(110, "「幕」を表示するべき", PinTypes.Output, 110)]
[Pin(120, "「クエスト」を表示するべき", PinTypes.Output, 120)]
public class WorldMapManager : Screen
{
    private const string ShowChapter = "SHOW_CHAPTER";

    private static WorldMapManager? mInstance;

    public GameObject? mSectionList, mChapterList, mQuestSelector;

    public enum eViewType
    {
        None = 0,
        Section = 1,
        Chapter = 2,
        Quest = 3,
    }

    public static WorldMapManager? Instance => mInstance.OrNull();

    public eViewType CurrentViewType { get; private set; }
    public GameObject? SectionList => mSectionList;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case 10:
                Init();
                break;
            case 20:
                Disp_SectionList();
                break;
            case 30:
                Disp_ChapterList();
                Fire(110);
                break;
            case 40:
                Disp_QuestSelector(skipZoom: false);
                Fire(120);
                break;
        }
    }

    public void Disp_SectionList()
    {
        WorldMapController.Instance?.GotoArea(null);
        mSectionList.OrNull()?.InChildren<QuestSectionList>(inactive: true)?.ResetScroll();
        Show(eViewType.Section);
    }

    public void Disp_ChapterList()
    {
        mChapterList.OrNull()?.InChildren<QuestChapterList>(inactive: true)?.ResetScroll();
        Show(eViewType.Chapter);
    }

    public void Disp_QuestSelector(bool skipZoom)
    {
        Show(eViewType.Quest);
        if (!skipZoom || WorldMapController.Instance is not { } map) return;
        map.ResetAreaAll();
        map.AutoSelectArea = true;
        map.Refresh();
    }

    protected override void Awake() => mInstance = this;

    protected override void OnDestroy()
    {
        GlobalEvent.Invoke("SHOW_HEADER_UI");
        if (mInstance == this) mInstance = null;
    }

    private void Init()
    {
        bool chosen = GlobalVars.SelectedStoryPart != 0 || !string.IsNullOrEmpty(GlobalVars.SelectedSection) || !string.IsNullOrEmpty(GlobalVars.SelectedChapter);
        if (!chosen || !IsOnMap() || GameManager.Instance.CheckReleaseStoryPart())
        {
            CurrentViewType = eViewType.Section;
            Fire(100);
            return;
        }
        bool quests = FlowNode_Variable.Get(ShowChapter) == "0";
        if (quests) Disp_QuestSelector(skipZoom: true);
        else Disp_ChapterList();
        Fire(quests ? 120 : 110);
        FlowNode_Variable.Set(ShowChapter, "0");
    }

    /// <summary>An event's chapter lies in no land.</summary>
    private static bool IsOnMap() => WorldMapController.Instance is not { } map ||
        GameManager.Instance.FindArea(GlobalVars.SelectedChapter) is { } chapter && Array.Exists(map.AreaMaps, area => area.MapID == chapter.world);

    // One object may serve for two of the views.
    private void Show(eViewType view)
    {
        CurrentViewType = view;
        var shown = view switch { eViewType.Section => mSectionList, eViewType.Chapter => mChapterList, _ => mQuestSelector };
        foreach (var list in new[] { mSectionList, mChapterList, mQuestSelector }) GameUtility.SetGameObjectActive(list, list == shown);
    }
}

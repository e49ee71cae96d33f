/*
 * Switches between three lists over the world map and reports the choice through output pins. Init
 * decides where to begin from the player's selection and a flow variable; the other input pins ask
 * for one view directly. The Disp methods prepare a view and end in, or begin with, Show, which
 * records it in CurrentViewType and leaves just its list on. Where the map itself must follow,
 * they steer WorldMapController through its instance.
 */
namespace VIDA;

/// <summary>Says which list lies over the world map: the sections, the chapters of one, or the quests of a chapter.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 10)]
[Pin(PIN_IN_SHOW_SECTIONS, "「章」 表示", PinTypes.Input, 20)]
[Pin(PIN_IN_SHOW_CHAPTERS, "「幕」 表示", PinTypes.Input, 30)]
[Pin(PIN_IN_SHOW_QUESTS, "「クエスト」 表示", PinTypes.Input, 40)]
[Pin(PIN_OUT_SECTIONS, "「部」選択UIを表示するべき", PinTypes.Output, 100)]
[Pin(PIN_OUT_CHAPTERS, "「幕」を表示するべき", PinTypes.Output, 110)]
[Pin(PIN_OUT_QUESTS, "「クエスト」を表示するべき", PinTypes.Output, 120)]
public class WorldMapManager : Screen
{
    public const int PIN_IN_INIT = 10, PIN_IN_SHOW_SECTIONS = 20, PIN_IN_SHOW_CHAPTERS = 30, PIN_IN_SHOW_QUESTS = 40;
    public const int PIN_OUT_SECTIONS = 100, PIN_OUT_CHAPTERS = 110, PIN_OUT_QUESTS = 120;

    /// <summary>
    /// Flow variable read by Init: "0" opens the quests, and anything else the chapters.
    /// </summary>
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
            case PIN_IN_INIT:
                Init();
                break;
            case PIN_IN_SHOW_SECTIONS:
                Disp_SectionList();
                break;
            case PIN_IN_SHOW_CHAPTERS:
                Disp_ChapterList();
                Fire(PIN_OUT_CHAPTERS);
                break;
            case PIN_IN_SHOW_QUESTS:
                Disp_QuestSelector(skipZoom: false);
                Fire(PIN_OUT_QUESTS);
                break;
        }
    }

    public void Disp_SectionList()
    {
        // No land is found for null, so the map zooms back out to the whole world.
        WorldMapController.Instance?.GotoArea(null);
        // The list may still be hidden at this point, so the search takes in inactive objects as
        // well.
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
        // With skipZoom the map is to stand in the chapter's land at once; otherwise, or without a
        // map, switching the list is enough.
        if (!skipZoom || WorldMapController.Instance is not { } map) return;
        map.ResetAreaAll();
        // This must be set before Refresh, which reads it to choose between starting in the land
        // and starting with the world.
        map.AutoSelectArea = true;
        map.Refresh();
    }

    protected override void Awake() => mInstance = this;

    protected override void OnDestroy()
    {
        GlobalEvent.Invoke("SHOW_HEADER_UI");
        // Cleared only if it still points here, so a manager that came later stays reachable.
        if (mInstance == this) mInstance = null;
    }

    private void Init()
    {
        bool chosen = GlobalVars.SelectedStoryPart != 0 || !string.IsNullOrEmpty(GlobalVars.SelectedSection) || !string.IsNullOrEmpty(GlobalVars.SelectedChapter);
        // Begins with the sections when nothing is chosen, when the chosen chapter's world is none
        // of the map's lands, or when CheckReleaseStoryPart says so. Without a map the chapter
        // counts as on it. This way switches no list itself; it records the view and fires the
        // pin.
        if (!chosen || !IsOnMap() || GameManager.Instance.CheckReleaseStoryPart())
        {
            CurrentViewType = eViewType.Section;
            Fire(PIN_OUT_SECTIONS);
            return;
        }
        bool quests = FlowNode_Variable.Get(ShowChapter) == "0";
        if (quests) Disp_QuestSelector(skipZoom: true);
        else Disp_ChapterList();
        Fire(quests ? PIN_OUT_QUESTS : PIN_OUT_CHAPTERS);
        // Put back to "0" after use, so a request for the chapters holds for one Init and the next
        // opens the quests unless it is set again.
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
        // Compares objects, not views: if the sections and chapters share one object, it equals
        // shown on both passes and stays on. Matching by view would switch it off again on the
        // second.
        foreach (var list in new[] { mSectionList, mChapterList, mQuestSelector }) GameUtility.SetGameObjectActive(list, list == shown);
    }
}

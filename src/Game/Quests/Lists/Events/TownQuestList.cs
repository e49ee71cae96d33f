/*
 * Routes the quest menu: a pin names a kind of quest, and the node sends the global event that
 * changes the scene. For event lists ToEvents first writes the page and section to GlobalVars,
 * where EventQuestList reads them. Separate pins note a panel in a static field, and the next
 * INPUT_INITIALIZE opens the menu at that panel and forgets it. Initialize also reports whether
 * power quests are on.
 */
using ListType = VIDA.GlobalVars.EventQuestListType;

namespace VIDA;

/// <summary>The menu of quests: each input chooses a kind of them and calls for its scene.</summary>
[NodeType("UI/TownQuestList")]
[Pin(INPUT_CHANGE_STORY, "Story", PinTypes.Input, 100)]
[Pin(INPUT_CHANGE_EVENT, "Events", PinTypes.Input, 110)]
[Pin(INPUT_CHANGE_ARCHIVE, "Archive", PinTypes.Input, 115)]
[Pin(INPUT_CHANGE_SEISEKI, "Seiseki", PinTypes.Input, 120)]
[Pin(INPUT_CHANGE_BABEL, "Babel", PinTypes.Input, 130)]
[Pin(INPUT_CHANGE_KEY, "Keys", PinTypes.Input, 140)]
[Pin(INPUT_CHANGE_TOWER, "Towers", PinTypes.Input, 150)]
[Pin(INPUT_CHANGE_WEEKDAY, "Every day", PinTypes.Input, 160)]
[Pin(INPUT_SETUP_CHAPTER_EFFECT, "New part of the story", PinTypes.Input, 180)]
[Pin(INPUT_OPEN_MENU_STORY, "Next at the story", PinTypes.Input, 190)]
[Pin(INPUT_OPEN_MENU_EVENT, "Next at the events", PinTypes.Input, 200)]
[Pin(INPUT_OPEN_MENU_CHALLENGE, "Next at the challenges", PinTypes.Input, 210)]
[Pin(INPUT_INITIALIZE, "Initialize", PinTypes.Input, 220)]
[Pin(INPUT_CHANGE_GENESIS, "Genesis", PinTypes.Input, 230)]
[Pin(INPUT_CHANGE_ADVANCE, "Advance", PinTypes.Input, 240)]
[Pin(INPUT_CHANGE_COMBATPOWRE, "Power", PinTypes.Input, 250)]
[Pin(INPUT_CHANGE_POINTQUEST, "Points", PinTypes.Input, 260)]
[Pin(OUTPUT_OPEN_MENU, "Panel noted", PinTypes.Output, 1000)]
[Pin(OUTPUT_OPEN_SHORTCUT, "Opened at a panel", PinTypes.Output, 1010)]
[Pin(OUTPUT_COMBATPOWERQUEST_OPEN, "Power quests are on", PinTypes.Output, 1020)]
[Pin(OUTPUT_COMBATPOWERQUEST_CLOSE, "Power quests are off", PinTypes.Output, 1021)]
public class TownQuestList : FlowNode
{
    public const int INPUT_CHANGE_STORY = 100, INPUT_CHANGE_EVENT = 110, INPUT_CHANGE_ARCHIVE = 115, INPUT_CHANGE_SEISEKI = 120, INPUT_CHANGE_BABEL = 130;
    public const int INPUT_CHANGE_KEY = 140, INPUT_CHANGE_TOWER = 150, INPUT_CHANGE_WEEKDAY = 160, INPUT_SETUP_CHAPTER_EFFECT = 180;
    public const int INPUT_OPEN_MENU_STORY = 190, INPUT_OPEN_MENU_EVENT = 200, INPUT_OPEN_MENU_CHALLENGE = 210, INPUT_INITIALIZE = 220;
    public const int INPUT_CHANGE_GENESIS = 230, INPUT_CHANGE_ADVANCE = 240, INPUT_CHANGE_COMBATPOWRE = 250, INPUT_CHANGE_POINTQUEST = 260;
    public const int OUTPUT_OPEN_MENU = 1000, OUTPUT_OPEN_SHORTCUT = 1010, OUTPUT_COMBATPOWERQUEST_OPEN = 1020, OUTPUT_COMBATPOWERQUEST_CLOSE = 1021;
    public const string CHANGE_SCENE_STORY = "TO_STORY", CHANGE_SCENE_EVENT = "TO_EVENT", CHANGE_SCENE_GENESIS = "TO_GENESIS";
    public const string CHANGE_SCENE_ADVANCE = "TO_ADVANCE", CHANGE_SCENE_POINTQUEST = "TO_POINTQUEST", ENABLE_RANKING_QUEST = "ENABLE_RANKING_QUEST";

    /// <summary>
    /// Static, so a request outlives this node and can be picked up by the next one. The value root
    /// stands for no request.
    /// </summary>
    private static PanelType mReqStartTimeShowPanel;

    public GameObject? mStoryReleaseEffectObj;
    /// <summary>
    /// The position in the array is the number of the PanelType, so reordering the panels changes
    /// which one opens.
    /// </summary>
    public GameObject[] mPanelRootList = [];

    /// <summary>
    /// Since root is also the default of the static field, asking for root at the start cannot be
    /// told from asking for nothing.
    /// </summary>
    public enum PanelType
    {
        root = 0,
        storyQuest = 1,
        eventQuest = 2,
        Challenge = 3,
        max = 4,
    }

    /// <summary>
    /// Pins without a case are ignored.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case INPUT_CHANGE_STORY: GlobalEvent.Invoke(CHANGE_SCENE_STORY, this); break;
            case INPUT_CHANGE_GENESIS: GlobalEvent.Invoke(CHANGE_SCENE_GENESIS, this); break;
            case INPUT_CHANGE_ADVANCE: GlobalEvent.Invoke(CHANGE_SCENE_ADVANCE, this); break;
            case INPUT_CHANGE_POINTQUEST: GlobalEvent.Invoke(CHANGE_SCENE_POINTQUEST, this); break;
            case INPUT_CHANGE_EVENT: ToEvents(ListType.EventQuest); break;
            case INPUT_CHANGE_ARCHIVE: ToEvents(ListType.EventQuestArchive); break;
            case INPUT_CHANGE_SEISEKI: ToEvents(ListType.Seiseki, SectionParam.SEISEKI_SECTION_INAME); break;
            case INPUT_CHANGE_BABEL: ToEvents(ListType.Babel, SectionParam.BABEL_SECTION_INAME); break;
            case INPUT_CHANGE_KEY: ToEvents(ListType.KeyQuest); break;
            // If no tower is open, EventQuestList.AskedType turns this page into the Normal list.
            case INPUT_CHANGE_TOWER: ToEvents(ListType.Tower); break;
            // EventQuestList has no kind for this page: AskedType gives Normal, and AskedTab gives
            // the Normal tab in place of Special or Limited.
            case INPUT_CHANGE_WEEKDAY: ToEvents(ListType.DailyAndEnhance); break;
            case INPUT_CHANGE_COMBATPOWRE: ToEvents(ListType.CombatPowerQuest); break;
            // Sets the effect on or off by the present answer, so a repeated call can also hide
            // it.
            case INPUT_SETUP_CHAPTER_EFFECT: GameUtility.SetGameObjectActive(mStoryReleaseEffectObj, GameManager.Instance.CheckReleaseStoryPart()); break;
            case INPUT_OPEN_MENU_STORY: OpenNextAt(PanelType.storyQuest); break;
            case INPUT_OPEN_MENU_EVENT: OpenNextAt(PanelType.eventQuest); break;
            case INPUT_OPEN_MENU_CHALLENGE: OpenNextAt(PanelType.Challenge); break;
            case INPUT_INITIALIZE: Initialize(); break;
        }
    }

    public void ShowTargetPanel(PanelType targetPanel)
    {
        // Shows one panel and hides the rest. Challenge is 3, so the fourth panel shows; a number
        // past the end of the array hides them all.
        foreach (var (i, panel) in mPanelRootList.Index()) panel.SetActive(i == (int)targetPanel);
    }

    private void Initialize()
    {
        // With no request the panels stay as they are, and neither the ranking event nor the
        // shortcut pin is sent.
        if (mReqStartTimeShowPanel != PanelType.root)
        {
            ShowTargetPanel(mReqStartTimeShowPanel);
            // Cleared once used, or the next Initialize would jump to the same panel again.
            mReqStartTimeShowPanel = PanelType.root;
            GlobalEvent.Invoke(ENABLE_RANKING_QUEST);
            ActivateOutputLinks(OUTPUT_OPEN_SHORTCUT);
        }
        // Fires whether or not a panel was asked for, and after the shortcut pin when both do.
        ActivateOutputLinks(GameManager.Instance.IsCombatPowerQuestHold() ? OUTPUT_COMBATPOWERQUEST_OPEN : OUTPUT_COMBATPOWERQUEST_CLOSE);
    }

    /// <summary>
    /// Notes the panel for later and leaves the present panels alone. The change shows when
    /// Initialize runs.
    /// </summary>
    private void OpenNextAt(PanelType panel)
    {
        mReqStartTimeShowPanel = panel;
        ActivateOutputLinks(OUTPUT_OPEN_MENU);
    }

    /// <summary>
    /// The daily section is the default; Seiseki and Babel pass their own. Keys, for example, set
    /// the page KeyQuest with the daily section, and EventQuestList.AskedType maps that to the Key
    /// kind.
    /// </summary>
    private void ToEvents(ListType list, string section = SectionParam.DAILY_SECTION_INAME)
    {
        QuestParam.GotoEventListChapter();
        GlobalVars.ReqEventPageListType = list;
        GlobalVars.SelectedSection.Set(section);
        // Comes last, so that whoever answers the event finds the page and section already set.
        GlobalEvent.Invoke(CHANGE_SCENE_EVENT, this);
    }
}

/*
 * Gathers the quests that drop unit shards, lists them through the filter and keeps the player's
 * marks. SetServerDataFavorite brings the marks and their limit and must come before
 * PIN_INPUT_INIT, which builds ItemAndQuestList from them. From then on isCheck in the entries
 * leads, and BookmarkListup rewrites SaveCheckQuestList from it after a change. RefreshSection
 * filters the entries into mListed and then has the bulk plan rebuilt from that. mSelectQuestFlag
 * blocks further choices while a quest or a party is open.
 */
namespace VIDA;

/// <summary>A quest where a unit's shards are found.</summary>
public class ItemAndQuest(ItemParam piece, UnitParam? unit, QuestParam quest)
{
    public readonly ItemParam piece = piece;
    public readonly UnitParam? unit = unit;
    public QuestParam quest = quest;
    public bool isCheck;

    public bool IsAvailable => quest is { ChapterID.Length: > 0, IsMulti: false } && quest.IsAvailable() && quest.IsOpenUnitHave();
    public bool IsCanSkip => quest.CanBeSkipped;
    /// <summary>
    /// A quest that is available but can't be skipped yet can still be opened from the list, just
    /// not marked.
    /// </summary>
    public bool CanMark => IsAvailable && IsCanSkip;
}

/// <summary>All quests where shards are found. Those that the player marks are skipped together.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_INPUT_RETURN, "Back from the party", PinTypes.Input, 11)]
[Pin(PIN_INPUT_OPEN_FILTER, "Open the filter", PinTypes.Input, 21)]
[Pin(PIN_INPUT_CLOSE_FILTER, "Filter closed", PinTypes.Input, 22)]
[Pin(PIN_OUTPUT_INIT, "Marks were cut", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_FILTER_WINDOW, "Filter", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_QUEST, "Quest chosen", PinTypes.Output, 111)]
[Pin(PIN_OUTPUT_BULK_SKIP_ADVICE, "Something is short", PinTypes.Output, 121)]
[Pin(PIN_OUTPUT_BULK_SKIP_PARTY, "To the party", PinTypes.Output, 131)]
[Pin(PIN_OUTPUT_INITIALIZED, "Initialized", PinTypes.Output, 200)]
public partial class QuestBookmarkWindow : DayScreen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_RETURN = 11, PIN_INPUT_OPEN_FILTER = 21, PIN_INPUT_CLOSE_FILTER = 22, PIN_OUTPUT_INIT = 100;
    public const int PIN_OUTPUT_FILTER_WINDOW = 101, PIN_OUTPUT_QUEST = 111, PIN_OUTPUT_BULK_SKIP_ADVICE = 121, PIN_OUTPUT_BULK_SKIP_PARTY = 131;
    public const int PIN_OUTPUT_INITIALIZED = 200;

    private static QuestBookmarkWindow? mInstance;

    public EditMode[] QuestModes = [EditMode.AUTO];
    public GameObject ItemTemplate;
    public GameObject? BookmarkNotFoundText, FilterMark;
    public Toggle? mDisplayToggle;
    public Button? MarkAll;

    private List<ItemAndQuest> ItemAndQuestList = [], mListed = [];
    /// <summary>
    /// The marks as they are now, and as the server last had them. IsSaveFavorite compares them in
    /// order, so the same names in another order count as a change.
    /// </summary>
    private List<string> SaveCheckQuestList = [], LoadCheckQuestList = [];
    /// <summary>
    /// Holds until SetServerDataFavorite brings the server's limit.
    /// </summary>
    private int mCheckQuestMax = 100;
    private bool mSelectQuestFlag, mSelectDisplayFlag, isFilter;

    /// <summary>Which sections are searched.</summary>
    public enum EditMode
    {
        AUTO = 0,
        STORY_HARD_EXTRA = 1,
        BABEL = 2,
        SEISEKI = 3,
        GENESIS = 4,
    }

    public static QuestBookmarkWindow? Instance => mInstance.OrNull();

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_OPEN_FILTER)
        {
            if (!mSelectQuestFlag) Fire(PIN_OUTPUT_FILTER_WINDOW);
            return;
        }
        if (pinID == PIN_INPUT_INIT) Initialize();
        if (pinID == PIN_INPUT_RETURN) RefreshQuest();
        // Cleared before RefreshSection, because CheckSkipAllQuest returns without a new plan
        // while it is set.
        mSelectQuestFlag = false;
        RefreshSection();
        if (pinID == PIN_INPUT_INIT) Fire(PIN_OUTPUT_INITIALIZED);
    }

    public void SetServerDataFavorite(int maxcount, string[]? data) => (mCheckQuestMax, LoadCheckQuestList, SaveCheckQuestList) = (maxcount, [.. data ?? []], [.. data ?? []]);

    public string[] GetCheckQuestList() => [.. SaveCheckQuestList];

    /// <summary>The server has the marks as they are.</summary>
    public bool IsSaveFavorite() => SaveCheckQuestList.SequenceEqual(LoadCheckQuestList);

    public void NoteSaved(string[] favorites) => LoadCheckQuestList = [.. favorites];

    public bool IsSaveListPossession() => SaveCheckQuestList.Count > 0;

    public void UnitCheckAll() => UnitCheckSetAll(true);

    public void UnitCheckClear() => UnitCheckSetAll(false);

    public void OnUnitSelectTab(ItemAndQuest entry, bool check)
    {
        if (check && SaveCheckQuestList.Count >= mCheckQuestMax)
            UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_BOOK_MARK_OVER_MAXIMUM_TXT", mCheckQuestMax), null);
        else entry.isCheck = check;
        BookmarkListup();
    }

    protected override void Awake()
    {
        mInstance = this;
        mSelectDisplayFlag = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_CHECK_FILTER) > 0;
        BulkSkipNum = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_BULK_NUM, BulkSkipNum);
        if (!mDisplayToggle) return;
        // Set before the handler is added, so that restoring the choice does not run
        // OnDisplayToggle.
        mDisplayToggle!.IsOn = mSelectDisplayFlag;
        mDisplayToggle.Changed.Add(OnDisplayToggle);
    }

    protected override void BeginDay() => RefreshSection();

    private void OnDisplayToggle(bool on)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_CHECK_FILTER, on ? 1 : 0, true);
        mSelectDisplayFlag = on;
        RefreshSection();
    }

    protected override void OnDestroy()
    {
        // A newer window may have put itself here in Awake already, and must then stay.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    private void Initialize()
    {
        if (SaveCheckQuestList.Count > mCheckQuestMax)
        {
            // With a limit of 3 and 5 marks, the first 3 stay. LoadCheckQuestList keeps all 5, so
            // IsSaveFavorite turns false and the set node will send the cut list.
            SaveCheckQuestList = [.. LoadCheckQuestList.Take(mCheckQuestMax)];
            Fire(PIN_OUTPUT_INIT);
        }
        var units = Hub.MasterParam.GetAllUnits();
        // Of the three kinds, story extras must be available to get in; elites and events are
        // listed even while closed, under an overlay. Grouping by world asks Covers once per
        // section. Quests without a shard drop are left out, and unit is null when no unit has
        // that piece.
        ItemAndQuestList =
        [
            .. from world in Hub.mQuests.Where(static quest => quest.IsStoryElite || quest.IsEvent || quest.IsStoryExtra && quest.IsAvailable()).GroupBy(static quest => quest.world)
               where Covers(Hub.FindWorld(world.Key))
               from quest in world
               where !quest.hidden
               let piece = QuestDropParam.Instance?.GetHardDropPiece(quest.iname, GlobalVars.GetDropTableGeneratedDateTime())
               where piece is not null
               select new ItemAndQuest(piece, units.FirstOrDefault(unit => unit.piece == piece.iname), quest) { isCheck = SaveCheckQuestList.Contains(quest.iname) },
        ];
    }

    /// <summary>The tables may have been read anew in the meantime.</summary>
    private void RefreshQuest()
    {
        // The entries stay, and with them their ticks; just the quest is exchanged. One that can't
        // be found again keeps its old data.
        foreach (var entry in ItemAndQuestList) entry.quest = Hub.FindQuest(entry.quest.iname) ?? entry.quest;
    }

    /// <summary>
    /// A world without a section is out. AUTO takes story parts and the BABEL section, but SEISEKI
    /// has to be asked for by its own mode.
    /// </summary>
    private bool Covers(SectionParam? section) => section is not null && Array.Exists(QuestModes, mode =>
        section.storyPart != 0 && mode is EditMode.AUTO or EditMode.STORY_HARD_EXTRA ||
        section.iname == SectionParam.BABEL_SECTION_INAME && mode is EditMode.AUTO or EditMode.BABEL ||
        section.iname == SectionParam.SEISEKI_SECTION_INAME && mode == EditMode.SEISEKI);

    private void RefreshSection()
    {
        CreateUnitPanels();
        CheckSkipAllQuest();
    }

    private void CreateUnitPanels()
    {
        // Also sets isFilter, which the next two steps read.
        var units = FilterOnUnitList(QuestBookmarkFilterWindow.LoadFilterPrefs(), QuestBookmarkFilterWindow.LoadElementFilterPrefs());
        GameUtility.SetGameObjectActive(FilterMark, isFilter);
        // While a filter is on, an entry without a unit drops out, since the set holds no null.
        mListed = ItemAndQuestList.FindAll(entry => (entry.isCheck || !mSelectDisplayFlag) && (!isFilter || units.Contains(entry.unit)));
        ItemTemplate.Choices(mListed, OnUnitSelect);
        GameUtility.SetGameObjectActive(BookmarkNotFoundText, mListed.Count == 0);
    }

    /// <summary>Whose shards the player wants to see.</summary>
    private HashSet<UnitParam?> FilterOnUnitList(FilterUtility.FilterPrefs filter, EElement[] elementFilter)
    {
        var all = Array.FindAll(Hub.MasterParam.GetAllUnits(), static unit => !string.IsNullOrEmpty(unit.piece));
        HashSet<UnitParam?> units = [.. all.Where(unit => FilterUtility.MatchCondition(unit, filter) && (elementFilter.Length == 0 || elementFilter.Contains(unit.element)))];
        // Counts as a filter only if it shuts someone out: 40 matches of 40 is off, 39 is on.
        isFilter = units.Count < all.Length;
        return units;
    }

    private void OnUnitSelect(ItemAndQuest entry)
    {
        // A second tap does nothing until Activated clears the flag.
        if (mSelectQuestFlag) return;
        if (!entry.IsAvailable)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.TXT_QUESTBOOKMARK_BOOKMARK_NOT_AVAIABLE_QUEST", entry.quest.title, entry.quest.name), null);
            return;
        }
        (mSelectQuestFlag, GlobalVars.SelectedQuestID) = (true, entry.quest.iname);
        Fire(PIN_OUTPUT_QUEST);
    }

    private void UnitCheckSetAll(bool check)
    {
        // Marks hidden by the filter use up room too. A limit of 100 with 98 marked leaves 2, so
        // the first two markable entries are added; room-- is reached only for an unmarked entry
        // that can be marked.
        int room = check ? mCheckQuestMax - ItemAndQuestList.Count(static entry => entry.isCheck) : 0;
        foreach (var entry in ItemAndQuestList) entry.isCheck = check && (entry.isCheck || entry.CanMark && room-- > 0);
        BookmarkListup();
    }

    private void BookmarkListup()
    {
        // The names come out in the order of ItemAndQuestList, whatever order the player marked
        // them in.
        SaveCheckQuestList = [.. ItemAndQuestList.Where(static entry => entry.isCheck).Select(static entry => entry.quest.iname)];
        // When just the marked quests are shown, a changed mark adds or removes rows, so the list
        // is rebuilt; otherwise the rows stay and are updated in place.
        if (mSelectDisplayFlag)
        {
            RefreshSection();
            return;
        }
        foreach (var panel in ItemTemplate.Copies()) GameParameter.UpdateAll(panel);
        CheckSkipAllQuest();
    }
}

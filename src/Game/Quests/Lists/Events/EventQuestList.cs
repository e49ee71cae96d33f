/*
 * Shows the chapters or towers of one kind in the selected section and answers input pins by
 * changing kind, level or scroll place. Pins lead through Activated, mostly to Refresh, which asks
 * Listed for the chapters in order, clears the old entries and makes new ones. The selected
 * section, chapter and asked page live in GlobalVars, so other screens can set them before this
 * one reads them. Code that changes the selection must do so before Refresh. Each entry gets a
 * handler that takes the tap on from there.
 */
using ListType = VIDA.GlobalVars.EventQuestListType;

namespace VIDA;

/// <summary>What can be entered in the chosen section of events, one kind at a time. What is chosen lives in <see cref="GlobalVars"/>.</summary>
[Pin(PinRefresh, "Refresh", PinTypes.Input, 0)]
[Pin(PinSelect, "Select", PinTypes.Input, 1)]
[Pin(PinBack, "Back from the quests", PinTypes.Input, 2)]
[Pin(PinEvents, "Events", PinTypes.Input, 3)]
[Pin(PinKeys, "Keys", PinTypes.Input, 4)]
[Pin(PinNearBy, "Near by", PinTypes.Input, 5)]
[Pin(PinTowers, "Towers", PinTypes.Input, 6)]
[Pin(PinPageAskedFor, "The page asked for", PinTypes.Input, 7)]
[Pin(PinRanking, "Ranking", PinTypes.Input, 8)]
[Pin(PinLookAgain, "Look again", PinTypes.Input, 9)]
[Pin(PinRefreshInPlace, "Refresh in place", PinTypes.Input, 10)]
[Pin(PinChapterOfQuest, "The chosen quest's chapter", PinTypes.Input, 11)]
[Pin(PinRefreshed, "Refreshed", PinTypes.Output, 50)]
[Pin(PinChosen, "Chosen", PinTypes.Output, 100)]
[Pin(PinNeedsKey, "Needs a key", PinTypes.Output, 101)]
[Pin(PinBeginnerLock, "Beginner quests first", PinTypes.Output, 102)]
[Pin(PinTower, "Tower chosen", PinTypes.Output, 200)]
[Pin(PinCrewTower, "Common tower chosen", PinTypes.Output, 201)]
[Pin(PinTooWeak, "Too weak", PinTypes.Output, 300)]
public partial class EventQuestList : Screen
{
    public const int PinRefresh = 0, PinSelect = 1, PinBack = 2, PinEvents = 3, PinKeys = 4, PinNearBy = 5, PinTowers = 6;
    public const int PinPageAskedFor = 7, PinRanking = 8, PinLookAgain = 9, PinRefreshInPlace = 10, PinChapterOfQuest = 11;
    public const int PinRefreshed = 50;
    public const int PinChosen = 100, PinNeedsKey = 101, PinBeginnerLock = 102, PinTower = 200, PinCrewTower = 201, PinTooWeak = 300;
    private const string BeginnerChapter = "AR_EVENT_BEGINNER";

    public GameObject? ItemTemplate;
    public ScrollView? ScrollRect;
    /// <summary>
    /// Reverses the data order in Listed before the stable sort, so it decides the order among
    /// chapters that otherwise rank alike.
    /// </summary>
    public bool Descending = true;
    /// <summary>
    /// When false, Start makes no list, and the first one comes from a pin or an outside call to
    /// TakeSelection and Refresh.
    /// </summary>
    public bool RefreshOnStart = true;
    public Label? QuestTypeText;
    public GameObject? BackButton;
    public GameObject? Caution;
    public Label? CautionText;
    public Vector2 DefaultScrollPosition = new(0, 1);
    public GameObject? EventQuestLock;
    public GameObject? ChapterCount;
    public Label? ChapterCountText, ChapterCountLimit;

    // What was listed when the player chose a chapter, and where. After a battle the list is a new one.
    private static ((EventQuestTypes, string?, string?) Shown, float Place) mLeft;

    private readonly Gradual mRows;
    private EventQuestTypes mEventType;
    /// <summary>
    /// The sub type kept by Listed. It filters the Normal and Gps lists and no others.
    /// </summary>
    private SubQuestTypes mTabIndex;
    /// <summary>
    /// Works once: PinNearBy sets it and the next Listed clears it, whatever kind is listed.
    /// </summary>
    private bool mForceChangeTab;

    // What is listed now. Whoever comes back to the same finds it where it was left.
    private (EventQuestTypes, string?, string?) mShown;

    public enum EventQuestTypes
    {
        Normal = 0,
        Key = 1,
        Gps = 2,
        Tower = 3,
        Ranking = 4,
        Beginner = 5,
        NormalAndGps = 6,
        Archive = 7,
        CombatPower = 8,
    }

    public EventQuestList() => mRows = new(this);

    public override void Activated(int pinID)
    {
        // Cleared for whatever pin comes in, and set again below for PinRanking alone.
        GlobalVars.RankingQuestSelected = false;
        switch (pinID)
        {
            case PinRefresh or PinSelect or PinBack:
                // Coming back selects the parent, so that the siblings of the left chapter are
                // listed. Both this and SelectAvailableChapter may change mEventType, so Refresh
                // has to come after them.
                if (pinID == PinBack) RestoreHierarchy();
                SelectAvailableChapter();
                // PinBack passes false for the reset, which lets Refresh put the list back where
                // it was left.
                Refresh(mEventType, pinID != PinBack, true);
                break;
            case PinEvents: Turn(EventQuestTypes.Normal, ListType.EventQuest); break;
            case PinKeys: Turn(EventQuestTypes.Key, ListType.KeyQuest); break;
            case PinNearBy:
                // Must be set before Turn, whose Refresh uses it up.
                mForceChangeTab = true;
                Turn(EventQuestTypes.Gps, GlobalVars.ReqEventPageListType);
                break;
            case PinTowers: Turn(EventQuestTypes.Tower, ListType.Tower); break;
            case PinPageAskedFor:
                // Turn filters by mTabIndex straight away, so the tab is settled first.
                mTabIndex = AskedTab();
                Turn(AskedType(), GlobalVars.ReqEventPageListType);
                break;
            case PinRanking:
                GlobalVars.RankingQuestSelected = true;
                // Ranking makes no list here. It sets the kind and the title, then goes on as if a
                // chapter had been chosen.
                RefreshQuestTypeText(mEventType = EventQuestTypes.Ranking);
                Fire(PinChosen);
                break;
            case PinLookAgain:
                // Remakes the list if the selected chapter ran out of tries, or if it has children
                // to show. For a final chapter with tries left nothing happens.
                if (SelectAvailableChapter() || Hub.FindArea(GlobalVars.SelectedChapter) is { children.Count: > 0 }) Refresh(mEventType, true, true);
                break;
            case PinRefreshInPlace: Refresh(mEventType, false, false); break;
            case PinChapterOfQuest: AutoSelectChapter(); break;
        }
    }

    /// <summary>
    /// The first flag sends the scroll back to its default place; the second tells whether
    /// PinRefreshed fires at the end.
    /// </summary>
    public void Refresh(EventQuestTypes type, bool _is_reset_flag, bool _is_out_pin)
    {
        var chapters = Listed(type, out var current);
        var shown = (type, GlobalVars.SelectedSection.Get(), current?.iname);
        // The same list made again keeps its present place. A new screen, whose mShown is still
        // default, takes the place saved by Choose if it shows the same kind, section and chapter:
        // left at 0.4, it returns to 0.4. Anything else gives null. This has to be read before
        // mShown is overwritten.
        float? place = _is_reset_flag ? null : shown == mShown ? ScrollRect.OrNull()?.VerticalPosition : mShown == default && shown == mLeft.Shown ? mLeft.Place : null;
        mShown = shown;
        ItemTemplate.ClearCopies();
        ChangeChapterCountState(current);
        if (ItemTemplate)
        {
            // Towers stand at the top level only, so none are added inside a chapter.
            if (type == EventQuestTypes.Tower && current is null) AddTowers();
            // The place is set in the callback given to Make, not before the rows are asked for,
            // because a scroll place depends on the height of the content.
            mRows.Make(chapters, AddChapter, () =>
            {
                if (place is { } left) ScrollRect.OrNull()?.VerticalPosition = left;
            });
        }
        GameUtility.SetGameObjectActive(BackButton, current is not null || Hub.FindWorld(GlobalVars.SelectedSection) is { hidden: false });
        // The Tower kind is left out because its chapter list is empty even when tower entries
        // were added.
        GameUtility.SetGameObjectActive(Caution, type != EventQuestTypes.Tower && chapters.Count == 0);
        GameUtility.SetText(CautionText,
            LocalizedText.Get(type == EventQuestTypes.Ranking ? "sys.RANKING_QUEST_NO_CHALLENGEABLE" : "sys.KEYQUEST_CAUTION_NOTQUEST"));
        RefreshQuestTypeText(type);
        // A key list refreshed without a reset stays put even when no place was found for it.
        if (ScrollRect && place is null && (type != EventQuestTypes.Key || _is_reset_flag)) ScrollRect!.NormalizedPosition = DefaultScrollPosition;
        if (_is_out_pin) Fire(PinRefreshed);
    }

    /// <summary>Takes its kind from the chosen chapter, or from the page that was asked for.</summary>
    public void TakeSelection()
    {
        // An empty selection means the top level, so the kind comes from the asked page. The tab
        // comes from that page in both cases.
        string? chapter = GlobalVars.SelectedChapter;
        (mEventType, mTabIndex) = (string.IsNullOrEmpty(chapter) ? AskedType() : GetQuestTypeFromSelectedChapter(chapter), AskedTab());
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        if (!RefreshOnStart) return;
        TakeSelection();
        Refresh(mEventType, true, true);
    }

    /// <summary>
    /// Towers and ranking count only if there is something to enter. Otherwise, and for pages
    /// without an arm such as DailyAndEnhance, the answer is Normal.
    /// </summary>
    private static EventQuestTypes AskedType() => GlobalVars.ReqEventPageListType switch
    {
        ListType.KeyQuest => EventQuestTypes.Key,
        ListType.BeginnerQuest => EventQuestTypes.Beginner,
        ListType.Tower when IsTowerOpened() => EventQuestTypes.Tower,
        ListType.RankingQuest when Hub.AvailableRankingQuesstParams.Count > 0 => EventQuestTypes.Ranking,
        ListType.CombatPowerQuest => EventQuestTypes.CombatPower,
        _ => EventQuestTypes.Normal,
    };

    private static SubQuestTypes AskedTab() =>
        GlobalVars.ReqEventPageListType == ListType.DailyAndEnhance ? SubQuestTypes.Normal : GetHighestPrioritySubType();

    /// <summary>
    /// Looks at the top level of the section, since null is passed for the chapter above. One
    /// Special chapter is enough to win over Limited.
    /// </summary>
    private static SubQuestTypes GetHighestPrioritySubType() =>
        Available(EventQuestTypes.NormalAndGps, null, out _).Exists(static chapter => chapter.GetSubQuestType() == SubQuestTypes.Special)
            ? SubQuestTypes.Special
            : SubQuestTypes.Limited;

    private static List<ChapterParam> Available(EventQuestTypes type, string? above, out ChapterParam? current) =>
        GetAvailableChapters(type, Hub.Chapters, Hub.Player.AvailableQuests, GlobalVars.SelectedSection, above, Network.GetServerTime(), out current);

    private List<ChapterParam> Listed(EventQuestTypes type, out ChapterParam? current)
    {
        var chapters = Available(type, GlobalVars.SelectedChapter, out current);
        // Moves to the tab of the first chapter found, or the filter below could hide what the
        // player came for.
        if (type == EventQuestTypes.Gps && mForceChangeTab && chapters is [var first, ..]) mTabIndex = first.GetSubQuestType();
        mForceChangeTab = false;
        if (type == EventQuestTypes.Ranking) chapters.Clear();
        if (type is EventQuestTypes.Normal or EventQuestTypes.Gps) chapters.RemoveAll(chapter => chapter.GetSubQuestType() != mTabIndex);
        // Placed with the reversal below in mind. With Descending set and lessons unfinished, A,
        // B, lessons becomes lessons, B, A; once they are finished, lessons ends up last.
        if (chapters.Find(static chapter => chapter.iname == BeginnerChapter) is { } lessons && chapters.Remove(lessons))
            chapters.Insert(IsBeginnerQuestIncomplete() ? chapters.Count : 0, lessons);
        if (Descending) chapters.Reverse();
        // False sorts before true, so GPS chapters lead. The sort is stable, and outside the key
        // list the second rank is 0 for all, so the order made above holds.
        return [.. chapters.OrderBy(static chapter => !chapter.IsGpsQuest()).ThenBy(chapter => type == EventQuestTypes.Key ? SortKeyQuest(chapter) : 0)];
    }

    private void AddChapter(ChapterParam chapter)
    {
        var entry = ItemTemplate!.AddChoice(chapter, OnNodeSelect, QuestChapterList.OwnEntry(chapter.prefabPath));
        entry.Get<QuestTimeLimit>()?.mOnTimeLimit = () => Activated(PinRefreshInPlace); // the chapter is over, or locked again
        // Shows the lock under the same condition by which Enter answers with PinBeginnerLock.
        if (EventQuestLock && chapter.beginnerLock == 1 && IsBeginnerQuestIncomplete()) Objects.Copy(EventQuestLock!, entry.Transform).SetActive(true);
    }

    private void AddTowers()
    {
        // The entry carries the tower, which OnTowerSelect looks up, and also the quest of the
        // same iname.
        foreach (var tower in OpenTowers()) DataSource.Bind(ItemTemplate!.AddChoice(tower, OnTowerSelect), Hub.FindQuest(tower.iname));
        // Quests without a chapter are skipped, because the entry's prefab path is read from the
        // chapter.
        foreach (var quest in OpenMultiTowers().Where(static quest => quest.Chapter is not null))
            ItemTemplate!.AddChoice(quest, OnMultiTowerSelect, QuestChapterList.OwnEntry(quest.Chapter!.prefabPath));
    }

    /// <summary>
    /// Clears the selected chapter first, so the new kind opens at its top level.
    /// </summary>
    private void Turn(EventQuestTypes type, ListType page)
    {
        GlobalVars.SelectedChapter.Set("");
        GlobalVars.ReqEventPageListType = page;
        Refresh(mEventType = type, true, true);
    }

    private void RefreshQuestTypeText(EventQuestTypes type)
    {
        string? key = type switch
        {
            EventQuestTypes.Normal => "sys.QUESTTYPE_EVENT",
            EventQuestTypes.Key => "sys.QUESTTYPE_KEY",
            EventQuestTypes.Gps => "sys.QUESTTYPE_AREA",
            EventQuestTypes.Tower => "sys.QUESTTYPE_TOWER",
            EventQuestTypes.Ranking => "sys.QUESTTYPE_RANKING",
            EventQuestTypes.Beginner => "sys.QUESTTYPE_BEGINNER",
            EventQuestTypes.CombatPower => "sys.QUESTTYPE_COMBATPOWER",
            _ => null,
        };
        // Archive and NormalAndGps have no title of their own and leave the old text standing.
        if (key is not null) GameUtility.SetText(QuestTypeText, LocalizedText.Get(key));
    }

    /// <summary>
    /// The numbers come from the chapter that CheckEnableChallange hands out as limited. Without
    /// one, or with a null chapter, the counter is hidden.
    /// </summary>
    private void ChangeChapterCountState(ChapterParam? chapter)
    {
        ChapterParam? limited = null;
        chapter?.CheckEnableChallange(out limited);
        GameUtility.SetGameObjectActive(ChapterCount, limited is not null);
        GameUtility.SetText(ChapterCountText, limited?.challengeCount);
        GameUtility.SetText(ChapterCountLimit, limited?.ChallengeLimitCount());
    }
}

/*
 * Runs the screen on which an event with a map is chosen. The manager's CurrentChapterParam is the
 * level being shown, null at the top; entering a chapter with children moves it down and Back
 * moves it up, and the list is rebuilt after either. CreateEventList folds the open chapters into
 * cards for that level, and OnSelectItem tests the chosen one and leaves by the pin that fits. The
 * two subclasses supply the manager and the chapters.
 */
namespace VIDA;

/// <summary>
/// The events with maps side by side: how long each is open, which wants a key, and which still waits for another. Some are in a chapter of
/// several, which opens first.
/// </summary>
[Pin(PIN_IN_START, "Show the events", PinTypes.Input, 1)]
[Pin(PIN_IN_BUTTON_BACK, "Back", PinTypes.Input, 2)]
[Pin(PIN_OUT_SELECTED, "An event is chosen", PinTypes.Output, 101)]
[Pin(PIN_OUT_BACK_TO_HOME, "Left", PinTypes.Output, 102)]
[Pin(PIN_OUT_KEY, "The chosen event wants a key", PinTypes.Output, 103)]
[Pin(PIN_OUT_EVENT_LIST, "The chosen event is among the event quests", PinTypes.Output, 105)]
public abstract class MapEventSelector(MapEventManager manager) : Screen
{
    public const int PIN_IN_START = 1, PIN_IN_BUTTON_BACK = 2, PIN_OUT_SELECTED = 101, PIN_OUT_BACK_TO_HOME = 102, PIN_OUT_KEY = 103, PIN_OUT_EVENT_LIST = 105;

    public GameObject? Window, SelBaseItem;

    private static long Now => Network.GetServerTime();

    /// <summary>The chapters of the events that the player may know of. Those that wait for a victory elsewhere show only where all open together.</summary>
    protected abstract IEnumerable<ChapterParam> Chapters { get; }

    /// <summary>
    /// Back at the top level leaves at once without drawing. Otherwise it climbs one level and
    /// draws the list there, as Start does for the level that was kept.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_BUTTON_BACK)
        {
            if (manager.CurrentChapterParam is null)
            {
                Fire(PIN_OUT_BACK_TO_HOME);
                return;
            }
            manager.CurrentChapterParam = manager.CurrentChapterParam.parent;
        }
        Window!.SetActive(true);
        CreateEventList();
    }

    private void CreateEventList()
    {
        // Events below the same parent all turn into that parent, and Distinct leaves one card for
        // it. Chapters outside the current level become null and are dropped.
        ChapterParam[] open = [.. Chapters.Where(static chapter => chapter.IsDateUnlock(Now)).Select(AtLevel).OfType<ChapterParam>().Distinct()];
        SelBaseItem.Choices(open, OnSelectItem);
        // Cards and chapters are paired by position, so the copies must stand in the order of the
        // open chapters.
        foreach (var (card, chapter) in SelBaseItem.Copies().Select(static item => item.Get<ChapterCard>()!).Zip(open))
        {
            // When a card's time runs out the list is built again, and the date test above then
            // drops what has closed.
            if (card.Get<QuestTimeLimit>() is { } timer) timer.mOnTimeLimit = CreateEventList;
            // A chapter with children is never locked itself; its events are judged once it is
            // entered.
            if (chapter.children.Count > 0 || chapter.IsQuestCondition()) continue;
            GameUtility.SetGameObjectActive(card.Lock, true);
            GameUtility.SetText(card.Keys, LocalizedText.Get("sys.EVENT_WAITS"));
        }
    }

    /// <summary>The chapter itself, or that above it which stands among those shown now.</summary>
    private ChapterParam? AtLevel(ChapterParam chapter)
    {
        // At the top level, an event whose parent P has no parent climbs one step and gives P.
        // Running past the root gives null, which means the chapter lies elsewhere.
        var at = chapter;
        while (at is not null && at.parent != manager.CurrentChapterParam) at = at.parent;
        return at;
    }

    private void OnSelectItem(ChapterParam chapter)
    {
        if (chapter.children.Count > 0)
        {
            manager.CurrentChapterParam = chapter;
            CreateEventList();
            return;
        }
        // The date is tested again because the event may have closed while its card was on screen.
        if (!chapter.IsDateUnlock(Now))
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_PERIOD_END"), _ => CreateEventList());
            return;
        }
        if (!chapter.IsQuestCondition())
        {
            // Needs at least one quest in the chapter, whose first quest names what must be won
            // before.
            string before = chapter.quests[0].NamesBefore;
            UIUtility.SystemMessage(LocalizedText.Get("sys.EVENT_MAP_LOCKED", before), null);
            return;
        }
        // Recorded before the key test, so the choice is also known to whatever follows the key
        // pin.
        GlobalVars.SelectedChapter.Set(chapter.iname);
        if (chapter.IsKeyQuest() && !chapter.IsKeyUnlock(Now))
        {
            Fire(PIN_OUT_KEY);
            return;
        }
        // The list holds advance events alone, so a chapter not found in it goes on to the map.
        if (Hub.AdvanceEventParamList?.Find(one => one.AreaId == chapter.iname) is { TransType: AdvanceEventParam.eTransType.EventList })
        {
            QuestParam.GotoEventListQuest(chapter);
            Fire(PIN_OUT_EVENT_LIST);
            return;
        }
        (manager.CurrentEventParam, manager.StageDifficulty) = (MapEvents.Shown, QuestDifficulties.Normal);
        // The window is hidden on this way out alone; the key, event list and home exits leave it
        // active.
        Window!.SetActive(false);
        Fire(PIN_OUT_SELECTED);
    }
}

public class AdvanceEventSelector() : MapEventSelector(AdvanceEventManager.Instance)
{
    /// <summary>
    /// Events that still wait for a victory are left out, so here they get no locked card.
    /// </summary>
    protected override IEnumerable<ChapterParam> Chapters =>
        (Hub.AdvanceEventParamList ?? []).Select(static one => one.ChapterParam).OfType<ChapterParam>().Where(static chapter => chapter.IsQuestCondition());
}

public class GenesisChapterSelector() : MapEventSelector(GenesisChapterManager.Instance)
{
    /// <summary>
    /// Waiting chapters are kept and appear with a lock; an area id that finds no chapter is
    /// skipped.
    /// </summary>
    protected override IEnumerable<ChapterParam> Chapters =>
        (Hub.GenesisChapterParamList ?? []).Select(static one => Hub.FindArea(one.AreaId)).OfType<ChapterParam>();
}

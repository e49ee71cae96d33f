/*
 * Turns taps on entries of the list into a selection in GlobalVars and an output pin. A tap passes
 * guards in turn (tries left, key, strength, dates), and the guard that stops it shows its own
 * message or fires its own pin. A chapter that passes goes through Enter to Choose, which notes
 * the scroll place before the pin fires. The last two methods move the selection up the chapter
 * tree and set mEventType to match, so they must run before Refresh.
 */
namespace VIDA;

// What tapping an entry does, and how the choice stays one that can be played.
public partial class EventQuestList
{
    /// <summary>
    /// A chapter without children is handled as a final choice. One with children becomes the
    /// selected chapter first, because Refresh reads GlobalVars.SelectedChapter to list what lies
    /// below it.
    /// </summary>
    public void OnNodeSelect(GameObject entry)
    {
        if (DataSource.FindDataOfClass<ChapterParam>(entry, null) is not { } chapter || !CheckChapterChallengeable(chapter)) return;
        if (chapter.children.Count == 0)
        {
            OnItemSelect(entry);
            return;
        }
        GlobalVars.SelectedChapter.Set(chapter.iname);
        if (chapter.IsGpsQuest()) GlobalEvent.Invoke("GPS_MODE", this);
        else if (IsTooWeakFor(chapter)) Fire(PinTooWeak);
        else Refresh(mEventType, true, true);
    }

    public void OnItemSelect(GameObject entry)
    {
        if (CriticalSection.IsActive || DataSource.FindDataOfClass<ChapterParam>(entry, null) is not { } chapter) return;
        if (!CheckChapterChallengeable(chapter) || AsksForKey(chapter)) return;
        if (IsTooWeakFor(chapter)) Choose(chapter, PinTooWeak);
        else Enter(chapter);
    }

    public void OnTowerSelect(GameObject entry)
    {
        if (CriticalSection.IsActive || DataSource.FindDataOfClass<TowerParam>(entry, null) is not { } tower || IsOver(tower.iname)) return;
        GlobalVars.SelectedTowerID = tower.iname;
        Fire(PinTower);
    }

    public void OnMultiTowerSelect(GameObject entry)
    {
        if (CriticalSection.IsActive || DataSource.FindDataOfClass<QuestParam>(entry, null) is not { } quest) return;
        if (quest.IsJigen && !quest.IsDateUnlock() && Refuse("sys.QUEST_OUT_OF_DATE")) return;
        GlobalVars.SelectedMultiTowerID = quest.iname;
        Fire(PinCrewTower);
    }

    /// <summary>
    /// Returns true so that it can end a condition: the message appears if the tests before it
    /// held, and the caller stops.
    /// </summary>
    private static bool Refuse(string key)
    {
        UIUtility.NegativeSystemMessage("", LocalizedText.Get(key), null);
        return true;
    }

    private static bool CheckChapterChallengeable(ChapterParam chapter) =>
        chapter.CheckEnableChallange() || !Refuse("sys.CHAPTER_CHALLENGE_COUNT_REACHED_DAILY_LIMIT");

    private static bool IsTooWeakFor(ChapterParam chapter) => chapter.IsCombatPowerQuest() && !chapter.UnLockCombatPowerConditions();

    /// <summary>
    /// The length test matters because All is true for an empty array: a chapter without such
    /// quests would count as over. One quest still within its dates keeps the chapter open.
    /// </summary>
    private static bool IsOver(string chapter) =>
        Array.FindAll(Hub.Player.AvailableQuests, quest => quest.ChapterID == chapter && !quest.IsMulti) is { Length: > 0 } quests &&
        quests.All(static quest => quest.IsJigen && !quest.IsDateUnlock()) && Refuse("sys.QUEST_OUT_OF_DATE");

    private void AutoSelectChapter()
    {
        if (Hub.FindQuest(GlobalVars.SelectedQuestID)?.Chapter is { } chapter && !AsksForKey(chapter)) Enter(chapter);
    }

    /// <summary>
    /// True means the tap is dealt with, by a refusal or by PinNeedsKey, and the caller must stop.
    /// </summary>
    private bool AsksForKey(ChapterParam chapter)
    {
        long now = Network.GetServerTime();
        if (!chapter.IsKeyQuest() || chapter.IsKeyUnlock(now)) return false;
        if (!chapter.IsDateUnlock(now)) return Refuse("sys.QUEST_OUT_OF_DATE");
        // EventQuestPopup picks its wording by this flag, so it is cleared before the pin fires.
        GlobalVars.KeyQuestTimeOver = false;
        Choose(chapter, PinNeedsKey);
        return true;
    }

    private void Enter(ChapterParam chapter)
    {
        if (IsOver(chapter.iname)) return;
        ChangeChapterCountState(chapter);
        bool waits = chapter.beginnerLock == 1 && IsBeginnerQuestIncomplete();
        if (waits) GlobalVars.EventQuestMinimumLevel = Hub.MasterParam.FixParam.NonBeginnerLevel;
        Choose(chapter, waits ? PinBeginnerLock : PinChosen);
    }

    private void Choose(ChapterParam chapter, int pin)
    {
        mLeft = (mShown, ScrollRect.OrNull()?.VerticalPosition ?? 1);
        GlobalVars.SelectedChapter.Set(chapter.iname);
        Fire(pin);
    }

    /// <summary>Steps out of a chapter whose tries are used up. True if it did.</summary>
    private bool SelectAvailableChapter()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter) is not { } chapter || chapter.CheckEnableChallange(out var limited)) return false;
        // Goes above the chapter that holds the limit, not above the selected one. With A over B
        // over C, C selected and the limit on B, A is selected.
        GlobalVars.SelectedChapter.Set(limited?.parent?.iname ?? "");
        mEventType = GetQuestTypeFromSelectedChapter(GlobalVars.SelectedChapter);
        return true;
    }

    private void RestoreHierarchy()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter) is not { } chapter) return;
        // Nearness is judged on the parent, whose children are about to be listed.
        bool isNear = (chapter.parent ?? chapter).HasGpsQuest();
        mTabIndex = chapter.GetSubQuestType();
        mEventType = !chapter.IsGpsQuest() ? PlainKindOf(chapter) : isNear ? EventQuestTypes.Gps : EventQuestTypes.Normal;
        // A GPS chapter no longer near falls back to the top level of the Normal list.
        GlobalVars.SelectedChapter.Set(chapter.IsGpsQuest() && !isNear ? "" : chapter.parent?.iname ?? "");
    }
}

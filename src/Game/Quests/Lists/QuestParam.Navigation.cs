/*
 * Leads the player from elsewhere to a quest by filling the shared selection in GlobalVars and the
 * flow variables, which the lists are to read when they open. TransSectionGotoQuest finds the
 * quest, picks the list by its type and hands over to the method for that kind. Those check locks
 * and availability, then select, and return false when the way is barred. The Goto methods for
 * lists only select and check no locks. Most of the writing is done by a few private helpers at
 * the end, so that the values belonging together change together.
 */
using static VIDA.GlobalVars;

namespace VIDA;

// Other screens lead the player to a quest: the lists open where it stands, or he is told why it can't be played.
public partial class QuestParam
{
    private const string ShowChapter = "SHOW_CHAPTER", Daily = SectionParam.DAILY_SECTION_INAME;

    private static GameManager Hub => GameManager.Instance;

    /// <param name="questID">A quest, or a chapter for its first one. Nothing leads to where the story goes on.</param>
    /// <param name="quest_type">Which list is to open.</param>
    /// <param name="callback">Called when a message about it is closed.</param>
    public static bool TransSectionGotoQuest(string? questID, out QuestTypes quest_type, UIUtility.DialogResultEvent? callback)
    {
        // Set first, so that the early returns below have a list to name.
        quest_type = QuestTypes.Story;
        if (string.IsNullOrEmpty(questID)) return TransSectionGotoNormal();
        // The id is tried as a quest, then as a chapter. A chapter without quests counts as not
        // found.
        if ((Hub.FindQuest(questID) ?? Hub.FindArea(questID)?.quests.FirstOrDefault()) is not { } quest)
        {
            FlowNode_SelectLatestChapter.SelectLatestChapter();
            return Refuse("sys.QUEST_UNAVAILABLE", callback);
        }
        // From here on the quest's own id is used, because questID may have been that of a
        // chapter.
        string iname = quest.iname;
        // Area quests share the list of their kind: MultiGps opens Multi and Gps opens Event.
        // Types not named here, such as Free, go to the story.
        quest_type = quest.type switch
        {
            QuestTypes.Multi or QuestTypes.MultiGps => QuestTypes.Multi,
            QuestTypes.Event or QuestTypes.Gps => QuestTypes.Event,
            QuestTypes.Beginner or QuestTypes.Character or QuestTypes.Tower or QuestTypes.GenesisStory or QuestTypes.GenesisBoss or QuestTypes.AdvanceStory
                or QuestTypes.AdvanceBoss or QuestTypes.CombatPower or QuestTypes.DragonGod or QuestTypes.PointEvent => quest.type,
            _ => QuestTypes.Story,
        };
        // Multi selects no quest and only reports whether the lock let the player through. The
        // tower gets quest_type by reference, as it may send him to the events instead.
        return quest_type switch
        {
            QuestTypes.Multi => !LevelLock.ShowLockMessage(Hub.Player.Lv, Hub.Player.VipRank, UnlockTargets.MultiPlay),
            QuestTypes.Event or QuestTypes.Beginner => TransSectionGotoEvent(iname, callback),
            QuestTypes.Character => TransSelectionGotoCharacter(iname, callback),
            QuestTypes.Tower => TransSectionGotoTower(iname, ref quest_type),
            QuestTypes.GenesisStory or QuestTypes.GenesisBoss => TransSectionGotoGenesis(iname, callback),
            QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss => TransSectionGotoAdvance(iname, callback),
            QuestTypes.CombatPower => TransSectionGotoCombatPowerQuest(iname, callback),
            QuestTypes.DragonGod or QuestTypes.PointEvent => TransSectionGotoPointQuest(iname, callback),
            _ => TransSectionGotoStory(iname, callback),
        };
    }

    public static bool TransSectionGotoNormal()
    {
        FlowNode_SelectLatestChapter.SelectLatestChapter();
        return true;
    }

    public static bool TransSectionGotoTower(string? questID, ref QuestTypes quest_type)
    {
        quest_type = QuestTypes.Tower;
        // Without an id the tower opens with no floor chosen; an id that isn't found is another
        // matter and goes to the event list.
        var floor = Hub.FindTowerFloor(questID);
        if (floor is null && !string.IsNullOrEmpty(questID))
        {
            DebugUtility.LogError($"[クエストID = {questID}]が見つかりません。");
            // Must come before the next line: it sets the list to EventQuest, which is then
            // changed to Tower. This way out returns true without asking whether the tower is
            // unlocked.
            GotoEventListChapter();
            ReqEventPageListType = EventQuestListType.Tower;
            quest_type = QuestTypes.Event;
            return true;
        }
        if (!Hub.Player.CheckUnlock(UnlockTargets.Tower))
        {
            LevelLock.ShowLockMessage(Hub.Player.Lv, Hub.Player.VipRank, UnlockTargets.Tower);
            return false;
        }
        // Without a floor the tower selected earlier stays selected.
        if (floor is not null) SelectedTowerID = floor.tower_id;
        return true;
    }

    public static bool TransSectionGotoEvent(string questID, UIUtility.DialogResultEvent? callback)
    {
        // Asked once and kept, because asking may put a message on the screen.
        bool isLocked = IsLocked(questID, UnlockTargets.EventQuest);
        if (!isLocked && Hub.Player.IsQuestAvailable(questID))
        {
            GotoEventListQuest(Hub.FindQuest(questID));
            return true;
        }
        // The event list is prepared even when the quest is barred, so that the player still has
        // somewhere to go.
        GotoEventListChapter();
        // False either way. A locked quest has had its message already, so Refuse is kept for one
        // that is unlocked but unavailable.
        return !isLocked && Refuse("sys.EVENT_UNAVAILABLE", callback, questID);
    }

    public static bool TransSelectionGotoCharacter(string questID, UIUtility.DialogResultEvent? callback)
    {
        // Reset before the checks, so that a refusal doesn't leave the "1" of an earlier visit.
        FlowNode_Variable.Set("CHARA_QUEST_FROM_MISSION", "0");
        if (IsLocked(questID, UnlockTargets.CharacterQuest)) return false;
        if (!Hub.Player.IsQuestAvailable(questID)) return Refuse("sys.CHARACTER_UNAVAILABLE", callback, questID);
        FlowNode_Variable.Set("CHARA_QUEST_FROM_MISSION", "1");
        // A pair anywhere in the quest's chapter makes it a COLLABO quest.
        var pair = GetCollaboSkillQuest(questID);
        FlowNode_Variable.Set("CHARA_QUEST_TYPE", pair is null ? "CHARA" : "COLLABO");
        // Without a pair the quest's ChapterID serves as the id of the unit. If the player doesn't
        // own that unit, the one chosen before stays and the result is still true.
        if (pair is not null) SelectedCollaboSkillPair = pair;
        else if (Hub.Player.FindUnitDataByUnitID(Hub.FindQuest(questID)?.ChapterID) is { } hero) PreBattleUnitUniqueID.Set(hero.UniqueID);
        return true;
    }

    /// <summary>
    /// The period is checked first because IsEventQuestFree selects the quest as soon as it is
    /// open.
    /// </summary>
    public static bool TransSectionGotoGenesis(string questID, UIUtility.DialogResultEvent? callback) =>
        Hub.MasterParam.GetGenesisParam() is { } genesis && genesis.IsWithinPeriod() && IsEventQuestFree(questID) ||
        Refuse("sys.QUEST_UNAVAILABLE", callback, questID);

    /// <summary>
    /// Has no check of a period besides the one for the quest itself; success leaves the quest
    /// selected.
    /// </summary>
    public static bool TransSectionGotoAdvance(string questID, UIUtility.DialogResultEvent? callback) =>
        IsEventQuestFree(questID) || Refuse("sys.QUEST_UNAVAILABLE", callback, questID);

    public static bool TransSectionGotoCombatPowerQuest(string questID, UIUtility.DialogResultEvent? callback)
    {
        // An unknown quest ends here without a message, and a lock shows its own.
        if (Hub.FindQuest(questID) is not { } quest || IsLocked(questID, UnlockTargets.CombatPowerQuest)) return false;
        if (!Hub.Player.IsQuestAvailable(quest)) return Refuse("sys.EVENT_UNAVAILABLE", callback, questID);
        // Opens the highest level that is still closed: the parent if its conditions aren't met,
        // else the chapter, else the quest itself. These all count as success, since the player
        // lands where the conditions apply.
        if (quest.Chapter?.parent is { } parent && !parent.UnLockCombatPowerConditions()) GotoEventListQuest(parent);
        else if (quest.Chapter is { } chapter && !chapter.UnLockCombatPowerConditions()) GotoEventListQuest(chapter);
        else GotoEventListQuest(quest);
        return true;
    }

    public static bool TransSectionGotoPointQuest(string questID, UIUtility.DialogResultEvent? callback)
    {
        if (IsLocked(questID, UnlockTargets.DragonGod)) return false;
        // The checks come before the first selection, so a refusal leaves the old one as it was.
        if (Hub.FindQuest(questID) is not { } quest || !Hub.Player.IsQuestAvailable(quest) || !DragonGodParam.IsChallengePeriod())
            return Refuse("sys.QUEST_UNAVAILABLE", callback, questID);
        SelectedQuestID = questID;
        SelectedPointQuestArea.Set(quest.IsPointEventQuest ? SectionParam.POINTEVENT_SECTION_INAME : SectionParam.DRAGONGOD_SECTION_INAME);
        // A quest without a chapter keeps the chapter selected before.
        if (quest.Chapter is { } chapter) SelectedChapter.Set(chapter.iname);
        return true;
    }

    public static bool TransSectionGotoStory(string questID, UIUtility.DialogResultEvent? callback)
    {
        if (Hub.FindQuest(questID) is { } quest && Hub.Player.IsQuestAvailable(quest))
        {
            SelectStory(quest);
            return true;
        }
        // The latest chapter is selected before the message, so that a usable list is there
        // although the answer is false.
        FlowNode_SelectLatestChapter.SelectLatestChapter();
        return Refuse("sys.QUEST_UNAVAILABLE", callback, questID);
    }

    /// <summary>
    /// Asks for the difficulty besides the story types, as IsStoryElite speaks only of the type.
    /// </summary>
    public static bool TransSectionGotoElite(UIUtility.DialogResultEvent? callback) =>
        GotoLast(static quest => quest is { IsStoryAll: true, difficulty: QuestDifficulties.Elite }, callback);

    public static bool TransSectionGotoStoryExtra(UIUtility.DialogResultEvent? callback) =>
        GotoLast(static quest => quest is { IsStoryExtra: true, difficulty: QuestDifficulties.Extra }, callback);

    public static void GotoEventListChapter() => OpenEvents("1", EventQuestListType.EventQuest, Daily, null, null);

    /// <summary>
    /// An id that isn't found passes on null, which opens the plain event list as
    /// GotoEventListChapter does.
    /// </summary>
    public static void GotoEventListQuest(string? questId) => GotoEventListQuest(Hub.FindQuest(questId));

    public static void GotoEventListQuest(QuestParam? quest)
    {
        var chapter = Hub.FindArea(quest?.ChapterID);
        // "0" needs both a quest id and a chapter id; if either is missing there is nothing exact
        // to open.
        string show = string.IsNullOrEmpty(quest?.iname) || string.IsNullOrEmpty(quest.ChapterID) ? "1" : "0";
        // Key quests come first and drop the quest and chapter, so the list opens without a
        // selection. Combat power quests keep both, and are the one case that leaves the story
        // part alone.
        if (chapter?.IsKeyQuest() == true) OpenEvents("1", EventQuestListType.KeyQuest, Daily, null, null);
        else if (quest?.IsCombatPowerQuest == true) OpenEvents(show, EventQuestListType.CombatPowerQuest, Daily, quest.ChapterID, quest.iname, keepsPart: true);
        else
        {
            var (list, section) = PlaceOf(chapter, chapter?.IsDailyAndEnhance() == true);
            OpenEvents(show, list, section, quest?.ChapterID, quest?.iname);
        }
    }

    public static void GotoEventListQuest(ChapterParam chapter)
    {
        // Here a chapter is known, so "0" is passed throughout, but no quest is selected. A combat
        // power chapter selects its parent, or nothing if it has none.
        if (chapter.IsKeyQuest()) OpenEvents("0", EventQuestListType.KeyQuest, Daily, null, null);
        else if (chapter.IsCombatPowerQuest()) OpenEvents("0", EventQuestListType.CombatPowerQuest, Daily, chapter.parent?.iname, null);
        else
        {
            // A first quest of subtype Normal puts the chapter under DailyAndEnhance before
            // PlaceOf is asked. The overload for a quest does it the other way round: there
            // Seiseki and Babel go before daily.
            var (list, section) = chapter.quests.FirstOrDefault() is { subtype: SubQuestTypes.Normal } ? (EventQuestListType.DailyAndEnhance, Daily) : PlaceOf(chapter, false);
            OpenEvents("0", list, section, chapter.iname, null);
        }
    }

    /// <summary>Opens the page of the event that the chapter belongs to.</summary>
    public static void GotoAdvanceListQuest(ChapterParam? chapter) =>
        OpenEvent(AdvanceEventManager.Instance, Hub.GetAdvanceEventParamFromAreaId(chapter?.iname), SectionParam.ADVANCE_SECTION_INAME);

    /// <summary>
    /// A chapter that belongs to no event changes nothing, as OpenEvent returns early.
    /// </summary>
    public static void GotoGenesisListQuest(ChapterParam? chapter) =>
        OpenEvent(GenesisChapterManager.Instance, Hub.GetGenesisChapterParamFromAreaId(chapter?.iname), SectionParam.GENESIS_SECTION_INAME);

    public static void GotoDragonGodListQuest(QuestParam? quest, ChapterParam? chapter) => OpenPointQuest(quest, chapter, SectionParam.DRAGONGOD_SECTION_INAME);

    public static void GotoPointEventListQuest(QuestParam? quest, ChapterParam? chapter) => OpenPointQuest(quest, chapter, SectionParam.POINTEVENT_SECTION_INAME);

    /// <summary>The two units that learn something together in the quest's chapter.</summary>
    public static CollaboSkillParam.Pair? GetCollaboSkillQuest(string quest_id) => Hub.mQuests.Find(quest => quest.iname == quest_id) is { } quest
        ? GetSameChapterIDQuestParam(quest.ChapterID)?.Select(static other => CollaboSkillParam.IsLearnQuest(other.iname)).FirstOrDefault(static pair => pair is not null)
        : null;

    /// <summary>
    /// Null only while there is no GameManager; a chapter without quests gives an empty list.
    /// </summary>
    public static List<QuestParam>? GetSameChapterIDQuestParam(string chapter_id) =>
        GameManager.GetInstanceIfInitialized()?.mQuests.FindAll(quest => quest.ChapterID == chapter_id);

    /// <summary>
    /// Returns false in all cases, so that callers can show the message and fail in one expression.
    /// </summary>
    private static bool Refuse(string key, UIUtility.DialogResultEvent? callback, string? questID = null)
    {
        // The quest may have a more exact reason than the key. Without a quest, or without such a
        // reason, the general text is shown.
        UIUtility.SystemMessage(Hub.FindQuest(questID)?.WhyClosed(key) ?? LocalizedText.Get(key), callback);
        return false;
    }

    /// <summary>
    /// Not a mere question: ShowLockMessage may show its message. A quest that needs no unlock
    /// check counts as unlocked and shows nothing.
    /// </summary>
    private static bool IsLocked(string questID, UnlockTargets target) => LevelLock.IsNeedCheckUnlockConds(Hub.FindQuest(questID)) &&
        LevelLock.ShowLockMessage(Hub.Player.Lv, Hub.Player.VipRank, LevelLock.GetTargetByQuestId(questID, target));

    /// <summary>
    /// Selects the quest when it is open, so call it last, after the other conditions. When it
    /// isn't open the selection stays.
    /// </summary>
    private static bool IsEventQuestFree(string questID)
    {
        if (Hub.FindQuest(questID) is not { } quest || !MapEvents.IsOpen(quest)) return false;
        SelectedQuestID = questID;
        return true;
    }

    private static bool GotoLast(Predicate<QuestParam> suits, UIUtility.DialogResultEvent? callback)
    {
        // The last match in the order of AvailableQuests is taken, not the one played last.
        if (Array.FindLast(Hub.Player.AvailableQuests, suits) is { } quest)
        {
            SelectStory(quest);
            return true;
        }
        FlowNode_SelectLatestChapter.SelectLatestChapter();
        return Refuse("sys.EQUEST_UNAVAILABLE", callback);
    }

    private static void SelectStory(QuestParam quest)
    {
        // A chapter that isn't found still lets the quest be selected: the section becomes "WD_01"
        // and the story part 1. The part is 1 too when the chapter has no section data.
        var chapter = Hub.mAreas.Find(area => area.iname == quest.ChapterID);
        SelectedQuestID = quest.iname;
        SelectedChapter.Set(quest.ChapterID);
        SelectedSection.Set(chapter?.section ?? "WD_01");
        SelectedStoryPart.Set(chapter?.sectionParam?.storyPart ?? 1);
        FlowNode_Variable.Set(WorldMapStop.Chosen, "1"); // the list opens here, not where the story goes on
    }

    private static (EventQuestListType List, string Section) PlaceOf(ChapterParam? chapter, bool isDaily)
    {
        // Seiseki and Babel have sections of their own and win over isDaily. The rest, and no
        // chapter at all, stay in the daily section, where isDaily only changes the list.
        if (chapter?.IsSeiseki() == true) return (EventQuestListType.Seiseki, SectionParam.SEISEKI_SECTION_INAME);
        if (chapter?.IsBabel() == true) return (EventQuestListType.Babel, SectionParam.BABEL_SECTION_INAME);
        return (isDaily ? EventQuestListType.DailyAndEnhance : EventQuestListType.EventQuest, Daily);
    }

    /// <summary>
    /// Writes the whole selection at once, nulls included, so that no quest or chapter from an
    /// earlier visit remains. The story part goes back to 1 unless keepsPart is set.
    /// </summary>
    private static void OpenEvents(string showChapter, EventQuestListType list, string section, string? chapter, string? quest, bool keepsPart = false)
    {
        FlowNode_Variable.Set(ShowChapter, showChapter);
        ReqEventPageListType = list;
        SelectedQuestID = quest;
        SelectedChapter.Set(chapter);
        SelectedSection.Set(section);
        if (!keepsPart) SelectedStoryPart.Set(1);
    }

    private static void OpenEvent(MapEventManager manager, IMapEvent? shown, string section)
    {
        // Leaves before anything is written, so the manager and the selection keep their old
        // state.
        if (shown is null) return;
        (manager.CurrentEventParam, manager.JumpFromMission) = (shown, true);
        SelectedQuestID = null;
        SelectedChapter.Set(shown.AreaId);
        SelectedSection.Set(section);
    }

    private static void OpenPointQuest(QuestParam? quest, ChapterParam? chapter, string area)
    {
        // Both are needed, since the selection names both; with one missing nothing changes.
        if (quest is null || chapter is null) return;
        SelectedQuestID = quest.iname;
        SelectedChapter.Set(chapter.iname);
        SelectedSection.Set(area);
        // The area goes into two variables, the general section and the one for point quests, and
        // they must agree here.
        SelectedPointQuestArea.Set(area);
    }
}

using static VIDA.TrophyConditionTypes;
using Place = VIDA.MissionPlace;

namespace VIDA;

// Ways into the quest lists.
public sealed partial class MissionShortcuts
{
    public void GotoQuest(string? iname)
    {
        var quest = Hub.FindQuest(iname);
        if (quest != null && IsInArchive(quest.ChapterID)) GotoArchived(quest);
        else if (QuestParam.TransSectionGotoQuest(iname, out var type, null)) GotoListOf(type, mindLock: !IsChallenge);
    }

    /// <summary>False if there is no such quest. One that can't be played yet has been told about.</summary>
    public bool GotoQuests(QuestParam? quest)
    {
        if (quest != null && QuestParam.TransSectionGotoQuest(quest.iname, out var type, null)) GotoListOf(type, mindLock: false);
        return quest != null;
    }

    public bool GotoQuests(string iname) => GotoQuests(Hub.FindQuest(iname));

    public bool GotoQuests(IEnumerable<QuestParam?>? quests) => quests?.Any(GotoQuests) == true;

    public void GotoQuestMode(QuestDifficulties difficulty)
    {
        bool isOpen = difficulty switch
        {
            QuestDifficulties.Extra => QuestParam.TransSectionGotoStoryExtra(null),
            QuestDifficulties.Elite => QuestParam.TransSectionGotoElite(null),
            QuestDifficulties.Normal => QuestParam.TransSectionGotoNormal(),
            _ => true,
        };
        if (isOpen) Go(Place.Quest);
    }

    public void GotoEventQuestArchive()
    {
        if (!IsChallenge) GlobalVars.SelectedChapter.Set("");
        OpenArchive(showChapters: true);
    }

    private bool FollowToQuests(TrophyObjective goal)
    {
        string first = goal.sval_base;
        List<string> all = goal.sval ?? [];
        switch (goal.type)
        {
            case winquest or playerlv or winquestsoldier or losequest or damage_over or complete_all_quest_mission or has_gold_over or
                complete_all_quest_mission_total or complete_all_mission_count or complete_story_mission_count:
            case pointquest_point when Hub.FindArea(first) == null:
                GotoQuest(first);
                break;
            case pointquest_point or pointquest_total_point:
                if (ChapterParam.TransSectionGotoPointQuest(first, null)) Go(Place.PointQuest);
                break;
            case consume_stamina or winquestunit or clear_questmission_count or winquestunit_support: GotoQuestMode(QuestDifficulties.Normal); break;
            case winelite or loseelite: GotoQuestMode(QuestDifficulties.Elite); break;
            case winstory_extra: GotoQuestMode(QuestDifficulties.Extra); break;
            case consume_stamina_by_quest or clear_questmission_count_by_quest: GotoQuests(all.Select(Hub.FindQuest)); break;
            case consume_stamina_by_area or clear_questmission_count_by_area: GotoQuests(all.SelectMany(QuestsIn)); break;
            case consume_stamina_by_mode or clear_questmission_count_by_mode: GotoQuestMode(QuestParam.GetQuestDifficulties(first)); break;
            case winquestunit_by_quest or winquestunit_support_by_quest: GotoQuests(AfterUnit(goal, "クエスト").Select(Hub.FindQuest)); break;
            case winquestunit_by_area or winquestunit_support_by_area: GotoQuests(AfterUnit(goal, "エリア").SelectMany(QuestsIn)); break;
            case winquestunit_by_mode or winquestunit_support_by_mode:
                if (AfterUnit(goal, "難易度") is [var mode, ..]) GotoQuestMode(QuestParam.GetQuestDifficulties(mode));
                break;
            case winevent or loseevent or (>= exclear_fire and <= exclear_dark_nocon): GotoEvents(null); break;
            case complete_event_mission_count: GotoEvents(Hub.FindArea(first)); break;
            case wintower or losetower or tower or overtowerscore: GotoTower(first); break;
            case complete_ordeal_mission_count or clear_ordeal: Go(Place.Ordeal); break;
            case adventure_quest_count: GotoAdventure(); break;
            default: return false;
        }
        return true;
    }

    private static IEnumerable<QuestParam> QuestsIn(string chapter) => Hub.FindArea(chapter)?.quests ?? [];

    /// <summary>These objectives name a unit first, and then where it is to fight.</summary>
    private static List<string> AfterUnit(TrophyObjective goal, string what)
    {
        if (goal.SvalCount >= 2) return goal.sval![1..];
        DebugUtility.LogError($"トロフィー[{goal.Param.iname}]のsvalに{what}指定がありません.");
        return [];
    }

    /// <summary>A screen that has no way to such quests leads to the story's.</summary>
    private void GotoListOf(QuestTypes type, bool mindLock)
    {
        (Place Place, UnlockTargets? Feature) list = type switch
        {
            QuestTypes.Multi or QuestTypes.MultiGps => (Place.Multi, UnlockTargets.MultiPlay),
            QuestTypes.Event or QuestTypes.Gps => (Place.Event, UnlockTargets.EventQuest),
            QuestTypes.Character => (Place.CharacterQuest, UnlockTargets.CharacterQuest),
            QuestTypes.Tower => (Place.Tower, null),
            QuestTypes.Beginner => (Place.BeginnerQuest, null),
            QuestTypes.GenesisStory or QuestTypes.GenesisBoss => (Place.Genesis, UnlockTargets.EventQuest),
            QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss => (Place.Advance, UnlockTargets.EventQuest),
            QuestTypes.CombatPower => (Place.CombatPowerQuest, UnlockTargets.CombatPowerQuest),
            QuestTypes.DragonGod => (Place.PointQuest, UnlockTargets.DragonGod),
            QuestTypes.PointEvent => (Place.PointQuest, UnlockTargets.PointEvent),
            _ => (Place.Quest, null),
        };
        if (PinOf(list.Place) == null) Go(Place.Quest);
        else Go(list.Place, mindLock ? list.Feature : null);
    }

    /// <param name="place">A floor, or a whole tower, whose first floor is taken.</param>
    private void GotoTower(string place)
    {
        var type = QuestTypes.Tower;
        if (!QuestParam.TransSectionGotoTower(Hub.FindFirstTowerFloor(place)?.iname ?? place, ref type)) return;
        GotoListOf(type is QuestTypes.Event or QuestTypes.Gps or QuestTypes.Beginner ? type : QuestTypes.Tower, mindLock: !IsChallenge);
    }

    private void GotoEvents(ChapterParam? chapter)
    {
        if ((chapter == null || !IsChallenge) && TellsLocked(UnlockTargets.EventQuest)) return;
        if (chapter == null)
        {
            QuestParam.GotoEventListQuest((string?)null);
            Go(Place.Event);
        }
        else if (chapter.m_IsArchiveQuest && (!IsChallenge || IsInArchive(chapter.iname)))
        {
            if (IsOpenedOrAsks(chapter.iname)) OpenArchive(chapter.iname, null);
        }
        else if (!QuestChapterList.ChapterContainsPlayableQuest(chapter, [.. Hub.mAreas], Player.AvailableQuests, Network.GetServerTime())) Tell("sys.QUEST_UNAVAILABLE");
        else if (manner != Manner.ChallengeDetail || !TellsLocked(UnlockTargets.EventQuest))
        {
            QuestParam.GotoEventListQuest(chapter);
            Go(Place.Event);
        }
    }

    private static bool IsInArchive(string chapter) => Hub.FindArchiveByArea(chapter)?.IsAvailable() == true && Player.CheckUnlock(UnlockTargets.Archive);

    private void GotoArchived(QuestParam quest)
    {
        if (quest.type is not (QuestTypes.Multi or QuestTypes.Event)) return;
        var feature = quest.type == QuestTypes.Multi ? UnlockTargets.MultiPlay : UnlockTargets.EventQuest;
        if ((!IsChallenge && TellsLocked(feature)) || !IsOpenedOrAsks(quest.ChapterID)) return;
        if (manner == Manner.ChallengeDetail && TellsLocked(LevelLock.GetTargetByQuestId(quest.iname, feature))) return;
        if (quest.type == QuestTypes.Multi) Go(Place.Multi);
        else OpenArchive(quest.ChapterID, quest.iname);
    }

    private bool IsOpenedOrAsks(string chapter)
    {
        if (Player.IsQuestArchiveOpenByArea(chapter)) return true;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.ARCHIVE_CHANGE_SCENE_CONFIRM"), _ => GotoEventQuestArchive(), null);
        return false;
    }

    private void OpenArchive(string chapter, string? quest)
    {
        GlobalVars.SelectedQuestID = quest;
        GlobalVars.SelectedChapter.Set(chapter);
        OpenArchive(showChapters: false);
    }

    private void OpenArchive(bool showChapters)
    {
        GlobalVars.SelectedSection.Set(SectionParam.DAILY_SECTION_INAME);
        GlobalVars.ReqEventPageListType = GlobalVars.EventQuestListType.EventQuestArchive;
        FlowNode_Variable.Set("SHOW_CHAPTER", showChapters ? "1" : "0");
        Go(Place.Event);
    }
}

namespace VIDA;

/// <summary>Leads from anywhere into the list that holds a quest; the caller says how to get to each kind of list.</summary>
public static class QuestTransition
{
    private static GameManager Hub => GameManager.Instance;

    public static void TransitioAndTakeAction(string quest_iname, Action quest, Action @event, Action multi, Action beginner, Action character, Action tower,
        Action genesis, Action advance, Action dragonGod, Action pointEvent)
    {
        var found = Hub.FindQuest(quest_iname);
        if (Hub.FindArchiveByArea(found?.ChapterID) is { } archive)
        {
            GoToArchive(found!, archive, @event, multi);
            return;
        }
        if (!QuestParam.TransSectionGotoQuest(quest_iname, out var type, static _ => { })) return;
        var (target, go) = type switch
        {
            QuestTypes.Multi or QuestTypes.MultiGps => (UnlockTargets.MultiPlay, multi),
            QuestTypes.Event or QuestTypes.Gps => (UnlockTargets.EventQuest, @event),
            QuestTypes.Character => (UnlockTargets.CharacterQuest, character),
            QuestTypes.Tower => (default, tower),
            QuestTypes.Beginner => (default, beginner),
            QuestTypes.GenesisStory or QuestTypes.GenesisBoss => (UnlockTargets.EventQuest, genesis),
            QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss => (UnlockTargets.EventQuest, advance),
            QuestTypes.CombatPower => (UnlockTargets.CombatPowerQuest, @event),
            QuestTypes.DragonGod => (UnlockTargets.DragonGod, dragonGod),
            QuestTypes.PointEvent => (UnlockTargets.PointEvent, pointEvent),
            _ => (default, quest),
        };
        if (target == default || !IsLocked(target)) go();
    }

    /// <summary>The same for a window with the outputs of <see cref="RaidResultWindow"/>.</summary>
    public static void Leave(string quest, Action<int> fire)
    {
        TransitioAndTakeAction(quest, To(RaidResultWindow.PIN_GOTO_QUEST), To(RaidResultWindow.PIN_GOTO_EVENT), Home, Home, Home, Home,
            To(RaidResultWindow.PIN_GOTO_GENESIS), To(RaidResultWindow.PIN_GOTO_ADVANCE), To(RaidResultWindow.PIN_GOTO_DRAGONGOD), To(RaidResultWindow.PIN_GOTO_POINTEVENT));

        Action To(int pin) => () => fire(pin);

        void Home() => fire(RaidResultWindow.PIN_GOTO_UNKNOWN);
    }

    public static void NotOpneQuest() => UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_PERIOD_END"), null);

    /// <param name="sought">The archive opens at the page with this chapter.</param>
    public static void GotoNotOpneEventQuestArchive(Action callback, string sought = "") => UIUtility.ConfirmBox(LocalizedText.Get("sys.ARCHIVE_CHANGE_SCENE_CONFIRM"), _ =>
    {
        SetupGotoArchiveTop(sought);
        callback();
    }, null);

    public static void SetupGotoArchive(string quest_iname)
    {
        var quest = Hub.FindQuest(quest_iname);
        SetupGotoArchive(quest, quest?.ChapterID);
    }

    public static void SetupGotoArchive(QuestParam? quest, string? chapter_iname)
    {
        if (quest == null) return;
        GlobalVars.SelectedQuestID = quest.iname;
        Open(chapter_iname, "0");
    }

    public static void SetupGotoArchiveTop(string? sought = "") => Open(sought, "1");

    private static void GoToArchive(QuestParam quest, ArchiveParam archive, Action @event, Action multi)
    {
        if (IsLocked(UnlockTargets.Archive)) return;
        if (!archive.IsAvailable())
        {
            NotOpneQuest();
            return;
        }
        if (quest.type is not (QuestTypes.Multi or QuestTypes.Event) || IsLocked(quest.type == QuestTypes.Multi ? UnlockTargets.MultiPlay : UnlockTargets.EventQuest)) return;
        if (!Hub.Player.IsQuestArchiveOpenByArea(quest.ChapterID))
        {
            GotoNotOpneEventQuestArchive(@event, quest.ChapterID);
            return;
        }
        if (quest.type == QuestTypes.Multi)
        {
            multi();
            return;
        }
        SetupGotoArchive(quest, quest.ChapterID);
        @event();
    }

    private static bool IsLocked(UnlockTargets target) => LevelLock.ShowLockMessage(Hub.Player.Lv, Hub.Player.VipRank, target);

    private static void Open(string? chapter, string showChapter)
    {
        GlobalVars.SelectedChapter.Set(chapter);
        GlobalVars.SelectedSection.Set(SectionParam.DAILY_SECTION_INAME);
        GlobalVars.ReqEventPageListType = GlobalVars.EventQuestListType.EventQuestArchive;
        FlowNode_Variable.Set("SHOW_CHAPTER", showChapter);
    }
}

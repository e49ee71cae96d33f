/*
 * Turns the start, win, loss or continuation of a quest into progress on trophy objectives. Each
 * handler looks the quest up, leaves out unknown and tutorial quests where it takes an ID, and
 * calls Add with a deed, a count and often a filter on the objective. The kind of quest decides
 * which deeds apply, and helpers cover missions, rooms, towers, raids and ordeals. A win goes on
 * to count the units that fought.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// Quests begun, won and lost.
public partial class PlayerData
{
    /// <summary>
    /// Duels and arena fights share QuestTypes.Arena; only the restore point of the home window
    /// tells them apart.
    /// </summary>
    private static bool IsDuel => HomeWindow.GetRestorePoint() == RestorePoints.Duel;

    public void OnQuestStart(string questID)
    {
        if (Hub.FindQuest(questID) is not { } quest || quest.type == QuestTypes.Tutorial) return;
        if (quest.type == QuestTypes.Arena)
        {
            if (IsDuel) Add(Deed.duel);
            else if (HomeWindow.GetRestorePoint() == RestorePoints.Arena) Add(Deed.arena);
        }
        // Someone coming back into a running room has a player ID here, and the start is not
        // counted again for multiplay or multitower.
        if (GlobalVars.ResumeMultiplayPlayerID != 0) return;
        if (quest.IsMulti) Add(Deed.multiplay);
        if (quest.type == QuestTypes.MultiTower) Add(Deed.multitower);
    }

    /// <summary>
    /// addCnt lets one call stand for several wins. Without a record no missions are counted, and
    /// without currentUnits the units are taken from the running battle.
    /// </summary>
    public void OnQuestWin(
        string questID, BattleCore.Record? record = null, UnitData[]? currentUnits = null, int addCnt = 1, QuestParam[]? cleared_quests = null)
    {
        if (Hub.FindQuest(questID) is not { } quest || quest.type == QuestTypes.Tutorial) return;
        // An open objective takes a plain quest whose type number is below 15; any other must list
        // this very quest.
        Add(Deed.winquest, addCnt, objective => IsOpen(objective) ? IsPlain(quest) && (int)quest.type < 15 : objective.ContainsSval(questID));
        if (record != null && quest.bonusObjective is { } missions) CountMissions(quest, record, missions.Length, addCnt);
        if (CountsByKind(quest))
        {
            if (quest.difficulty == QuestDifficulties.Extra) Add(Deed.winstory_extra, addCnt);
            if (quest.difficulty == QuestDifficulties.Elite) Add(Deed.winelite, addCnt);
            if (quest.type == QuestTypes.Arena)
            {
                Add(IsDuel ? Deed.winduel : Deed.winarena, addCnt);
                Add(Deed.winarena_specific_type_unit_trophy);
            }
        }
        if (IsEvent(quest)) Add(Deed.winevent, addCnt);

        // An ordeal can have several supports, of which the first one present is taken, so
        // winquestsoldier rises once per win however many helped.
        var support = quest.type == QuestTypes.Ordeal ? GlobalVars.OrdealSupports?.Find(static s => s != null) : GlobalVars.SelectedSupport.Get();
        if (support != null) Add(Deed.winquestsoldier, addCnt);
        if (quest.IsMulti) CountRoom(questID, addCnt);
        if (quest.type == QuestTypes.Tower)
        {
            Add(Deed.wintower, addCnt, For(questID));
            CountTower(questID, addCnt);
        }
        // Deed.vs rises here and in OnQuestLose alike, so it counts matches fought, while vswin
        // and vslose count results.
        if (quest.IsVersus)
        {
            Add(Deed.vswin, addCnt, First(questID));
            Add(Deed.vs, addCnt, First(questID));
        }
        if (quest.type == QuestTypes.Ordeal) CountOrdeal(quest, addCnt);
        CountGuildAndRaid(quest, addCnt);
        UpdateQuestMissionCount(quest, record, cleared_quests);

        // The pattern also drops null entries. With no units of the player's own left, there is
        // nothing for CountUnits to do.
        UnitData[] units = [.. (currentUnits ?? UnitsInBattle()).Where(static unit => unit is { IsMyUnit: true })];
        if (units.Length == 0) return;
        CountUnits(quest, units, false, null, addCnt);
        CountUnits(quest, units, true, support, addCnt);
    }

    public void OnQuestLose(string questID)
    {
        if (Hub.FindQuest(questID) is not { } quest || quest.type == QuestTypes.Tutorial) return;
        // Wider than for a win: lost WorldRaid and CombatPower quests count as well, though
        // IsPlain must still hold.
        bool counts = (int)quest.type < 15 || quest.type is QuestTypes.WorldRaid or QuestTypes.CombatPower;
        Add(Deed.losequest, 1, objective => IsOpen(objective) ? IsPlain(quest) && counts : objective.ContainsSval(questID));
        if (CountsByKind(quest))
        {
            if (quest.difficulty == QuestDifficulties.Elite) Add(Deed.loseelite);
            if (quest.type == QuestTypes.Arena) Add(IsDuel ? Deed.loseduel : Deed.losearena);
        }
        if (IsEvent(quest)) Add(Deed.loseevent);
        if (quest.type == QuestTypes.Tower)
        {
            Add(Deed.losetower, 1, For(questID));
            CountTower(questID, 1);
        }
        if (quest.IsVersus)
        {
            Add(Deed.vslose, 1, First(questID));
            Add(Deed.vs, 1, First(questID));
        }
        CountGuildAndRaid(quest, 1);
    }

    /// <summary>Coins spent to go on, which some events count.</summary>
    public void OnQuestContinue(int num) => Add(Deed.consume, num, objective =>
        mEventBoards.Exists(board => board.mEventCategoryId == objective.Param.CategoryParam?.iname) &&
        objective.SpendsCoins);

    /// <summary>Neither an event, a contest, a tower nor played together, and of the usual difficulty.</summary>
    private static bool IsPlain(QuestParam quest) => quest.difficulty == QuestDifficulties.Normal && !quest.IsMulti && !quest.IsVersus &&
        quest.type is not (QuestTypes.Arena or QuestTypes.Event or QuestTypes.Beginner or QuestTypes.Character or QuestTypes.Tower);

    /// <summary>
    /// Independent of IsEvent: a Tower quest passes both tests, GenesisStory only that one, and
    /// GenesisBoss neither.
    /// </summary>
    private static bool CountsByKind(QuestParam quest) => quest.type is not (QuestTypes.GenesisStory or QuestTypes.GenesisBoss
        or QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss or QuestTypes.DragonGod or QuestTypes.PointEvent);

    private static bool IsEvent(QuestParam quest) => quest.type is QuestTypes.Event or QuestTypes.Tower or QuestTypes.GenesisStory
        or QuestTypes.AdvanceStory or QuestTypes.DragonGod or QuestTypes.PointEvent;

    /// <summary>
    /// Counts in three steps: every mission done in this battle, every mission done now or earlier,
    /// and completion for the first time. The quest must still hold its state from before the
    /// battle; with the new result already stored, the last step would be skipped.
    /// </summary>
    private void CountMissions(QuestParam quest, BattleCore.Record record, int missions, int addCnt)
    {
        var all = Enumerable.Range(0, missions);
        if (all.All(Now)) Add(Deed.complete_all_quest_mission, addCnt, objective => objective.sval_base == quest.iname);
        // With three missions and allBonusFlags 5, missions 0 and 2 were done now, so mission 1
        // must have been cleared earlier.
        if (!all.All(i => Now(i) || quest.IsMissionClear(i))) return;
        Add(Deed.complete_all_quest_mission_total, addCnt, objective => objective.sval_base == quest.iname);
        // All were complete before this battle, so a repeat does not raise the count of completed
        // quests.
        if (quest.IsMissionCompleteALL()) return;
        if (CountsByMap) UpdateCompleteAllQuestCountTrophy2(quest);
        else UpdateCompleteAllQuestCountTrophy(quest);

        // The shift binds tighter than the mask: for flags 5 and mission 1, 5 >> 1 is 2, and 2 & 1
        // is 0, so it was not done.
        bool Now(int mission) => (record.allBonusFlags >> mission & 1) != 0;
    }

    private void CountOrdeal(QuestParam quest, int addCnt)
    {
        foreach (var objective in ObjectivesOf(Deed.clear_ordeal))
        {
            // An ordeal objective has to name its quest; one that does not is logged and gets no
            // progress.
            if (IsOpen(objective)) DebugUtility.LogError($"レコードミッション「{objective.Param.Name}」はクエストが指定されていません。");
            else if (objective.sval_base == quest.iname) mTrophyData.AddTrophyCounter(objective, addCnt);
        }
    }

    private void CountRoom(string questID, int addCnt)
    {
        Add(Deed.winmulti, addCnt, For(questID));
        // Without a Photon manager or a list of starters the size of the room is unknown, so only
        // winmulti is counted.
        if (PhotonManager.GetInstanceIfInitialized()?.StartedPlayers is not { } players) return;
        // Both bounds include the number itself: with 3 players, an ival of 2 meets "more", 4
        // meets "less", and 3 meets both.
        Add(Deed.winmultimore, addCnt, objective => players.Count >= objective.ival && For(questID)(objective));
        Add(Deed.winmultiless, addCnt, objective => players.Count <= objective.ival && For(questID)(objective));
    }

    /// <summary>
    /// Called on wins and losses, and matched by the tower's ID instead of the floor's. An unknown
    /// floor counts nothing.
    /// </summary>
    private void CountTower(string questID, int addCnt)
    {
        if (Hub.FindTowerFloor(questID) is { } floor) Add(Deed.tower, addCnt, For(floor.tower_id));
    }

    /// <summary>
    /// Runs after wins and losses alike, so these deeds count fights, not victories.
    /// </summary>
    private void CountGuildAndRaid(QuestParam quest, int addCnt)
    {
        switch (quest.type)
        {
            case QuestTypes.Raid when RaidManager.SelectedLastRaidOwnerType == RaidOwnerType.Self:
                Add(Deed.raidboss, addCnt);
                break;
            // Self was caught by the case above, so only another's boss gets here, and only when
            // the rescue came through the guild.
            case QuestTypes.Raid when RaidManager.SelectedLastRaidOwnerType != RaidOwnerType.Self_Cleared &&
                RaidManager.SelectedLastRaidRescueMemberType == RaidRescueMemberType.Guild:
                Add(Deed.raidboss_rescue_for_guildmember, addCnt);
                break;
            case QuestTypes.GuildRaid when GlobalVars.CurrentBattleType == GuildRaidBattleType.Main:
                Add(Deed.guildraid, addCnt);
                break;
            case QuestTypes.GvG:
                Add(Deed.gvg, addCnt);
                break;
        }
    }

    /// <summary>
    /// Leaves out NPCs and helpers. Without a scene or battle the whole chain is null and becomes
    /// an empty sequence.
    /// </summary>
    private static IEnumerable<UnitData> UnitsInBattle() => SceneBattle.Instance.OrNull()?.Battle?.Player
        .Where(static unit => unit is { UnitData: not null, IsNPC: false } && !unit.IsUnitFlag(EUnitFlag.IsHelp))
        .Select(static unit => unit.UnitData) ?? [];
}

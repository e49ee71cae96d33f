/*
 * Keeps the counters of trophies that ask for missions done inside quests. One path adds up single
 * missions, first over the cleared quests and then by quest, area or difficulty, with SetSums
 * doing the writing. The other counts quests whose missions are all done, by quest type or
 * overall, and has two forms: one scans Hub.Quests, the other reads a CompleteQuestMap. In both
 * forms a null quest means recount and set, while a given quest means add one to what is there.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// How many missions inside quests are done.
public partial class PlayerData
{
    /// <summary>
    /// The keys also drive the refresh loops, so a kind added here is recounted too. The deed for
    /// all types together is not a key, so methods that look a type up must handle it first or they
    /// would log an error.
    /// </summary>
    private static readonly Dictionary<Deed, QuestTypes> QuestTypeOf = new()
    {
        [Deed.complete_story_mission_count] = QuestTypes.Story,
        [Deed.complete_event_mission_count] = QuestTypes.Event,
        [Deed.complete_ordeal_mission_count] = QuestTypes.Ordeal,
    };

    private static bool CountsByMap => !string.IsNullOrEmpty(FlowNode_Variable.Get(CHANGE_SCRIPT_COMPLETE_QUEST_KEY));

    /// <summary>For the quest just won, its record tells what was done; the others are measured by what is stored.</summary>
    public void UpdateQuestMissionCount(QuestParam? quest = null, BattleCore.Record? record = null, QuestParam[]? clearedQuests = null)
    {
        var cleared = clearedQuests ?? GetClearedQuests();
        Set(Deed.clear_questmission_count, cleared.Sum(Missions));

        // Null and 0 differ here: null leaves out a quest that is unknown, not cleared or without
        // missions, while 0 is still written to the counter.
        SetSums(Deed.clear_questmission_count_by_quest, iname => Hub.FindQuest(iname) is { } found && Counts(found) ? Missions(found) : null, untilDone: true);
        // An area that is unknown or empty gives null, but one where no quest counts yet gives 0,
        // which is written.
        SetSums(
            Deed.clear_questmission_count_by_area,
            iname => Hub.FindArea(iname) is { quests.Count: > 0 } area ? area.quests.Where(Counts).Sum(Missions) : null, untilDone: true);
        SetSums(
            Deed.clear_questmission_count_by_mode,
            name => cleared.Where(other => IsStoryLike(other) && Counts(other) && other.difficulty == QuestParam.GetQuestDifficulties(name)).Sum(Missions),
            untilDone: false);

        // Each set bit of the record is one mission done, so flags of binary 101 give 2. Without a
        // record even the given quest is read from what is stored.
        int Missions(QuestParam other) => record != null && other == quest
            ? System.Numerics.BitOperations.PopCount((uint)record.allBonusFlags)
            : other.GetClearMissionNum();

        static bool Counts(QuestParam? other) => other is { state: QuestStates.Cleared } && other.HasMission();
    }

    public void UpdateCompleteAllQuestCountTrophy(QuestParam? quest = null)
    {
        foreach (var deed in QuestTypeOf.Keys) UpdateCompleteMissionCount(deed, quest);
        TrophyAllQuestTypeCompleteCount(quest);
    }

    public void UpdateCompleteAllQuestCountTrophy2(QuestParam? quest = null)
    {
        // Built once and shared by the four recounts, so that LoadData runs only once. With a
        // quest given, nothing reads the map.
        var map = quest == null ? NewCompleteQuestMap() : null;
        foreach (var deed in QuestTypeOf.Keys) UpdateCompleteMissionCount2(deed, quest, map);
        UpdateCompleteMissionCount2(Deed.complete_all_mission_count, quest, map);
    }

    public void UpdateCompleteMissionCount(Deed type, QuestParam? quest)
    {
        if (type == Deed.complete_all_mission_count)
        {
            TrophyAllQuestTypeCompleteCount(quest);
            return;
        }
        if (!QuestTypeOf.TryGetValue(type, out var kind)) DebugUtility.LogError("指定できないミッションが設定されています。");
        else if (quest != null) AddCompleted(type, kind, quest);
        else
        {
            foreach (var objective in ObjectivesOf(type))
                mTrophyData.SetTrophyCounter(objective, Array.FindAll(Hub.Quests, other => other.type == kind && other.IsMissionCompleteALL() &&
                    (objective.SvalCount == 0 || objective.ContainsSval(other.Chapter?.iname ?? ""))).Length);
        }
    }

    public void UpdateCompleteMissionCount2(Deed type, QuestParam? quest, CompleteQuestMap? map = null)
    {
        if (type == Deed.complete_all_mission_count)
        {
            if (quest != null) Add(type);
            else Set(type, (map ?? NewCompleteQuestMap()).GetAllCount());
            return;
        }
        if (!QuestTypeOf.TryGetValue(type, out var kind)) DebugUtility.LogError("指定できないミッションが設定されています。");
        else if (quest != null) AddCompleted(type, kind, quest);
        else
        {
            map ??= NewCompleteQuestMap();
            // An objective naming two chapters that the map counts at 3 and 4 is set to 7; a
            // chapter missing from the map adds 0. One that names nothing takes the total of its
            // quest type.
            foreach (var objective in ObjectivesOf(type))
                mTrophyData.SetTrophyCounter(objective, IsOpen(objective) ? map.mQuestTypeMap.GetValueOrDefault(kind) : objective.sval!.Sum(chapter => InChapter(objective, chapter)));

            int InChapter(TrophyObjective objective, string chapter)
            {
                if (!map.mChapterMap.TryGetValue(chapter, out var found)) return 0;
                if (found.mQuestType != kind) DebugUtility.LogError($"「{objective.Param.iname}」に指定されたチャプター「{chapter}」は指定のクエストタイプに存在しません。");
                return found.mCount;
            }
        }
    }

    public void TrophyAllQuestTypeCompleteCount(QuestParam? quest = null)
    {
        if (quest != null) Add(Deed.complete_all_mission_count);
        else Set(Deed.complete_all_mission_count, Hub.Quests.Count(static other => other.IsMissionCompleteALL()));
    }

    public void CheckAllCompleteMissionTrophy() => Add(
        Deed.complete_all_quest_mission_total, 1, static objective => Hub.FindQuest(objective.sval_base)?.IsMissionCompleteALL() == true);

    private static CompleteQuestMap NewCompleteQuestMap()
    {
        var map = new CompleteQuestMap();
        map.LoadData();
        return map;
    }

    /// <summary>
    /// Does not test whether the quest's missions are all done; the caller must know that, and call
    /// once per completion.
    /// </summary>
    private void AddCompleted(Deed type, QuestTypes kind, QuestParam quest)
    {
        if (quest.type == kind) Add(type, 1, objective => objective.SvalCount == 0 || (quest.Chapter is { } chapter && objective.ContainsSval(chapter.iname)));
    }

    /// <summary>Sets each objective to the sum over all that it names. What nobody knows is passed over.</summary>
    private void SetSums(Deed deed, Func<string, int?> value, bool untilDone)
    {
        // Remembers nulls too, so a name shared by several objectives is worked out once per call.
        var known = new Dictionary<string, int?>();
        foreach (var objective in ObjectivesOf(deed))
        {
            if (!untilDone && IsOpen(objective))
            {
                DebugUtility.LogError($"トロフィー[{objective.Param.iname}]にsvalが指定されていません.");
                continue;
            }
            int total = 0;
            foreach (string name in objective.sval ?? [])
            {
                if (string.IsNullOrEmpty(name)) continue;
                if (!known.TryGetValue(name, out int? found)) known[name] = found = value(name);
                if (found == null) continue;
                // The running sum is written before the completion test, which reads it back.
                // Values 2, null and 3 write 2, then 5; if 2 already completes the trophy, the 3
                // is not added. If no name is known, the counter stays untouched.
                mTrophyData.SetTrophyCounter(objective, total += found.Value);
                if (untilDone && mTrophyData.GetTrophyCounter(objective.Param).IsCompleted) break;
            }
        }
    }

    private static bool IsStoryLike(QuestParam quest) => quest.type is QuestTypes.Story or QuestTypes.Free or QuestTypes.StoryExtra;
}

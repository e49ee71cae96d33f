/*
 * Registers the rows that show a quest's bonus missions, their progress and the limits on who may
 * enter. The local helpers Counts, Progress and Tales each wrap a table registration: they find
 * the quest, objective or unit, work out what their rows share, and pass it to a small callback.
 * Index has two roles here. ProgressOf uses it as the position of a mission's recorded value,
 * while several yes-or-no rows use it to choose between a condition (0) and its opposite.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// How far a quest's missions are, and who may set out for it.
public partial class GameParameter
{
    private static void AddObjectives(ValueTable t)
    {
        // The test for nothing done comes first, so 0 of 0 resets the image and does not count as
        // complete. With three missions, 2 done gives image 0 and 3 done gives image 1.
        Counts(QUEST_BONUSOBJECTIVE_STAR, false, static (p, done, most) =>
        {
            if (done < 1) p.ResetToDefault();
            else p.SetImageIndex(done >= most ? 1 : 0);
        });
        Counts(QUEST_BONUSOBJECTIVE_AMOUNT, false, ShowCount);
        Counts(QUEST_BONUSOBJECTIVE_AMOUNTMAX, false, static (p, _, most) => p.SetTextValue(most));
        Counts(QUEST_TOWER_BONUSOBJECTIVE_AMOUNT, true, ShowCount);
        Counts(QUEST_TOWER_BONUSOBJECTIVE_AMOUNTMAX, true, static (p, _, most) => p.SetTextValue(most));
        // A quest without missions yields null here, so it is never given the state for "all
        // done".
        t.Add(QUEST_TOWER_BONUSOBJECTIVE_FIXED_STATE, static p => p.GetQuestParam() is { MissionNum: > 0 } quest ? quest : null, static (p, quest) => p.SetState("state", IsAllDone(quest) ? 1 : 0));

        t.When(QUEST_BONUSOBJECTIVE_PROGRESS_BADGE, static p => p.GetObjective(p.GetQuestParamAuto())?.IsProgressMission() == true);
        Progress(QUEST_BONUSOBJECTIVE_PROGRESS_CURRENT, static (p, quest, objective) => p.SetTextValue(ProgressOf(p, quest, objective).Text));
        Progress(QUEST_BONUSOBJECTIVE_PROGRESS_TARGET, static (p, _, objective) =>
        {
            // The text key is the mission's own text ID plus a suffix. A TypeParam that parses as
            // a whole number is filled into the text; anything else, null included, takes the text
            // without an argument.
            string key = GameUtility.GetQuestMissionTextID(objective) + "_PROGRESS_TARGET";
            p.SetTextValue(int.TryParse(objective.TypeParam, out int number) ? LocalizedText.Get(key, number) : LocalizedText.Get(key));
        });
        Progress(QUEST_TOWER_BONUSOBJECTIVE_PROGRESS_COLOR, static (p, quest, objective) =>
        {
            var (text, achievable) = ProgressOf(p, quest, objective);
            p.SetTextValue(text);
            // With no recorded value achievable is null and the colour is left alone. A mission
            // already cleared is white, whatever its latest value would allow.
            if (achievable is { } can) p.SetTextColor(quest.IsMissionClear(p.Index) ? Color.White : can ? Tints.Gain : Tints.Lack);
        });

        // A quest with its own questParty is judged by IsFixed alone; the entry condition counts
        // only when there is none.
        t.When(QUEST_IS_UNIT_ENTRYCONDITION_FORCE, static p => p.GetQuestParam()?.questParty is { } party ? party.IsFixed : LimitsOf(p.GetQuestParam())?.party_type == PartyCondType.Forced);
        t.When(QUEST_IS_UNIT_ENTRYCONDITION_LIMIT, static p => LimitsOf(p.GetQuestParam())?.party_type == PartyCondType.Limited);
        // On a forced party, index 0 holds when a unit is present and any other index when the
        // place has none.
        t.When(QUEST_IS_UNIT_ENTRYCONDITION_FORCE_AVAILABLEUNIT, static p => LimitsOf(p.GetQuestParam())?.party_type == PartyCondType.Forced && p.GetUnitData() is not null == (p.Index == 0));
        // Index 0 can be pressed once the quest is cleared, any other index only while it is not.
        // An object without a Selectable is passed over.
        t.Add(QUEST_IS_CLEARD_INTERACTABLE, static p => p.GetQuestParam(), static (p, quest) => p.Get<Selectable>()?.Interactable = quest.state == QuestStates.Cleared == (p.Index == 0), static _ => { });
        // The comparison is turned round here: index 0 holds while IsOpenUnitHave is false, other
        // indices while it is true. Without a quest neither holds.
        t.When(QUEST_HAVE_UNIT_LOCK, static p => p.GetQuestParam() is { } quest && quest.IsOpenUnitHave() == (p.Index != 0));
        t.Text(QUEST_TOWER_UNIT_ENTRYCONDITION_ULMY, static p => p.GetQuestParam()?.GetEntryQuestConditions(true, true, true) is { Count: > 0 } lines
            ? p.Index == 0 ? string.Join('\n', lines) : LocalizedText.Get("sys.TOWER_UNIT_LIMIT", string.Join(',', lines)) : null);
        t.Text(QUEST_LORE, static p => p.GetQuestParam()?.storyTextID);
        Tales(QUEST_UI_HAS_CHARACTER_QUEST_ACTIVE, static _ => true);
        Tales(QUEST_UI_CHARACTER_QUEST_NOT_CLEARED_EXIST, static unit => unit.GetCurrentCharaEpisodeData() is not null);
        Tales(QUEST_UI_CHARACTER_QUEST_ALL_CLEARED, static unit => unit.GetCurrentCharaEpisodeData() is null);
        t.When(EXTRA_KAKERA_DIFFICULTY_SYMBOL, static p => p.Bound<ItemAndQuest>()?.quest.difficulty == QuestDifficulties.Extra);

        // In a tower, winning without any loss is one more.
        void Counts(ParameterTypes type, bool inTower, Action<GameParameter, int, int> show) => t.Add(type, static p => p.GetQuestParam() is { bonusObjective: not null } quest ? quest : null, (p, quest) =>
        {
            GetQuestObjectiveCount(quest, out int done, out int most);
            // The maximum grows by one in any case, the count only when IsAllDone holds. Three of
            // three missions thus read 4 of 4 on a cleared quest, but 3 of 4 before that.
            if (inTower) (done, most) = (done + (IsAllDone(quest) ? 1 : 0), most + 1);
            show(p, done, most);
        });

        void Progress(ParameterTypes type, Action<GameParameter, QuestParam, QuestBonusObjective> show) => t.Add(type, static p => p.GetObjective(p.GetQuestParamAuto()), (p, objective) =>
        {
            p.Show(objective.IsProgressMission());
            // The callback runs for progress missions only. The quest is fetched again here, and
            // the "!" relies on GetObjective having found the objective through that same quest.
            if (objective.IsProgressMission()) show(p, p.GetQuestParamAuto()!, objective);
        });

        // An open character quest is required before the row's own test, so for a missing unit or
        // a closed quest both "not cleared" and "all cleared" are false.
        void Tales(ParameterTypes type, Func<UnitData, bool> holds) => t.When(type, p => p.GetUnitData() is { } unit && unit.IsOpenCharacterQuest() && holds(unit));

        static bool IsAllDone(QuestParam quest) => quest.state == QuestStates.Cleared && quest.IsMissionCompleteALL();

        // EntryConditionCh is consulted only when EntryCondition is null. Callers compare through
        // "?.", so no quest or no condition simply matches no party type.
        static QuestCondParam? LimitsOf(QuestParam? quest) => quest?.EntryCondition ?? quest?.EntryConditionCh;

        static void ShowCount(GameParameter p, int done, int most)
        {
            p.SetTextValue(done);
            p.SetTextColor(done >= most ? Tints.Limit : Color.White);
        }

        static (string Text, bool? Achievable) ProgressOf(GameParameter p, QuestParam quest, QuestBonusObjective objective)
        {
            // Fewer recorded values than missions is allowed for: with two values, index 2 gives a
            // dash and a null that tells the caller not to colour it.
            if (p.Index >= (quest.mission_values?.Length ?? 0)) return ("–", null);
            // A negative recorded value counts as 0, both in the test and in the text.
            int value = Math.Max(quest.GetMissionValue(p.Index), 0);
            bool achievable = objective.CheckHomeMissionValueAchievable(value);
            return (GameUtility.ComposeQuestMissionProgressText(objective, value, achievable), achievable);
        }
    }
}

/*
 * Counts quests won with a given unit in the party, whether anywhere or in a named quest, area or
 * difficulty. CountUnits picks the deeds and hands each objective to the matching AddCount method.
 * These all pass through IsUnitThere first, which checks the unit named by the objective against
 * the party and the support.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// Quests won with certain units. Such objectives name the unit first, then where.
public partial class PlayerData
{
    public void AddCountWinQuestUnit(TrophyObjective? objective, UnitData[]? units, SupportData? support, int addCnt)
    {
        if (IsUnitThere(objective, units, support)) mTrophyData.AddTrophyCounter(objective!, addCnt);
    }

    public void AddCountWinQuestUnitByQuest(TrophyObjective? objective, UnitData[]? units, SupportData? support, QuestParam quest, int addCnt)
    {
        // The first entry is the unit, so the search for the quest starts at the second.
        // IsUnitThere has already ruled out a missing objective or an empty list.
        if (IsUnitThere(objective, units, support) && objective!.sval!.Skip(1).Contains(quest.iname)) mTrophyData.AddTrophyCounter(objective, addCnt);
    }

    public void AddCountWinQuestUnitByArea(TrophyObjective? objective, UnitData[]? units, SupportData? support, QuestParam quest, int addCnt)
    {
        // A quest without a chapter counts for no area.
        if (IsUnitThere(objective, units, support) && quest.Chapter is { } chapter && objective!.sval!.Skip(1).Contains(chapter.iname))
            mTrophyData.AddTrophyCounter(objective, addCnt);
    }

    public void AddCountWinQuestUnitByMode(TrophyObjective? objective, UnitData[]? units, SupportData? support, QuestParam quest, int addCnt)
    {
        if (!IsUnitThere(objective, units, support)) return;
        // Any stops at the first match, so addCnt is added once even if two entries mean the same
        // difficulty.
        if (objective!.SvalCount < 2) DebugUtility.LogError($"トロフィー:{objective.Param.iname}]のsvalに難易度指定がありません.");
        else if (objective.sval!.Skip(1).Any(mode => QuestParam.GetQuestDifficulties(mode) == quest.difficulty)) mTrophyData.AddTrophyCounter(objective, addCnt);
    }

    public bool IsSelectUnitInParty(UnitData[]? units, SupportData? support, UnitParam? param)
    {
        // The support's unit is enough by itself, but units must still not be null.
        if (units != null && param != null)
            return support?.Unit?.UnitParam.iname == param.iname || Array.Exists(units, unit => unit.UnitParam.iname == param.iname);
        DebugUtility.LogError("units,もしくはparamがnullです.");
        return false;
    }

    private bool IsUnitThere(TrophyObjective? objective, UnitData[]? units, SupportData? support)
    {
        if (objective == null) return false;
        if (objective.SvalCount == 0)
        {
            DebugUtility.LogError($"トロフィー:{objective.Param.iname}]でsvalが設定されていません:");
            return false;
        }
        if (Master.ContainsUnitID(objective.sval_base)) return IsSelectUnitInParty(units, support, Master.GetUnitParam(objective.sval_base));
        DebugUtility.LogError($"トロフィー:{objective.Param.iname}]で指定されたユニットは存在しません:{objective.sval_base}");
        return false;
    }

    /// <summary>
    /// The flag only picks the family of deeds. The support is passed on either way and would match
    /// in both, so a caller that wants only the party's own units must pass null for it.
    /// </summary>
    private void CountUnits(QuestParam quest, UnitData[] units, bool withSupport, SupportData? support, int addCnt)
    {
        var (any, byQuest, byArea, byMode) = !withSupport
            ? (Deed.winquestunit, Deed.winquestunit_by_quest, Deed.winquestunit_by_area, Deed.winquestunit_by_mode)
            : (Deed.winquestunit_support, Deed.winquestunit_support_by_quest, Deed.winquestunit_support_by_area, Deed.winquestunit_support_by_mode);
        foreach (var objective in ObjectivesOf(any)) AddCountWinQuestUnit(objective, units, support, addCnt);
        foreach (var objective in ObjectivesOf(byQuest)) AddCountWinQuestUnitByQuest(objective, units, support, quest, addCnt);
        foreach (var objective in ObjectivesOf(byArea)) AddCountWinQuestUnitByArea(objective, units, support, quest, addCnt);
        // Difficulty counts only for story-like quests, so this return must stay after the three
        // loops that apply to every quest.
        if (!IsStoryLike(quest)) return;
        foreach (var objective in ObjectivesOf(byMode)) AddCountWinQuestUnitByMode(objective, units, support, quest, addCnt);
    }
}

/*
 * Sums up a finished battle for a point quest: the number of actions, the player's fallen units
 * and the bonus missions that were met, the last found from the quest through its mission entry.
 */
namespace VIDA;

/// <summary>What the server needs to know of a battle to give it points.</summary>
public static class BattlePointData
{
    public static List<PointQuestBonusObjective> GetBonusObjectiveList(string? quest) =>
        PointQuestMissionParam.GetPointQuestMissionParam(PointQuestParam.GetPointQuestParam(quest)?.MissionIname)?.GetPointQuestBonusMissionObjective() ?? [];

    /// <summary>
    /// A quest that is no point quest gives 0 actions and no missions.
    /// </summary>
    public static Json_BtlPointResult CreateBtlPointResult(BattleCore battle, string quest)
    {
        // One counter is passed by reference through all the objectives in list order, so an
        // objective can see what those before it left there; filtering in another order could
        // change the result.
        int progress = 0;
        return new()
        {
            action_num = PointQuestParam.GetPointQuestParam(quest)?.GetActionNum(battle, battle.AllUnits) ?? 0,
            dead_num = battle.GetPlayerUnitDeadCount(),
            missions =
            [
                .. GetBonusObjectiveList(quest).Where(mission => battle.IsBonusObjectiveComplete(mission, ref progress))
                    .Select(static mission => new Json_BtlPointMission { type = (int)mission.Type, val = mission.TypeParam }),
            ],
        };
    }
}

namespace VIDA;

/// <summary>What the server needs to know of a battle to give it points.</summary>
public static class BattlePointData
{
    public static List<PointQuestBonusObjective> GetBonusObjectiveList(string? quest) =>
        PointQuestMissionParam.GetPointQuestMissionParam(PointQuestParam.GetPointQuestParam(quest)?.MissionIname)?.GetPointQuestBonusMissionObjective() ?? [];

    /// <summary>The same, each marked if the battle has achieved it by now.</summary>
    public static List<PointQuestBonusObjective> GetBonusObjectiveClearList(BattleCore battle, string? quest)
    {
        int progress = 0;
        var missions = GetBonusObjectiveList(quest);
        foreach (var mission in missions) mission.Clear = battle.IsBonusObjectiveComplete(mission, ref progress);
        return missions;
    }

    public static Json_BtlPointResult CreateBtlPointResult(BattleCore battle, string quest) => new()
    {
        action_num = PointQuestParam.GetPointQuestParam(quest)?.GetActionNum(battle, battle.AllUnits) ?? 0,
        dead_num = battle.GetPlayerUnitDeadCount(),
        missions =
        [
            .. GetBonusObjectiveClearList(battle, quest).Where(static mission => mission.Clear)
                .Select(static mission => new Json_BtlPointMission { type = (int)mission.Type, val = mission.TypeParam }),
        ],
    };
}

/*
 * Keeps the missions of a point quest as master data and makes from them, on request, the
 * objectives that a battle can check and mark.
 */
namespace VIDA;

public sealed record PointQuestMissionsData(EMissionType Type, string? Val, int Point);

/// <summary>A mission that earns points, and whether the battle has achieved it.</summary>
public class PointQuestBonusObjective : QuestBonusObjective
{
    public int Point;
    public bool Clear;
}

/// <summary>The missions of a quest that earns points.</summary>
public class PointQuestMissionParam
{
    public string Iname { get; private set; }
    /// <summary>
    /// Stays null when the data lists no missions; GetPointQuestBonusMissionObjective turns that
    /// into an empty list.
    /// </summary>
    public List<PointQuestMissionsData>? Missions { get; private set; }

    public static void Deserialize(ref ParamDictionary<string, PointQuestMissionParam>? table, JSON_PointQuestMissionParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.iname, static (set, row) => set.Deserialize(row));

    public static PointQuestMissionParam? GetPointQuestMissionParam(string? iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestMissionParam, iname);

    public void Deserialize(JSON_PointQuestMissionParam json)
    {
        Iname = json.iname;
        if (json.missions is { Length: > 0 })
            Missions = [.. json.missions.Select(static row => new PointQuestMissionsData((EMissionType)(row?.type ?? 0), row?.val, row?.point ?? 0))];
    }

    /// <summary>
    /// Builds new objectives at each call. BattlePointData writes Clear into them, so handing out
    /// shared ones would carry the marks of one battle into the next.
    /// </summary>
    public List<PointQuestBonusObjective> GetPointQuestBonusMissionObjective() =>
        Missions?.ConvertAll(static mission => new PointQuestBonusObjective { Type = mission.Type, TypeParam = mission.Val ?? "", Point = mission.Point }) ?? [];
}

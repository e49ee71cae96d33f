using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>The missions of the world, and what the server can tell of one by itself.</summary>
internal static partial class Missions
{
    private static readonly Lazy<Dictionary<string, TrophyParam>> Table = new(ReadTable);

    private static TrophyParam? Find(string? iname) => iname is null ? null : Table.Value.GetValueOrDefault(iname);

    /// <summary>The day on which its last page was paid, if all are.</summary>
    public static int? DayOfHandbook(Call call)
    {
        int[] days = [.. Table.Value.Values.Where(static mission => mission.IsChallengeMissionRoot && mission.Category == Tables.World.Master.ChallengeCategory[0].iname)
            .Select(page => call.Player.Challenges.Find(page.iname)?.rewarded_at ?? 0)];
        return days.Contains(0) ? null : days.Max();
    }

    /// <summary>What each day's missions pay to those who have the card.</summary>
    public static int GemsOfCard => Table.Value.Values.Where(static mission => mission.Objectives.Any(static goal => goal.type == TrophyConditionTypes.card)).Sum(static mission => mission.Coin);

    private static Dictionary<string, TrophyParam> ReadTable()
    {
        var master = Tables.World.Master;
        var table = new Dictionary<string, TrophyParam>();
        foreach (var row in master.Trophy ?? [])
        {
            var mission = new TrophyParam { CategoryParam = new() };
            if (mission.Deserialize(row) && mission.CategoryParam.Deserialize(Tables.World.Find<JSON_TrophyCategoryParam>(row.category))) table.TryAdd(row.iname, mission);
        }
        foreach (var row in master.Challenge ?? [])
        {
            var mission = new TrophyParam { Challenge = 1, ChallengeCategoryParam = new() };
            if (mission.Deserialize(row) && mission.ChallengeCategoryParam.Deserialize(Tables.World.Find<JSON_ChallengeCategoryParam>(row.category)))
                table.TryAdd(row.iname, mission);
        }
        return table;
    }

    /// <summary>Whether the mission runs for this player, or has ended so lately that it still pays.</summary>
    private static bool IsOpen(Call call, TrophyParam mission)
    {
        DateTime now = call.Date, began = TimeManager.FromUnixTime(call.Player.Data.Now.newgame_at);
        if (mission.ChallengeCategoryParam is { } board) return board.begin_at.DateTimes <= now && now <= board.end_at.DateTimes && began >= board.beginner_period.DateTimes;
        var group = mission.CategoryParam!;
        var lastEnd = now - mission.GetGraceRewardSpan();
        return group.begin_at.DateTimes <= now && lastEnd <= group.end_at.DateTimes &&
            (!group.IsBeginner || lastEnd <= began.AddDays(Tables.World.Master.Fix[0].beginner_days));
    }

    /// <summary>The client counts, since only it sees the battles. What it says must at least agree with what the server has.</summary>
    private static bool IsBorneOut(Call call, TrophyObjective goal)
    {
        var player = call.Player;
        return goal.type switch
        {
            TrophyConditionTypes.playerlv => player.Data.Now.lv >= goal.ival,
            TrophyConditionTypes.collectunits => player.Units.Count >= goal.ival,
            TrophyConditionTypes.unitlevel or TrophyConditionTypes.makeunitlevel =>
                player.Units.All.Any(unit => unit.lv >= goal.ival && (goal.sval_base == "" || goal.ContainsSval(unit.iname))),
            TrophyConditionTypes.winquest =>
                player.Quests.All.Any(quest => quest.t == (int)QuestStates.Cleared && (goal.sval_base == "" || goal.ContainsSval(quest.i))),
            TrophyConditionTypes.card => Members.HasCard(call),
            TrophyConditionTypes.stamina => TrophyParam.StaminaWindow(goal) is var (start, end) && call.Date.Hour >= start && call.Date.Hour < end,
            _ => true,
        };
    }
}

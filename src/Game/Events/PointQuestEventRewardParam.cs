/*
 * Turns a sum of points or a rank into a set of rewards in two steps. PointQuestTotalRewardParam
 * and PointQuestRankingRewardParam hold rows that pair a number with the name of a set; their
 * GetPointQuestRewardParam picks a row and looks that name up among the
 * PointQuestEventRewardParam, which hold the items. The names are resolved at each call and not
 * while loading, so filling one table doesn't need the others.
 */
namespace VIDA;

public sealed record PointQuestEventRewardsData(RaidRewardType ItemType, string ItemIname, int ItemNum);

public sealed record PointQuestTotalRewardData(int Point, string Reward);

/// <summary>
/// Reward is null for a row that came as null or without a name; picking such a row ends in a
/// lookup with a null name.
/// </summary>
public sealed record PointQuestRankingRewardData(int Ranking, string? Reward);

/// <summary>A set of rewards of a point event.</summary>
public class PointQuestEventRewardParam
{
    public string Iname { get; private set; }
    public List<PointQuestEventRewardsData> Rewards { get; private set; } = [];

    public static void Deserialize(ref ParamDictionary<string, PointQuestEventRewardParam>? table, JSON_PointQuestEventRewardParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.iname, static (set, row) => set.Deserialize(row));

    public static PointQuestEventRewardParam? GetPointQuestEventRewardParam(string? iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestEventRewardParam, iname);

    public void Deserialize(JSON_PointQuestEventRewardParam json)
    {
        Iname = json.iname;
        // Without a list of items the set is empty and not null, so callers can walk Rewards
        // directly.
        Rewards = [.. (json.rewards ?? []).Select(static row => new PointQuestEventRewardsData((RaidRewardType)row.item_type, row.item_iname, row.item_num))];
    }
}

/// <summary>Sets by the sum of points.</summary>
public class PointQuestTotalRewardParam
{
    public string Iname { get; private set; }
    public List<PointQuestTotalRewardData> Rewards { get; private set; } = [];

    public static void Deserialize(ref ParamDictionary<string, PointQuestTotalRewardParam>? table, JSON_PointQuestTotalRewardParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.iname, static (steps, row) => steps.Deserialize(row));

    public static PointQuestTotalRewardParam? GetPointQuestTotalRewardParam(string? iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestTotalRewardParam, iname);

    public void Deserialize(JSON_PointQuestTotalRewardParam json) =>
        (Iname, Rewards) = (json.iname, [.. (json.rewards ?? []).Select(static row => new PointQuestTotalRewardData(row.point, row.reward))]);

    /// <summary>
    /// Scans from the end for a row whose Point is at least the given one, so the order in which
    /// the rows came decides the result: with rows of 300, 200 and 100, a point of 150 takes the
    /// row of 200. If no row qualifies the last is used, and an empty list leads to a lookup with a
    /// null name.
    /// </summary>
    public PointQuestEventRewardParam? GetPointQuestRewardParam(int point) =>
        PointQuestEventRewardParam.GetPointQuestEventRewardParam((Rewards.FindLast(step => step.Point >= point) ?? Rewards.LastOrDefault())?.Reward);
}

/// <summary>Sets by rank.</summary>
public class PointQuestRankingRewardParam
{
    public string Iname { get; private set; }
    public List<PointQuestRankingRewardData> Rewards { get; private set; } = [];

    public static void Deserialize(ref ParamDictionary<string, PointQuestRankingRewardParam>? table, JSON_PointQuestRankingRewardParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.iname, static (tiers, row) => tiers.Deserialize(row));

    public static PointQuestRankingRewardParam? GetPointQuestRankingRewardParam(string? iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestRankingRewardParam, iname);

    /// <summary>
    /// A null row isn't dropped but becomes rank 0 without a reward. It so keeps its place in the
    /// list, on which the search by rank depends.
    /// </summary>
    public void Deserialize(JSON_PointQuestRankingRewardParam json) =>
        (Iname, Rewards) = (json.iname, [.. (json.rewards ?? []).Select(static row => new PointQuestRankingRewardData(row?.ranking ?? 0, row?.reward))]);

    /// <summary>
    /// Position matters here too: with tiers of 100, 10 and 1, rank 5 fails the tier of 1 and takes
    /// that of 10.
    /// </summary>
    public PointQuestEventRewardParam? GetPointQuestRewardParam(int rank) =>
        PointQuestEventRewardParam.GetPointQuestEventRewardParam((Rewards.FindLast(tier => tier.Ranking >= rank) ?? Rewards.LastOrDefault())?.Reward);
}

/*
 * Keeps the master lists of rewards and of rewards by rank. A ranking row names a rank and a
 * reward id, which GetReward resolves into the things given, so both tables have to be loaded for
 * a rank to lead to its pay.
 */
namespace VIDA;

public sealed record GvGRewardDetailParam(RaidRewardType Type, string IName, int Num);

public sealed record GvGRewardRankingDetailParam(int Ranking, string RewardId);

public class GvGRewardParam : GvGMasterParam<JSON_GvGRewardParam>
{
    public string Id;
    public List<GvGRewardDetailParam> Rewards = [];

    public static GvGRewardParam? GetReward(string id) => GvGMaster.Table(static hub => hub.mGvGRewardParam)?.Find(reward => reward.Id == id);

    public override bool Deserialize(JSON_GvGRewardParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        // Null rows are skipped, and a missing array leaves an empty list rather than null.
        Rewards = [.. (json.rewards ?? []).Where(static row => row != null)
            .Select(static row => new GvGRewardDetailParam((RaidRewardType)row.item_type, row.item_iname, row.item_num))];
        return true;
    }
}

/// <summary>What the places of a league get at the end of a season.</summary>
public class GvGRewardRankingParam : GvGMasterParam<JSON_GvGRewardRankingParam>
{
    public string Id;
    public List<GvGRewardRankingDetailParam> RewardDetail = [];

    /// <summary>
    /// Takes a null or empty id as having no ranking rewards and answers null without searching the
    /// table.
    /// </summary>
    public static GvGRewardRankingParam? GetRewardRanking(string? id) =>
        string.IsNullOrEmpty(id) ? null : GvGMaster.Table(static hub => hub.mGvGRewardRankingParam)?.Find(table => table.Id == id);

    public override bool Deserialize(JSON_GvGRewardRankingParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        RewardDetail = [.. (json.reward_detail ?? []).Where(static row => row != null).Select(static row => new GvGRewardRankingDetailParam(row.ranking, row.reward_id))];
        return true;
    }
}

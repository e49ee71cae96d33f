/*
 * Holds the raid's reward tables as read from master data. Each Param class copies its row in
 * Deserialize and returns false, leaving itself unchanged, when the row is missing or lacks the
 * list it can't do without. The tables refer to each other only by string ids: a RewardRoundId
 * names a GuildRaidRewardRoundParam, and a RewardId names a GuildRaidRewardParam. Nothing here
 * follows those ids or checks them, and the lists keep the order of the data.
 */
namespace VIDA;

// Ranks and shares of damage lead to a table by round, and that to a set of rewards.

public enum GuildRaidRewardType { Beat, DamageRanking, HpRatio, LastAttack }

public sealed record GuildRaidReward(RaidRewardType Type, string IName, int Num);

/// <summary>
/// One step of a table by round: the round and the id of the rewards that go with it.
/// </summary>
public sealed record GuildRaidRewardRound(int Round, string RewardId);

public sealed record GuildRaidRewardDmgRankingRankParam(int RankStart, int RankEnd, string RewardRoundId);

/// <summary>
/// DatageRatio is filled by position from damage_ratio, so the order of the two parameters matters
/// more than their names.
/// </summary>
public sealed record GuildRaidRewardDmgRatio(int DatageRatio, string RewardRoundId);

/// <summary>
/// Leads straight to a set of rewards, with no table by round between, unlike
/// GuildRaidRewardDmgRankingRankParam.
/// </summary>
public sealed record GuildRaidRewardRankingDataParam(int RankStart, int RankEnd, string RewardId);

public class GuildRaidRewardParam : GuildRaidMasterParam<JSON_GuildRaidRewardParam>
{
    public string Id { get; set; }
    public List<GuildRaidReward> Rewards { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidRewardParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        // A row without rewards still counts as read and gives an empty list. The type is cast by
        // number without a check, so a number that RaidRewardType doesn't name is kept as it is.
        Rewards = [.. (json.rewards ?? []).Select(static row => new GuildRaidReward((RaidRewardType)row.item_type, row.item_iname, row.item_num))];
        return true;
    }
}

public class GuildRaidRewardRoundParam : GuildRaidMasterParam<JSON_GuildRaidRewardRoundParam>
{
    public string Id { get; set; }
    public List<GuildRaidRewardRound> Reward { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidRewardRoundParam? json)
    {
        // An empty list is refused here just like a missing one.
        if (json?.rewards is not { Length: > 0 }) return false;
        Id = json.id;
        // Null rows are dropped after the length was checked, so a list of one null row passes and
        // ends as an empty Reward with a result of true.
        Reward = [.. json.rewards.Where(static row => row != null).Select(static row => new GuildRaidRewardRound(row.round, row.reward_id))];
        return true;
    }
}

public class GuildRaidRewardDmgRankingParam : GuildRaidMasterParam<JSON_GuildRaidRewardDmgRankingParam>
{
    public string Id { get; set; }
    public List<GuildRaidRewardDmgRankingRankParam> Ranking { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidRewardDmgRankingParam? json)
    {
        // Only a missing list is refused; an empty one is accepted and leaves Ranking empty.
        if (json?.ranking == null) return false;
        Id = json.id;
        Ranking = [.. json.ranking.Select(static row => new GuildRaidRewardDmgRankingRankParam(row.rank_start, row.rank_end, row.reward_round_id))];
        return true;
    }
}

public class GuildRaidRewardDmgRatioParam : GuildRaidMasterParam<JSON_GuildRaidRewardDmgRatioParam>
{
    public string Id { get; set; }
    public List<GuildRaidRewardDmgRatio> Reward { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidRewardDmgRatioParam? json)
    {
        if (json?.rewards is not { Length: > 0 }) return false;
        Id = json.id;
        Reward = [.. json.rewards.Where(static row => row != null).Select(static row => new GuildRaidRewardDmgRatio(row.damage_ratio, row.reward_round_id))];
        return true;
    }
}

/// <summary>By the guild's rank at the end of the season.</summary>
public class GuildRaidRewardRankingParam : GuildRaidMasterParam<JSON_GuildRaidRewardRankingParam>
{
    public string Id { get; set; }
    public List<GuildRaidRewardRankingDataParam> Ranking { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidRewardRankingParam? json)
    {
        if (json?.ranking == null) return false;
        Id = json.id;
        Ranking = [.. json.ranking.Select(static row => new GuildRaidRewardRankingDataParam(row.rank_start, row.rank_end, row.reward_id))];
        return true;
    }
}

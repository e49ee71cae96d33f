namespace VIDA;

public sealed record VersusRankReward(RewardType Type, string IName, int Num);

/// <summary>What a class, a rank or a mission of ranked matches gives.</summary>
public class VersusRankRewardParam
{
    public string RewardId { get; private set; }
    public List<VersusRankReward> RewardList { get; private set; } = [];

    public bool Deserialize(JSON_VersusRankRewardParam? json)
    {
        if (json == null) return false;
        RewardId = json.reward_id;
        RewardList = [.. (json.rewards ?? []).Select(static row => new VersusRankReward((RewardType)row.item_type, row.item_iname, row.item_num))];
        return true;
    }
}

/// <summary>The reward of some places at the end of a season.</summary>
public class VersusRankRankingRewardParam
{
    public int ScheduleId { get; private set; }
    public int RankBegin { get; private set; }
    public int RankEnd { get; private set; }
    public string RewardId { get; private set; }

    public bool Deserialize(JSON_VersusRankRankingRewardParam? json)
    {
        if (json == null) return false;
        ScheduleId = json.schedule_id;
        RankBegin = json.rank_begin;
        RankEnd = json.rank_end;
        RewardId = json.reward_id;
        return true;
    }
}

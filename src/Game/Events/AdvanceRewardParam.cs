namespace VIDA;

public class AdvanceRewardDataParam
{
    public int ItemType { get; private set; }
    public string? ItemIname { get; private set; }
    public int ItemNum { get; private set; }

    public void Deserialize(JSON_AdvanceRewardDataParam json) => (ItemType, ItemIname, ItemNum) = (json.item_type, json.item_iname, json.item_num);
}

public class AdvanceStarRewardParam
{
    public int NeedStarNum { get; private set; }
    public string? RewardId { get; private set; }

    public void Deserialize(JSON_AdvanceStarRewardParam json) => (NeedStarNum, RewardId) = (json.need, json.reward_id);
}

public class AdvanceRewardParam
{
    private List<AdvanceRewardDataParam> mRewards = [];

    public string Iname { get; private set; }
    public List<AdvanceRewardDataParam> RewardList => [.. mRewards];

    public static void Deserialize(ref List<AdvanceRewardParam>? list, JSON_AdvanceRewardParam[]? json) =>
        QuestRows.Fill(ref list, json, static (set, row) => set.Deserialize(row));

    public void Deserialize(JSON_AdvanceRewardParam json)
    {
        Iname = json.iname;
        mRewards = QuestRows.All(json.rewards, static (AdvanceRewardDataParam reward, JSON_AdvanceRewardDataParam row) => reward.Deserialize(row));
    }
}

/// <summary>Rewards for so many stars.</summary>
public class AdvanceStarParam
{
    private List<AdvanceStarRewardParam> mStars = [];

    public string Iname { get; private set; }
    public List<AdvanceStarRewardParam> StarList => [.. mStars];

    public static void Deserialize(ref List<AdvanceStarParam>? list, JSON_AdvanceStarParam[]? json) =>
        QuestRows.Fill(ref list, json, static (table, row) => table.Deserialize(row));

    public void Deserialize(JSON_AdvanceStarParam json) =>
        (Iname, mStars) = (json.iname, QuestRows.All(json.stars, static (AdvanceStarRewardParam star, JSON_AdvanceStarRewardParam row) => star.Deserialize(row)));
}

public class AdvanceLapBossParam : MapEventLapBossParam<AdvanceRewardParam>
{
    public static void Deserialize(ref List<AdvanceLapBossParam>? list, JSON_AdvanceLapBossParam[]? json) =>
        QuestRows.Fill(ref list, json, static (boss, row) => boss.Deserialize(row));

    public void Deserialize(JSON_AdvanceLapBossParam json)
    {
        Iname = json.iname;
        RoundBuffMax = json.round_buff_max;
        BossBuffId = json.boss_bid;
        OtherBuffId = json.other_bid;
        ReadLaps((json.lap_info ?? []).Select(static lap => (lap.round, lap.reward_id)), static (hub, id) => hub.GetAdvanceRewardParam(id));
    }
}

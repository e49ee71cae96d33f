namespace VIDA;

public class GenesisRewardDataParam
{
    public int ItemType { get; private set; }
    public string? ItemIname { get; private set; }
    public int ItemNum { get; private set; }

    public void Deserialize(JSON_GenesisRewardDataParam json) => (ItemType, ItemIname, ItemNum) = (json.item_type, json.item_iname, json.item_num);
}

public class GenesisStarRewardParam
{
    public int NeedStarNum { get; private set; }
    public string? RewardId { get; private set; }

    public void Deserialize(JSON_GenesisStarRewardParam json) => (NeedStarNum, RewardId) = (json.need, json.reward_id);
}

public class GenesisRewardParam
{
    private List<GenesisRewardDataParam> mRewards = [];

    public string Iname { get; private set; }
    public List<GenesisRewardDataParam> RewardList => [.. mRewards];

    public static void Deserialize(ref List<GenesisRewardParam>? list, JSON_GenesisRewardParam[]? json) =>
        QuestRows.Fill(ref list, json, static (set, row) => set.Deserialize(row));

    public void Deserialize(JSON_GenesisRewardParam json)
    {
        Iname = json.iname;
        mRewards = QuestRows.All(json.rewards, static (GenesisRewardDataParam reward, JSON_GenesisRewardDataParam row) => reward.Deserialize(row));
    }
}

/// <summary>Rewards for so many stars.</summary>
public class GenesisStarParam
{
    private List<GenesisStarRewardParam> mStars = [];

    public string Iname { get; private set; }
    public List<GenesisStarRewardParam> StarList => [.. mStars];

    public static void Deserialize(ref List<GenesisStarParam>? list, JSON_GenesisStarParam[]? json) =>
        QuestRows.Fill(ref list, json, static (table, row) => table.Deserialize(row));

    public void Deserialize(JSON_GenesisStarParam json) =>
        (Iname, mStars) = (json.iname, QuestRows.All(json.stars, static (GenesisStarRewardParam star, JSON_GenesisStarRewardParam row) => star.Deserialize(row)));
}

public class GenesisLapBossParam : MapEventLapBossParam<GenesisRewardParam>
{
    public static void Deserialize(ref List<GenesisLapBossParam>? list, JSON_GenesisLapBossParam[]? json) =>
        QuestRows.Fill(ref list, json, static (boss, row) => boss.Deserialize(row));

    public void Deserialize(JSON_GenesisLapBossParam json)
    {
        Iname = json.iname;
        RoundBuffMax = json.round_buff_max;
        BossBuffId = json.boss_bid;
        OtherBuffId = json.other_bid;
        ReadLaps((json.lap_info ?? []).Select(static lap => (lap.round, lap.reward_id)), static (hub, id) => hub.GetGenesisRewardParam(id));
    }
}

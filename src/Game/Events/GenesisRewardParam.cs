namespace VIDA;

public sealed record GenesisRewardDataParam(int ItemType, string? ItemIname, int ItemNum);

public sealed record GenesisStarRewardParam(int NeedStarNum, string? RewardId);

public class GenesisRewardParam
{
    private GenesisRewardDataParam[] mRewards = [];

    public string Iname { get; private set; }
    public List<GenesisRewardDataParam> RewardList => [.. mRewards];

    public static void Deserialize(ref List<GenesisRewardParam>? list, JSON_GenesisRewardParam[]? json) =>
        QuestRows.Fill(ref list, json, static (set, row) => set.Deserialize(row));

    public void Deserialize(JSON_GenesisRewardParam json)
    {
        Iname = json.iname;
        mRewards = Array.ConvertAll(json.rewards ?? [], static row => new GenesisRewardDataParam(row?.item_type ?? 0, row?.item_iname, row?.item_num ?? 0));
    }
}

/// <summary>Rewards for so many stars.</summary>
public class GenesisStarParam
{
    private GenesisStarRewardParam[] mStars = [];

    public string Iname { get; private set; }
    public List<GenesisStarRewardParam> StarList => [.. mStars];

    public static void Deserialize(ref List<GenesisStarParam>? list, JSON_GenesisStarParam[]? json) =>
        QuestRows.Fill(ref list, json, static (table, row) => table.Deserialize(row));

    public void Deserialize(JSON_GenesisStarParam json) =>
        (Iname, mStars) = (json.iname, Array.ConvertAll(json.stars ?? [], static row => new GenesisStarRewardParam(row?.need ?? 0, row?.reward_id)));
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

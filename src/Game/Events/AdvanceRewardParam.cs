namespace VIDA;

public sealed record AdvanceRewardDataParam(int ItemType, string? ItemIname, int ItemNum);

public sealed record AdvanceStarRewardParam(int NeedStarNum, string? RewardId);

public class AdvanceRewardParam
{
    private AdvanceRewardDataParam[] mRewards = [];

    public string Iname { get; private set; }
    public List<AdvanceRewardDataParam> RewardList => [.. mRewards];

    public static void Deserialize(ref List<AdvanceRewardParam>? list, JSON_AdvanceRewardParam[]? json) =>
        QuestRows.Fill(ref list, json, static (set, row) => set.Deserialize(row));

    public void Deserialize(JSON_AdvanceRewardParam json)
    {
        Iname = json.iname;
        mRewards = Array.ConvertAll(json.rewards ?? [], static row => new AdvanceRewardDataParam(row?.item_type ?? 0, row?.item_iname, row?.item_num ?? 0));
    }
}

/// <summary>Rewards for so many stars.</summary>
public class AdvanceStarParam
{
    private AdvanceStarRewardParam[] mStars = [];

    public string Iname { get; private set; }
    public List<AdvanceStarRewardParam> StarList => [.. mStars];

    public static void Deserialize(ref List<AdvanceStarParam>? list, JSON_AdvanceStarParam[]? json) =>
        QuestRows.Fill(ref list, json, static (table, row) => table.Deserialize(row));

    public void Deserialize(JSON_AdvanceStarParam json) =>
        (Iname, mStars) = (json.iname, Array.ConvertAll(json.stars ?? [], static row => new AdvanceStarRewardParam(row?.need ?? 0, row?.reward_id)));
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

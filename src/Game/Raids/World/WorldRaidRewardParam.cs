namespace VIDA;

/// <summary>A named list of rewards of the world raid.</summary>
public abstract class WorldRaidRewardTable<TReward>
{
    private TReward[] mRewards = [];

    public string Iname { get; private set; }
    public List<TReward> RewardList => [.. mRewards];

    protected void Read<TRow>(string iname, TRow[]? rows, Converter<TRow, TReward> read) where TRow : new() =>
        (Iname, mRewards) = (iname, Array.ConvertAll(rows ?? [], row => read(row ?? new TRow())));
}

public class WorldRaidRewardParam : WorldRaidRewardTable<WorldRaidRewardParam.Reward>
{
    public static void Deserialize(ref List<WorldRaidRewardParam>? list, JSON_WorldRaidRewardParam[]? json) => QuestRows.Fill(ref list, json,
        static (table, row) => table.Read(row.iname, row.rewards, static one => new Reward(one.item_type, one.item_iname, one.item_num)));

    public static WorldRaidRewardParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidRewardParamList?.Find(table => table.Iname == iname);

    public record Reward(int ItemType, string ItemIname, int ItemNum)
    {
        public ItemParam? ItemParam => string.IsNullOrEmpty(ItemIname) ? null : QuestRows.Hub?.GetItemParam(ItemIname);
    }
}

/// <summary>Bands of damage, each with a lottery.</summary>
public class WorldRaidDamageRewardParam : WorldRaidRewardTable<WorldRaidDamageRewardParam.Reward>
{
    public static void Deserialize(ref List<WorldRaidDamageRewardParam>? list, JSON_WorldRaidDamageRewardParam[]? json) => QuestRows.Fill(ref list, json,
        static (table, row) => table.Read(row.iname, row.rewards, static one => new Reward(one.dmg_min, one.dmg_max, one.lottery_id, one.eff_idx)));

    public static WorldRaidDamageRewardParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidDamageRewardParamList?.Find(table => table.Iname == iname);

    public sealed record Reward(int DmgMin, int DmgMax, string LotteryId, int EffIdx)
    {
        public WorldRaidDamageLotteryParam? LotteryParam => WorldRaidDamageLotteryParam.GetParam(LotteryId);
    }
}

public class WorldRaidDamageLotteryParam : WorldRaidRewardTable<WorldRaidDamageLotteryParam.Reward>
{
    public static void Deserialize(ref List<WorldRaidDamageLotteryParam>? list, JSON_WorldRaidDamageLotteryParam[]? json) => QuestRows.Fill(ref list, json,
        static (table, row) => table.Read(row.iname, row.rewards, static one => new Reward(one.weight, one.item_type, one.item_iname, one.item_num)));

    public static WorldRaidDamageLotteryParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidDamageLotteryParamList?.Find(table => table.Iname == iname);

    public sealed record Reward(int Weight, int ItemType, string ItemIname, int ItemNum) : WorldRaidRewardParam.Reward(ItemType, ItemIname, ItemNum);
}

public class WorldRaidRankingRewardParam : WorldRaidRewardTable<WorldRaidRankingRewardParam.Reward>
{
    public static void Deserialize(ref List<WorldRaidRankingRewardParam>? list, JSON_WorldRaidRankingRewardParam[]? json) => QuestRows.Fill(ref list, json,
        static (table, row) => table.Read(row.iname, row.rewards, static one => new Reward(one.rank_begin, one.rank_end, one.reward_id)));

    public static WorldRaidRankingRewardParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidRankingRewardParamList?.Find(table => table.Iname == iname);

    public sealed record Reward(int RankBegin, int RankEnd, string RewardId)
    {
        public WorldRaidRewardParam? RewardParam => WorldRaidRewardParam.GetParam(RewardId);
    }
}

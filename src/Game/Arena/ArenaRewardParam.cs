/*
 * Reads the arena's reward table and picks the ranges that apply at a given time. A row names only
 * the last rank of its range, so mFrom stays 0 until GetSortedRewardParams has derived it from the
 * neighbouring range.
 */
namespace VIDA;

/// <summary>What the arena pays for a range of ranks.</summary>
public partial class ArenaRewardParam
{
    public int mRank; // the last rank of the range
    public int mCoin;
    public int mGold;
    public int mArenaCoin;
    public int mFrom; // the first rank, known once the ranges are sorted
    public List<RewardItem> mItems = new();
    public DateTime begin_at = DateTime.MinValue;
    public DateTime end_at = DateTime.MaxValue;

    public readonly record struct RewardItem(string iname, int num);

    public static bool Deserialize(ref List<ArenaRewardParam>? list, JSON_ArenaResult[]? json)
    {
        // The caller's list is replaced even when the answer is false, so it is then empty rather
        // than old.
        list = [];
        if (json is not { Length: > 0 }) return false;
        foreach (var row in json)
        {
            var range = new ArenaRewardParam
            {
                mRank = row.rank,
                mGold = row.gold,
                mCoin = row.coin,
                mArenaCoin = row.ac,
                begin_at = MasterDate.Parse(row.begin_at, DateTime.MinValue),
                end_at = MasterDate.Parse(row.end_at, DateTime.MaxValue),
            };
            range.AddItem(row.item1, row.num1);
            range.AddItem(row.item2, row.num2);
            range.AddItem(row.item3, row.num3);
            range.AddItem(row.item4, row.num4);
            range.AddItem(row.item5, row.num5);
            list.Add(range);
        }
        return true;
    }

    /// <summary>The ranges that hold now, best ranks first.</summary>
    public static List<ArenaRewardParam> GetSortedRewardParams(List<ArenaRewardParam> rewards)
    {
        var now = TimeManager.ServerTime;
        // Both ends of the period count. Ranges out of season are dropped before mFrom is worked
        // out, so they leave no gap.
        var sorted = rewards.Where(reward => reward.begin_at <= now && now <= reward.end_at).OrderBy(reward => reward.mRank).ToList();
        // Last ranks 1, 2 and 10 give the ranges 1 to 1, 2 to 2 and 3 to 10. The first range
        // starts at its own mRank. This writes into the objects of the list passed in, not into
        // copies.
        for (int i = 0; i < sorted.Count; i++) sorted[i].mFrom = i == 0 ? sorted[i].mRank : sorted[i - 1].mRank + 1;
        return sorted;
    }

    private void AddItem(string iname, int num)
    {
        // Unused item columns, with no name or a count below 1, are left out.
        if (!string.IsNullOrEmpty(iname) && num > 0) mItems.Add(new RewardItem(iname, num));
    }
}

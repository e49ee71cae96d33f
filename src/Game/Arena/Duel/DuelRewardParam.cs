/*
 * Turns JSON rows of the duel's reward tables into objects that the duel screens can look up. For
 * the three tables with a reward list, a static Deserialize replaces the caller's array only when
 * JSON came, and the instance Deserialize tells MasterRows.Accepted by its result whether a row
 * has any reward left. A rank band holds no items itself: its Reward is the Iname of a
 * DuelRewardParam, which is looked up when the band is shown. The point bonus has no list and is
 * found by the length of the winning streak.
 */
namespace VIDA;

// Tables without a row are dropped.

public sealed record DuelReward(RaidRewardType ItemType, string ItemIname, int ItemNum);

public sealed record DuelChainWinReward(int Chain, string Reward);

/// <summary>A band of ranks from <paramref name="Ranking"/> on. A <paramref name="Max"/> of 0 leaves it open.</summary>
public sealed record DuelRankingReward(int Ranking, string Reward, int Max)
{
    public int Min => Ranking;
}

public class DuelRewardParam
{
    public string Iname { get; private set; }
    public List<DuelReward> Rewards { get; private set; } = [];

    public static void Deserialize(ref DuelRewardParam[]? table, JSON_DuelRewardParam[]? json)
    {
        if (json != null) table = MasterRows.Accepted(json, static (DuelRewardParam set, JSON_DuelRewardParam row) => set.Deserialize(row));
    }

    public bool Deserialize(JSON_DuelRewardParam? json)
    {
        // Leaves before anything is set, so a refused row doesn't change the object.
        if (json?.rewards == null) return false;
        Iname = json.iname;
        Rewards = [.. json.rewards.Where(static row => row != null).Select(static row => new DuelReward((RaidRewardType)row.item_type, row.item_iname, row.item_num))];
        return Rewards.Count > 0;
    }
}

public class DuelRankingRewardParam
{
    public string Iname { get; private set; }
    public List<DuelRankingReward> Rewards { get; private set; } = [];

    public static void Deserialize(ref DuelRankingRewardParam[]? table, JSON_DuelRankingRewardParam[]? json)
    {
        if (json != null) table = MasterRows.Accepted(json, static (DuelRankingRewardParam bands, JSON_DuelRankingRewardParam row) => bands.Deserialize(row));
    }

    public bool Deserialize(JSON_DuelRankingRewardParam? json)
    {
        if (json?.rewards == null) return false;
        // Nulls must go before the bands are built, because each band reads the row after it.
        var rows = Array.FindAll(json.rewards, static row => row != null);
        Iname = json.iname;
        // A band ends one rank before the next begins, so the rows must come in rising order of
        // rank. Rankings 1, 2 and 11 give 1 to 1, 2 to 10, and 11 with a Max of 0, which is open.
        Rewards = [.. rows.Select((row, i) => new DuelRankingReward(row.ranking, row.reward, i + 1 < rows.Length ? rows[i + 1].ranking - 1 : 0))];
        return Rewards.Count > 0;
    }
}

public class DuelChainWinRewardParam
{
    public string Iname { get; private set; }
    public List<DuelChainWinReward> Rewards { get; private set; } = [];

    public static void Deserialize(ref DuelChainWinRewardParam[]? table, JSON_DuelChainWinRewardParam[]? json)
    {
        if (json != null) table = MasterRows.Accepted(json, static (DuelChainWinRewardParam chains, JSON_DuelChainWinRewardParam row) => chains.Deserialize(row));
    }

    public bool Deserialize(JSON_DuelChainWinRewardParam? json)
    {
        if (json?.rewards == null) return false;
        (Iname, Rewards) = (json.iname, [.. json.rewards.Where(static row => row != null).Select(static row => new DuelChainWinReward(row.chain, row.reward))]);
        return Rewards.Count > 0;
    }
}

/// <summary>More points from so many wins in a row on.</summary>
public class DuelChainWinPointParam
{
    public int Chain { get; private set; }
    public int PointBonus { get; private set; }

    public static void Deserialize(ref DuelChainWinPointParam[]? table, JSON_DuelChainWinPointParam[]? json) =>
        MasterRows.ToArray(ref table, json, static (bonus, row) => bonus.Deserialize(row));

    /// <summary>
    /// Picks the highest step that the streak has reached: with steps at 3 and 5, a streak of 4
    /// gets the one for 3. A streak below the lowest step, or a table that isn't loaded, gives
    /// null.
    /// </summary>
    public static DuelChainWinPointParam? GetParam(int chain) =>
        QuestRows.Hub?.DuelChainWinPointParams?.Where(bonus => bonus.Chain <= chain).MaxBy(static bonus => bonus.Chain);

    public void Deserialize(JSON_DuelChainWinPointParam? json)
    {
        if (json != null) (Chain, PointBonus) = (json.chain, json.pt_bonus);
    }
}

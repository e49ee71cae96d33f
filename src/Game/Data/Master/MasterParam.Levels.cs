/*
 * Turns levels, ranks and awakenings into costs, and experience back into levels. Player, unit and
 * card levels start at 1 while their tables start at index 0, so level lv reads entry lv - 1. VIP
 * ranks and awakenings start at 0 and index directly. Level and Vip check the range before a table
 * is read, and CalcLevel is shared by units and cards, which pass in their own cost per level. The
 * tables must be loaded first.
 */
namespace VIDA;

// Levels, ranks and what they cost.
public partial class MasterParam
{
    public int GetPlayerLevelCap() => mPlayerExpTbl!.Length;

    public PlayerParam? GetPlayerParam(int lv) => lv < 1 || lv > GetPlayerLevelCap() ? null : mPlayerParamTbl![lv - 1];

    /// <summary>
    /// The entry of lv is the cost of stepping into lv, not of leaving it.
    /// </summary>
    public int GetPlayerNextExp(int lv) => Level(mPlayerExpTbl!, lv, "プレイヤー")[lv - 1];

    /// <summary>
    /// Total needed to stand at lv. With a table of 0, 10, 20, level 2 needs 10 and level 3 needs
    /// 30.
    /// </summary>
    public int GetPlayerLevelExp(int lv) => Level(mPlayerExpTbl!, lv, "プレイヤー").Take(lv).Sum();

    public int GetUnitMaxLevel() => mUnitExpTbl!.Length;

    public int GetUnitNextExp(int lv) => Level(mUnitExpTbl!, lv, "ユニット")[lv - 1];

    public int GetUnitLevelExp(int lv) => Level(mUnitExpTbl!, lv, "ユニット").Take(lv).Sum();

    /// <summary>The level that this much experience reaches.</summary>
    public int CalcUnitLevel(int totalExp, int levelCap) => CalcLevel(totalExp, levelCap, GetUnitNextExp);

    public int GetAbilityNextGold(int rank)
    {
        DebugUtility.Assert(1 <= rank && rank <= mAbilityExpTbl!.Length, $"指定ランク{rank}がアビリティのランク範囲に存在しない。");
        return mAbilityExpTbl![rank];
    }

    public int GetAwakeNeedPieces(int awakeLv)
    {
        DebugUtility.Assert(0 <= awakeLv && awakeLv < mAwakePieceTbl!.Length, $"覚醒回数{awakeLv}が覚醒可能な範囲に存在しない。");
        return mAwakePieceTbl![awakeLv];
    }

    /// <summary>
    /// Entry 0 belongs to rank 0, so the highest rank is one less than the number of entries;
    /// without a table it is 0.
    /// </summary>
    public int GetVipRankCap() => Math.Max((mVip?.Length ?? 0) - 1, 0);

    public int GetVipRankNextPoint(int rank) => Vip(rank).NextRankNeedPoint;

    public int GetVipRankTotalNeedPoint(int rank)
    {
        // Called only for its range check. The sum then covers the ranks below this one: rank 2
        // adds entries 0 and 1, rank 0 gives 0.
        Vip(rank);
        return mVip!.Take(rank).Sum(vip => vip.NextRankNeedPoint);
    }

    public int GetVipBuyStaminaLimit(int rank) => Vip(rank).BuyStaminaNum;

    public int GetVipBuyGoldLimit(int rank) => Vip(rank).BuyCoinNum;

    public int GetVipArenaResetCount(int rank) => Vip(rank).ResetArenaNum;

    public int GetConceptCardNextExp(int rarity, int lv) => mConceptCardLvTbl![rarity, lv - 1];

    public int GetConceptCardLevelExp(int rarity, int lv)
    {
        int sum = 0;
        for (int i = 1; i <= lv; i++) sum += GetConceptCardNextExp(rarity, i);
        return sum;
    }

    public int CalcConceptCardLevel(int rarity, int totalExp, int levelCap) =>
        CalcLevel(totalExp, levelCap, lv => GetConceptCardNextExp(rarity, lv));

    public float GetConceptCardCoinRate(int awake)
    {
        // The table holds percentages, so 150 becomes 1.5. An awakening outside the table logs an
        // error and gives a rate of 0.
        if (mConceptCardSellCoinRate != null && 0 <= awake && awake < mConceptCardSellCoinRate.Length)
            return mConceptCardSellCoinRate[awake] / 100f;
        EngineLog.Error("コイン取得倍率が限突数分用意されてない。");
        return 0;
    }

    public int GetConceptCardLsBuffCoefInt(int rare, int bt_limit) =>
        ConceptCardLsBuffCoefParam.GetCoef(mConceptCardLsBuffCoefParam, rare, bt_limit);

    public int GetConceptCardLsBuffFriendCoefInt(int rare, int bt_limit) =>
        ConceptCardLsBuffCoefParam.GetFriendCoef(mConceptCardLsBuffCoefParam, rare, bt_limit);

    /// <summary>
    /// The integer form counts in ten-thousandths: 2500 becomes 0.25.
    /// </summary>
    public float GetConceptCardLsBuffFriendCoef(int rare, int bt_limit) => GetConceptCardLsBuffFriendCoefInt(rare, bt_limit) / 10000f;

    /// <summary>What is missing to the next level; 0 at the top.</summary>
    internal static int ExpToNext(int exp, int cap, Func<int, int> next)
    {
        for (int level = 1, sum = 0; level <= cap; level++)
        {
            sum += next(level);
            // Experience equal to a threshold has already reached that level, hence the strict
            // comparison. With costs 0, 10, 20 and 15 experience, the sums run 0, 10, 30 and 15 is
            // missing.
            if (sum > exp) return sum - exp;
        }
        return 0;
    }

    private static int CalcLevel(int totalExp, int levelCap, Func<int, int> next)
    {
        int sum = 0, level = 0;
        while (level < levelCap)
        {
            // The cost of the next level is added before the test. With costs 0, 10, 20 and 15
            // experience, levels 1 and 2 are reached and the sum of 30 stops the loop at 2.
            sum += next(level + 1);
            if (totalExp < sum) break;
            level++;
        }
        // The result is at least 1 unless the cap is lower; the cap has the last word.
        return Math.Min(Math.Max(level, 1), levelCap);
    }

    private static int[] Level(int[] table, int lv, string whose)
    {
        // Checks the level and hands the table back, so callers can index or sum it in the same
        // expression.
        DebugUtility.Assert(1 <= lv && lv <= table.Length, $"指定レベル{lv}が{whose}のレベル範囲に存在しない。");
        return table;
    }

    private VipParam Vip(int rank)
    {
        // A missing table counts as length 0, so no rank passes the check.
        DebugUtility.Assert(0 <= rank && rank < (mVip?.Length ?? 0), $"指定VIPランク{rank}がVIPランクの範囲に存在しない。");
        return mVip![rank];
    }
}

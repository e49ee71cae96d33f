namespace VIDA;

// What fills up with time, what it costs to fill it now, and free summons.
public partial class PlayerData
{
    public FreeGacha FreeGachaGold = new();
    public FreeGacha FreeGachaCoin = new();
    public PaidGacha PaidGacha = new();

    public void SubStamina(int subval) => mStamina.SubValue(subval);

    public long GetNextStaminaRecoverySec() => mStamina.GetNextRecoverySec();

    public void UpdateStamina() => mStamina.Update();

    public void SubCaveStamina(int subval) => mCaveStamina.SubValue(subval);

    public long GetNextCaveStaminaRecoverySec() => mCaveStamina.GetNextRecoverySec();

    public void UpdateCaveStamina() => mCaveStamina.Update();

    public void SubAbilityRankUpCount(int subval) => mAbilityRankUpCount.SubValue(subval);

    public long GetNextAbilityRankUpCountRecoverySec() => mAbilityRankUpCount.GetNextRecoverySec();

    public void UpdateAbilityRankUpCount() => mAbilityRankUpCount.Update();

    public void RestoreAbilityRankUpCount()
    {
        mAbilityRankUpCount.val = mAbilityRankUpCount.valMax;
        mAbilityRankUpCount.at = Network.GetServerTime();
    }

    public long GetNextChallengeArenaCoolDownSec() => mChallengeArenaTimer.GetNextRecoverySec();

    public void UpdateChallengeArenaTimer() => mChallengeArenaTimer.Update();

    /// <summary>The price of the next refill, or of the one just bought.</summary>
    public int GetStaminaRecoveryCost(bool getOldCost = false) => PriceAt(Fix.StaminaAddCost!, mStaminaBuyNum - (getOldCost ? 1 : 0));

    /// <summary>How often stamina can still be bought today.</summary>
    public int StaminaBuysLeft => Math.Max(Master.GetVipBuyStaminaLimit(VipRank) - StaminaBuyNum, 0);

    public int GoldBuysLeft => Math.Max(Master.GetVipBuyGoldLimit(VipRank) - GoldBuyNum, 0);

    public void ResetStaminaRecoverCount() => mStaminaBuyNum = 0;

    public void ResetBuyGoldNum() => mGoldBuyNum = 0;

    public int GetCaveStaminaRecoveryCost() => Fix.CaveStaminaAddCost![0];

    public int GetChallengeArenaCost() => Fix.ArenaResetTicketCost is { } prices ? PriceAt(prices, mArenaResetCount) : 0;

    /// <summary>Stamina itself changes with the server's answer.</summary>
    public bool ConsumeStamina(int stamina)
    {
        if (mStamina.val < stamina) return false;
        mStamina.BeginRecovery();
        return true;
    }

    /// <summary>Takes one of the day's fights, after which the next has to wait.</summary>
    public bool ChallengeArena()
    {
        if (mChallengeArenaNum >= Fix.ChallengeArenaMax) return false;
        mChallengeArenaNum--;
        (mChallengeArenaTimer.val, mChallengeArenaTimer.at) = (0, Network.GetServerTime());
        return true;
    }

    public bool CheckChangeArena() => mChallengeArenaNum < Fix.ChallengeArenaMax && mChallengeArenaTimer.val == mChallengeArenaTimer.valMax;

    public void IncrementChallengeMultiNum() => mChallengeMultiNum++;

    /// <summary>A new day: the arena's fights are all there again, the next ones cost what the first do, and common quests pay.</summary>
    public void ResetChallengeNums() => (mChallengeArenaNum, mArenaResetCount, mChallengeMultiNum) = (Fix.ChallengeArenaMax, 0, 0);

    public bool CheckFreeGachaGold() => IsNewDaySinceGoldGacha() || FreeGachaGold.num == 0 ||
        (FreeGachaGold.num != Fix.FreeGachaGoldMax && GetNextFreeGachaGoldCoolDownSec() == 0);

    public long GetNextFreeGachaGoldCoolDownSec() => IsNewDaySinceGoldGacha()
        ? 0
        : Math.Max(FreeGachaGold.at + Fix.FreeGachaGoldCoolDownSec - Network.GetServerTime(), 0);

    public bool CheckFreeGachaGoldMax() => !IsNewDaySinceGoldGacha() && FreeGachaGold.num == Fix.FreeGachaGoldMax;

    public int FreeGachaGoldLeft => Fix.FreeGachaGoldMax - (IsNewDaySinceGoldGacha() ? 0 : FreeGachaGold.num);

    public bool CheckFreeGachaCoin() => GetNextFreeGachaCoinCoolDownSec() == 0;

    /// <summary>Without a cool-down of its own, the summon comes back at midnight.</summary>
    public long GetNextFreeGachaCoinCoolDownSec()
    {
        long next = Fix.FreeGachaCoinCoolDownSec != 0
            ? FreeGachaCoin.at + Fix.FreeGachaCoinCoolDownSec
            : TimeManager.FromDateTime(TimeManager.FromUnixTime(FreeGachaCoin.at).Date.AddDays(1));
        return Math.Max(next - Network.GetServerTime(), 0);
    }

    public bool CheckPaidGacha() => PaidGacha.num == 0;

    private bool IsNewDaySinceGoldGacha() => TimeManager.FromUnixTime(FreeGachaGold.at).Date < TimeManager.ServerTime.Date;

    private static int PriceAt(int[] prices, int count) => prices[Math.Max(Math.Min(count, prices.Length - 1), 0)];
}

namespace VIDA;

// Experience, level, money, and the memberships that end.
public partial class PlayerData
{
    public Dictionary<string, PaymentInfo> PaymentInfos = new();

    public DateTime VipExpiredAt => TimeManager.FromUnixTime(mVipExpiredAt);
    public DateTime PremiumExpiredAt => TimeManager.FromUnixTime(mPremiumExpiredAt);

    public int CalcLevel() => CalcLevelFromExp(mExp);

    public static int CalcLevelFromExp(int exp)
    {
        int cap = Master.GetPlayerLevelCap();
        for (int level = 0, sum = 0; level < cap; level++)
        {
            sum += Master.GetPlayerNextExp(level + 1);
            if (exp < sum) return level;
        }
        return cap;
    }

    public int GetLevelExp() => Master.GetPlayerNextExp(mLv);

    /// <summary>Experience within the current level.</summary>
    public int GetExp() => mExp - Master.GetPlayerLevelExp(mLv);

    /// <summary>What is missing to the next level; 0 at the top.</summary>
    public int GetNextExp() => MasterParam.ExpToNext(mExp, Master.GetPlayerLevelCap(), Master.GetPlayerNextExp);

    public void GainExp(int exp)
    {
        int old = mLv;
        mExp += exp;
        mLv = CalcLevel();
        if (mLv != old) PlayerLevelUp(mLv - old);
    }

    /// <summary>A new level brings stamina, even beyond its maximum.</summary>
    public void PlayerLevelUp(int delta)
    {
        mStamina.valMax = Master.GetPlayerParam(mLv)?.pt ?? mStamina.valMax;
        int before = mStamina.val;
        mStamina.val = Math.Min(before + delta * Fix.StaminaAdd2, Fix.StaminaStockCap);
        AnalyticsManager.TrackNonPremiumCurrencyObtain(AnalyticsManager.NonPremiumCurrencyType.AP, mStamina.val - before, "Level up");
        UpdateUnlocks();
        if (Network.Mode == Network.EConnectMode.Offline) SavePlayerPrefs();
    }

    public static int CalcVipRankFromPoint(int point)
    {
        int cap = Master.GetVipRankCap();
        if (point == 0) return 0;
        int rank = 0;
        for (int sum = 0; rank < cap; rank++)
        {
            sum += Master.GetVipRankNextPoint(rank + 1);
            if (sum > point) break;
        }
        return rank;
    }

    public void GainVipPoint(int point)
    {
    }

    public void GainGold(int gold) => mGold = Math.Max(mGold + gold, 0);

    public void GainPiecePoint(int point) => mPiecePoint = Math.Max(mPiecePoint + point, 0);

    public bool CheckEnableVipCard() => Network.GetServerTime() < mVipExpiredAt;

    public bool CheckEnablePremiumMember() => Network.GetServerTime() < mPremiumExpiredAt;

    public void AddPaymentInfo(string productId, int num = 1)
    {
        if (PaymentInfos.TryGetValue(productId, out var info)) info.AddNum(num);
        else PaymentInfos.Add(productId, new PaymentInfo(productId, num));
    }

    public DateTime GetNewGameTime() => NewGameAtDateTime;

    public bool IsBeginner() => TimeManager.ServerTime - GetNewGameTime() < TimeSpan.FromDays(Fix.BeginnerDays);

    /// <summary>A newcomer's first hours. Home has little to say then, since all of it is new.</summary>
    public bool IsFirstDay => Lv < 10 && TimeManager.ServerTime - GetNewGameTime() < TimeSpan.FromHours(12);

    /// <summary>Whoever has just come can't tell what is new from what has always been there.</summary>
    public bool IsNewcomer => Lv < 10 && TimeManager.ServerTime - GetNewGameTime() < TimeSpan.FromDays(3);

    public DateTime GetBeginnerEndTime() => GetNewGameTime().AddDays(Fix.BeginnerDays);

    public bool IsBeginnerEventQuestLocked() => GetNewGameTime() >= new DateTime(2018, 9, 6);

    public bool IsAccountAfterFGSDrop() => mNewGameAt > 1587599999;

    public void SetBeginnerNotified() => PlayerPrefsUtility.SetString(
        PlayerPrefsUtility.LAST_BEGINNER_NOTIFIED_DATE, TimeManager.ServerTime.ToString("yyyy/MM/dd", GameUtility.dateTimeCultureSetting));

    /// <summary>Once a day, until the beginner has looked at the beginners' page.</summary>
    public bool NeedsShowBeginnerNotify()
    {
        if (!IsBeginner() || PlayerPrefsUtility.GetInt(PlayerPrefsUtility.BEGINNER_TOP_HAS_VISITED) != 0) return false;
        string last = PlayerPrefsUtility.GetString(PlayerPrefsUtility.LAST_BEGINNER_NOTIFIED_DATE);
        if (string.IsNullOrEmpty(last)) return true;
        if (MasterDate.TryParse(last, out var date))
            return TimeManager.FromDateTime(date.AddDays(1)) < TimeManager.FromDateTime(TimeManager.ServerTime);
        SetBeginnerNotified();
        return false;
    }
}

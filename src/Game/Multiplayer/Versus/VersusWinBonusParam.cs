namespace VIDA;

public enum VERSUS_REWARD_TYPE { Item, Gold, Coin, Artifact, Unit }

/// <summary>Whether a streak counts across all periods or within this one.</summary>
public enum STREAK_JUDGE { None = -1, AllPriod, Now }

public class VersusWinBonusRewardParam
{
    public VERSUS_REWARD_TYPE type;
    public string iname;
    public int num;

    internal static VersusWinBonusRewardParam[]? Read(JSON_VersusWinBonusReward[]? rows) => rows?.Select(static row =>
        new VersusWinBonusRewardParam { type = (VERSUS_REWARD_TYPE)row.item_type, iname = row.item_iname, num = row.item_num }).ToArray();
}

/// <summary>What the first win of a day gives.</summary>
public class VersusFirstWinBonusParam : VersusPeriodParam
{
    public int id;
    public VersusWinBonusRewardParam[]? rewards;

    public bool Deserialize(JSON_VersusFirstWinBonus? json)
    {
        if (json == null) return false;
        (id, rewards) = (json.id, VersusWinBonusRewardParam.Read(json.rewards));
        return ReadPeriod(json.begin_at, json.end_at);
    }
}

/// <summary>A time in which wins in a row are rewarded.</summary>
public class VersusStreakWinScheduleParam : VersusPeriodParam
{
    public int id;
    public STREAK_JUDGE judge;

    public bool Deserialize(JSON_VersusStreakWinSchedule? json)
    {
        if (json == null) return false;
        (id, judge) = (json.id, (STREAK_JUDGE)json.judge);
        return ReadPeriod(json.begin_at, json.end_at);
    }
}

/// <summary>What exactly so many wins in a row give in such a time.</summary>
public class VersusStreakWinBonusParam
{
    public int id;
    public int wincnt;
    public VersusWinBonusRewardParam[]? rewards;

    public bool Deserialize(JSON_VersusStreakWinBonus? json)
    {
        if (json == null) return false;
        (id, wincnt, rewards) = (json.id, json.wincnt, VersusWinBonusRewardParam.Read(json.rewards));
        return true;
    }
}

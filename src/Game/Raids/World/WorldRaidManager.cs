namespace VIDA;

/// <summary>The running world raid as the server last told it, while its room is open. It also tells what the whole raid is about.</summary>
public class WorldRaidManager : Component, IWebHelp
{
    private List<WorldRaidBossChallengedData> mBosses = [];
    private List<WorldRaidLogData> mLogs = [];
    private int mTotalChallengeUserCount;
    private float mRefreshWaitSec, mAutoRefreshWaitSec;

    public static WorldRaidManager? Instance { get; private set; }

    /// <summary>The room asks for news that the player didn't ask for, so no tap may be lost to it.</summary>
    public bool IsLookingByItself { get; set; }

    public static WorldRaidParam? GetCurrentWorldRaidParam() => GameManager.Instance.WorldRaidParamList?.Find(static raid => raid.IsWithinPeriod());

    public static bool IsWithinChallenge() => GetCurrentWorldRaidParam()?.IsWithinChallenge() == true;

    public static string GetRemainTimeText() =>
        IsWithinChallenge() ? ContestParts.TimeLeft("sys.WORLDRAID_LEFT_", GetCurrentWorldRaidParam()!.ChallengeEndAt - TimeManager.ServerTime) : "";

    /// <summary>In the order of the raid.</summary>
    public static List<WorldRaidBossChallengedData> GetAllBossesData() => Instance.OrNull()?.mBosses ?? [];

    public static List<WorldRaidBossChallengedData> GetNormalBossData() => GetAllBossesData().FindAll(static boss => boss.BossInfo is { IsLastBoss: false });

    public static List<WorldRaidBossChallengedData> GetLastBossData() => GetAllBossesData().FindAll(static boss => boss.BossInfo is { IsLastBoss: true });

    /// <summary>Those that have come out.</summary>
    public static List<WorldRaidBossChallengedData> GetChallengedList() => IsChallengeLastBoss() ? GetAllBossesData() : GetNormalBossData();

    /// <summary>The last boss comes out when all the others are beaten.</summary>
    public static bool IsChallengeLastBoss() => Instance.OrNull()?.mBosses.TrueForAll(static boss => boss.BossInfo is { } info && (info.IsLastBoss || boss.IsBeaten)) == true
        && GetCurrentWorldRaidParam() is not null;

    public static bool IsLastBossDefeat() => GetLastBossData() is { Count: > 0 } last && last.TrueForAll(static boss => boss.IsBeaten);

    public static bool CanChallenge(WorldRaidBossData boss) => !boss.IsBeaten && IsWithinChallenge() && (boss.BossInfo is { IsLastBoss: false } || IsChallengeLastBoss());

    public static int GetTotalChallengeUserCount() => Instance.OrNull()?.mTotalChallengeUserCount ?? 0;

    /// <summary>The latest blows, the newest last.</summary>
    public static List<WorldRaidLogData> GetLogData() => Instance.OrNull()?.mLogs ?? [];

    public static IEnumerable<GiftRecieveItemData> GiftsOf(WorldRaidRewardParam? set) => (set?.RewardList ?? [])
        .Select(static reward => GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum)).OfType<GiftRecieveItemData>();

    /// <summary>Seconds until the player may look for news again.</summary>
    public float GetRefreshWaitSec() => mRefreshWaitSec;

    /// <summary>Seconds until the room looks for them by itself; it doesn't if there are none.</summary>
    public float GetAutoRefreshWaitSec() => mAutoRefreshWaitSec;

    public void SetAllBossesData(JSON_WorldRaidBossChallengedData[] bosses) => mBosses = [.. bosses.Select(static json =>
    {
        var boss = new WorldRaidBossChallengedData();
        boss.Deserialize(json);
        return boss;
    })];

    public void SetTotalChallengeUserCount(int count) => mTotalChallengeUserCount = count;

    public void SetLogs(JSON_WorldRaidLogData[]? logs) => mLogs = [.. (logs ?? []).Select(static log => new WorldRaidLogData(log.log_id, log.boss_iname, log.player_name, log.damage))];

    public void SetRefreshTime(int refresh_wait_sec, int auto_refresh_wait_sec) => (mRefreshWaitSec, mAutoRefreshWaitSec) = (refresh_wait_sec, auto_refresh_wait_sec);

    public bool GetHelpURL(out string url, out string title)
    {
        var raid = GetCurrentWorldRaidParam();
        (url, title) = (raid?.DescURL ?? "", raid?.DescTitle ?? "");
        return url != "" && title != "";
    }

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }
}

namespace VIDA;

/// <summary>The running world raid as the server last told it, while its room is open.</summary>
public class WorldRaidManager : Component
{
    public static WorldRaidManager? Instance { get; private set; }

    public ReqWorldRaid.Response State { get; set; } = new() { bosses = [], logs = [] };

    /// <summary>The room asks for news that the player didn't ask for, so no tap may be lost to it.</summary>
    public bool IsLookingByItself { get; set; }

    /// <summary>The boss that the player is just told about.</summary>
    public static JSON_WorldRaidBossData? News { get; set; }

    public static WorldRaidParam? GetCurrentWorldRaidParam() => GameManager.Instance.WorldRaidParamList?.Find(static raid => raid.IsWithinPeriod());

    public static bool IsWithinChallenge() => GetCurrentWorldRaidParam()?.IsWithinChallenge() == true;

    public static WorldRaidParam.BossInfo? GetBossInfo(string? iname) => GetCurrentWorldRaidParam()?.GetBossInfo(iname);

    public static IEnumerable<GiftRecieveItemData> GiftsOf(WorldRaidRewardParam? set) => (set?.RewardList ?? [])
        .Select(static reward => GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum)).OfType<GiftRecieveItemData>();

    /// <summary>The last boss comes out when all the others are beaten.</summary>
    public bool IsChallengeLastBoss() => Array.TrueForAll(State.bosses, static boss => boss.current_hp <= 0 || GetBossInfo(boss.boss_iname) is { IsLastBoss: true });

    public bool CanChallenge(JSON_WorldRaidBossData boss) =>
        boss.current_hp > 0 && IsWithinChallenge() && (GetBossInfo(boss.boss_iname) is { IsLastBoss: false } || IsChallengeLastBoss());

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }
}

namespace VIDA;

/// <summary>The boss of the world raid that the player has chosen. It is still chosen after a battle.</summary>
public class WorldRaidBossManager : Component
{
    private static int mBossIndex; // in the raid's list
    private readonly WorldRaidBossDetailData mBoss = new();

    public static WorldRaidBossManager? Instance { get; private set; }

    public static int GetBossIndex() => mBossIndex;

    public static void SetBossIndex(int boss_idx) => mBossIndex = boss_idx;

    public static WorldRaidParam.BossInfo? GetCurrentBossInfo() => WorldRaidManager.GetCurrentWorldRaidParam()?.BossInfoList.ElementAtOrDefault(mBossIndex);

    public static WorldRaidBossParam? GetCurrentWorldRaidBossParam() => GetCurrentBossInfo()?.BossParam;

    public static bool IsLastBoss() => GetCurrentBossInfo() is { IsLastBoss: true };

    /// <summary>The boss as the server last told it.</summary>
    public static WorldRaidBossDetailData GetBossData() => Instance.OrNull()?.mBoss ?? new();

    /// <summary>The player's units that have to rest before they fight it again.</summary>
    public static List<string> GetCurrentBossUsedUnitInameList() => GetBossData().SelectedUnitInameList;

    public static bool HasFought(UnitData unit) => GetCurrentBossUsedUnitInameList().Exists(iname => iname == unit.UnitID);

    /// <summary>Who can still be chosen. Guests come along to quests only.</summary>
    public static IEnumerable<UnitData> FreshUnits => (GameManager.Instance.Player.Units ?? []).Where(static unit => !unit.IsRental && !HasFought(unit));

    public static string? Refusal(UnitData unit) => HasFought(unit) ? "sys.WORLDRAID_ERROR_USED_UNIT" : null;

    /// <summary>To the boss before, among the last ones or among the others.</summary>
    public static void BossIndexSub(bool is_last_boss) => Step(-1, is_last_boss);

    public static void BossIndexAdd(bool is_last_boss) => Step(1, is_last_boss);

    public void SetBossData(JSON_WorldRaidBossDetailData boss) => mBoss.Deserialize(boss);

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }

    private static void Step(int by, bool isLastBoss)
    {
        if (WorldRaidManager.GetCurrentWorldRaidParam()?.BossInfoList is not { Count: > 0 } bosses) return;
        int at = mBossIndex;
        do at = (at + by + bosses.Count) % bosses.Count;
        while (bosses[at].IsLastBoss != isLastBoss && at != mBossIndex);
        mBossIndex = at;
    }
}

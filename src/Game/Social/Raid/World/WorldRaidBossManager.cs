namespace VIDA;

/// <summary>The boss of the world raid that the player has chosen. It is still chosen after a battle.</summary>
public class WorldRaidBossManager : Component
{
    public static WorldRaidBossManager? Instance { get; private set; }

    public static string? BossIname { get; set; }

    /// <summary>The boss as the server last told it, with the units that have fought it.</summary>
    public JSON_WorldRaidBossDetailData? Boss { get; set; }

    public static WorldRaidBossParam? GetCurrentWorldRaidBossParam() => WorldRaidBossParam.GetParam(BossIname);

    public static bool IsLastBoss() => WorldRaidManager.GetBossInfo(BossIname) is { IsLastBoss: true };

    public static bool HasFought(UnitData unit) => Instance.OrNull()?.Boss?.selected_units?.Contains(unit.UnitID) == true;

    public static string? Refusal(UnitData unit) => HasFought(unit) ? "sys.WORLDRAID_ERROR_USED_UNIT" : null;

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }
}

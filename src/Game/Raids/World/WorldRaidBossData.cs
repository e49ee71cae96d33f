namespace VIDA;

/// <summary>A boss of the running raid, with the health that all players together have left it.</summary>
public class WorldRaidBossData
{
    public string BossIname { get; private set; } = "";
    public long CurrentHP { get; private set; }

    public bool IsBeaten => CurrentHP <= 0;

    public WorldRaidParam.BossInfo? BossInfo => WorldRaidManager.GetCurrentWorldRaidParam()?.GetBossInfo(BossIname);

    public void Deserialize(JSON_WorldRaidBossData json) => (BossIname, CurrentHP) = (json.boss_iname, json.current_hp);

    public long CalcMaxHP() => BossInfo?.CalcMaxHP() ?? 0;
}

public class WorldRaidBossChallengedData : WorldRaidBossData
{
    /// <summary>The player has fought it.</summary>
    public bool Challenged { get; private set; }

    public void Deserialize(JSON_WorldRaidBossChallengedData json)
    {
        base.Deserialize(json);
        Challenged = json.challenged != 0;
    }
}

public class WorldRaidBossDetailData : WorldRaidBossData
{
    /// <summary>The player's units that have fought it today.</summary>
    public List<string> SelectedUnitInameList { get; private set; } = [];

    public void Deserialize(JSON_WorldRaidBossDetailData json)
    {
        base.Deserialize(json);
        SelectedUnitInameList = [.. json.selected_units ?? []];
    }
}

/// <summary>A blow that somebody struck lately.</summary>
public sealed record WorldRaidLogData(int LogId, string BossIname, string PlayerName, long Damage)
{
    public WorldRaidParam.BossInfo? BossInfo => WorldRaidManager.GetCurrentWorldRaidParam()?.GetBossInfo(BossIname);
}

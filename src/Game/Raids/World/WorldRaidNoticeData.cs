namespace VIDA;

/// <summary>What of a raid the player has already been told, as this device remembers it. Each raid begins afresh.</summary>
public class WorldRaidNoticeData
{
    public string iname = "";
    public int home, lastboss;

    /// <summary>A mark for each boss, in the raid's order.</summary>
    public int[] boss = [];

    private bool is_dirty;

    public bool IsNeedNotice_Home => home == 0;
    public bool IsNeedNotice_LastBoss => lastboss == 0;

    public static WorldRaidNoticeData? Load(WorldRaidParam? param)
    {
        if (param is null) return null;
        var known = PlayerPrefsUtility.GetRecord<WorldRaidNoticeData>(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_NOTICE);
        return known?.iname == param.Iname && known.boss.Length == param.BossInfoList.Count ? known : new() { iname = param.Iname, boss = new int[param.BossInfoList.Count] };
    }

    /// <summary>Writes it down if anything of it is new.</summary>
    public static bool Save(WorldRaidNoticeData? data)
    {
        if (data is null) return false;
        if (data.is_dirty) data.is_dirty = !PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_NOTICE, RecordJson.Write(data), IsSave: true);
        return !data.is_dirty;
    }

    public bool IsNeedNotice_BeatBoss(string boss_iname) => IndexOf(boss_iname) is >= 0 and var index && index < boss.Length && boss[index] == 0;

    public void SetHome(bool value) => Set(ref home, value);

    public void SetLastBoss(bool value) => Set(ref lastboss, value);

    public void SetBoss(bool value, string boss_iname)
    {
        if (IndexOf(boss_iname) is >= 0 and var index && index < boss.Length) Set(ref boss[index], value);
    }

    private int IndexOf(string boss_iname) => WorldRaidParam.GetParam(iname)?.BossInfoList.FindIndex(info => info.BossId == boss_iname) ?? -1;

    private void Set(ref int flag, bool value)
    {
        int wanted = value ? 1 : 0;
        is_dirty |= flag != wanted;
        flag = wanted;
    }
}
